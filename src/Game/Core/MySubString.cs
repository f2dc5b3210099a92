/*
 * Shortens a text only when it exceeds the limit, with six dots on top of that length, and turns 7
 * into "007".
 */
namespace Lantern.Game.Core;

/// <summary>Cuts and pads short texts.</summary>
public static class MySubString
{
    public static string SubString(string str, int length) => str.Length > length ? str[..length] + "......" : str;

    public static string Concatenation(int i) => i.ToString().PadLeft(3, '0');
}
