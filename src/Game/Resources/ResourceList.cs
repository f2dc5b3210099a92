using System.Globalization;
using System.Text.RegularExpressions;

namespace Lantern.Game.Resources;

/// <summary>
/// Reads and writes the version list and the resource lists. They look like Lua but come from outside, so they are never run.
/// </summary>
public static partial class ResourceList
{
    /// <summary>The first number of the version's code, or none when the text is no version list.</summary>
    public static int? MajorVersion(string? text) =>
        VersionCode().Match(text ?? "") is { Success: true } code ? int.Parse(code.Groups[1].Value, CultureInfo.InvariantCulture) : null;

    /// <summary>The valid records of a list, in order; null when the text is not a whole list.</summary>
    public static List<LoadVo>? Read(string? text)
    {
        var lines = (text ?? "").TrimStart('\uFEFF').Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (lines is not [var first, .. var records, "}"] || first.Replace(" ", "") != "resources={") return null;
        return [.. records.Select(toLoadVo).OfType<LoadVo>()];
    }

    public static string Write(IEnumerable<LoadVo> records) =>
        $"resources={{\n{string.Concat(records.Select(one => one.toLine() + "\n"))}}}\n";

    /// <summary>The record of one line; none for any other line, and for a record that cannot be trusted.</summary>
    public static LoadVo? toLoadVo(string line)
    {
        if (!line.Contains("id")) return null;
        var match = RecordLine().Match(line);
        var fields = new Dictionary<string, string>();
        foreach (var (key, value) in match.Groups["key"].Captures.Zip(match.Groups["value"].Captures)) fields[key.Value] = value.Value;
        string Field(string key, string none = "") => fields.GetValueOrDefault(key) is { Length: > 0 } value ? value : none;

        var record = new LoadVo(Field("path"), Field("loadType"), Field("resourceType"), Field("size", "0"), Field("state", "0"),
            Field("version"), Field("buildTarget"));
        if (IsSound(record)) return record;
        Log.Write(Log.Warning, "Refused a line of a resource list: " + line[..Math.Min(line.Length, 200)]);
        return null;
    }

    // The data folder also holds the saves and the key of the passwords: a record may only name what lies in the content folders.
    private static bool IsSound(LoadVo record) =>
        record.id != "" && record.resourceType != "" && Size().IsMatch(record.size) && DataFolder.IsInside(record.path) &&
        record.loadType switch
        {
            LoadType.Web or LoadType.Local => record.path.StartsWith("AbWeb/", StringComparison.Ordinal),
            LoadType.Inside or LoadType.SceneTarget => true,
            _ => false,
        };

    [GeneratedRegex("""\bcode\s*=\s*['"]([0-9]{1,9})[.'"]""")]
    private static partial Regex VersionCode();

    [GeneratedRegex(@"^\{(?:(?<key>\w+)='(?<value>[^'""\\,={}\p{C}]*)',?)+\},?\z")]
    private static partial Regex RecordLine();

    [GeneratedRegex(@"^[0-9]{1,4}(\.[0-9]+)?\z")]
    private static partial Regex Size();
}
