using System.Globalization;

namespace Lantern.Game.Debug;

/// <summary>The level of a record in the log files.</summary>
public enum LogType { Error, Warning, Log, Exception }

/// <summary>Keeps log lines, requests and crashes in three files for each start, and shows exceptions on test servers.</summary>
public class WDebug : Component
{
    private const int LastTestServer = 20000, SecondsToSound = 3, FilesOfAStart = 3;
    private const long MostBytes = 20 << 20;

    // Requests and answers of the login carry passwords and tokens.
    private const string LoginFamily = "CD_", LoginAnswers = "DC_", Hidden = "***";
    private const string FrameMark = "\n   at ";

    private static readonly Lock Turn = new();

    // Kept for the report of a crash, as the window may be gone by then.
    private static string _running = Device.Description;

    public static readonly string LogFileName = DateTime.Now.ToString("yyyy-M-dd_HH-mm-ss", CultureInfo.InvariantCulture);
    public static readonly string ErrorFileName = "ErrorLog_" + LogFileName, ExceptionFileName = "ExceptionLog_" + LogFileName;

    public bool _Log = true, _Warning = true, _Exception = true, _Error = true;

    private Stage _stage = null!;

    /// <summary>Where the files go; without one nothing is written. Those of long ago are deleted, but never the last start's.</summary>
    public static string? Folder
    {
        get;
        set
        {
            field = value;
            DispatchMethod.Requested.Add(SendMessage);
            if (value != null) Folders.ThinOut(value, "*.log", MostBytes, FilesOfAStart);
        }
    }

    /// <summary>The file of the last record. Requests go into the same file, and so stand next to the fault that they met.</summary>
    public static string fileName { get; private set; } = LogFileName;

    public static void SendMessage(SentRequest request)
    {
        if (Folder != null) SaveLog("发送指令 " + Describe(request.Name, request.Values));
    }

    /// <summary>The same for a message that has come. Only a developer's log has room for these.</summary>
    public static void ReceiveMessage(string name, IReadOnlyList<object> body)
    {
        if (Folder != null && MyDebug.Enabled) SaveLog("接收指令 " + Describe(name, body));
    }

    /// <summary>The report of an exception that ends the program.</summary>
    public static void Crash(object error) => Write(LogType.Exception, $"{_running}\nThe program ends: {error}");

    /// <summary>Writes one record; any thread may call.</summary>
    public static void Write(LogType level, string text)
    {
        var frames = text.IndexOf(FrameMark, StringComparison.Ordinal);
        if (frames >= 0) text = $"{text[..frames]}\n\nstackTrace  {text[frames..]}";
        lock (Turn)
        {
            fileName = level switch { LogType.Error => ErrorFileName, LogType.Exception => ExceptionFileName, _ => LogFileName };
            SaveLog($"{level}-{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff}:\n{text}\n\n");
        }
    }

    public static void SaveLog(string text)
    {
        if (Folder == null) return;
        try
        {
            lock (Turn) File.AppendAllText(Path.Combine(Directory.CreateDirectory(Folder).FullName, fileName + ".log"), text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full disk must not stop the game, and logging this would come back here.
        }
    }

    protected override void OnMade()
    {
        _stage = Stage.Current;
        Log.Lines.Add(Capture);
        _stage.Quitting.Add(_ => SaveLog("Log End"));
        DispatchMethod.registerEvent(LogExceptionPanel.Path, ShowException);
    }

    // Noted before the first picture, as a bad driver may end the program there; and again when the sound server has had time to start.
    protected override void OnFirst()
    {
        NoteWhatRuns();
        Later(NoteWhatRuns, SecondsToSound);
    }

    private static string Describe(string name, IReadOnlyList<object> body)
    {
        var isSecret = name.StartsWith(LoginFamily, StringComparison.Ordinal) || name.StartsWith(LoginAnswers, StringComparison.Ordinal);
        var values = string.Concat(body.Select(value => $"{(isSecret ? Hidden : Reply.TextOf(value))}\n"));
        return $"eventName:{name} eventID:{EventUtil.GetInstance().GetEventId(name)}\n{values}";
    }

    private static void NoteWhatRuns() => Write(LogType.Log, _running = Device.Description);

    private void Capture(string line)
    {
        var text = line[(line.IndexOf(' ') + 1)..];
        var (level, isWanted) = Log.LevelOf(line) switch
        {
            Log.Plain => (LogType.Log, _Log && !AppConfig.Instance.isPublish),
            Log.Warning => (LogType.Warning, _Warning),
            _ when text.Contains(FrameMark) => (LogType.Exception, _Exception),
            _ => (LogType.Error, _Error),
        };
        if (isWanted) Write(level, text);
        if (level == LogType.Exception) _stage.Post(() => TellTester(text));
    }

    private static void TellTester(string text)
    {
        if (ConsoleDebug.IsServerUpTo(LastTestServer)) DispatchMethod.dispatchEvent(LogExceptionPanel.Path, text);
    }

    private void ShowException(object? text) => UIManager.Instance.OpenPanel(LogExceptionPanel.Path, text);
}
