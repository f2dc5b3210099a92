/*
 * Builds a button for each entry of a static list and runs that entry's action when its button is
 * clicked. OnInit copies the template node once per entry, names the copy, labels it in the
 * current language and ties the click to closing the bench and then calling Open. Most actions are
 * one-liners in the list; those that need sample data or a flag set first have their own methods
 * below it. To add a tool, add an entry: the buttons follow the list's order.
 */
namespace Lantern.Game.Debug;

/// <summary>The workbench: a list of the screens and tools that players cannot reach. The console opens it.</summary>
public class WorkbenchPanel : UIBaseView
{
    public const string Path = "WorkbenchPanel@01";

    /// <summary>
    /// Ids that entries hand on: 10081 goes to PlotDialogue.getCurr, where a null result is passed
    /// over, 1002 to the turning book and 3 to JumpPanel.
    /// </summary>
    private const int MeetingTheFirstBoss = 10081, OpeningStory = 1002, PartnersTarget = 3;

    // A bun and some coins, taken by the rhyme "Good Seed".
    private const string Bun = "410001", SpentGold = "999998", GoodSeed = "6000201";

    /// <summary>What a developer can open, in the order of the list.</summary>
    public static readonly IReadOnlyList<Entry> Entries =
    [
        new("压力测试", "Load test", () => UIManager.Instance.OpenPanel(ServerPressueTextInfo.Template)),
        new("看看角色", "Inspect units", () => UIManager.Instance.OpenPanel(TestFight.Path)),
        new("对手一排", "Foes in a row", () => UIManager.Instance.OpenPanel(FoeRow.Path)),
        new("测试阵容", "Test line-up", () => UIManager.Instance.OpenPanel(TestLineUp.Template)),
        new("资源测试", "Resources", () => UIManager.Instance.OpenPanel(TestResource.Template)),
        new("这张地图", "This map", LookAtMap.ShowInfo),
        new("引导与速度", "Guide and speed", OpenTestPanel),
        new("鼓令的应答", "Answers to drums", () => Content.Make(Musictest.Template)),
        new("示范模块", "Demo module", () => DispatchMethod.dispatchEvent(DebugEvents.DEMO_MODEL_ADD)),
        new("选择鼓", "Choose drums", () => DispatchMethod.dispatchEvent(RhythmEvents.INPUT_SELECT_ADD)),
        new("四面大鼓", "Four large drums", () => UIManager.Instance.OpenPanel(TouchDrums.Template)),
        new("鼓断开了", "Drums unplugged", () => DispatchMethod.dispatchEvent(RhythmEvents.DEVICE_DISCONNECT_ADD, true)),
        new("假想的钢琴", "Made-up piano", PretendedKeyboard.Open),
        new("灯与宝石", "Lamps and stones", EqInlayModel.Toggle),
        new("老营地", "Old camp", CampViewModel.Toggle),
        new("小部件", "Widgets", () => UIManager.Instance.OpenPanel(WidgetsPanel.Path)),
        new("老关卡", "Old levels", LevelSelectModule.LevelAdd),
        new("老庆功页", "Old victory page", PVEVictoryView.Open),
        new("直接进关", "Into a level", () => UIManager.Instance.OpenPanel(NewOnCikckLevel.Template)),
        new("老开场", "Old opening", () => DispatchMethod.dispatchEvent(MainCityEvents.BEGIN_ANIM_VIEW_ADD)),
        new("未完待续", "To be continued", () => ResourcesManager.Load("GoTapTap@01")?.Put(UIManager.Instance.UIRoot)),
        new("黑幕", "Black curtain", () => HeiMu.Show()),
        new("影戏的路", "Film transfers", () => UIManager.Instance.OpenPanel(URLControl.Template)),
        new("影戏请求", "Film requests", () => UIManager.Instance.OpenPanel(AddLoadVideo.Template)),
        new("戏班一览", "Guild at a glance", () => UIManager.Instance.OpenPanel(FamilyPanel.Template)),
        new("戏班的请求", "Guild requests", () => UIManager.Instance.OpenPanel(FamilyWarTest.Template)),
        new("远征的请求", "Expedition requests", () => UIManager.Instance.OpenPanel(ExpeditionTest.Template)),
        new("戏班的名字", "Guild name", () => GuildScreens.Open<FamilyCreateFrame>()),
        new("等对台", "Waiting for war", () => GuildScreens.Open<FamilyWarWaitingPage>()),
        new("能去的位子", "Posts to move to", () => FamilyBuyPanel.ShowMoves(RoleManager.Instance.GetMyId32())),
        new("开篇的画册", "Opening book", OpenRegisterBook),
        new("拿走的奖励", "Goods taken away", ShowLosses),
        new("离开关卡", "Leave the level", () => (UIManager.Instance.GetView(UIBaseType.MainView) as MainViewButton)?.OnBack()),
        new("跳过关卡", "Skip the level", () => Stage.Current.Root.Below<BattleUIPVE>().FirstOrDefault()?.OnClickGetReward()),
        new("老对话", "Old conversation", () => PlotDialogue.getCurr(MeetingTheFirstBoss)?.Play(0, int.MaxValue)),
        new("老咒语树", "Old tree of spells", () => UIManager.Instance.OpenPanel(GodTreeView.Template)),
        new("相册", "Photo album", () => UIManager.Instance.OpenPanel(PhotoAlbumModel.Template)),
        new("诊断帧", "Diagnostic frame", SendDiagnosis),
        new("出错页", "Fault page", () => UIManager.Instance.OpenPanel(LogExceptionPanel.Path, "The page that a fault opens.")),
        new("第一场戏", "First battle", BattleConfig.EnterFirstLevel),
        new("从提示去伙伴", "Tip to partners", () => UIManager.Instance.JumpPanel(PartnersTarget)),
    ];

    /// <summary>
    /// The parent that receives the buttons, and the template that is copied for each of them.
    /// </summary>
    [Bound] public Node m_entries = null!, m_entry = null!;

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.ConsoleDebugPanel;

    protected override void OnInit()
    {
        // One child may be there before the list is filled. More than one means that the buttons
        // exist, so a further OnInit adds no second set.
        if (m_entries.Children.Count > 1) return;
        foreach (var entry in Entries)
        {
            // The copy is shown explicitly, whatever the template's own state. Its node name is
            // the English one in either language, so it stays the same when the label does not.
            var button = m_entry.Copy(m_entries);
            (button.Name, button.Shown) = (entry.English, true);
            // The first label below the button takes the text, so the template needs at least one;
            // without it the index throws. The language is picked when the button is made, and the
            // check above keeps this method from picking again for buttons that exist.
            button.Below<Label>()[0].Text = DisplayLanguage.Pick(entry.Chinese, entry.English);
            button.Get<Button>()!.Clicks.Add(_ =>
            {
                // The bench is told to close before the action runs, so the action must not count
                // on an open bench. If the action throws, the closing has already been asked for.
                OnClose();
                entry.Open();
            });
        }
    }

    private static void OpenTestPanel()
    {
        // The flag goes up before Open is called, so code that runs during the opening already
        // finds it set. This class only ever turns it on.
        AppConfig.Instance.isTestPanle = true;
        TestPanel.Open();
    }

    // The book that tells how everything began, with the button into the game on its last page.
    private static void OpenRegisterBook() =>
        UIManager.Instance.OpenPanel(TurningView.Template)?.Get<TurningView>()!
            .SetInit(OpeningStory, () => { }, DiaryDBNodeType.start, DiaryDBNodeModelType.register);

    /// <summary>
    /// The losses are made up here, not read from the player's goods: two buns and fifty coins,
    /// with their counts as negative text next to RewardType.sub. MainModule.instance must be set
    /// by then, since the exclamation mark quiets the compiler but does not guard against null at
    /// run time.
    /// </summary>
    private static void ShowLosses() => MainModule.instance!.AnalysisItemReward(
        [new() { ["itemID"] = Bun, ["count"] = "-2" }, new() { ["itemID"] = SpentGold, ["count"] = "-50" }],
        [GoodSeed], RewardType.sub, null);

    private static void SendDiagnosis()
    {
        // This method sends nothing itself; it raises a flag on the message list. Without a list
        // the flag is passed over and no exception follows.
        if (SocketMsgList.getInstance is { } messages) messages.isSendErrorMsg = true;
        Tips.CreateTipsText(DisplayLanguage.Pick("诊断帧已发出。", "A diagnostic frame is on its way."));
    }

    /// <summary>
    /// Open is only stored when the list is built and runs at the click, so making the entries
    /// opens nothing. Both names are required, because the label shows one of them and the node
    /// always takes the English one.
    /// </summary>
    public sealed record Entry(string Chinese, string English, Action Open);
}
