/*
 * Looks up rows of the Chinese and English tables through ConfigManager and hands out their texts
 * or audio name. A missing row, or an id that is not a whole number, ends as an empty list or
 * empty text, not null.
 */
namespace Lantern.Game.Resources;

// Rows of the two text tables, by an id that is itself a text.
public partial class LoadManager
{
    /// <summary>
    /// The spread makes a new list, so callers may change it without touching the row.
    /// </summary>
    public List<string> getLanguage(string id) => [.. Chinese(id)?._temp ?? []];
    public List<string> getEnglishLanguage(string id) => [.. English(id)?._temp ?? []];
    public string getText(string id, int index = 0) => getLanguage(id).ElementAtOrDefault(index) ?? "";
    public string getEnglishText(string id, int index = 0) => getEnglishLanguage(id).ElementAtOrDefault(index) ?? "";
    public string getLanguageAudio(string id) => Chinese(id)?.aduio ?? "";
    public string getEnglishLanguageAudio(string id) => English(id)?.aduio ?? "";
    public string getRandomText(string id) => getLanguage(id) is { Count: > 0 } texts ? texts[Chance.Int(0, texts.Count)] : "";
    /// <summary>
    /// The parts are joined as text: index 3 with id "05" reads row 10305.
    /// </summary>
    public List<string> getBossText(int index, string id) => getLanguage($"10{index}{id}");

    private static LanguageDBNode? Chinese(string id) =>
        int.TryParse(id, out var row) ? ConfigManager.Instance.GetLanguageDBNodeByID(row) : null;
    
    private static LanguageDBNode? English(string id) =>
        int.TryParse(id, out var row) ? ConfigManager.Instance.GetEnglishLanguageDBNodeByID(row) : null;
}
