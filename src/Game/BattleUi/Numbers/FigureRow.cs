namespace Lantern.Game.BattleUi;

/// <summary>Writes a short number with pictures, centred. Its children are the places, as many as the longest number needs.</summary>
public class FigureRow : Component
{
    /// <summary>From one figure to the next.</summary>
    public float step = 28;

    /// <summary>Each character is the picture of its own name between the two affixes; the signs are "Add" and "Sub".</summary>
    public void Show(string text, string prefix = "", string suffix = "")
    {
        var places = Node.Children;
        for (var i = 0; i < places.Count; i++)
        {
            places[i].Shown = i < text.Length;
            if (i >= text.Length || places[i].Get<Picture>() is not { } figure) continue;
            figure.Name = prefix + text[i] switch { '+' => "Add", '-' => "Sub", var other => other.ToString() } + suffix;
            figure.NativeSize();
            places[i].Position = new Vector3((i - (text.Length - 1) / 2f) * step + (char.IsUpper(text[i]) ? step / 4 : 0), 0, 0);
        }
    }
}
