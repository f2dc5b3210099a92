namespace Lantern.Game.Story;

/// <summary>The commands, in the order of <see cref="OrderTeachView.comboStr"/>.</summary>
public enum OrderTeachType { Attack, Move, Defence, Pofang, Jump, Dodge, Dazhao, Weather, None = 99 }

/// <summary>Walks the player through the four taps of a command on two drums. The beat waits for each.</summary>
public class OrderTeachView : GuideOverlay
{
    private const string Template = "OrderTeachView@1";

    /// <summary>The drums of each command; the weather's come last.</summary>
    public static readonly string[] comboStr =
        [.. BattleUISkillCombo.comboStr.OrderBy(drums => drums == BattleUISkillCombo.comboStr[BattleUISkillCombo.Weather])];

    /// <summary>The player has been shown in this login how two drums make a command.</summary>
    [Lasts(One.Login)] private static bool _knowsTaps;

    private static readonly string[] Pads =
    [
        DrumKeys.Attack, DrumKeys.Tiko, DrumKeys.Defend, DrumKeys.Break, DrumKeys.Jump, DrumKeys.Zum,
        DrumKeys.Ultimate, DrumKeys.StageObject,
    ];

    [Bound] public BeatHold beat = null!;
    [Bound] public List<Picture> m_dotList = [];

    /// <summary>The finger over the tap that comes next, and the arrows that say which hand strikes it.</summary>
    [Bound] public List<Node> m_fingerList = [];

    /// <inheritdoc cref="m_fingerList"/>
    [Bound] public Node m_ArrowLeft = null!, m_ArrowRight = null!;

    /// <summary>The key of each tap.</summary>
    [Bound] public List<Label> keyMark = [];
    [Bound] public Label m_orderNameTf = null!;

    /// <summary>The taps of the command, and the button that leads from its description to them.</summary>
    [Bound] public Node m_bottomObj = null!, m_goOn = null!;

    /// <summary>How many of the taps are done.</summary>
    public int curOrderIndex;

    public OrderTeachType curOrderType = OrderTeachType.None;
    public string curOrder = "";

    private Dictionary<char, DrumPad> _drums = [];

    /// <summary>The text before the taps, for some commands and for the first that the player learns.</summary>
    private (string Chinese, string English)? Description => curOrderType switch
    {
        OrderTeachType.Attack when _knowsTaps => ("再学“进攻”：全队一起打。", "Now for Attack: everybody strikes."),
        OrderTeachType.Attack =>
            ("两面鼓，四下一个口令。先学“进攻”：全队一起打。", "Two drums, four taps for each command. First, Attack: everybody strikes."),
        OrderTeachType.Defence => ("要看好时机使用防御，我们再来练习一次吧", "Defend at the right moment. Let's practise."),
        OrderTeachType.Weather => ("天气醒了！我们来叫它一声。", "The weather is awake! Let's call it."),
        _ when !_knowsTaps && GuideIds.getGuideIDs((int)GuideOccasion.TwoDrums) >= 0 =>
            ("两面鼓，四下一个口令。", "Two drums, four taps for each command."),
        _ => null,
    };

    /// <summary>The drum whose turn it is.</summary>
    private char curButtonType => curOrder[curOrderIndex];

    public static OrderTeachType CommandOf(DrumPad? pad) =>
        Array.IndexOf(Pads, pad?.drum) is >= 0 and var command ? (OrderTeachType)command : OrderTeachType.None;

    /// <summary>Teaches the attack to a player who has just chosen two drums, unless a step of the tutorial is about to.</summary>
    public static void OfferFirstLesson()
    {
        if (!PianoInputVo.OneButton && BattleUIView.HasDrums
            && GuideVo.Instance(0).curGuideTarget is not KeyInputGuideObserve { m_Data.isEnforce: 1 }
                or LevelStartGuideObserver { AwaitsASign: true })
            GuideObserveUtils.StartOnce(GuideOccasion.TwoDrums);
    }

    /// <summary>Opens the lesson; null if the two drums aren't on the screen.</summary>
    public static OrderTeachView? CreateOrderTeachView(OrderTeachType orderType, Action handler)
    {
        var pads = UIManager.Instance.GetView(UIBaseType.ScreenModule)?.Node.Below<DrumPad>();
        if (orderType == OrderTeachType.None || pads?.Find(pad => pad.drum == DrumKeys.Tiko) is not { } tiko
            || pads.Find(pad => pad.drum == DrumKeys.Zum) is not { } zum) return null;

        var view = ResourcesManager.Load(Template)!.Get<OrderTeachView>()!;
        (view.curOrderType, view.curOrder, view._drums) = (orderType, comboStr[(int)orderType], new() { ['1'] = tiko, ['2'] = zum });
        view.m_orderNameTf.Text = tiko.Node.Above<BattleUISkillCombo>()!.m_comboSkillList
            [Array.IndexOf(BattleUISkillCombo.comboStr, view.curOrder)].caption.Text;
        view.Open(UIBaseType.ScreenModule, mustBeOnTop: true, isLocked: true, () =>
        {
            if (orderType == OrderTeachType.Attack) GuideIds.setGuideIDs((int)GuideOccasion.TwoDrums, -1);  // not to be offered again
            handler();
        });
        view.beat.Tapped = view.OnTapped;
        if (view.Description is var (chinese, english)) view.Describe(DisplayLanguage.Pick(chinese, english));
        else view.Teach();
        return view;
    }

    /// <summary>The player has read the description, so the first drum now waits for its tap.</summary>
    [Op]
    public void OnRead()
    {
        FightTime.Release(this);
        Teach();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        FightTime.Release(this);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // If the player has called the weather meanwhile, the lesson's task is done. For the lesson with one key, BeatHold sees to that.
        if (curOrderType == OrderTeachType.Weather && curOrderIndex == 0 && WeatherOnClick.FirstOnStage() == null) OnDone();
        // If the next tap came too late, the drums have forgotten the earlier ones.
        else if (curOrderIndex > 0 && GameData.pianoController?.IsComboing == false)
        {
            curOrderIndex = 0;
            ShowKey();
        }
    }

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.KeyInputGuideView, UIOperateType.NoBoxCollider);

    // The battle waits while the player reads.
    private void Describe(string text)
    {
        Say(text);
        m_bottomObj.Shown = halo.Shown = m_fingerSp.Shown = false;
        m_goOn.Shown = true;
        MyEventListener.Get(m_Model.Node).onClick = _ => OnRead();
        Interruption.Begin(this);
    }

    // A tap from before the lesson would begin another command.
    private void Teach()
    {
        GameData.pianoController?.reset();
        _knowsTaps = true;
        (m_bottomObj.Shown, m_goOn.Shown) = (true, false);
        MyEventListener.Get(m_Model.Node).onClick = null;
        Say(DisplayLanguage.Pick("一拍一下，拍子会等你。", "One tap on each beat. The beat will wait for you."));
        ShowKey();
    }

    private void ShowKey()
    {
        foreach (var (tap, drum) in curOrder.Index())
        {
            var dot = drum == '1' ? "blueDot" : "redDot";
            m_dotList[tap].Name = tap < curOrderIndex ? "greyDot" : tap == curOrderIndex ? dot + "_now" : dot;
            m_dotList[tap].NativeSize();
            m_fingerList[tap].Shown = tap == curOrderIndex;
            keyMark[tap].Text = _drums[drum].key;
        }
        (m_ArrowLeft.Shown, m_ArrowRight.Shown) = (curButtonType == '1', curButtonType == '2');
        var pad = _drums[curButtonType];
        PointAt(pad.Node);
        beat.SetGuideButton(pad, waits: true);
        foreach (var touch in Touches(m_CloneObj)) touch.onPress = beat.OnPressCopy;
    }

    // After a wrong tap the command starts again. The drums are reset too, or they might take the tap as part of another command.
    private void OnTapped(bool isRight)
    {
        curOrderIndex = isRight ? curOrderIndex + 1 : 0;
        if (!isRight) GameData.pianoController?.reset();
        if (curOrderIndex < curOrder.Length) ShowKey();
        else OnDone();
    }
}
