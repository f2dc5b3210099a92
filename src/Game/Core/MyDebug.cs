using System.Collections;
using EngineLog = Lantern.Engine.Log;

namespace Lantern.Game.Core;

/// <summary>The game's diagnostic lines. Nearly all are silent unless the application's debug flag is set.</summary>
public static class MyDebug
{
    private const int Plain = EngineLog.Plain, Warning = EngineLog.Warning, Error = EngineLog.Error;

    private const string Tag = "Log--";
    private const int StateLinesPerPart = 2000;

    [Lasts(One.Run, "lines of the log")] private static readonly Dictionary<int, Queue<(long Unit, float Time, string Line)>> logStrs = [];

    // The unit and the part whose state lines are echoed as they are recorded.
    private static long entityID = -1;
    private static int indxPart = 1;

    /// <summary>Ask this before building a costly line.</summary>
    public static bool Enabled { get; set; }

    /// <summary>The switch of <see cref="LogError2"/>.</summary>
    public static bool IsErrorLogged { get; set; }

    public static void Log(string? s) => Write(Plain, s, Tag);
    public static void LogError(object? info, object? obj = null) => Write(Error, info);
    public static void LogError4(object? info, object? obj = null) => Write(Error, info);
    public static void LogErrorByL(string? s) => Write(Error, s, Tag);
    public static void LogWarning(object? info, object? obj = null) => Write(Warning, info);
    public static void LogWarningByL(string? s) => Write(Warning, s, Tag);
    public static void WarningLog(object? value) => Write(Plain, value, "MyDebug.WarningLog>>>出错了: ");
    public static void LogRequest(string? text) => Write(Plain, text);
    public static void LogCMD(string? text) => Write(Plain, text);
    public static void LogRequestError(string? text) => Write(Error, text);
    public static void ovarLog(object? value) => Write(Plain, value);
    public static void teskLog(object? value) => Write(Plain, value);

    /// <summary>An error line with a switch of its own.</summary>
    public static void LogError2(string? s)
    {
        if (IsErrorLogged) EngineLog.Write(Error, s ?? "");
    }

    // Channels that are switched off.
    public static void Log(object? value, object? obj) { }
    public static void LogError3(string? s) { }
    public static void qebLog(object? value) { }
    public static void qebLog2(object? value) { }
    public static void qebLog4(object? value) { }
    public static void vuxLog(object? value) { }
    public static void performLog(object? value) { }
    public static void stateRoleLog(string value, object? role, bool only = false, int indexPart = 1, bool isClose = false) { }

    public static void DebugSrackInfo(object? value) => WriteWithStack(Plain, value);
    public static void DebugSrackInfo2(object? value) => WriteWithStack(Error, value);

    /// <summary>Writes a list one element a line, or any other value, under the label <paramref name="s"/>.</summary>
    public static void Print(object? obj, string? s = "") => Dump(Plain, obj, s);
    public static void PrintError(object? obj, string? s = "") => Dump(Error, obj, s);
    public static void PrintWarning(object? obj, string? s = "") => Dump(Warning, obj, s);

    /// <summary>
    /// Adds a line to a unit's history, which <see cref="pringLog"/> replays. Without a unit it is a warning, always written.
    /// </summary>
    public static void stateLog(string value, long? unit = null, bool only = false, int indexPart = 1, bool isClose = false)
    {
        if (unit is not { } id)
        {
            EngineLog.Write(Warning, value);
            return;
        }
        var line = $"MyDebug.stateLog>>>entityID: {id} {value} time: {Now.Game}";
        if (!logStrs.TryGetValue(indexPart, out var history)) logStrs[indexPart] = history = [];
        if (history.Count == StateLinesPerPart) history.Dequeue();
        history.Enqueue((id, Now.Game, line));
        if (only || (entityID > 0 && entityID == id && indexPart == indxPart)) Log(line);
    }

    /// <summary>Replays a unit's history, between two game times if both are given, and echoes it from now on. Id -1 forgets all.</summary>
    public static void pringLog(long id, int indexPart = 1, float time1 = 0, float time2 = 0)
    {
        if (id == -1)
        {
            logStrs.Clear();
            return;
        }
        (entityID, indxPart) = (id, indexPart);
        foreach (var (unit, time, line) in logStrs.GetValueOrDefault(indexPart, []))
            if (unit == id && (time1 <= 0 || time2 <= 0 || (time1 < time && time < time2))) Log(line);
    }

    private static void Write(int level, object? value, string prefix = "")
    {
        if (Enabled) EngineLog.Write(level, prefix + value);
    }

    private static void WriteWithStack(int level, object? value)
    {
        if (Enabled) Write(level, $"{value} Stack Info:{Environment.StackTrace}");
    }

    private static void Dump(int level, object? obj, string? label)
    {
        if (!Enabled || obj == null) return;
        if (obj is IList list)
        {
            for (var i = 0; i < list.Count; i++) Write(level, $"--------( * _ * )-------{label}-------[{i}]>>>{list[i]}", Tag);
        }
        else
        {
            Write(level, $"--------( * _ * )-------{label}------[{obj}]>>>", Tag);
        }
        Write(level, "--------( * _ * )----------End----------", Tag);
    }
}
