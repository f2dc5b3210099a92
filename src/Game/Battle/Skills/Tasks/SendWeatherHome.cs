namespace Lantern.Game.Battle.Skills;

/// <summary>All weather that stands leaves the stage.</summary>
public class SendWeatherHome : TreeTask
{
    public override void OnStart() => ChangeWeather.SendHome(ChangeWeather.Standing);
}
