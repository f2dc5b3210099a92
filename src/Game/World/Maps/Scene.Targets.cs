namespace Lantern.Game.World;

// The plain selections from a side, of which the targets of skills are made.
public partial class Scene
{
    public enum TargetFindType { BackRow = -1, MiddleRow = 0, FrontRow = 1 }

    /// <summary>The first station of each row of the formation.</summary>
    public enum targetPosition { FrontRow = 0, MiddleRow = 2, BackRow = 4 }

    private const int AnyVocation = -1;

    public static bool isPartnerSkillEntity(Entity? entity) => entity is HeroEntity;

    public static bool isMonsterSkillEntity(Entity? entity) => HasVocation(entity, FoeDBNode.Vocation_Type.monsterSkill);

    /// <summary>Whether the unit only casts and can't be hit. In a relayed fight, that is the leaders of the armies.</summary>
    public static bool isInvalidEntity(Entity? entity) =>
        GameData.IsRelayed ? entity is PlayerEntity : isPartnerSkillEntity(entity) || isMonsterSkillEntity(entity);

    public static bool isSummonEntity(Entity? entity) => entity is SoldierEntity || HasVocation(entity, FoeDBNode.Vocation_Type.summon);

    /// <summary>The friend who needs help most, or the foe with the least life.</summary>
    public Role? getHpLowRole(Role? role, bool friend) => friend ? Targets(role, true).MostHurt() : Targets(role, false).Weakest();

    public Role? getDefendLowRole(Role? role, bool friend) => Targets(role, friend).MinBy(member => member.mRoleVo!.defend);
    public Role? getDefendHighRole(Role? role, bool friend) => Targets(role, friend).MaxBy(member => member.mRoleVo!.defend);
    public Role? getATHighRole(Role? role, bool friend) => Targets(role, friend).MaxBy(member => member.mRoleVo!.attack);

    public List<Role> hasOurRolesInScreen(Role? role, bool inRange = false) => [.. Targets(role, true)];
    public List<Role> hasEnemyRolesInScreen(Role? role, bool inRange = false) => [.. Targets(role, false)];

    /// <summary>
    /// Members of a side by row. A row that is too thin is filled from the one before it, at last by the foremost member.
    /// </summary>
    public List<Role> getClosestOrFarthestRole(Role? role, long team, TargetFindType type, int count, bool inRange = false)
    {
        var side = mGetTeams(team);
        var ranked = side.Select(member => (Member: member, Station: StationOf(member, side))).OrderBy(entry => entry.Station).ToList();
        side.Clear();
        side.AddRange(ranked.Select(entry => entry.Member));

        // Of two at one station, the object stands in front of the foe.
        var open = ExtraTargets(team).Select(member => (Member: member, Station: StationOf(member, side))).Concat(ranked)
            .Where(entry => entry.Member.mRoleVo?.team == team && CanBeHit(entry.Member)).OrderBy(entry => entry.Station).ToList();
        var fromMiddle = open.Where(entry => entry.Station >= (int)targetPosition.MiddleRow);
        var foremost = open.Take(1).Where(entry => entry.Station < (int)targetPosition.MiddleRow);
        var chosen = type switch
        {
            TargetFindType.FrontRow => open,
            TargetFindType.MiddleRow => fromMiddle.Concat(foremost),
            TargetFindType.BackRow => fromMiddle.OrderBy(entry => entry.Station < (int)targetPosition.BackRow).Concat(foremost),
            _ => [],
        };
        return [.. chosen.Take(count).Select(entry => entry.Member)];
    }

    /// <summary>Random members of a side, but never the whole of it.</summary>
    public List<Role> getRandomRole(long team, int count)
    {
        var pool = mGetTeams(team).ToList();
        var wanted = Math.Min(pool.Count - 1, count);
        var drawn = new List<Role>();
        while (drawn.Count < wanted && pool.Count > 0)
        {
            var member = pool[Chance.Int(0, pool.Count)];
            pool.Remove(member);
            if (CanBeHit(member)) drawn.Add(member);
        }
        return drawn;
    }

    public List<Role> mGetNearEnemy(List<Role>? list, int station, int distance) =>
        list?.FindAll(member => Math.Abs(StationOf(member, list) - station) <= distance) ?? [];

    /// <summary>The units that belong to a monster or a player, of one vocation or, with -1, of any.</summary>
    public List<Entity> getChildrenMonster(Entity? entity, int type = AnyVocation)
    {
        if (entity is MonsterEntity && FoeRow(entity.mRole) is { } master)
        {
            return SideOf(entity).FindAll(member => FoeRow(member.mRole) is { BelongMonster: not 0 } row
                && row.BelongMonster == master.Id && (type == AnyVocation || type == row.VocationType));
        }
        return entity is not PlayerEntity ? [] : SideOf(entity).FindAll(member => type switch
        {
            (int)FoeDBNode.Vocation_Type.monsterSkill => member is HeroEntity,
            (int)FoeDBNode.Vocation_Type.summon => member is SoldierEntity,
            _ => type == AnyVocation,
        });
    }

    /// <summary>The master of a monster, or the player of a soldier or hero.</summary>
    public Entity? getBelongMonster(Entity? entity) => entity switch
    {
        MonsterEntity when FoeRow(entity.mRole) is { BelongMonster: not 0 } row =>
            SideOf(entity).Find(member => FoeRow(member.mRole)?.Id == row.BelongMonster),
        SoldierEntity or HeroEntity => SideOf(entity).Find(member => member is PlayerEntity),
        _ => null,
    };

    internal IEnumerable<Role> Targets(Role? role, bool friend) =>
        (friend ? mGetTeams(role) : mGetEnemys(role).Concat(role?.IsOwnSide == true ? ExtraTargets(Sides.team2Code) : [])).Where(CanBeHit);

    /// <summary>The other things on a level's stage that can be hit at the moment, besides the foes.</summary>
    private static List<Role> ExtraTargets(long team) => GameData.IsRelayed || team == Sides.team1Code ? [] : Sides.mTeam5;

    private List<Entity> SideOf(Entity entity) => [.. mGetTeams(entity.mRole).Select(member => member.mEntity).OfType<Entity>()];

    // Foes that the level itself has placed have no entity: they live by their controller and are ranked by where they stand.
    private static bool CanBeHit(Role member) => member.Alive() && (member.mEntity is { } entity
        ? !isInvalidEntity(entity) && !entity.isClientDead()
        : member.foeControl?.IsInPlay == true);

    // In a relayed fight a change of places changes who is hit: the side's stations go to its members as they stand now.
    internal static int StationOf(Role member, List<Role> side)
    {
        if (!GameData.IsRelayed) return GivenStation(member, side);
        var ahead = side.Count(other => (other.Vo.posVec.X - member.Vo.posVec.X) * (member.FacesRight() ? 1 : -1) > 0);
        return side.Select(other => GivenStation(other, side)).Order().ElementAtOrDefault(ahead);
    }

    private static int GivenStation(Role member, List<Role> side) =>
        member.mEntity?.getROLE_STATION() ?? 1 + side.Count(other => other.X < member.X);

    private static bool HasVocation(Entity? entity, FoeDBNode.Vocation_Type vocation) =>
        entity is MonsterEntity && entity.Controller?.foeData?.basic_FoeData?.VocationType == (int)vocation;

    private static FoeDBNode? FoeRow(Role? role) =>
        role?.mRoleVo is { } values ? EntityManager.getInstance().getFoeDBNodeByItemId(values.dbId) : null;
}
