namespace Lantern.Game.Sdk;

/// <summary>Shows the trace of start-up and platform calls. Only unpublished builds have it; Space and Q together switch it.</summary>
public class SDKTipsWindow : SDKButton
{
    public const string Path = "SDKTipsWindow@01";

    // The trace grows for the whole run; laying out more than its end would stall the frame.
    private const int ShownLines = 200;

    public static SDKTipsWindow? instance;
    [Lasts(One.Run, "lines of the log")] public static int step;

    [Bound] public Node overlay = null!;
    [Bound] public Label trace = null!;

    private string? _shown;

    public static void SetMessage(string msg)
    {
        MyDebug.Log(msg);
        message += "\n=>" + msg;
    }

    /// <summary>A numbered line.</summary>
    public static void Step(string msg) => SetMessage(msg + ++step);

    /// <summary>A line that is only worth keeping while there is a window to read it in.</summary>
    public static void Trace(string msg)
    {
        if (instance.Alive()) SetMessage(msg);
    }

    [Op] public void OnHide() => debugSDK = false;

    protected override void OnMade() => instance = this;

    protected override void OnFrame()
    {
        if (Joins("Space", "Q") || Joins("Q", "Space")) debugSDK = !debugSDK;
        overlay.Shown = debugSDK;
        if (!debugSDK || _shown == message) return;
        _shown = message;
        trace.Text = string.Join('\n', message.Split('\n').TakeLast(ShownLines));
    }

    private static bool Joins(string key, string other) => Keys.Down(key) && (Keys.Down(other) || Keys.Held(other));
}
