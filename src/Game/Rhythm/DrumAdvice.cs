using System.Text.RegularExpressions;

namespace Lantern.Game.Rhythm;

/// <summary>Advice on drumming, for the drums or pads that the player has.</summary>
public static partial class DrumAdvice
{
    /// <summary>What the level teaches.</summary>
    public static void Show(Label label, LevelDBNode level) => Show(label, CommonTool.ToInt32(level.endDescription));

    /// <summary>Advice names the keys of the pads; a player with two drums sees it without them.</summary>
    public static void Show(Label label, int textId)
    {
        label.SetText(textId);
        label.Text = ForLayout(label.Text);
    }

    /// <summary>The advice, without the names of keys if the player has two drums, or none.</summary>
    public static string ForLayout(string advice, bool hasDrums = true) =>
        PianoInputVo.OneButton && hasDrums ? advice : PadKey().Replace(advice, "");

    [GeneratedRegex(" ?[(（][A-Z][)）]")]
    private static partial Regex PadKey();
}
