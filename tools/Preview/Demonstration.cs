/*
 * Stages a march from engine parts alone: Open makes the template and adds this component, whose
 * OnMade fills the stage and hooks up the input. OnFrame then derives the puppets' poses and the
 * edge's glow from the music's position, while the land scrolls by game time. Keys and clicks both
 * end in Beat, which sounds and flashes a drum. OnMade has to run before OnFrame, since it sets
 * the speakers and the edge, which start as null.
 */
using System.Numerics;
using Lantern.Engine;

namespace Lantern.Preview;

/// <summary>
/// The engine on its own: an army marches in step with the music, and F and J or a click beat the drums. L changes the language.
/// </summary>
internal sealed class Demonstration : Component
{
    private const float FirstBeat = 0.16f, BeatLength = 0.5f, MarchSpeed = 90, LandWidth = 2560, BackRowSize = 0.85f;
    private const int Goods = 40, FirstGoods = 1001;

    /// <summary>
    /// One factor for each picture below "land", in the order found; a sixth picture would run past
    /// the end of this array.
    /// </summary>
    private static readonly float[] LayerSpeeds = [0.2f, 0.3f, 0.6f, 1, 1.25f];

    /// <summary>
    /// The sign of X picks the side and a Y above 0 the smaller back row: (2007, -520, 22) plays
    /// "move" at 0.85 of its size.
    /// </summary>
    private static readonly (int Model, float X, float Y)[] Cast =
    [
        (2007, -520, 22), (2004, -410, 22), (2006, -300, 22), (2008, -190, 22), (2003, -80, 22),
        (3011, -570, 0), (3021, -460, 0), (2002, -340, 0), (2001, -230, 0), (1001, -20, -6),
        (5022, 270, 0), (5016, 470, 0),
    ];

    private readonly List<Puppet> _marchers = [];
    private readonly List<Picture> _land = [];
    private Speaker _music = null!, _drums = null!;
    private Widget _edge = null!;
    private float _marched;

    public static void Open() => Content.Make("Demonstration@01")!.Add<Demonstration>();

    protected override void OnMade()
    {
        _land.AddRange(Node.Find("land")!.Below<Picture>());
        _edge = Part("edge").Get<Widget>()!;
        foreach (var (model, x, y) in Cast) Enlist(model, new Vector3(x, y, 0));
        FillBag(Part("goods").Below<Grid>()[0]);

        (_music, _drums) = (Node.Add<Speaker>(), Node.Add<Speaker>());
        (_music.Clip, _music.Loop) = (Content.Clip("level_bgm_03"), true);
        _music.Play();
        Part("tiko").Add<Listener>().onPress = Touched;
        Part("zum").Add<Listener>().onPress = Touched;
        Part("close").Get<Button>()!.Clicks.Add(_ => Part("window").Shown = false);
        Keys.Pressed.Add(Pressed);
    }

    protected override void OnFrame()
    {
        // The puppets have no clock of their own: each frame moves them to where the music is.
        var time = MathF.Max(0, _music.Position - FirstBeat);
        foreach (var puppet in _marchers)
        {
            // Advance takes a step, not a place, so this is the way forward to the music's phase.
            // With length 2, time 5 and progress 0.9 the step is 1.2, which leads to phase 1. When
            // the music loops, time 0.5 gives -1.3, and adding the length makes it 0.7.
            puppet.Advance(((time - puppet.Progress * puppet.Length) % puppet.Length + puppet.Length) % puppet.Length);
        }
        // Full on the beat and almost gone before the next: at time 1.2 the beat is 0.2 old, so
        // alpha is 0.6.
        _edge.Alpha = 1 - time % BeatLength / BeatLength;

        _marched += MarchSpeed * Now.GameStep;
        for (var i = 0; i < _land.Count; i++) _land[i].Look.Shift = new Vector2(_marched * LayerSpeeds[i] / LandWidth, 0);
    }

    private Node Part(string name) => Node.Search(name, part: false)!;

    private void Enlist(int model, Vector3 place)
    {
        var unit = Dummy.Of($"Role_{model}@01", Part("army"));
        var foe = place.X > 0;
        (unit.Position, unit.Scale) = (place, new Vector3(foe ? -1 : 1, 1, 1) * (place.Y > 0 ? BackRowSize : 1));
        var puppet = unit.Below<Puppet>()[0];
        puppet.Play(foe ? "back" : "move");
        puppet.Speed = 0;
        _marchers.Add(puppet);
    }

    private static void FillBag(Grid grid)
    {
        for (var i = 0; i < Goods; i++)
        {
            var cell = Content.Make("GoodsCell@01", grid.Node)!;
            cell.Find("frame")!.Get<Picture>()!.Name = $"item{i * 3 % 5}";
            cell.Find("icon")!.Get<Picture>()!.Name = $"{FirstGoods + i}";
            // Counts stay within 1 and 99, for the remainder is taken before 1 is added: cell 15
            // gets 105 % 99 + 1 = 7.
            cell.Find("count")!.Get<Label>()!.Text = $"{1 + i * 7 % 99}";
        }
        grid.LayOut();
        grid.Node.Above<Scroller>()!.MoveBy(new Vector2(0, grid.Cell.Y * 1.4f));
    }

    private void Pressed(string key)
    {
        if (key is "F" or "J") Beat(Part(key == "F" ? "tiko" : "zum"));
        else if (key == "L") Content.English = !Content.English;
    }

    private void Touched(Node drum, bool down)
    {
        if (down) Beat(drum);
    }

    private void Beat(Node drum)
    {
        // The node's name picks the clip, so "tiko" needs tiko_perfect; renaming a drum in the
        // template means renaming its clip.
        _drums.Once(Content.Clip($"{drum.Name}_perfect")!);
        var flash = drum.Find("flash")!;
        flash.Alpha = 1;
        flash.FadeTo(0, BeatLength * 0.7f, Ease.In);
    }
}
