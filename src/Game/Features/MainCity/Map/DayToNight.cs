namespace Lantern.Game.Features.MainCity;

/// <summary>Turns the city from day to night by the module's clock: its pictures, its light and its music.</summary>
public class DayToNight : UIBasePanel
{
    private const string Day = "", Dusk = "-dusk", Night = "-night";
    private const string DayMusic = "map_background_01_001", NightMusic = "map_background_01_002", FeastMusic = "level_fever_02";
    private const int Dawn = 6, Morning = 7, Evening = 17, Nightfall = 19;
    private const int _openLight = 20, _closeLight = 22, NewDay = 1, TooBrightTip = 10018;
    private const float LowestSun = -90, NoonShade = 0.85f, DuskLight = 0.5f;

    /// <summary>The switch on the clock. Despite its name, the city shows the opposite time of day while it is on.</summary>
    public static bool IsRealTime
    {
        get => Prefs.Int(nameof(IsRealTime)) != 0;
        set => Prefs.Set(nameof(IsRealTime), value ? 1 : 0);
    }

    /// <summary>The light in the companion's house is on; daylight has put it out, so its switch is silent.</summary>
    [Lasts(One.Login)] public static bool isOpenLight, isLockLightSound;

    /// <summary>Whether today's switching at 22, at 6 and at 20 o'clock has happened.</summary>
    [Lasts(One.Login)] public static bool isAutoClose, isAutoClose2, isAutoOpen;

    [Lasts(One.Login)] private static DateTime _day;

    [Bound] public MapView map = null!;
    [Bound] public CitySeason? season;
    [Bound] public CityLights? lights;

    /// <summary>The glow of the companion's house.</summary>
    [Bound] public Picture? insideLight;

    /// <summary>The dark rim of the picture, which deepens as the sun sinks, and the branches that hang into it.</summary>
    [Bound] public Picture? shade, branches;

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

    public static bool IsNightAt(float hour) => EndingAt(hour) == Night;

    /// <summary>How far the sun has sunk, in degrees: 0 at noon, -90 around midnight.</summary>
    public static float SunAngle(float hour) => hour switch
    {
        >= 0 and < 6 => -(75 + 15 * (1 - hour / 6)),
        >= 6 and < 12 => -75 * (1 - (hour - 6) / 6),
        >= 12 and < 20 => -75 * (hour - 12) / 8,
        >= 20 and < 23 => -(75 + 15 * (hour - 19) / 4),
        _ => LowestSun,
    };

    protected override void OnAwake() => insideLight?.Look.Glow = true;

    protected override void OnFrame()
    {
        SwitchHouseLight(MainModule.nowHour);
        var now = hour >= 0 ? hour % 24 : MainModule.nowHour;
        shade?.Alpha = float.Lerp(NoonShade, 1, MathF.Floor(SunAngle(now)) / LowestSun);

        var ending = EndingAt(now);
        if (IsRealTime) ending = ending == Night ? Day : Night;
        var isFeast = Node.Get<TownFeast>() is { IsOn: true };
        if (isFeast) ending = Night;
        if (ending != _shown) Show(ending);

        var music = isFeast ? FeastMusic : isDay ? DayMusic : NightMusic;
        if (music != _music) AudioManager.Instance.PlayMusic(_music = music);
    }

    protected override void RemoveResource()
    {
        if (_music != null) AudioManager.Instance.StopMusic();
    }

    private void Show(string ending)
    {
        map.ShowTime(_shown = ending);
        branches?.Name = "Branches" + (ending == Day ? "-day" : ending);
        season?.Dress(map, ending, isDay);
        foreach (var thing in Node.Below<CityThing>(true)) thing.Dress(ending);
        var land = season?.Current;
        lights?.Show(map, ending switch { Night => 1, Dusk => DuskLight, _ => 0 }, land?.lamp);
        shade?.Look.Flash = isDay || land == null ? Color.Clear : land.night;
    }

    // Each switching happens once a day, so that what the player sets by hand lasts.
    private void SwitchHouseLight(float now)
    {
        if (now >= Dawn && !isAutoClose2) (isOpenLight, isAutoClose2) = (false, true);
        if (now >= _openLight && !isAutoOpen) (isOpenLight, isAutoOpen) = (true, true);
        if (now >= _closeLight && !isAutoClose) (isOpenLight, isAutoClose) = (false, true);

        // A machine that sleeps at night never sees the new day's first hour. The city's clock may be some seconds behind.
        var today = Now.Wall.AddMinutes(-1).Date;
        if (now <= NewDay || _day != today) isAutoClose = isAutoClose2 = isAutoOpen = false;
        _day = today;

        if (isOpenLight)
        {
            isOpenLight = EndingAt(now) == Night;
            isLockLightSound = !isOpenLight;
            if (!isOpenLight && !LoadingView.isShow) CommonTipsView.Create(TooBrightTip);
        }
        insideLight?.Node.Shown = isOpenLight;
    }
}
