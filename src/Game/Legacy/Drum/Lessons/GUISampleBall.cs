namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The drum that a lesson asks for. It is ticked off when it was tapped, and shakes with all beside it after a wrong tap.
/// </summary>
public class GUISampleBall : HearingPart
{
    [Bound] public List<Node> ticks = [];

    private int _right;

    /// <summary>The lesson's army. Only the lesson on the drums has one.</summary>
    protected static GUIScreenController? Army => GUIScreenController.getInstance;

    protected override (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (DrumEvents.GUI_TIKO_SOUND, showTiko), (DrumEvents.GUI_ZUM_SOUND, showZum),
        (DrumEvents.GUI_JACK_SOUND, showJack), (DrumEvents.GUI_BON_SOUND, showBon),
        (RhythmEvents.PIANO_INPUT_SKILL_KEY, showSkillKey),
        (DrumEvents.GUI_DYCOMMAND_ERROR, dyCommandError), (DrumEvents.GUI_DYCOMMAND_RIGHT, dyCommandRight),
    ];

    protected virtual void dyCommandRight(object? step)
    {
        GUISound.getInstance?.mShowRight();
        if (step is GUIMainUIVo { roleStand: true }) Army?.mDefend();
        else Army?.mJump();
    }

    protected virtual void dyCommandError(object? _)
    {
        Clear();
        Node.Parent?.Below<GUIShake>().ForEach(shake => shake.play());
        Army?.lineShow.addError();
        GUISound.mShowError();
        Army?.mError();
    }

    private void showTiko(object? isFirst) => Tick(GUISound.getInstance is { } tiko ? tiko.mShowTiko : null, isFirst);
    private void showZum(object? isFirst) => Tick(GUISound.getInstance is { } zum ? zum.mShowZum : null, isFirst);
    private void showJack(object? _) => Tick(GUISound.getInstance is { } jack ? jack.mShowJack : null);
    private void showBon(object? _) => Tick(null);

    // A tap of the special move within a play.
    private void showSkillKey(object? isRight)
    {
        if (isRight is true) Tick(null);
        else Clear();
    }

    private void Clear()
    {
        _right = 0;
        ticks.ForEach(tick => tick.Shown = false);
    }

    private void Tick(Action? mark, object? isFirst = null)
    {
        if (isFirst is true) Clear();
        mark?.Invoke();
        ticks.ElementAtOrDefault(_right++)?.Shown = true;
    }
}

/// <summary>The four drums of a command. After the right ones the army does what the command says.</summary>
public class GUIFourBall : GUISampleBall
{
    protected override void dyCommandRight(object? step)
    {
        GUISound.getInstance?.mShowRight();
        Army?.lineShow.addRight();
        if (step is GUIMainUIVo { keysRightRoleAttack: true }) Army?.mAttack();
        else Army?.mMove();
    }
}

/// <summary>Shakes its node when it is told to.</summary>
public class GUIShake : Component
{
    public Vector3 errorOffset = new(10, 0, 0);

    public void play() => Node.Shake(errorOffset, 0.4f);
}

/// <summary>A lesson's answers to taps: a mark on the drum that was right, and a sound for a whole command.</summary>
public class GUISound : Component
{
    [Bound] public GameHitShow tikoShow = null!, zumShow = null!, jackShow = null!;

    /// <summary>The sound of raised shields.</summary>
    public const string mJackAudio = "shield_up";

    private const string mErrorAudio = "Error", mRightAudio = "horn";

    public static GUISound? getInstance => DrumBox.Find<GUISound>();

    public void mShowTiko() => tikoShow.show();
    public void mShowZum() => zumShow.show();
    public void mShowJack()
    {
        jackShow.show();
        ZSound.Effect(mJackAudio);
    }

    public static void mShowError() => ZSound.Effect(mErrorAudio);

    /// <summary>Sounds a little later, after the last drum.</summary>
    public void mShowRight() => Later(() => ZSound.Effect(mRightAudio), 0.4f);
}
