namespace Lantern.Game.Legacy.Drum;

/// <summary>Walks after the flag, wherever it goes.</summary>
public class Pursuer : Component
{
    protected override void OnFrame()
    {
        if (Node.Get<PositionMove>() is { sceneStart.havePlayrObject: [var flag, ..] } move) move.targetPosition = flag.WorldPosition;
    }
}
