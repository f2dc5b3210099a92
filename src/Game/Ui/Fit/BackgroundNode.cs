namespace Lantern.Game.Ui;

/// <summary>Names the picture with which the level builder covers a piece of the background.</summary>
public class BackgroundNode : Component
{
    public string rendererMaterrialPath = "";
}
