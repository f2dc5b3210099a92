namespace Lantern.Game.Ui;

/// <summary>The toast: one line that blocks nothing. It goes after two seconds, a long one after up to five.</summary>
public class TipsText : UIBaseView
{
    private const float Seconds = 2, LongestSeconds = 5, ReadPerSecond = 130, FadeSeconds = 0.25f;
    private const float PlaceInFights = HudEdge.Advice + 4, PlaceAfterVictory = -118;
    private const float Margins = 120, MinWidth = 320, MaxWidth = 1080, MaxTextWidth = 1000;

    [Bound] public Label m_Label = null!;
    [Bound] public Widget? widgetContent;
    [Bound] public Node? lane;

    public float m_timer = Seconds;

    public TipsText() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.TipsTxet, UIOperateType.NoBoxCollider);

    public void SetText(string text)
    {
        // In a fight the usual place is taken by bars and commands, and after a victory by the banner.
        if (ScreenElements.getInstance != null) lane?.Position = new Vector3(0, VictoryCamera.IsOn ? PlaceAfterVictory : PlaceInFights, 0);
        m_Label.Text = text;
        m_timer = Math.Clamp(m_Label.TextWidth / ReadPerSecond, Seconds, LongestSeconds);
        if (m_Label.TextWidth > MaxTextWidth) m_Label.Width = MaxTextWidth;       // the text shrinks to fit
        widgetContent?.Width = Math.Clamp(m_Label.TextWidth + Margins, MinWidth, MaxWidth);
    }

    protected override void OnFrame()
    {
        m_timer -= Now.RealStep;
        Node.Get<Panel>()?.Alpha = Math.Clamp(m_timer / FadeSeconds, 0, 1);
        if (m_timer <= 0) Node.Destroy();
    }
}
