using static Lantern.Game.BattleUi.BattleResultModule;

namespace Lantern.Game.Tests;

public class VictoryScene : ArmyScene
{
    protected virtual int Experience => 240;

    [Fact]
    public void ADrummingHandOnlyHurriesTheRewards()
    {
        var heard = TestWorld.Listen(BattleUiEvents.CC_StopFight);
        Tap("m_BattleWinerPage");
        Assert.Empty(heard);

        Play(2.5f);
        Assert.Equal(2, Find("m_BattleWinerPage").Below<Picture>().Count(picture => picture.Node.Parent!.Name == "stars"));
        Assert.Equal((Experience > 240, Experience <= 240), (Visible("m_levelPage"), Visible("wayToGo")));

        // A new unit is not listed among the items: it gets a page of its own, which passes by itself.
        Assert.Equal(4, Find("itemsTable").Children.Count);
        Tap("btnContinue");
        Play(1.5f);
        Assert.Equal("盾兵", TextOf("unitName"));
        Assert.Empty(heard);
        Play(15);
        Assert.Single(heard);
        Assert.False(Visible("m_BattleWinerPage"));
    }

    [Fact]
    public void TheSoldiersShowWhatTheyHaveLearnedAndGoodsExplainThemselves()
    {
        Play(4);
        var items = Find("m_soldiers").Below<BattleNpcItem>();
        Assert.Equal(["Lv 7", "Lv 10", "Lv 5", "Lv 6"], items.Select(item => item.m_expArea.m_levelText.Text));
        Assert.Equal(["+240", "[FFD24A]升星[-]", "+240", "+240"], items.Select(item => item.m_expTf.Text));

        Stage.Tap(Find("itemsTable").Below<RewardCell>()[1].m_frame.Node);
        Assert.NotEmpty(UIManager.Instance.UIRoot!.Below<BagGoodsTips>());
    }

    /// <summary>Changes the campaign before the page opens.</summary>
    protected virtual void Prepare() { }

    protected override void OpenScreen()
    {
        var result = BattleResultVo.Instance;
        (result.currentPlayerLevel, result.currentPlayerExp) = (Experience > 240 ? 20 : 22, 400);
        var soldiers = Enumerable.Range(1, 4)
            .Select(place => $"{{ID={place},sID={2000 + place},fightIdx={place},levelObg={(place == 3 ? 10 : 5)},xp=10}}");
        SampleBag.Reply(ArmyEvents.SC_GetSoldiersInfoRet, "{}\0", $"{{{string.Join(',', soldiers)}}}\0", "", 0);
        result.pveRewardInfo = new PveRewardInfo(
            [1, Level, Experience, 1280, "{[400007]=3,[8888]=20,[2002]=1,[400001]=2}", 240, "{{1,20,6},{2,60,5},{3,10,10},{4,30,7}}"]);
        UIManager.Instance.UIRoot!.Add<PVEManager>();
        (PVEManager.Instance.curFinishStarMap[1], PVEManager.Instance.curFinishStarMap[6]) = (1, 5);
        GameData.mainScene = false;
        Prepare();
        DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_MODEL_ADD);
        Stage.Frame();
        Stage.Frame();
    }
}

public class LevelUpScene : VictoryScene
{
    protected override int Experience => 1900;

    [Fact]
    public void TheBarPassesBothLevelsAndStopsAtItsEnd()
    {
        Play(4);
        Assert.Equal("Lv 22", TextOf("m_levelText"));
        Assert.Equal(250 / 1100f, Find("m_sprite").Get<Slider>()!.Value, 3);
    }

    [Fact]
    public void TheLandThatHasWaitedForTheLevelIsNamedFirst()
    {
        Play(4);
        Assert.Equal("开放：灯河", Find("m_table").Children[0].Get<BattleLevelUpReward2>()?.m_desc.Text);
    }

    protected override void Prepare()
    {
        ConfigManager.Instance.GetChapterDBNode(3)!.limitLevel = 21;
        SampleCampaign.WinLands(2);
    }
}

/// <summary>A land's boss has brought eight levels at once.</summary>
public class BossLevelUpScene : VictoryScene
{
    protected override int Experience => 1900;

    [Fact]
    public void WhatTheLevelsOpenIsReadableAndComesBeforeTheStats()
    {
        Play(4);
        var table = Find("m_table");
        Assert.Equal(["开放：灯河", "开放：成就", "开放：好友", "开放：器魂", "开放：擂台"],
            table.Below<BattleLevelUpReward2>().Select(line => line.m_desc.Text));
        Assert.Equal(0.88f, table.Scale.X, 3);
    }

    protected override void Prepare()
    {
        ConfigManager.Instance.GetChapterDBNode(3)!.limitLevel = 21;
        SampleCampaign.WinLands(2);
        BattleResultVo.Instance.currentPlayerLevel = 14;
    }
}

/// <summary>A captain has fallen before one of its guards.</summary>
public class CaptainVictoryScene : VictoryScene
{
    private const int Guard = 1002;

    [Fact]
    public void TheGuardsGoodsLieBelowAndMoreThanSixStandInTwoLinesWithoutNames()
    {
        Play(2);
        var bar = Assert.Single(Find("commonsGrid").Below<BattleRewardBar>());
        var cells = bar.Node.Below<RewardCell>();
        Assert.Equal([4, 3], cells.GroupBy(cell => cell.Node.Position.Y).Select(line => line.Count()));
        Assert.DoesNotContain(cells, cell => cell.m_name.Node.Shown);
        Stage.Drag(Find("CaptainObg"), new Vector2(0, 220));
        Play(1);
        Assert.InRange(Stage.ScreenPoint(bar.Node).Y, 130, 175);

        // The arrow goes back to the level's own bar, and from there to the whole of the guard's.
        var arrow = Stage.Root.Below<BattleWinerPage>()[0].arror.Children[0];
        Stage.Tap(arrow);
        Play(1);
        Assert.NotInRange(Stage.ScreenPoint(bar.Node).Y, 100, 205);
        Stage.Tap(arrow);
        Play(1);
        Assert.Equal(146, Stage.ScreenPoint(bar.Node).Y, 1f);

        // It does so again after a drag back.
        Stage.Drag(bar.Node, new Vector2(0, -220));
        Play(1);
        Assert.NotInRange(Stage.ScreenPoint(bar.Node).Y, 100, 205);
        Stage.Tap(arrow);
        Play(1);
        Assert.Equal(146, Stage.ScreenPoint(bar.Node).Y, 1f);
    }

    protected override void Prepare()
    {
        ConfigManager.Instance.getLevelByDBNode(Guard)!.masterLevel = Level;
        ConfigManager.Instance.getLevelByDBNode(Level)!.levelType = (int)LevelDBNode.LevelType.caption;
        var chapter = LevelSelectModelVo.Instance.GetChapterInfoById(1, create: true)!;
        foreach (var level in new[] { Guard, Level }) chapter.GetStarByLevelId(level, create: true);
        PVEManager.Instance.getEnterCopyInfo(Guard).BossDrop = new(Enumerable.Range(400001, 7).Select(id => KeyValuePair.Create(id, 2)));
    }
}

public class DefeatScene : ArmyScene
{
    [Theory]
    [InlineData("btnStatistics", -1)]
    [InlineData("btnLeave", 1)]
    public void TheWordsBesideARoundButtonBelongToIt(string button, int side)
    {
        var words = Find(button).Below<Label>()[0];
        var start = UIManager.Instance.UICamera!.ToScreen(words.Node.WorldPosition).AsVector2();
        Assert.Equal(Find(button), Stage.Under(start + new Vector2(side * (words.TextWidth - 4), 0)));
    }

    [Theory]
    [InlineData(29, false)]
    [InlineData(30, true)]
    public void SoulWeaponsAreRecommendedOnceOneCanBeCast(int shards, bool isRecommended)
    {
        SampleBag.Put(WeaponSoulVo.Instance.SortSoul()[0].ConsumeGood.goodsID, shards);
        DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE);
        Play(0.6f);
        OpenScreen();
        Play(0.6f);
        Assert.Equal(isRecommended, Visible("btnSoulWeapon"));
    }

    [Theory]
    [InlineData(false, true, 101, 102)]
    [InlineData(false, false, 103, 103)]
    [InlineData(true, true, 201, 201)]
    [InlineData(true, false, 202, 203)]
    public void TheAdviceFitsTheWayOfLosing(bool buffed, bool timeOut, int least, int most) =>
        Assert.InRange(BattleDefeatPage.PickAdvice("101,102;103|201;202,203", buffed, timeOut), least, most);

    // A minute of steady drumming in which one thing was wrong.
    [Theory]
    [InlineData(4005, false, 10, 5, 4, 3, 170103)]
    [InlineData(4005, false, 25, 12, 0, 3, 170102)]
    [InlineData(4005, false, 25, 12, 4, 1, 170107)]
    [InlineData(4005, false, 8, 4, 4, 3, 170103, 4)]
    [InlineData(4005, false, 11, 5, 0, 3, 170102, 4)]
    [InlineData(1004, true, 10, 5, 4, 3, 170100)]
    [InlineData(1004, true, 25, 5, 4, 3, 170105)]
    [InlineData(1004, true, 25, 25, 0, 0, 170109)]
    [InlineData(4005, true, 25, 12, 4, 3, 170101)]
    [InlineData(8001, true, 25, 12, 4, 3, 170104)]
    [InlineData(8001, true, 25, 12, 4, 3, 170108, 1, true)]
    [InlineData(1004, true, 5, 3, 1, 1, 170113, 1, false, 20)]
    [InlineData(4005, false, 5, 3, 1, 1, 170113, 4, false, 8)]
    [InlineData(4005, false, 5, 3, 1, 1, 170103, 1, false, 6)]
    [InlineData(5002, false, 25, 12, 0, 0, 170109, 1, false, 0, 0.3f)]
    [InlineData(5002, false, 10, 5, 4, 3, 170103, 1, false, 0, 0.3f)]
    [InlineData(1002, true, 10, 5, 4, 3, 170122, 1, false, 0, 1, 3)]
    [InlineData(1004, true, 0, 0, 0, 0, 170100, 1, false, 0, 1, 2)]
    [InlineData(1004, false, 0, 0, 0, 0, 170103, 1, false, 0, 1, 2)]
    [InlineData(1004, true, 0, 0, 0, 0, 170108, 1, true, 0, 1, 2)]
    [InlineData(5006, true, 25, 18, 3, 0, 170106, 1, false, 0, 1, 1, 9, 4)]
    [InlineData(4005, true, 30, 30, 0, 0, 170113, 1, false, 90)]
    public void TheAdviceNamesWhatTheFightLacked(
        int level, bool timeOut, int commands, int attacks, int dodges, int defends, int advice, int taps = 1, bool automatic = false,
        int badTaps = 0, float army = 1, float speed = 1, int staleAttacks = 0, int breaks = 0) =>
        Assert.Equal(advice, BattleDefeatPage.PickAdvice(ConfigManager.Instance.getLevelByDBNode(level)!.failedTips, false, timeOut,
            new FightReview(60, commands, attacks, Marches: 0, breaks, dodges, defends, Ultimates: 0, taps, automatic, badTaps, army,
                speed, staleAttacks)));

    // On two drums, in levels where Break has been taught and nothing can be trained yet.
    [Theory]
    [InlineData(1002, 12, 20, 0)]
    [InlineData(1002, 4, 4, 170105)]
    [InlineData(4005, 12, 5, 0)]
    public void NothingIsAdvisedThatThePlayerHasDoneOrCannotDo(int level, int attacks, int breaks, int advice) =>
        Assert.Equal(advice, BattleDefeatPage.PickAdvice(ConfigManager.Instance.getLevelByDBNode(level)!.failedTips, false, isTimeOut: true,
            new FightReview(150, 40, attacks, Marches: 5, breaks, Dodges: 4, Defends: 8, Taps: 4, CanTrain: false)));

    // A drummer who misses half of the bars. Advice that helps at once comes first, unless nothing was drummed at all. The last two keep
    // the beat, and lack a Dodge or a Break.
    [Theory]
    [InlineData(false, 26, 6, 0.7f, 0.1f, 0, 0, 170115)]
    [InlineData(false, 26, 6, 0.1f, 0.7f, 0, 0, 170116)]
    [InlineData(false, 70, 16, 0.7f, 0.1f, 0, 0, 170103)]
    [InlineData(false, 26, 1, 0.7f, 0.1f, 0, 0, 170103)]
    [InlineData(true, 150, 40, 0, 0, 0.95f, 2, 170117)]
    [InlineData(true, 150, 40, 0, 0, 0.95f, 0, 170100)]
    [InlineData(true, 150, 40, 0, 0, 0.4f, 2, 170100)]
    [InlineData(false, 26, 13, 0.1f, 0.7f, 0, 0, 170102)]
    [InlineData(true, 150, 75, 0, 0, 0.95f, 2, 170101)]
    public void TheAdviceSpeaksOfTheLineUpWhereThatWasTheReason(
        bool timeOut, float seconds, int commands, float inFront, float atTheBack, float unhurt, int helpers, int advice) =>
        Assert.Equal(advice, BattleDefeatPage.PickAdvice(ConfigManager.Instance.getLevelByDBNode(4005)!.failedTips, false, timeOut,
            new FightReview(seconds, commands, commands, 0, 0, 0, 0, InFront: inFront, AtTheBack: atTheBack, Unhurt: unhurt,
                Helpers: helpers)));

    // Somebody who hardly drummed is told that first.
    [Theory]
    [InlineData(10, 170119)]
    [InlineData(1, 170103)]
    [InlineData(10, 170124, true)]
    [InlineData(10, 170119, true, 1)]
    [InlineData(1, 170103, true)]
    public void TheAdviceNamesAnUltimateThatWasNotUsedThenAFreePlace(
        int commands, int advice, bool hasUltimate = false, int ultimates = 0) =>
        Assert.Equal(advice, BattleDefeatPage.PickAdvice(ConfigManager.Instance.getLevelByDBNode(4005)!.failedTips, false, isTimeOut: false,
            new FightReview(60, commands, commands, Marches: 0, Breaks: 0, Dodges: 4, Defends: 3, ultimates, HasFreePlace: true,
                HasUltimate: hasUltimate)));

    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(37, 2, false)]
    [InlineData(75, 1, true)]
    public void WhoeverStoodOnAnEmptyRoadIsToldToMarch(int commands, float speed, bool hasUltimate) =>
        Assert.Equal(170104, BattleDefeatPage.PickAdvice(ConfigManager.Instance.getLevelByDBNode(8001)!.failedTips, false, isTimeOut: true,
            new FightReview(150, commands, commands, 0, 0, 0, 0, ArmyShare: 0.3f, Speed: speed, StoodAlone: true,
                HasUltimate: hasUltimate)));

    [Fact]
    public void TheLineUpIsNotToBlameWhenNobodyStrikes() =>
        Assert.Equal(170105, BattleDefeatPage.PickAdvice(ConfigManager.Instance.getLevelByDBNode(4005)!.failedTips, false, isTimeOut: true,
            new FightReview(150, 75, Attacks: 0, 0, 0, 0, Defends: 75, Unhurt: 0.95f, Helpers: 1)));

    protected override void OpenScreen()
    {
        GameData.mainScene = false;
        DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_MODEL_ADD, (int)BattleResultType.Defeat);
        Stage.Frame();
    }
}

public class StatisticsScene : ArmyScene
{
    [Fact]
    public void TheGreatestDamageComesFirst() =>
        Assert.Equal(["50.00%", "25.00%", "15.00%", "10.00%"],
            Find("grid").Below<BattleStatisticalItem>().Select(row => row.proportion.Text));

    [Theory]
    [InlineData(50, 80)]
    [InlineData(12345, 12400)]
    [InlineData(float.NaN, 80)]
    public void TheScaleEndsOnARoundNumber(float greatest, float range) => Assert.Equal(range, DamageChart.RangeOf(greatest));

    [Fact]
    public void TheWholeScaleHasOneUnit()
    {
        var chart = Stage.Root.Below<DamageChart>().Single();
        chart.InitLineChart([new(1, 123456), new(150, 1)]);
        Assert.Equal("0 16K 31K 46K 62K 78K 93K 108K 124K", string.Join(' ', chart.yLabels.Select(label => label.Text)));
    }

    protected override void OpenScreen()
    {
        var statistics = CombatStatisticsVo.Instance;
        var sources = new[] { (200104, 14, 600, 0), (100108, 1, 2000, 0), (302304, 9, 400, 302304), (301104, 12, 1000, 0) };
        foreach (var (skill, uses, damage, buff) in sources)
        {
            statistics.AddItem(new DamageStaticticsItem
            {
                skillID = $"{skill}", totleCount = uses, totalDamage = damage, buffId = buff, damageFrom = DamageFrom.Direct,
            });
        }
        statistics.points.AddRange(Enumerable.Range(1, 37)
            .Select(second => new Vector2(second, 30 + second + 8 * MathF.Sin(second) + (second > 24 ? 40 : 0))));
        Show(UIConfig.BattleStatistical);
    }
}
