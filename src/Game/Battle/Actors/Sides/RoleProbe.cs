namespace Lantern.Game.Battle.Actors;

/// <summary>The registry of the actors on the stage, by side. The lists are shared, and ordered queries sort them in place.</summary>
public partial class RoleProbe
{
    /// <summary>The own side, its opponent and the third side of a guild war.</summary>
    public List<Role> mTeam1 = [], mTeam2 = [], mTeam3 = [];

    /// <summary>Opponents that fight for the own side for a while.</summary>
    public List<Role> mTeam4 = [];

    /// <summary>Units of no side that may be attacked.</summary>
    public List<Role> mTeam5 = [];
    public long team1Code, team2Code, team3Code;
    public int MaxTeamNumber;

    /// <summary>What the own army was last told to do.</summary>
    public RoleState LastAct = RoleState.Idle;

    /// <summary>Below 0 once the guide after a defeat has been shown.</summary>
    public int battleResultGuide;

    private Role? _myTower, _enemyTower, _ccLeader, _mcLeader, _mc3Leader;
    private bool _hasThirdSide;

    [field: Lasts(One.Login)] public static RoleProbe Instance => field ??= new RoleProbe();

    public static RoleProbe getInstance => Instance;

    public List<Node> airWallList { get; } = [];

    public Role? ccLeader => Present(_ccLeader);

    public Node? myTower { get => Present(_myTower)?.Node; set => _myTower = value?.Get<Role>(); }

    public Node? enemyTower { get => Present(_enemyTower)?.Node; set => _enemyTower = value?.Get<Role>(); }

    /// <summary>The fight is relayed through the server to another person, so every move has to be reported.</summary>
    public bool IsAgainstPerson => GameData.fightType != 0 && !isTeam2CodeRobot();

    public void init() => (mTeam1, mTeam2, mTeam3, mTeam4, mTeam5) = ([], [], [], [], []);

    public void reset()
    {
        myTower = enemyTower = null;
        _isAlterIdle = false;
        resetGuild();
    }

    public void resetGuild() => team1CanMove = team2CanMove = team3CanMove = true;

    public void dispose()
    {
        foreach (var side in new[] { mTeam1, mTeam2, mTeam3 })
        {
            foreach (var role in side.ToArray())
                role.dispose();
            side.Clear();
        }
        MaxTeamNumber = 0;
        mTeam1Direct = mTeam2Direct = mTeam3Direct = 0;
        team2Code = team3Code = 0;
        _hasThirdSide = false;
    }

    public void setTeam1Code(long code) => team1Code = code;

    public void setTeam2Code(long code) => team2Code = code;

    public void setTeam3Code(long code) => (team3Code, _hasThirdSide) = (code, true);

    /// <summary>Adds an actor to its side or removes it; a player's own unit becomes the side's leader.</summary>
    public void mUpdateTeam(Role? role, bool add = true)
    {
        if (role?.mRoleVo is not { } vo || LooksOn(role))
            return;
        if (vo.isTower)
        {
            var isOwn = vo.team == team1Code || vo.dir == (SceneManager.curScene?.myRoleEntity?.getTowards() ?? -1);
            (isOwn ? ref _myTower : ref _enemyTower) = add ? role : null;
            return;
        }
        var side = SideOf(vo.team);
        if (side > 0)
        {
            var members = side == 1 ? mTeam1 : side == 2 ? mTeam2 : mTeam3;
            if (!add)
                members.Remove(role);
            else if (!members.Contains(role))
                members.Add(role);
            if (add && (vo.isPlayer || (side > 1 && mGetLeader(vo.team) == null && role.mEntity == null)))
                Leader(side) = role;
        }
        if (side == 1)
        {
            MaxTeamNumber = Math.Max(MaxTeamNumber, mTeam1.Count);
            updateTeam1Speed();
        }
        if (!add)
            checkAlterState(0);
    }

    /// <summary>The heavier the army is on average, the slower all of it moves.</summary>
    public void updateTeam1Speed()
    {
        // Queries of numbers would be compiled only now, in the frame in which a fight begins.
        var (walkers, mass) = (0, 0.0);
        foreach (var role in mTeam1)
        {
            if (IsTarget(role) && role.mass >= 0)
                (walkers, mass) = (walkers + 1, mass + role.mass);
        }
        if (mass <= 0)
            return;
        foreach (var role in mTeam1)
            role.KeepPaceWith(1 / (float)(mass / walkers));
    }

    public bool isMyTowerDestroy() => myTower == null;

    public bool isEnemyTowerDestroy() => enemyTower == null;

    public bool HasTowers => Towers.Any();

    public Role? mGetLeader(long code) => SideOf(code) is > 0 and var side ? Present(Leader(side)) : null;

    /// <summary>The code of the side that the given one fights, or -1.</summary>
    public long mGetEnemyLeader(long code) => SideOf(code) switch
    {
        1 or 3 => team2Code,
        2 => IsGuildWar && _hasThirdSide ? team3Code : team1Code,
        _ => -1,
    };

    public bool isTeam2CodeRobot() => Present(_mcLeader)?.mEntity?.isRobot == true;

    public bool IsCCLeftTeam() => Present(_mcLeader) is not { } other || ccLeader?.X < other.X;

    public bool IsInMyTeam(Role? role) => role != null && mTeam1.Contains(role);

    public Role? mGetRole(long id) => Members.Concat(Towers).FirstOrDefault(role => role.mRoleVo?.id == id);

    public Role? mGetRoleById(long id) =>
        Towers.Concat(Members).FirstOrDefault(role => role.mRoleVo?.id == id) ?? InScene(entity => entity.m_unitID == id);

    public Role? mGetRoleByDyId(long id) =>
        Members.FirstOrDefault(role => role.mRoleVo?.dyId == id) ?? InScene(entity => entity.m_unitID == id);

    public Role? mGetRoleBydbId(int dbId) =>
        Towers.Concat(Members).FirstOrDefault(role => role.mRoleVo?.dbId == dbId) ?? InScene(entity => entity.getDBID() == dbId);

    public void addAirWall(Node? wall)
    {
        if (wall != null && !airWallList.Contains(wall))
            airWallList.Add(wall);
    }

    public void removeAirWall(Node wall) => airWallList.Remove(wall);

    public void updateRoleBloodPos() => PlaceBars(mTeam2);

    public void updateAllRoleBloodPos()
    {
        PlaceBars(mTeam2);
        PlaceBars(mTeam1);
        PlaceBars(mTeam4);
        PlaceBars(mTeam5);
    }

    /// <summary>A leader in a guild war whose turn to fight has not come.</summary>
    private static bool LooksOn(Role role) =>
        IsGuildWar && role.mEntity is PlayerEntity leader && leader.GetAttrValue(PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING) == 0;

    private static bool IsGuildWar => GameData.CurrentScene == FightType.Guild;

    private IEnumerable<Role> Members => mTeam1.Concat(mTeam2).Concat(mTeam3).Where(role => role.Alive());

    private IEnumerable<Role> Towers => new[] { Present(_myTower), Present(_enemyTower) }.OfType<Role>();

    /// <summary>1, 2 or 3; 0 for a code of no side.</summary>
    private int SideOf(long code) => code == team1Code ? 1 : code == team2Code ? 2 : _hasThirdSide && code == team3Code ? 3 : 0;

    private ref Role? Leader(int side) => ref side == 1 ? ref _ccLeader : ref side == 2 ? ref _mcLeader : ref _mc3Leader;

    private static Role? Present(Role? role) => role.Alive() ? role : null;

    private static Role? InScene(Func<Entity, bool> isWanted) => SceneManager.curScene is not { } scene
        ? null
        : scene.getScenesEntitys().Values.Concat(scene.getScenesNpcEntitys().Values).Concat(scene.getScenesBuildingEntitys().Values)
            .FirstOrDefault(isWanted)?.mRole;

    private static void PlaceBars(List<Role> side)
    {
        foreach (var role in side)
            Present(role)?.updateBloodPos();
    }
}
