namespace Lantern.Game.Pending;

public partial class WeatherOnClick
{
    public static bool IsEnableBox = true;

    /// <summary>The level's first weather item, or the first weather of a relayed battle.</summary>
    public static Node? FirstOnStage() => null;
}
