/*
 * Shows one chapter at a time and lets the player change land and road. The state it shares with
 * the city is the current chapter in LevelSelectModelVo: a move first writes it there, then calls
 * SetScrollViewPosition2 and GetChapterInfo. OnInit chooses where to begin, GoToTarget moves on
 * request, and OnFrame follows a change made elsewhere. GetChapterInfo draws what belongs to land
 * and road, then ends in ResetChapterUI, which also runs alone when chapter data arrives. All road
 * buttons but the normal one must pass HasWon first.
 */
namespace Lantern.Game.Features.Campaign;

/// <summary>The chapter map: one land to a page, with its levels along the road, its star boxes and the three roads.</summary>
public partial class LevelSelectPanel : UIBaseView
{
    private const int RoadShutText = 9955, RoadNamesText = 170010, NeedsLevelText = 170030, EasierRoadText = 170032;
    private const float PlayTimeTipDelay = 2;

    [Bound] public LevelSelectBoxArea m_boxArea = null!;
    [Bound] public LevelSelectPointArea m_pointsArea = null!;
    [Bound] public LevelButton m_Normal = null!, m_Elitist = null!, m_Hell = null!;

    /// <summary>The road that only the first land has.</summary>
    [Bound] public LevelButton m_player = null!;

    [Bound] public Node SmallWorldChatPanel = null!, m_leftBtn = null!, m_rightBtn = null!, m_fog = null!,
        m_wisps = null!, m_embers = null!;
    [Bound] public Label m_chapterNumber = null!, m_chapterName = null!, m_trouble = null!, m_shutReason = null!;
    [Bound] public List<Picture> m_pageDots = [];

    /// <summary>A fight follows, so the current level stays as it is when the map closes.</summary>
    public bool isLeavingForBattle;

    private int _shownChapter;

    public static LevelSelectPanel? Open => UIManager.Instance.GetPanel(UIConfig.levelSelectView) as LevelSelectPanel;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    [Op] public void onClickCloseButton() => ModulesManager.Instance.ClosePanel(CampaignEvents.LEVEL_SELECT_MOVE);

    [Op] public void onClickNormalButton() => onClickAllButton(LevelSelectModelVo.LevelType.Normal);

    [Op]
    public void onClickElitistButton()
    {
        // The gate to this road is a level of the normal road, so the highest win there counts;
        // road 1 picks the name used in the refusal.
        if (HasWon(Campaign.maxNormalLevelId, GameConfigSpace.Static_OpenElitistId, road: 1))
            onClickAllButton(LevelSelectModelVo.LevelType.Elitist);
    }

    [Op]
    public void onClickHellButton()
    {
        if (HasWon(Campaign.maxElitistLevelId, GameConfigSpace.Static_OpenHellId, road: 2))
            onClickAllButton(LevelSelectModelVo.LevelType.Hell);
    }

    [Op]
    public void onClickPlayerButton()
    {
        // The gate stands in the row of this road's first chapter, whose id is the number of the
        // LevelType itself.
        if (HasWon(Campaign.maxNormalLevelId,
            ConfigManager.Instance.GetChapterDBNode((int)LevelSelectModelVo.LevelType.Player)!.gate, road: 1))
            onClickAllButton(LevelSelectModelVo.LevelType.Player);
    }

    /// <summary>Changes to another road. The land stays the same if the player has come that far on the new road.</summary>
    public void onClickAllButton(LevelSelectModelVo.LevelType kind)
    {
        if (!isDraging) GoToNewsChapter(kind);
    }

    private void GoToNewsChapter(LevelSelectModelVo.LevelType kind)
    {
        // The page of the newest chapter on that road. If that is page 4, a player on page 6 lands
        // on 4, while one on page 2 stays there.
        var reached = Campaign.GetNewsLevelPoint(kind).chapterId - (int)kind;
        Stage.Current.KeepPicture();                    // until the land is drawn in the light of that road
        GoToTarget(kind, Math.Min(Campaign.curPage, reached));
    }

    public void GoToTarget(LevelSelectModelVo.LevelType kind, int page)
    {
        // A chapter's id is its road's number plus the page, counted from 0. It must be set before
        // GetChapterInfo, which reads the chapter back from the model.
        Campaign.setCurChapterId((int)kind + page);
        SetScrollViewPosition2();
        GetChapterInfo();
    }

    /// <summary>Why the player cannot fight in a chapter yet; null if nothing prevents it.</summary>
    public static string? ShutReason(int chapterId)
    {
        var first = new LevelData(LevelSelectModelVo.LevelsOf(chapterId)[0]);
        if (Campaign.CheckLevelOpen(first.levelId)) return null;
        var (needed, land) = (first.chapterNode!.limitLevel, first.levelNode!.AreaID);
        // The land before is checked ahead of the player's level, so if both are lacking, the land
        // is named. Chapter info that is absent counts as not cleared. For land 3 the text names
        // chapter 2; land 1 skips this check.
        if (land > 1 && Campaign.GetChapterInfoById(chapterId - 1)?.isLastEndBoss() != true)
            return DisplayLanguage.Pick($"先走完这条路的第{land - 1}章，雾就散了。", $"The mist lifts when chapter {land - 1} of this road is cleared.");
        return RoleManager.Instance.GetLevel() < needed ? first.GetText(NeedsLevelText, 0, needed) : first.GetText(EasierRoadText, 0, land);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.LevelSelectView;
    }

    protected override void RegistEvent()
    {
        Listen(CampaignEvents.UI_OPEN_BOX_REWARD, ResetBoxReward);
        Listen(CampaignEvents.UI_SHOWDETAILPANEL, ShowDetail);
        Listen(CampaignEvents.UI_OPEN_SWEEP_PAGE, ResetSweepPage);
        Listen(CampaignEvents.UI_GET_CHAPTER_DATA, ResetChapterUI);
    }

    protected override void OnInit()
    {
        if (MainModule.showCoutDown && CountDownPanel.tire < 0) Later(() => Tips.CreateCountDownTipsMini2(Node), PlayTimeTipDelay);
        var target = Campaign.GetTargetLevelData();
        // A target goes before a task, and the next level to play is the last resort. The array
        // calls GoToTask even when the target wins, so a waiting task jump is used up either way.
        // Records without a chapter row are passed over.
        var first = new[] { target, GoToTask() }.FirstOrDefault(record => record?.chapterNode != null) ?? Campaign.GetNextToPlay();
        Campaign.setCurChapterId(first.chapterId);
        Campaign.setCurLevelId(first.levelId);
        SetScrollViewPosition2(atOnce: true);
        GetChapterInfo();
        // Details open at once only for the target itself, and only if it is open; a task or the
        // fallback shows just the map.
        if (first == target && Campaign.curPageType == LevelSelectModelVo.PageType.DetailPage && Campaign.CheckLevelOpen(first.levelId))
            ShowDetail(null);
    }

    // The city behind the map may travel on to the next land. The map then follows.
    protected override void OnFrame()
    {
        if (_shownChapter == Campaign.getCurChapterId() || isDraging || isLeavingForBattle || IsClosing) return;
        SetScrollViewPosition2();
        GetChapterInfo();
    }

    protected override void OnShown() => ShieldRay.CoverMap(true);

    protected override void OnHidden() => ShieldRay.CoverMap(false);

    // The city also uses the current chapter, so it is set back to the city's own. The next opening begins where the campaign stands.
    protected override void OnGone()
    {
        base.OnGone();
        // While the manager still holds a chapter map, or a fight follows, the current chapter and
        // the target must stay as they are.
        if (Open != null || isLeavingForBattle) return;
        (SceneManager.curScene as MainSceneModel)?.initChapterInfo();
        Campaign.targetLevelId = 0;
    }

    /// <summary>The level to which a task has led. It is returned only once.</summary>
    private static LevelData? GoToTask()
    {
        var level = Campaign.m_TaskJump is { isJump: true, node: { } node } ? new LevelData(node.id) : null;
        Campaign.m_TaskJump.isJump = false;
        return level;
    }

    private void GetChapterInfo()
    {
        var (page, kind) = (Campaign.curPage, Campaign.curLevelType);
        _shownChapter = Campaign.getCurChapterId();
        var chapter = ConfigManager.Instance.GetChapterDBNode(Campaign.getCurChapterId())!;
        SetSideButton(page);
        m_chapterNumber.Text = DisplayLanguage.Pick($"第{page + 1}章", $"Chapter {page + 1}");
        m_chapterName.SetText(chapter.nameID);
        // Once its last level is won, the land's trouble is over.
        var isOver = Campaign.isWonLevelByChapterIDAndLevelID(chapter.id, LevelSelectModelVo.LevelsOf(chapter.id).LastOrDefault());
        m_trouble.SetText(CommonTool.ToInt32(isOver ? chapter._endDescription : chapter._description));
        m_wisps.Shown = kind == LevelSelectModelVo.LevelType.Elitist;
        m_embers.Shown = kind == LevelSelectModelVo.LevelType.Hell;
        foreach (var (place, dot) in m_pageDots.Index()) dot.Name = place == page ? "page_dot_on" : "page_dot";
        foreach (var land in _lands.Values) land.ShowRoad(kind);
        foreach (var button in new[] { m_Normal, m_Elitist, m_Hell, m_player }) button.Show(kind);
        // InitData only places and numbers the points. Their levels come from ResetPoints in
        // ResetChapterUI, so a change of land needs both calls.
        m_pointsArea.InitData(_lands[page]);
        ResetChapterUI(null);
    }

    /// <summary>
    /// Pages count from 0: with eight lands, page 0 has no left button and page 7 no right one.
    /// </summary>
    private void SetSideButton(int page) =>
        (m_leftBtn.Shown, m_rightBtn.Shown, m_player.Node.Shown) = (page > 0, page < Campaign.ChapterCount - 1, page == 0);

    /// <summary>
    /// Redraws only what progress can change: mist, points, boxes and, through the event, an open
    /// star box page. The points do not spring up again, as InitData is not called.
    /// </summary>
    private void ResetChapterUI(object? _)
    {
        var reason = ShutReason(Campaign.getCurChapterId());
        (m_fog.Shown, m_shutReason.Text) = (reason != null, reason ?? "");
        m_pointsArea.ResetPoints();
        m_boxArea.InitTreasureBox();
        DispatchMethod.dispatchEvent(CampaignEvents.UI_RESET_STAR_REWARD);
    }

    private void ShowDetail(object? _) => ModulesManager.Instance.OpenPanel(CampaignEvents.level_detail_page_add);

    private void ResetBoxReward(object? index) => UIManager.Instance.OpenPanel(LevelSelectStarReward.ITEM_PATH, index);

    private void ResetSweepPage(object? rewards)
    {
        // The result page reads its data only in OnInit, so one that is still open would not take
        // up the new rewards.
        UIManager.Instance.ClosePanel(LevelSelectSweepEnd.ITEM_PATH);
        UIManager.Instance.OpenPanel(LevelSelectSweepEnd.ITEM_PATH, rewards);
    }

    private bool HasWon(int highestWon, int gate, int road)
    {
        // Levels are compared by id, so a win beyond the gate counts too. LockFunction's pass
        // opens the road whatever has been won.
        if (highestWon >= gate || LockFunction.Instance.pass) return true;
        var level = new LevelData(gate);
        Tips.CreateTipsText(this.GetText(RoadShutText, 0, $"{this.GetText(RoadNamesText, road)} {LevelTexts.Title(level.levelNode!)}"));
        return false;
    }
}
