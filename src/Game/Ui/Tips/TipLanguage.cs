namespace Lantern.Game.Ui;

/// <summary>The languages in which a role reads tips, goods and stories, until the player flips the switch beside them.</summary>
public static class TipLanguage
{
    private const float KnobTravel = 35, KnobSeconds = 0.05f;

    /// <summary>Whether tips and conversations are in Chinese. They follow the game's language until the player chooses another.</summary>
    public static bool IsChinese
    {
        get => Read(Key);
        set => Choose(Key, value);
    }

    /// <summary>The same for the descriptions of goods.</summary>
    public static bool DescribesInChinese
    {
        get => Read("goods" + Key);
        set
        {
            Choose("goods" + Key, value);
            IsChinese = value;
        }
    }

    /// <summary>The same for the stories of the study, which teach English and so begin in it.</summary>
    public static bool StudiesInChinese
    {
        get => LocalDateManager.GetBool("story" + Key, false);
        set => LocalDateManager.SetBool("story" + Key, value);
    }

    private static string Key => "isZhCn" + RoleManager.Instance.getEntityID();

    private static bool Read(string key) => Prefs.Int(key, Content.English ? 0 : 1) == 1;

    // Only a choice that differs from the game's language is saved. Without one, the texts follow the game when its language changes.
    private static void Choose(string key, bool chinese)
    {
        if (chinese == Content.English) Prefs.Set(key, chinese);
        else Prefs.Remove(key);
    }

    /// <summary>Slides the knob of a language switch to its side: Chinese is left.</summary>
    public static void MoveKnob(Node? knob, bool chinese) => knob?.MoveTo(KnobPlace(chinese), KnobSeconds).Real = true;

    public static Vector3 KnobPlace(bool chinese) => new(chinese ? -KnobTravel : KnobTravel, 0, 0);
}
