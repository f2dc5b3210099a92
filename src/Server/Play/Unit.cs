using System.Numerics;

namespace Lantern.Server;

/// <summary>One unit on a player's map. Its properties are set by name, and the client is sent those that changed.</summary>
public sealed class Unit
{
    private readonly DesignTables _tables;
    private readonly Player _player;
    private readonly OrderedDictionary<string, object> _values = [];
    private readonly HashSet<string> _changed = [];

    internal Unit(DesignTables tables, Player player, long id, UnitKind kind) => (_tables, _player, Id, Kind) = (tables, player, id, kind);

    public long Id { get; }
    public UnitKind Kind { get; }

    /// <summary>The client knows the unit.</summary>
    internal bool Announced { get; private set; }

    /// <summary>A number or a text; one that was never set reads as its default.</summary>
    public object this[string property]
    {
        get => _values.GetValueOrDefault(property) ?? Declared(property).Default;
        set
        {
            if (value.Equals(_values.GetValueOrDefault(property))) return;
            _values[Declared(property).Name] = value;
            _changed.Add(property);
        }
    }

    public int Int(string property) => Convert.ToInt32(this[property]);

    /// <summary>Stands the unit at a point of the player's map.</summary>
    public Unit Stand(Vector3 point)
    {
        this["UNIT_SCENE"] = _player.SceneId;
        this["UNIT_POS"] = UnitPath.Standing(_player.Map.TileAt(point));
        this["ROLE_POSITION_X"] = point.X;
        this["ROLE_POSITION_Y"] = point.Y;
        this["ROLE_POSITION_Z"] = point.Z;
        return this;
    }

    /// <summary>Sends the unit to a point of the player's map, at so many milliseconds for each tile.</summary>
    internal void Walk(Vector3 point, short speed)
    {
        var from = _player.Map.TileAt(new Vector3(Convert.ToSingle(this["ROLE_POSITION_X"]), Convert.ToSingle(this["ROLE_POSITION_Y"]), 0));
        Stand(point);
        this["UNIT_POS"] = new UnitPath(speed, [from, _player.Map.TileAt(point)]);
    }

    /// <summary>Sends these properties again although they have not changed, so that the client raises their events.</summary>
    public void Resend(params string[] properties) => _changed.UnionWith(properties);

    internal void WriteChanges(PropertyFrame frame)
    {
        if (_changed.Count == 0) return;
        var changes = new List<PropertyValue>();
        foreach (var (name, value) in _values)
            if (_changed.Contains(name)) changes.Add(new PropertyValue(Declared(name).Id, Declared(name).Type, value));
        if (Announced) frame.Update(Id, changes);
        else frame.Enter(Id, Kind, changes);
        Announced = true;
        _changed.Clear();
    }

    private UnitProperty Declared(string name) =>
        _tables.Properties.GetValueOrDefault(name) ?? throw new InvalidOperationException($"The main script declares no property {name}.");
}
