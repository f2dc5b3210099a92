using System.Globalization;
using System.Text;

namespace Lantern.Server;

/// <summary>What players write for others to read.</summary>
internal static class Wording
{
    // Lists of names are cut at the first four, and the others begin markup.
    private const string Signs = "|@=,[]<>";

    /// <summary>Whether others can be shown the name as it is, in every list and label.</summary>
    public static bool IsName(string text) => TableText.IsPlain(text) && !text.Any(Signs.Contains) && Visible(text) == text;

    /// <summary>The text without signs that nobody sees, but that turn, hide or break what stands beside them.</summary>
    public static string Visible(string text) => string.Concat(text.EnumerateRunes().Where(letter => Rune.GetUnicodeCategory(letter)
        is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator)));
}
