namespace Lantern.Game.Battle.Actors;

// The side lists, their order and their front.
public partial class RoleProbe
{
    public float mTeam1Direct, mTeam2Direct, mTeam3Direct;

    public Role? team1FirstRole => FirstOf(team1Code);

    public Role? team2FirstRole => FirstOf(team2Code);

    public Role? team3FirstRole => _hasThirdSide ? FirstOf(team3Code) : null;

    /// <summary>The registry's own list, sorted by x (order above 0: rising, below: falling), a leading player moved to the end.</summary>
    public List<Role> mGetTeamsByOrder(long code, bool isEnemy = false, int order = 0) =>
        Arrange(Select(code, isEnemy), order, static role => role.X);

    /// <summary>As <see cref="mGetTeamsByOrder"/>, by formation position.</summary>
    public List<Role> mGetTeamsByPosOrder(long code, bool isEnemy = false, int order = 0) =>
        Arrange(Select(code, isEnemy), order, FormationX);

    public List<Role> mGetTeams(long code) => mGetTeamsByOrder(code);

    public List<Role> mGetTeams(Role? role) => role?.mRoleVo is { } vo ? mGetTeamsByOrder(vo.team) : [];

    public List<Role> mGetEnemys(Role? role) => role?.mRoleVo is { } vo ? mGetTeamsByOrder(vo.team, isEnemy: true) : [];

    public Role? mGetInTeamByPos(long code, int index) => mGetTeams(code).ElementAtOrDefault(index);

    /// <summary>Above 0 when the side's front is at its smallest x, below 0 when it is at its largest.</summary>
    public float getTeamDirect(Role? role)
    {
        if (role?.mRoleVo is not { } vo)
            return 0;
        if (vo.dir is 0 or 1)
            return mTeam1Direct = vo.dir == 1 ? 1 : -1;
        if (mGetLeader(vo.team) is not { } leader)
            return 0;
        var side = SideOf(vo.team);
        ref var direct = ref side == 1 ? ref mTeam1Direct : ref side == 2 ? ref mTeam2Direct : ref mTeam3Direct;
        if (role != leader)
            direct = leader.X - role.X;
        return direct;
    }

    /// <summary>The actor's side stands on the right, so that it faces left at rest.</summary>
    public bool mIsRight(Role? role) => role != null && (GameData.test ? role.mRoleVo?.dir : role.mEntity?.GetAttrValue("ROLE_DIR")) switch
    {
        0 => false,
        1 => true,
        _ => getTeamDirect(role) <= 0,
    };

    /// <summary>One step of a search for the actor in front.</summary>
    public void getFirstRole(Role role, ref Role? first)
    {
        var direct = getTeamDirect(role);
        if (direct != 0 && (first == null || (first.X - role.X) * direct > 0))
            first = role;
    }

    public void getFirstRoleInitPos(Role role, ref Role? first)
    {
        var direct = getTeamDirect(role);
        if (direct != 0 && (first == null || (FormationX(first) - FormationX(role)) * direct >= 0))
            first = role;
    }

    /// <summary>The side's foremost actor.</summary>
    public Role? mGetFromRole(long code) => mGetTeams(code).MaxBy(role => role.Node.WorldPosition.X * (role.Vo.dir == 0 ? 1 : -1));

    /// <summary>The foremost member that still stands, or the foremost of all when none does: the fallen stay in the list.</summary>
    private Role? FirstOf(long code) => mGetTeams(code) is not [var any, ..] ? null
        : FrontFirst(any) is var side && side.Find(member => member.mCurrentMotion != RoleMotionType.death) is { } standing ? standing
        : side[0];

    private List<Role> FrontFirst(Role member) => mGetTeamsByOrder(member.Vo.team, false, (int)getTeamDirect(member));

    private static float FormationX(Role role) => role.Vo.posVec.X;

    private List<Role> Select(long code, bool isEnemy)
    {
        if (IsGuildWar && _hasThirdSide && code == team3Code)
            return isEnemy ? mTeam2 : mTeam3;
        if (code == team1Code)
            return isEnemy ? mTeam2 : mTeam1;
        if (code != team2Code)
            return [];
        return !isEnemy ? mTeam2 : IsGuildWar && mTeam3.Count >= 2 ? mTeam3 : mTeam1;
    }

    private static List<Role> Arrange(List<Role> side, int order, Func<Role, float> key)
    {
        // An insertion sort: it is stable, and does not touch a list already in order, which a caller may be walking.
        for (var next = 1; order != 0 && next < side.Count; next++)
        {
            for (var at = next; at > 0 && (key(side[at - 1]) - key(side[at])) * order > 0; at--)
                (side[at - 1], side[at]) = (side[at], side[at - 1]);
        }
        if (side is [{ IsPlayerUnit: true } player, _, ..])
        {
            side.RemoveAt(0);
            side.Add(player);
        }
        return side;
    }
}
