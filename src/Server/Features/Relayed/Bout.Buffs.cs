namespace Lantern.Server;

/// <summary>What a client is told of a buff.</summary>
internal enum BuffNews { Kept = -1, Removed, Added, Refused = 3 }

// What skills give besides their blows. The client shows a buff when it is confirmed, and until it is taken back.
internal sealed partial class Bout
{
    // The weather that an ultimate brings, by the name of its prop: its kind, and its row.
    private static readonly Dictionary<string, (int Kind, int Row)> Weathers = new()
    {
        ["sun"] = (-2, 9001), ["rain"] = (-3, 9002), ["snow"] = (-4, 9003), ["thunder"] = (-5, 9004),
    };

    private const int WeatherNpc = 3;
    private const double WeatherSeconds = 30;

    /// <summary>How far from the middle it hangs: over its side's army, where the line of advice does not cover it.</summary>
    private const float WeatherDistance = 330;

    private Combatant? _weather;
    private double _weatherGoesAt;

    /// <summary>The ultimate that brought the last weather; each brings only one.</summary>
    private (Side, double)? _weatherBy;

    /// <param name="isRepeat">The client names the same friends again when the cast hits; they have their buffs already.</param>
    /// <param name="isForFoes">
    /// Counts only for weather in a fight with a robot, where either side may have called it. Between people, only the side that has
    /// brought a weather can call it.
    /// </param>
    public void Bestow(Player player, long sourceId, int skillId, List<long> receiverIds, bool isRepeat, bool isForFoes)
    {
        if (SkillOf(player, sourceId, skillId) is not var (caster, skill) || caster.IsHeld) return;
        foreach (var receiver in receiverIds.Select(Find).OfType<Combatant>().Select(StandIn).OfType<Combatant>().Distinct().ToList())
        {
            var isFriend = caster == _weather && !IsBetweenPeople ? !isForFoes : receiver.Side == caster.Side;
            var list = skill.Text(isFriend ? "OurBuffList" : "AttackBuffList");
            if (isRepeat || !caster.IsInTime((skillId, receiver), BarSeconds))
            {
                foreach (var entry in list.Split(',', StringSplitOptions.RemoveEmptyEntries))
                    Tell(receiver, int.Parse(entry.Split('|')[0]), BuffNews.Refused);
                continue;
            }
            foreach (var buff in Rulebook.Draw(list, Chance))
                if (!receiver.Take(buff, caster)) Tell(receiver, buff, BuffNews.Refused);
        }
    }

    /// <summary>
    /// A unit gives another of its side a buff outside its casts. The buff must be one that the unit's own skills give to friends, and must
    /// end by itself. One that the receiver holds already is not prolonged.
    /// </summary>
    public void Lend(Player player, long ownerId, long receiverId, int buffId)
    {
        if (SpokenFor(player, ownerId) is not { } owner || SpokenFor(player, receiverId) is not { } receiver) return;
        var isOwners = owner.Side == receiver.Side && !owner.IsHeld
            && SkillsOf(owner).Any(skill => Rulebook.Gives(skill.Text("OurBuffList"), buffId));
        if (!isOwners || Rules.Buff(buffId).getTime() <= 0 || receiver.Held.Any(buff => buff.Row.Id == buffId)
            || !receiver.Take(buffId, owner))
            Tell(receiver, buffId, BuffNews.Refused);
    }

    /// <summary>A unit takes back what it has given one of its side, and nothing else.</summary>
    public void TakeBack(Player player, long ownerId, long holderId, int buffId)
    {
        if (SpokenFor(player, ownerId) is not { } owner || SpokenFor(player, holderId) is not { } holder) return;
        var held = holder.Held.Where(buff => buff.Row.Id == buffId).ToList();
        foreach (var own in held.Where(buff => buff.Giver == owner)) holder.End(own, null);
        if (held.Count == 0) Tell(holder, buffId, BuffNews.Removed);
        if (!holder.Held.Any(buff => buff.Row.Id == buffId)) return;

        // The client has stopped showing the buff already, so it has to be added again.
        Tell(holder, buffId, BuffNews.Kept);
        Tell(holder, buffId, BuffNews.Added);
    }

    public void Tell(Combatant holder, int buffId, BuffNews news)
    {
        foreach (var screen in _screens.Where(holder.Figure.IsOn))
            screen.Player.Send("SC_Buff_Update", TableText.List(new[] { new[] { holder.Figure.On(screen).Id, buffId, (int)news } }));
    }

    /// <summary>Brings the weather of the ultimate that the player's client is showing, in place of the present one.</summary>
    public void ChangeWeather(Player player)
    {
        if (!_kind.HasWeather) return;
        // The client reports every ultimate that it shows, a rival's too. That must not spend the gauge of a player who has called none.
        var side = Sides.FirstOrDefault(side => side.Speaker == player && (side.Champion.Person == null || Clock < side.CallsUltimateUntil)
            && PayUltimate(side) && _weatherBy != (side, side.UltimateUntil));
        if (side == null) return;
        var ultimate = _realm.Tables.Row("skills", (int)side.Leader.Figure.Number("PLAYER_BIG_SKILL"))!;
        if (!Weathers.TryGetValue(ultimate.Text("ChangeWeatherPrefabName").Split("Level@")[0], out var weather)) return;
        _weatherBy = (side, side.UltimateUntil);
        Call(side, weather.Kind, weather.Row);
    }

    /// <summary>A player's own weather has left the stage.</summary>
    public void Delete(Player player, long unitId)
    {
        if (_weather?.Side.Speaker == player && _weather == Find(unitId)) ClearTheSky(now: true);
    }

    private void Call(Side side, int kind, int row)
    {
        ClearTheSky(now: true);
        var name = Weathers.First(weather => weather.Value.Kind == kind).Key;
        _weatherGoesAt = Clock + WeatherSeconds;
        _weather = new Combatant(this, side, new Figure(_realm.Feature<Bouts>().NewId(UnitKind.Npc), UnitKind.Npc, side, WeatherDistance,
            (unit, screen) =>
            {
                unit["NPC_MODELID"] = $"Weather_{name}@01";
                (unit["NPC_TYPE"], unit["NPC_ID"], unit["NPC_PROTOTYPEID"]) = (WeatherNpc, kind, row);
                unit["ROLE_IDENTITY"] = (long)screen.DirectionOf(side);
                unit["ROLE_HP"] = unit["ROLE_MAX_HP"] = 1;
                unit["ROLE_SKILL"] = $"{row * 100 + 1}";
                foreach (var property in new[] { "ROLE_LEVEL", "ROLE_AT_MIN", "ROLE_AT_MAX", "ROLE_AT" })
                    unit[property] = side.Leader.Figure[property];
            }), side.Leader.Numbers);
        foreach (var screen in _screens) Show(_weather, screen);
    }

    private void ClearTheSky(bool now = false)
    {
        if (_weather == null || (!now && Clock < _weatherGoesAt)) return;
        _weather.Figure.Leave();
        _weather = null;
    }

    /// <summary>A leader does not fight, so the unit in front gets what is meant for it.</summary>
    private Combatant? StandIn(Combatant receiver) => receiver == receiver.Side.Leader ? receiver.Side.Standing.FirstOrDefault() : receiver;

    /// <summary>Sends a blow ahead of the life that it costs, so that the clients show it and their skills can react.</summary>
    private void TellBlow(Combatant striker, int skillId, Combatant target, Outcome hit)
    {
        foreach (var screen in _screens)
            screen.Player.Session.Send("SC_Blow", striker.Figure.On(screen).Id, skillId, target.Figure.On(screen).Id,
                (int)hit.Luck, (double)hit.Damage);
    }
}
