namespace Lantern.Game.Net;

/// <summary>Decodes the server's table texts, such as "{list={{id=1},{id=2}},retCode=0}".</summary>
/// <remarks>
/// Keys are texts (also "[3]=") or, for entries without a key, integers counted from 1; values are texts or further tables.
/// The outermost table therefore stands under the integer 1. Tables only grow, so they keep the order of their entries.
/// </remarks>
public sealed class CSerialize
{
    // Keeps a hostile text from using up the stack; what lies deeper is read as plain text.
    private const int MaxDepth = 32;

    private static readonly CSerialize Shared = new();

    public static CSerialize getInstance() => Shared;

    public static IEnumerable<Dictionary<object, object>> TablesIn(Dictionary<object, object> table) =>
        table.Values.OfType<Dictionary<object, object>>();

    /// <summary>Decodes into a new table.</summary>
    public static Dictionary<object, object> Decode(string data, bool isResolveName = false, bool isResolveComma = false)
    {
        var results = new Dictionary<object, object>();
        Shared.unserialize(data, results, isResolveName, isResolveComma);
        return results;
    }

    /// <param name="isResolveName">Drop all double quotes.</param>
    /// <param name="isResolveComma">A piece without "=" belongs to the value before it.</param>
    public void unserialize(string data, Dictionary<object, object> results, bool isResolveName = false, bool isResolveComma = false) =>
        ReadTables(data, results, isResolveName, isResolveComma, depth: 0);

    /// <summary>Decodes a text without braces. A key that comes again replaces its value.</summary>
    public void _unserialize(string data, Dictionary<object, object> t, bool isResolveName = false, bool isResolveComma = false)
    {
        if (data == "") return;
        if (isResolveName || data.AsSpan().Count('"') == 1) data = data.Replace("\"", "");
        var pieces = isResolveComma ? JoinKeyless(data.Split(',')) : data.Split(',');
        for (var i = 0; i < pieces.Length; i++)
        {
            // A lone quote opens a text that holds commas; it runs on to the piece with the next quote.
            var first = i;
            var quotes = pieces[i].AsSpan().Count('"');
            while (quotes == 1 && ++i < pieces.Length) quotes += pieces[i].AsSpan().Count('"');
            if (quotes == 1) return;
            var piece = first == i ? pieces[i] : string.Join(',', pieces[first..(i + 1)]);

            var equals = piece.IndexOf('=');
            var keyed = equals >= 0 && !piece.AsSpan(0, equals).Contains('"');
            var value = Unwrap(keyed ? piece[(equals + 1)..] : piece, '"', '"');
            if (i > 0 || value != "") t[keyed ? Unwrap(piece[..equals], '[', ']') : t.Count + 1] = value.Replace('^', ',');
        }
    }

    /// <summary>Cuts after every byte <paramref name="t"/>; what follows the last one is dropped.</summary>
    public List<byte[]> Split(byte[] strBytes, byte t)
    {
        var chunks = new List<byte[]>();
        for (int start = 0, end; (end = Array.IndexOf(strBytes, t, start)) >= 0; start = end + 1) chunks.Add(strBytes[start..(end + 1)]);
        return chunks;
    }

    /// <summary>The innermost tables of a text, as maps of texts; none when a brace is never closed.</summary>
    public List<Dictionary<string, string>>? uns2LvLuaTable(string lts)
    {
        var tables = new List<Dictionary<string, string>>();
        for (var left = lts.IndexOf('{'); left >= 0; left = lts.IndexOf('{', left + 1))
        {
            var right = getRightIndex(left, lts);
            if (right == 0)
            {
                MyDebug.LogError("left not equ right");
                return null;
            }
            var inner = lts[(left + 1)..right];
            if (inner.Contains('{')) continue;
            var table = new Dictionary<string, string>();
            foreach (var piece in inner.Split(','))
                if (piece.Split('=') is [var key, var value, ..]) table[key] = value;
            tables.Add(table);
        }
        return tables;
    }

    /// <summary>Where the brace at <paramref name="left"/> closes; 0 when it never does.</summary>
    public int getRightIndex(int left, string lstr)
    {
        for (int i = left + 1, open = 1; i < lstr.Length; i++)
        {
            if (lstr[i] == '{') open++;
            else if (lstr[i] == '}' && --open == 0) return i;
        }
        MyDebug.LogError("can not find right }");
        return 0;
    }

    private void ReadTables(string data, Dictionary<object, object> results, bool dropQuotes, bool joinKeyless, int depth)
    {
        int open = 0, groupStart = -1, consumed = 0;
        for (var i = 0; i < data.Length; i++)
        {
            if (data[i] == '{')
            {
                open++;
                if (groupStart < 0) groupStart = i;
            }
            if (data[i] != '}' || --open != 0 || groupStart < 0) continue;

            var content = data[(groupStart + 1)..i];
            var table = new Dictionary<object, object>();
            if (content.Contains('{') && content.Contains('}') && depth < MaxDepth)
                ReadTables(content, table, dropQuotes, joinKeyless, depth + 1);
            else _unserialize(content, table, dropQuotes, joinKeyless);

            // The plain entries that stand before a table are added after it.
            var before = data[consumed..groupStart];
            var comma = before.LastIndexOf(',');
            results[before[(comma + 1)..].Split('=') is [var key, _, ..] ? Unwrap(key, '[', ']') : results.Count + 1] = table;
            if (comma >= 0) _unserialize(before[..comma], results, dropQuotes, joinKeyless);
            (consumed, groupStart) = (i + 1, -1);
        }
        _unserialize(data[consumed..], results, dropQuotes);
    }

    private static string[] JoinKeyless(string[] pieces)
    {
        var joined = new List<string>();
        foreach (var piece in pieces)
        {
            if (piece.Contains('=')) joined.Add(piece);
            else if (joined.Count == 0) joined.Add("," + piece);
            else joined[^1] += "," + piece;
        }
        return [.. joined];
    }

    private static string Unwrap(string text, char open, char close) =>
        text.Length >= 2 && text[0] == open && text[^1] == close ? text[1..^1] : text;
}
