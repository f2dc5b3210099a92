namespace Lantern.Game.World;

/// <summary>Keeps the property template that the main script declares for each kind, and builds entities from them.</summary>
public class EntityFactory : Component
{
    /// <summary>A kind of entity: its code on the wire, its names and its class.</summary>
    public record Kind(int Code, string TypeName, string ResourceName, Func<string, long, Entity> Make);

    public static readonly IReadOnlyList<Kind> Kinds =
    [
        new(1, "Player", "PreShadow", (resource, id) => new PlayerEntity(resource, id)),
        new(2, "Monster", "PreShadow", (resource, id) => new MonsterEntity(resource, id)),
        new(3, "Pet", "PreShadow", (resource, id) => new PetEntity(resource, id)),
        new(4, "Building", "Building", (resource, id) => new BuildingEntity(resource, id)),
        new(5, "Npc", "Npc", (resource, id) => new NpcEntity(resource, id)),
        new(7, "Soldier", "Soldier", (resource, id) => new SoldierEntity(resource, id)),
        new(8, "Hero", "Hero", (resource, id) => new HeroEntity(resource, id)),
    ];

    private static EntityFactory? _instance;

    public readonly Dictionary<int, Dictionary<int, Dictionary<string, object?>>> _entityPropTemplate = [];
    public readonly Dictionary<int, Dictionary<string, int>> _entityNamePropMappings = [];

    public EntityManager _entyMgr => EntityManager.getInstance();

    /// <summary>The first factory that was made. If there is none yet, it is made now.</summary>
    public static EntityFactory getInstance() =>
        _instance.Alive() ? _instance : new Node(nameof(EntityFactory)) { Survives = true }.Add<EntityFactory>();

    protected override void OnMade()
    {
        if (!_instance.Alive()) _instance = this;
    }

    /// <summary>Registers the two maps of a kind, which the script fills afterwards. The first declaration wins.</summary>
    public void setEntityPropTemplate(int type, Dictionary<int, Dictionary<string, object?>> properties,
        Dictionary<string, int> namePropertiesMapping)
    {
        _entityPropTemplate.TryAdd(type, properties);
        _entityNamePropMappings.TryAdd(type, namePropertiesMapping);
    }

    public Dictionary<int, Dictionary<string, object?>>? getEntityPropTemplate(int type) => _entityPropTemplate.GetValueOrDefault(type);

    public Dictionary<string, int>? getEntityNamePropMapping(int type) => _entityNamePropMappings.GetValueOrDefault(type)?.ToDictionary();

    /// <summary>Builds and registers an entity with its own copy of the template; null for an unknown or undeclared kind.</summary>
    public Entity? createEntity(string resourceName, string? type, long id)
    {
        var kind = Kinds.FirstOrDefault(known => known.TypeName == type);
        if (kind == null || getEntityPropTemplate(kind.Code) is not { } template) return null;
        var entity = kind.Make(resourceName, id);
        entity._properties = template.ToDictionary(property => property.Key, property => property.Value.ToDictionary());
        entity._namePropMapping = getEntityNamePropMapping(kind.Code);
        entity._propSetId = kind.Code;
        _entyMgr.addEntity(entity);
        return entity;
    }

    public void destoryEntity(long entityId) => _entyMgr.removeEntity(entityId);
}
