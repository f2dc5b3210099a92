namespace Lantern.Game.Ui;

/// <summary>Hands the arrow keys to the selected widget and lets Return press it.</summary>
public class InputSelectFoucsMove : Component
{
    protected override void OnFrame()
    {
        if (Pointer.Selected is not { } selected) return;
        if (Keys.Down("Left")) selected.Send("OnKey", "Left");
        if (Keys.Down("Right")) selected.Send("OnKey", "Right");
        if (Keys.Down("Return")) selected.Send("OnClick");
    }
}
