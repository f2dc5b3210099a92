using System.Text.RegularExpressions;

namespace Lantern.Game.Features.Study;

/// <summary>A story's text. Its n-th underlined part is read aloud as its n-th hidden English word.</summary>
public sealed partial class PlotText(string source)
{
    public List<string> Words { get; } = [.. Hidden().Matches(source).Select(match => match.Groups[1].Value)];

    /// <summary>For a label: each underlined part is a link to its word, and red while the text is new.</summary>
    public string Markup(bool isRead = false)
    {
        var words = new Queue<string>(Words);
        return Underlined().Replace(Hidden().Replace(source, "").Replace("|", ""), part =>
            !words.TryDequeue(out var word) ? part.Groups[1].Value
            : isRead ? $"[url={word}][u]{part.Groups[1]}[/u][/url]" : $"[url={word}][u][B3232B]{part.Groups[1]}[-][/u][/url]");
    }

    [GeneratedRegex("<u>([^<>]*)<u/>")] private static partial Regex Underlined();
    [GeneratedRegex("<e>([^<>]*)<e/>")] private static partial Regex Hidden();
}
