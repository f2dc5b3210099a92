namespace Lantern.Game.Features.MainCity;

/// <summary>The city's clock. A tap on it swaps day and night.</summary>
public class Clock : Component
{
    private const float TintSeconds = 0.2f;

    [Bound] public Label hour = null!, minute = null!;
    [Bound] public Picture? display;

    public Color from = Color.White, to = Color.Parse("484848");        // the sign's colour by the clock, and with day and night swapped

    private (int Hour, int Minute)? _shown;

    [Op]
    public void onClick()
    {
        DayToNight.IsRealTime = !DayToNight.IsRealTime;
        if (display == null) return;
        var (old, next) = (display.Color, DayToNight.IsRealTime ? to : from);
        Node.Change(0, 1, TintSeconds, way => display.Color = Color.Lerp(old, next, way));
    }

    protected override void OnFirst() => display?.Color = DayToNight.IsRealTime ? to : from;

    protected override void OnFrame()
    {
        var now = (Hour: (int)MainModule.nowHour, Minute: (int)MainModule.nowMinute);
        if (now != _shown) (_shown, hour.Text, minute.Text) = (now, $"{now.Hour:00}", $"{now.Minute:00}");
    }
}
