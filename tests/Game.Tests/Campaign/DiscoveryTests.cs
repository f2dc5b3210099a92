using Lantern.Server;

namespace Lantern.Game.Tests;

public abstract class DiscoverySample : TestScene
{
    protected static HangUpModeleVo Store => HangUpModeleVo.Instance;
    protected static BattleQueueVo Army => BattleQueueVo.Instance;

    protected void OpenWith(int state)
    {
        SampleCampaign.Begin();
        new BattleQueueModule();
        DispatchMethod.dispatchEvent(ArmyEvents.SC_UpdateBattleSoldier,
            new List<object> { Units(3011, 3012, 3023, 3034), Units(2001, 2002, 2004), "1", 0.0 });
        new HangUpModule();
        SampleBag.Put(SampleBag.Bun, 5);
        var maps = new[] { 1, 2, 3, 9, 4, 5, 6, 7, 8 }.Select(id => new TableText
        {
            ["id"] = id, ["isLock"] = id is > 3 and < 9, ["count"] = id == 9 ? 2 : -1, ["isDisCovering"] = id == 3 ? state : 0,
            ["weather"] = id % 4,
            ["startTime"] = 1_798_500_017, ["timeLen"] = 7200, ["currentTime"] = 1_798_503_017,
        });
        BagVo.Instance.IncrementUpdate(new List<object> { "1@0 202001 1 0 1 0 0 0 mirror 0 0@" });
        SampleBag.Put(205002, 1);
        Store.ResolveMapList(new List<object> { $"{TableText.List(maps)}", 1.0 });
        Show("HangUpView@01");

        static string Units(params int[] kinds) => $"{{{string.Join(',', kinds.Select(kind =>
            $"{{ID={kind - 1000},sID={kind},UUID=u{kind},levelObg=12,discoveryIdx={(kind == 3011 ? 1 : kind == 2001 ? 2 : 0)}}}"))}}}";
    }
}

public class DiscoveryScene : DiscoverySample
{
    protected override void Open() => OpenWith(state: 0);

    [Theory]
    [InlineData(new[] { 3012 }, "带队的伙伴只要一位", "3011,2001,0")]
    [InlineData(new[] { 2002, 2004 }, "队伍满了", "3011,2001,2002")]
    [InlineData(new[] { 3011, 2002, 2004 }, "最多带两个士兵", "2002,2001,0")]
    [InlineData(new[] { 3011, 3012 }, "", "3012,2001,0")]
    public void APartyHoldsOneHeroAndTwoSoldiers(int[] tapped, string refusal, string party)
    {
        foreach (var kind in tapped)
        {
            Tap(kind > 3000 ? "tabHeroes" : "tabSoldiers");
            Tap($"Unit{kind - 1000}");
        }
        Assert.Equal(party, Party);
        if (refusal != "") Assert.Contains(refusal, TextOf("TipsText@0(Clone)"));
        else Assert.False(Visible("TipsText@0(Clone)"));
    }

    [Fact]
    public void ACardIsCarriedToAFreePlaceOrChangesWithAnother()
    {
        Drag(Find("BattleQueueItem_1"), Find("Sprite3"));
        Assert.Equal("0,2001,3011", Party);
        Drag(Find("BattleQueueItem_3"), Find("BattleQueueItem_2"));
        Assert.Equal("0,3011,2001", Party);
    }

    [Fact]
    public void SoldiersAreListedFromTheTopAfterPartnersWereScrolled()
    {
        Tap("tabSoldiers");
        var place = Find("Unit1004").WorldPosition;
        Tap("tabHeroes");
        Find("Unit2012").Above<Scroller>()!.MoveBy(new Vector2(0, 60));
        Tap("tabSoldiers");
        Assert.Equal(place, Find("Unit1004").WorldPosition);
    }

    [Fact]
    public void EscapeClosesTheListOfHoursBeforeThePage()
    {
        Tap("btnHours");
        Play(0.5f);
        Stage.Press("Escape");
        Play(0.5f);
        Assert.True(!Visible("m_menu") && Visible("btnHours"));
    }

    private static string Party => string.Join(',',
        Enumerable.Range(1, 3)
            .Select(place => Army.DiscoveryListDateTemp.FirstOrDefault(unit => unit.ephemeralDiscoveryIdx == place)?.sID ?? 0));
}

public class DiscoveryArtifactsScene : DiscoverySample
{
    protected override void Open()
    {
        OpenWith(state: 0);
        Tap("tabArtifacts");
        Play(0.1f);
        Tap("m_Upgrade_btn");
    }

    [Fact]
    public void OneMenuIsOpenAndAnArtifactAtItsBestHasNone()
    {
        Assert.True(Visible("Menu1"));
        Assert.True(Visible("btnBest"));
        Tap("m_UnLock_btn");
        Assert.False(Visible("Menu1"));
        Tap("btnBuy");
        Assert.True(Visible("m_confirm"));
    }
}

public class DiscoveryFoodScene : DiscoverySample
{
    protected override void Open()
    {
        OpenWith(state: 0);
        Tap("tabFood");
        Play(0.1f);
        Tap("m_Sell");
    }

    [Fact]
    public void TheSliderChoosesHowManyAreSold()
    {
        Find("m_UISlider").Get<Slider>()!.Value = 0.6f;
        Assert.Equal(("卖掉 3 / 5", "90"), (TextOf("m_SellConut"), TextOf("m_SellConfirm")));
        Find("m_UISlider").Get<Slider>()!.Value = 0;
        Assert.Equal("卖掉 1 / 5", TextOf("m_SellConut"));
    }
}

public class DiscoveryDiaryScene : DiscoverySample
{
    protected override void Open()
    {
        OpenWith(state: 1);
        var now = SystemTime.Seconds;
        Store.DiscoveryDoneReward($"{{{{{{time={now - 900},dialogScriptList=1}},"
            + $"{{{{itemID=420001,count=2}},time={now - 400},dialogScriptList=11^12}},"
            + $"{{{{itemID=999998,count=180}},time={now - 2},dialogScriptList=3^4}}}},map=3}}");
    }

    [Fact]
    public void TheWayHomeIsCountedToTheSecond() => Assert.InRange(Store.DisConveyMap!.SecondsLeft, 4190, 4200);

    [Fact]
    public void ARewardCountsFromItsStepsLastLine()
    {
        Assert.Equal((6, "0"), (Store.GetEventQueue.Count, TextOf("foundGold")));
        Play(5);
        Assert.Equal((8, "180"), (Store.GetEventQueue.Count, TextOf("foundGold")));
        Assert.Equal(420001, Assert.Single(Store.DisCoveryReward.GetReward).id);
    }
}

public class DiscoveryBackScene : DiscoverySample
{
    protected override void Open()
    {
        OpenWith(state: 2);
        Store.DiscoveryDoneReward($"{{{{{{time={SystemTime.Seconds - 90_000},dialogScriptList=1}}}},map=3}}");
    }

    [Fact]
    public void WhoIsBackIsToBeWelcomedBeforeHeTravelsOrHelps()
    {
        Assert.False(TaskJump.MayTravel());
        Assert.Contains("先去“探索”领东西", TextOf("TipsText@0(Clone)"));
        Assert.Equal([true, false], new[] { "u3011", "u3012" }.Select(partner => new PartnerInfo { UUID = partner }.IsAway));
        Tap("tabFood");
        Play(0.1f);
        Assert.Contains("快来领东西", TextOf("m_CanUseDes"));
    }

    [Fact]
    public void TheLastLineTellsWhenTheyCameBack() =>
        Assert.Equal(Store.DisConveyMap!.startTime1 + Store.DisConveyMap.duration1, Store.GetEventQueue[^1].StartTime);

    [Fact]
    public void ADiaryThatIsOverTellsTheDayToo() => Assert.Matches(@"^\d\d-\d\d \d\d:\d\d$", Store.GetEventQueue[0].time);
}

public class DiscoveryPlayTests : PlayThrough
{
    private static HangUpModeleVo Store => HangUpModeleVo.Instance;

    [Fact]
    public void APartySetsOutWithArtifactAndFoodAndIsPaidOnceWhatItsDiaryTells()
    {
        GrownRoleInTheWorld(49, wonThrough: 1008, (8888, 100), (SampleBag.Bun, 3));
        var (gems, hero) = (RoleManager.Instance.GetMoney(), BattleQueueVo.Instance.HeroDateList.First(unit => !unit.IsOwnFigure).ID);
        OpenScreen();
        Tap("tabArtifacts");
        TapWhenShown("m_UnLock_btn");
        TapWhenShown("btnBuy");
        TapWhenShown("m_confirm");
        TapWhenShown("m_Install_btn0");
        Tap("tabFood");
        TapWhenShown("m_Uesd");
        Tap("tabMaps");
        Settle();
        Tap($"Unit{hero}");
        Tap("Map2");
        Tap("btnSetOut");
        UntilToast("先在右边");
        Tap("Map1");
        Tap("btnHours");
        Tap("hours4");
        Tap("btnSetOut");
        Until(() => Visible("m_Cancel"));
        RoleManager.Request(CampaignEvents.CS_GetDiscoveryReward);

        ReturnToTheWorld();
        Assert.Equal((HangUpMapDiscoveryType.Discovery, 4 * 3600), (Store.type, Store.DisConveyMap!.duration1));
        Assert.Equal((gems - 100, 1, 1), (RoleManager.Instance.GetMoney(), Store.GetEquipItem!.Quality, Store.ExtraBuff!.id));
        OnServer(player =>
        {
            var state = player.State<DiscoveryState>();
            var past = state.Journey!.Steps.ConvertAll(step => step with { Time = step.Time - 5 * 3600 });
            state.Journey = state.Journey with { Start = past[0].Time, Steps = past };
        });
        OpenScreen();
        Assert.True(RedPointManager.IsLit((RedPointType)127));
        var (coins, told) = (RoleManager.Instance.GetGold(), int.Parse(TextOf("foundGold")));
        Tap("m_GetRewerd");
        RoleManager.Request(CampaignEvents.CS_GetDiscoveryReward);
        Until(() => BagReceive.IsBusy && !Store.IsDisConvey);
        Assert.True(told > 0);
        Assert.Equal((coins + told, null), (RoleManager.Instance.GetGold(), Store.ExtraBuff));
        Assert.Empty(Errors);
    }

    [Fact]
    public void APassOpensALandForThreeVisitsAndHoneyFollowsTheParty()
    {
        const int Ticket = 410011, Honey = 410006, BehindTheMoon = 9;
        GrownRoleInTheWorld(49, wonThrough: 1008, (Ticket, 1), (Honey, 1));
        var hero = BattleQueueVo.Instance.HeroDateList.First(unit => !unit.IsOwnFigure).ID;
        OpenScreen();
        Assert.DoesNotContain(BehindTheMoon, Store.MapItemUUID.Keys);
        Use(Ticket);
        Until(() => Store.MapItemUUID.GetValueOrDefault(BehindTheMoon) is { isLocked: false, DiscoveryTimer: 3 });
        Tap("tabMaps");
        Settle();
        Tap($"Unit{hero}");
        HangUpMapItem.m_ChooseIndex = BehindTheMoon;
        Tap("btnSetOut");
        Until(() => Store.DisConveyMap is { Index: BehindTheMoon, DiscoveryTimer: 2 });
        OnServer(player =>
        {
            var journey = player.State<DiscoveryState>().Journey!;
            var past = journey.Steps.ConvertAll(step => step with { Time = step.Time - 3600 });
            player.State<DiscoveryState>().Journey = journey with { Start = past[0].Time, Steps = past };
        });
        var before = new List<DiaryStep>();
        OnServer(player => before = player.State<DiscoveryState>().Journey!.Steps);
        Use(Honey);
        Until(() => Store.ExtraBuff?.id == 6);
        OnServer(player =>
        {
            var steps = player.State<DiscoveryState>().Journey!.Steps;
            Assert.Equal(before[..4].Select(step => step.Time), steps[..4].Select(step => step.Time));
            Assert.NotEqual(before[4..].Select(step => step.Time), steps[4..].Select(step => step.Time));
        });
        Assert.Equal(HangUpMapDiscoveryType.Discovery, Store.type);

        // A party that is called back brings nothing home, so the visit is not used up.
        RoleManager.Request(CampaignEvents.CS_CancelDiscovery);
        Until(() => Store.MapItemUUID[BehindTheMoon] is { type: HangUpMapDiscoveryType.Free, DiscoveryTimer: 3 });
        Assert.Empty(Errors);

        void Use(int item) => RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryItem,
            BagVo.Instance._allGoodsVO.Values.Single(goods => goods.goodsID == item).UUID, 1, 2);
    }

    [Fact]
    public void PartyAndArtifactsOfAnOlderSaveStay()
    {
        GrownRoleInTheWorld(49, wonThrough: 1008);
        OnServer(player =>
        {
            var state = player.State<DiscoveryState>();
            (state.Party, state.Artifacts, state.Equipped) = ([0, 2001, 0], new() { [1] = 12, [4] = 41 }, 4);
        });
        ReturnToTheWorld();
        Until(() => BattleQueueVo.Instance.DiscoveryListDate.Count > 0);
        Assert.Equal((2001, 2),
            (BattleQueueVo.Instance.DiscoveryListDate[0].sID, BattleQueueVo.Instance.DiscoveryListDate[0].discoveryIdx));
        Assert.Equal((2, 4, 1), (Store.ArtifactItemUUID[1].Quality, Store.GetEquipItem!.Place, Store.GetEquipItem.Quality));
    }

    private void OpenScreen()
    {
        if (Visible("openNavigation")) Tap("openNavigation");
        Play(0.3f);
        Tap(Stage.Root.Below<CityEntry>().Single(entry => entry.View == 53).Node);
        Until(() => Visible("Map1"));
        Settle();
    }
}
