using System.Globalization;

namespace Lantern.Game.Core;

/// <summary>Looks up the texts that the player reads, by text id and part. Any object may ask: <c>this.GetText(9001)</c>.</summary>
public static partial class ExtensionManager
{
    /// <summary>A part of a text in the player's language, placeholders filled; empty when the text or the part is missing.</summary>
    public static string GetText(this object? obj, int textID, int index = 0, params object?[] args) =>
        Content.English
            ? obj.GetEnglishText(textID, index, args)
            : Finished(ConfigManager.Instance.GetLanguageDBNodeByID(textID), index, args);

    public static string GetEnglishText(this object? obj, int textID, int index = 0, params object?[] args) =>
        Finished(ConfigManager.Instance.GetEnglishLanguageDBNodeByID(textID), index, args);

    /// <summary>The server's words; a number stands for a text of the text table.</summary>
    public static string Said(string words) => int.TryParse(words, out var id) ? GetText(null, id) : words;

    /// <summary>The clip in which a general text is spoken; empty when there is none.</summary>
    public static string GetAudio(this object? obj, int textID, int index = 0) =>
        ConfigManager.Instance.GetLanguageDBNodeByID(textID)?.aduio ?? "";

    public static string GetEnglishLanguageAudio(this object? obj, int textID, int index = 0) =>
        ConfigManager.Instance.GetEnglishLanguageDBNodeByID(textID)?.aduio ?? "";

    /// <summary>A number in at most five digits and a letter, never rounded up: 123456 is "123K".</summary>
    public static string GetNumberText(this object? obj, float number, bool isRare = false) => (double)number switch
    {
        < 1e5 => number.ToString("G7", CultureInfo.InvariantCulture),
        < 1e7 => $"{Math.Floor(number / 1e3)}K",
        < 1e10 => $"{Math.Floor(number / 1e6)}M",
        < 1e12f => $"{MathF.Floor(number / 1e9f)}T",
        _ => "",
    };

    /// <summary>Adds every attribute of <paramref name="added"/> to <paramref name="need"/>.</summary>
    public static void DataSuperposition(this object? obj, ref Dictionary<AttrType, float> need, Dictionary<AttrType, float> added)
    {
        foreach (var (type, value) in added) need[type] = need.GetValueOrDefault(type) + value;
    }

    private static string Finished(LanguageDBNode? row, int index, object?[] args)
    {
        var text = row?.Part(index).Replace("\\n", "\n") ?? "";
        return args.Length == 0 ? text : string.Format(CultureInfo.InvariantCulture, text, args);
    }
}
