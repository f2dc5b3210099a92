namespace Lantern.Game.Features.MainCity;

// The city's clock, the one-shot timers, and the play time that the server grants.
public partial class MainModule
{
    /// <summary>Real seconds since the module was made; the base of the timers.</summary>
    [Lasts(One.Run, "a clock")] public static double nowTime;
    [Lasts(One.Login)] public static readonly List<(double Due, Action Call)> timeFuns = [];
    [Lasts(One.Run, "a clock")] public static float nowHour, nowMinute, nowSecond;

    /// <summary>Seconds on the city's clock in one second of play.</summary>
    [Lasts(One.Run, "a clock")] public static float speed = 1;

    /// <summary>The seconds of play that were left when the server last reported them, and the game time of that report.</summary>
    [Lasts(One.Login)] public static float countDownTime, StartcountDownTime;
    [Lasts(One.Login)] public static bool showCoutDown;

    [Lasts(One.Run, "a clock")] private static DateTime _wall;

    /// <summary>Calls back once, a second later than asked. A callback has one timer: a new one replaces it.</summary>
    public static void OnRegisterTimeCallFunc(float useTime, Action callFunc)
    {
        OnRemoveTimeCallFunc(callFunc);
        timeFuns.Add((nowTime + useTime + 1, callFunc));
    }

    public static void OnRemoveTimeCallFunc(Action callFunc) => timeFuns.RemoveAll(timer => timer.Call == callFunc);

    /// <summary>The seconds until a callback is due; 0 when it has no timer.</summary>
    public static float GetCallFuncLeftTime(Action callFunc) =>
        timeFuns.Where(timer => timer.Call == callFunc).Select(timer => (float)(timer.Due - nowTime)).LastOrDefault();

    private static void StartClock()
    {
        _wall = Now.Wall;
        (nowTime, nowHour, nowMinute, nowSecond) = (0, (float)_wall.TimeOfDay.TotalHours, _wall.Minute, _wall.Second);
    }

    private static void StepClock()
    {
        nowTime += Now.RealStep;
        if (timeFuns.Count > 0) RunDueTimers();

        // The city follows the device's clock, which neither a pause nor a faster battle changes.
        speed = RoleManager.Instance.entity == null ? 1 : RoleManager.Instance.GetAttrValue("PLAYER_TIME_SPEED");
        var wall = Now.Wall;
        nowSecond += (float)(wall - _wall).TotalSeconds * speed;
        _wall = wall;
        if (nowSecond is >= 0 and < 60) return;
        var minutes = MathF.Floor(nowSecond / 60);
        (nowMinute, nowSecond) = (nowMinute + minutes, nowSecond - 60 * minutes);
        var hours = MathF.Floor(nowMinute / 60);
        nowMinute -= 60 * hours;
        nowHour = (MathF.Floor(nowHour) + hours % 24 + 24) % 24 + nowMinute / 60;
    }

    // Newest first, and from a copy: a callback may add and remove timers.
    private static void RunDueTimers()
    {
        foreach (var timer in timeFuns.Where(timer => nowTime >= timer.Due).Reverse().ToList())
        {
            if (timeFuns.Remove(timer)) timer.Call();
        }
    }

    private static void OnCountDown(object? payload)
    {
        MyDebug.Print(payload, "防沉迷倒计时");
        if (payload is not (List<object> and [var milliseconds and (double or long or int), ..])) return;
        (countDownTime, StartcountDownTime, showCoutDown) = (CommonTool.ToInt32(milliseconds) / 1000, Now.Game, true);
        HangUpModeleVo.Instance.SetHangupTimer();
        DispatchMethod.dispatchEvent(StoryEvents.MainViewButtonUpdateUI);
    }
}
