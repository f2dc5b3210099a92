using Lantern.Server;

namespace Lantern.Game.Tests;

public sealed class EconomyPlayTests : BattlePlayThrough
{
    private readonly GameClock _clock = new();

    private static int Gems => RoleManager.Instance.GetMoney();

    [Fact]
    public void AWinOpensTheTasksWithAFlyingLightAndItsDrumsCount()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Assert.True(FightOut());
        ContinueHome();
        Until(() => Visible("lightPoint"));
        Until(() => !UIManager.Instance.HasView(UIBaseType.ActiveSystemAnimation));
        Assert.Equal([16, 46], Sent("CS_OPENFUNCTION").Select(request => request.Values[^1]));

        Press("Tasks/disc");
        Assert.Equal(1, TaskManager.Instance.DayTaskVOs[2001].GetTargetProgressValue(0));
        Press("tabMain");
        var (gems, done) = (Gems, TaskManager.Instance.MainTaskVOs.Values.Where(task => task.status == TaskStatusType.Done).ToList());
        Assert.Contains(done, task => task.taskDBNode!.q_done_event == "PerfectTap");
        Press("claimAll");
        Assert.True(Gems >= gems + 30 * done.Count);
        Assert.False(Visible("claimAll"));

        ReturnToTheWorld();
        Play(1);
        Assert.DoesNotContain(done, task => TaskManager.Instance.MainTaskVOs.ContainsKey(task.taskID));
        Assert.False(UIManager.Instance.HasView(UIBaseType.ActiveSystemAnimation));
    }

    [Theory]
    [InlineData(400010, ShopType.Guild, 1), InlineData(400010, ShopType.Training, 2), InlineData(410001, ShopType.Food, 1)]
    public void AThingLeadsToTheShopThatSellsItAndEscapeBackToWhereItWasLookedUp(int thing, ShopType shop, int way)
    {
        GrownRoleInTheWorld(40, wonThrough: 3003);
        Play(1);
        DispatchMethod.dispatchEvent(ArmyEvents.OPEN_MERCENARY_VIEW);
        Play(1);
        Tips.CreateSourceTips(thing);
        Play(1);
        Shoot($"sources-{thing}");
        Tap(UIManager.Instance.UIRoot!.Below<SourceTipJumpBtn>()[way].m_go);
        Until(() => UIManager.Instance.GetPanel(ShopPanel.Template) != null);
        Play(1);
        Shoot($"shop-{shop}");
        Assert.Equal(shop, ShopPanel.m_type);
        Stage.Press("Escape");
        Play(1);
        Assert.IsType<MercenaryView>(UIManager.Instance.FrontPage);
    }

    [Fact]
    public void AShopThatIsStillShutSaysSoInPlaceOfAnother()
    {
        const int RingsideStall = 15;
        GrownRoleInTheWorld(9, wonThrough: 1008);
        BagSourceItem.Jump(RingsideStall);
        UntilToast(this.GetText(10002011, 0, ConfigManager.Instance.GetOpenFuncitonByID(51)!.parameter.Split(',')[0]));
        Assert.Null(UIManager.Instance.GetPanel(ShopPanel.Template));
    }

    [Fact]
    public void YuanxiaosKitchenSellsAsSoonAsHisHomeIsOpen()
    {
        GrownRoleInTheWorld(3, wonThrough: 1008, (Currency.Gold, 9000));
        Assert.True(LockFunction.Instance.IsLock(ModuleType.ShopModule));
        var owned = BagVo.Instance.GetGoodsNum(SampleBag.Bun);
        Pantry.OpenShop(ShopType.Food);
        Until(() => UIManager.Instance.GetPanel(ShopPanel.Template) != null);
        Settle();
        Press("ShopItem@01(Clone)");
        Press("buy");
        Assert.Equal((ShopType.Food, owned + 1), (ShopPanel.m_type, BagVo.Instance.GetGoodsNum(SampleBag.Bun)));
    }

    [Fact]
    public void AVoucherIsSpentAtTheStallAndALandsGoodsLeadToItsLevels()
    {
        const int Voucher = 400018, Bamboo = 420002;
        GrownRoleInTheWorld(40, wonThrough: 3003);
        OnServer(player => player.Bag.Add(Voucher, 1));
        Until(() => BagVo.Instance.GetGoodsNum(Voucher) == 1);
        var coins = RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN);
        GoodDisplay.Open(BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(Voucher)!)!);
        Press("m_UseBtn");
        Until(() => RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_ARENA_COIN) == coins + 50);
        Assert.Equal((0, ShopType.Arear), (BagVo.Instance.GetGoodsNum(Voucher), ShopPanel.m_type));
        Shoot("voucher", 0.5f);
        DismissRewards();
        UIManager.Instance.ClosePanel(ShopPanel.Template);

        Tips.CreateSourceTips(Bamboo);
        Play(0.5f);
        Shoot("sources");
        Tap(UIManager.Instance.UIRoot!.Below<SourceTipJumpBtn>()[0].m_go);
        Play(1);
        Shoot("source-level");
        Assert.Equal(2001, LevelSelectModelVo.Instance.GetTargetLevelId());
    }

    [Fact]
    public void TheIdleRewardsAreExplainedAboveTheirChest()
    {
        GrownRoleInTheWorld(6, wonThrough: 1005);
        Until(() => Visible("btnAdventure"));
        Node.Named("UI Root")!.Below<MainViewButton>()[0].Ontips();
        Play(1.2f);
        var (hint, chest) = (Find(TipsHangUp.ITEM_PATH + "(Clone)"), Find("btnAdventure"));
        Assert.True(hint.IsWithin(chest));
        Shoot("idle-rewards", 0.5f);

        // A lesson that starts now removes the hint, which would cover it.
        GuideObserveUtils.Start(9003);
        Until(() => GuideVo.IsAnyPlaying);
        Play(0.1f);
        Assert.False(hint.Alive());
        Stage.Press("Return");
        Until(() => Visible(TipsHangUp.ITEM_PATH + "(Clone)"));
    }

    [Fact]
    public void TheDaysRewardsAreCollectedOnceAndTheirBadgesGoOut()
    {
        GrownRoleInTheWorld(15);
        Until(() => IsLit(RedPointType.SignInEntry) && IsLit(RedPointType.SevenDayLoginEntry) && IsLit(RedPointType.AchievementEntry));
        var (gold, gems) = (RoleManager.Instance.GetGold(), Gems);
        Press("openNavigation");

        Press("SignIn");
        Press("day");
        Assert.Equal((gold + 1000, false), (RoleManager.Instance.GetGold(), SignInManager.Instance.todaySignedIn));
        Close(UIBaseType.EconomyView);

        Press("sevenDayTrans");
        Press("nodeCanReceive");
        DismissRewards();
        Close(UIBaseType.SevenDayLogin);

        Press("Achievements");
        Press("m_ClickButton");
        Press("m_ProcessBox");
        DismissRewards();
        Assert.Equal((gems + 10, 10), (Gems, AchieveVo.Instance._Honor));
        Close(UIBaseType.SubAchievetPopup);
        Close(UIBaseType.AchieveMainView);

        Press("Unlocks");
        Press("m_ClickButton");

        ReturnToTheWorld();
        Play(2);
        Assert.Equal((gems + 30, 10), (Gems, AchieveVo.Instance._Honor));
        Assert.False(IsLit(RedPointType.SignInEntry) || IsLit(RedPointType.SevenDayLoginEntry));
        Assert.Single(ActiveSystemVo.Instance.GetOrderInfos(), info => info.infoState == OpenSystemState.Claimed);

        // At midnight new rewards come, even for a player who stays logged in.
        _clock.Ahead += TimeSpan.FromDays(1);
        Until(() => IsLit(RedPointType.SignInEntry) && IsLit(RedPointType.SevenDayLoginEntry));
    }

    [Fact]
    public void FairsPayForSittingForParcelsAndForADaysRest()
    {
        GrownRoleInTheWorld(8);
        OnServer(player =>
        {
            var (state, today) = (player.State<ActivityState>(), player.State<TallyState>().Day);
            (state.Day, state.Seconds, state.LastFight) = (today, 5 * 60, today - 2);
            Assert.Equal(200, Server.Feature<Activities>().Coins(player, 100));
            state.LastFight = today - 1;
            Assert.Equal(100, Server.Feature<Activities>().Coins(player, 100));
            player.State<VipState>().Parcels.UnionWith([1, 2, 3]);
        });
        Press("openNavigation");
        Press("sevenDayTrans");
        var buns = BagVo.Instance.GetGoodsNum(SampleBag.Bun);
        foreach (var tab in new[] { "tabSit", "tabParcels", "tabFirst" })
        {
            Press(tab);
            Press("nodeCanReceive");
            DismissRewards();
        }
        Assert.Equal(buns + 2, BagVo.Instance.GetGoodsNum(SampleBag.Bun));
        OnServer(player =>
            Assert.Equal((1, true, 1),
                (player.State<ActivityState>().Snacks, player.State<ActivityState>().HasFriend,
                    player.State<ActivityState>().Parcels.Count)));
        var next = ActivityVo.Instance.GetActivityInfo(ActivityType.ONLINEITEM)!.actityItemInfos[1];
        Assert.Equal(ActivityRewardState.Wait, next.rewardState);

        // Ten minutes are real minutes, even while the game runs at triple speed.
        Now.Scale = 3;
        Play(300);
        Assert.Equal(ActivityRewardState.Wait, next.rewardState);
        Play(300);
        Assert.Equal(ActivityRewardState.CanReceive, next.rewardState);
    }

    [Fact]
    public void ShopsTradesAndParcelsTakeAndGiveWhatTheyShow()
    {
        GrownRoleInTheWorld(12, goods: [(Currency.Gold, 20_000), (Currency.Diamonds, 100)]);
        var gold = RoleManager.Instance.GetGold();
        Press("Shop/disc");
        Press("tabArena");
        Assert.Equal(ShopType.Shop, ShopPanel.m_type);
        var slot = ShopModuleVo.Instance.GetList(ShopType.Shop)![0];
        var owned = BagVo.Instance.GetGoodsNum(slot.goods!.goodsID);
        Press("ShopItem@01(Clone)");
        Press("more");
        Press("buy");
        Assert.Equal((gold - 2 * slot.price, owned + 2), (RoleManager.Instance.GetGold(), BagVo.Instance.GetGoodsNum(slot.goods.goodsID)));
        Close(UIBaseType.EconomyView);

        Press("m_goldAdd");
        for (var attempt = 0; attempt < 3; attempt++) Press("confirm");
        Assert.Equal((80, gold - 2 * slot.price + 6000), (Gems, RoleManager.Instance.GetGold()));
        Press("cancel");

        Press("m_moneyAdd");
        Press("RechargeItem@01(Clone)");
        Press("confirm");
        Assert.Equal(130, Gems);
        Play(2.5f);
        Press("tabPerks");

        ReturnToTheWorld();
        Press("Shop/disc");
        Assert.Equal(3, ShopModuleVo.Instance.GetList(ShopType.Shop)![0].max);
        Assert.Equal([1], VipVo.Instance.takenParcels);
    }

    [Fact]
    public void OfTwoChestsInARowEachShowsWhatWasInIt()
    {
        GrownRoleInTheWorld(40, goods: (Currency.VipPoints, 5000));
        var gems = Gems;
        Press("m_moneyAdd");
        Press("tabPerks");
        Lateness = 1.5f;
        foreach (var next in new[] { "previous", "next" })
        {
            Tap("m_getBtn");
            Play(0.2f);
            Tap(next);
            Play(0.2f);
        }
        Play(4);
        var shown = Stage.Root.Below<TipsGoodS>().SelectMany(page => page.m_objlistData).Cast<GoodsVO>();
        Assert.Equal(Gems - gems, shown.Where(goods => goods.goodsID == GoodsID.Diamond).Sum(goods => goods.goodsNum));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ALateAnswerOfAShopClosesNoOtherPurchase(bool isRefreshed)
    {
        GrownRoleInTheWorld(40, wonThrough: 3003, (Currency.Gold, 90_000), (Currency.Diamonds, 1000));
        Press("Shop/disc");
        Press(isRefreshed ? "refresh" : "ShopItem@01(Clone)");
        Lateness = 1.2f;
        Tap(isRefreshed ? "m_confirm" : "buy");
        Play(0.1f);
        if (isRefreshed) Tap("tabFood");
        else Stage.Press("Escape");
        Play(0.3f);
        Tap(UIManager.Instance.UIRoot!.Below<ShopItem>()[1].Node);
        Play(0.3f);
        Assert.True(Visible("buy"));
        Play(1.5f);
        Assert.True(Visible("buy"));
    }

    [Fact]
    public void OfTwoShopsRefreshedInARowEachGetsItsOwnGoods()
    {
        GrownRoleInTheWorld(40, wonThrough: 3003, (Currency.Gold, 90_000), (Currency.Diamonds, 1000));
        Press("Shop/disc");
        Lateness = 1.5f;
        foreach (var next in new[] { "tabFood", "tabArena" })
        {
            Tap("refresh");
            Play(0.3f);
            Tap("m_confirm");
            Play(0.2f);
            Tap(next);
            Play(0.2f);
        }
        Play(2);
        foreach (var shop in new[] { ShopType.Shop, ShopType.Food })
            Assert.Equal(Read(player => player.State<ShopState>().Shelves[(int)shop].Select(slot => slot.Goods).ToList()),
                ShopModuleVo.Instance.GetList(shop)!.Select(slot => slot.shopId));
    }

    [Fact]
    public void ARefusedRefreshIsNoLongerAwaitedNorCounted()
    {
        GrownRoleInTheWorld(40, wonThrough: 3003, (Currency.Gold, 90_000), (Currency.Diamonds, 1000));
        Press("Shop/disc");
        var left = ShopPanel.RefreshesLeft;
        Tap("refresh");
        Play(0.3f);
        Server.Act(SocketMsgList.getInstance._dbId, player => (player.Profile.Gold, player.Profile.Diamonds) = (0, 0));
        Tap("m_confirm");
        Settle();
        Assert.Equal((0, left), (GameConfigSpace.Instance!.EventPool.Count, ShopPanel.RefreshesLeft));
        Ask(ArmyEvents.CARD_CS_PICKCARD, 1, 2);
        Assert.Empty(GameConfigSpace.Instance.EventPool);
    }

    [Fact]
    public void OfTwoPurchasesInARowEachLowersItsOwnStock()
    {
        GrownRoleInTheWorld(40, wonThrough: 3003, (Currency.Gold, 90_000));
        Press("Shop/disc");
        var slots = UIManager.Instance.UIRoot!.Below<ShopItem>().Take(2).ToList();
        var stock = slots.ConvertAll(slot => slot.m_Info!.surplus);
        Lateness = 1.5f;
        foreach (var slot in slots)
        {
            Tap(slot.Node);
            Play(0.4f);
            Tap("buy");
            Play(0.1f);
            Stage.Press("Escape");
            Play(0.4f);
        }
        Play(2);
        Assert.Equal(stock.ConvertAll(units => units - 1), slots.ConvertAll(slot => slot.m_Info!.surplus));
    }

    [Theory, InlineData(0.1f, 0), InlineData(0.2f, 0), InlineData(0.2f, 0.4f), InlineData(0.3f, 0.4f)]
    public void HammeringOnBuyBuysNothingElse(float pause, float lateness)
    {
        GrownRoleInTheWorld(40, wonThrough: 3003, (Currency.Gold, 90_000));
        Press("Shop/disc");
        Press("ShopItem@01(Clone)");
        var buy = Stage.ScreenPoint(Find("buy"));
        Lateness = lateness;
        for (var tap = 0; tap < 3 / pause; tap++)
        {
            Stage.Tap(buy);
            Play(pause);
        }
        Assert.Single(Sent(EconomyEvents.CS_BuyItem));
    }

    [Fact]
    public void ATalentIsLearntForGuildCoinsAndOpensTheNext()
    {
        GrownRoleInTheWorld(46, goods: [(Currency.GuildCoins, 30), (Currency.Diamonds, 100)]);
        OnServer(player => Server.Feature<Guilds>().Admit(Server.Feature<Guilds>().All.First(), player.Id));
        PersonalShowVo.Instance.Info.FamilyId = 1;
        Press("openNavigation");
        Press("Talents");
        Press("GiftItem_1");
        foreach (var button in new[] { "research", "finish" })
        {
            Press(button);
            ((TipsBox)UIManager.Instance.GetView(UIBaseType.TipsBox)!).OnClickComfirm2();
            Settle();
            Play(0.5f);
        }
        Assert.Equal(15, Till.Owned(PriceType.Contribution));
        Assert.InRange(Gems, 96, 97);
        Press("research");
        UntilToast(this.GetText(9984));
        Assert.False(UIManager.Instance.HasView(UIBaseType.TipsBox));

        ReturnToTheWorld();
        Press("openNavigation");
        Press("Talents");
        var talents = GiftModuleVo.Instance.talentDic;
        Assert.Equal(("1/5", false, true), (talents["1_1"].Lv, talents["1_2"].IsUnLock, talents["1_4"].IsUnLock));
    }

    [Fact]
    public void ATalentIsLearntWhileTheMachineSleeps()
    {
        GrownRoleInTheWorld(46);
        OnServer(player => (player.State<TalentState>().Studied, player.State<TalentState>().EndsAt) = (11, player.Realm.Now + 3600));
        Press("openNavigation");
        Press("Talents");
        Assert.True(GiftModuleVo.Instance.upgradeing);
        _clock.Ahead = TimeSpan.FromHours(2);
        Until(() => GiftModuleVo.Instance.talentDic["1_1"].Lv == "1/5");
    }

    [Fact]
    public void ADialogThatIsOpenAtMidnightSellsAgain()
    {
        GrownRoleInTheWorld(12, goods: (Currency.Diamonds, 100));
        Press("m_goldAdd");
        var offer = TextOf("m_count");
        for (var purchase = 0; purchase < 2; purchase++) Press("confirm");
        Assert.NotEqual(offer, TextOf("m_count"));
        _clock.Ahead = TimeSpan.FromDays(1);
        Until(() => TextOf("m_count") == offer);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void APurchaseThatIsOpenAtMidnightClosesWhenTheNewGoodsCome(bool isServerStartedAnew)
    {
        GrownRoleInTheWorld(12, goods: [(Currency.Gold, 100000), (Currency.Diamonds, 1000)]);

        // The new day's goods are in order, so none stands at its old place.
        OnServer(player =>
        {
            Server.Feature<Shops>().OnNewDay(player);
            foreach (var shelf in player.State<ShopState>().Shelves.Values) shelf.Reverse();
        });
        Press("Shop/disc");
        Press("ShopItem@01(Clone)");
        _clock.Ahead = TimeSpan.FromDays(1);
        if (isServerStartedAnew)
        {
            StopServer();
            StartServer();
        }
        else
        {
            Tap("buy");
            UntilToast(this.GetText(200006));
        }
        Until(() => !Visible("buy"), seconds: 30);
        Settle();
        Press("ShopItem@01(Clone)");
        Press("buy");
        Assert.False(Visible("buy"));
    }

    [Fact]
    public void ARankOfHonourPaysAndRunsAcrossTheCity()
    {
        GrownRoleInTheWorld(15, goods: (Currency.Honour, 40));
        Press("openNavigation");
        Press("Achievements");
        Press("m_HonorIcon");
        DismissRewards();
        Assert.Equal((1, 20), (AchieveVo.Instance.honorID, Gems));
        Close(UIBaseType.AchieveMainView);
        Until(() => Visible("m_contentLabel"));
        Assert.Equal("Drummer 得到了名号：搬箱", TextOf("m_contentLabel"));
        Until(() => !Visible("AchievementAnnouncementView@01(Clone)"));
    }

    protected override ServerOptions Configure(ServerOptions options) => options with { Clock = _clock };

    private static bool IsLit(RedPointType badge) => RedPointManager.Instance!.GetRedPoint(badge) == 1;

    private void Close(UIBaseType screen) => CloseWindow(UIManager.Instance.GetView(screen)!.Node);

    private void DismissRewards()
    {
        Until(() => BagReceive.IsBusy);
        Play(2);
        Stage.Press("Return");
        Until(() => !BagReceive.IsBusy);
    }

    private void Press(string path) => TapAndSettle(path);
}
