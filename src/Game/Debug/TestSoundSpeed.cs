namespace Lantern.Game.Debug;

/// <summary>Put into a battle scene, it tunes how long the army's calls last at each speed of the game.</summary>
public class TestSoundSpeed : Component
{
    private static TestSoundSpeed? mInstance;

    public float low = 1, normal = 1, fast = 1;

    /// <summary>The time scales below which the game counts as slow, and above which as fast.</summary>
    public float lineLow = 1, lineFast = 1;

    public static TestSoundSpeed? Instance => mInstance.Alive() ? mInstance : null;

    /// <summary>The number by which the speed of a call is divided at present.</summary>
    public static float Factor => Instance is not { } tuning ? 1
        : Now.Scale < tuning.lineLow ? tuning.low : Now.Scale > tuning.lineFast ? tuning.fast : tuning.normal;

    protected override void OnMade() => mInstance = this;
}
