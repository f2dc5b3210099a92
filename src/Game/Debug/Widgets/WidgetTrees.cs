using Lantern.Game.Battle.Units.Tasks;

namespace Lantern.Game.Debug;

/// <summary>The bench's page of trees: tasks that no unit of the game has.</summary>
public class WidgetTrees : Component
{
    private const float ViewAngle = 90, ViewDistance = 200, BlowSeconds = 0.4f, LayerStep = 20, LastPlace = 60;

    [Bound] public Node m_gear = null!, m_sleeper = null!, m_blow = null!, m_watcher = null!, m_seen = null!,
        m_moth = null!, m_background = null!, m_soldier = null!, m_breather = null!, m_striker = null!, m_struck = null!;
    [Bound] public Picture m_breath = null!;

    /// <summary>Takes one point of life. When none is left, the hut's own tree removes the hut.</summary>
    [Op]
    public void OnHit()
    {
        if (m_gear.Alive()) m_gear.Get<Tree>()!.NeedVar("GearLife", 0f).Value--;
    }

    /// <summary>Stops the lantern in its swing; its tree starts it again at its former speed.</summary>
    [Op]
    public void OnStop()
    {
        var speed = m_sleeper.Get<Tree>()!.NeedVar("AnimatorSpeed", 1f);
        var was = speed.Value;
        m_sleeper.Get<Role>()!.ControlAnimatorShop(ref was);
        speed.Value = was;
    }

    /// <summary>The camera goes right, and at the end of the layers back to where it began.</summary>
    [Op]
    public void OnBackground()
    {
        var layers = m_background.Get<SceneBg>()!;
        layers.mMoveBg(layers._topBg.Position.X < -LastPlace ? 2 * LastPlace : -LayerStep);
    }

    /// <summary>Pauses the unit, or lets it go on; its tree hears of that.</summary>
    [Op] public void OnPause() => m_breather.Get<FoeControl>()!.isPaused ^= true;

    /// <summary>Strikes. The lamp lights when the unit's tree has heard that the blow is over.</summary>
    [Op]
    public void OnStrike()
    {
        m_striker.Get<Tree>()!.NeedVar(TreeVariables.IsFinishedAttack, false).Value = false;
        m_striker.Get<Role>()!.animator!.Play("attack");
    }

    /// <summary>Gives the soldier to the army on the right.</summary>
    [Op]
    public void OnTurn()
    {
        var role = m_soldier.Get<Role>()!;
        role.mEntity = new Entity("", -1)
        {
            _namePropMapping = new() { [PropIDType.ROLE_DIR] = 0 }, _properties = new() { [0] = new() { ["value"] = 0 } }
        };
        m_soldier.Add<ChangeRoleDir>();
    }

    protected override void OnShown() => DispatchMethod.registerEvent(UnitsEvents.GEAR_ATTACK, OnGearAttack);

    protected override void OnHidden() => DispatchMethod.removeEvent(UnitsEvents.GEAR_ATTACK, OnGearAttack);

    protected override void OnFirst()
    {
        m_striker.Get<FoeControl>()!.InitRoleActionEvent();
        m_striker.Get<FoeControl>()!.initBehaviorTreeVariable(NodeType.GEAR);
    }

    protected override void OnFrame()
    {
        m_struck.Shown = m_striker.Get<Tree>()!.NeedVar(TreeVariables.IsFinishedAttack, false).Value;
        m_breath.Gray = m_breather.Get<Tree>()!.NeedVar("isPaused", false).Value;
        m_seen.Shown = CustomUtility.WithinSight(m_watcher, Vector3.Zero, ViewAngle, ViewDistance, m_moth, out _) != null;
        m_soldier.Scale = new Vector3(m_soldier.Get<Role>()!.mEntity?.getTowards() == 1 ? -1 : 1, 1, 1);
    }

    private void OnGearAttack(object? _)
    {
        m_blow.Shown = true;
        Later(() => m_blow.Shown = false, BlowSeconds);
    }
}
