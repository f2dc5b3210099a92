namespace Lantern.Game.Features.MainCity;

/// <summary>Turns the city from day to night by the module's clock: its pictures, its music and the player's lantern.</summary>
public class DayToNight : UIBasePanel
{
    private const string Day = "", Dusk = "-dusk", Night = "-night";
    private const string DayMusic = "map_background_01_001", NightMusic = "map_background_01_002";
    private const int Dawn = 6, Morning = 7, Evening = 17, Nightfall = 19;

    /// <summary>The switch on the clock: while it is on, the city shows the other half of the day.</summary>
    public static bool IsRealTime;

    [Bound] public MapView map = null!;

    /// <summary>Burns at night.</summary>
    [Bound] public Node? insideLight;
    [Bound] public CitySeason? season;

    /// <summary>A fixed hour; -1 follows the clock.</summary>
    public int hour = -1;

    private string? _shown, _music;

    public bool isDay => _shown != Night;

    /// <summary>The ending of the map's pictures at an hour.</summary>
    public static string EndingAt(float hour) => hour switch
    {
        < Dawn or >= Nightfall => Night,
        < Morning or >= Evening => Dusk,
        _ => Day,
    };

    protected override void OnFrame()
    {
        var ending = EndingAt(hour >= 0 ? hour % 24 : MainModule.nowHour);
        if (IsRealTime) ending = ending == Night ? Day : Night;
        if (ending == _shown) return;
        map.ShowTime(_shown = ending);
        insideLight?.Shown = !isDay;
        season?.Dress(map, ending, isDay);

        var music = isDay ? DayMusic : NightMusic;
        if (music != _music) AudioManager.Instance.PlayMusic(_music = music);
    }

    protected override void RemoveResource()
    {
        if (_music != null) AudioManager.Instance.StopMusic();
    }
}
