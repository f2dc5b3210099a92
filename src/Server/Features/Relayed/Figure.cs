using System.Numerics;

namespace Lantern.Server;

/// <summary>One person's view of a fight. Each sees the own side on the left.</summary>
internal sealed class Screen(Player player, Map map, Side own)
{
    // The leaders stand a whole number of tiles from the middle, since a revival names their place by its tile.
    private const float MiddleX = 1600, HalfStage = 600, GroundY = 41, BehindY = 150;

    public Player Player => player;
    public Side Own { get; set; } = own;

    /// <summary>The place that the camera looks at.</summary>
    public Vector3 Middle { get; } = map.MiddleOf(map.TileAt(new Vector3(MiddleX, GroundY, 0)));

    public int DirectionOf(Side side) => side == Own ? 0 : 1;

    /// <summary>A side's place at this distance from the middle; below 0 it lies on the other half.</summary>
    public Vector3 At(Side side, float fromMiddle, bool isBehind = false) =>
        new(Middle.X + MathF.Round(side == Own ? -fromMiddle : fromMiddle), isBehind ? BehindY : GroundY, 0);

    public MapTile TileAt(Side side, float fromMiddle) => map.TileAt(At(side, fromMiddle));

    /// <summary>How far from the middle a side's unit stands, by its place on this screen. No unit leaves the stage.</summary>
    public float FromMiddle(Side side, float x) => Math.Clamp(side == Own ? Middle.X - x : x - Middle.X, -HalfStage, HalfStage);
}

/// <summary>A unit of a fight, on the screens of all who see it. Its properties are set on all of them.</summary>
/// <param name="id">The id without the bit that marks a unit for which the client acts.</param>
/// <param name="dress">Gives the unit of one screen its looks and numbers.</param>
internal sealed class Figure(long id, UnitKind kind, Side side, float fromMiddle, Action<Unit, Screen> dress)
{
    private readonly Dictionary<Screen, Unit> _units = [];

    public long Id => id;
    public UnitKind Kind => kind;

    /// <summary>It only looks on, from the back of the stage.</summary>
    public bool IsBehind { get; init; }

    /// <summary>Where it stands: the greater, the further back on its own side.</summary>
    public float FromMiddle { get; private set; } = fromMiddle;

    public object this[string property]
    {
        get => _units.Values.First()[property];
        set
        {
            foreach (var unit in _units.Values) unit[property] = value;
        }
    }

    public float Number(string property) => Convert.ToSingle(this[property]);

    public Unit On(Screen screen) => _units[screen];

    public bool IsOf(Side one) => side == one;

    public bool IsOn(Screen screen) => _units.ContainsKey(screen);

    public void Show(Screen screen)
    {
        var isActedFor = !IsBehind && (side == screen.Own ? kind == UnitKind.Player : side.Speaker == screen.Player);
        var unit = _units[screen] = screen.Player.Spawn(id, kind, screen.At(side, FromMiddle, IsBehind), isActedFor);
        dress(unit, screen);
        unit["ROLE_DIR"] = screen.DirectionOf(side);
    }

    public void Leave()
    {
        foreach (var (screen, unit) in _units) screen.Player.Remove(unit);
        _units.Clear();
    }

    /// <summary>Sets a property and sends it, even if it has not changed.</summary>
    public void Tell(string property, object value, Screen? except = null)
    {
        foreach (var (_, unit) in _units.Where(view => view.Key != except))
        {
            unit[property] = value;
            unit.Resend(property);
        }
    }

    /// <summary>Sets out for a place, at so many milliseconds for each tile.</summary>
    public void Walk(float fromMiddle, short speed)
    {
        foreach (var (screen, unit) in _units) unit.Walk(screen.At(side, fromMiddle), speed);
        FromMiddle = fromMiddle;
    }

    /// <summary>It stands at a new place. Everybody is told but the one who has reported it.</summary>
    public void Stand(float fromMiddle, Screen? except = null)
    {
        FromMiddle = fromMiddle;
        foreach (var (screen, unit) in _units.Where(view => view.Key != except)) unit.Stand(screen.At(side, fromMiddle));
    }
}
