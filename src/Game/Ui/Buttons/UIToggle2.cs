namespace Lantern.Game.Ui;

/// <summary>A toggle that only code can switch.</summary>
public class UIToggle2 : Toggle
{
    [Op] public override void OnClick() { }
}
