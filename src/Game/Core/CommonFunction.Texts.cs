/*
 * Converts loosely formed text into numbers, flags, lists and maps, and writes maps back as text.
 * ConvertInt and Convertfloat do the parsing for the object converters, for ReSolveValue and for
 * the number lists and maps; bad input is logged and becomes 0. CutPair does the same job for the
 * "key=value" readers. In the map readers a repeated key keeps its last value.
 */
using System.Globalization;

namespace Lantern.Game.Core;

// Conversions between texts and numbers, colours, lists and maps.
public static partial class CommonFunction
{
    public static int ConvertInt(string? str)
    {
        // TryParse leaves 0 in number when it fails, so null, "" and "1.5" all log and return 0.
        if (!int.TryParse(str, out var number)) MyDebug.LogError("--(⊙︿⊙)--<string>强转<int>失败");
        return number;
    }

    public static float Convertfloat(string? str)
    {
        // The invariant culture makes "1.5" read the same on every device; a comma counts as a
        // group separator, so "1,5" gives 15.
        if (!float.TryParse(str, CultureInfo.InvariantCulture, out var number)) MyDebug.LogError("--(⊙︿⊙)--<string>强转<float>失败");
        return number;
    }

    /// <summary>
    /// Anything but an int goes through its text: a float 2f becomes "2" and gives 2, while 2.5f
    /// fails and gives 0.
    /// </summary>
    public static int ConvertInt2(object? obj) => obj is int number ? number : ConvertInt(obj?.ToString());

    public static float Convertfloat2(object? obj)
    {
        if (obj is float number) return number;
        // Other types, such as double or long, and null are not parsed but logged, and give 0.
        if (obj is int or string) return Convertfloat(obj.ToString());
        MyDebug.LogError("--(⊙︿⊙)--<obj>强转<float>失败  输入格式不对");
        return 0;
    }

    public static bool ConvertBool(string? str) => str == "1";

    /// <summary>Fills the number, text and flag properties that the map names.</summary>
    public static void ReSolveValue<T>(T obj, IReadOnlyDictionary<string, string> dic) where T : class
    {
        foreach (var (key, text) in dic)
        {
            // The name must match in case; keys without a writable public property are skipped
            // silently.
            if (obj.GetType().GetProperty(key) is not { CanWrite: true } property) continue;
            // Properties of other types, long or enums for example, keep their value.
            if (property.PropertyType == typeof(int)) property.SetValue(obj, ConvertInt(text));
            else if (property.PropertyType == typeof(string)) property.SetValue(obj, text);
            else if (property.PropertyType == typeof(bool)) property.SetValue(obj, ConvertBool(text));
            else if (property.PropertyType == typeof(float)) property.SetValue(obj, Convertfloat(text));
        }
    }

    /// <summary>
    /// Empty pieces vanish but unreadable ones become 0: "1,,x" split at "," gives 1 and 0. Null
    /// gives an empty list.
    /// </summary>
    public static List<int> SplitFromList(string? str, string split) =>
        [.. str?.Split(split, StringSplitOptions.RemoveEmptyEntries).Select(ConvertInt) ?? []];

    /// <summary>
    /// Empty pieces stay here, so positions are kept: "a,,b" gives three entries, and "" gives one
    /// empty entry.
    /// </summary>
    public static List<string> SplitFromStringList(string? str, string split) => [.. str?.Split(split) ?? []];

    /// <summary>Hexadecimal, with two digits at least.</summary>
    public static string IntToString(int i) => i.ToString("x2");

    /// <summary>Writes "{{a = 1},{b = 2}}".</summary>
    public static string DictionaryToString<TKey, TValue>(IEnumerable<KeyValuePair<TKey, TValue>>? dic) =>
        dic == null ? "" : "{" + string.Join(',', dic.Select(pair => $"{{{pair.Key} = {pair.Value}}}")) + "}";

    /// <summary>Reads what <see cref="DictionaryToString"/> wrote.</summary>
    public static Dictionary<string, string> StringToDictionary(string? str)
    {
        var map = new Dictionary<string, string>();
        // An empty map is written as "{}", too short to hold a pair, so it comes back empty.
        if (str is not { Length: > 4 }) return map;
        // Cutting two characters off each end leaves "a = 1},{b = 2", which splits into the pairs.
        // A value may contain " = ", but a key may not, and neither may contain "},{".
        foreach (var piece in str[2..^2].Split("},{"))
            if (piece.Split(" = ", 2) is [{ Length: > 0 } key, var value]) map[key] = value;
        return map;
    }

    /// <summary>Reads texts of the form "key=number".</summary>
    public static Dictionary<string, int> ArrayToDictionary(IEnumerable<string>? arr) =>
        ArrayToDictionaryFormstring(arr).ToDictionary(pair => pair.Key, pair => ConvertInt(pair.Value));

    /// <summary>Reads texts of the form "key=value"; blanks are dropped.</summary>
    public static Dictionary<string, string> ArrayToDictionaryFormstring(IEnumerable<string>? arr)
    {
        var map = new Dictionary<string, string>();
        foreach (var text in arr ?? [])
            if (CutPair(text) is var (key, value)) map[key] = value;
        return map;
    }

    /// <summary>Reads "key=value"; a text of another form is all key.</summary>
    public static void ResolveKeyValue(string? source, out string key, out string value) =>
        (key, value) = CutPair(source ?? "") ?? (source ?? "", "");

    /// <summary>The texts that stand between the two tags.</summary>
    public static List<string> ResolveStringToList(string source, char tagLeft, char tagRight) =>
        ResolveStringToListRef(source, ref source, tagLeft, tagRight);

    /// <summary>As <see cref="ResolveStringToList"/>; <paramref name="content"/> receives what follows the last of them.</summary>
    public static List<string> ResolveStringToListRef(string source, ref string content, char tagLeft, char tagRight)
    {
        var pieces = new List<string>();
        // Stops when a tag is missing or the first right tag does not follow the first left one.
        // With square brackets, "[1][2]x" gives 1 and 2 and leaves "x" in content; if nothing is
        // found, content keeps its old value.
        while (source.IndexOf(tagLeft) is >= 0 and var left && source.IndexOf(tagRight) is var right && right > left)
        {
            pieces.Add(source[(left + 1)..right]);
            content = source = source[(right + 1)..];
        }
        return pieces;
    }

    public static string FormatUUID(object id, object num) => $"{id}-{num}";

    /// <summary>Drops the U+0000 that ends every text from the server.</summary>
    public static string RemoveTerminate(string str) => str.EndsWith('\0') ? str[..^1] : str;

    /// <summary>
    /// Removes spaces inside the value too and cuts at the first "=", so "a = b=c" gives "a" and
    /// "b=c". No "=" or an empty key gives null.
    /// </summary>
    private static (string Key, string Value)? CutPair(string text) =>
        text.Replace(" ", "").Split('=', 2) is [{ Length: > 0 } key, var value] ? (key, value) : null;
}
