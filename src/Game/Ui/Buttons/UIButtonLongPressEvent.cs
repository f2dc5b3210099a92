namespace Lantern.Game.Ui;

/// <summary>Calls back five times a second once its node has been held for half a second.</summary>
public class UIButtonLongPressEvent : Component
{
    private const float FixedStep = 0.02f, Threshold = 0.5f;
    private const int StepsBetweenCalls = 10;

    public Action<Node>? onLongPress;

    private bool m_isPressed;
    private int m_FixedFrameNum = 5;
    private float m_temp;                           // seconds held

    public static UIButtonLongPressEvent Get(Node node) => node.Need<UIButtonLongPressEvent>();

    [Op]
    public void OnPress(bool pressed)
    {
        m_isPressed = pressed;
        if (!pressed) m_temp = 0;
    }

    protected override void OnHidden() => OnPress(false);

    protected override void OnFixed()
    {
        if (!m_isPressed || onLongPress == null) return;
        m_temp += FixedStep;
        if (m_temp <= Threshold) return;
        if (m_FixedFrameNum == StepsBetweenCalls)
        {
            onLongPress(Node);
            m_FixedFrameNum = 0;
        }
        m_FixedFrameNum++;
    }
}
