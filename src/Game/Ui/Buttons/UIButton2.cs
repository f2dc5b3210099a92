namespace Lantern.Game.Ui;

/// <summary>A button that ignores taps for a moment after each one it took.</summary>
public class UIButton2 : Button
{
    public float m_timeSpan = 0.5f;                 // seconds of real time

    private float _restsUntil;

    [Op]
    public override void OnClick()
    {
        if (Now.Real < _restsUntil) return;
        _restsUntil = Now.Real + m_timeSpan;
        base.OnClick();
    }
}
