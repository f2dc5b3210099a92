namespace Lantern.Engine;

/// <summary>The program's log. A line begins with its level: "[Warning] …". Warnings and errors also go to the terminal.</summary>
public static class Log
{
    public const int Plain = 0, Warning = 1, Error = 2;

    /// <summary>Receivers run on the writing thread.</summary>
    public static Calls<string> Lines => Stage.Current.LogLines;

    public static void Write(int level, string text)
    {
        var line = Prefix(level) + text.Replace("\0", "");
        var stage = Stage.Known;
        if (level != Plain && stage is not { Silent: true }) Console.Error.WriteLine(line);
        stage?.LogLines.Tell(line);
    }

    public static int LevelOf(string line) =>
        line.StartsWith(Prefix(Error), StringComparison.Ordinal) ? Error
        : line.StartsWith(Prefix(Warning), StringComparison.Ordinal) ? Warning
        : Plain;

    private static string Prefix(int level) => level switch { Plain => "[Log] ", Warning => "[Warning] ", _ => "[Error] " };
}
