namespace Lantern.Game.Battle.Units;

/// <summary>Hides its node while a weather answers a call.</summary>
public class WeatherButtonEffects : UIBasePanel
{
    public void OnPlayEffect(object? _) => Node.Shown = true;

    public void OnShopEffect(object? _) => Node.Shown = false;

    protected override void RegistEvent()
    {
        DispatchMethod.registerEvent(UnitsEvents.WeatherOnCilckPlayButtonEffect, OnPlayEffect);
        DispatchMethod.registerEvent(UnitsEvents.WeatherOnCilckShopButtonEffect, OnShopEffect);
    }

    protected override void RemoveEvent()
    {
        DispatchMethod.removeEvent(UnitsEvents.WeatherOnCilckPlayButtonEffect, OnPlayEffect);
        DispatchMethod.removeEvent(UnitsEvents.WeatherOnCilckShopButtonEffect, OnShopEffect);
    }
}
