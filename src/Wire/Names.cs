namespace Lantern.Wire;

/// <summary>What the client and the server alike ask of a name.</summary>
public static class Names
{
    /// <summary>The length of a name, in which a Chinese character counts twice, as does whatever else is as wide.</summary>
    public static int Width(string name) => name.EnumerateRunes().Sum(letter => IsWide(letter.Value) ? 2 : 1);

    // From U+1100 on letters are square, or wider, but for Vietnamese and Greek ones with their accents.
    private static bool IsWide(int letter) => letter is >= 0x1100 and not (>= 0x1E00 and < 0x2000);
}
