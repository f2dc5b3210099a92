namespace Lantern.Game.Core;

/// <summary>Durations and moments as texts, and simple questions about the time of day. Moments are Unix seconds.</summary>
public static class TimerTool
{
    private const int Minute = 60, Hour = 3600, Day = 86400;

    private static string str1 = "";
    private static long lastTick;

    private static long EpochSeconds => (GetLocalTime() - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>"01:02:05"; the hours go on beyond a day.</summary>
    public static string GetTimeToString(int t) => $"{Math.Max(t, 0) / Hour:00}:{GetTimeToString2(t)}";

    /// <summary>"02:05"; whole hours are dropped.</summary>
    public static string GetTimeToString2(int t) => t < 1 ? "00:00" : $"{t / Minute % 60:00}:{t % 60:00}";

    /// <summary>"1天01:01:01".</summary>
    public static string GetTimeToString3(int t) => t >= Day ? $"{t / Day}天{GetTimeToString(t % Day)}" : GetTimeToString(t);

    public static long GetDifftime(long lastTime) => EpochSeconds - lastTime;

    public static long GetFutureTime(long futureTime) => futureTime - EpochSeconds;

    public static string GetPastTime(long lastTime) => InLargestUnit(GetDifftime(lastTime), "天前", "小时前", "分钟前", "秒前");

    public static string GetDueDate(long lastTime, long totalTime) =>
        InLargestUnit(totalTime - GetDifftime(lastTime), "天后过期", "小时过期", "分后过期", "秒后过期");

    public static string GetOutLineTime(uint t) => t == 0 ? "0秒" : InLargestUnit(t, "天", "小时", "分钟", "秒");

    /// <summary>Seconds until the local clock next shows that full hour.</summary>
    public static long GetSpecifiedRefreshTimeEveryDay(int sometime) => GetDayTimeDifference(sometime, 0, 0);

    /// <summary>Seconds until the local clock next shows that time.</summary>
    public static int GetDayTimeDifference(int hour, int min, int second)
    {
        var gap = hour * Hour + min * Minute + second - (int)Now.Wall.TimeOfDay.TotalSeconds;
        return gap < 1 ? gap + Day : gap;
    }

    public static bool GetIsSportRewardTimeing(int bhour, int bmin, int bsecond, int ehour, int emin, int esecond) =>
        Now.Wall.TimeOfDay >= new TimeSpan(bhour, bmin, bsecond) && Now.Wall.TimeOfDay <= new TimeSpan(ehour, emin, esecond);

    public static bool TimeIsInHour(int startH, int endH) => startH <= Now.Wall.Hour && Now.Wall.Hour < endH;

    /// <summary>No event is bound to days of the week.</summary>
    public static bool TimeIsInWeek(int startW, int endW) => false;

    /// <summary>Whatever its name says, the argument counts seconds; no time zone is applied.</summary>
    public static string ToDateString(long milliseconds) => DateTime.UnixEpoch.AddSeconds(milliseconds).ToString("yyyy-MM-dd HH:mm:ss");

    /// <summary>The present UTC time in ticks of 100 ns.</summary>
    public static long GetLocalTime() => Now.Wall.ToUniversalTime().Ticks;

    /// <summary>"1h 1m 1s" in the given unit words; seconds are left out once there are days.</summary>
    public static string Date(ulong inSecond, string inStrDay, string inStrHour, string inStrMinute, string inStrSecond)
    {
        (ulong Count, string Unit)[] parts =
        [
            (inSecond / Day, inStrDay),
            (inSecond % Day / Hour, inStrHour),
            (inSecond % Hour / Minute, inStrMinute),
            (inSecond < Day ? inSecond % Minute : 0, inStrSecond),
        ];
        if (inSecond == 0) return "0" + inStrSecond;
        return string.Join(' ', parts.Where(part => part.Count > 0).Select(part => part.Count + part.Unit));
    }

    /// <summary>Hours and minutes; less than a minute reads as one.</summary>
    public static string Date_Day_Minite(ulong s) => Date_Minite_Second(Math.Max(s / Minute, 1));

    public static string Date_Minite_Second(ulong s) => $"{s / 60:00}:{s % 60:00}";

    public static void PrintStart(string str) => (str1, lastTick) = (str, GetLocalTime());

    /// <summary>Logs the ticks since <see cref="PrintStart"/>.</summary>
    public static void PrintEnd(string str) => MyDebug.LogError($"{str1}  {str}   :{GetLocalTime() - lastTick}");

    private static string InLargestUnit(long seconds, string days, string hours, string minutes, string rest) => seconds switch
    {
        >= Day => seconds / Day + days,
        >= Hour => seconds / Hour + hours,
        >= Minute => seconds / Minute + minutes,
        >= 1 => seconds + rest,
        _ => "",
    };
}
