using System.Globalization;

namespace Lantern.Server;

// What skills give beside their blows. The client shows a buff when it is confirmed, and until it is taken back.
internal sealed partial class Bout
{
    private const int Removed = 0, Added = 1, Refused = 3;
    private const int EndsAtOnce = 7;

    /// <summary>The kinds of effect that count here. Holds are carried out by the client; cooldowns belong to cards.</summary>
    private enum Effect
    {
        Parry = 4, Critical = 7, CriticalDamage = 9, Burn = 65, Protection = 67, Damage = 72, Attack = 73,
        Heal = 75, Healing = 76, Shields = 77, Regrow = 78, Dodge = 80, Shield = 81, Restore = 84, LifeShield = 97,
    }

    /// <param name="isRepeat">The client names a cast's friends again when it hits; they have had their share.</param>
    public void Bestow(long sourceId, int skillId, List<long> receiverIds, bool isRepeat)
    {
        if (SkillOf(sourceId, skillId) is not var (caster, side, skill)) return;
        foreach (var receiver in receiverIds.Select(Find).OfType<Troop>())
        {
            foreach (var entry in skill.Groups(receiver.Side == side ? "OurBuffList" : "AttackBuffList", ',', '|'))
            {
                if (isRepeat) Tell(receiver, entry[0], Refused);
                else Give(receiver, realm.Tables.Row("buffs", entry[0])!, caster.Int("ROLE_AT"));
            }
        }
    }

    private void Give(Troop receiver, TableRow row, int attack)
    {
        // Further effects are for the eyes, or for units that walk: here only the first counts.
        var effect = realm.Tables.Row("effects", row.Ints("Effect", '|')[0])!;
        _ = double.TryParse(effect.Text("ParaList").Split(',')[^1], CultureInfo.InvariantCulture, out var size);
        var seconds = row.Int("EndFlag") == EndsAtOnce ? 1 : row.Int("Time") > 0 ? row.Int("Time") / 1000.0 : double.PositiveInfinity;
        var buff = new Buff(row.Id, (Effect)effect.Int("Type"), size, attack, player.Moment + seconds) { NextTick = player.Moment + 1 };
        var fullLife = receiver.Unit.Int("ROLE_MAX_HP");
        buff.Shield = size * (1 + receiver.Bonus(Effect.Shields))
            * buff.Effect switch { Effect.Shield => attack, Effect.LifeShield => fullLife, _ => 0 };
        Heal(receiver, size * buff.Effect switch { Effect.Heal => attack, Effect.Restore => fullLife, _ => 0 });

        if (receiver.Buffs.RemoveAll(held => held.Id == row.Id) > 0) Tell(receiver, row.Id, Removed);
        receiver.Buffs.Add(buff);
        Tell(receiver, row.Id, Added);
    }

    private void AdvanceBuffs(Troop troop)
    {
        foreach (var buff in troop.Buffs.ToList())
        {
            for (; buff.Effect is Effect.Burn or Effect.Regrow && buff.NextTick <= Math.Min(player.Moment, buff.EndsAt); buff.NextTick++)
            {
                if (buff.Effect == Effect.Burn) Hurt(troop, buff.Size * buff.Attack);
                else Heal(troop, buff.Size * buff.Attack);
            }
            if (player.Moment < buff.EndsAt) continue;
            troop.Buffs.Remove(buff);
            Tell(troop, buff.Id, Removed);
        }
    }

    private static void Heal(Troop troop, double amount)
    {
        var healed = troop.Life + (int)(amount * (1 + troop.Bonus(Effect.Healing)));
        if (troop.Life > 0) troop.Unit["ROLE_HP"] = Math.Min(healed, troop.Unit.Int("ROLE_MAX_HP"));
    }

    private void Tell(Troop troop, int buffId, int change) =>
        player.Send("SC_Buff_Update", TableText.List(new[] { new[] { troop.Unit.Id, buffId, change } }));

    private sealed record Buff(int Id, Effect Effect, double Size, int Attack, double EndsAt)
    {
        public double Shield { get; set; }
        public double NextTick { get; set; }
    }
}
