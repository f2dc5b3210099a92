namespace Lantern.Game.Battle.Stage;

/// <summary>A row in which melee or ranged foes queue, so that they do not stand inside each other.</summary>
public class AlignByAttackType(AttackType type)
{
    /// <summary>A unit that has run further than this past its front unit does not line up behind it.</summary>
    private const float FollowWithin = 200;

    public readonly AttackType currentAttackType = type;
    public readonly List<ScriptsCollection> attackFight = [];

    public void AddAttackTypeFight(ScriptsCollection unit)
    {
        if (attackFight.Contains(unit)) return;
        attackFight.Add(unit);
        ResetPositonIndex();
    }

    public void RemoveAttackTypeFight(ScriptsCollection? unit)
    {
        if (unit != null && attackFight.Remove(unit)) ResetPositonIndex();
    }

    public void removeFighter(ScriptsCollection? unit) => RemoveAttackTypeFight(unit);

    /// <summary>Numbers the units from the one nearest to the army.</summary>
    public void ResetPositonIndex()
    {
        attackFight.RemoveAll(unit => unit.MyTransform == null);
        foreach (var (place, unit) in attackFight.OrderByDescending(unit => unit.MyTransform!.WorldPosition.X).Index())
            unit.PositonIndex = attackFight.Count - place;
    }

    /// <summary>Where a melee unit belongs: right behind the units before it.</summary>
    public float GetPositionInRow(ScriptsCollection? own)
    {
        if (own == null) return 0;
        return IsFront(own) ? own.X : Behind(own, front => front.X - own.X <= FollowWithin ? front.X + Width(front) / 2 : Width(front));
    }

    /// <summary>Where a ranged unit belongs: at its reach from the army, once melee foes stand nearer than that.</summary>
    public float GetFarPositionInRow(ScriptsCollection? own)
    {
        if (own == null || GetCloseAlignPos() >= GetFarAlignAttackDistance()) return GetPositionInRow(own);
        var sides = RoleProbe.Instance;
        var army = sides.ccLeader is { } leader
            ? leader.X + sides.getTeamDistance(sides.getClosestOrFarthestRole(leader, true, false, true))
            : 0;
        return IsFront(own) ? army + Reach(own) : Behind(own, front => army + Reach(front) + Width(front) / 2);
    }

    /// <summary>The least gap between a melee foe and an own unit.</summary>
    public float GetCloseAlignPos() => PVEObjectsManager.Instance.closeAttackType.attackFight.Where(foe => foe.MyTransform != null)
        .SelectMany(foe => RoleProbe.Instance.mTeam1.Select(own => foe.X - own.X)).Append(float.PositiveInfinity).Min();

    public float GetFarAlignAttackDistance() =>
        attackFight.Find(unit => unit.MyTransform != null) is { } first ? Reach(first) : float.PositiveInfinity;

    public void Dispose()
    {
        foreach (var unit in attackFight)
        {
            unit.MyFoeControl?.StopBehaviorTree();
            unit.Dispose();
        }
        attackFight.Clear();
    }

    private bool IsFront(ScriptsCollection own) => attackFight.Count == 1 || own.PositonIndex == 1;

    private float Behind(ScriptsCollection own, Func<ScriptsCollection, float> endOfFront) =>
        Width(own) / 2 + attackFight.Where(unit => unit.MyTransform != null && unit.PositonIndex < own.PositonIndex)
            .Sum(unit => unit.PositonIndex == 1 ? endOfFront(unit) : Width(unit));

    private static float Width(ScriptsCollection unit) => unit.myFoeControl?.foeData?.basic_FoeData?.Size ?? 0;

    private static float Reach(ScriptsCollection unit) =>
        unit.myFoeControl?.foeData?.GetNormalAttack()?.getAttackDistance(Math.Abs(unit.myRole?.modelScaleTmp.X ?? 1)) ?? 0;
}
