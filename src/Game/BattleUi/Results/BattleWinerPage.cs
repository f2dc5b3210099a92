namespace Lantern.Game.BattleUi;

/// <summary>The victory: one after the other the stars light up, the rewards drop in and the experience grows.</summary>
public class BattleWinerPage : UIBasePanel
{
    // On the beat of the fanfare.
    private const float BannerSeconds = 0.5f, StarSeconds = 0.25f, RewardSeconds = 0.125f;

    // The longest wait for a box that has been asked for.
    private const float BoxSeconds = 3;

    /// <summary>A bar so little below the middle of its window can be read.</summary>
    private const float BarInSight = 40;

    /// <summary>The width of a goal's plate beyond its text: the star and the edges.</summary>
    private const float GoalMargins = 74;

    private static readonly string[] StarSounds = ["sound_colour1", "sound_colour2", "sound_colour3"];

    // Where the army stands: beside the box of the feats, or in the middle.
    private static readonly Vector2 BesideTheBox = new(-45, -112), InTheMiddle = new(0, -112);

    [Bound] public List<Node> stars = [];
    [Bound] public List<StarGoal> goals = [];

    /// <summary>The titles over the level's own bar, and over those of the levels that fell with their captain.</summary>
    [Bound] public WinTitleArea title1 = null!, title2 = null!;

    /// <summary>The place of the level's own bar, and the hint that more lie below.</summary>
    [Bound] public Node CaptainObg = null!, arror = null!;

    [Bound] public Grid commonsGrid = null!;
    [Bound] public Scroller scroll = null!;
    [Bound] public BattleResultHero m_battleHero = null!;
    [Bound] public BattleExpResult m_soldiers = null!;
    [Bound] public Node buttons = null!;

    /// <summary>The feats and their box; a feast gives each a page of its own instead.</summary>
    [Bound] public FeatsBoard feats = null!;

    /// <summary>The column of what was won; it takes the middle when the feats do not stand beside it.</summary>
    [Bound] public Node normalType = null!;

    /// <summary>The texts of the great button and of the way home, which has its own button if the great one leads elsewhere.</summary>
    [Bound] public Label goOnText = null!, goHomeText = null!;
    [Bound] public Node btnHome = null!;

    /// <summary>In the trial the scores stand in place of the stars' goals.</summary>
    [Bound] public Node trialType = null!;

    [Bound] public Label beforeTopScore = null!, currentTopScore = null!;

    private bool _hurried;

    /// <summary>
    /// A tap beside the buttons, or Return and Escape before the buttons are there, only speed the page up: the player may still be
    /// drumming, or looking at the rewards.
    /// </summary>
    [Op] public void Hurry() => _hurried = true;

    /// <summary>Shows the next guard's bar as a whole; after the last, the level's own.</summary>
    [Op]
    public void SeeMore() => scroll.Centre(commonsGrid.Node.Children.FirstOrDefault(IsBelow) ?? CaptainObg);

    [Op] public void CloseDefeatPanel() => RoadHome.GoOn();

    [Op] public void GoHome() => RoadHome.GoHome();

    protected override void OnInit()
    {
        VictoryCamera.Begin(RoadHome.IsFeast ? InTheMiddle : BesideTheBox, hasRoom: RoadHome.IsFeast);
        if (LevelSelectModelVo.Instance.GetCurrentLevelDBNode() is { } level) Run(Present(level));
        else ShowButtons();
    }

    // The player may also have scrolled by hand.
    private bool IsBelow(Node bar) => normalType.FromWorld(bar.WorldPosition).Y < -BarInSight;

    private void ShowButtons()
    {
        var next = RoadHome.Next;
        goOnText.Text = next != null ? DisplayLanguage.Pick("下一关", "Next Level")
            : RoadHome.IsFeast ? DisplayLanguage.Pick("谢幕", "Curtain Call") : DisplayLanguage.Pick("继续", "Go On");
        goHomeText.Text = RoadHome.HomeText;
        btnHome.Shown = next != null || RoadHome.IsFeast;
        buttons.Shown = true;
    }

    private static MonsterRewardBar GetReward(LevelDBNode level)
    {
        var reward = BattleResultVo.Instance.ShownReward;
        var bar = MonsterRewardBar.Of(level, reward?.goodsMap ?? PVEManager.Instance.getEnterCopyInfo(level.id).BossDrop);
        var newcomers = VictoryAward.Newcomers.ConvertAll(row => row.id);
        bar.items.RemoveAll(item => newcomers.Contains(item.id));
        if (reward?.coin > 0) bar.items.Insert(0, new ItemInfo(GoodsID.Gold, reward.coin));
        return bar;
    }

    /// <summary>What the server has sent for a captain's guards that were still standing.</summary>
    private static List<MonsterRewardBar> FurtherBars(LevelDBNode level) => level.levelType != (int)LevelDBNode.LevelType.caption ? [] :
    [
        .. (LevelSelectModelVo.Instance.getAliveChildrenLevel(level.chapterId, level.id) ?? []).Select(guard => guard.levelNode!)
            .Select(guard => MonsterRewardBar.Of(guard, PVEManager.Instance.getEnterCopyInfo(guard.id).BossDrop))
            .Where(bar => bar.items.Count > 0).Select(bar => bar with { type = (int)LevelDBNode.LevelType.normal }),
    ];

    private void SetBar(List<MonsterRewardBar> rewardBars)
    {
        title2.Node.Shown = arror.Shown = scroll.Enabled = rewardBars.Count > 0;
        foreach (var data in rewardBars) data.items.ForEach(BattleRewardBar.Make(commonsGrid.Node, data).Add);
        commonsGrid.LayOut();
    }

    private void ShowScores(TrialLevelInfo trial)
    {
        foreach (var goal in goals) goal.Node.Parent!.Shown = false;
        trialType.Shown = true;
        (beforeTopScore.Text, currentTopScore.Text) = ($"{trial.lastIntegral}", $"{Math.Max(trial.lastIntegral, trial.CurrentIntegral)}");
    }

    private IEnumerator<Rest> Present(LevelDBNode level)
    {
        if (RoadHome.IsFeast) normalType.Position = Vector3.Zero;
        StarGoal.Show(goals, level, PVEManager.Instance.curFinishStarMap.ContainsKey);

        // The plates are as narrow as their texts allow, since the drummer's flag waves beside them.
        foreach (var goal in goals) goal.Node.Parent!.Get<Picture>()!.Width = GoalMargins + Math.Min(goal.goal.TextWidth, goal.goal.Width);
        if (TrialManager.Instance.InBattle is { } trial) ShowScores(trial);
        LevelTexts.ShowTitle(title1.titleLabel, level);
        title1.SetStyle(level.levelType);
        var reward = GetReward(level);
        var rewardBar = BattleRewardBar.Make(CaptainObg, reward);
        SetBar(FurtherBars(level));
        m_battleHero.SetData();
        m_soldiers.SetDate();
        yield return Rest.Real(BannerSeconds);

        foreach (var (star, sound) in stars.Zip(StarSounds).Take(goals.Count(goal => goal.Earned)))
        {
            star.Shown = true;
            BattleResultPanel.PlaySound(sound);
            yield return Beat(StarSeconds);
        }
        foreach (var item in reward.items)
        {
            rewardBar.Add(item);
            BattleResultPanel.PlaySound("coin", MusicSpaceType.clickStuffSoundClip);
            yield return Beat(RewardSeconds);
        }
        if (BattleResultVo.Instance.ShownReward is { IsRested: true })
            Tips.CreateTipsText(DisplayLanguage.Pick("歇过了，铜钱翻倍！", "Well rested: double coins!"));
        if (BattleResultVo.Instance.ShownReward is { IsBagFull: true }) Tips.CreateTipsText(BagVo.RestIsInTheMail);
        m_battleHero.Grow();
        m_soldiers.Grow();

        // The box is asked for after the reward, so on a slow line it comes later than this page.
        var (run, award, latest) = (PVEObjectsManager.Instance, VictoryModuleVo.Instance, Now.Real + BoxSeconds);
        yield return Rest.Until(() => !run.HasUnbrokenCombo || award.isHaveDate || Now.Real > latest);
        if (!RoadHome.IsFeast) yield return Rest.For(Run(feats.Present(Beat)));
        yield return Rest.Until(() => _hurried || m_battleHero.IsDone);
        if (m_battleHero.isUpData || BattleLevelUpPage.OpenedByTheWin.Any())
            DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_SHOW_RIZIZ);
        else m_battleHero.ShowWayToGo();
        ShowButtons();

        Rest Beat(float seconds) => _hurried ? Rest.Frame : Rest.Real(seconds);
    }
}
