/*
 * Plays the campaign from the chapter map to the report of a fight, along with sweeps, star boxes,
 * the elite road and the idle chest. A test grows a role to a chosen level and last won level,
 * changes server records by OnServer where needed, and calls ReturnToTheWorld so that the client
 * sees them. OpenPoint and SetOut are the usual way from the city into a fight, and LeaveLevel
 * leads back. Setting Lateness delays the server's answers, which lets a test move on before they
 * arrive.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The chapter map and the idle reward, against the real server.</summary>
public class CampaignPlayTests : BattlePlayThrough
{
    private const int Gems = 8888, Coins = 9999;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    [Fact]
    public void TheMapClosesAlsoAfterAnotherLanguageWasChosen()
    {
        NewRoleInTheWorld();
        TapWhenShown("btnChapterMap");
        Play(0.5f);
        // The panels are reopened without a language being set; Escape must afterwards still find
        // the map and close it.
        UIManager.Instance.ReopenAll();
        Play(0.5f);
        Stage.Press("Escape");
        Play(0.5f);
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.levelSelectView));
    }

    [Fact]
    public void AWonLevelIsFoughtAgainFromTheMapWhichIsThereAgainAfterwards()
    {
        GrownRoleInTheWorld(6, wonThrough: 1002);
        OpenPoint(1);
        SetOut();
        Assert.True(FightOut("F F J"));
        UntilReported();
        LeaveLevel();
        Until(() => Visible("LevelPoint1"));
        Play(1);
        // A level has ten fights a day, and the one just won leaves 9. A fight that is given up
        // leaves all 10.
        Assert.Equal(9, Campaign.RecordOf(1001).FightsLeft);
        Stage.Press("Escape");
        Until(() => UIManager.Instance.isOnlyMainView);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFightFromTheMapStartsAgainByItsLineUpAndStillEndsOnTheMap()
    {
        GrownRoleInTheWorld(6, wonThrough: 1002);
        OpenPoint(1);
        SetOut();
        Play(2);
        Tap("pause");
        TapWhenShown("btnRestart");
        // Restarting passes through the line-up, so the fight begins only after btnStart. The
        // level must still be 1001 and not the next one to win.
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Assert.Equal(1001, Campaign.getCurrentLevelId());
        LeaveLevel();
        Until(() => Visible("LevelPoint1"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AfterTheLastLandTheLineUpFacesTheNextRoad()
    {
        GrownRoleInTheWorld(75, wonThrough: 8008);
        OnServer(player => player.Profile.City = 140);
        ReturnToTheWorld();
        TapWhenShown("Lineup");
        Until(() => Visible("btnStart"));
        // With 8008 won, the line-up turns to the first level of the elite road. Escape must undo
        // this, so that the city is again in chapter 8.
        Assert.Equal(20001, Campaign.getCurrentLevelId());
        Play(0.5f);
        Stage.Press("Escape");
        Play(1);
        Assert.True(UIManager.Instance.isOnlyMainView);
        Assert.Equal(8, Campaign.getCurChapterId());
        Assert.Empty(Errors);
    }

    [Fact]
    public void AHarderRoadKeepsUpWithThePlayerAndPaysWhatItsPageSays()
    {
        GrownRoleInTheWorld(75, wonThrough: 8008);
        TapWhenShown("Lineup");
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        // The foes take the player's level, 75.
        Assert.All(Fight.enemys, foe => Assert.Equal(75, foe.mEntity!.getLevel()));
        var (row, gold) = (ConfigManager.Instance.getLevelByDBNode(20001)!, RoleManager.Instance.GetGold());
        // At level 75 this row pays three to five times its listed coins, while row 1008 pays just
        // what it lists.
        Assert.InRange(LevelTexts.Reward(row, row.firstCoin), 3 * row.firstCoin, 5 * row.firstCoin);
        var plain = ConfigManager.Instance.getLevelByDBNode(1008)!;
        Assert.Equal(plain.firstCoin, LevelTexts.Reward(plain, plain.firstCoin));
        // A lookup is used because the same goods may be listed twice; the counts under one key
        // are added up when the bag is compared.
        var promised = CommonTool.getSplitByKeyValueList(row.lateDrop, "|", ",")
            .ToLookup(drop => int.Parse(drop.key), drop => int.Parse(drop.value));
        // What the player owns is read before the verdict, so that the difference afterwards is
        // the reward alone.
        var owned = Read(player => promised.ToDictionary(goods => goods.Key, goods => player.Bag.Count(goods.Key)));
        DecideForUs();
        UntilReported();
        Assert.Equal(gold + LevelTexts.Reward(row, row.firstCoin), RoleManager.Instance.GetGold());
        Assert.All(promised.Where(goods => goods.Key != Gems),
            goods => Assert.Equal(owned[goods.Key] + goods.Sum(), Read(player => player.Bag.Count(goods.Key))));
    }

    [Fact]
    public void TheAdviceOfADefeatOpensOverTheMapAndTheFightsSpeedIsForgotten()
    {
        GrownRoleInTheWorld(20, wonThrough: 2002);
        LocalDateManager.SetIntById("FightScale", 3);
        OpenPoint(1);
        SetOut();
        Play(0.1f);
        AudioManager.Instance.PlaySound(AudioType.Sound_Skill, "combat_victory_01_001");
        Assert.Equal(3, Find("Sound_Skill_0").Get<Speaker>()!.Group!.Pitch);
        // The test claims the verdict itself before it shows the defeat, so nothing else can
        // decide this fight.
        Assert.True(PVEManager.Instance.ClaimVerdict());
        PVEManager.Instance.PopUpFailure();
        Until(() => Visible("btnPartners"));
        Play(0.5f);
        Assert.Equal("回地图", TextOf("btnLeave/text"));
        Tap("btnPartners");
        Until(() => UIManager.Instance.HasView(UIBaseType.SoulMasterView));
        Play(1);
        // The same speaker had pitch 3 in the fight; back in the city its group must play at 1
        // again.
        Assert.Equal(1, Find("Sound_Skill_0").Get<Speaker>()!.Group!.Pitch);
        Stage.Press("Escape");
        Play(0.5f);
        Assert.True(Visible("LevelPoint1"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ARewardThatTheBagHasNoRoomForIsSaidToBeInTheMail()
    {
        GrownRoleInTheWorld(3, wonThrough: 1001);
        OnServer(player =>
        {
            var sword = Lantern.Server.Gain.Listed(player.Realm.Tables.Row("levels", 1002)!, "server_firstReward")[0];
            while (player.Bag.HasRoomFor([sword])) player.Bag.Add([sword]);
        });
        EnterLevel(1002);
        Play(3);
        DecideForUs();
        UntilToast("信箱");
    }

    [Fact]
    public void AFightThatIsGivenUpIsNotCounted()
    {
        GrownRoleInTheWorld(6, wonThrough: 1002);
        OpenPoint(2);
        SetOut();
        LeaveLevel();
        Assert.Equal(10, Campaign.RecordOf(1002).FightsLeft);
    }

    [Fact]
    public void StarsOpenBoxesOnceAndLetALevelBeSwept()
    {
        GrownRoleInTheWorld(3, wonThrough: 1003, (Sweeps.Ticket, 10));
        GiveAllStars(1001, 1002);
        var gems = Owned(Gems);
        OpenPoint(1);
        var stamina = RoleManager.Instance.GetPower();
        // The sweep raises the player from 3 to 6. This listener fails the test if the separate
        // event for a new level is sent as well as the window.
        DispatchMethod.registerEvent(SoulMasterEvents.CC_LEVEL_UP, _ => Assert.Fail("the new levels are told twice"));
        Tap("btnSweepTen");
        Until(() => Visible("LevelUpView@01(Clone)"));
        Assert.Equal((0, 0, 6), (Owned(Sweeps.Ticket), Campaign.RecordOf(1001).FightsLeft, RoleManager.Instance.GetLevel()));
        // Ten runs cost 6 stamina each and three new levels give back 5 each, so 60 - 15 = 45 are
        // gone.
        Assert.Equal(stamina - 10 * 6 + 3 * 5, RoleManager.Instance.GetPower());
        Play(0.5f);
        Tap("LevelUpView@01(Clone)");
        Play(0.2f);
        CloseWindow(Find(LevelSelectSweepEnd.ITEM_PATH + "(Clone)"));
        Play(0.2f);
        CloseWindow(Find(LevelDetailPage.ITEM_PATH + "(Clone)"));
        TapWhenShown("box1");
        TapWhenShown("btnClaim");
        Until(() => Visible("m_haveGetedSp"));

        ReturnToTheWorld();
        // After coming back the client has only what the server stored, so the opened box and the
        // used fights must both have been saved. The client counts boxes from 0, the request below
        // from 1.
        Assert.Equal((true, 0), (Campaign.CheckBoxRewardGeted(1, 0), Campaign.RecordOf(1001).FightsLeft));
        (string Request, int First, int Second, string Tip)[] refused =
        [
            (CampaignEvents.CS_GetSpecialReward, 1, 1, "已经开过"), (CampaignEvents.CS_GetSpecialReward, 1, 3, "星星还不够"),
            (CampaignEvents.CS_Progress, 1004, 1, "先赢下这一关"), (CampaignEvents.CS_Progress, 1001, 8, "场次用完"),
            (CampaignEvents.CS_Progress, 1002, 1, "扫荡票不够"),
        ];
        // Each request breaks one rule: box 1 is open, box 3 needs more stars, 1004 is not won,
        // 1001 has no fights left, and the ten tickets for 1002 are spent.
        foreach (var (request, first, second, tip) in refused)
        {
            RoleManager.Request(request, first, second);
            UntilToast(tip);
        }
        // Only the first opening paid its 30 gems; the refused requests added none.
        Assert.Equal(gems + 30, Owned(Gems));
    }

    [Fact]
    public void ASweepWhoseAnswerComesLateCountsForItsOwnLevel()
    {
        GrownRoleInTheWorld(20, wonThrough: 1003, (Sweeps.Ticket, 10));
        OpenPoint(1);
        // The answer takes 0.7 seconds, while the player is on the next level's page after about
        // 0.2. The sweep must be counted for 1001, and the page of 1002 must offer no further one.
        Lateness = 0.7f;
        Tap("btnSweepOne");
        Stage.Press("Escape");
        Play(0.2f);
        Tap("LevelPoint2");
        Until(() => Visible("ExtraSweepItem@01(Clone)"));
        Play(1);
        Assert.Equal((9, 10, false),
            (Campaign.RecordOf(1001).FightsLeft, Campaign.RecordOf(1002).FightsLeft, Visible("btnSweepAgain")));
    }

    [Fact]
    public void FightsThatAreBoughtLateFillUpOnlyTheirOwnLevel()
    {
        GrownRoleInTheWorld(20, wonThrough: 1003, (Gems, 100));
        OnServer(player =>
        {
            // Ten fights with today's day leave none; a record of another day would not count as
            // used up.
            foreach (var record in player.State<CampaignState>().Levels.Values) (record.Fights, record.Day) = (10, player.Realm.Today);
        });
        ReturnToTheWorld();
        OpenPoint(1);
        Tap("btnFight");
        Play(1);
        Lateness = 0.7f;
        // Return agrees to buy and the two Escapes go back to the map. That takes 0.3 seconds, so
        // LevelPoint2 is open before the answer comes. Only 1001 may then have ten fights again.
        foreach (var key in new[] { "Return", "Escape", "Escape" })
        {
            Stage.Press(key);
            Play(0.1f);
        }
        Tap("LevelPoint2");
        Play(1);
        Assert.Equal((10, 0), (Campaign.RecordOf(1001).FightsLeft, Campaign.RecordOf(1002).FightsLeft));
    }

    [Theory]
    [InlineData(1002, 1, 1, 1)]
    [InlineData(20002, 0.8f, 0.92f, 1)]
    [InlineData(30002, 0.86f, 0.66f, 1)]
    public void FoesStandInTheLightOfTheirRoad(int level, float red, float green, float blue)
    {
        GrownRoleInTheWorld(60, wonThrough: 8001);
        OpenLevel(level);
        EnterLevel(level);
        Play(1);
        // Roles of the player's own side are left out, since only monsters are coloured by the
        // road.
        var foes = Stage.Root.Below<Role>().FindAll(role => role.mEntity is MonsterEntity);
        Assert.NotEmpty(foes);
        Assert.All(foes, foe => Assert.Equal(new Color(red, green, blue), foe.animator!.Look.Color));
    }

    [Fact]
    public void TheEliteRoadOpensWithItsGateAndLeavesTheCityItsOwnChapter()
    {
        GrownRoleInTheWorld(30, wonThrough: 1005);
        // With 1005 won the gate is closed, so the server must refuse a request that the map
        // itself would not offer. Being still in the main scene proves it.
        RoleManager.Request(BattleUiEvents.CS_EnterCopy, 20001, 1001);
        Settle();
        Assert.IsType<MainSceneModel>(SceneManager.curScene);

        OnServer(player => player.Grow(30, 1006));
        ReturnToTheWorld();
        TapWhenShown("btnChapterMap");
        TapWhenShown("Elite");
        Play(1);
        Stage.Press("Escape");
        Play(0.2f);
        // Looking at the elite road and leaving it must not move the city away from chapter 1.
        Assert.Equal(1, Campaign.getCurChapterId());

        TapWhenShown("btnChapterMap");
        TapWhenShown("Elite");
        Play(1);
        Tap("LevelPoint1");
        TapWhenShown("btnLineUp");
        Until(() => Visible("btnStart"));
        Play(0.5f);
        Stage.Press("Escape");
        // Escape closes only the line-up. The level's page is still behind it, which is why SetOut
        // can tap btnFight without opening the map.
        SetOut();
        DecideForUs();
        UntilReported();
        LeaveLevel();
        Until(() => Visible("LevelPoint2"));
        Assert.Equal((1001, 20001, true), (Campaign.getCurChapterId(), Campaign.maxElitistLevelId, Campaign.CheckLevelOpen(20002)));
    }

    [Fact]
    public void TheEliteWakesOnlyAfterItsLastCaptainHasLeftTheProgressRow()
    {
        GrownRoleInTheWorld(6, wonThrough: 1004);
        Play(1);
        var progress = MapView.MainButtons!.cs_LevelProgress!;
        // Four of eight levels are won, so the bar stands at a half and the elite sleeps.
        Assert.Equal((EliteState.Unactivated, 0.5f), (progress.EliteItems[0]._beforeState, MathF.Round(progress.m_Progress.Value, 2)));
        Assert.DoesNotContain("captain_death_01_001", Sounds);
        Campaign.SetMaxLevelId(1, 1005);
        Play(0.6f);
        // After 0.6 seconds the captain is being struck while the elite has not moved. Only the
        // next 1.5 seconds wake it and bring the bar to 5 / 8.
        Assert.Equal((CaptainState.Hack, EliteState.Unactivated),
            (progress.CaptainItems[1]._beforeState, progress.EliteItems[0]._beforeState));
        Play(1.5f);
        Assert.Equal((EliteState.Activated, 5 / 8f), (progress.EliteItems[0]._beforeState, progress.m_Progress.Value));
        Assert.Single(Sounds, "captain_death_01_001");
    }

    [Fact]
    public void AnEliteWhoIsBeatenBeforeAnybodySawItWakeHasGoneAllTheSame()
    {
        GrownRoleInTheWorld(6, wonThrough: 1004);
        Play(1);
        foreach (var won in new[] { 1005, 1006 })
        {
            // The second win comes after 0.2 seconds, before the elite has had time to wake for
            // the first. The row must catch up and end with the elite dead.
            Campaign.SetMaxLevelId(1, won);
            Play(0.2f);
        }
        Play(4);
        Assert.Equal(EliteState.Die, MapView.MainButtons!.cs_LevelProgress!.EliteItems[0]._beforeState);
    }

    [Fact]
    public void TheOverviewTravelsOnAndBack()
    {
        GrownRoleInTheWorld(10, wonThrough: 1008);
        foreach (var chapter in new[] { 2, 1 })
        {
            UIManager.Instance.OpenPanel(UIConfig.MiniMap);
            Play(0.2f);
            Tap(Find($"ChapterItem{chapter}/m_ChapterLabel"));
            TapWhenShown("m_EnterButton");
            // The map's number is the start number plus the chapter, which shows that the city
            // itself has changed and not only the panel.
            Until(() => SceneManager.curScene?.getMapID() == MainSceneModel.startMapID + chapter);
            UntilInTheCity();
        }
    }

    [Fact]
    public void TheChestPaysItsHoursOnceAndKeepsWhatIsShortOfAPiece()
    {
        GrownRoleInTheWorld(6, wonThrough: 1005, (Gems, 50));
        var (books, coins, gems) = (Owned(SampleBag.Book), Owned(Coins), Owned(Gems));
        // Each pair is the hours added and the books gained in all. 2.5 hours give 2 and keep half
        // an hour; 0.6 more make 1.1, so 3; 30 hours count as 10, so 13.
        foreach (var (hours, gained) in new[] { (2.5, 2), (0.6, 3), (30, 13) })
        {
            OnServer(player => player.State<IdleState>().Since -= (long)(hours * 3600));
            TapWhenShown("btnAdventure");
            TapWhenShown("btnGetReward");
            Until(() => BagReceive.IsBusy);
            Assert.Equal(books + gained, Owned(SampleBag.Book));
            // A second request straight after the first must pay nothing, or the next round would
            // count too many books.
            RoleManager.Request(CampaignEvents.CS_ADVENTURE_GET_REWARD);
            ReturnToTheWorld();
        }
        // The counted hours are 2.5 + 0.6 + 10 = 13.1 at 720 coins. The upper bound leaves room
        // for the time that passes during the test.
        Assert.InRange(Owned(Coins) - coins, 13.1 * 720, 13.2 * 720);
        Assert.Empty(AdventureVo.Instance.adventureRewards);

        TapWhenShown("btnAdventure");
        TapWhenShown("btnQuickAdventure");
        TapWhenShown("btnFreeGetReward");
        Until(() => BagReceive.IsBusy);
        // The free use gives 2 books, which makes 15. Three more are asked for, but two uses are
        // left and cost 50 and 100 gems, so the second needs 150 at the start.
        for (var use = 0; use < 3; use++) RoleManager.Request(CampaignEvents.CS_ADVENTURE_QUICK_GET_REWARD);
        ReturnToTheWorld();
        var paid = gems >= 150 ? 2 : 1;
        Assert.Equal((books + 15 + 2 * paid, 2 - paid), (Owned(SampleBag.Book), AdventureVo.Instance.quickRewardRemain));
    }

    private static int Owned(int item) => BagVo.Instance.GetGoodsNum(item);

    private void GiveAllStars(params int[] levels)
    {
        // Every star condition of a level is entered as met, under the kinds that its own row
        // names, so each level has its full stars.
        var stars =
            levels.ToDictionary(id => id, id => new LevelData(id).levelNode!.ResolveStar().Keys.ToDictionary(kind => kind, _ => 1.0));
        OnServer(player =>
        {
            foreach (var id in levels) player.State<CampaignState>().Levels[id].Stars = stars[id];
        });
        ReturnToTheWorld();
    }

    /// <summary>
    /// Leaves the level's page open over the map. The point is tapped by its place in the chapter
    /// that the map shows, not by a level's id.
    /// </summary>
    private void OpenPoint(int number)
    {
        TapWhenShown("btnChapterMap");
        Play(1);
        Tap($"LevelPoint{number}");
        Play(0.3f);
    }

    /// <summary>
    /// Goes from an open level page into the running fight. The pages between differ from level to
    /// level, so each is tapped only if it is there, with a short wait before the look. At the end
    /// the map must be closed.
    /// </summary>
    private void SetOut()
    {
        TapWhenShown("btnFight");
        Play(0.3f);
        if (Visible("m_confirm")) Tap("m_confirm");
        Play(0.3f);
        if (Visible("btnSkip")) Tap("btnSkip");
        Play(0.1f);
        // On a picture book's last page, the first tap writes the text out.
        for (var tap = 0; tap < 2 && Visible("m_enterFight"); tap++)
        {
            Tap("m_enterFight");
            Play(0.1f);
        }
        if (QuestionAnsweringPanel.Instance.Alive()) TapWhenShown("m_TopTf");
        UntilTheFightBegins();
        Assert.Null(LevelSelectPanel.Open);
    }
}
