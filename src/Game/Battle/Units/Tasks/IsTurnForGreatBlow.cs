namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>
/// Whether it is this unit's turn for a great blow. The foes of a road share one clock, and the turn goes to the one with the most life
/// left of those in play.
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
        if (now < since + every * TwoDrums.TimeBetweenGreatBlows || Strongest() != unit || !Prompter.MayThreaten()) return false;
        PVEObjectsManager.Instance.GreatBlow = (now, unit);
        return true;
    }

    private static FoeControl? Strongest() =>
        RoleProbe.Instance.mTeam2.Select(foe => foe.Unit()).OfType<FoeControl>().Where(CanStrike).MaxBy(unit => unit.Row()?.Hp);

    // A foe that hides where it cannot be attacked gets no turn: a blow would interrupt its hiding, which would then start again.
    private static bool CanStrike(FoeControl unit) =>
        unit.role is { IsOwnSide: false } && unit.IsInPlay && unit.IsAwake && !unit.IsCannotBeAttack
        && unit.foeBehaviorTree?.Var<int>("Great") is { Value: > 0 };
}
