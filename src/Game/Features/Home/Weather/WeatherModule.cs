namespace Lantern.Game.Features.Home;

/// <summary>Keeps the weather of the home the same here and on the server, which draws a new one each day.</summary>
[Lasts(One.Login)]
public class WeatherModule : ModuleBase
{
    public const int Sunny = 0, Rain = 1, Snow = 2, Thunder = 3;

    /// <summary>-1 until it is known.</summary>
    public static int currentWeahter = -1;

    // The weather that the server has.
    private int _currentWeather = -1;

    public override void addEvents() => OnPush(HomeEvents.SC_WeatherChange, OnWeatherChange);

    public override void update()
    {
        if (currentWeahter != _currentWeather) RoleManager.Request(HomeEvents.CS_WeatherChange, _currentWeather = currentWeahter);
    }

    private void OnWeatherChange(Reply reply)
    {
        if (reply.Int(0, none: -1) is >= Sunny and <= Thunder and var weather) currentWeahter = _currentWeather = weather;
    }
}
