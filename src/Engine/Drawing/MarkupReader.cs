using System.Text;

namespace Lantern.Engine;

/// <summary>The style that the tags before a letter give it.</summary>
internal record struct Marks(Color? Color, bool Bold, bool Italic, bool Underline, int Raised, string? Link);

/// <summary>Follows the tags of one text. They may be crossed, unclosed or closed once too often.</summary>
internal sealed class MarkupReader
{
    private readonly Stack<Color?> _colors = [];
    private Marks _marks;

    public Marks Marks => _marks;

    public static string Strip(string text)
    {
        var (reader, plain) = (new MarkupReader(), new StringBuilder());
        for (var i = 0; i < text.Length;)
        {
            if (!reader.Take(text, ref i)) plain.Append(text[i++]);
        }
        return plain.ToString();
    }

    public void Reset()
    {
        _colors.Clear();
        _marks = default;
    }

    /// <summary>Obeys and skips the tag at an index; brackets around anything else are ordinary text.</summary>
    public bool Take(string text, ref int index)
    {
        if (text[index] != '[') return false;
        var end = text.IndexOf(']', index);
        if (end < 0 || !Obey(text.AsSpan(index + 1, end - index - 1))) return false;
        index = end + 1;
        return true;
    }

    private bool Obey(ReadOnlySpan<char> tag)
    {
        var opens = !tag.StartsWith('/');
        switch (opens ? tag : tag[1..])
        {
            case "-": _marks.Color = _colors.TryPop(out var before) ? before : null; break;
            case "b": _marks.Bold = opens; break;
            case "i": _marks.Italic = opens; break;
            case "u": _marks.Underline = opens; break;
            case "sup": _marks.Raised = opens ? 1 : 0; break;
            case "sub": _marks.Raised = opens ? -1 : 0; break;
            case "url" when !opens: _marks.Link = null; break;
            case var _ when tag.StartsWith("url="): _marks.Link = tag[4..].ToString(); break;
            case var _ when Color.TryParse(tag, out var color):
                _colors.Push(_marks.Color);
                _marks.Color = color;
                break;
            default: return false;
        }
        return true;
    }
}
