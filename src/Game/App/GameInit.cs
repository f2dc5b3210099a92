/*
 * Writes a starting value only where none is stored yet, so that a later start keeps what the
 * player has earned.
 */
namespace Lantern.Game.App;

/// <summary>Writes the first-run values of the stand-alone drum game.</summary>
public class GameInit : Component
{
    protected override void OnMade()
    {
        if (ZGameClass.GetHavePlayerCount(0) < 1) ZGameClass.SetHavePlayerCount(0, 1);
        if (!Prefs.Has(ZGameClass.GoldKey)) ZGameClass.SetGold(1000);
        if (!Prefs.Has(ZGameClass.MoneyKey)) ZGameClass.SetMoney(100);
        if (!Prefs.Has(ZGameClass.FirstChapterKey)) ZGameClass.FristChap = true;
        if (!Prefs.Has(ZGameClass.SecondChapterKey)) ZGameClass.SecondChap = true;
        if (!Prefs.Has(ZGameClass.SpaceNumKey)) ZGameClass.SpaceNum = -1;
        // Not guarded like the values above: this one is written whenever the component is made.
        ZGameClass.LastOpenLevel = 9;
    }
}
