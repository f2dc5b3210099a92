namespace Lantern.Game.Battle.Units;

/// <summary>Hides its node while a weather answers a call.</summary>
public class WeatherButtonEffects : UIBasePanel
{
    public void OnPlayEffect(object? _) => OnControlEffect(true);

    public void OnShopEffect(object? _) => OnControlEffect(false);

    public void OnControlEffect(bool shown) => Node.Shown = shown;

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
