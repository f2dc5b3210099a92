namespace Lantern.Game.Story;

/// <summary>The view of a drum step. Under the mask the beat waits for the player; without it the battle goes on.</summary>
public partial class KeyInputGuideView : GuideOverlay
{
    private const string Template = "KeyInputGuideView@1";
    private const int TeachArrow = 5, TeachOnly = 6;

    /// <summary>A step whose "isInputCommand" is this has the player's latency measured.</summary>
    public const int Calibration = 2;

    /// <summary>While such a view shows, units don't speak.</summary>
    [Lasts(One.Login)] public static bool isShow;

    [Bound] public BeatHold beat = null!;

    /// <summary>The hint that a tap anywhere goes on.</summary>
    [Bound] public Node m_clickCollider = null!;

    /// <summary>The lesson on great blows is open. Its words stand beside their signs; those of all others might lie below one.</summary>
    public static bool IsAboutSigns => UIManager.Instance.GetView(UIBaseType.KeyInputGuideView)
        is KeyInputGuideView { m_Config.triggerInfo: LevelStartGuideObserver.ForASign };

    public GuideDBNode m_Config = null!;
    public bool isZhCn;

    private AdjustResult? _calibration;

    /// <param name="target">Null for a step that only shows a text.</param>
    public static KeyInputGuideView CreateKeyGuide(Node? target, GuideDBNode data, Action clickHandler)
    {
        var view = ResourcesManager.Load(Template)!.Get<KeyInputGuideView>()!;
        (view.m_Config, view.isZhCn, isShow) = (data, !Content.English, true);
        view.Open(data, target, clickHandler);
        view.Show();
        return view;
    }

    [Op]
    public void OnClickChangeLanguage()
    {
        isZhCn = !isZhCn;
        PlayAudio();
    }

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.KeyInputGuideView, UIOperateType.NoBoxCollider);

    protected override void OnHidden()
    {
        base.OnHidden();
        isShow = false;
        FightTime.Release(this);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        MoveArrow();
        if (_calibration is { Node.Shown: false }) OnDone();
    }

    private void Show()
    {
        PlayAudio();
        if (m_Config.arrowType is TeachArrow or TeachOnly) DispatchMethod.dispatchEvent(BattleUIModel.TeachView);
        m_fingerSp.Shown &= m_Config.arrowType != TeachOnly;
        ShowArrow();

        if (m_Config.isInputCommand == Calibration) Calibrate();
        else if (m_OriginObj == null) AwaitReading(m_clickCollider);
        else if (m_OriginObj.Get<DrumPad>() is not { } pad) AwaitTap();
        else
        {
            beat.SetGuideButton(pad, waits: m_IsLock);
            beat.Tapped = OnClickInputKey;
            foreach (var touch in Touches(m_CloneObj)) touch.onPress = beat.OnPressCopy;
        }
    }

    // The battle stands still meanwhile, so that only the bare beat is heard.
    private void Calibrate()
    {
        (m_descripObj.Shown, m_Model.Node.Shown) = (false, false);
        FightTime.Hold(this);
        _calibration = Content.Make("AdjustResult@01", Node)!.Get<AdjustResult>();
        _calibration!.Open(latency => KesuSound.Latency = latency);
    }

    private void PlayAudio()
    {
        Say(isZhCn ? m_Config.descripe : m_Config.descripeEN);
        ReadAloud(m_Config, isZhCn);
    }

    // If a command takes two or four taps on its pad, the step ends with the last one.
    private void OnClickInputKey(bool isRight)
    {
        if (!isRight) return;
        if (GameData.pianoController is { NeedsMoreTaps: true } && m_OriginObj?.Get<DrumPad>() is { } pad)
            beat.SetGuideButton(pad, waits: m_IsLock);
        else OnDone();
    }
}
