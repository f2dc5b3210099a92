namespace Lantern.Engine;

/// <summary>Shows the text of its label letter by letter, anew whenever the text changes. The label keeps its full size.</summary>
public class Typewriter : Component
{
    private string? _text;
    private float _letters;

    public float PerSecond { get; set; } = 20;

    public bool Done => Node.Get<Label>() is not { } label || !Enabled || (label.Text == _text && _letters >= label.Layout.Letters.Count);

    public void Restart()
    {
        Enabled = true;
        Show(0);
    }

    /// <summary>Shows the rest at once.</summary>
    public void ShowAll() => Show(short.MaxValue);

    protected override void OnShown() => Show(0);

    protected override void OnHidden() => ShowAll();

    protected override void OnLate() => Show(Node.Get<Label>()?.Text == _text ? _letters + PerSecond * Now.RealStep : 0);

    private void Show(float letters)
    {
        if (Node.Get<Label>() is not { } label) return;
        (_text, _letters, label.Revealed) = (label.Text, letters, (int)letters);
    }
}
