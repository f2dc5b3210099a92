using System.Globalization;
using System.Text;

namespace Lantern.Server;

/// <summary>What players write for others to read.</summary>
internal static class Wording
{
    // The first four separate the names of a list; the others begin or end markup.
    private const string Signs = "|@=,[]<>";

    // Unicode counts these as letters and signs, but they show nothing: fillers, joiners and placeholders.
    private const string Empty = "\u034F\u115F\u1160\u17B4\u17B5\u2800\u3164\uFFA0\uFFFC";

    /// <summary>Whether others can be shown the name as it is, in every list and label.</summary>
    public static bool IsName(string text) =>
        TableText.IsPlain(text) && !text.Any(Signs.Contains) && Visible(text) == text && !text.EnumerateRunes().Any(IsHeaped);

    /// <summary>
    /// Whether one name could be taken for the other. Of a name in both languages, such as "布谷班 Cuckoos", each player sees only one half.
    /// </summary>
    public static bool AreAlike(string one, string other) => Halves(one).Intersect(Halves(other), StringComparer.OrdinalIgnoreCase).Any();

    /// <summary>
    /// Whether the text has letters whose case the database does not ignore: "E" and "e" are the same to it, but "É" and "é" are not.
    /// </summary>
    public static bool HasCaseOfItsOwn(string text) =>
        text.Any(letter => !char.IsAscii(letter) && char.ToUpperInvariant(letter) != char.ToLowerInvariant(letter));

    private static IEnumerable<string> Halves(string name)
    {
        var gap = name.IndexOf(' ');
        return gap > 0 && name[..gap].All(letter => letter is >= '一' and <= '鿿') ? [name, name[..gap], name[(gap + 1)..]] : [name];
    }

    /// <summary>The text without the invisible characters that turn, hide or break the text beside them.</summary>
    public static string Visible(string text) => string.Concat(text.EnumerateRunes().Where(letter => !IsUnseen(letter)));

    // Accents that stand on the letter before them. Any number of them can be heaped on one letter.
    private static bool IsHeaped(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    private static bool IsUnseen(Rune letter) => Empty.Contains($"{letter}") || Rune.GetUnicodeCategory(letter)
        is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator;
}
