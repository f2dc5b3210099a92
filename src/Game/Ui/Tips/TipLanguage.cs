namespace Lantern.Game.Ui;

/// <summary>The language in which a role reads tips and stories: English, until the player flips a switch.</summary>
public static class TipLanguage
{
    private const float KnobTravel = 35, KnobSeconds = 0.05f;

    public static bool IsChinese
    {
        get => LocalDateManager.GetBool(Key, false);
        set => LocalDateManager.SetBool(Key, value);
    }

    /// <summary>The language that describes goods: the game's own, until the player flips the switch beside them.</summary>
    public static bool DescribesInChinese
    {
        get => Prefs.Int("goods" + Key, Content.English ? 0 : 1) == 1;
        set
        {
            // Whoever flips it back follows the game again, whose language may change.
            if (value == Content.English) Prefs.Set("goods" + Key, value);
            else Prefs.Remove("goods" + Key);
            IsChinese = value;
        }
    }

    private static string Key => "isZhCn" + RoleManager.Instance.getEntityID();

    /// <summary>Slides the knob of a language switch to its side: Chinese is left.</summary>
    public static void MoveKnob(Node? knob, bool chinese) => knob?.MoveTo(KnobPlace(chinese), KnobSeconds).Real = true;

    public static Vector3 KnobPlace(bool chinese) => new(chinese ? -KnobTravel : KnobTravel, 0, 0);
}
