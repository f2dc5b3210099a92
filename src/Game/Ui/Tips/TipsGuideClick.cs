namespace Lantern.Game.Ui;

/// <summary>Tells a new player, for a moment, which mark to tap.</summary>
public class TipsGuideClick : Component
{
    public const string ITEM_PATH = "TipsGuideClick@01";
    private const int Hint = 620016, FrontDepth = 100;
    private const float Seconds = 2.5f;

    [Bound] public Picture m_Sp1 = null!, m_Sp2 = null!;        // the mark, placed for the Chinese and for the English text
    [Bound] public Label m_Label = null!;
    [Bound] public Panel m_UIPanel = null!;

    protected override void OnFirst()
    {
        m_Label.Text = this.GetText(Hint, 0, new string(' ', 12));
        m_Sp1.Node.Shown = !Content.English;
        m_Sp2.Node.Shown = Content.English;
        Node.Destroy(Seconds);
    }

    protected override void OnFrame() => m_UIPanel.Depth = FrontDepth;
}
