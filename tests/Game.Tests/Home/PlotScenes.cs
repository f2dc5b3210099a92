/*
 * Plays story dialogues and story cards and records what they report to their callbacks. Each
 * scene opens its story in Open; the facts then tap or let time pass and compare the reports, each
 * a line or page number with a flag for the end.
 */
namespace Lantern.Game.Tests;

public class PlotDialogueScene : TestScene
{
    private readonly List<(int Line, bool IsOver)> _reports = [];

    [Fact]
    public void ATapCompletesTheLineAndTheNextEndsTheRange()
    {
        Tap("dialogueFrame");
        Assert.Empty(_reports);
        for (var tap = 0; tap < 3; tap++) Tap("dialogueFrame");
        Play(0.1f);
        Assert.Equal([(1, false), (0, true)], _reports);
        Assert.False(ShieldRay.isShield);
    }

    [Fact]
    public void AMissingRowEndsAtOnce()
    {
        var hasEnded = false;
        PlotDialogueView.CreatePlotDialogue(-5, () => hasEnded = true);
        Assert.True(hasEnded);
    }

    protected override void Open()
    {
        PlotDialogueView.CreatePlotDialogue(1, 0, 2)!.setClickCallFunc((line, isOver) => _reports.Add((line, isOver)));
        Play(0.1f);
    }
}

public class PlotCardScene : TestScene
{
    /// <summary>
    /// Text outside tags, as in the second row, and a piece closed by the wrong tag, as in the
    /// last, are dropped. Commas split a piece into fields, but a comma within a sentence stays.
    /// </summary>
    [Theory]
    [InlineData(@"[txt]A[\txt][bg][\bg][txt]A[\txt]", "txt:A bg: txt:A")]
    [InlineData(@"lost[img]cat,10,20[\img]", "img:cat|10|20")]
    [InlineData(@"[txt]Two fish, and he sails.,0,-200[\txt]", "txt:Two fish, and he sails.|0|-200")]
    [InlineData(@"[txt]a (b)[\txt][txt]c[\bg][txt]d[\txt]", "txt:d")]
    public void OnlyWholePiecesCount(string text, string pieces) =>
        Assert.Equal(pieces, string.Join(' ', PlotBubbling.Pieces(text).Select(piece => $"{piece.Key}:{string.Join('|', piece.Fields)}")));

    [Fact]
    public void ATapTurnsThePageAndTakesItsTimerAway()
    {
        var reports = new List<(int, bool)>();
        PlotBubbling.currBubbling!.callFunc = (page, isOver) => reports.Add((page, isOver));
        Tap("cardFrame");
        // A page lasts 4 seconds. After 3 the new page still stands, and after 5 its own timer has
        // ended it; a timer left from the first page would add a report.
        Play(3);
        Assert.Equal([(1, false)], reports);
        Play(2);
        Assert.Equal([(1, false), (2, true)], reports);
    }

    protected override void Open()
    {
        PlotBubbling.getCurr(51, [2], 4);
        Play(0.1f);
    }
}
