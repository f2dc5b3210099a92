namespace Lantern.Game.Tests;

public class TemplateTests : GameTest
{
    [Fact]
    public void EveryTemplateLoads()
    {
        // A piece that only works inside another template (it binds to its user's class) is checked through its users.
        var used = Content.Paths.Where(path => path.StartsWith("templates/", StringComparison.Ordinal))
            .SelectMany(path => System.Text.RegularExpressions.Regex.Matches(Content.Text(path)!, "(?:template|frame)=\"([^\"]+)\""))
            .Select(match => match.Groups[1].Value.Split('=')[^1].TrimEnd('}')).ToHashSet();
        var faults = Content.TemplateIds.Where(id => !used.Contains(id)).Select(Content.Check).OfType<string>().Distinct().ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void NoTextIsSmallerThanCanBeRead()
    {
        Stage.Strict = false;
        var small = Content.TemplateIds.Select(id => Content.Make(id, shown: false)).OfType<Node>().SelectMany(Readable.TooSmall).ToList();
        Assert.True(small.Count == 0, string.Join('\n', small));
    }
}
