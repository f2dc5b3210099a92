namespace Lantern.Wire;

/// <summary>What client and server both need to know about names.</summary>
public static class Names
{
    /// <summary>The length of a name, in which a Chinese character, and any other of that width, counts twice.</summary>
    public static int Width(string name) => name.EnumerateRunes().Sum(letter => IsWide(letter.Value) ? 2 : 1);

    // From U+1100 on characters are that wide, except for the accented Latin and Greek letters from U+1E00 to U+1FFF.
    private static bool IsWide(int letter) => letter is >= 0x1100 and not (>= 0x1E00 and < 0x2000);
}
