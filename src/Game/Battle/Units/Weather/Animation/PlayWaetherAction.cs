namespace Lantern.Game.Battle.Units;

/// <summary>Starts an action of a controller in its first frame.</summary>
public class PlayWaetherAction : Component
{
    public WeatherAniController? controller;
    public int index;

    protected override void OnFirst() => controller?.PlayAction(index);
}
