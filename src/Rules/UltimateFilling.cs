namespace Lantern.Rules;

/// <summary>How a level's drumming fills the gauge of the ultimate.</summary>
public static class UltimateFilling
{
    public const int Full = 1000, PerSecond = 27;

    /// <summary>The share of the gauge that so many seconds of drumming in fever fill.</summary>
    public static float ShareOf(float seconds) => PerSecond * seconds / Full;
}
