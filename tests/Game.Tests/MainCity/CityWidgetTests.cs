/*
 * Tests single widgets and their calculations without a server or a walk through the city. Most
 * tests show a widget, feed it values made by hand and let time pass before they read its nodes;
 * the pointer, the missing buffs and the time left are also checked through static methods.
 * Besides what the class names, the digits over a unit and the match grid are covered.
 */
namespace Lantern.Game.Tests;

/// <summary>The pointer, a captain's buffs, speech bubbles and the time of a buff.</summary>
public class CityWidgetTests : GameTest
{
    /// <summary>
    /// The frame is centred on the origin, 100 to each side and 50 up and down, and the way starts
    /// at (0, 20). Towards (-400, 220) it rises 200 over 400, meets the top edge at 50 after 0.15
    /// of the way, and so leaves at X -60.
    /// </summary>
    [Theory]
    [InlineData(900, 20, 100, 20)]
    [InlineData(0, -500, 0, -50)]
    [InlineData(-400, 220, -60, 50)]
    public void ThePointerSitsWhereTheWayLeavesItsFrame(float x, float y, float atX, float atY) =>
        Assert.True(Vector2.Distance(new(atX, atY), MonsterTargetTips.GetIntersection(new(0, 20), new(x, y), new(200, 100))) < 0.01f);

    [Fact]
    public void ACaptainShowsItsOldBuffsAndThenLosesThem()
    {
        var (attack, life) = (new BuffDBNode { Id = 1, SubType = 1 }, new BuffDBNode { Id = 2, SubType = 3 });
        List<BuffDBNode> before = [attack, attack, life];
        // Equal entries count one by one: of two attacks and one life only one attack remains, so
        // one attack and the life must go.
        var lost = MonsterView.FindMissingElements([attack], before, (a, b) => a == b);
        var top = Show(UIConfig.MapEnemyCaptainUI).Get<MonsterUIItem>()!;
        var rings = Show(UIConfig.MapCaptainBuffRings).Get<MapCaptainBuffRings>()!;
        top.SetBuffIcons(before, before, lost);
        rings.OnRefresh(before, before, lost);

        // The old state has to be seen first, and only the second stretch of time takes the lost
        // buffs away.
        Play(2);
        Assert.Equal(("Atk2 Hp1", "Red Red Green"), Seen());
        Play(2);
        Assert.Equal(("Atk1", "Red"), Seen());

        (string, string) Seen() => (
            string.Join(' ', top.buffItems.Where(item => item.buffIcon.Node.Active).Select(item => item.iconName + item.numLabel.Text)),
            string.Join(' ', rings.gos.Where(ring => ring.Node.Shown && ring.Alpha > 0).Select(ring => ring.Name)));
    }

    [Fact]
    public void TwoBubblesStandAtMostAndTheEndOfTheTalkTakesBoth()
    {
        StartInterface();
        var creator = new Node("Bubbles", UIManager.Instance.UIRoot).Add<ScenarioBubbleCreater>();
        Play(0.1f);
        foreach (var id in new[] { 101, -1, 102, 103 })
        {
            DispatchMethod.dispatchEvent(ScenarioBubbleCreater.AddBubble, id);
            Play(0.1f);
        }
        Play(0.5f);
        // Three different positive ids were sent, yet no more than two bubbles may stand.
        Assert.Equal(2, creator.Node.Children.Count);
        DispatchMethod.dispatchEvent(MainScenarioBubble.BubbleEnd);
        Play(0.5f);
        Assert.Empty(creator.Node.Children);
    }

    [Fact]
    public void ADegreeShowsItsDigitsWhileItsUnitLives()
    {
        var tips = Show(MonsterTips.ITEM_PATH).Get<MonsterTips>()!;
        var unit = Content.Make("Role_5011@01")!.Get<Role>();
        // The shorter number comes second, so a digit left over from 305 would show up in 47.
        foreach (var degree in new[] { 305, 47 })
        {
            tips.SetValue(new MonsterTipsInfo { monsterDegree = degree, monsterHP = 9, targe = unit });
            Assert.Equal($"{degree}", string.Concat(tips.m_grid.Node.Below<Picture>().Select(digit => digit.Name)));
        }
        // Changes the info the widget already holds, without another SetValue, so the tip must
        // notice the death by itself.
        tips.monsterInfo!.monsterHP = 0;
        Play(0.1f);
        Assert.False(tips.Node.Shown);
    }

    [Fact]
    public void TheMatchGridSwapsNeighboursOnlyForALine()
    {
        var board = new Node("Board").Add<Eliminate>();
        Play(0.1f);
        Assert.Empty(Eliminate.CheckEliminate(board.lattice));

        board.lattice = [[1, 1, 0, 1], [2, 3, 2, 3]];
        // A third pick is refused while two are selected. Swapping these two gives 3 2 2 3, which
        // is no line, so the row must return to its old state.
        Assert.True(board.AddHaveSelectObject(new(1, 0)) && board.AddHaveSelectObject(new(1, 1)) && !board.AddHaveSelectObject(new(1, 0)));
        Play(1.6f);
        Assert.Equal([2, 3, 2, 3], board.lattice[1]);
        Assert.Empty(board.haveSelectObject);

        // Swapping the last two of 1 1 0 1 gives three ones in a row, so this exchange stands.
        board.AddHaveSelectObject(new(0, 2));
        board.AddHaveSelectObject(new(0, 3));
        Stage.Frame();
        Assert.Equal([1, 1, 1, 0], board.lattice[0]);
        // Gaps, written as -1, move to the front while 4 and 2 keep their order.
        Assert.Equal([-1, -1, 4, 2], Eliminate.FilledEliminate([[4, -1, 2, -1]])[0]);
    }

    /// <summary>
    /// 3725 is 3600 + 2 * 60 + 5, so all three parts appear; 60 leaves no hours and no seconds, and
    /// only the minute is written.
    /// </summary>
    [Theory]
    [InlineData(3725, "剩余1小时2分钟5秒")]
    [InlineData(60, "剩余1分钟")]
    public void TimeLeftOmitsItsEmptyParts(long seconds, string text) => Assert.Equal(text, BuffDesDialog.Remaining(seconds));
}
