namespace Lantern.Game.Battle.Units.Tasks;

// Questions about where the unit and the sides stand.

public enum Team1Target { frist, end }

public enum OrientationType { left, right }

/// <summary>Compares the distance to the front or the rear of the player's side, which must stand on the given hand.</summary>
public class IsDistanceFromTeam1 : TreeCheck
{
    public Team1Target m_target;
    public OrientationType m_orientation;
    public PowerPointType Type = PowerPointType.LessEqual;
    public int distance = 500;

    public override Status OnTick()
    {
        var places = RoleProbe.Instance.mTeam1.Select(own => own.X).DefaultIfEmpty();
        var seenAt = Node.Position.X - Tree.NeedVar(TreeVariables.AttackPosOffset, Vector3.Zero).Value.X;
        var gap = seenAt - (m_target == Team1Target.frist ? places.Max() : places.Min());
        return When((gap > 0) == (m_orientation == OrientationType.left) && Type.Holds(Math.Abs(gap), distance));
    }
}

/// <summary>Compares the distance to the nearest actor of a side.</summary>
public class IsDistanceYourself : MyConditional
{
    public bool IsDistanceYourselfByParent, containRiziz;
    public PowerPointType Type = PowerPointType.Less;
    public InfluenceType type = InfluenceType.Enemy;

    /// <summary>Below 0: what the screen shows ahead of the actor.</summary>
    public int distance = -1;

    public override Status OnTick()
    {
        var sides = RoleProbe.Instance;
        var own = this.Owner(IsDistanceYourselfByParent);
        var leftOut = containRiziz ? null : sides.ccLeader;
        if (Candidates(sides).Where(actor => actor != leftOut).MinBy(actor => Lane.Between(actor.Node, own)) is not { } nearest)
            return Status.Failure;
        var ahead = sides.mTeam1.Contains(nearest) ? (int)Math.Abs(sides.getTeamDistance(nearest)) : 0;
        return When(Type.Holds(Lane.Between(nearest.Node, own), distance >= 0 ? distance : Math.Max(0, (int)Lane.ScreenWidth - ahead)));
    }

    private List<Role> Candidates(RoleProbe sides)
    {
        // In a level, friend and enemy are meant as the player sees them.
        var code = GameData.CurrentScene == FightType.PVE ? sides.team1Code : role?.mRoleVo?.team;
        return type switch
        {
            InfluenceType.All => [.. sides.mTeam2, .. sides.mTeam1],
            InfluenceType.Enemy => code == sides.team1Code ? sides.mTeam2 : sides.mTeam1,
            InfluenceType.Friend when code == sides.team1Code => sides.mTeam1,
            InfluenceType.Friend when code == sides.team2Code => sides.mTeam2,
            _ => [],
        };
    }
}

/// <summary>The arena has room for a dodge of that length.</summary>
public class IsRobotCanDodge : MyConditional
{
    private const float LeftEnd = 194, RightEnd = 3344;

    public float distance = 100;

    public override Status OnTick() => When(role != null && RoleProbe.Instance.getTeamDirect(role) switch
    {
        < 0 => role.X - distance > LeftEnd,
        > 0 => role.X + distance < RightEnd,
        _ => false,
    });
}

public enum ProfessionType { Attack = 1, Defense, Assist }

/// <summary>The first of the opposing side, in a level the player's, has that vocation.</summary>
public class IsFirstSoldierProfession : MyConditional
{
    public ProfessionType Type = ProfessionType.Attack;

    public override Status OnTick()
    {
        var sides = RoleProbe.Instance;
        var side = Combat.IsRelayed && role?.mRoleVo?.team == sides.team1Code ? sides.team2Code : sides.team1Code;
        var order = Combat.IsRelayed ? -sides.getTeamDirect(role) : sides.mTeam1Direct;
        var first =
            sides.mGetTeamsByPosOrder(side, false, (int)order).Select(actor => actor.monsterDBNode).FirstOrDefault(row => row != null);
        return When(first?.vocationType == (int)Type);
    }
}

/// <summary>The first of the player's side is in one of these states: by its command, or really.</summary>
public class GetRoleStatus : TreeCheck
{
    public bool realState;
    public List<RoleState> RoleStatelist = [];

    public override Status OnTick() => When(RoleProbe.Instance.mTeam1 is [var first, ..]
        && (realState ? first.mRoleState : first.getCmdState()) is >= 0 and var state && RoleStatelist.Contains(state));
}

/// <summary>The drummer is giving a command, or has given one a short while ago.</summary>
public class IsDrumming : TreeCheck
{
    public override Status OnTick() => When(GameData.pianoController is { IsComboing: true }
        || RoleProbe.Instance.ccLeader?.getCmdState() is not (null or RoleState.Idle));
}
