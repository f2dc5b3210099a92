namespace Lantern.Game.Legacy;

/// <summary>No tap, or one of the two drums.</summary>
public enum DrumsType { Null, Tiko, Zum }

/// <summary>The drum patterns of the stand-alone game's battle.</summary>
public static class ZClass
{
    /// <summary>The four taps of each command; the row's number is the command.</summary>
    public static readonly DrumsType[,] haveDrumsType =
    {
        { DrumsType.Tiko, DrumsType.Tiko, DrumsType.Tiko, DrumsType.Zum },
        { DrumsType.Zum, DrumsType.Zum, DrumsType.Tiko, DrumsType.Zum },
    };

    public static readonly DrumsType[,] teachDrumsType = { { DrumsType.Zum, DrumsType.Zum, DrumsType.Zum, DrumsType.Zum } };

    /// <summary>Maps a value from one range to another, also beyond its ends.</summary>
    public static float GetIntervalValue(float enterMin, float enterMax, float outMin, float outMax, float enter) =>
        float.Lerp(outMin, outMax, (enter - enterMin) / (enterMax - enterMin));
}
