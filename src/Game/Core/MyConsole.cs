namespace Lantern.Game.Core;

/// <summary>Keeps the lines of an on-screen console.</summary>
public class MyConsole : Component
{
    private const int LinesPerBlock = 190;

    /// <summary>Every line, the oldest first.</summary>
    public static readonly List<string> list = [];

    /// <summary>The numbered lines, the newest first, in blocks that one label can hold.</summary>
    public static List<string> AllList
    {
        get
        {
            var lines = list.Select((line, place) => $"{place} )   {line}\n").Reverse().ToArray();
            var firstBlock = Math.Min(lines.Length, LinesPerBlock + 1);
            return [string.Concat(lines[..firstBlock]), .. lines[firstBlock..].Chunk(LinesPerBlock).Select(block => string.Concat(block))];
        }
    }

    public static void Log(string content) => list.Add(content);
}
