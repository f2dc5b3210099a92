/*
 * Shows the screens around the chapter map without a real server: the map, a level's page, the
 * sweep's result, star boxes, the small map and an older level list. SampleCampaign gives most of
 * them their player, and its Push writes a chapter's record in the form that
 * LevelSelectModelVo.SaveChapter reads. Each scene prepares data and opens its screen in Open or
 * OpenScreen, and its tests start from there. The campaign store is shared by the scenes, so data
 * has to be set before the screen that reads it is shown.
 */
namespace Lantern.Game.Tests;

/// <summary>A player without a server who has cleared the first land and half of the second.</summary>
public static class SampleCampaign
{
    /// <summary>
    /// Logs in at level 14 and creates the modules before any record is pushed. Four levels of the
    /// second land are won, with 3 + 2 + 3 + 1 = 9 stars, so 2005 is next.
    /// </summary>
    public static void Begin()
    {
        new TestWorld().Login((PropIDType.ROLE_LEVEL, 14), (PropIDType.PLAYER_POWER, 64), (PropIDType.PLAYER_MONEY, 120));
        AppConfig.Instance.isPublish = true;
        _ = (new BagModule(), new RedPointManager(), new LevelSelectModule());
        SampleBag.Put(Sweeps.Ticket, 4);
        Push(1, 3, 3, 2, 3, 1, 3, 2, 3);
        Push(2, 3, 2, 3, 1, 0, 0, 0, 0);
    }

    public static void WinLands(int count)
    {
        for (var land = 1; land <= count; land++) Push(land, 3, 3, 3, 3, 3, 3, 3, 3);
    }

    /// <summary>
    /// Pairs the chapter's levels in order with the star counts; surplus entries on either side are
    /// dropped. A count above 0 also means won. At least one count must be above 0, because Last
    /// throws when no level is won.
    /// </summary>
    public static void Push(int chapter, params int[] stars)
    {
        var levels = LevelSelectModelVo.LevelsOf(chapter).Zip(stars, KeyValuePair.Create).ToList();
        var records = new TableText();
        foreach (var (id, count) in levels)
        {
            // The level's own star list is cut to the first count entries, so the record names
            // conditions that the level really has.
            var earned = new LevelData(id).levelNode!.star.Split(',').Take(count);
            records[id] = new TableText { [1] = count > 0 ? string.Join(',', earned) : "0", [4] = count > 0 };
        }
        var highest = levels.Last(level => level.Value > 0).Key;
        LevelSelectModelVo.Instance.SaveChapter(
            $"{new TableText { [1] = new TableText { [1] = 1 }, [6] = records, [2] = chapter, [3] = highest }}");
    }
}

public class ChapterMapScene : TestScene
{
    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    protected override void Open()
    {
        SampleCampaign.Begin();
        DispatchMethod.dispatchEvent(CoreEvents.LEVEL_SELECT_ADD);
        Play(1);
    }

    [Fact]
    public void ItOpensAtTheNextLevelAndOnlyOpenPointsLeadOn()
    {
        Assert.Equal(("竹海", "9/24"), (TextOf("m_chapterName"), TextOf("m_total")));
        // Point 6 lies behind the unwon 2005, so tapping it opens nothing. Point 5 can be fought
        // but not swept, since it was never won.
        Tap("LevelPoint6");
        Play(0.1f);
        Assert.False(Visible("btnFight"));
        Tap("LevelPoint5");
        Play(0.1f);
        Assert.Equal(2005, Campaign.getCurrentLevelId());
        Assert.True(Visible("btnFight") && !Visible("btnSweepOne"));
    }

    [Fact]
    public void ANewLandIsNewsOnceThePlayerHasGrownForIt()
    {
        SampleCampaign.Push(2, 3, 2, 3, 1, 3, 3, 3, 3);
        // The whole second land is won, but level 14 is too low for the third. Raising the level
        // makes it news, and the first win there ends that.
        Assert.Null(Campaign.NewLand);
        RoleManager.Instance.entity!.setProperty(PropIDType.ROLE_LEVEL, ConfigManager.Instance.GetChapterDBNode(3)!.limitLevel);
        Assert.Equal(3, Campaign.NewLand?.id);
        SampleCampaign.Push(3, 1, 0, 0, 0, 0, 0, 0, 0);
        Assert.Null(Campaign.NewLand);
    }

    [Fact]
    public void ArrowsAndSwipesReachEveryLandAndARoadNeverLeadsFurtherThanThePlayerHasCome()
    {
        // The swipe leads from the second land back to the first, where no arrow points further
        // left. Each turn of the map gets 0.6 seconds to finish before the next tap.
        Stage.Drag(new Vector2(300, 450), new Vector2(300, 0));
        Play(0.6f);
        Assert.Equal((1, false), (Campaign.getCurChapterId(), Visible("m_leftBtn")));
        for (var chapter = 2; chapter <= 8; chapter++)
        {
            Tap("m_rightBtn");
            Play(0.6f);
            Assert.Equal((chapter, chapter > 2), (Campaign.getCurChapterId(), Visible("m_fog")));
        }
        Assert.False(Visible("m_rightBtn"));
        // The Hell road is not open to this player, so the chapter stays 8. The elite road is open
        // and leads to the chapter the player has reached, not to the one beside land 8.
        Tap("Hell");
        Assert.Equal(8, Campaign.getCurChapterId());
        Tap("Elite");
        Assert.Equal(1001, Campaign.getCurChapterId());

        // When the city behind the map travels on, the map follows.
        Campaign.setCurChapterId(2);
        Play(0.1f);
        Assert.Contains("2", LevelSelectPanel.Open!.m_chapterNumber.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoeverStandsOnADrumOpensItsLevelAndHidesNoOtherDrum()
    {
        foreach (var way in new[] { "m_rightBtn", "m_leftBtn" })
        {
            Tap(way);
            Play(0.6f);
            var points = Stage.Root.Below<LevelPoint>();
            // The topmost node at a point's own position must belong to that point; if a
            // neighbour's foe stood over it, a tap would open the wrong level.
            Assert.All(points, point => Assert.True(Stage.Under(Stage.ScreenPoint(point.Node))!.IsWithin(point.Node)));
            var foes = points.Where(point => point.m_stand.Shown).Select(point => point.m_foe.Node).ToList();
            Assert.NotEmpty(foes);
            Assert.All(foes, foe => Assert.Equal(foe, Stage.Under(Stage.ScreenPoint(foe))));
        }
        Tap(Find("LevelPoint5").Need<LevelPoint>().m_foe.Node);
        Play(0.1f);
        Assert.True(Visible("btnFight"));
    }

    [Fact]
    public void TheEncoreIsTheFirstLandsAlone()
    {
        // The map opens on the second land, where the button is hidden. From the first it leads to
        // road 101, and the right arrow there goes on to land 2 and not to 102.
        Assert.False(Visible("m_player"));
        Tap("m_leftBtn");
        Play(0.6f);
        Tap("m_player");
        Assert.Equal((101, "1"), (Campaign.getCurChapterId(), TextOf("LevelPoint1")[^1..]));
        Tap("m_rightBtn");
        Assert.Equal(2, Campaign.getCurChapterId());
    }
}

public class LevelDetailScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        ModulesManager.Instance.CommonOpenView(14, 1004);
        Play(1);
    }

    /// <summary>
    /// The page asks for all fights that are left or for none. With 4 tickets, 6 used fights leave
    /// 4 runs and 8 leave 2, but 0 used would need ten tickets and sends nothing. The second tap
    /// must not send a second request.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(6, 4)]
    [InlineData(8, 2)]
    [InlineData(10, 0)]
    public void ASweepAsksForWhatFightsAndTicketsAllow(int used, int runs)
    {
        LevelSelectModelVo.Instance.RecordOf(1004).levelCount = used;
        Tap("btnSweepTen");
        Tap("btnSweepTen");
        Assert.Equal(runs == 0 ? [] : [runs], Sent("CS_Progress").Select(request => request.Values[^1]));
    }

    [Fact]
    public void FoesWhoKeepUpRiseWithThePlayerWhileThePageIsOpen()
    {
        var page = Find("LevelDetailPanel@01(Clone)").Get<LevelDetailPage>()!;
        page.curLevelNode.keepsUp = 1;
        RoleManager.Instance.entity!.setProperty(PropIDType.ROLE_LEVEL, 41);
        // The page is already open, so it has to hear of the new level by this event.
        DispatchMethod.dispatchEvent(PropIDType.ROLE_LEVEL);
        Assert.Contains("41", page.m_foeLevel.Text);
    }

    // Lands whose harder levels each have something new.
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    public void EveryLevelOfALandsHarderRoadsSaysInAShortLineOfItsOwnWhatIsNew(int land)
    {
        // Land 1 gives roads 1, 101, 1001, 2001 and 3001. Grouping by id % 100 then sets side by
        // side the levels that have the same place on each road.
        int[] roads = [land, 100 + land, 1000 + land, 2000 + land, 3000 + land];
        var page = Find("LevelDetailPanel@01(Clone)").Get<LevelDetailPage>()!;
        var strip = TestTemplates.Add("Strip", "<use template=\"Lesson@01\"><StageNotes/></use>");
        // The same line has to fit in two labels, the page's description and the strip in the
        // lesson template, and in both languages.
        Label[] labels = [page.m_descriptionTf, Content.Make(strip, page.Node)!.Below<Label>().Single()];
        foreach (var english in new[] { false, true })
        {
            Content.English = english;
            foreach (var levels in roads.SelectMany(LevelSelectModelVo.LevelsOf).GroupBy(id => id % 100))
            {
                var lines = levels.Select(id => ConfigManager.Instance.getLevelByDBNode(id)!)
                    .Select(level => page.GetText(CommonTool.ToInt32(level.endDescription))).ToList();
                foreach (var (label, line) in labels.SelectMany(label => lines.Select(line => (label, line))))
                {
                    label.Text = line;
                    // The result is thrown away; the width is read so that the new text is
                    // measured before IsCut is asked.
                    _ = label.TextWidth;
                    Assert.False(label.Fitting.IsCut, line);
                }
                // Distinct drops repeats, so the lists are equal only if no two roads use the same
                // line at this place.
                Assert.Equal(lines.Distinct(), lines);
            }
        }
    }
}

public class LimitedLevelScene : ArmyScene
{
    protected override void OpenScreen()
    {
        LevelSelectModelVo.Instance.setCurChapterId(7);
        LevelSelectModelVo.Instance.setCurLevelId(7004);
        // The limit is written into the row before the page is shown, because the page builds its
        // closed places while it opens.
        LevelSelectModelVo.Instance.GetCurrentLevelDBNode()!.limitTeam = "2,12,10003";
        Show(LevelDetailPage.ITEM_PATH);
    }

    [Fact]
    public void ClosedPlacesStandBesideTheLineUp()
    {
        var page = Find("LevelDetailPanel@01(Clone)").Get<LevelDetailPage>()!;
        Assert.Equal(2, page.m_UILimitPeople.Node.Children.Count);
        Assert.Equal([LimitProfession.defense, LimitProfession.defense],
            page.m_limits.Below<LevelLimitItem>().Select(item => item.m_LimitProfessin));
        Assert.Equal(BattleQueueVo.Instance.GetQueueLimit().Levels.Count, page.m_UIGridBattleLimit.Node.Children.Count);
    }
}

/// <summary>
/// A level whose army is lent: the page shows the guests in place of the player's own line-up,
/// offers no button to change it and lists no level limits.
/// </summary>
public class LentLevelScene : ArmyScene
{
    protected override void OpenScreen()
    {
        LevelSelectModelVo.Instance.setCurChapterId(4);
        LevelSelectModelVo.Instance.setCurLevelId(4007);
        Show(LevelDetailPage.ITEM_PATH);
    }

    [Fact]
    public void TheGuestsStandThereWithoutAWayToChangeThem()
    {
        var page = Find("LevelDetailPanel@01(Clone)").Get<LevelDetailPage>()!;
        var shown = page.m_UIGridBattleQueues.Node.Below<LineUpCard>().Select(card => card.CardVo.iconID);
        // The cards lie in the node in the reverse of the order expected here, hence Reverse.
        Assert.Equal([Shield, 3043, Aunt, 1001], shown.Reverse());
        Assert.Equal((false, 0), (page.btnLineUp.Shown, page.m_UIGridBattleLimit.Node.Children.Count));
    }
}

public class SweepResultScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        SampleBag.Put(Sweeps.Ticket, Sweeps.raidnum);
        var campaign = LevelSelectModelVo.Instance;
        (campaign.levelBeforeSweep, campaign.sweptLevelId) = (14, campaign.getCurrentLevelId());
        // Five equal runs, each with one bun as an extra. The last row must add them up to a
        // single icon with 5. The four seconds after Show let the rows appear.
        var run = $"{{common={{[{SampleBag.Silk}]=1}},extra={{[{SampleBag.Bun}]=1}},exp=60,coin=120}}";
        Show(LevelSelectSweepEnd.ITEM_PATH, $"{{{string.Join(',', Enumerable.Repeat(run, 5))}}}");
        Play(4);
    }

    [Fact]
    public void TheLastRowAddsUpTheExtrasAndCanBeReached()
    {
        Assert.Equal(5, Find("ExtraSweepItem@01(Clone)").Below<ItemIcon>().Single().goodsVo!.goodsNum);
        Tap("btnSweepAgain");
        Assert.Single(Sent("CS_Progress"));
    }
}

/// <summary>
/// Opens the boxes of the first land, whose record holds 3+3+2+3+1+3+2+3 = 20 of 24 stars and an
/// entry for the first box.
/// </summary>
public class StarBoxScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        Show(LevelSelectStarReward.ITEM_PATH, 1);
    }
}

public class MiniMapScene : TestScene
{
    protected override void Open()
    {
        SampleCampaign.Begin();
        Show(UIConfig.MiniMap);
    }
}

public class OlderLevelListScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        // This is set before LevelModel is made, since the list decides from it which levels are
        // open and which boss enters late.
        ZGameClass.LastOpenLevel = 4;
        EntityData.creat();
        _ = new LevelModel();
        Play(0.1f);
    }

    [Fact]
    public void ABossEntersLateWhereHisLevelHasJustOpenedAndDancesWhileItIsChosen()
    {
        var (first, second) = (Stage.Root.Below<MonsterDance>()[0], Stage.Root.Below<MonsterDance>()[1]);
        // The first boss is hidden at the start and visible a second later, but his animator runs
        // only while his node is selected. The second boss stays hidden throughout.
        Assert.False(first.animator.Node.Shown);
        Play(1);
        Assert.True(first.animator is { Node.Shown: true, Enabled: false });
        Pointer.Selected = first.Node;
        Assert.True(first.animator.Enabled);
        Pointer.Selected = null;
        Assert.False(first.animator.Enabled || second.animator.Node.Shown);
    }

    /// <summary>
    /// The highest open level is 4. Level 0 can be entered with no hero, level 1 not; with one hero
    /// level 4 can be entered and level 5 is still closed.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 1, false)]
    [InlineData(1, 4, true)]
    [InlineData(1, 5, false)]
    public void ALevelNeedsToBeOpenAndAllButTheFirstAHero(int heroes, int level, bool isEntered)
    {
        var (view, entered) = (Stage.Root.Below<LevelView>().Single(), TestWorld.Listen(CampaignEvents.LEVEL_ENTER_MODEL_ADD));
        view.playernum = heroes;
        Tap(view.list_bnt[level].Node);
        Assert.Equal(isEntered, entered.Count == 1);
    }

    [Fact]
    public void TheOpeningEndsOnceWhetherSkippedOrNot()
    {
        var ended = TestWorld.Listen(CampaignEvents.BEGIN_ANIM_VIEW_REMOVE);
        _ = new BeginAnimModel();
        Play(1);
        Tap("NextBtn");
        // The first opening is skipped after a second. The 30 seconds cover its full length, so a
        // timer left running would report a second end. The next one runs out untouched and adds
        // exactly one.
        Play(30);
        Assert.Single(ended);
        _ = new BeginAnimModel();
        Play(31);
        Assert.Equal(2, ended.Count);
    }
}
