namespace Lantern.Game.App;

/// <summary>Writes the first-run values of the stand-alone drum game.</summary>
public class GameInit : Component
{
    private static readonly (string Key, int Value)[] Defaults =
        [("Gold", 1000), ("money", 100), ("fristchapKey", 1), ("secondchapKey", 1), ("spaceNumKey", -1)];

    protected override void OnMade()
    {
        if (Prefs.Int("havePlayer0Count") < 1) Prefs.Set("havePlayer0Count", 1);
        foreach (var (key, value) in Defaults)
        {
            if (!Prefs.Has(key)) Prefs.Set(key, value);
        }
        Prefs.Set("lastOpenLevelKey", 9);
    }
}
