namespace Lantern.Game.Legacy.Drum;

/// <summary>The empty scene between two others: opens the one that was asked for.</summary>
public class TransitScene : Component
{
    protected override void OnFirst() => Stage.Current.Open(ZGameClass.toSceneName);
}
