namespace Lantern.Game.Features.Home;

/// <summary>Keeps the weather of the home the same here and on the server, which draws a new one each day.</summary>
public class WeatherModule : ModuleBase
{
    public const int Sunny = 0, Rain = 1, Snow = 2, Thunder = 3;

    /// <summary>-1 until it is known.</summary>
    public static int currentWeahter = -1;

    // As the server has it.
    private int _currentWeather = -1;

    public override void addEvents() => DispatchMethod.registerEvent(HomeEvents.SC_WeatherChange, OnWeatherChange);

    public override void removeEvents() => DispatchMethod.removeEvent(HomeEvents.SC_WeatherChange, OnWeatherChange);

    public override void revert() => currentWeahter = _currentWeather = -1;

    public override void update()
    {
        if (currentWeahter != _currentWeather) RoleManager.Request(HomeEvents.CS_WeatherChange, _currentWeather = currentWeahter);
    }

    private void OnWeatherChange(object? reply)
    {
        if (reply is List<object> and [var value, ..] && int.TryParse($"{value}".TrimEnd('\0'), out var weather)
            && weather is >= Sunny and <= Thunder)
            currentWeahter = _currentWeather = weather;
    }
}
