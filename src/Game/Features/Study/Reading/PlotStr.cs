using System.Text.RegularExpressions;

namespace Lantern.Game.Features.Study;

/// <summary>A piece of a story's text. An underlined one is read aloud as its English word.</summary>
public sealed partial record PlotStr(string value, bool is_unline = false, string english = "")
{
    /// <summary>The pieces in their order. The n-th underlined one gets the n-th of the English words that the text hides.</summary>
    public static List<PlotStr> analysis(string text)
    {
        var words = new Queue<string>(Hidden().Matches(text).Select(match => match.Groups[1].Value));
        var parts = Underlined().Split(Hidden().Replace(text, "").Replace("|", ""));        // plain and underlined in turns
        return [.. parts.Select((part, place) =>
            place % 2 == 0 ? new PlotStr(part) : new PlotStr(part, true, words.TryDequeue(out var word) ? word : ""))];
    }

    /// <summary>The pieces that have a word to read aloud.</summary>
    public static List<PlotStr> Marked(string text) => analysis(text).FindAll(piece => piece.english != "");

    public static List<string> Words(string text) => Marked(text).ConvertAll(piece => piece.english);

    [GeneratedRegex("<u>([^<>]*)<u/>")] private static partial Regex Underlined();
    [GeneratedRegex("<e>([^<>]*)<e/>")] private static partial Regex Hidden();
}
