/*
 * Plays the bag from the player's side while the server keeps the real stock. OnServer changes
 * that stock behind the client's back, and the facts then work the screens and compare BagVo with
 * what should have happened. Deal is the core of the long play-through: it takes stock with
 * Holdings, taps its way through a purchase, sale or opening, and checks that the rewards popup
 * explains the whole difference. Until and Settle give replies time to arrive, so they belong
 * between an action and its check.
 */
using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

/// <summary>The bag through its screens, against the real server.</summary>
public class BagPlayTests : PlayThrough
{
    [Fact]
    public void ANewPlayerUsesSellsJoinsAndChoosesAndEachPopupListsWhatTheBagGained()
    {
        NewRoleInTheWorld();
        // Ten pieces of Silk are joined further down, so together with these two the bag must hold
        // at least ten by then.
        OnServer(player => player.Bag.Add(Silk, 2));
        TapWhenShown("bagTrans");
        TapWhenShown("tabGift");

        // Deal adds a last m_UseBtn of its own, so one name here means two taps: use, then
        // confirm.
        var opened = Deal(RedGift, spent: 1, "m_UseBtn");
        Assert.Equal([(GoodsID.Gold, 1600), (Book, 2)], opened);
        // What the bags contain is not fixed here. Deal still checks that the popup and the bag
        // agree on it.
        Assert.NotEmpty(Deal(LuckyBag, spent: 3, "m_UseBtn", "m_MaxBtn", "m_UseBtn"));
        var partner = Assert.Single(Deal(Invitation, spent: 1, "m_UseBtn", "BagOption@01(Clone)", "m_UseBtn"));
        Assert.IsType<PartnerInfo>(BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(partner.Id)!));

        Tap("tabMaterial");
        // The count starts at 1 and "more" raises it to 2, so 60 gold means 30 for each Bun.
        Assert.Equal([(GoodsID.Gold, 60)], Deal(Bun, spent: 2, "m_SellBtn", "more", "m_UseBtn"));
        Tap("tabFragment");
        Assert.Equal([(ForgeStone, 1)], Deal(Silk, spent: 10, "m_UseBtn", "m_UseBtn"));

        CloseWindow(UIManager.Instance.GetPanel(UIConfig.BagView)!.Node);
        Play(0.5f);
        Assert.True(UIManager.Instance.isOnlyMainView);

        // Taken before leaving the world, so that the stock found on return can be compared with
        // it.
        var owned = Holdings();
        ReturnToTheWorld();
        Assert.Equal(Listed(owned), Listed(Holdings()));
    }

    /// <summary>The bag's code may not name the pages of features, but a tap on goods still opens the page that explains them.</summary>
    [Theory]
    [InlineData(Sword, UIConfig.EquipTipsPanel)]
    [InlineData(3011, UIConfig.PartnerCollectInfoPanel)]
    [InlineData(Book, UIConfig.BagGoodsTips)]
    public void ATappedIconOpensThePageOfItsKind(int goods, string page)
    {
        NewRoleInTheWorld();
        // The cell is made straight from an id, so the goods need not be in the bag.
        RewardCell.OfGoods(UIManager.Instance.UIRoot!, goods, 1).ExplainOnTap(goods);
        Play(0.3f);
        Tap(Stage.Root.Below<RewardCell>().Single().m_frame.Node);
        Play(0.3f);
        // An opened page is a clone, so its node bears the page's name followed by the clone mark.
        Assert.True(Visible(page + Node.CloneMark));
    }

    [Fact]
    public void AGiftOfThreeWaitsForTheLoadingScreenAndGivesTheChosenPartner()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Bag.Add(ThreeFriends, 1));
        // The gift is added before the restart, so the choice comes up during the login, where it
        // must wait until the loading screen is gone.
        Reboot();
        PressStart();
        Until(() => Visible("meet"));
        Assert.False(UIManager.Instance.HasView(UIBaseType.LoadingView));

        // A choice that was put off waits for the next login or a tap in the bag. Other rewards do not bring it up.
        TapWhenShown("later");
        BagReceive.OpenPanel([BagVo.Instance.CreateGoods(SmallStone, 1)!]);
        TapWhenShown("confirm");
        Play(2);
        Assert.True(UIManager.Instance.isOnlyMainView);
        // Lifts the delay as a new login would. Without this the request on the next line would
        // leave the choice put off.
        BagVo.Instance.PutChoicesOff(later: false);
        BagVo.Instance.OnGetThreeChooseOneGift();
        Until(() => Visible("meet"));

        // Read before choosing, so that the id can be checked at the end. One tap on RightButton
        // is enough to reach this third partner.
        var third = SelectPanel.SelectableList[2];
        TapWhenShown("RightButton");
        Tap("meet");
        TapWhenShown("choose");
        TapWhenShown("PickCardResultDisplayPanel@01(Clone)");
        Play(0.5f);
        Assert.Equal((1, 0, false), (BagVo.Instance.GetGoodsNum(third), BagVo.Instance.GetGoodsNum(ThreeFriends), Visible("choose")));
    }

    [Fact]
    public void OfTwoGiftsToChooseFromTheOneThatCameLastOrWasTappedOpens()
    {
        const int talkingBox = 600019;
        GrownRoleInTheWorld(22, 2008, (talkingBox, 1));
        TapWhenShown("later");
        // The choice for the box was just put off, yet a newly arrived gift must still open its
        // own.
        OnServer(player => player.Bag.Add(ThreeFriends, 1));
        Until(() => Visible("meet"));
        TapWhenShown("later");
        // Naming the box directly must open its weapon screen and not the partner choice that came
        // later.
        BagGiftView.OpenChoice(BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(talkingBox)!)!);
        Until(() => UIManager.Instance.GetPanel(UIConfig.WeaponSoulSelectPanel) != null);
    }

    [Fact]
    public void StonesAreJoinedFromTheirTipsScreen()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Bag.Add(SmallStone, 5));
        GoodDisplay.Open((GoodsVO)BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(SmallStone)!)!);
        TapWhenShown("m_GoodParent");
        TapWhenShown("m_MiddleBtn");
        TapWhenShown("most");
        // Two stones make one of the next level, so five give two and leave one. A single stone
        // makes nothing more, hence the 0/0 below.
        Tap("compound");
        Settle();
        Assert.Equal((1, 2), (BagVo.Instance.GetGoodsNum(SmallStone), BagVo.Instance.GetGoodsNum(SmallStone + 1)));
        Assert.Equal("0/0", TextOf("m_LabelCompoundNum"));
        Assert.Empty(Toasts);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ThePagesOfGoodsFollowTheBagAndAnOrderIsKeptWhileNobodyWaits()
    {
        const int RecruitingOrder = 400016;
        GrownRoleInTheWorld(20, wonThrough: 2008);
        OnServer(player =>
        {
            player.Bag.Add(RecruitingOrder, 2);
            player.Bag.Add(SmallStone, 3);
        });
        Settle();
        Look(SmallStone);
        TapWhenShown("m_GoodParent");
        Play(0.5f);
        // The stock shrinks on the server while the page is open. The page must first show 2 and
        // then, once the last stones are gone, close by itself.
        OnServer(player => player.Bag.TryTake(SmallStone, 1));
        Settle();
        Assert.Equal("2", TextOf("m_GoodQuantity"));
        OnServer(player => player.Bag.TryTake(SmallStone, 2));
        Settle();
        Play(0.5f);
        Assert.False(UIManager.Instance.HasView(UIBaseType.BagUseView) || Visible("m_GoodQuantity"));

        // The first order ends the wait, so that the second has nothing to do.
        Assert.True(ExtractCountDown.Instance.SecondsLeft(ExtractModuleVo.IndexOf(1, 2)) > 0);
        Look(RecruitingOrder);
        TapWhenShown("m_UseBtn");
        Until(() => UIManager.Instance.HasView(UIBaseType.BagSecondSureView));
        Play(0.3f);
        // Searched within the confirming view, because the page beneath has a button of the same
        // name.
        Tap(UIManager.Instance.GetView(UIBaseType.BagSecondSureView)!.Node.Search("m_UseBtn")!);
        Until(() => BagVo.Instance.GetGoodsNum(RecruitingOrder) == 1);
        Play(1);
        Look(RecruitingOrder);
        // There is no wait left to end, so this order must be refused with a message and stay in
        // the bag.
        TapWhenShown("m_UseBtn");
        Settle();
        Assert.Contains(this.GetText(80007), Toasts);
        Assert.Equal(1, BagVo.Instance.GetGoodsNum(RecruitingOrder));

        // The goods must be in the bag, since they are looked up there by their UUID.
        void Look(int item) => GoodDisplay.Open(BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(item)!)!);
    }

    [Fact]
    public void MoreRoomIsPaidForAndShownAtOnce()
    {
        NewRoleInTheWorld();
        // Tops the diamonds up to exactly 50: a role with 20 gets 30. The purchase costs all of
        // them, which the final check for 0 relies on.
        OnServer(player => player.Bag.Add(GoodsID.Diamond, 50 - player.Profile.Diamonds));
        TapWhenShown("bagTrans");
        TapWhenShown("btnEnlarge");
        TapWhenShown("m_confirm");
        Settle();
        Assert.EndsWith("/ 110", TextOf("labelCapacity"));
        Assert.Equal(0, RoleManager.Instance.GetMoney());
    }

    [Fact]
    public void WhoeverOpensAChestWithAFullBagReadsThatThePieceIsInTheMail()
    {
        const int weaponChest = 600008;
        NewRoleInTheWorld();
        OnServer(player =>
        {
            // Adds as many swords as the Equip bag has places, so that the piece from the chest
            // cannot fit.
            player.Bag.Add(Sword, player.Bag.Capacity((int)BagType.Equip));
            player.Bag.Add(weaponChest, 1);
        });
        BagVo.Instance.ITEM_CS_USEMATERIAL(BagVo.Instance.GetGoodsVO(BagVo.Instance.GetUUID(weaponChest)!)!, 1);
        Until(() => Rewards().Count > 0);
        Assert.Contains("信箱", TextOf("labelTips"));
    }

    /// <summary>
    /// Several stacks may share an id, and ToDictionary fails on a repeated key, hence Distinct.
    /// Gold and diamonds are added by hand because they are counted even when no goods entry stands
    /// for them.
    /// </summary>
    private static Dictionary<int, int> Holdings() => BagVo.Instance._allGoodsVO.Values.Select(goods => goods.goodsID)
        .Concat([GoodsID.Gold, GoodsID.Diamond]).Distinct().ToDictionary(id => id, BagVo.Instance.GetGoodsNum);

    /// <summary>
    /// Drops zero counts and sorts by id, so that goods used up entirely compare equal to goods
    /// that are absent.
    /// </summary>
    private static List<KeyValuePair<int, int>> Listed(Dictionary<int, int> counts) =>
        [.. counts.Where(entry => entry.Value != 0).OrderBy(entry => entry.Key)];

    /// <summary>Taps goods, then the buttons, confirms, and checks the popup against all that changed in the bag.</summary>
    private List<(int Id, int Count)> Deal(int id, int spent, params string[] buttons)
    {
        // Has to be taken before the first tap, as it is the stock that the popup's gains are
        // added to.
        var expected = Holdings();
        Tap(CellOf(id));
        foreach (var button in buttons.Append("m_UseBtn"))
        {
            Play(0.3f);
            // Usage screens lie on top of one another and reuse button names, so the button is
            // sought in the topmost one.
            Tap(InTopUsageScreen(button));
        }
        Until(() => Rewards().Count > 0);
        Play(0.6f);

        var listed = Rewards();
        // The spent goods join the list as a negative gain. With 5 Buns and 100 gold, selling 2
        // for 60 must leave 3 Buns and 160 gold.
        foreach (var (gained, count) in listed.Append((id, -spent))) expected[gained] = expected.GetValueOrDefault(gained) + count;
        Assert.Equal(Listed(expected), Listed(Holdings()));
        TapWhenShown("confirm");
        return listed;
    }
}
