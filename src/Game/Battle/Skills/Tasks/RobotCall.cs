namespace Lantern.Game.Battle.Skills;

/// <summary>The robot shows a command over its head, long enough for the player to answer, and then its army carries it out.</summary>
public class RobotCall : MyRobotActionAI
{
    private const float CallSeconds = 2;

    /// <summary>The command that the robot shows now.</summary>
    [field: Lasts(One.Fight)] public static RoleState Called { get; private set; } = RoleState.none;

    /// <summary>The template of the bubble.</summary>
    public string bubble = "";

    /// <summary>Seconds for which the bubble outlasts the call.</summary>
    public float linger;

    private Node? _bubble;
    private float _dueAt;

    public override void OnStart()
    {
        _dueAt = Now.Game + CallSeconds;
        Called = roleAction;
        _bubble = Content.Make(bubble, AppConfig.Instance.mElements);
        _bubble?.Position = role!.HeadIn(_bubble.Parent);
    }

    // The whole command is entered at once, so that the robot keeps its pace whichever drums the player has chosen.
    public override Status OnTick()
    {
        if (Now.Game < _dueAt) return Status.Running;
        base.OnStart();
        foreach (var key in KeysOf(roleAction).Where(key => key.Length > 0)) doAction(key);

        // In a dodge he runs, with his back to the foes.
        if (roleAction != RoleState.Dodge) role!.playMotion(RoleMotionType.attack, role.timeScale);
        return Status.Success;
    }

    public override void OnEnd()
    {
        Called = RoleState.none;
        _bubble?.Destroy(linger);
    }
}
