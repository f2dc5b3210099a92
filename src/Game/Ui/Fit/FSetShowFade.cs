namespace Lantern.Game.Ui;

/// <summary>Shows the nodes that suit the way the player drums.</summary>
public class FSetShowFade : Component
{
    [Bound] public List<Node> PianoObj = [];        // offered to those who drum by touch
    [Bound] public List<Node> touchObj = [];        // offered to those with the drum keyboard

    protected override void OnFrame()
    {
        foreach (var node in PianoObj) node.Shown = GameData.inputType == InputType.touch;
        foreach (var node in touchObj) node.Shown = GameData.inputType == InputType.piano;
    }
}
