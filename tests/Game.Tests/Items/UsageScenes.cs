using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

/// <summary>The base of the scenes that begin with goods in the bag and one screen of the usage chain.</summary>
public abstract class UsageScene : TestScene
{
    protected void Begin(string screen, int id, int count, GoodAbilityType ability = GoodAbilityType.None, int usedNum = 0)
    {
        SampleBag.Begin();
        Show(screen, new GoodUse(Put(id, count), ability, usedNum));
    }

    protected void Press(string name)
    {
        Tap(InTopUsageScreen(name));
        Play(0.05f);
    }

    protected object[] Request(string name) => [.. Assert.Single(Sent(name)).Values.Skip(1)];
}

public class BagUseScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagUseView, Book, 150);

    [Fact]
    public void ASaleIsNotCappedAndNamesTheLastStack()
    {
        Put(Book, 1, "last");
        foreach (var button in new[] { "m_SellBtn", "m_MaxBtn", "m_UseBtn" }) Press(button);
        Assert.Equal("+22,650", TextOf("m_Price"));
        Press("m_UseBtn");

        Assert.Equal([1, Book, "last", 151], Request("ITEM_CS_DESORTYITEM"));
        Assert.Equal(0, UIManager.Instance.getViewsCount);
    }

    [Fact]
    public void APieceThatIsWornIsOwned()
    {
        const int wornBag = 11;
        UIManager.Instance.ClosePanel(UIConfig.BagUseView);
        Reply(ItemsEvents.ITEM_SC_INCUPDATE, $"{wornBag}@0 {Sword} 1 0 0 0 0 0 worn 0 0@");
        GoodDisplay.Open(BagVo.Instance.GetGoodsVO("worn")!);
        Play(0.1f);
        Assert.Equal("1", TextOf("m_GoodQuantity"));
    }

    [Fact]
    public void TheLastOneSkipsTheCountAndCancellingSendsNothing()
    {
        Put(Book, 1);
        Press("m_SellBtn");
        Assert.True(UIManager.Instance.HasView(UIBaseType.BagSecondSureView));
        Press("m_CloseBtn");
        Assert.Empty(Sent("ITEM_CS_DESORTYITEM"));
        Assert.True(UIManager.Instance.HasView(UIBaseType.BagUseView));
    }
}

public class BagFragmentationScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagFragmentationView, Silk, 27);

    [Fact]
    public void OnlyWholeSetsOfPiecesAreSpent()
    {
        Press("m_UseBtn");
        Press("m_MaxBtn");
        Press("m_UseBtn");
        var made = ((GoodUsage)UIManager.Instance.GetView(UIBaseType.BagSecondSureView)!).m_GoodItem!.goodsVo!;
        Assert.Equal((ForgeStone, 2), (made.goodsID, made.goodsNum));
        Press("m_UseBtn");
        Assert.Equal([3, Silk, $"{Silk}", 20], Request("ITEM_CS_USEMATERIAL"));
    }

    [Fact]
    public void TooFewPiecesLeadNowhere()
    {
        Put(Silk, 9);
        Assert.Equal(("9", "9 / 10"), (TextOf("m_GoodQuantity"), TextOf("m_GoodNum")));
        Press("m_UseBtn");
        Press("m_UseBtn");
        Assert.False(UIManager.Instance.HasView(UIBaseType.BagSecondSureView));
    }
}

/// <summary>A stone has the most buttons.</summary>
public class BagStoneScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagFragmentationView, SmallStone, 4);
}

public class BagGiftScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagGiftView, LuckyBag, 3);
}

public class BagSourceScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagSource, Book, 3);
}

public class BagConfirmScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagSecondSureView, Book, 9, GoodAbilityType.Sell, 4);
}

public class BagBatchScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagBatchSelect, RedGift, 150, GoodAbilityType.Use);

    [Fact]
    public void AUseStaysBetweenOneAndTheLimit()
    {
        Assert.True(Visible("m_UICutMask") && !Visible("m_UIAddMask"));
        Press("more");
        Assert.Equal("2/150", TextOf("m_GoodNum"));
        Press("m_MaxBtn");
        Assert.Equal("99/150", TextOf("m_GoodNum"));
        Assert.True(Visible("m_UIAddMask") && !Visible("m_UICutMask"));
    }
}

public class BagOptionalScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagPartnerOptional, Invitation, 3, GoodAbilityType.Optional);

    [Fact]
    public void PicksAreSpreadOverTheOptionsUpToTheNumberOfGifts()
    {
        void Pick(int key, int step) => DispatchMethod.dispatchEvent(UiEvents.CC_BAG_OPTIONAL_1, new ItemInfo(key, step));
        Pick(4, 1);
        Press("m_CancelBtn");
        Press("m_UseBtn");
        Assert.False(UIManager.Instance.HasView(UIBaseType.BagSecondSureView));

        foreach (var (key, step) in new[] { (3, 1), (3, -1), (2, 1), (3, -1), (2, 1), (1, 1), (4, 1) }) Pick(key, step);
        Assert.EndsWith("3/3", Label.Plain(TextOf("m_LabelNumber")));
        Press("m_UseBtn");
        Press("m_UseBtn");
        Assert.Equal([2, Invitation, $"{Invitation}", 3, "2,2|1,1"], Request("CS_OPEN_ANY_SELECT_GIFT"));
    }
}

public class BagOneOfAllScene : UsageScene
{
    protected override void Open() => Begin(UIConfig.BagPartnerOptional, Invitation, 1, GoodAbilityType.Optional);

    [Fact]
    public void ATapChoosesTheOneFriendWhoThenStandsInTheQuestion()
    {
        var page = (BagPartnerOptional)UIManager.Instance.GetView(UIBaseType.BagPartnerOptional)!;
        var friends = page.Node.Below<BagGoodItem>();
        Assert.Empty(page.Node.Below<SelectItem>());
        foreach (var friend in new[] { friends[0], friends[2] }) Tap(friend.Node);
        Assert.Equal([friends[2]], friends.Where(friend => friend.m_Chosen!.Shown));
        Press("m_UseBtn");

        var question = (BagSecondSureView)UIManager.Instance.GetView(UIBaseType.BagSecondSureView)!;
        Assert.Equal((friends[2].goodsVo!.goodsID, friends[2].m_Name!.Text),
            (question.m_GoodItem!.goodsVo!.goodsID, question.m_LabelPick.Text));
        Press("m_UseBtn");
        Assert.Equal([2, Invitation, $"{Invitation}", 1, "3,1"], Request("CS_OPEN_ANY_SELECT_GIFT"));
    }
}
