namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>
/// It is this unit's turn for the great blow. The foes of a road share one clock, and it falls to whoever of those in sight has the most
/// life left.
/// </summary>
public class IsTurnForGreatBlow : UnitCheck
{
    /// <summary>How long a turn lasts: the unit does nothing else then.</summary>
    private const float TurnSeconds = 1.5f;

    /// <summary>Seconds from one great blow to the next.</summary>
    public float every = 11;

    protected override bool Holds(FoeControl unit)
    {
        if (!CanStrike(unit) || Combat.Fight is not { elapsedTime: var now }) return false;
        var (since, by) = PVEObjectsManager.Instance.GreatBlow;
        if (by == unit && now < since + TurnSeconds) return true;
        if (now < since + every * TwoDrums.TimeBetweenGreatBlows || !TwoDrums.LeaveTimeForASign || Strongest() != unit) return false;
        PVEObjectsManager.Instance.GreatBlow = (now, unit);
        return true;
    }

    private static FoeControl? Strongest() =>
        RoleProbe.Instance.mTeam2.Select(foe => foe.Unit()).OfType<FoeControl>().Where(CanStrike).MaxBy(unit => unit.Row()?.Hp);

    // Whoever hides where nothing hurts him stays at that, or he would never come out.
    private static bool CanStrike(FoeControl unit) => unit.role is { IsOwnSide: false } && unit.IsInPlay && unit.IsAwake && !unit.IsCannotBeAttack
        && unit.foeBehaviorTree?.Var<int>("Great") is { Value: > 0 };
}
