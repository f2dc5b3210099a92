using System.Text.RegularExpressions;

namespace Lantern.Game.Rhythm;

/// <summary>Advice on drumming, for the drums or pads that the player has.</summary>
public static partial class DrumAdvice
{
    /// <summary>What the level teaches.</summary>
    public static void Show(Label label, LevelDBNode level) => Show(label, CommonTool.ToInt32(level.endDescription));

    /// <summary>The keys that an advice names are the pads', and so are left out for two drums.</summary>
    public static void Show(Label label, int textId)
    {
        label.SetText(textId);
        label.Text = ForLayout(label.Text);
    }

    /// <summary>Without the keys that it names, when they are not the player's.</summary>
    public static string ForLayout(string advice) => PianoInputVo.OneButton ? advice : PadKey().Replace(advice, "");

    [GeneratedRegex(" ?[(（][A-Z][)）]")]
    private static partial Regex PadKey();
}
