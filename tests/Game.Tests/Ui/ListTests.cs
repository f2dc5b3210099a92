namespace Lantern.Game.Tests;

public class ListTests : GameTest
{
    private const string Row = """<picture art="common_Common/row" size="400 96" touch="400 96"/>""";

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 3)]
    [InlineData(100, 10)]
    public void APoolMakesNoMoreRowsThanItNeeds(int items, int rows) => Assert.Equal(rows, Pool(items).m_pool.Count);

    [Fact]
    public void DraggingThroughAPoolKeepsEveryItemAtItsPlaceUpToTheLast()
    {
        var pool = Pool(40);
        for (var pull = 0; pull < 12; pull++)
        {
            Stage.Drag(new Vector2(640, 160), new Vector2(0, 400));
            Play(0.1f);
            Assert.All(pool.m_pool, row => Assert.Equal(250 - 100 * ((NumberRow)row).Number, InList(pool, row), 0.1));
        }
        Play(2);
        Assert.Equal([34, 35, 36, 37, 38, 39], InView(pool));
        Assert.Equal(30, pool.m_index);
    }

    [Fact]
    public void APoolJumpsFollowsAndShrinks()
    {
        var pool = Pool(100);
        pool.SetProgress(0.5f);
        pool.m_InfoList.Add(100);
        pool.AddFinallyItem();
        Assert.Equal(47, InView(pool)[0]);

        pool.SetProgress(2);
        pool.m_InfoList.Add(101);
        pool.AddFinallyItem();
        Assert.Equal(101, InView(pool)[^1]);

        pool.SetList(Enumerable.Range(0, 5).ToList());
        Stage.Frame();
        Assert.Equal([0, 1, 2, 3, 4], InView(pool));
    }

    [Fact]
    public void AGrowingPoolAsksAtItsEndAndKeepsItsPlace()
    {
        var pool = Pool(20, "m_UpdateType=\"Blockupdate\"");
        pool.m_function = () =>
        {
            pool.SetList(Enumerable.Range(0, pool.m_InfoList.Count + 20).ToList());
            pool.ReSet();
        };
        Play(1);
        Assert.Equal(20, pool.m_InfoList.Count);
        pool.SetFinallyItem();
        Play(3);
        Assert.Equal((40, 14), (pool.m_InfoList.Count, InView(pool)[0]));
    }

    [Theory, InlineData(5, 5), InlineData(7, 30)]
    public void AListThatCanBeScrolledAsksForMoreHoweverShortItsFirstPage(int firstPage, int all)
    {
        var pool = Pool(firstPage, "m_UpdateType=\"Blockupdate\"");
        pool.m_function = () =>
        {
            pool.SetList(Enumerable.Range(0, all).ToList());
            pool.ReSet();
        };
        pool.SetFinallyItem();
        Play(1);
        Assert.Equal((all, firstPage - Math.Min(firstPage, 6)), (pool.m_InfoList.Count, InView(pool)[0]));
    }

    [Theory, InlineData(30), InlineData(60), InlineData(240)]
    public void APoolThatGetsNoMoreAsksAsOftenOnEveryScreen(int rate)
    {
        var (pool, asked) = (Pool(20, "m_UpdateType=\"Blockupdate\""), 0);
        pool.m_function = () => asked++;
        pool.SetFinallyItem();
        for (var frame = 0; frame < 3 * rate; frame++) Stage.Frame(1f / rate);
        Assert.Equal(3, asked);
    }

    [Fact]
    public void WrappedRowsJumpWithinTheirRangeAndReturnOnAReset()
    {
        var list = Show(TestTemplates.Add("Wrap@01", $"""
            <panel clip="400 300" scroll="y"><node at="0 100"><KWUIWrapContent/><node times="5">{Row}</node></node></panel>
            """));
        var wrap = list.Below<KWUIWrapContent>()[0];
        var shown = new int[5];
        wrap.onInitializeItem = (_, row, index) => shown[row] = index;
        wrap.ReSetItems(0, 7);
        Assert.Equal([0, 1, 2, 3, 4], shown);

        for (var step = 0; step < 12; step++) list.Get<Scroller>()!.MoveBy(new Vector2(0, 50));
        Assert.Equal([5, 6, 7, 3, 4], shown);
        wrap.ReSetItems(0, 7);
        Assert.Equal([0, 1, 2, 3, 4], shown.Order());
        Assert.Equal(Vector2.Zero, list.Get<Panel>()!.ClipOffset);
    }

    [Fact]
    public void AGlideStopsAtTheEdgeOfTheContent()
    {
        var list = Show(TestTemplates.Add("Strip@01", $"""
            <panel clip="800 100" scroll="x"><grid at="-200 0" cell="400 100"><node times="5">{Row}</node></grid></panel>
            """));
        var scroller = list.Get<Scroller>()!;
        ScrollViewHelper.StickOnTop(scroller, list.Below<Picture>()[1].Node);
        Play(1);
        Assert.Equal(-400, list.Position.X, 0.5);
        ScrollViewHelper.MoveRelative(scroller, -5000);
        Play(1);
        Assert.Equal(-1200, list.Position.X, 0.5);
    }

    [Fact]
    public void AStripTurnsPageByPage()
    {
        var strip = new Node("Strip").Add<PageChange>();
        (strip.direction, strip.itemSize, strip.pageSize, strip.mTween) = (PageChangeDirection.UP_DOWN, 50, 150, false);
        (strip.itemTarget, strip.count) = (new Node("Item", strip.Node), 7);
        List<int> pages = [];
        strip.pageUpdate = items => pages.Add(items.Count);
        strip.play();
        strip.preClick();
        for (var turn = 0; turn < 4; turn++) strip.nextClick();
        Assert.Equal([3, 3, 1], pages);
        Assert.Equal((300, -275), (strip.box!.Position.Y, strip.list[6].Position.Y));
    }

    [Fact]
    public void ALongSwipeTurnsTheCarouselOfAGift()
    {
        const int OneOfThree = 600010;
        var gift = GoodsVO.Of(OneOfThree, 1);
        BagVo.Instance.SetGoodsClassify(gift, (int)BagType.Gift);
        var slots = Show(TestTemplates.Add("Choice@02", """
            <panel><SelectPanel/>
              <picture bind="selectItems ClickReceiver" at="-300 0" size="200 200"><SelectItems/></picture>
              <picture bind="selectItems ClickReceiver" size="200 200"><SelectItems/></picture>
              <picture bind="selectItems ClickReceiver" at="300 0" size="200 200"><SelectItems/></picture>
            </panel>
            """)).Below<SelectItems>();
        Assert.Equal(SelectPanel.SelectableList, slots.Select(slot => slot.GoodID));

        foreach (var way in new[] { 80, -150 }) Stage.Drag(new Vector2(640, 360), new Vector2(way, 0));
        Play(0.3f);
        Assert.Equal([(300, 0.84f), (-300, 0.84f), (0, 1)], slots.Select(slot => (slot.Node.Position.X, slot.Node.Scale.X)));
    }

    private LoopPool Pool(int items, string settings = "")
    {
        TestTemplates.Add("NumberRow@01", $"<node><NumberRow/>{Row}</node>");
        var pool = Show(TestTemplates.Add("Pool@01", $"""
            <node><LoopPool ItemName="NumberRow@01" {settings}/><panel clip="400 600"><grid at="0 250" cell="400 100"/></panel></node>
            """)).Get<LoopPool>()!;
        pool.SetList(Enumerable.Range(0, items).ToList());
        pool.ReSet();
        Stage.Frame();
        return pool;
    }

    private static float InList(LoopPool pool, Component row) => pool.m_LMpanel!.Node.FromWorld(row.Node.WorldPosition).Y;

    private static List<int> InView(LoopPool pool) =>
    [
        .. pool.m_pool.Cast<NumberRow>()
            .Where(row => row.Node.Shown && Math.Abs(pool.Node.FromWorld(row.Node.WorldPosition).Y) < 300).Select(row => row.Number),
    ];
}

/// <summary>A row that remembers the number it was given.</summary>
public class NumberRow : PoolItemBase
{
    public int Number;

    public override void SetInit(object obj) => Number = (int)obj;
}
