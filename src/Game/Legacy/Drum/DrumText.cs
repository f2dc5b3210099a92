namespace Lantern.Game.Legacy.Drum;

/// <summary>The lines of the old plays, in the player's language. They stand in the text table under small ids.</summary>
public static class DrumText
{
    public const int MovesText = 1, PlaysText = 2;
    public const int BurntText = 6, ThrownText = 7, WonText = 8, TiredText = 10, HeldUpText = 18;
    public const int CupText = 19, TimeText = 21, WavesText = 22, BoulderText = 23, TauntTexts = 2000;
    public const int ClassesText = 34, UsesText = 35;

    // Above the stage of every page.
    private static readonly Vector3 TipPlace = new(0, 190, 0);

    public static readonly Color Bad = Color.Parse("FF6A4A");

    public static string[] All(int id) =>
        (Content.English ? ConfigManager.Instance.GetEnglishLanguageDBNodeByID(id) : ConfigManager.Instance.GetLanguageDBNodeByID(id))
            ?._temp ?? [];

    public static string Part(int id, int part = 0) => All(id).ElementAtOrDefault(part) ?? "";

    /// <summary>One of the lines, each as likely; empty when there is none.</summary>
    public static string Any(int id) => All(id) is { Length: > 0 } lines ? lines[Chance.Int(0, lines.Length)] : "";

    /// <summary>A boss's lines of one kind: 1 entrance, 2 and 3 skills, 4 taunts, 6 farewell.</summary>
    public static string[] Boss(int boss, int kind) => All(1000 + 10 * boss + kind);

    /// <summary>Shows a line for a moment.</summary>
    public static void Tell(string chinese, string english, Color color = default) =>
        DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_ADD,
            new ToolTipVo { txt = DisplayLanguage.Pick(chinese, english), color = color, pos = TipPlace });
}
