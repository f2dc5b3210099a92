using System.Globalization;

namespace Lantern.Game.Core;

// Texts for spans of time, server moments and large numbers.
public static partial class CommonFunction
{
    public const string Demo = "{0}:{1}";
    private const int SecondsPerDay = 86400;
    private const int DayWord = 9946, MillionWord = 9994, OnlineWord = 250001;

    /// <summary>A moment of the server, in Unix seconds, as the player's own clock shows it.</summary>
    public static DateTime LocalTime(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).LocalDateTime;

    /// <summary>"hh:mm:ss", with the days in front from the second day on.</summary>
    public static string IntChooseTime(int x)
    {
        if (x > SecondsPerDay) return $"{x / SecondsPerDay}{Word(DayWord)}{IntChooseTime(x % SecondsPerDay)}";
        return x < 0 ? "00:00:00" : $"{x / 3600:00}:{x / 60 % 60:00}:{x % 60:00}";
    }

    /// <summary>"mm:ss", with the hours in front when there are any.</summary>
    public static string IntChooseTime2(int x) =>
        x < 0 ? "00:00:00" : (x >= 3600 ? $"{x / 3600:00}:" : "") + $"{x / 60 % 60:00}:{x % 60:00}";

    /// <summary>"m:ss" or "h:mm:ss", as short as it can be.</summary>
    public static string ShortTime(long x) =>
        (x >= 3600 ? $"{x / 3600}:{x / 60 % 60:00}" : $"{Math.Max(x, 0) / 60}") + $":{Math.Max(x, 0) % 60:00}";

    public static string GetTime(long Timestamp) => "[b]" + GetTime2(Timestamp);

    /// <summary>When somebody was last seen; the stamp 1 stands for "now".</summary>
    public static string GetTime2(long Timestamp) =>
        Timestamp == 1 ? Word(OnlineWord) : LocalTime(Timestamp).ToString("MM-dd HH:mm", CultureInfo.InvariantCulture);

    public static float DeltaGameTime(float target) => target - Now.Real;

    public static string DeltaGameTimeDes(float target) => IntChooseTime((int)DeltaGameTime(target));

    /// <summary>None to three dots, one more every half second.</summary>
    public static string Pointing() => new('.', (int)(Now.Real * 2) % 4);

    /// <summary>How money, power, life and every other large number is written: "128,400", and from ten millions on "12.3M".</summary>
    public static string ChangeNumber(long num) =>
        num <= 10_000_000 ? num.ToString("N0", CultureInfo.InvariantCulture) : $"{num / 1e6:0.0}{Word(MillionWord)}";

    private static string Word(int textId) => typeof(CommonFunction).GetText(textId);
}
