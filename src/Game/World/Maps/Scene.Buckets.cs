using System.Collections;

namespace Lantern.Game.World;

// Entities by the cell they stand in, and the search for targets over an area of tiles.
public partial class Scene
{
    /// <summary>True rejects the entity.</summary>
    public delegate bool filterDelegate(Entity? entity);

    private const int Hidden = 2;

    /// <summary>Rows of buckets, which grow as entities move into them.</summary>
    public readonly List<List<List<Entity>>> _mapArrayEntitys = [];

    /// <summary>Moves a registered entity from the bucket of one tile to that of another.</summary>
    public virtual bool entityUpdate(Entity entity, Vector2 tile, Vector2 targetTile)
    {
        if (tile == targetTile || getSceneEntityByID(entity.m_unitID) is not { } known) return false;
        getEntityByTile(tile)?.Remove(known);
        var (row, column, _) = getRowAndColByTile(targetTile);
        while (_mapArrayEntitys.Count <= row) _mapArrayEntitys.Add([]);
        var buckets = _mapArrayEntitys[row];
        while (buckets.Count <= column) buckets.Add([]);
        if (!buckets[column].Contains(known)) buckets[column].Add(known);
        return true;
    }

    public List<Entity>? getEntityByTile(Vector2 tile)
    {
        var (row, column, _) = getRowAndColByTile(tile);
        return _mapArrayEntitys.ElementAtOrDefault(row)?.ElementAtOrDefault(column);
    }

    /// <summary>Lists the entities on some tiles, then the aimed one, in the script's form: number to {1: unit id}.</summary>
    public Dictionary<object, object?> findTargets(object? tiles, Dictionary<object, object?> targets, Entity? targetEntity,
        filterDelegate? filter)
    {
        var found = TilesOf(tiles).SelectMany(tile => getEntityByTile(tile) ?? []).Append(targetEntity).OfType<Entity>().Distinct();
        var number = 1;
        foreach (var entity in found.Where(entity => !entity._isMyRole && filter?.Invoke(entity) != true))
        {
            targets[number++] = new Dictionary<object, object?> { [1] = entity.m_unitID };
        }
        return targets;
    }

    public object?[]? getTilesByRound(Vector2 point, int direction, int range) =>
        ScriptSystem.GetInstance().Call("getTilesByRound", PointTable(point), direction, range);

    public object?[]? getCircleTile(Vector2 point, int direction, long skillId) =>
        ScriptSystem.GetInstance().Call("getSkillRange", PointTable(point), direction, skillId);

    public object?[]? getHalfCircleTile(Vector2 point, int direction, long skillId) => getCircleTile(point, direction, skillId);

    public object?[]? getQuarterCircleTile(Vector2 point, int direction, long skillId) => getCircleTile(point, direction, skillId);

    public static bool filterNotBuilding(Entity? entity) => entity is not BuildingEntity;

    public static bool filterNotMaterial(Entity? entity) => entity is not MaterialEntity;

    public static bool filterNotNpc(Entity? entity) =>
        entity is not MonsterEntity || MonsterType(entity) is -1 or Entity.Monster or Entity.Boss;

    public static bool filterNotMonster(Entity? entity) =>
        entity is not MonsterEntity || MonsterType(entity) is not (Entity.Monster or Entity.Boss) || IsOutOfPlay(entity);

    /// <summary>Rejects what the local player may not attack: peaceful monsters, players at peace, and his own camp and clan.</summary>
    public bool filterNotEntity(Entity? entity)
    {
        if (entity == null || _myRoleEntity is not { } player || !filterNotNpc(entity) || IsOutOfPlay(entity)) return true;
        var camp = player.GetAttrValueFromString("ROLE_CAMP");
        if (camp != "" && entity is MonsterEntity && camp == entity.GetAttrValueFromString("ROLE_CAMP")) return true;

        var owner = entity is PetEntity pet ? EntityManager.getInstance().getEntityByRumTimeID(pet.OwnerId) : entity;
        if (owner is not PlayerEntity) return false;
        var (mine, theirs) = (player.GetAttrValue(PropIDType.PLAYER_PKMODE), owner.GetAttrValue(PropIDType.PLAYER_PKMODE));
        var isSameClan = player.GetLong("PLAYER_CLANID") == owner.GetLong("PLAYER_CLANID");
        return mine == 0 || theirs == 0 || (mine == theirs && mine is 2 or 3 && isSameClan);
    }

    private void LeaveBuckets(Entity entity)
    {
        foreach (var bucket in _mapArrayEntitys.SelectMany(row => row)) bucket.Remove(entity);
    }

    private static int MonsterType(Entity entity) => entity.GetAttrValue(Entity.ENTITY_TYPE_MONSTER_TYPE);

    private static bool IsOutOfPlay(Entity entity) => entity._isDead || entity.isHide() == Hidden;

    // The script takes the coordinates as keys; of two equal ones it sees only y.
    private static Dictionary<object, object?> PointTable(Vector2 point) => new() { [(double)point.X] = 1, [(double)point.Y] = 2 };

    private static IEnumerable<Vector2> TilesOf(object? tiles) => tiles switch
    {
        IDictionary table => Enumerable.Range(1, table.Count).Select(number => Entry(table, number)).OfType<IDictionary>()
            .Select(tile => new Vector2(Convert.ToSingle(Entry(tile, 1)), Convert.ToSingle(Entry(tile, 2)))),
        IEnumerable list => list.OfType<Vector2>(),
        _ => [],
    };

    private static object? Entry(IDictionary table, int number) => table[number] ?? table[(double)number];
}
