/*
 * Tests the bag window over sample goods, without a server. Open fills the bag first and then asks
 * for the window by event, as the game does when the bag is opened. The facts switch tabs, scroll,
 * tap cells and close the window; requests that would go to the server are read back with Sent.
 * Facts that need a known stock empty the bag with Revert and put in their own goods.
 */
using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

public class BagScene : TestScene
{
    /// <summary>
    /// Looked up on each use, so it follows a window that was closed and opened again. It may be
    /// used only while the bag is open.
    /// </summary>
    private static BagView View => (BagView)UIManager.Instance.GetView(UIBaseType.BagView)!;

    protected override void Open()
    {
        SampleBag.Begin();
        PutEverything();
        DispatchMethod.dispatchEvent(ItemsEvents.OPEN_BAG_VIEW);
        Play(0.1f);
    }

    [Fact]
    public void ATaskLeadsToTheTabOfItsGift()
    {
        // Closed first, so that the tab is chosen by the task's opening and not left over from
        // Open.
        UIManager.Instance.ClosePanel(UIConfig.BagView);
        Play(0.5f);
        ModulesManager.Instance.CommonOpenView(34);
        Play(0.5f);
        Assert.Equal((BagType.Gift, true), (BagView.m_BagType, Find("tabGift").Get<Toggle>()!.Value));
    }

    [Fact]
    public void EveryGoodsCanBeScrolledToAndAChangeKeepsThePlace()
    {
        Tap("tabFragment");
        Play(0.1f);
        var scroller = Find("goods").Get<Scroller>()!;
        var seen = new HashSet<string>();
        // Moves the bar from 0 to 1 in twentieths and gathers the goods seen at each stop. A step
        // must not exceed the visible height, or rows would be missed.
        for (var step = 0; step <= 20; step++)
        {
            scroller.Bar!.Value = step / 20f;
            Play(0.05f);
            seen.UnionWith(View.Node.Below<BagGoodItem>().Select(cell => cell.goodsVo!.UUID));
        }
        Assert.Equal(View.listGVO.Select(goods => goods.UUID).Order(), seen.Order());
        // There are fewer cells than goods, so cells are reused while scrolling and a cell must
        // not be taken for one fixed item.
        Assert.True(View.Node.Below<BagGoodItem>(hidden: true).Count < View.listGVO.Count);

        var place = scroller.Node.Position.Y;
        Put(Book, 3);
        Play(0.5f);
        // The list may shift by up to 8 units after the change, but must not jump back to the top.
        Assert.Equal(place, scroller.Node.Position.Y, 8f);
        Tap(CellOf(View.listGVO[^1].goodsID));
    }

    [Theory]
    [InlineData("tabMaterial", Book, UIBaseType.BagUseView)]
    [InlineData("tabGift", LuckyBag, UIBaseType.BagGiftView)]
    [InlineData("tabFragment", 500003, UIBaseType.BagFragmentationView)]
    public void ATapShowsTheGoodsOnTheScreenOfItsKindAlone(string tab, int id, UIBaseType screen)
    {
        // Empties the bag so that the goods put in next are the only ones, which the label for one
        // kind in all depends on.
        BagVo.Instance.Revert();
        var goods = Put(id, 7);
        Tap(tab);
        Tap(CellOf(id));
        Play(0.1f);

        var shown = Assert.Single(UIManager.Instance.UIRoot!.Below<GoodDisplay>());
        Assert.Equal((screen, GoodsLook.Name(goods), "7"), (shown.m_UIBaseType, shown.m_GoodName.Text, shown.m_GoodQuantity.Text));
        Assert.Equal("共 1 样", TextOf("m_LabelRoom"));
    }

    [Fact]
    public void UnopenedGiftsKeepTheirTabAndTheBagLit()
    {
        BagVo.Instance.Revert();
        Put(Book, 2);
        var door = Show(TestTemplates.Add("BagDoor@01", """<button><node><DoorBadge id="BagEntry"/><node/></node></button>"""));
        var dots = new[] { Find("giftsBadge"), door }.Select(node => node.Below<RedPointItem>()[0]).ToList();
        Play(0.3f);
        Assert.All(dots, dot => Assert.Equal(0, dot.redPoint));
        Put(Invitation, 1);
        Play(0.3f);
        // Runs the door's click handlers. A click alone must not clear the dots, because the gift
        // is still unopened.
        door.Get<Button>()!.Clicks.Tell(door);
        Play(0.3f);
        Assert.All(dots, dot => Assert.Equal(1, dot.redPoint));
    }

    [Fact]
    public void ClosingTakesTheUsageScreensAlongAndFreesTheMap()
    {
        Assert.True(ShieldRay.isShield && !Drag3D.open);
        // Asks for the exact name, since a search by part could find another node.
        Tap(View.Node.Search("close", part: false)!);
        Play(0.1f);
        Assert.Equal(0, UIManager.Instance.getViewsCount);
        Assert.True(!ShieldRay.isShield && Drag3D.open);
    }

    [Fact]
    public void MoreRoomIsAskedForOnlyWhenItCanBeHad()
    {
        Tap("btnEnlarge");
        Play(0.3f);
        Tap("m_confirm");
        Assert.Equal(4, Assert.Single(Sent("CS_ADD_BAG_LIMIT")).Values[^1]);

        // Material cannot be enlarged further, so asking for it must send nothing and the single
        // request from before remains.
        DispatchMethod.dispatchEvent(PartnersEvents.CS_ADD_BAG_LIMIT, BagType.Material);
        Assert.Equal(EnlargeBackpackResult.ExceedMax, BagModule.CanEnlargeBackpack(BagType.Material));
        Assert.Single(Sent("CS_ADD_BAG_LIMIT"));
    }
}
