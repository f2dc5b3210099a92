/*
 * Listens to the events of the stage and passes them to the view, which makes the actors, or to
 * the actors themselves. New units take one path: ValuesOf turns entities into value objects,
 * _createRole waits and raises SCREEN_CREATE_ROLE, and addRole has the view make each actor and
 * hands it to RoleProbe. Buildings and NPCs skip the value objects and the wait. The probe is
 * shared by the whole battle, so it is reset both on creation and on disposal.
 */
namespace Lantern.Game.Battle.Stage;

public class ScreenVo
{
    public readonly List<RoleVo> roleVo = [];
}

/// <summary>Turns the entities of the map into actors, and keeps the actors in line with what happens to them.</summary>
public partial class ScreenModel : ModelBase<ScreenVo>
{
    /// <summary>Seconds after the players, who lead the armies, until all other units are made.</summary>
    private const float CreateDelay = 0.1f;

    /// <summary>
    /// Ids of the units that have a value object. Announce adds them and ValuesOf skips them.
    /// </summary>
    private readonly HashSet<long> _addEntity = [];
    private ScreenView? _view;

    /// <summary>
    /// The server's action goes through the check in _receiveAction, this client's own goes
    /// directly to receiveAction.
    /// </summary>
    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (StageEvents.SCREEN_CREATE_ROLE, addRole),
        (StageEvents.SCREEN_ROLE_DIE, roleDie),
        (WorldEvents.SCREEN_ROLE_HP_UPDATE, roleHpUpdate),
        (StageEvents.SC_ROLE_NORMAL_ACT, _receiveAction),
        (StageEvents.SC_ChangeEntityState, roleStateChange),
        (StageEvents.SC_Blow, OnBlow),
        (WeatherGoesEvent, OnWeatherGoes),
        (ActorsEvents.CC_ROLE_NORMAL_ACT, receiveAction),
        (WorldEvents.SCREEN_DYNAMIC_ADD_ROLE, addRoleByEntity),
        (WorldEvents.SCREEN_DYNAMIC_REMOVE_ROLE, DynamicRemoveEntity),
        (WorldEvents.SCREEN_DYNAMIC_ADD_BUILDING, addBuilding),
        (StageEvents.SCREEN_DYNAMIC_ADD_NPC, addNpc),
        (RhythmEvents.PIANO_INPUT_MOVE, move),
        (RhythmEvents.PIANO_INPUT_ATTACK, attack),
    ];

    private static RoleProbe Sides => RoleProbe.Instance;

    /// <summary>
    /// The view has to exist and the probe has to be empty before createRoleVo, which makes
    /// buildings at once and enters them in the probe; a later reset would lose them.
    /// </summary>
    public override void create()
    {
        _view = GameData.test ? new ScreenViewTest() : new ScreenView();
        base.create();
        Sides.reset();
        createRoleVo();
    }

    public override void addEvent()
    {
        foreach (var (name, handler) in Handlers) Listen(name, handler);
    }

    public override void removeEvent()
    {
        base.removeEvent();
        _addEntity.Clear();
    }

    public override void dispose()
    {
        base.dispose();
        _view?.dispose();
        // A group still waiting in _createRole sees the null and is dropped.
        _view = null;
        Sides.reset();
    }

    /// <summary>Makes the actors of a list of value objects.</summary>
    public void addRole(object? roleVos)
    {
        // A payload that is no list of value objects makes no actors.
        foreach (var vo in roleVos as List<RoleVo> ?? []) Sides.getAllFirstRole(_view?.CreateRole(vo));
        Sides.checkAlterState();
    }

    public void addRoleByEntity(object? entity)
    {
        if (entity is Entity unit) _createRole(ValuesOf([unit]));
    }

    public void addNpc(object? entity)
    {
        // An entity that has an actor already gets no second one.
        if (entity is Entity { mRole: null } npc) _view?.CreateNpc(npc);
    }

    public void addBuilding(object? entity)
    {
        if (entity is Entity { mRole: null } building) _view?.CreateBuilding(building);
    }

    public void DynamicRemoveEntity(object? entity)
    {
        // Only the id is forgotten, so that the unit can get a value object if it enters again;
        // its actor is not touched here.
        if (entity is Entity unit) _addEntity.Remove(unit.m_unitID);
    }

    /// <summary>Makes the actors of all that is on the map already.</summary>
    private void unLoack()
    {
        if (SceneManager.curScene is not { } scene) return;
        foreach (var building in scene.getScenesBuildingEntitys().Values) addBuilding(building);
        var entities = scene.getScenesEntitysFormList();
        // ValuesOf records the players here, so the next call leaves them out and only the others
        // wait for the delay. In the opposite order the players would be delayed with the rest.
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_CREATE_ROLE, ValuesOf(entities.OfType<PlayerEntity>()));
        _createRole(ValuesOf(entities));
        scene.getScenesEntitysNPCFormList().ForEach(addNpc);
    }

    private void _createRole(List<RoleVo> roleVos)
    {
        if (roleVos.Count == 0) return;
        DelayFixed.getInstance.Later(() =>
        {
            if (_view != null) DispatchMethod.dispatchEvent(StageEvents.SCREEN_CREATE_ROLE, roleVos);
        }, CreateDelay);
    }
}
