using System.Globalization;

namespace Lantern.Game.Core;

/// <summary>One pair of an attribute column.</summary>
public record struct StringKeyValue(string key, string value);

/// <summary>
/// Helpers that every feature uses. Its parsers throw on a malformed number; those of <see cref="CommonFunction"/> never do.
/// </summary>
public static partial class CommonTool
{
    public static string[] getSplitByString(string value, string split) => value.Split(split);

    /// <summary>An empty piece gives 0. A text with a decimal point gives null, but no table row of the game has one.</summary>
    public static int[] getSplitByInt(string value, string split) => SplitIntegers<int>(value, split)!;

    /// <inheritdoc cref="getSplitByInt"/>
    public static long[] getSplitByInt64(string value, string split) => SplitIntegers<long>(value, split)!;

    public static float[] getSplitByFloat(string value, string split) => Array.ConvertAll(value.Split(split), getFloatByString);

    public static float getFloatByString(string? str) =>
        string.IsNullOrEmpty(str) ? 0 : str.Contains('.') ? float.Parse(str, CultureInfo.InvariantCulture) : long.Parse(str);

    public static bool getBoolByString(string? str) => str is "true" or "True" or "TRUE";

    public static bool isNull([System.Diagnostics.CodeAnalysis.NotNullWhen(false)] string? value) => string.IsNullOrEmpty(value);

    public static int ToInt32(object? value)
    {
        if (value is not (null or "")) return Convert.ToInt32(value, CultureInfo.InvariantCulture);
        MyDebug.Log("ToInt32=null or '' ");
        return 0;
    }

    public static long ToInt64(object? value)
    {
        if (value is not (null or "")) return Convert.ToInt64(value, CultureInfo.InvariantCulture);
        MyDebug.Log("ToInt64=null or '' ");
        return 0;
    }

    /// <summary>The level that stands in the fifth and sixth digit of an id.</summary>
    public static int getLevel(string id) => int.Parse(id.Substring(4, 2));

    /// <summary>Reads "x,y,z".</summary>
    public static Vector3 getRolePos(string? pos)
    {
        if (isNull(pos)) return Vector3.Zero;
        var parts = getSplitByFloat(pos, ",");
        return new Vector3(parts[0], parts[1], parts[2]);
    }

    public static string[] getSkillIDs(string skillStr) => skillStr.Split('|');

    /// <summary>The first part of each piece.</summary>
    public static string[] getSkills(string skill, char split1, char split2) =>
        Array.ConvertAll(skill.Split(split1), piece => piece.Split(split2)[0]);

    /// <summary>The ids of "id|more,id|more".</summary>
    public static List<string> getBuffList(string buffList) => [.. getSkills(buffList.Trim(), ',', '|')];

    /// <summary>Reads "{1,2,3}".</summary>
    public static int[]? getTables(string skill)
    {
        var numbers = SplitIntegers<int>(skill[1..^1], ",");
        if (numbers == null) MyDebug.Log("getTables 技能配置有问题" + skill);
        return numbers;
    }

    /// <summary>All numbers of a braced list from the server; whatever is no number counts 0.</summary>
    public static List<int> GetServerTables(string content) =>
        [.. WithoutBraces(content).Split(',').Select(piece => int.TryParse(piece, out var number) ? number : 0)];

    public static List<string> getDimensionByString(string value) => [.. value.Split(',')];

    /// <summary>Reads "a,b;c,d".</summary>
    public static List<List<string>> getDimensionesByString(string value) => [.. value.Split(';').Select(getDimensionByString)];

    /// <summary>The pieces between commas, without braces and quotes.</summary>
    public static List<string> getInfoByString(string value) => getDimensionByString(WithoutBraces(value).Replace("\"", ""));

    /// <summary>As <see cref="getInfoByString"/>, cutting at "|" as well.</summary>
    public static List<string> getInfoByString2(string value) => getInfoByString(value.Replace('|', ','));

    public static ItemInfo getSplitByItemInfo(string config, string seperator) => ItemOf(getSplitByInt(config, seperator));

    /// <summary>Reads id and count, joined by the first separator, of items joined by the second. A lone id is skipped.</summary>
    public static List<ItemInfo> getSplitByItemInfoList(string? config, string seperator1, string seperator2) => isNull(config)
        ? []
        : [.. config.Split(seperator2).Select(piece => getSplitByInt(piece, seperator1)).Where(parts => parts.Length >= 2).Select(ItemOf)];

    public static List<StringKeyValue> getSplitByKeyValueList(string? config, string seperator1, string seperator2) => isNull(config)
        ? []
        : [.. config.Split(seperator2).Select(piece => piece.Split(seperator1)).Select(parts => new StringKeyValue(parts[0], parts[1]))];

    public static Dictionary<string, string> getSplitByKeyValues(string? config, string seperator1, string seperator2)
    {
        var map = new Dictionary<string, string>();
        foreach (var (key, value) in getSplitByKeyValueList(config, seperator1, seperator2)) map[key] = value;
        return map;
    }

    private static ItemInfo ItemOf(int[] parts) => new() { id = parts[0], num = parts[1] };

    private static string WithoutBraces(string text) => text.Replace("{", "").Replace("}", "");

    private static T[]? SplitIntegers<T>(string value, string split) where T : IBinaryInteger<T>
    {
        var pieces = value.Split(split);
        if (!Array.Exists(pieces, piece => piece.Contains('.')))
            return Array.ConvertAll(pieces, piece => piece == "" ? T.Zero : T.Parse(piece, CultureInfo.InvariantCulture));
        MyDebug.Log("getSplitByInt格式有问题" + value);
        return null;
    }
}
