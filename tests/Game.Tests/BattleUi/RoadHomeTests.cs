using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The way from the verdict of one fight to the first beat of the next.</summary>
public class RoadHomeTests : BattlePlayThrough
{
    private const int Boss = (int)LevelDBNode.LevelType.boss;

    private readonly HashSet<string> _told = [];

    protected override bool ShowsLevelUps => true;

    // With 24 first wins and 16 more.
    [Fact]
    public void TwoPressesLeadFromAWonFightIntoTheNextAndNothingIsToldTwice()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Bag.Add(Currency.Stamina, 200));
        EnterLevel(1001);
        foreach (var level in Enumerable.Range(1, 3).SelectMany(LevelSelectModelVo.LevelsOf))
        {
            WinAtOnce(level);
            if (ConfigManager.Instance.getLevelByDBNode(level)!.levelType == Boss) CelebrateAndTravel();
            else Press("Return");
            Until(() => Visible("btnStart"), 25, $"the line-up after {level}");
            Play(1);        // a key that was meant for a page which has just passed by itself starts nothing
            Press("Return");
            UntilTheFightBegins();
        }

        // A level won before leads back to where its fight began.
        LeaveLevel();
        OnServer(player => player.Bag.Add(Currency.Stamina, 200));
        foreach (var level in LevelSelectModelVo.LevelsOf(2).Concat(LevelSelectModelVo.LevelsOf(3)))
        {
            EnterLevel(level);
            WinAtOnce(level);
            Press("Return");
            UntilInTheCity();
            Assert.True(UIManager.Instance.isOnlyMainView, $"something lies over the city after {level}");
        }
        Assert.Empty(Errors);
    }

    [Theory, InlineData(2003, 12), InlineData(20001, 20)]
    public void AFightFromTheMapLeadsStraightToTheNextLineUpWhichClosesToTheMap(int first, int level)
    {
        NewRoleInTheWorld();
        OpenLevel(first);
        OnServer(player => (player.Profile.Level, player.Profile.City) = (level, Maps.CityOf(1)));
        ReturnToTheWorld();
        FightFromTheMap(first);
        for (var won = first; won < first + 3; won++)
        {
            WinAtOnce(won);
            Press("Return");
            Until(() => Visible("btnStart"), 10);
            if (won == first)
            {
                Press("Escape");                        // the city has yet to open
                UntilTheMapShows();
            }
            else Play(3);
            Press("Return");
            UntilTheFightBegins();
            Assert.Equal(won + 1, LevelSelectModelVo.Instance.getCurrentLevelId());
        }
        WinAtOnce(first + 3);
        Press("Escape");
        UntilTheMapShows();
        Assert.Null(UIManager.Instance.GetPanel(VictoryAward.Template));
        Assert.Empty(Errors);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AFightThatEndsAtTheLoginPageLeavesNoWayBackForTheNextPlayer(bool isAtTheLineUp)
    {
        NewRoleInTheWorld();
        FightFromTheMap();
        if (isAtTheLineUp)
        {
            WinAtOnce(1001);
            Press("Return");
            Until(() => Visible("btnStart"), 10);
            Play(3);
        }
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        Play(1);
        PressStart();
        UntilInTheCity();
        Assert.Null(LevelSelectPanel.Open);
        Assert.False(RoadHome.IsToTheMap);
    }

    [Fact]
    public void TheTownKeepsTheColoursOfItsLandAfterALevelOfAnother()
    {
        GrownRoleInTheWorld(11, wonThrough: 2002);
        MainModule.TravelTo(2);
        UntilInTheCity();
        Play(1);
        var colours = Colours();
        FightFromTheMap(1001);
        WinAtOnce(1001);
        Press("Escape");
        UntilTheMapShows();
        Press("Escape");
        Play(0.5f);
        Press("Escape");
        Play(1);
        Assert.Equal((colours, 2), (Colours(), LevelSelectModelVo.Instance.getCurChapterId()));

        Color Colours() => Stage.Root.Below<CitySeason>()[0].leaves.Color;
    }

    [Fact]
    public void AfterABossBeatenFromTheMapItOpensAtTheNextLand()
    {
        NewRoleInTheWorld();
        OpenLevel(1008);
        OnServer(player => player.Profile.Level = 10);
        ReturnToTheWorld();
        FightFromTheMap();
        LevelSelectModelVo.Instance.curPageType = LevelSelectModelVo.PageType.DetailPage;
        Play(0.5f);
        DecideForUs();
        for (var presses = 0; !Visible("m_pointsArea") && presses < 20; presses++)
        {
            Press("Return");
            Play(2.5f);
        }
        UntilTheMapShows();
        Assert.Equal(("竹海", 2001, false),
            (TextOf("m_chapterName"), LevelSelectModelVo.Instance.getCurrentLevelId(), Visible("m_descriptionTf")));
        DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_SELECT_MOVE);
        Play(0.5f);
        Assert.Equal(0, LevelSelectModelVo.Instance.targetLevelId);
        Assert.Empty(Errors);
    }

    [Theory, InlineData("Return"), InlineData("Escape")]
    public void NobodyMissesTheEndOfTheTaleAndItIsToldOnce(string key)
    {
        WinTheLastLevel();
        Shoot($"end-{key}-book", after: 5);
        Press(key);         // completes the book's text
        foreach (var page in new[] { TurninnVideo.Template, GoTapTap.ITEM_PATH })
        {
            Press(key);
            Until(() => Visible(page + "(Clone)"), what: page);
            Shoot($"end-{key}-{page}", after: 5);
        }
        for (var taps = key == "Escape" ? 1 : 4; taps > 0; taps--)
        {
            Play(1.5f);
            Assert.False(Visible("m_lit"));
            Press(key);
        }
        Shoot($"end-{key}-lamp", after: 3);
        Press(key);         // meant for the lamp
        Play(1);
        Assert.True(Visible(GoTapTap.ITEM_PATH + "(Clone)"));
        Play(4);
        Press(key);
        Until(() => Visible("btnContinue"), 15, "the result");
        Shoot($"end-{key}-result", after: 1);
        Press(key);
        Play(0.8f);
        Press(key);         // once too often
        Play(8);
        Shoot($"end-{key}-city");
        Assert.True(UIManager.Instance.isOnlyMainView);
        Assert.True(Visible("TownFeast@01(Clone)"));

        EnterLevel(8008);
        WinAtOnce(8008);
        Shoot($"end-{key}-again");
        Press(key);
        UntilInTheCity();
        Play(8);
        Assert.True(UIManager.Instance.isOnlyMainView);
        ReturnToTheWorld();
        Play(8);
        Assert.True(UIManager.Instance.isOnlyMainView);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoClosesTheGameAmidTheLastPagesGoesOnWithTheUnreadOne()
    {
        WinTheLastLevel();
        foreach (var page in new[] { TurningView.Template, TurninnVideo.Template, GoTapTap.ITEM_PATH })
        {
            Reboot();
            PressStart();
            Until(() => Visible(page + "(Clone)"), what: page);
            Assert.False(LoadingView.isShow, $"the loading page hides how it begins: {page}");
            Shoot($"back-{page}", after: 8);
            for (var presses = 0; Visible(page + "(Clone)") && presses < 10; presses++)
            {
                Press("Return");
                Play(1.5f);
            }
        }
        Assert.True(UIManager.Instance.isOnlyMainView);
        ReturnToTheWorld();
        Play(8);
        Assert.True(UIManager.Instance.isOnlyMainView);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoClosesTheGameBeforeALandsClosingStoryIsToldItTheNextTime()
    {
        NewRoleInTheWorld();
        OpenLevel(1008);
        OnServer(player => player.Profile.Level = 10);
        ReturnToTheWorld();
        EnterLevel(1008);
        WinAtOnce(1008);
        Reboot();
        PressStart();
        foreach (var page in new[] { TurningView.Template, TurninnVideo.Template })
        {
            Until(() => Visible(page + "(Clone)"), what: page);
            Shoot($"later-{page}", after: 8);
            for (var presses = 0; Visible(page + "(Clone)") && presses < 10; presses++)
            {
                Press("Return");
                Play(1.5f);
            }
        }
        ReturnToTheWorld();
        Play(8);
        Assert.False(Visible(TurningView.Template + "(Clone)"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoLosesTheLineAmidTheLastPagesIsToldNoStoryOverTheLoginPage()
    {
        WinTheLastLevel();
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        ReachLogin();
        Play(5);
        Assert.DoesNotContain([UIBaseType.TurnningView, UIBaseType.TurnningVideo, UIBaseType.BattleResult], UIManager.Instance.HasView);
    }

    [Fact]
    public void WhoGoesHomeFromAFeastHasSeenAllThatWasWon()
    {
        NewRoleInTheWorld();
        OpenLevel(7008);
        OnServer(player => player.Profile.Level = 62);
        ReturnToTheWorld();
        EnterLevel(7008);
        WinAtOnce(7008);
        Play(2);
        Shoot("feast");
        Assert.NotEmpty(VictoryAward.Treasures);
        Assert.Superset(VictoryAward.Treasures.Select(row => ExtensionManager.GetText(null, row.nameID)).ToHashSet(),
            Find("m_BattleWinerPage").Below<RewardCell>().Select(cell => cell.m_name.Text).ToHashSet());

        // The box has a page of its own, which the way home skips.
        (VictoryModuleVo.Instance.isHaveDate, VictoryModuleVo.Instance.BoxReward) = (true, [new(GoodsID.Diamond, 5)]);
        Press("Escape");
        Until(() => Stage.Root.Below<TipsGoodS>().Count > 0, 20);
        Assert.Equal([GoodsID.Diamond], Stage.Root.Below<TipsGoodS>()[0].m_objlistData.OfType<GoodsVO>().Select(goods => goods.goodsID));
        Assert.Empty(Errors);
    }

    private void WinTheLastLevel()
    {
        NewRoleInTheWorld();
        OpenLevel(8008);
        OnServer(player => player.Profile.Level = 74);
        ReturnToTheWorld();
        EnterLevel(8008);
        RoadHome.BeginOnTheMap();                       // from there, too, the way leads to the town
        Play(0.5f);
        DecideForUs();
        Until(() => Visible(TurningView.Template + "(Clone)"), 15, "the end of the tale");
    }

    private void FightFromTheMap(int? level = null)
    {
        if (level == null) Tap("btnChapterMap");
        else LevelSelectModelVo.Instance.OpenMap(level);
        Play(0.5f);
        DispatchMethod.dispatchEvent(CampaignEvents.UI_SHOWDETAILPANEL);
        Play(0.5f);
        Press("Return");
        UntilTheFightBegins();
    }

    private void UntilTheMapShows()
    {
        Until(() => Visible("m_pointsArea") && !LoadingView.isShow, 10);
        Play(0.5f);
    }

    private void WinAtOnce(int level)
    {
        Play(0.5f);
        DecideForUs();
        Until(() => Visible("btnContinue"), 15, $"the victory of {level}");
        if (Visible("m_levelPage"))
            Note(Find("m_levelPage").Below<BattleLevelUpReward2>().Select(row => row.m_desc.Text).Where(text => !text.Contains('+')));
        if (Visible("m_levelPage/m_level")) Note([TextOf("m_levelPage/m_level")]);
    }

    private void Note(IEnumerable<string> news) => Assert.All(news, line => Assert.True(_told.Add(line), $"told again: {line}"));

    /// <summary>
    /// The pages of the celebration pass by themselves, except for the land's last story. Then the player travels to the next land.
    /// </summary>
    private void CelebrateAndTravel()
    {
        Press("Return");
        Until(() => UIManager.Instance.HasView(UIBaseType.TurnningView), 30);
        Play(1);
        Press("Return");
        Press("Return");
        Until(() => SceneManager.curScene is MainSceneModel { isLoadFinish: true } && UIManager.Instance.isOnlyMainView
            && !LoadingView.isShow, 60);

        for (var presses = 0; !Visible("btnStart") && presses < 5; presses++)
        {
            Until(() => !LoadingView.isShow);
            Press("Return");
            Play(2.5f);
        }
    }

    private void Press(string key)
    {
        Stage.Press(key);
        Frame();
    }
}
