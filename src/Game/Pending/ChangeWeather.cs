namespace Lantern.Game.Pending;

public partial class ChangeWeather { public static void changeWeatherByDazhao(List<int> conditions, string name, float waitTime) { } }
