namespace Lantern.Game.World;

/// <summary>The registry of all entities that the client knows, by unit id.</summary>
public partial class EntityManager : Component
{
    private static EntityManager? _instance;

    public readonly OrderedDictionary<long, Entity> _entityMap = [];

    public static EntityManager getInstance()
    {
        if (!_instance.Alive()) _instance = new Node(nameof(EntityManager)) { Survives = true }.Add<EntityManager>();
        return _instance;
    }

    /// <summary>An id that is already registered keeps its earlier entity.</summary>
    public void addEntity(Entity entity) => _entityMap.TryAdd(entity.m_unitID, entity);

    public Entity? removeEntity(long key)
    {
        if (!_entityMap.Remove(key, out var entity)) MyDebug.LogError("removeEntity not ContainsKey" + key);
        return entity;
    }

    public Entity? getEntity(long key) => _entityMap.GetValueOrDefault(key);

    /// <summary>Goes by the id that an entity has now, which may differ from the one it was registered under.</summary>
    public Entity? getEntityByRumTimeID(long key) => _entityMap.Values.FirstOrDefault(entity => entity.m_unitID == key);

    public List<Entity> getEntityByDBID(long key) => [.. _entityMap.Values.Where(entity => entity.getDBID() == key)];

    /// <summary>The unit ids of the players, numbered from 1.</summary>
    public Dictionary<int, long> getPlayerEntiryMap() =>
        _entityMap.Values.OfType<PlayerEntity>().Index().ToDictionary(entry => entry.Index + 1, entry => entry.Item.m_unitID);

    public long getEntitiesCount() => _entityMap.Count;

    public void clearAllEntityData()
    {
        _entityMap.Clear();
        _MonsterDBMap.Clear();
    }
}
