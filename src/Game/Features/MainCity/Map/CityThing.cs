namespace Lantern.Game.Features.MainCity;

/// <summary>Something in the city that answers a touch: it moves, sounds, and says one of two lines.</summary>
public class CityThing : Component
{
    private const float LookEvery = 0.5f, Size = 150;
    private const int FirstLand = 1;
    private const string Dark = "dark", Lit = "lit", High = "high";     // how a lamp burns, and its motions

    /// <summary>Where its foot stands on the map.</summary>
    public Vector2 place;

    /// <summary>
    /// Above 0, a lamp. The first land's level of that number lights it for good. In every land, its flame burns high once the land's level
    /// of that number is won.
    /// </summary>
    public int lamp;

    /// <summary>Above 0, something that the boss of the land with that number leaves behind.</summary>
    public int boss;

    /// <summary>It stands there, in every land, once the story has ended.</summary>
    public bool isOfTheEnd;

    /// <summary>The first of its two texts.</summary>
    public int says;
    public string sound = "";

    /// <summary>The motion with which it answers a touch.</summary>
    public string answer = "touched";

    /// <summary>Its alpha while it hides the player. A lamp's pictures lie on each other; whoever has a face stays in sight.</summary>
    public float faint = 0.05f;

    [Bound] public Node day = null!, dusk = null!, night = null!;
    [Bound] public Picture pool = null!;
    [Bound] public ThingBubble bubble = null!;

    private string _burns = Dark, _time = "";

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    private static bool HasEnded => Campaign.maxNormalLevelId >= GameConfigSpace.Static_GetWuTaiJu;

    private DayToNight? City => Node.Above<DayToNight>();
    private int Land => City?.season?.chapter ?? Campaign.getCurChapterId();

    private IEnumerable<Puppet> Figures => new[] { day, dusk, night }.SelectMany(time => time.Below<Puppet>(true));

    /// <param name="ending">The ending of the map's picture names at this time of day, such as "-night".</param>
    public void Dress(string ending)
    {
        _time = ending;
        (day.Shown, dusk.Shown, night.Shown) = (ending == "", ending == "-dusk", ending == "-night");
        pool.Node.Shown = _burns != Dark && ending != "";
    }

    /// <summary>The player also walks there, as for any tap on the map.</summary>
    [Op]
    public void OnClick()
    {
        City?.map.OnClick();
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, sound);
        Speak();
    }

    public void Speak()
    {
        Play(answer);
        bubble.Say(says);
    }

    protected override void OnFirst()
    {
        pool.Look.Glow = true;
        if (City is { } city) Node.WorldPosition = city.map.itemSpace.ToWorld(new Vector3(place, place.Y / 1000));
        if (lamp > 0) Burn(HowItBurns());
        Rest();
        Look();
        Later(Look, LookEvery, LookEvery);
    }

    protected override void OnFrame()
    {
        var next = MapView.SeeThrough(day.Alpha, Node.WorldPosition - Vector3.UnitX * Size / 2, Size, Size, faint);
        if (next != day.Alpha) day.Alpha = dusk.Alpha = night.Alpha = next;
    }

    // A level only counts as won here once its monster has left the map.
    private bool IsWon(int number)
    {
        var level = LevelSelectModelVo.LevelsOf(Land).ElementAtOrDefault(number - 1);
        return Campaign.isWonLevelByChapterIDAndLevelID(Land, level) && !Campaign.willWinLevelIds.Contains(level);
    }

    private string HowItBurns()
    {
        if (IsWon(lamp)) return High;
        return Land != FirstLand && Campaign.maxNormalLevelId >= LevelSelectModelVo.LevelsOf(FirstLand)[lamp - 1] ? Lit : Dark;
    }

    // The flame has the colour of the land. After the story, the eight flames are home, and each lamp has one of them.
    private void Burn(string how)
    {
        _burns = how;
        var colour = HasEnded ? lamp : Land;
        foreach (var flame in Figures.Select(figure => figure.Node.Find("figure/flame")!))
        {
            flame.Shown = how == High;
            flame.Below<Picture>(true)[0].Name = $"flame_{colour}";
        }
        Dress(_time);
    }

    private void Look()
    {
        if (boss > 0) Node.Shown = boss == Land && IsWon(LevelSelectModelVo.LevelsOf(boss).Count);
        if (isOfTheEnd) Node.Shown = HasEnded;
        if (lamp == 0 || HowItBurns() is var now && now == _burns) return;
        Play(now != High ? now : _burns == Dark ? "light" : "flare");
        Burn(now);
    }

    private void Rest()
    {
        foreach (var figure in Figures) Rest(figure);
    }

    private void Rest(Puppet figure) => figure.Play(lamp == 0 ? "idle" : _burns, loop: true);

    private void Play(string motion)
    {
        foreach (var figure in Figures)
        {
            figure.Play(motion, loop: false);
            figure.Done.Set(_ => Rest(figure));
        }
    }
}
