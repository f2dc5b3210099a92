namespace Lantern.Game.Battle.Units;

/// <summary>Ice with one crack for each Break command in a row.</summary>
public class KnockedIce : Component
{
    [Bound] public List<Node> cracks = [];

    protected override void OnFrame()
    {
        PianoInputController.Static_TheSameAction(out var command, out var times);
        for (var i = 0; i < cracks.Count; i++) cracks[i].Shown = command == CommondActionType.PoFang && times > i;
    }
}
