/*
 * Picks the actors that a skill or a stage object acts on, by station, place, health, defence,
 * attack or chance. A query fetches a side through mGetTeams, mGetEnemys or mGetTeamsByOrder and
 * narrows it to one Role or a new list; the on-screen modes ask ScreenElements instead. The
 * fetched side lists belong to the registry, so they must not be edited here. The private helpers
 * at the end hold the shared rules on targets, stations and gaps.
 */
namespace Lantern.Game.Battle.Actors;

// Whom a skill or a stage object should act on. Of equals, the first in the list wins.
public partial class RoleProbe
{
    private const int LastStation = 4;
    private const float FarthestOpponent = 3000;

    /// <summary>
    /// The opposing side follows from IsOwnSide alone, so the third side's code is never passed
    /// from here.
    /// </summary>
    public List<Role> mGetEnemysByPostionAndDistance(Role role, int position, int distance, int targetFlag, bool isInAttackRange = false) =>
        getRolesByPostionAndDistanceByFrom(role, role.IsOwnSide ? team2Code : team1Code, position, distance, targetFlag, isInAttackRange);

    public List<Role> mGetTeamsByPostionAndDistance(Role role, int position, int distance, int targetFlag, bool isInAttackRange = false) =>
        getRolesByPostionAndDistanceByFrom(role, role.Vo.team, position, distance, targetFlag, isInAttackRange);

    /// <summary>Picks from a side by a skill's lock mode; while both towers stand, the side's tower is the last resort.</summary>
    /// <param name="position">0, 1: nearest station; -1, 3: farthest; 4: by <paramref name="targetFlag"/>; 5: all; 6: any one.</param>
    public List<Role> getRolesByPostionAndDistanceByFrom(
        Role role, long code, int position, int distance, int targetFlag, bool isInAttackRange = false)
    {
        var side = mGetTeams(code);
        // Evaluated lazily, so only the station modes run this filter. A player counts only when
        // it is the asking actor itself.
        var standing = side.Where(member => member.Vo.team == code && !member.isDead() && (!member.Vo.isPlayer || member == role));
        // With stations 1, -2 and 4 on the side, position 0 picks the 1 and position 3 the 4,
        // since StationOf drops the sign.
        var result = position switch
        {
            0 or 1 => ListOf(standing.MinBy(StationOf)),
            -1 or 3 => ListOf(standing.MaxBy(StationOf)),
            4 => ListOf(targetFlag switch
            {
                1 => getDefendLowRole(role, false),
                2 => getHpLowRole(role, false),
                3 => getDefendHighRole(role, false),
                4 => getATHighRole(role, false),
                _ => null,
            }),
            5 => OnScreen(role, friend: code == role.Vo.team, isInAttackRange),
            6 when side.Count > 0 => [side[Chance.Int(0, side.Count)]],
            _ => [],
        };
        // An unknown position or a targetFlag outside 1 to 4 also ends up here. Once either tower
        // is gone, the list stays empty.
        if (result.Count == 0 && _myTower.Alive() && _enemyTower.Alive())
            result.Add(code == team1Code ? _myTower : _enemyTower);
        return result;
    }

    /// <summary>
    /// Type 0 gives null, while an unknown type gives an empty list, as does a random pick that
    /// finds nobody. For type 2, flag 1 asks for the nearest member and flag 3 for the farthest.
    /// </summary>
    public List<Role>? mGetEnemysByPostionAndDistanceByOur(
        Role role, int ourTargetType, int ourTargetCount, int ourTargetFlag, bool isInAttackRange = false) => ourTargetType switch
        {
            0 => null,
            1 => getRandomRole(role, ourTargetCount) ?? [],
            2 => ListOf(ourTargetFlag switch
            {
                1 or 3 => getClosestOrFarthestRole(role, true, isClosest: ourTargetFlag == 1, true),
                4 => getHpLowRole(role, true),
                5 => getDefendLowRole(role, true),
                6 => getDefendHighRole(role, true),
                _ => null,
            }),
            3 => [role],
            4 => OnScreen(role, friend: true, isInAttackRange),
            _ => [],
        };

    public List<Role>? getRolesByPostionAndDistanceByOurFrom(
        Role role, long code, int ourTargetType, int ourTargetCount, int ourTargetFlag, bool isInAttackRange = false) =>
        mGetEnemysByPostionAndDistanceByOur(role, ourTargetType, ourTargetCount, ourTargetFlag, isInAttackRange);

    public Role? getHpLowRole(Role role, bool friend) =>
        friend ? Side(role, true).Where(IsTarget).MostHurt() : Side(role, false).Where(IsTarget).Weakest();

    /// <summary>
    /// MinBy and MaxBy return null for an empty sequence of a class type, so a side without targets
    /// gives null and no exception.
    /// </summary>
    public Role? getDefendLowRole(Role role, bool friend) => Side(role, friend).Where(IsTarget).MinBy(member => member.defend);

    public Role? getDefendHighRole(Role role, bool friend) => Side(role, friend).Where(IsTarget).MaxBy(member => member.defend);

    public Role? getATHighRole(Role role, bool friend) => Side(role, friend).Where(IsTarget).MaxBy(member => member.attack);

    /// <summary>One end of a side, seen from its player; without a player the nearest is the leftmost.</summary>
    public Role? getClosestOrFarthestRole(Role role, bool friend, bool isClosest, bool isInAttackRange = false)
    {
        var side = Side(role, friend);
        var isRelayed = GameData.fightType != 0;
        // In a relayed fight, members with isLaunchAttack set are left out and isInAttackRange has
        // no effect; otherwise that flag drops those beyond the screen.
        var members = side.FindAll(member =>
            IsTarget(member) && !(isRelayed ? member.isLaunchAttack : isInAttackRange && IsBeyondScreen(member)));
        Func<Role, float> place = isRelayed ? FormationX : member => member.X;
        var (near, far) = (members.MinBy(place), members.MaxBy(place));
        // The leftmost is only assumed to be nearest. With the player at 500 and members at 100
        // and 450, the gaps are 400 and 50, so the two ends swap. Only the ends are compared; a
        // member between them is never picked.
        if (near != null && far != null && side.FindLast(member => member.Vo.isPlayer) is { } player
            && Gap(player, near) > Gap(player, far))
            (near, far) = (far, near);
        return isClosest ? near : far;
    }

    /// <summary>Different members of the actor's side, at most one fewer than it has.</summary>
    public List<Role>? getRandomRole(Role role, int count)
    {
        var side = mGetTeams(role);
        // A side of four asked for five gives at most three; a side of one gives null.
        count = Math.Min(side.Count - 1, count);
        return count < 1 ? null : [.. side.Where(IsTarget).Distinct().OrderBy(_ => Chance.Float()).Take(count)];
    }

    public Role? getHpLowRoleByTeamID(long code, bool friend, bool isPvp)
    {
        var members = mGetTeamsByOrder(code, !friend).FindAll(IsTarget);
        if (isPvp)
            return members.MinBy(member => member.Vo.currentHp);
        // A first member without live health is returned at once. Otherwise MinBy skips null keys,
        // so 80, null, 30 gives the third.
        return members is [var first, ..] && LiveHp(first) == null ? first : members.MinBy(LiveHp);

        static float? LiveHp(Role member) => member.foeControl?.foeData?.attribute_FoeData?.foeAttribute?.Hp;
    }

    /// <summary>
    /// The code names the side whose opponents are searched. One exactly FarthestOpponent away is
    /// already too far.
    /// </summary>
    public Role? getMinDistanceSoldier(Role role, long code) => mGetTeamsByOrder(code, isEnemy: true)
        .Where(other => !other.IsPlayerUnit && !other.Vo.isTower && Gap(role, other) < FarthestOpponent)
        .MinBy(other => Gap(role, other));

    public List<Role> mGetRolesByPosition(Role role, int position) => mGetEnemys(role).FindAll(enemy => enemy.Vo.position == position);

    /// <param name="positions">Stations, parted by "|".</param>
    public List<Role> getEnemyByPostion(List<Role> list, string positions) =>
        CommonTool.getSplitByInt(positions, "|") is { } stations ? list.FindAll(role => stations.Contains(role.Vo.position)) : [];

    /// <summary>Adds the members at a station to <paramref name="finds"/>, going on by <paramref name="step"/> while it is empty.</summary>
    public void searchEnemyByPosition(List<Role> list, List<Role> finds, int position, int step)
    {
        finds.AddRange(list.Where(role => role.Vo.position == position));
        // From position 2 with step 1 the search tries 2, 3 and 4, then stops. A step of 0 would
        // repeat the same station forever, hence the check.
        if (finds.Count == 0 && step != 0 && position + step is >= 0 and <= LastStation)
            searchEnemyByPosition(list, finds, position + step, step);
    }

    /// <summary>The enemies that stand at or left of a stage coordinate.</summary>
    public List<Role> mGetRolesByDistance(Role role, float distance) => mGetEnemys(role).FindAll(enemy => enemy.X <= distance);

    public List<long>? mGetNearEnemy(List<Role>? list, float posx, int dis) => Near(list, posx, dis)?.ConvertAll(role => role.Vo.id);

    public List<Role>? PVE_mGetNearEnemy(List<Role>? list, Role? target, int dis) => target == null ? null : Near(list, target.X, dis);

    private List<Role> Side(Role role, bool friend) => friend ? mGetTeams(role) : mGetEnemys(role);

    /// <summary>
    /// The reach is inclusive: around x 100 with reach 50, both 50 and 150 count. A null list stays
    /// null.
    /// </summary>
    private static List<Role>? Near(List<Role>? list, float x, int reach) =>
        list?.FindAll(role => !role.Vo.isPlayer && Math.Abs(role.X - x) <= reach);

    private static List<Role> OnScreen(Role role, bool friend, bool isInAttackRange) => ScreenElements.getInstance is not { } stage
        ? []
        : friend ? stage.hasOurRolesInScreen(role, isInAttackRange) : stage.hasEnemyRolesInScreen(role, isInAttackRange);

    /// <summary>
    /// Without a stage or a camera the comparison with null is false, so nobody counts as beyond
    /// the screen. Only the right edge is tested.
    /// </summary>
    private static bool IsBeyondScreen(Role role) =>
        ScreenElements.getInstance?.mCameraMove?.ToScreen(role.Node.WorldPosition).X > ScreenWidth;

    /// <summary>
    /// The fallen stay in the side lists, so a pick has to drop them itself.
    /// </summary>
    private static bool IsTarget(Role role) => !role.Vo.isPlayer && !role.isDead();

    /// <summary>
    /// The entity's attribute goes before the value object's position, which serves only when the
    /// attribute is missing.
    /// </summary>
    private static int StationOf(Role role) => Math.Abs(role.mEntity?.GetAttrValue("ROLE_STATION") ?? role.Vo.position);

    private static float Gap(Role one, Role other) => Math.Abs(one.X - other.X);

    private static List<Role> ListOf(Role? role) => role == null ? [] : [role];
}
