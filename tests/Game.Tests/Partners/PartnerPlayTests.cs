using static Lantern.Game.Tests.SampleRoster;

namespace Lantern.Game.Tests;

public class PartnerPlayTests : BattlePlayThrough
{
    private static int Gems => RoleManager.Instance.GetMoney();
    private static PartnerInfo Linked => Roster.GetPartnerInfo(Roster.GetSlotInfo(1).UUID);

    [Fact]
    public void TheFirstCardIsFreeTenCostTheirPriceAndAllAreKept()
    {
        GrownRoleInTheWorld(10, goods: (GoodsID.Diamond, 1000));
        OnServer(player => player.Bag.TryTake(Ticket, player.Bag.Count(Ticket)));
        var (gems, owned) = (Gems, Roster.GetTotalPartnerCount());
        TapWhenShown("pickCardTrans/disc");
        TapWhenShown("btnTen");
        UntilToast("第一次");
        Draw("btnOne");
        Assert.Equal(gems, Gems);
        TapWhenShown("btnTen");
        Draw("m_confirm");
        Assert.Contains(PickCardVo.Instance.PickCardRet.pickCardData, card => PartnerInfo.Preview(card.heroId).qualqtyID >= 2004);

        ReturnToTheWorld();
        Assert.Equal((gems - 1000, owned + 11), (Gems, Roster.GetTotalPartnerCount()));
        Assert.Equal((11, PickCardModule.CommonPoolId), (Info.todayPickNum, Info.GetPoolID()));

        TapWhenShown("partnerTrans/disc");
        Until(() => Visible("partnerGrid"));
        Play(0.3f);
        Assert.Equal(owned + 10, Find("partnerGrid").Get<PartnerItemRow>()!.Partners.Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public void OneMoreIsOneMoreWhileTheServerIsFarAway()
    {
        GrownRoleInTheWorld(10, goods: (Ticket, 40));
        TapWhenShown("pickCardTrans/disc");
        DrawAndLook("btnOne");
        Play(0.5f);
        var place = Stage.ScreenPoint(Find("btnAgain"));
        Lateness = 0.6f;
        for (var taps = 0; taps < 3; taps++)
        {
            Stage.Tap(place);
            Play(0.25f);
        }
        Settle();
        Assert.Equal([1, 1], Sent(PartnersEvents.CS_PICKCARD).Select(request => Convert.ToInt32(request.Values[2])));
    }

    [Fact]
    public void CardsThatComeLateDoNotCoverAFight()
    {
        GrownRoleInTheWorld(10, goods: (Ticket, 40));
        TapWhenShown("pickCardTrans/disc");
        Play(1);
        Lateness = 0.3f;
        Tap("btnOne");
        Stage.Press("Escape");
        EnterLevel(1001);
        Assert.Single(PickCardVo.Instance.PickCardRet.pickCardData);
        Assert.Null(UIManager.Instance.GetPanel(UIConfig.PickCardResultPanel));
    }

    [Fact]
    public void WhoeverFindsNoRoomInTheRosterWaitsInTheMail()
    {
        const int Gift = 600010, Chosen = 3032;
        GrownRoleInTheWorld(12, goods: [(Gift, 1), (GoodsID.Diamond, 100), (Axing, 99)]);
        OnServer(player =>
        {
            player.Bag.Goods.First(goods => goods.ItemId == Axing).Stars = 1;
            player.State<Lantern.Server.MailState>().Letters.Clear();
        });
        var gift = BagVo.Instance._allGoodsVO.Values.Single(goods => goods.goodsID == Gift);
        Ask("CS_OPEN_ANY_SELECT_GIFT", (int)gift.bagIndex, Gift, gift.UUID, 1, "2,1");
        Ask(PartnersEvents.CS_RETURN_PARTNER, Read(player => player.Bag.Goods.First(goods => goods.Stars == 1).Uuid));
        UntilToast("奖励通过邮件发放");
        var letters = Read(player => player.State<Lantern.Server.MailState>().Letters.SelectMany(letter => letter.Goods).ToList());
        Assert.Equal([Chosen, Axing], letters.Select(gain => gain.ItemId));
        Assert.Equal(Roster.bagCapacity, Roster.GetTotalPartnerCount());
    }

    [Fact]
    public void LevelsAndStarsArePaidForAndCountInTheFight()
    {
        GrownRoleInTheWorld(10, goods: [(GoodsID.Gold, 500), (Lian, 1)]);
        var (gold, power) = (RoleManager.Instance.GetGold(), RoleManager.Instance.GetAttrValue("ROLE_FIGHT"));
        TapWhenShown("partnerTrans/disc");
        TapWhenShown("_soulMasterPartners");
        Play(0.5f);
        Assert.False(Visible("btnNext"), "No other partner is linked.");
        for (var level = 1; level < 4; level++)
        {
            TapWhenShown("btnLevelUp");
            Settle();
        }
        Assert.Equal(gold - 12 - 28 - 48, RoleManager.Instance.GetGold());
        Assert.True(RoleManager.Instance.GetAttrValue("ROLE_FIGHT") > power);

        Tap("btnStarUp");
        TapWhenShown("btnAutoSelect");
        Tap("btnStarUp");
        TapWhenShown("btnConfirm");
        TapWhenShown("GrowthStage@01/btnClose");

        ReturnToTheWorld();
        Assert.Equal((4, 1, 1), (Linked.level, Linked.star, Roster.GetTotalPartnerCount()));
        var shown = PartnerViewUtility.AttackOf(Linked);
        var gains = PartnerViewUtility.GetLevelUpAttrs(Linked)
            .Where(gain => gain.attrConfig!.fieldName is PartnerAttrItem.AtMin or PartnerAttrItem.AtMax);
        Assert.Equal(shown, string.Join('~', gains.Select(gain => gain.curValue)));
        EnterLevel(1001);
        var lian = Fight.mys.Select(own => own.mEntity!).OfType<HeroEntity>().Single();
        Assert.Equal((4, shown), (lian.getLevel(), $"{lian.GetAttrValue("ROLE_AT_MIN")}~{lian.GetAttrValue("ROLE_AT_MAX")}"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ANewcomerKeepsUpWithTheBestAndComesAlongWithOnePressThoughAllLinksAreTaken()
    {
        GrownRoleInTheWorld(40, goods: [(GoodsID.Gold, 5000), (Axing, 1)]);
        OnServer(player =>
        {
            player.State<Lantern.Server.PartnerState>().SlotLevels[1] = 38;
            player.State<Lantern.Server.SoulMasterState>().Rank = 2;
        });
        ReturnToTheWorld();
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_LINK_PARTNER,
            new SoulMasterLinkPartnerParam(2, BagVo.Instance._allGoodsVO.Values.First(goods => goods.goodsID == Axing).UUID));
        OnServer(player => player.Bag.Add(Ahu, 1));
        Ask(PartnersEvents.CS_LEVEL_UP_RESONANCE_SLOT, 1);
        Assert.Equal([39, 35], Roster.SlotInfos.Take(2).Select(slot => slot.level));

        TapWhenShown("partnerTrans/disc");
        Until(() => Visible("btnBringAlong"));
        Assert.Equal("35", IconOf(partner => partner.goodsID == Ahu).Get<PartnerItem>()!.labelLevel!.Text);
        Tap("btnBringAlong");
        Settle();
        Assert.Equal([(Lian, 39), (Ahu, 35)], Roster.SlotInfos.Take(2).Select(slot => Roster.GetPartnerInfo(slot.UUID))
            .Select(partner => (partner.goodsID, partner.level)));
    }

    [Fact]
    public void AReturnGivesBackTheHelpersWhichTurnIntoDustAndAStoryBringsItsGiftOnce()
    {
        GrownRoleInTheWorld(10, goods: [(GoodsID.Diamond, 100), (Axing, 1)]);
        OnServer(player =>
        {
            var axing = player.Bag.Goods.First(goods => goods.ItemId == Axing);
            axing.Stars = 2;
            player.Bag.Changed(axing);
        });
        var gems = Gems;
        TapWhenShown("partnerTrans/disc");
        TapWhenShown("btnRecycle");
        TapWhenShown("toggleReturn");
        Play(0.3f);
        Tap(IconOf(partner => partner.star == 2));
        Confirm("btnReturn");
        Assert.Equal((3, 2, gems - 50), (BagVo.Instance.GetGoodsNum(Axing), BagVo.Instance.GetGoodsNum(Lian), Gems));

        TapWhenShown("toggleDecompose");
        TapWhenShown("btnAutoSelect");
        Confirm("btnDecompose");
        Assert.Equal((2, 2 * 30 + 20), (Roster.GetTotalPartnerCount(), BagVo.Instance.GetGoodsNum(Dust)));

        for (var reading = 0; reading < 2; reading++)
        {
            ReturnToTheWorld();
            // The gift shows over the page of the album from which the story was opened.
            PartnerCollectInfoPanel.Open(Axing);
            TapWhenShown("btnRead");
            Play(0.3f);
            Assert.False(BagReceive.IsBusy);
            Stage.Press("Escape");
            if (reading == 0) TapWhenShown("confirm");
            Play(0.3f);
            Assert.Equal((gems - 50 + 30, false), (Gems, BagReceive.IsBusy));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheServerUsesUpNobodyWhoIsLockedLinkedOrNamedTwice()
    {
        GrownRoleInTheWorld(10, goods: (Lian, 3));
        var (linked, spare) = (Linked.UUID, Roster.Bench().ConvertAll(partner => partner.UUID));
        RoleManager.Request(PartnersEvents.CS_LOCK_PARTNER, spare[2], 1);
        foreach (var batch in new[] { $"{spare[0]}|{linked}", $"{spare[0]}|{spare[2]}", $"{linked}|{spare[0]},{spare[1]}|{spare[0]}" })
            RoleManager.Request(PartnersEvents.CS_STAR_UP_PARTNER, batch);
        foreach (var uuids in new[] { $"{spare[0]},{linked}", $"{spare[0]},{spare[0]}", spare[2] })
            RoleManager.Request(PartnersEvents.CS_DECOMPOSE_PARTNER, uuids);
        Settle();
        ReturnToTheWorld();
        Assert.Equal([0, 0, 0, 0], Roster.PartnerList.Values.Select(partner => partner.star));
    }

    [Fact]
    public void AHundredCardsKeepEveryPromiseAndEndTheDay()
    {
        GrownRoleInTheWorld(10, goods: (Ticket, 120));
        PickCardVo.Instance.isSkipAnimation = true;
        DispatchMethod.dispatchEvent(PartnersEvents.CS_SET_AUTO_DECOMPOSE_PARTNER, true);
        var qualities = new List<int>();
        while (PickCardView.TryPickCard(isOne: true))
        {
            Settle();
            qualities.Add(PartnerInfo.Preview(PickCardVo.Instance.PickCardRet.pickCardData.Single().heroId).qualqtyID);
        }
        Assert.Equal(100, qualities.Count);
        // Partners who have not come to town yet are in no card.
        OnServer(player =>
            Assert.Equal([3031], player.State<Lantern.Server.PartnerState>().Met.Keys.Intersect([3031, 3033, 3034, 3042, 3024, 3044])));
        Assert.All(Enumerable.Range(0, 91), first => Assert.True(qualities.Slice(first, 10).Max() >= 2003));
        Assert.All(Enumerable.Range(0, 51), first => Assert.Equal(2005, qualities.Slice(first, 50).Max()));
        // Every card but the free first one brings a pinch of dust of its own.
        Assert.Equal(99 + 10 * qualities.Count(quality => quality == 2001), BagVo.Instance.GetGoodsNum(Dust));
        ReturnToTheWorld();
        Assert.True(PartnerBagVo.Instance.GetIsAutoDecompose());
    }

    [Fact]
    public void ADefeatLeadsToTheLineUp()
    {
        GrownRoleInTheWorld(4, wonThrough: 1007);
        EnterLevel(1008);
        Until(() => Verdict == false, 200);
        TapWhenShown("btnPartners");
        Until(() => MainModule.instance!.tips.Alive());         // the tip that a first defeat leaves in the city
        MainModule.instance!.tips!.Send("OnClick");
        Until(() => Visible("nodeFightSkills"));
    }

    private static PickCardInfoRet Info => PickCardVo.Instance.PickCardInfoRet;

    private void Draw(string button)
    {
        DrawAndLook(button);
        Tap("btnConfirm");
    }

    private void DrawAndLook(string button)
    {
        Until(() => Visible(button));
        Play(0.6f);
        var counter = TextOf("labelTips");
        Tap(button);
        Until(() => UIManager.Instance.HasView(UIBaseType.PickCardResultPanel));
        Assert.Equal(counter, TextOf("labelTips"));             // a change would tell what the cards are
        TapWhenShown("btnShowAll");
        while (!Visible("btnAgain"))
        {
            Until(() => Visible("btnAgain") || Visible("heroInfo/details"));
            if (Visible("heroInfo")) Tap("PickCardResultDisplayPanel@01(Clone)");
            Play(0.3f);
        }
    }

    private void Confirm(string button)
    {
        Tap(button);
        TapWhenShown("btnConfirm");
        TapWhenShown("confirm");
    }
}
