namespace Lantern.Game.Ui;

/// <summary>A water level that glides to a share between its lowest and highest place.</summary>
public class wave : UIBasePanel
{
    public float m_Low, m_Higt = 100;
    public float speed = 0.01f;                     // share per frame
    public float m_CurrValue;

    private float? m_TargetValue;

    public void SetValue(float pos) => m_TargetValue = Math.Clamp(pos, 0, 1);

    protected override void OnFrame()
    {
        if (m_TargetValue is not { } target) return;
        m_CurrValue = Math.Clamp(target, m_CurrValue - speed, m_CurrValue + speed);
        Node.Position = Node.Position with { Y = float.Lerp(m_Low, m_Higt, m_CurrValue) };
        if (m_CurrValue == target) m_TargetValue = null;
    }
}
