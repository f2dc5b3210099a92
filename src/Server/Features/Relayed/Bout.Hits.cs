namespace Lantern.Server;

// Commands and blows. Defend beats Attack, Break beats Defend, Attack beats Break.
internal sealed partial class Bout
{
    private const int FullEnergy = 1000, PerfectEnergy = 90, UsualEnergy = 60;
    private const int Perfect = 0, DodgeCommand = 2, UltimateSkill = 4;
    private const double StanceSeconds = 4, DodgeSeconds = 2, UltimateSeconds = 8;

    // No cards cast here, so drummed blows count for more than in a level; most of all with two drums, which take twice as long.
    private const double OneKeyWeight = 1.3, TwoDrumsWeight = 2.4, RobotWeight = 2, UltimateWeight = 0.4;

    private const double Defended = 0.4, Riposte = 0.6, CaughtBreaking = 1.5, BrokenThrough = 2;

    private double _ultimateUntil;

    /// <summary>The numbers are those of the states that the client reports.</summary>
    private enum Stance { None, Attack = 4, Skill = 6, Dodge = 14, Defend = 17, Break = 18 }

    /// <summary>The gauge of the player's ultimate.</summary>
    public int Energy { get; private set; }

    /// <summary>The player has completed a command.</summary>
    public void Drummed(int judgement, int command)
    {
        if (player.Moment >= _ultimateUntil) Energy = Math.Min(Energy + (judgement == Perfect ? PerfectEnergy : UsualEnergy), FullEnergy);
        if (command == DodgeCommand) _own.Troops.ForEach(troop => troop.Stance = (Stance.Dodge, player.Moment + DodgeSeconds));
    }

    public void Acted(long unitId, int state) => Find(unitId)?.Stance = ((Stance)state, player.Moment + StanceSeconds);

    public void Strike(long sourceId, int skillId, List<long> targetIds, bool isOneKey)
    {
        if (SkillOf(sourceId, skillId) is not var (caster, side, skill)) return;
        var isUltimate = skill.Int("SkillType") == UltimateSkill;
        if (isUltimate && !SpendEnergy()) return;
        var weight = isUltimate ? UltimateWeight : side == _other ? RobotWeight : isOneKey ? OneKeyWeight : TwoDrumsWeight;
        foreach (var target in targetIds.Select(Find).OfType<Troop>().Where(target => target.Side != side))
        {
            var attack = realm.Chance.Next(caster.Int("ROLE_AT_MIN"), caster.Int("ROLE_AT_MAX") + 1);
            Hit(Find(sourceId), target, attack * skill.Number("AttackDamage") * weight);
        }
    }

    /// <summary>One full gauge pays for all hits of one ultimate.</summary>
    private bool SpendEnergy()
    {
        if (Energy == FullEnergy) (Energy, _ultimateUntil) = (0, player.Moment + UltimateSeconds);
        return player.Moment < _ultimateUntil;
    }

    /// <param name="attacker">None for a leader.</param>
    private void Hit(Troop? attacker, Troop target, double blow)
    {
        if (StanceOf(target) == Stance.Dodge || Happens(target.Rate("ROLE_DODGE", Effect.Dodge))) return;
        var armour = target.Numbers.Number("DefAttr");
        blow *= armour / (armour + target.Unit.Int("ROLE_DF")) * Math.Max(1 - target.Rate("ROLE_ADD_DF", Effect.Protection), 0);
        if (Happens(target.Rate("ROLE_PARRY", Effect.Parry))) blow *= 1 - target.Numbers.Number("parryPower");
        if (attacker != null)
        {
            blow *= (1 + attacker.Bonus(Effect.Attack)) * (1 + attacker.Rate("ROLE_ADD_AT", Effect.Damage));
            if (Happens(attacker.Rate("ROLE_CRI", Effect.Critical))) blow *= 1 + attacker.Rate("ROLE_CRI_STR", Effect.CriticalDamage);
        }

        var meeting = (StanceOf(attacker), StanceOf(target));
        if (meeting == (Stance.Attack, Stance.Defend)) Hurt(attacker!, blow * Riposte);
        Hurt(target, blow * meeting switch
        {
            (Stance.Attack, Stance.Defend) => Defended,
            (Stance.Attack, Stance.Break) => CaughtBreaking,
            (Stance.Break, Stance.Defend) => BrokenThrough,
            _ => 1,
        });
    }

    private static void Hurt(Troop troop, double damage)
    {
        if (troop.Life == 0) return;
        foreach (var shield in troop.Buffs.Where(buff => buff.Shield > 0))
        {
            var taken = Math.Min(shield.Shield, damage);
            (shield.Shield, damage) = (shield.Shield - taken, damage - taken);
        }
        troop.Unit["ROLE_HP"] = Math.Max(troop.Life - (int)Math.Ceiling(damage), 0);
        if (troop.Life == 0) troop.Side.Fallen++;
    }

    private Stance StanceOf(Troop? troop) =>
        troop == null || player.Moment > troop.Stance.Until ? Stance.None
        : troop.Stance.Kind == Stance.Skill ? Stance.Attack : troop.Stance.Kind;

    private bool Happens(double chance) => realm.Chance.NextDouble() < chance;

    private Troop? Find(long unitId) => Standing.FirstOrDefault(troop => troop.Unit.Id == unitId);

    /// <summary>None unless the unit is on its feet and has that skill. Of the leaders only the player's acts.</summary>
    private (Unit Caster, Side Side, TableRow Skill)? SkillOf(long unitId, int skillId)
    {
        var (caster, side) = unitId == _own.Leader.Id ? (_own.Leader, _own) : (Find(unitId)?.Unit, Find(unitId)?.Side);
        var isKnown = $"{caster?["ROLE_SKILL"]}".Split(',').Contains($"{skillId}");
        return isKnown && realm.Tables.Row("skills", skillId) is { } skill ? (caster!, side!, skill) : null;
    }
}
