namespace Lantern.Game.Battle.Skills;

/// <summary>
/// The robot shows a command over its head. Its army carries it out just after the player's has taken up an answer, or when there was time
/// for one.
/// </summary>
public class RobotCall : MyRobotActionAI
{
    // A command that is complete before the call can have been read is no answer.
    private const float SecondsToRead = 0.5f;

    private const float SecondsToTakeUp = PianoInputController.delayTime + 0.1f;

    /// <summary>The command that the robot shows now.</summary>
    [field: Lasts(One.Fight)] public static RoleState Called { get; private set; } = RoleState.none;

    /// <summary>The template of the bubble.</summary>
    public string bubble = "";

    /// <summary>Seconds for which the bubble outlasts the call.</summary>
    public float linger;

    private Node? _bubble;
    private float _readAt, _lastAt;

    public override void OnStart()
    {
        // The player may just have begun another command, which takes as many beats as it has taps, and three more for the army.
        var more = (PianoInputVo.keyCount - 1) * PianoInputController.intervalTime;
        _readAt = Now.Game + SecondsToRead + more;
        _lastAt = _readAt + more + Beats * PianoInputController.intervalTime;
        Called = roleAction;
        _bubble = Content.Make(bubble, AppConfig.Instance.mElements);
        _bubble?.Position = role!.HeadIn(_bubble.Parent);
    }

    // The whole command is entered at once: the player has waited for it long enough.
    public override Status OnTick()
    {
        var drummedAt = GameData.pianoController?.theSameActionTime ?? 0;
        if (Now.Game < (drummedAt >= _readAt ? drummedAt : _lastAt) + SecondsToTakeUp) return Status.Running;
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
