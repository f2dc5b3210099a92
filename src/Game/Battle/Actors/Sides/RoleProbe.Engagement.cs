namespace Lantern.Game.Battle.Actors;

// Whether the sides are engaged, how far they may advance and who is ready for a command.
public partial class RoleProbe
{
    private const float ScreenWidth = 1280;
    private const float EngagedWithin = 1100;
    private const float LengthPerActor = 60;

    /// <summary>How close a side may come to the opposing tower.</summary>
    private const float TowerRoom = 180;
    private const float OpenRoad = 10000;

    /// <summary>The battle is engaged: actors at rest stand on guard.</summary>
    public bool _isAlterIdle;
    public bool team1CanMove = true, team2CanMove = true, team3CanMove = true;
    public float _moveAddDis;

    /// <summary>The least reach that counts for every actor, in relayed fights and in levels.</summary>
    public float distance = 300, _monsterDistance = 120;

    /// <summary>The state of an actor that has nothing to do.</summary>
    public RoleState RestState => _isAlterIdle ? RoleState.AlterIdle : RoleState.Idle;

    /// <summary>Decides again whether the battle is engaged, counting a coming march of <paramref name="addDis"/>.</summary>
    public bool checkAlterState(float addDis = 0)
    {
        if (ccLeader is not { } leader)
            return false;
        var ahead = addDis + (GameData.fightType == 0 ? mTeam1.Count * LengthPerActor : 0);
        _isAlterIdle = AnyNear(mTeam2, leader, ahead);
        if (!_isAlterIdle && Present(_enemyTower) is { } tower)
            _isAlterIdle = IsNear(tower, leader, ahead) || (Present(_mcLeader) is { } rival && AnyNear(mTeam1, rival, addDis));
        return _isAlterIdle;

        static bool IsNear(Role one, Role other, float less) => Math.Abs(Gap(one, other) - less) <= EngagedWithin;

        static bool AnyNear(List<Role> side, Role other, float less) =>
            side.Any(role => role.Alive() && !role.isDead() && IsNear(role, other, less));
    }

    public void alterEventProc()
    {
        foreach (var role in mTeam1.ToArray())
            role.mAlterIdle();
    }

    /// <summary>A side that has once reached the opposing tower marches no more in that battle.</summary>
    public bool checkTeamCanMove(long code)
    {
        var side = SideOf(code);
        if (GameData.fightType == 0 || side == 0)
            return true;
        ref var canMove = ref side == 1 ? ref team1CanMove : ref side == 2 ? ref team2CanMove : ref team3CanMove;
        if (TowerAgainst(code) is { } tower && mGetTeams(code).Any(member => Gap(member, tower) < TowerRoom))
            canMove = false;
        return canMove;
    }

    /// <summary>How far the side may still march; below 0 when it stands too close already.</summary>
    public float getTeamMoveMinDistance(long code)
    {
        if (SideOf(code) == 0 || TowerAgainst(code) is not { } tower)
            return SideOf(code) == 3 ? OpenRoad : TowerRoom;
        return mGetTeams(code).Select(member => Gap(member, tower) - TowerRoom).Append(OpenRoad).Min();
    }

    /// <param name="code">Below 0: the own side.</param>
    public bool hasTargetInMyDistance(long code = -1)
    {
        code = code < 0 ? team1Code : code;
        var isLevel = GameData.fightType == 0;
        var opponents = mGetTeamsByOrder(code, isEnemy: true).FindAll(other => !other.IsPlayerUnit && !(isLevel && IsBeyondScreen(other)));
        var tower = TowerAgainst(code);
        return mGetTeams(code).Any(member =>
            opponents.Any(other => Reaches(member, other, isLevel ? _monsterDistance : distance))
            || (tower != null && Reaches(member, tower, distance)));

        static bool Reaches(Role member, Role other, float least) => Gap(member, other) <= Math.Max(member.Vo.maxAttackDis, least);
    }

    /// <summary>Lets the actor's AI take a step, then asks whether it can take a command.</summary>
    /// <param name="noCheckAction">The actor must also be at rest or on guard.</param>
    public bool isReady(Role role, bool noCheckAction)
    {
        if (!role.Alive() || !role.Node.Active)
            return false;
        role.mRoleBaseAI?.myUpdate();
        role.mRoleBaseAI?.FinishDodge();
        if (role.mRoleBaseAI is not (null or { jumpState: 0, dodgeState: 0 }))
            return false;
        return !noCheckAction || role.isDead()
            || role.mRoleState is RoleState.Idle or RoleState.LeftBtn or RoleState.RightBtn or RoleState.AlterIdle or RoleState.Fanji;
    }

    /// <summary>Collects the ready members. A command goes ahead unless the player would carry it out alone.</summary>
    public bool isReady(out List<Role> newList, List<Role>? list, bool noCheckAction)
    {
        newList = [];
        if (list is [{ IsPlayerUnit: true }])
            return false;
        newList.AddRange(list?.ToArray().Where(role => isReady(role, noCheckAction)) ?? []);
        return newList is not [{ IsPlayerUnit: true }];
    }

    /// <param name="code">Below 0: the own side.</param>
    public bool isReady(out List<Role> newList, long code, bool noCheckAction) =>
        isReady(out newList, mGetTeams(code < 0 ? team1Code : code), noCheckAction);

    /// <summary>How far the actor's place in the formation is from its leader's.</summary>
    public float getTeamDistance(Role? role) =>
        role?.mRoleVo is { } vo && mGetLeader(vo.team) is { } leader ? FormationX(role) - FormationX(leader) : 0;

    /// <summary>How far before its leader the own army stands. Its fallen count, too: they get up again in their places.</summary>
    public float ArmyAhead => mTeam1.Select(getTeamDistance).Append(0).Max();

    /// <summary>Where the actor belongs; while its leader is on the move, that is wherever it stands.</summary>
    public Vector3 mGetInitPos(Role role)
    {
        if (ScreenElements.getInstance == null || role.mRoleVo == null || mGetLeader(role.Vo.team) is not { } leader
            || leader.mRoleState.IsWalking())
            return role.Node.Position;
        return leader.Node.Position with { X = leader.X + getTeamDistance(role) };
    }

    public bool hasEnemyBehindMe(Role? role) =>
        role?.mRoleBaseAI is { } ai && mGetEnemys(role).Any(enemy => !enemy.isDead() && (enemy.X - role.X) * ai.scale < 0);

    /// <summary>A relayed fight is over when one side is down to its player.</summary>
    public void checkFightResult()
    {
        var (own, other) = (mGetTeams(team1Code).Count, mGetTeams(team2Code).Count);
        if (GameData.fightType != 0 && (own == 1 || other == 1))
            DispatchMethod.dispatchEvent(ActorsEvents.SCREEN_FIGHT_RESULT, other == 1);
    }

    private Role? TowerAgainst(long code) => Present(SideOf(code) == 2 ? _myTower : _enemyTower);
}
