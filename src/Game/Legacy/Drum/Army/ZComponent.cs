namespace Lantern.Game.Legacy.Drum;

/// <summary>A part of a unit that works on its life and strength.</summary>
public abstract class ZComponent : Component
{
    public PlayersProperty playerProperty = null!;

    protected override void OnMade() => playerProperty = Node.Get<PlayersProperty>()!;
}
