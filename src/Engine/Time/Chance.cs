namespace Lantern.Engine;

/// <summary>The game's one random generator. A silent stage always starts with the same seed.</summary>
public static class Chance
{
    public static float Float(float from = 0, float to = 1) => from + (to - from) * Stage.Current.Random.NextSingle();

    /// <summary>From <paramref name="from"/> up to, but without, <paramref name="below"/>; an empty range gives its start.</summary>
    public static int Int(int from, int below) => below <= from ? from : Stage.Current.Random.Next(from, below);

    public static void Seed(int seed) => Stage.Current.Random = new Random(seed);
}
