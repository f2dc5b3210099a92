namespace Lantern.Game.Battle.Units;

/// <summary>Ice that has a crack for each Break of the present run.</summary>
public class KnockedIce : Component
{
    [Bound] public List<Node> cracks = [];

    protected override void OnFrame()
    {
        PianoInputController.Static_TheSameAction(out var command, out var times);
        for (var i = 0; i < cracks.Count; i++) cracks[i].Shown = command == CommondActionType.PoFang && times > i;
    }
}
