namespace Lantern.Game.Tests;

public class LabelTests : GameTest
{
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("lost<centre>kept", "kept")]
    [InlineData("a > b", " b")]
    [InlineData("<style=[ff0000][-]01>abc", "a[ff0000]b[-]c")]
    [InlineData("<style=[b][/b]><style = [ff0000][-]1>ab", "[b][ff0000]a[/b][-][b]b[/b]")]
    [InlineData("<style=[b]>ab", "ab")]
    public void TagsAreTakenOffTheText(string content, string shown) => Assert.Equal(shown, Dressed(content).Text);

    [Fact]
    public void TagsDressTheLabel()
    {
        var label = Dressed("<fontsize=12><fontsize=30><right><centre><Gradient=[ff0000][0000ff]><outline=[000000][x=1][y=2]>Hi");
        Assert.Equal((30, Pivot.Right, new Color(1, 0, 0), new Color(0, 0, 1)), (label.Size, label.Pivot, label.Upper, label.Lower));
        Assert.Equal((Outline.Outline, Color.Black, new Vector2(1, 2)), (label.Outline, label.OutlineColor, label.OutlineDistance));
        Assert.Equal(Outline.None, Dressed("<outline=[000000][x=1]>Hi").Outline);
        Assert.Equal(Outline.Outline8, Dressed("<outline8=[000000][x=1][y=2]>Hi").Outline);
    }

    [Theory]
    [InlineData("https://example.org/news", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("calc.exe", false)]
    public void OnlyWebLinksOpen(string address, bool opens)
    {
        List<string> opened = [];
        Device.LinkOpened.Add(opened.Add);
        Tap(Dressed("<link>" + address).Node);
        Assert.Equal(opens, opened.Contains(address));
    }

    [Fact]
    public void LongTextsAreCutToFit()
    {
        const string Verse = "灯影里的戏班走过八座山，一路敲鼓一路唱";
        var lines = WidgetTools.CutLabel(Verse, 20, 110);
        Assert.Equal(Verse, string.Concat(lines));
        Assert.All(lines[..^1], line => Assert.Equal(5, line.Length));

        var label = Dressed(Verse);
        label.Node.Add<LabelLengthLimit>();
        Play(0.1f);
        Assert.EndsWith("...", label.Text);
        Assert.InRange(label.TextWidth, 80, 100);
        Assert.Equal(["a[FFFFFF]b[-]c"], WidgetTools.CutLabelTurnning("a<b>c", 20, 100));
    }

    [Theory]
    [InlineData(-5, "00:00:00", "00:00:00")]
    [InlineData(59, "00:00:59", "00:59")]
    [InlineData(3600, "01:00:00", "01:00:00")]
    [InlineData(86400, "24:00:00", "24:00:00")]
    public void SpansOfTime(int seconds, string full, string brief) =>
        Assert.Equal((full, brief), (CommonFunction.IntChooseTime(seconds), CommonFunction.IntChooseTime2(seconds)));

    [Fact]
    public void DaysMillionsAndServerMoments()
    {
        Assert.Equal($"1{this.GetText(9946)}00:00:01", CommonFunction.IntChooseTime(86401));
        Assert.Equal("10,000,000", CommonFunction.ChangeNumber(10_000_000));
        Assert.Equal("12.3" + this.GetText(9994), CommonFunction.ChangeNumber(12_345_678));
        Assert.Equal($"[b]{DateTimeOffset.UnixEpoch.AddDays(9).LocalDateTime:MM-dd HH:mm}", CommonFunction.GetTime(9 * 86400));
    }

    [Fact]
    public void FiguresComeAndGoWithTheNumber()
    {
        var numbers = Show(TestTemplates.Add("Figures@01", """<grid bind="m_UIGrid"><Numbers/></grid>""")).Get<Numbers>()!;
        foreach (var (value, figures) in new[] { (5, "5"), (120, "120"), (7, "7"), (-3, "7") })
        {
            numbers.Value = value;
            Assert.Equal(figures, string.Concat(numbers.Node.Below<Picture>().Select(picture => picture.Name)));
        }
    }

    private static Label Dressed(string content)
    {
        var label = new Node("Label").Add<Label>();
        LabelFactory.Static_Process(content, label);
        return label;
    }
}
