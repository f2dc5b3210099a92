namespace Lantern.Game.Ui;

/// <summary>For an image that scrolls: it begins anew after its whole width, and half of it in the frame becomes two.</summary>
public class MyWHByScreen : Component
{
    private Look material = null!;

    protected override void OnMade()
    {
        material = Node.Get<Drawn>()!.Look;
        material.Repeat = Vector2.One / material.Repeat;
    }

    protected override void OnFrame()
    {
        if (material.Shift.X > 1) material.Shift = material.Shift with { X = 0 };
    }
}
