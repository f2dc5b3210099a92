namespace Lantern.Game.App;

/// <summary>The language of the interface, as the player chose it on this device.</summary>
public static class DisplayLanguage
{
    private const string Key = "displayLanguage";

    /// <summary>One of two wordings of a text that stands in the code.</summary>
    public static string Pick(string chinese, string english) => Content.English ? english : chinese;

    /// <summary>What the server says to all comes as "中文|English"; any other text stays whole.</summary>
    public static string Half(string both) => both.Split('|') is [var chinese, var english] ? Pick(chinese, english) : both;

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
