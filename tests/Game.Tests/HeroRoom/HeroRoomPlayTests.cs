/*
 * Walks through the dressing room as a player would, with a server behind it that decides what is
 * worn, eaten or set. A test creates a role with chosen goods, opens the mirror, taps, and
 * compares the client's stores (HeroSelectVo, BagVo, BattleQueueVo) with what should have come
 * back. Press waits for things to settle, while Tap together with Lateness leaves an answer on its
 * way, so that the player can turn to another lamp or page in between. OnServer and Server.Act
 * change or read the server's side directly, and ReturnToTheWorld shows what was kept.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The dressing room from the city's door, against the real server.</summary>
public class HeroRoomPlayTests : PlayThrough
{
    /// <summary>
    /// Hat is worn in the first lamp's place, Spare pieces are its food, and two SmallGuard are
    /// joined into one FineGuard.
    /// </summary>
    private const int Hat = 100063, Spare = 100012, SmallGuard = 700021, FineGuard = 700022, LampDust = 400005;

    private static int Power => RoleManager.Instance.GetAttrValue(PropIDType.ROLE_FIGHT);
    /// <summary>
    /// Looked up anew at each use, so it still gives the present lamp after the role has returned
    /// to the world. Index 0 here is lamp 1 in the requests.
    /// </summary>
    private static HeroEquipSlotInfo HatLamp => HeroSelectVo.Instance.equipSlotInfos[0];

    [Fact]
    public void AHatIsWornItsLampIsFedAndWickedAndHoldsAStoneAndAllIsKept()
    {
        GrownRoleInTheWorld(32, 1008, (Hat, 1), (Spare, 6), (SmallGuard, 3), (LampDust, 1), (GoodsID.Gold, 20000));
        Press("openNavigation");
        Press("Mirror");
        Until(() => Visible("HeroView@01(Clone)"));
        Play(0.5f);

        var power = Power;
        var wardrobe = Find("m_equipPage").Get<HeroEquipPage>()!;
        // The hero's own power is kept apart from the role's, as both have to rise when the hat is
        // put on.
        var hero = wardrobe.heroVo!.power;
        wardrobe.m_equipSlots[0].OnClick();
        Play(0.2f);
        Press("HeroEquipItemBtn_1");
        Assert.Equal((Hat, true), (HatLamp.equipVo?.goodsID, Power > power));
        Assert.Contains(CommonFunction.ChangeNumber(wardrobe.heroVo!.power), wardrobe.m_fightNumber.Text);
        Assert.True(wardrobe.heroVo.power >= hero + 2);

        var worn = wardrobe.heroVo.power;
        Press("tabLamps");
        power = Power;
        // A meal may not be enough for level 10, so feeding goes on until the button disappears;
        // the bound of nine keeps a lamp that never gets there from looping for good.
        for (var meal = 0; meal < 9 && Visible("btnFeed"); meal++)
        {
            Press("btnAll");
            Press("btnFeed");
            Play(1);
        }
        // At level 10 with star 0 the lamp waits for a new wick, which uses up the single LampDust
        // below.
        Assert.Equal((10, 0), (HatLamp.strenthLevel, HatLamp.starLevel));
        Assert.True(Power > power);
        Press("btnWick");
        Assert.Equal((1, 0), (HatLamp.starLevel, BagVo.Instance.GetGoodsNum(LampDust)));

        Press("tabStones");
        Press("btnJoin");
        Press("compound");
        // Of three small stones two went into the fine one, which leaves one of each.
        Assert.Equal((1, 1), (BagVo.Instance.GetGoodsNum(SmallGuard), BagVo.Instance.GetGoodsNum(FineGuard)));
        Press("m_confirmBtn");
        // The joining window lies over the dressing room and has to go before a stone can be
        // tapped there.
        CloseWindow(UIManager.Instance.UIRoot!.Below<BagGemView>()[0].Node);
        power = Power;
        Press("InlayStoneGoods_1");
        Assert.Equal((FineGuard, 0, true), (HatLamp.inlayStoneOne, BagVo.Instance.GetGoodsNum(FineGuard), Power > power));
        Press("tabWear");
        Assert.Contains("Lv10", wardrobe.m_equipSlots[0].m_LabelSlotLlevel!.Text);
        Assert.True(wardrobe.heroVo.power >= worn + 9);
        Assert.Contains(CommonFunction.ChangeNumber(wardrobe.heroVo.power), wardrobe.m_fightNumber.Text);
        Stage.Root.Below<HeroDetailInfo>(hidden: true)[0].OnClickHeroDetailInfo();
        Play(0.5f);
        // The last digit before the percent sign must not be zero: (+1.5%) matches, while (+0%)
        // and (+0.00%) do not.
        Assert.Matches(@"\(\+[0-9.]*[1-9]%\)", Stage.Root.Below<MercenaryTipsView>()[0].m_LabelDef.Text);
        Shoot("mirror-details");
        UIManager.Instance.ClosePanel(MercenaryTipsView.PATH);
        Assert.Empty(Errors);

        ReturnToTheWorld();
        // Coming back loads the role again, so these values are the ones the server kept.
        Assert.Equal((10, 1, FineGuard), (HatLamp.strenthLevel, HatLamp.starLevel, HatLamp.inlayStoneOne));
        ConsoleDebug.SendGMCmd("inlay");
        Play(0.3f);
        Assert.True(Visible("Sp_left/Sp_Head"));
        Press("BntTer");

        Press("roleTrans");
        Press("btnMirror");
        Until(() => Visible("HeroView@01(Clone)"));
        Press("tabStones");
        Press("btnOut");
        // Taking the stone out by way of the other entrance must empty the place and put the stone
        // back into the bag.
        Assert.Equal((0, 1), (HatLamp.inlayStoneOne, BagVo.Instance.GetGoodsNum(FineGuard)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AStoneGoesIntoTheShownLampAlsoAfterATapOnALockedOne()
    {
        YoungOwnerOfAMirror(18, (SmallGuard, 1));
        Press("openNavigation");
        Press("Mirror");
        Press("tabStones");
        var lamps = Stage.Root.Below<HeroInlayPage>()[0].m_equipSlots;
        lamps[0].OnClick();
        // The fourth lamp is locked at level 18, so this tap must not change which lamp receives
        // the stone.
        lamps[3].OnClick();
        Play(0.3f);
        Press("InlayStoneGoods_1");
        Assert.Equal((SmallGuard, 0), (HatLamp.inlayStoneOne, HeroSelectVo.Instance.equipSlotInfos[3].inlayStoneOne));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStoneShowsWhereItWasSetHoweverLateTheAnswer(bool turnsToAnotherLamp)
    {
        GrownRoleInTheWorld(60, 3008, (SmallGuard, 1));
        Press("openNavigation");
        Press("Mirror");
        Press("tabStones");
        var page = Stage.Root.Below<HeroInlayPage>()[0];
        // The answer comes after 0.4 seconds and the player turns away after 0.1, so the stone
        // arrives while another lamp or another place of the same lamp is chosen.
        Lateness = 0.4f;
        Tap("InlayStoneGoods_1");
        Play(0.1f);
        Tap(turnsToAnotherLamp ? page.m_equipSlots[1].Node : page.m_DataArea.m_Frames[1].Node);
        Play(1);
        Assert.Equal((SmallGuard, 0), (HatLamp.inlayStoneOne, HatLamp.inlayStoneTwo));
        Assert.Equal(0, HeroSelectVo.Instance.equipSlotInfos[1].inlayStoneOne);
    }

    [Fact]
    public void TheFoodThatIsPickedForTheNextLampStaysPickedWhenTheFirstHasEaten()
    {
        GrownRoleInTheWorld(60, 3008, (Spare, 6), (GoodsID.Gold, 20000));
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        Press("btnAll");
        // Timeline: the first lamp is fed at 0, the second is chosen at 0.1 and its food picked at
        // 0.2, and the first answer arrives at about 1.
        Lateness = 1;
        Tap("btnFeed");
        Play(0.1f);
        Tap(Stage.Root.Below<HeroInstencePage>()[0].m_equipSlots[1].Node);
        Play(0.1f);
        Tap("btnAll");
        // A copy, because the answer that comes next might change the list itself.
        var picked = HeroSelectVo.Instance.strenthList.ToList();
        Play(1.5f);
        Assert.True(HatLamp.strenthLevel > 1);
        // Without this, two empty lists would be equal and the test would prove nothing.
        Assert.NotEmpty(picked);
        Assert.Equal(picked, HeroSelectVo.Instance.strenthList);
        Assert.All(picked, piece => Assert.NotNull(BagVo.Instance.GetGoodsVO(piece.UUID)));
    }

    [Fact]
    public void WhatTheSecondLampEatsIsNotOfferedToAThirdWhenTheFirstHasEaten()
    {
        GrownRoleInTheWorld(60, 3008, (Spare, 6), (GoodsID.Gold, 20000));
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        // With two seconds of delay the first lamp is fed at 0 and the second at about 1.1, so the
        // first answer comes near 2.2 while the second is still out.
        Lateness = 2;
        var lamps = Stage.Root.Below<HeroInstencePage>()[0].m_equipSlots;
        string eaten = "";
        // Skip(1) gives the lamp to turn to, not the one being fed: the first pass feeds lamp 1
        // and turns to lamp 2, the second feeds lamp 2 and turns to lamp 3.
        foreach (var next in lamps.Skip(1).Take(2))
        {
            Tap("HeroIntenceGoods_1");
            eaten = HeroSelectVo.Instance.strenthList.Single().UUID;
            Tap("btnFeed");
            Play(0.1f);
            Tap(next.Node);
            Play(1);
        }
        Until(() => HatLamp.strenthLevel > 1);
        // The piece must still be in the bag here; if the second answer had removed it, its
        // absence from Food would say nothing.
        Assert.NotNull(BagVo.Instance.GetGoodsVO(eaten));
        Assert.DoesNotContain(HeroInstenceBottom.Food, piece => piece.UUID == eaten);
    }

    [Fact]
    public void FoodThatTheServerRefusesIsOfferedToTheNextLampAtOnce()
    {
        GrownRoleInTheWorld(60, 3008, (Spare, 6), (GoodsID.Gold, 20000));
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        var page = Stage.Root.Below<HeroInstencePage>()[0];
        var food = page.m_Bottom.equipList.Count;
        Tap("HeroIntenceGoods_1");
        Lateness = 1.5f;
        // The gold disappears on the server after the food was picked, so the request is sent and
        // then refused for lack of it.
        Server.Act(SocketMsgList.getInstance._dbId, player => player.Bag.TryTake(GoodsID.Gold, player.Profile.Gold));
        Tap("btnFeed");
        Play(0.1f);
        Tap(page.m_equipSlots[1].Node);
        Play(0.5f);
        // While the answer is out the piece is held back from the next lamp; the refusal then has
        // to bring it back.
        Assert.Equal(food - 1, page.m_Bottom.equipList.Count);
        Until(() => page.m_Bottom.equipList.Count == food);
    }

    [Fact]
    public void FoodThatNeverReachedTheServerIsOfferedAgain()
    {
        GrownRoleInTheWorld(60, 3008, (Spare, 6), (GoodsID.Gold, 20000));
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        var food = HeroInstenceBottom.Food.Count;
        Press("btnAll");
        // The food is picked while the server still runs, so that the feeding itself is what gets
        // lost.
        StopServer();
        Tap("btnFeed");
        Play(2);
        Assert.NotEqual(food, HeroInstenceBottom.Food.Count);
        StartServer();
        // The wait is long because the client first has to find the server again.
        Until(() => HeroInstenceBottom.Food.Count == food, 30);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AStoneFromTheBagFindsTheLampThatTakesIt(bool staysOpen)
    {
        // Three kinds of stones, so that three different lamps have to be found.
        int[] stones = [700011, SmallGuard, 700031];
        GrownRoleInTheWorld(60, 3008, [.. stones.Select(stone => (stone, 1))]);
        // The steps inside Select run one stone after another when ToList asks for them; without
        // ToList nothing would be tapped before the assert.
        var lamps = stones.Select(stone =>
        {
            if (Visible("btnJoin")) Press("btnJoin");       // where stones are joined they can be looked at, too
            GoodDisplay.Open(BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(stone)!)!);
            Press("m_SetBtn");
            Play(1);
            Assert.IsType<HeroPanel>(UIManager.Instance.FrontPage);
            var lamp = Stage.Root.Below<HeroInlayPage>()[0].curSlotInfo!;
            Assert.Contains(HeroInlayPage.StonesFor(lamp), fitting => fitting.goodsID == stone);
            if (!staysOpen) Stage.Press("Escape");
            Play(1);
            return lamp;
        }).ToList();
        Assert.Equal(3, lamps.Distinct().Count());
    }

    [Fact]
    public void WhoIsAskedForWhileTheMirrorIsOpenStandsBeforeIt()
    {
        GrownRoleInTheWorld(60, 3008);
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        var hero = BattleQueueVo.Instance.HeroDateList[^1];
        // The panel is already open on the lamps page, so this call has to change both the page
        // and the hero.
        HeroPanel.TryOpen(hero);
        Play(1);
        Assert.Equal((true, hero), (Visible("m_equipPage"), Find("m_equipPage").Get<HeroEquipPage>()!.heroVo));
    }

    [Fact]
    public void AFriendWhoHasJustJoinedIsInTheDressingRoomToo()
    {
        const int Friend = 3012;
        GrownRoleInTheWorld(60, 3008);
        OnServer(player => player.Bag.Add(Friend, 1));
        Press("openNavigation");
        Press("Mirror");
        Assert.Contains(Stage.Root.Below<HeroItem>(), card => card.m_BQBaseVO?.sID == Friend);
    }

    [Fact]
    public void WhoStandsBeforeTheMirrorStaysThereWhenAnotherFriendJoins()
    {
        const int Friend = 3012;
        GrownRoleInTheWorld(60, 3008);
        Assert.True(HeroPanel.TryOpen(BattleQueueVo.Instance.HeroDateList[0]));
        Play(1);
        var wardrobe = Find("m_equipPage").Get<HeroEquipPage>()!;
        // Moves away from the hero the panel was opened with, so that falling back to the first
        // one would be noticed.
        wardrobe.OnClickRight();
        var chosen = wardrobe.heroVo!.sID;
        OnServer(player => player.Bag.Add(Friend, 1));
        BattleQueueVo.Instance.CS_GetBattleQueueData();
        Settle();
        Play(0.5f);
        // Proves that the new list has arrived; otherwise the unchanged choice below would be no
        // achievement.
        Assert.Contains(wardrobe.heroDateList, hero => hero.sID == Friend);
        // Compared by sID, which still holds if the reloaded list brings new objects.
        Assert.Equal(chosen, wardrobe.heroVo.sID);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALampIsFedAlsoWhenAnotherOneOrAnotherPageIsTappedAtOnce(bool turnsThePage)
    {
        GrownRoleInTheWorld(40, 1008, (Spare, 6), (GoodsID.Gold, 20000));
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        Press("btnAll");
        Tap("btnFeed");
        Play(0.1f);
        if (turnsThePage) Tap("tabWear");
        else Stage.Root.Below<HeroInstencePage>()[0].m_equipSlots[1].OnClick();
        Play(1);
        Settle();
        // Either a new level or some experience counts as fed, as the amount depends on what was
        // picked. Exactly one request and one toast show that turning away neither lost nor
        // repeated the meal.
        Assert.Equal((1, true), (Sent("ITEM_CS_EQUIPSLOTSTRENGTH").Count(), HatLamp.strenthLevel > 1 || HatLamp.strenthExp > 0));
        Assert.Equal(["更亮了！"], Toasts);
    }

    [Fact]
    public void PickEnoughLeavesOutWhatTheDrummerCouldWearUnlessItWasPickedByHand()
    {
        GrownRoleInTheWorld(40, 1008, (Hat, 1), (GoodsID.Gold, 20000));
        // Changes the row of the table itself, so btnAll cannot stop early and has to go through
        // the whole bag.
        HeroSelectVo.Instance.GetNextStrenthNode(HatLamp)!.expNeed = 500; // more than all pieces give
        Press("openNavigation");
        Press("Mirror");
        Press("tabLamps");
        Press("btnAll");
        // Read again after the next taps, so the test relies on getting the live list and not a
        // copy.
        var picked = HeroSelectVo.Instance.GetStrenthSlotList();
        Assert.DoesNotContain(picked, piece => piece.goodsID == Hat);

        // The first cell that btnAll left alone stands for a wearable piece, which a tap by hand
        // may still choose.
        var sword = Stage.Root.Below<HeroIntenceGoods>().Find(cell => !cell.Selected)!;
        Tap(sword.Node);
        Press("btnAll");
        Assert.Equal((true, true), (sword.Selected, picked.Contains((EquipVO)sword.m_Good!)));
        Press("btnFeed");
        Play(1);
        // After the meal just wearable pieces remain, so nothing is picked and the toast explains
        // why.
        Press("btnAll");
        Assert.Equal("这些值得穿。真要喂，就点一下。", Toasts[^1]);
    }

    [Fact]
    public void TheCampAsksForASoldier()
    {
        GrownRoleInTheWorld(20, 1008, (2001, 1));
        ConsoleDebug.SendGMCmd("camp");
        Press("Bnt_TroopChoose");
        Press("HeroItem@0");
        Assert.Contains("攻击", TextOf("La_Soldier"));
        Press("Bnt_CampBack");
        Assert.False(Visible("CampUI@Camp(Clone)"));
        Assert.Empty(Errors);
    }

    // Requests that none of our screens would send.
    [Theory]
    [InlineData("ITEM_CS_EQUIPSLOTINLAY", 1, 1, 700011, 1)]     // an edge stone in the hat's lamp
    [InlineData("ITEM_CS_EQUIPSLOTINLAY", 1, 2, 700021, 1)]     // a place that opens at level 30
    [InlineData("ITEM_CS_EQUIPSLOTINLAY", 1, 1, 700023, 1)]     // a stone too large for the player
    [InlineData("ITEM_CS_EQUIPSLOTPROMOTE", 1, 0)]              // a wick that is still good
    [InlineData("ITEM_CS_EQUIPSLOTSTRENGTH", 1, 0)]             // no food
    public void TheServerRefusesWhatTheRulesForbid(string request, params int[] arguments)
    {
        // Gold, dust and all three stones are at hand, so a refusal comes from the rule and not
        // from something missing.
        YoungOwnerOfAMirror(20, (700011, 1), (700021, 1), (700023, 1), (GoodsID.Gold, 20000), (LampDust, 9));
        var before = Save();
        // The spread turns the ints into separate objects; the int array itself would go out as
        // one single argument.
        RoleManager.Request(request, [.. arguments]);
        Settle();
        Assert.Equal(before, Save());

        // Lamps, goods and gold in one string, so that an unwanted change in one of them makes the
        // comparison fail.
        string Save()
        {
            var saved = "";
            OnServer(player => saved = System.Text.Json.JsonSerializer.Serialize(player.State<Lantern.Server.MirrorState>())
                + string.Join(',', player.Bag.Goods.Select(goods => $"{goods.ItemId}x{goods.Count}")) + player.Profile.Gold);
            return saved;
        }
    }

    [Fact]
    public void APieceThatIsWornOrLockedIsNoFood()
    {
        YoungOwnerOfAMirror(20, (Spare, 2), (GoodsID.Gold, 20000));
        var pieces = BagVo.Instance.equipVoList.OfType<EquipInfo>().Where(piece => piece.goodsID == Spare).ToList();
        // One piece is put on and the other locked, and both are settled before the meals, so the
        // server knows their state when they are offered.
        RoleManager.Request("ITEM_CS_INSTALL", 1, Spare, pieces[0].UUID, 0);
        Settle();
        RoleManager.Request("CS_ITEM_LOCK", pieces[1].UUID, 1, 4);
        Settle();
        foreach (var piece in pieces) RoleManager.Request("ITEM_CS_EQUIPSLOTSTRENGTH", 1, 1, piece.UUID, 1);
        Settle();
        // Level 1 is where a lamp starts, and both pieces, the worn one included, still count in
        // the bag.
        Assert.Equal((1, 2), (HatLamp.strenthLevel, BagVo.Instance.GetGoodsNum(Spare)));
        UntilToast("没点亮");
    }

    private void Press(string path) => TapAndSettle(path);

    /// <summary>The dressing room now opens at a higher level, but stays open for a role that has already been there.</summary>
    private void YoungOwnerOfAMirror(int level, params (int Item, int Count)[] goods)
    {
        const int mirror = 47;
        GrownRoleInTheWorld(level, 1008, goods);
        // The server notes the door as already shown; the client learns of it when the role
        // returns to the world below.
        OnServer(player => player.State<UnlockState>().Shown.Add(mirror));
        ReturnToTheWorld();
    }
}
