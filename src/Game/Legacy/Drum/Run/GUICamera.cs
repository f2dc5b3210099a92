namespace Lantern.Game.Legacy.Drum;

/// <summary>What lies over a running play: counters, bars, the help line, messages and the pause.</summary>
public partial class GUICamera : Component
{
    public const int Won = 3, Lost = 4, FirstBossLevel = 4, LastLevel = 23;

    private const int Banner = 0;
    private const float BannerSeconds = 1, MessageSeconds = 2;

    // The faces of a boss's bar: calm, hurt, nearly beaten.
    private const float HurtBelow = 0.6f, WeakBelow = 0.2f;

    [Bound] public Label showTikoZum = null!, skillInputTip = null!, showMessageLabel = null!, goldText = null!, sceneShowText = null!;
    [Bound] public Label showTitle = null!, showEndTime = null!, defendLevelShow = null!, defendIndext = null!;
    [Bound] public GameHitShow kesu = null!, zum = null!, jack = null!, bon = null!;
    [Bound] public Node stopObject = null!, stopShowBg = null!, pause_show_panel = null!, helpObject = null!, bonHelp = null!;
    [Bound] public List<Node> bgState = [], fxState = [];
    [Bound] public Node gamePanel = null!, bonPad = null!, defendObject = null!, sceneShow = null!, showTimeObject = null!;

    /// <summary>One panel, count and life bar for each class of unit.</summary>
    [Bound] public List<Node> showObject = [];
    [Bound] public List<Label> showCount = [];
    [Bound] public List<Slider> showPlayerSlider = [];

    /// <summary>What pops on every beat.</summary>
    [Bound] public List<ZChangeState> beatMarks = [];

    [Bound] public Slider bossShowBar = null!;
    [Bound] public Picture buildtip = null!, blooditem = null!;

    public MainCamera mainCamera = null!;
    public SceneStart sceneStart = null!;
    public DieShow dieShow = null!;
    public EndShow endShow = null!;
    public ShowGUIText? showGUIText;

    /// <summary>Seconds that the message still shows.</summary>
    public float showA;

    // The menu of the pause swings in.
    private ScaleTween stopPlane_0 = null!;
    private TurnTween stopPalne_1 = null!;

    private readonly int[] havePlayerCount = [-1, -1, -1, -1];
    private Vector3[] startShowPosition = [];
    private ZPurchase? zPurchase;

    private static int Level => ZGameClass.level;

    private static readonly Color Warning = Color.Parse("FFB02E");
    private static readonly PlayerType[] ClassTypes = [PlayerType.Flag, PlayerType.Knife, PlayerType.Arche, PlayerType.Shield];

    // Called by the army's controller and by the drums.
    public void ShowKesu() => kesu.show();
    public void ShowZum() => zum.show();
    public void ShowJack() => jack.show();
    public void ShowBon() => bon.show();

    /// <summary>Shows the panels of the line-up's classes side by side, and hides the others.</summary>
    public void StartPlayer(List<int> lineUp)
    {
        var slot = 0;
        for (var kind = 0; kind < showObject.Count; kind++)
        {
            showObject[kind].Shown = lineUp.Contains(kind);
            if (lineUp.Contains(kind)) showObject[kind].Position = startShowPosition[slot++];
        }
    }

    public void SetPlayerShowValue(int kind, float value) => showPlayerSlider[kind].Value = value;

    /// <summary>A unit has left the stage. With only one left the play is lost.</summary>
    public void PlayerDieShow(int kind)
    {
        if (dieShow.AddShowIndext(kind) + 1 == sceneStart.havePlayrObject.Count) GameEnd(Lost);
    }

    /// <summary>The bar of a building (0), of the first boss (1) or of a later one (2).</summary>
    public void SetShowBossShowBar(bool show, int index)
    {
        bossShowBar.Node.Shown = show;
        bossShowBar.Value = 1;
        (buildtip.Name, blooditem.Name) =
            (ShowText.GetHpShowText((int)ZGameClass.gameLanguage, index), ShowText.GetHpShowstring((int)ZGameClass.gameLanguage, index));
    }

    /// <summary>Does nothing in a play against the clock, whose countdown uses the bar.</summary>
    public void SetShowBossValue(float value)
    {
        if (showTimeObject.Shown) return;
        bossShowBar.Value = value;
        if (blooditem.Name == "buildItem" || value is <= 0 or >= HurtBelow) return;
        var face = buildtip.Name[..^1] + (value >= WeakBelow ? "1" : "2");
        if (face == buildtip.Name) return;
        buildtip.Name = face;
        buildtip.Node.Shake(new Vector3(0, 8, 0), 0.3f);
    }

    public void SetEndTime(string time) => showEndTime.Text = time;

    /// <summary>The countdown uses the same bar.</summary>
    public void SetEndTimeValue(float value)
    {
        if (!showTimeObject.Shown)
        {
            SetShowBossShowBar(true, 0);
            (showTimeObject.Shown, buildtip.Node.Shown) = (true, false);
        }
        bossShowBar.Value = value;
    }

    public void UpdateShowGoldText() => goldText.Text = $"{ZGameClass.GetGold()}";

    /// <summary>A line that fades within two seconds.</summary>
    public void ShowMessage(string text, Color colour) =>
        (showA, showMessageLabel.Text, showMessageLabel.Color) = (MessageSeconds, text, colour);

    public void TellAsleep() => ShowMessage(DisplayLanguage.Pick("邦睡着呢，下次热场才醒。", "Bon sleeps until the next fever."), Warning);

    [Op]
    public void StopButton()
    {
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        ZSound.zSound?.SetSoundState(0);
        ZGameClass.SetGameState(ZGameClass.Paused);
        ZGameClass.conflictresult = false;
        pause_show_panel.Shown = stopShowBg.Shown = true;
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_PAUSE, true);
        stopPlane_0.Restart();
        stopPalne_1.Restart();
    }

    /// <summary>Resumes the play, from the menu or from the guide.</summary>
    [Op]
    public void ContinueButton()
    {
        ZSound.zSound?.TrySoundState(1);
        ZGameClass.SetGameState(ZGameClass.Playing);
        pause_show_panel.Shown = stopShowBg.Shown = helpObject.Shown = false;
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_PAUSE, false);
    }

    /// <summary>Shows how the commands are drummed, with the fourth drum once it is there.</summary>
    [Op] public void GuidButton() => (pause_show_panel.Shown, helpObject.Shown, bonHelp.Shown) = (false, true, bonPad.Shown);
    [Op] public void HelpBack() => (pause_show_panel.Shown, helpObject.Shown) = (true, false);
    [Op] public void BgStateButton() => Switch(SourceType.Bg, bgState);
    [Op] public void FxStateButton() => Switch(SourceType.Fx, fxState);

    /// <summary>Shows one of several objects.</summary>
    public static void ChangeState(int state, List<Node> objects)
    {
        for (var i = 0; i < objects.Count; i++) objects[i].Shown = i == state;
    }

    protected override void OnMade()
    {
        (stopPlane_0, stopPalne_1) = (pause_show_panel.Get<ScaleTween>()!, pause_show_panel.Get<TurnTween>()!);
        startShowPosition = [.. showObject.Select(panel => panel.Position)];
        ZGameClass.levelFerverUnlock = -1;
        PlayersProperty.totalDiamond = 0;
        zPurchase = DrumBox.Find<ZPurchase>();
        zPurchase?.PurchaseSuccessEvent += UpdateShowGoldText;
        stopObject.Shown = false;
        benchObject.Shown = !AppConfig.Instance.isPublish;
        (mainCamera, sceneStart, dieShow) = (DrumBox.Find<MainCamera>()!, DrumBox.Find<SceneStart>()!, Node.Get<DieShow>()!);
        (showGUIText, endShow) = (DrumBox.Find<ShowGUIText>(), DrumBox.Find<EndShow>()!);
    }

    protected override void OnGone() => zPurchase?.PurchaseSuccessEvent -= UpdateShowGoldText;

    protected override void OnFirst()
    {
        DrumBox.Find<DrumBackdrop>()?.Show(GameOptation.GameLevel[Level].bgCount);
        ChangeState(ZSound.zSound?.GetSourceState(SourceType.Bg) ?? 0, bgState);
        ChangeState(ZSound.zSound?.GetSourceState(SourceType.Fx) ?? 0, fxState);
        showTikoZum.Text = HelpLine();
        showTitle.Text = DisplayLanguage.Pick($"第 {Level + 1} 出", $"Play {Level + 1}");
        sceneShowText.Text = showTitle.Text + DisplayLanguage.Pick("，开演！", ": curtain up!");
        UpdateShowGoldText();
        sceneStart.playerControl.HitFastEvent += TellFast;
        sceneStart.playerControl.HitTimeSlowEvent += TellSlow;
        sceneStart.playerControl.BeatEvent += Pulse;
        Run(OpenPlay());
    }

    protected override void OnFrame()
    {
        if (Stage.Current.IsUnattended) StopButton();
        CountUnits();
        showA = Math.Max(0, showA - Now.GameStep);
        showMessageLabel.Alpha = Math.Min(1, showA);
        if (benchObject.Shown) StepBench();
    }

    private static string HelpLine()
    {
        var commands = Level == 0 ? 0 : LevelOptation.LevelTypes[Level] == LevelType.DefendLevel ? 2 : 1;
        var language = ZGameClass.gameLanguage == GameLanguage.En ? 0 : 1;
        return ShowText.GetShowTikoZum(language + (GameData.inputType == InputType.piano ? 0 : 2), commands);
    }

    // The play begins when its banner has gone.
    private IEnumerator<Rest> OpenPlay()
    {
        ZGameClass.GameState = Banner;
        sceneShow.Shown = true;
        yield return Rest.Seconds(BannerSeconds);
        sceneShow.Shown = stopShowBg.Shown = false;
        showbnt();
        if (ZGameClass.GameState == Banner) ZGameClass.GameState = ZGameClass.Playing;
    }

    // The pause can be called from now on.
    private void showbnt() => stopObject.Shown = true;

    private void CountUnits()
    {
        for (var kind = 0; kind < havePlayerCount.Length; kind++)
        {
            var living = sceneStart.havePlayerProperty.Count(unit => !unit.isDie && unit.playerType == ClassTypes[kind]);
            if (living == havePlayerCount[kind]) continue;
            havePlayerCount[kind] = living;
            showCount[kind].Text = $"{living}";
        }
    }

    private static void Switch(SourceType channel, List<Node> marks)
    {
        if (ZSound.zSound is not { } sound) return;
        sound.SetSourceState(channel, sound.GetSourceState(channel) == 1 ? 0 : 1);
        ChangeState(sound.GetSourceState(channel), marks);
    }

    private void TellFast() => ShowMessage(DisplayLanguage.Pick("太快啦，等他们走完。", "Too soon. Let them finish."), Warning);
    private void TellSlow() => ShowMessage(DisplayLanguage.Pick("鼓停了，热场没了。", "The drums have stopped, and the fever with them."), Warning);
    private void Pulse() => beatMarks.ForEach(mark => mark.Show());
}
