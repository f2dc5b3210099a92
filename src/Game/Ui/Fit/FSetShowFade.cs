namespace Lantern.Game.Ui;

/// <summary>Shows the nodes that suit the way the player drums.</summary>
public class FSetShowFade : Component
{
    [Bound] public List<Node> PianoObj = [];        // shown while the player drums by touch
    [Bound] public List<Node> touchObj = [];        // shown while the player uses the drum keyboard

    protected override void OnFrame()
    {
        foreach (var node in PianoObj) node.Shown = GameData.inputType == InputType.touch;
        foreach (var node in touchObj) node.Shown = GameData.inputType == InputType.piano;
    }
}
