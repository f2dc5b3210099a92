using System.Globalization;

namespace Lantern.Game.Config;

/// <summary>Reads the lists that stand in a row's text columns. An empty column is an empty list; a malformed number fails.</summary>
internal static class ColumnText
{
    public static int Int(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    public static int IntOrZero(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static List<string> Texts(string column, string separator) => column == "" ? [] : [.. column.Split(separator)];

    public static List<string>? TextsOrNone(string column, string separator) => column == "" ? null : Texts(column, separator);

    public static List<int> Ints(string column, string separator) => column == ""
        ? []
        : [.. CommonTool.getSplitByInt(column, separator) ?? throw new FormatException($"Not whole numbers: {column}")];

    public static List<List<int>> Groups(string column, string outer, string inner) =>
        Texts(column, outer).ConvertAll(group => Ints(group, inner));

    /// <summary>"x,y,z"; zero when there are fewer numbers.</summary>
    public static Vector3 Point(string text) => text.Count(',') < 2 ? Vector3.Zero : CommonTool.getRolePos(text);
}
