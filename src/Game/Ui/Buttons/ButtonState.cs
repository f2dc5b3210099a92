namespace Lantern.Game.Ui;

/// <summary>Switches a button between its active look and a grey one.</summary>
public class ButtonState : Component
{
    private const string GrayMarkup = "[808080]";

    private readonly Dictionary<Label, LabelConfig> dicLabel = [];
    private List<Picture> m_sprite = [];
    private bool isLoading;

    /// <summary>With <paramref name="isBox"/> an inactive button also stops taking touches.</summary>
    public void Activate(bool isActivate, bool isBox = true)
    {
        LoadDate();
        if (isBox) Node.Get<Box>()?.Enabled = isActivate;
        foreach (var picture in m_sprite) picture.Gray = !isActivate;
        foreach (var (label, active) in dicLabel)
        {
            // Not the recorded text: the player may have switched the language since.
            var text = label.Text.StartsWith(GrayMarkup, StringComparison.Ordinal) ? label.Text[GrayMarkup.Length..] : label.Text;
            label.Text = isActivate ? text : GrayMarkup + text;
            label.Color = isActivate ? active.color : Color.White;
        }
    }

    /// <summary>Records the active look, once.</summary>
    public void LoadDate()
    {
        if (isLoading) return;
        isLoading = true;
        m_sprite = Node.Below<Picture>(hidden: true);
        foreach (var label in Node.Below<Label>(hidden: true))
        {
            label.Node.Get<LangugeSet>()?.Init();
            dicLabel[label] = new LabelConfig(label);
        }
    }
}
