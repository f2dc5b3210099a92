namespace Lantern.Game.Features.MainCity;

/// <summary>The city's clock. A tap on it swaps day and night.</summary>
public class Clock : Component
{
    [Bound] public Label hour = null!, minute = null!;

    private (int Hour, int Minute)? _shown;

    [Op] public void onClick() => DayToNight.IsRealTime = !DayToNight.IsRealTime;

    protected override void OnFrame()
    {
        var now = (Hour: (int)MainModule.nowHour, Minute: (int)MainModule.nowMinute);
        if (now != _shown) (_shown, hour.Text, minute.Text) = (now, $"{now.Hour:00}", $"{now.Minute:00}");
    }
}
