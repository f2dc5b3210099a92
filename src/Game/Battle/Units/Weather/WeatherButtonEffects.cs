/*
 * Shows or hides its node on two events from WeatherOnClickSun: OnFinish raises the Shop one,
 * which hides it, and ResetEnable the Play one, scheduled 2 seconds later, which shows it again.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>Hides its node while a weather answers a call.</summary>
public class WeatherButtonEffects : UIBasePanel
{
    public void OnPlayEffect(object? _) => OnControlEffect(true);

    public void OnShopEffect(object? _) => OnControlEffect(false);

    public void OnControlEffect(bool shown) => Node.Shown = shown;

    protected override void RegistEvent()
    {
        Listen(UnitsEvents.WeatherOnCilckPlayButtonEffect, OnPlayEffect);
        Listen(UnitsEvents.WeatherOnCilckShopButtonEffect, OnShopEffect);
    }
}
