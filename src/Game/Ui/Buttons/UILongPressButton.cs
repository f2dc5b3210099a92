namespace Lantern.Game.Ui;

/// <summary>Reports press and release, and in each frame between them the real seconds held.</summary>
public class UILongPressButton : Component
{
    public Action<bool, float>? PressEvent;

    private bool _pressed;
    private float _pressedTime;

    [Op]
    public void OnPress(bool pressed)
    {
        (_pressed, _pressedTime) = (pressed, 0);
        PressEvent?.Invoke(pressed, 0);
    }

    protected override void OnHidden() => _pressed = false;

    protected override void OnFrame()
    {
        if (!_pressed) return;
        _pressedTime += Now.RealStep;
        PressEvent?.Invoke(true, _pressedTime);
    }
}
