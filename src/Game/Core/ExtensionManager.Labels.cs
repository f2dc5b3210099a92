namespace Lantern.Game.Core;

// Texts straight onto labels.
public static partial class ExtensionManager
{
    /// <summary>Shows a part of a general text. With arguments, a missing text leaves the label as it is.</summary>
    public static void SetText(this Label? label, int textID, int index = 0, params object?[] args)
    {
        var text = GetText(null, textID, index, args);
        if (label.Alive() && (text != "" || args.Length == 0)) label.Text = text;
    }
}
