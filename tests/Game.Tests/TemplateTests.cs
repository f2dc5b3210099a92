/*
 * Checks the game's content as a whole: that templates load, that the sounds they name exist, and
 * that their text is large enough. Each test gathers its faults before its one assertion, so a
 * single run lists them all.
 */
using System.Text.RegularExpressions;

namespace Lantern.Game.Tests;

public class TemplateTests : GameTest
{
    /// <summary>
    /// Ids used by other templates are read from the raw text. Of a value such as
    /// "{frame=Card@01}", what follows the last "=" counts, without the brace: "Card@01".
    /// </summary>
    [Fact]
    public void EveryTemplateLoads()
    {
        // A piece that only works inside another template (it binds to its user's class) is checked through its users.
        var used = Content.Paths.Where(path => path.StartsWith("templates/", StringComparison.Ordinal))
            .SelectMany(path => Regex.Matches(Content.Text(path)!, "(?:template|frame)=\"([^\"]+)\""))
            .Select(match => match.Groups[1].Value.Split('=')[^1].TrimEnd('}')).ToHashSet();
        var faults = Content.TemplateIds.Where(id => !used.Contains(id)).Select(Content.Check).OfType<string>().Distinct().ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// The pattern wants a small letter and no braces in the value, so bindings and plain numbers
    /// are passed over.
    /// </summary>
    [Fact]
    public void EverySoundThatATemplateNamesIsThere()
    {
        // The old plays name music that they can do without.
        var named = new Regex("\\b(?:ambience|clip|music|sound|soundName)=\"([^\"{}]*[a-z][^\"{}]*)\"");
        var missing = Content.Paths.Where(path => path.StartsWith("templates/", StringComparison.Ordinal) && !path.Contains("/drum/"))
            .SelectMany(path => named.Matches(Content.Text(path)!), (path, match) => (Path: path, Sound: match.Groups[1].Value))
            .Where(use => !Content.HasSound(use.Sound)).ToList();
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    [Fact]
    public void NoTextIsSmallerThanCanBeRead()
    {
        Stage.Strict = false;
        // Pieces that EveryTemplateLoads leaves to their users are made here too, each by itself
        // and not shown.
        var small = Content.TemplateIds.Select(id => Content.Make(id, shown: false)).OfType<Node>().SelectMany(Readable.TooSmall).ToList();
        Assert.True(small.Count == 0, string.Join('\n', small));
    }
}
