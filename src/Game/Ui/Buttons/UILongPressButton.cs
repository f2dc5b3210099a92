namespace Lantern.Game.Ui;

/// <summary>Reports press and release, and in each frame between them the real seconds held.</summary>
public class UILongPressButton : Component
{
    public Action<bool, float>? PressEvent;

    private bool _pressed;
    private float _pressedTime;

    protected override void OnMade() => Node.Need<Listener>().onPress += OnPressed;

    private void OnPressed(Node _, bool pressed)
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
