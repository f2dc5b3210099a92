namespace Lantern.Engine;

/// <summary>The layers, 0 to 31, by which cameras and rays choose nodes. Templates write a name or a number.</summary>
public static class Layers
{
    public const int Default = 0, UI = 5;

    private static readonly Dictionary<string, int> Numbers = new()
    {
        ["Default"] = Default,
        ["UI"] = UI,
    };

    /// <summary>The number of a layer; -1 for an unknown name.</summary>
    public static int Of(string name) =>
        int.TryParse(name, out var number) && number is >= 0 and < 32 ? number : Numbers.GetValueOrDefault(name, -1);

    /// <summary>Whether a mask of one bit per layer holds the layer.</summary>
    public static bool Holds(int mask, int layer) => (mask >> layer & 1) != 0;
}
