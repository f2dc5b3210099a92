namespace Lantern.Game.Battle.Skills;

/// <summary>
/// The robot shows a command over its head. Its army carries it out just after the player's has taken up an answer, or when there was time
/// for one. Then the robot says whether the answer was right.
/// </summary>
public class RobotCall : MyRobotActionAI
{
    // A command that is complete before the call can have been read is no answer.
    private const float SecondsToRead = 0.8f;

    private const float SecondsToTakeUp = PianoInputController.delayTime + 0.1f;

    // An army keeps its stance for so long, and a dodge is shorter.
    private const float StanceSeconds = 4, DodgeSeconds = 2;

    private const float ReplySeconds = 1.2f;

    /// <summary>The command that the robot shows now.</summary>
    [field: Lasts(One.Fight)] public static RoleState Called { get; private set; } = RoleState.none;

    /// <summary>How often the robot's army has struck in this fight, and how many of these times the player had the right answer.</summary>
    [field: Lasts(One.Fight)] public static (int All, int Answered) Blows { get; private set; }

    /// <summary>The template of the bubble, with the robot's replies.</summary>
    public string bubble = "";

    /// <summary>Seconds for which the bubble outlasts the call.</summary>
    public float linger;

    private Node? _bubble;
    private float _readAt, _lastAt;

    private static PianoInputController? Drums => GameData.pianoController;

    private bool Strikes => roleAction is RoleState.Attack or RoleState.PoFang or RoleState.Dazhao;

    // The other commands change nothing that the player could meet.
    private bool AsksForAnAnswer => roleAction is not (RoleState.Jump or RoleState.Move);

    public override void OnStart()
    {
        // The player may just have begun another command, which takes as many beats as it has taps, and three more for the army.
        var more = (PianoInputVo.keyCount - 1) * PianoInputController.intervalTime;
        _readAt = _lastAt = Now.Game + SecondsToRead + more;
        if (AsksForAnAnswer) _lastAt += more + Beats * PianoInputController.intervalTime;
        Called = roleAction;
        _bubble = Content.Make(bubble, AppConfig.Instance.mElements);
        _bubble?.Position = role!.HeadIn(_bubble.Parent);
        _bubble?.Find("ring")?.Get<ScaleTween>()?.Length = _lastAt - Now.Game;
    }

    // The whole command is entered at once: the player has waited for it long enough.
    public override Status OnTick()
    {
        var drummedAt = Drums?.theSameActionTime ?? 0;
        if (Now.Game < (drummedAt >= _readAt ? drummedAt : _lastAt) + SecondsToTakeUp) return Status.Running;
        base.OnStart();
        foreach (var key in KeysOf(roleAction).Where(key => key.Length > 0)) doAction(key);

        // In a dodge he runs, with his back to the foes.
        if (roleAction != RoleState.Dodge) role!.playMotion(RoleMotionType.attack, role.timeScale);
        var isAnswered = IsAnswered();
        if (Strikes) Blows = (Blows.All + 1, Blows.Answered + (isAnswered ? 1 : 0));
        if (isAnswered || Strikes) Reply(isAnswered ? "answered" : "open");
        return Status.Success;
    }

    public override void OnEnd()
    {
        Called = RoleState.none;
        _bubble?.Destroy(linger);
    }

    private bool IsAnswered()
    {
        if (Drums is not { } drums) return false;
        var (command, age) = (drums.theSameAction, Now.Game - drums.theSameActionTime);
        return roleAction switch
        {
            _ when Strikes && command == CommondActionType.Dodge => Now.Game - drums.DodgedAt < DodgeSeconds,
            RoleState.Attack or RoleState.Dazhao => command == CommondActionType.Fanji && age < StanceSeconds,
            RoleState.PoFang => command == CommondActionType.Attack && age < StanceSeconds,
            RoleState.Fanji => command == CommondActionType.PoFang && age < StanceSeconds,
            _ => false,
        };
    }

    private void Reply(string name)
    {
        if (_bubble?.Find(name) is not { } reply) return;
        reply.Put(_bubble.Parent, Keep.World);
        reply.Shown = true;
        reply.Destroy(ReplySeconds);
        _bubble.Shown = false;
    }
}
