namespace Lantern.Game.Ui;

/// <summary>The language of the interface, as the player chose it on this device.</summary>
public static class DisplayLanguage
{
    private const string Key = "displayLanguage";

    /// <summary>The wording in the player's language, for a text that stands in the code.</summary>
    public static string Pick(string chinese, string english) => Content.English ? english : chinese;

    /// <summary>A server message to everybody, "中文|English", in the player's language; any other text stays whole.</summary>
    public static string Half(string both) => both.Split('|') is [var chinese, var english] ? Pick(chinese, english) : both;

    /// <summary>A name in both languages, such as "布谷班 Cuckoos", in the player's language; any other name stays whole.</summary>
    public static string NameOf(string both)
    {
        var gap = both.IndexOf(' ');
        return gap > 0 && both.AsSpan(0, gap).IndexOfAnyExceptInRange('一', '鿿') < 0 && both.AsSpan(gap).IndexOfAnyInRange('一', '鿿') < 0
            && both.Any(char.IsAsciiLetter) ? Pick(both[..gap], both[(gap + 1)..]) : both;
    }

    /// <summary>A name between the marks that set it off in a sentence.</summary>
    public static string Quoted(string name) => Pick($"【{name}】", $"\"{name}\"");

    public static void Tip(string chinese, string english) => Tips.CreateTipsText(Pick(chinese, english));

    public static void Restore() => Apply((AppConfig.LanguageType)Prefs.Int(Key, (int)AppConfig.Instance.m_language));

    public static void Choose(AppConfig.LanguageType language)
    {
        Prefs.Set(Key, (int)language);
        Apply(language);
    }

    private static void Apply(AppConfig.LanguageType language)
    {
        AppConfig.Instance.m_language = language;
        Content.English = language == AppConfig.LanguageType.English;
    }
}
