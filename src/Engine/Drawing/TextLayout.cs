using System.Runtime.InteropServices;
using System.Text;

namespace Lantern.Engine;

/// <param name="Most">The widest that a single line may be: what goes beyond gives way to an ellipsis. 0 for any width.</param>
internal readonly record struct TextStyle(
    float Size, bool Bold, Vector2 Spacing, float Wrap, bool Markup, Align Align, Both Both, string Gloss, float Most = 0);

/// <summary>One placed letter. X runs right and Base (its base line) down from the text's upper left corner.</summary>
internal record struct Letter(int Code, Glyph Glyph, float Size, float Advance, Marks Marks, int Line, float X, float Base);

/// <summary>Breaks a text into lines and places its letters, in design units.</summary>
internal sealed class TextLayout
{
    private const int FirstChinese = 0x2E80;
    private const float LineHeight = 1.2f, BaseLine = 0.95f, DotsHeight = 0.28f, SmallSize = 0.65f, BesideSize = 0.72f, SmallestGloss = 13;
    private const string NeverFirst = "，。、！？；：）》」』】”’…,.!?;:)%", NeverLast = "（《「『【“‘(", Closing = "）》」』】";

    /// <summary>Where a line of a short Chinese paragraph best ends: after a sentence, or else after a clause.</summary>
    private static readonly string[] ClauseEnds = ["。！？；", "，"];

    private const int MostClauseLines = 3;
    private const float ShortestClause = 0.3f;

    private readonly MarkupReader _markup = new();
    private readonly List<float> _widths = [];

    public List<Letter> Letters { get; } = [];
    public Vector2 Size { get; private set; }
    public float LineStep { get; private set; }
    public int Lines => _widths.Count;

    /// <summary>Counts the calls of <see cref="Set"/>.</summary>
    public int Version { get; private set; }

    public void Set(string text, TextStyle style)
    {
        Version++;
        LineStep = style.Size * LineHeight + style.Spacing.Y;
        Read(text, style);
        if (style.Most > 0) CutShort(style);
        _widths.Clear();
        var byClause = false;
        for (var start = 0; start < Letters.Count;)
        {
            var rest = CollectionsMarshal.AsSpan(Letters)[start..];
            if (start == 0 || Letters[start - 1].Code == '\n')
                byClause = style.Wrap > 0 && LinesOf(rest, style) is > 1 and <= MostClauseLines;
            var count = byClause ? ClauseLine(rest, style) : FullLine(rest, style);
            PlaceLine(rest[..count], style);
            start += count;
        }
        LowerDots(CollectionsMarshal.AsSpan(Letters));
        var height = Math.Max(1, Lines) * LineStep - style.Spacing.Y;
        if (style.Gloss != "" && Lines > 0) height += PlaceGloss(style);

        var width = 0f;
        foreach (var line in _widths) width = MathF.Max(width, line);
        Size = new Vector2(width, height);
        foreach (ref var letter in CollectionsMarshal.AsSpan(Letters)) letter.X += (width - _widths[letter.Line]) * (int)style.Align / 2;
    }

    private void Read(string text, TextStyle style)
    {
        Letters.Clear();
        _markup.Reset();
        for (var i = 0; i < text.Length;)
        {
            if (style.Markup && _markup.Take(text, ref i)) continue;
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            i += length;
            if (rune.Value == '\r') continue;
            var marks = _markup.Marks;
            var glyph = Fonts.Glyph(Rune.IsControl(rune) ? ' ' : rune.Value, style.Bold || marks.Bold);
            var size = marks.Raised == 0 ? style.Size : style.Size * SmallSize;
            // The right half of a Chinese bracket is blank, which would tear a stop from its word.
            if (Letters.Count > 0 && Closing.Contains((char)Letters[^1].Code)
                && rune.Value >= FirstChinese && NeverFirst.Contains((char)rune.Value))
                CollectionsMarshal.AsSpan(Letters)[^1].Advance /= 2;
            Letters.Add(new Letter(rune.Value, glyph, size, rune.Value == '\n' ? 0 : glyph.Advance * size, marks, 0, 0, 0));
        }
    }

    private void CutShort(TextStyle style)
    {
        var dots = Fonts.Glyph('…', style.Bold);
        var room = style.Most - dots.Advance * style.Size;
        for (var at = 0; at < Letters.Count; at++)
        {
            room -= Letters[at].Advance + style.Spacing.X;
            if (room >= 0) continue;
            Letters[at] = new Letter('…', dots, style.Size, dots.Advance * style.Size, Letters[at].Marks, 0, 0, 0);
            Letters.RemoveRange(at + 1, Letters.Count - at - 1);
        }
    }

    // How many letters the next line takes.
    private static int FullLine(ReadOnlySpan<Letter> rest, TextStyle style)
    {
        int count = 0, lastBreak = 0;
        for (var x = 0f; count < rest.Length; count++)
        {
            var letter = rest[count];
            if (count > 0 && BreaksBetween(rest[count - 1].Code, letter.Code)) lastBreak = count;
            if (style.Wrap > 0 && count > 0 && letter.Code != ' ' && x + letter.Advance > style.Wrap + 0.01f)
                return lastBreak > 0 ? lastBreak : count;
            x += letter.Advance + style.Spacing.X;
            if (letter.Code == '\n') return count + 1;
        }
        return count;
    }

    // A short Chinese paragraph breaks after a clause rather than within a word, unless that costs another line.
    private static int ClauseLine(ReadOnlySpan<Letter> rest, TextStyle style)
    {
        var full = FullLine(rest, style);
        var lines = LinesOf(rest, style);
        if (lines == 1) return full;
        var fullWidth = 0f;
        foreach (var letter in rest[..full]) fullWidth += letter.Advance + style.Spacing.X;
        foreach (var ends in ClauseEnds)
        {
            var width = fullWidth;
            for (var count = full; width > style.Wrap * ShortestClause; width -= rest[--count].Advance + style.Spacing.X)
            {
                if (ends.Contains((char)rest[count - 1].Code) && BreaksBetween(rest[count - 1].Code, rest[count].Code)
                    && LinesOf(rest[count..], style) < lines) return count;
            }
        }
        return full;
    }

    // The number of lines up to the end of the paragraph.
    private static int LinesOf(ReadOnlySpan<Letter> rest, TextStyle style)
    {
        var lines = 0;
        for (var start = 0; start < rest.Length && (start == 0 || rest[start - 1].Code != '\n'); lines++)
            start += FullLine(rest[start..], style);
        return lines;
    }

    private void PlaceLine(Span<Letter> line, TextStyle style)
    {
        var x = 0f;
        foreach (ref var letter in line)
        {
            var raised = letter.Marks.Raised * style.Size * (letter.Marks.Raised > 0 ? 0.35f : 0.12f);
            (letter.Line, letter.X, letter.Base) = (Lines, x, Lines * LineStep + style.Size * BaseLine - raised);
            x += letter.Advance + style.Spacing.X;
        }
        var last = line.Length - 1;
        while (style.Wrap > 0 && last > 0 && line[last].Code is ' ' or '\n') last--;
        _widths.Add(line[last].X + line[last].Advance);
    }

    // The font has an ellipsis at half height, as in Chinese. Next to other writing it is lowered to the base line.
    private static void LowerDots(Span<Letter> letters)
    {
        var beside = FirstWord(letters);
        foreach (ref var letter in letters)
        {
            if (!IsShared(letter.Code)) beside = letter.Code;
            else if (letter.Code == '…' && beside < FirstChinese) letter.Base += letter.Size * DotsHeight;
        }

        static int FirstWord(Span<Letter> letters)
        {
            foreach (var letter in letters)
                if (!IsShared(letter.Code)) return letter.Code;
            return FirstChinese;
        }

        // Blanks, quotation marks and dots belong to either writing.
        static bool IsShared(int code) => code is <= ' ' or (>= 0x2000 and < 0x2070);
    }

    // The second language, small, after or under the last line. Answers the height that it adds.
    private float PlaceGloss(TextStyle style)
    {
        var below = style.Both == Both.Below;
        var size = MathF.Min(style.Size, MathF.Max(SmallestGloss, MathF.Round(style.Size * (below ? SmallSize : BesideSize))));
        var x = below ? 0 : _widths[^1] + style.Size * 0.36f;
        var foot = (Lines - 1) * LineStep + style.Size * BaseLine + (below ? size * 1.15f : 0);
        if (below) _widths.Add(0);
        foreach (var rune in style.Gloss.EnumerateRunes())
        {
            var glyph = Fonts.Glyph(rune.Value, bold: false);
            Letters.Add(new Letter(rune.Value, glyph, size, glyph.Advance * size, default, Lines - 1, x, foot));
            _widths[^1] = x += glyph.Advance * size;
        }
        return below ? size * 1.1f : 0;
    }

    // Chinese breaks between any two letters, other writing after blanks and hyphens; punctuation stays with its word.
    private static bool BreaksBetween(int before, int after)
    {
        if (after == ' ' || NeverFirst.Contains((char)after) || NeverLast.Contains((char)before)) return false;
        if (before == '-' && char.IsAsciiDigit((char)after)) return false;          // a minus stays with its number
        if (before == '-' && char.IsAsciiLetterUpper((char)after)) return false;    // a name such as "Cut-Out" stays whole
        return before is ' ' or '-' or >= FirstChinese || after >= FirstChinese;
    }
}
