/*
 * Writes trace messages to the debug log, optionally numbered by a counter shared across callers.
 */
namespace Lantern.Game.Pending;

public partial class SDKTipsWindow
{
    /// <summary>
    /// Raised before it is appended, so the first Step("load ") logs "load 1"; SetMessage alone
    /// does not advance it.
    /// </summary>
    public static int step;

    public static void SetMessage(string msg) => MyDebug.Log(msg);

    /// <summary>A numbered trace line.</summary>
    public static void Step(string msg) => SetMessage(msg + ++step);
}
