/*
 * Tests the small windows around goods: selling, using, tips, joining gems, icons and the partner
 * choice. Each scene starts a sample bag with SampleBag.Begin, puts in the goods it needs and only
 * then shows the window, because the window takes its counts from them. The facts work buttons and
 * sliders and compare labels, events and the requests collected by Sent. GoodsIconsScene differs
 * in that it lays out many kinds of icon side by side and adds more for its facts.
 */
using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

public class BagSellScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        Show(BagSellGoods.ITEM_PATH, Put(Book, 4));
    }

    [Fact]
    public void TheSliderRoundsUpAndThePriceFollows()
    {
        Assert.Equal("150", TextOf("price"));
        // 0.6 of four books is 2.4, which counts as 3, and 3 times 150 is 450.
        Find("m_UISlider").Get<Slider>()!.Value = 0.6f;
        Assert.Equal(("卖出数量:3/4", "450"), (TextOf("m_LabelNum"), TextOf("price")));
        Tap("confirm");
        // The second tap must not sell again; the check below accepts only one request.
        Tap("confirm");
        Assert.Equal(3, Assert.Single(Sent("ITEM_CS_DESORTYITEM")).Values[^1]);
    }
}

public class BagUseGoodsScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        // More than 99 are owned, so the limit reached in the fact is that of the window and not
        // of the stock.
        Show(BagUseGoods.ITEM_PATH, Put(RedGift, 149));
    }

    [Fact]
    public void EveryStepCountsExactlyOne()
    {
        // The count starts at 1, so the first tap must give 2. Checking after each tap finds a
        // step that is skipped or doubled by rounding, and the last tap must stay at 99.
        for (var count = 2; count <= 100; count++)
        {
            Tap("more");
            Assert.Equal(Math.Min(count, 99), BagUseGoods.Instance.Count);
        }
    }
}

public class BagTipsScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        Show(BagTipsView.bagTipsView, Put(SmallStone, 2));
    }

    [Fact]
    public void ASingleOneIsSoldAtOnceAndMoreAskForACount()
    {
        Tap("m_LeftBtn");
        Assert.True(Visible("BagSellGoods@01(Clone)"));
        UIManager.Instance.ClosePanel(BagSellGoods.ITEM_PATH);

        // Put sets the count and does not add to it, so one stone is left and the same button now
        // sells without asking.
        Put(SmallStone, 1);
        Tap("m_LeftBtn");
        Assert.Single(Sent("ITEM_CS_DESORTYITEM"));
    }

    [Fact]
    public void TheSwitchChangesTheLanguageAndGoodsNotOwnedHaveNoButtons()
    {
        // These goods are made from an id alone and are not in the bag, so there is nothing to use
        // or sell.
        Show(BagTipsView.bagTipsView, GoodsVO.Of(Bun, 1));
        Assert.False(Visible("m_ControllObj"));
        var first = TextOf("m_LabelName");
        Tap("language");
        // Either language may come first, so the two names are sorted. Ordinal order puts the
        // Latin letters before the Chinese ones.
        Assert.Equal(["Bun", "包子"], new[] { first, TextOf("m_LabelName") }.Order(StringComparer.Ordinal));
    }
}

/// <summary>Equipment of the older kind, which no table row uses any more.</summary>
public class BagTipsEquipScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        var piece = Put(RedGift, 1);
        // The kind is changed on the piece itself before the tips open, since the tips choose
        // their panel and button text by it.
        piece.goodsType = GoodsType.Equip;
        Show(BagTipsView.bagTipsView, piece);
    }

    [Fact]
    public void ItIsWornInPlaceOfUsed()
    {
        // The full path is given because the other tips panel may hold nodes of the same names.
        Assert.Equal("装备", TextOf("m_EquipTipsPanel/m_ControllObj/m_RightBtn/text"));
        var heard = 0;
        DispatchMethod.registerEvent(ItemsEvents.CC_WEAR_AT, _ => heard++);
        Tap("m_EquipTipsPanel/m_ControllObj/m_RightBtn");
        Assert.Equal(1, heard);
    }
}

public class SpokenItemScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        Content.English = true;
        Show(BagTipsView.bagTipsView, SampleBag.Put(Honey, 3));
    }

    private const int Honey = 410006;

    [Fact]
    public void OnlyWhatHasARecordingInTheChosenLanguageCanBeHeard()
    {
        TipLanguage.DescribesInChinese = false;
        // Three cases: goods with an English recording, goods with none, and the same honey
        // described in Chinese, for which there is none either.
        Assert.Equal("honey", BagTipsView.VoiceOf(GoodsVO.Of(Honey, 1)));
        Assert.Null(BagTipsView.VoiceOf(GoodsVO.Of(SampleBag.Book, 1)));
        TipLanguage.DescribesInChinese = true;
        Assert.Null(BagTipsView.VoiceOf(GoodsVO.Of(Honey, 1)));
    }
}

public class BagGemScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        // The gem to join is chosen by UUID before the view opens. The other two gems give the
        // view its further groups.
        BagGemView.SELECT_EQUIP_ID = Put(SmallStone, 5).UUID;
        Put(SmallStone + 2, 2);
        Put(SmallStone + 10, 1);
        DispatchMethod.dispatchEvent(ItemsEvents.OPEN_CHILD_VIEW, BagGemView.PATH);
        Play(0.3f);
    }

    [Fact]
    public void HalfOfTheGemsCanBeMadeButNoneBeyondTheLastLevel()
    {
        // Five stones make two gems at two each, and the count starts at 1 of those 2.
        Assert.Equal("1/2", TextOf("m_LabelCompoundNum"));
        Tap("most");
        Tap("compound");
        Assert.Equal([SmallStone, 2], Assert.Single(Sent("ITEM_CS_COMPOUND")).Values.Skip(1));

        // A row with id 0 removes the goods whose UUID it carries. With the small stones gone, the
        // choice must move on to the next gem in the bag.
        Reply(ItemsEvents.ITEM_SC_INCUPDATE, $"3@0 0 0 0 0 0 0 0 {SmallStone} 0 0@");
        Assert.Equal($"{SmallStone + 2}", BagGemView.SELECT_EQUIP_ID);
        // Two of these gems are held, which would be enough by number, but they are of the last
        // level, so no second request may go out.
        Tap("compound");
        Assert.Single(Sent("ITEM_CS_COMPOUND"));
    }

    [Fact]
    public void OpeningAGroupFoldsTheOther()
    {
        Tap("Tween1/head");
        // The second group opens and the first folds, so at most one group is open at a time.
        Assert.Equal([false, true, false], Find("m_UITable").Below<BagGemTweenItem>().Select(group => group.m_IsPlayTween));
    }
}

public class GoodsIconsScene : TestScene
{
    private Node _row = null!;

    protected override void Open()
    {
        SampleBag.Begin();
        Put(Book, 3);
        _row = new Node("row", UIManager.Instance.UIRoot).Add<Panel>().Node;
        var money = At(-560, 280).Add<CreatePropItem>();
        (money.m_type, money.m_grid) = ([.. Enum.GetValues<CreatePropItemTtpe>()], money.Node.Add<Grid>());
        money.m_grid.Cell = new Vector2(170, 40);

        ItemIcon.Create(At(-500, -20)).Init(new ItemInfo(Book, 12_500));
        ItemIcon.Create(At(-400, -20)).InitMaterialItem(Book, 5, "FFFFFF");
        GoodsItem.Create(At(-300, -20)).SetData(GoodsVO.Of(3011, 1));
        GoodsItem.Create(At(-200, -20), SourcetTipsGoods.sourcetTipsGoods).SetData(GoodsVO.Of(Book, 1));
        GoodsLook.Make<GoodsConfigItem>("GoodsConfigItem@01", At(-100, -20)).InitConfigItem(Sword, 2);
        Tips.CreateTipsMini(At(500, -250), GoodsVO.Of(Sword, 1));
        // Clicks the first icon made, so that what a click brings up is part of the scene too.
        _row.Below<ItemIcon>()[0].OnClickSelf();
    }

    [Theory]
    [InlineData(3, 5, false, "[A01F26]3[-][FFFFFF]/5[-]")]
    [InlineData(3, 3, true, "[FFFFFF]3/3[-]")]
    [InlineData(14_156, 1050, true, "[FFFFFF]14K/1050[-]")]
    [InlineData(999_999, 6800, true, "[FFFFFF]6800[-]")]
    public void ACostShowsWhatIsLackingInRedAndAlwaysItsPrice(int owned, int needed, bool enough, string text)
    {
        // Replaces the three books from Open, so the count shown is exactly the one in the row.
        // Large counts are shortened, as 14156 becomes 14K, and at 999999 only the price is left.
        Put(Book, owned);
        var icon = ItemIcon.Create(_row);
        Assert.Equal((enough, text), (icon.InitMaterialItem(Book, needed, "FFFFFF"), icon.labelCount!.Text));
        Assert.False(icon.labelCount.Fitting.IsCut);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void TheBubbleOfAPieceTellsAllThatItsSetCanDo(bool english)
    {
        Content.English = english;
        // Relies on the five pieces having consecutive ids from Sword on.
        foreach (var piece in Enumerable.Range(Sword, 5))
        {
            var bubble = Tips.CreateTipsMini(_row, GoodsVO.Of(piece, 1))!;
            // A frame passes before the text is checked, so that the bubble has been laid out.
            Stage.Frame();
            Assert.Empty(Readable.Faults(bubble));
            bubble.DestroyNow();
        }
    }

    /// <summary>
    /// An empty node under the row serves as the parent of one icon and gives it its position.
    /// </summary>
    private Node At(float x, float y) => new("place", _row) { Position = new Vector3(x, y, 0) };
}

public class PartnerChoiceScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        // Nothing is opened by hand: the gift's arrival in the bag brings up the choice.
        Put(ThreeFriends, 1);
        Play(0.4f);
    }
}
