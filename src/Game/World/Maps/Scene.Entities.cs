using System.Diagnostics.CodeAnalysis;

namespace Lantern.Game.World;

/// <summary>Which actors <see cref="Scene.GetRoleByType"/> picks; <c>Riziz</c> is the player.</summary>
public enum HeroType { None, Riziz, Hero, All, Mercenaries, Mercenary, Mercenary2 }

// The entities on the map, and the two sides that their actors form.
public partial class Scene
{
    /// <summary>True accepts the entity.</summary>
    public delegate bool CompareDelegate(Entity entity, object? extra);

    /// <summary>Every entity but buildings and NPCs, in the order of entry.</summary>
    public readonly MyDictionary<long, Entity> _entityMapInScene = new();
    public readonly MyDictionary<long, Entity> _buildingEntityMapInScene = new(), _npcEntityMapInScene = new();
    public bool isClearEntity;

    /// <summary>While set, the sides are built anew at every read.</summary>
    public bool isFlushMysOrEnemys;
    public List<Role>? _mys, _enemys;

    /// <summary>The own side by station. The side registry holds the same list, and queries reorder it, so walk a copy.</summary>
    public List<Role> mys
    {
        get
        {
            if (IsFresh(_mys)) return _mys;
            _mys = ByStation(getEntitys<PlayerEntity, HeroEntity, SoldierEntity>(compare1));
            if (_mys.Count > 0) Sides.mTeam1 = _mys;
            return _mys;
        }
        set => _mys = value;
    }

    /// <summary>The enemy side, kept like <see cref="mys"/>.</summary>
    public List<Role> enemys
    {
        get
        {
            if (IsFresh(_enemys)) return _enemys;
            _enemys = ByStation(GameData.IsRelayed
                ? getEntitys<Entity, Entity, Entity>(compare2)
                : getEntitys<MonsterEntity, MonsterEntity, MonsterEntity>(compare2));
            if (_enemys.Count > 0) Sides.mTeam2 = _enemys;
            else if (Sides.mTeam2.Exists(foe => foe.Alive() && foe.PveType == RoleEnum.PVE_Foe)) _enemys = Sides.mTeam2;
            return _enemys;
        }
        set => _enemys = value;
    }

    private static RoleProbe Sides => RoleProbe.Instance;

    /// <summary>Whether the player may fight a monster that stands on this map.</summary>
    public virtual bool IsOpen(Entity monster) => false;

    /// <summary>The player is being asked whether he fights, so no other monster comes between.</summary>
    public virtual bool IsFightOffered => false;

    public virtual bool entityEnter(Entity entity)
    {
        var registry = RegistryOf(entity);
        if (!registry.ContainsKey(entity.m_unitID)) registry.Add(entity.m_unitID, entity);
        return true;
    }

    public virtual bool entityLeave(Entity entity)
    {
        var registry = RegistryOf(entity);
        if (!registry.TryGetValue(entity.m_unitID, out var known)) return false;
        known.release();
        LeaveBuckets(known);
        if (!isClearEntity) registry.Remove(entity.m_unitID);
        return true;
    }

    /// <summary>Forgets an entity that has moved on to another map, without releasing it.</summary>
    public void HandOver(Entity entity)
    {
        RegistryOf(entity).Remove(entity.m_unitID);
        LeaveBuckets(entity);
    }

    /// <summary>Lets every entity leave.</summary>
    public void clearEntity()
    {
        isClearEntity = true;
        foreach (var registry in new[] { _entityMapInScene, _buildingEntityMapInScene, _npcEntityMapInScene })
        {
            foreach (var entity in registry.Values.ToList())
            {
                DispatchMethod.dispatchEvent(WorldEvents.EntityLeaveEvent, entity);
                if (registry.ContainsKey(entity.m_unitID)) entityLeave(entity);
            }
            registry.Clear();
        }
        _myRoleEntity = null;
        isClearEntity = false;
    }

    public Entity? getSceneEntityByID(long unitId) => _entityMapInScene.GetValueOrDefault(unitId);

    // Views: only entering and leaving change the maps.
    public ReadOnlyDictionary<long, Entity> getScenesEntitys() => new(_entityMapInScene.getDictionary());
    public ReadOnlyDictionary<long, Entity> getScenesBuildingEntitys() => new(_buildingEntityMapInScene.getDictionary());
    public ReadOnlyDictionary<long, Entity> getScenesNpcEntitys() => new(_npcEntityMapInScene.getDictionary());

    public List<Entity> getScenesEntitysFormList() => [.. _entityMapInScene.Values];
    public List<Entity> getScenesEntitysNPCFormList() => [.. _npcEntityMapInScene.Values];
    public List<Entity> getScenesEntitysFormListIgnoreRiziz() => [.. _entityMapInScene.Values.Where(entity => entity is not PlayerEntity)];
    public T? getEntity<T>() where T : Entity => _entityMapInScene.Values.OfType<T>().FirstOrDefault();

    /// <summary>The actors of the entities of three kinds that pass a test, in the order of entry.</summary>
    public List<Role> getEntitys<T1, T2, T3>(CompareDelegate? compare = null, object? extra = null) =>
    [
        .. _entityMapInScene.Values
            .Where(entity => entity is T1 or T2 or T3 && entity.mRole != null && (compare == null || compare(entity, extra)))
            .Select(entity => entity.mRole!),
    ];

    /// <summary>Whether an entity is on the own side and, if <paramref name="extra"/> is a level id, of that level.</summary>
    public virtual bool compare1(Entity entity, object? extra = null) => IsOfSide(entity, Sides.team1Code, extra);

    /// <summary>Like <see cref="compare1"/>, for the enemy side.</summary>
    public virtual bool compare2(Entity entity, object? extra = null) => IsOfSide(entity, Sides.team2Code, extra);

    public List<Role> mGetTeams(long teamCode) => teamCode == Sides.team1Code ? mys : enemys;

    public List<Role> mGetTeams(Role? role) => role?.mRoleVo is { } values ? mGetTeams(values.team) : [];

    public List<Role> mGetEnemys(Role? role) => role?.mRoleVo is not { } values ? [] : values.team == Sides.team1Code ? enemys : mys;

    /// <summary>The unit that fights in the player's place.</summary>
    public Role? mGetMyPlayer() => mys.Find(role => role.mEntity is PlayerEntity { isRobot: true });

    public Role? getTargetByEnemy(long unitId) =>
        enemys.Concat(mys).Concat(Sides.mTeam5).FirstOrDefault(role => role.mRoleVo?.id == unitId);

    /// <summary>The random kinds draw once for every entity on the map.</summary>
    public List<Role> GetRoleByType(HeroType type) => _entityMapInScene.Count == 0 ? [] : type switch
    {
        HeroType.Riziz => Double is { } drummer ? [drummer] : getEntitys<PlayerEntity, PlayerEntity, PlayerEntity>(),
        HeroType.Hero => getEntitys<HeroEntity, HeroEntity, HeroEntity>(),
        HeroType.All => Sides.mTeam1,
        HeroType.Mercenaries => GetMercenaries(),
        HeroType.Mercenary or HeroType.Mercenary2 => DrawMercenaries(withoutHero: type == HeroType.Mercenary2),
        _ => [],
    };

    /// <summary>The own side without the local player.</summary>
    public List<Role> GetMercenaries() => _myRoleEntity is { } player
        ? Sides.mTeam1.FindAll(role => role != Double && role.mRoleVo?.id != player.mRole?.mRoleVo?.id)
        : [];

    /// <summary>The unit that stands for the local player in a battle.</summary>
    private static Role? Double => Sides.ccLeader is { IsPlayerUnit: true } leader && leader.Alive() ? leader : null;

    private List<Role> DrawMercenaries(bool withoutHero)
    {
        var pool = GetMercenaries();
        if (withoutHero && pool.Find(role => role.mEntity is HeroEntity) is { } hero) pool.Remove(hero);
        return pool.Count == 0 ? [] : [.. _entityMapInScene.Select(_ => pool[Chance.Int(0, Math.Max(pool.Count - 1, 1))])];
    }

    private bool IsFresh([NotNullWhen(true)] List<Role>? side) =>
        side != null && !isFlushMysOrEnemys && (side.Count > 0 || _entityMapInScene.Count <= 1);

    private MyDictionary<long, Entity> RegistryOf(Entity entity) => entity switch
    {
        BuildingEntity => _buildingEntityMapInScene,
        NpcEntity => _npcEntityMapInScene,
        _ => _entityMapInScene,
    };

    private static List<Role> ByStation(List<Role> side) => [.. side.OrderBy(role => role.mEntity?.getROLE_STATION() ?? int.MaxValue)];

    private static bool IsOfSide(Entity entity, long code, object? levelId) =>
        (levelId == null || Convert.ToInt64(levelId) == entity.LevelId) && entity.mRole != null
        && (code < 0 || code == entity.getTowards());
}
