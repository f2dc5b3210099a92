namespace Lantern.Game.Features.Home;

/// <summary>Shows the home's weather in the garden, in the windows and on its sign, and chooses the music for it.</summary>
public class WeatherPanel : HomePiece
{
    private static readonly Kind[] Kinds =
    [
        new("", "sun", "home_sunny_bgm", "effect_sunny day", "晴", "Sunny", "It is sunny."),
        new("-rain", "rain", "home_rain_bgm", "effect_rain day", "雨", "Rainy", "It is raining."),
        new("-snow", "snow", "home_snow_bgm", "effect_snowy day", "雪", "Snowy", "It is snowing."),
        new("-storm", "thunder", "home_thunder_bgm", "effect_thunder day", "雷雨", "Stormy", "Here comes the thunder."),
        new("", "sign-night", "home_sunny_bgm", "effect_sunny day", "晴夜", "Clear", "It is a clear night."),
    ];

    [Bound] public Picture uiSprite = null!;
    [Bound] public Label uiLabel = null!;
    [Bound] public Node rain = null!, snow = null!, thunder = null!;

    /// <summary>The sunlight that falls into the room by day, and how bright it is in each weather.</summary>
    [Bound] public Node directLight = null!;
    public List<float> lightIntensitys = [];

    /// <summary>For each weather, the scene that begins with it.</summary>
    [Bound] public List<Node> weatherPlots = [];

    public bool isStopWeather;

    private const int ClearNight = 4;
    private const float AnnouncementAfter = 3, LightChangesIn = 1;

    // The weather that is shown.
    private int defaultWeather = -1;

    // The row with its name at this hour: a clear night is not called sunny.
    private int _named = -1;

    // The weather that the companion announced last.
    [Lasts(One.Login)] private static int _told = WeatherModule.Sunny;

    /// <summary>The ending of the pictures that show the sky: that of bad weather, else that of the hour.</summary>
    public static string SkyNow =>
        Kinds[Math.Max(WeatherModule.currentWeahter, 0)].Ending is { Length: > 0 } weather
            ? weather : DayToNight.EndingAt(MainModule.nowHour);

    /// <summary>A tap on the sign: the weather as an English sentence to repeat.</summary>
    [Op]
    public void OnClickWeather()
    {
        HomeProp.Read(Kinds[_named].Sentence, () => CompanionFigure.Current?.Act("jump"), $"weather-{_named}");
    }

    protected override void OnShown()
    {
        Hear(HomeEvents.CC_WeatherChange, OnRequested);
        Hear(StudyCommand.CC_WeatherStop, _ => isStopWeather = true);
        Hear(UnitsEvents.CC_WeatherResume, _ => isStopWeather = false);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        defaultWeather = -1;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.weatherSoundClip);
        KesuSound.getInstance?.GiveBack(this);
    }

    protected override void OnFrame()
    {
        directLight.Shown = !DayToNight.IsNightAt(MainModule.nowHour);
        if (!isStopWeather && WeatherModule.currentWeahter != defaultWeather) Show(WeatherModule.currentWeahter);
        if (NameOf(defaultWeather) != _named) ShowSign();
    }

    private void OnRequested(object? payload)
    {
        if (payload is int weather and >= WeatherModule.Sunny and <= WeatherModule.Thunder) Show(WeatherModule.currentWeahter = weather);
    }

    private static int NameOf(int weather) =>
        weather <= WeatherModule.Sunny && DayToNight.IsNightAt(MainModule.nowHour) ? ClearNight : Math.Max(weather, WeatherModule.Sunny);

    private void ShowSign()
    {
        var kind = Kinds[_named = NameOf(defaultWeather)];
        (uiSprite.Name, uiLabel.Text) = ("weather-" + kind.Icon, DisplayLanguage.Pick(kind.Chinese, kind.English));
    }

    private void Show(int weather)
    {
        defaultWeather = weather;
        ShowSign();
        var kind = Kinds[_named];
        thunder.Shown = weather == WeatherModule.Thunder;
        (rain.Shown, snow.Shown) = (thunder.Shown || weather == WeatherModule.Rain, weather == WeatherModule.Snow);
        directLight.FadeTo(lightIntensitys[Math.Max(weather, 0)], LightChangesIn);
        if (weather < 0) return;

        foreach (var (place, plot) in weatherPlots.Index()) plot.Shown = place == weather;
        StopRoutines();
        Run(Beginning(weather, kind));
    }

    // The companion announces a change of weather before its music and sounds begin.
    private IEnumerator<Rest> Beginning(int weather, Kind kind)
    {
        if (weather != _told && !isStopWeather)
        {
            yield return Rest.Seconds(AnnouncementAfter);
            _told = weather;
            CompanionFigure.Current?.Say(kind.Sentence, AnnouncementAfter);
            GameMusicSpace.Static_PlayAudioByName($"weather-{_named}", MusicSpaceType.teacherAudioClip);
            yield return Rest.Seconds(GameMusicSpace.Static_GetPlayingAudioTime(MusicSpaceType.teacherAudioClip));
        }
        KesuSound.getInstance?.Play(this, kind.Music);
        GameMusicSpace.Static_PlayAudioByName(kind.Ambience, MusicSpaceType.weatherSoundClip, isLoop: true);
        if (weather == WeatherModule.Snow) yield return Rest.For(Run(SnowStirs()));
    }

    // Sounds at random times: steps, a gust, snow that slides off the roof.
    private static IEnumerator<Rest> SnowStirs()
    {
        while (true)
        {
            yield return Rest.Seconds(Chance.Float(10, 25));
            GameMusicSpace.Static_PlayAudioByName($"effect_snowy day_{Chance.Int(2, 5)}", MusicSpaceType.weatherEffectSoundClip);
        }
    }

    private sealed record Kind(string Ending, string Icon, string Music, string Ambience, string Chinese, string English, string Sentence);
}

/// <summary>A picture of the world outside, by the weather and the hour.</summary>
public class UnderTheSky : Component
{
    private string _name = "", _sky = "";

    protected override void OnFirst() => _name = Node.Need<Picture>().Name;

    protected override void OnFrame()
    {
        if (WeatherPanel.SkyNow != _sky) Node.Need<Picture>().Name = _name + (_sky = WeatherPanel.SkyNow);
    }
}

/// <summary>Lets one of its children flash now and then.</summary>
public class WeatherRandom : Component
{
    protected override void OnShown() => Run(Striking());

    private IEnumerator<Rest> Striking()
    {
        var thunders = Node.Children;
        while (true)
        {
            foreach (var bolt in thunders) bolt.Shown = false;
            yield return Rest.Seconds(Chance.Float(3, 9));
            thunders[Chance.Int(0, thunders.Count)].Shown = true;
            yield return Rest.Seconds(0.25f);
        }
    }
}
