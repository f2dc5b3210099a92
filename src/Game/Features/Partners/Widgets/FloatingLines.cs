namespace Lantern.Game.Features.Partners;

/// <summary>A few lines of news, each on its plaque, that fade by themselves; the first stays longest.</summary>
public class FloatingLines : Component
{
    private const float Fade = 1.2f, Stagger = 0.1f;

    /// <summary>How much wider a plaque is than its text.</summary>
    public float margin = 44;

    /// <summary>How long the last line is there before it fades.</summary>
    public float stay = 0.8f;

    public void Show(List<string> lines)
    {
        foreach (var (place, plaque) in Node.Children.Index())
        {
            plaque.Shown = place < lines.Count;
            if (!plaque.Shown) continue;
            var label = plaque.Below<Label>()[0];
            label.Text = lines[place];
            plaque.Get<Picture>()!.Width = label.TextWidth + margin;
            plaque.StopTweens();
            plaque.Alpha = 1;
            plaque.FadeTo(0, Fade).Wait = stay + (lines.Count - place) * Stagger;
        }
    }
}
