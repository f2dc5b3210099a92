namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>The base of the checks that look along the lane. Those that bear the same two names share one wait.</summary>
public abstract class BasePVECondition : UnitCheck
{
    public Var<float> viewDistance = 1000, globalWaitTime = -1;
    public string globalWaitTimeName = "GlobalWaitTime", GlobalEndTimeName = "GlobalEndTime";
    public bool isGlobalWaitTime;

    /// <summary>Unless this is set, the wait begins <see cref="musicTimeScale"/> beats after the next beat.</summary>
    public bool isByMusic;

    public float musicTimeScale = 1;

    private Var<float> Left => Tree.Global.NeedVar(globalWaitTimeName, 0f);

    private Var<float> End => Tree.Global.NeedVar(GlobalEndTimeName, 0f);

    /// <summary>Starts the shared wait, unless it is running.</summary>
    public void initGlobalWaitime()
    {
        if (!isGlobalWaitTime || globalWaitTime.Value <= 0 || Left.Value > 0) return;
        var beat = RoleBaseAI.BeatLength;
        var lead = isByMusic ? 0 : beat - RoleBaseAI.MusicTime % beat + beat * musicTimeScale;
        Left.Value = globalWaitTime.Value;
        End.Value = Now.Game + lead + Left.Value;
    }

    public void updateGlobalWaitime()
    {
        if (isGlobalWaitTime && End.Value > 0 && Left.Value > 0) Left.Value = End.Value - Now.Game;
    }

    public bool waitimeDone() => !isGlobalWaitTime || (End.Value > 0 && Left.Value <= 0);

    /// <summary>The nearest of the player's units within sight.</summary>
    public Node? SeeRecentlyObject() => InSight().MinBy(unit => Lane.Between(unit, Node));

    /// <summary>With <paramref name="hasRiziz"/> the first of the player's side counts too, at any distance if it is behind.</summary>
    public Node? MonsterSeeRecentlyObject(int dir, bool hasRiziz)
    {
        if (SeeRecentlyObject() is { } nearest) return nearest;
        if (!hasRiziz || RoleProbe.Instance.mTeam1 is not [var leader, ..]) return null;
        return (Node.Position.X - leader.X) * (dir == 1 ? 1 : -1) < viewDistance.Value ? leader.Node : null;
    }

    public void SeeAllObjects(Var<List<Node>> objectList) => objectList.Value.AddRange(InSight());

    private IEnumerable<Node> InSight() => PVEObjectsManager.Instance.roleList
        .Select(unit => unit.myTransform).OfType<Node>()
        .Where(unit => unit.Alive() && Lane.Between(unit, Node) < viewDistance.Value);
}
