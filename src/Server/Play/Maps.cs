using System.Numerics;
using System.Xml.Linq;

namespace Lantern.Server;

/// <summary>The maps, from the catalogue that the client reads too.</summary>
public sealed class Maps
{
    public const int Expedition = 3, Arena = 5, Level = 6;

    /// <summary>The city of the first chapter; those of the others follow it.</summary>
    public const int City = 133;

    private readonly Dictionary<int, Map> _maps = [];

    internal Maps(string catalogueFile)
    {
        var entries = XElement.Load(catalogueFile).Elements().ToDictionary(entry => (int)entry.Attribute("id")!);
        foreach (var (id, entry) in entries)
        {
            var layout = entries[(int?)entry.Attribute("like") ?? id];
            _maps[id] = new Map(id, (int?)entry.Attribute("sceneType") == 0, layout);
        }
    }

    public Map this[int id] => _maps[id];

    public static int CityOf(int chapter) => City + chapter - 1;

    public static int ChapterOf(int city) => city - City + 1;

    public bool IsCity(int id) => _maps.GetValueOrDefault(id) is { IsCity: true };
}

/// <summary>One map. Points are scene units from its top left corner; its tiles are diamonds.</summary>
public sealed class Map
{
    private const long CityScene = 1, FightScene = 2;

    private const char Barrier = '1';

    private readonly int _width, _height, _tileWidth, _tileHeight, _columns;
    private readonly MapTile _corner;
    private readonly string _floor;

    internal Map(int id, bool isCity, XElement layout)
    {
        (Id, IsCity) = (id, isCity);
        (_width, _height) = ((int)layout.Attribute("mapwidth")!, (int)layout.Attribute("mapheight")!);
        var floor = layout.Element("floor")!;
        (_tileWidth, _tileHeight) = ((int)floor.Attribute("tileWidth")!, (int)floor.Attribute("tileHeight")!);
        _columns = (int?)floor.Attribute("col") ?? 0;
        _corner = new MapTile((short?)floor.Attribute("ltTileX") ?? 0, (short?)floor.Attribute("ltTileY") ?? 0);
        _floor = string.Concat(floor.Value.Where(char.IsAsciiDigit));
        Start = MiddleOf(new MapTile((short?)layout.Attribute("bornX") ?? 0, (short?)layout.Attribute("bornY") ?? 0));
    }

    public int Id { get; }
    public bool IsCity { get; }
    public Vector2 Size => new(_width, _height);

    /// <summary>Where a player stands on the first visit to a city.</summary>
    public Vector3 Start { get; }

    /// <summary>The value of "UNIT_SCENE".</summary>
    public long SceneId => ((IsCity ? CityScene : FightScene) << 32) | ((long)Id << 16);

    public bool Holds(Vector3 point) => point.X >= 0 && point.X <= _width && point.Y >= 0 && point.Y <= _height;

    /// <summary>A player can stand there and walk away again.</summary>
    public bool IsFree(Vector3 point)
    {
        // Along a row of the floor both tile numbers grow; from row to row, Y shrinks or X grows in turn. The edge is a barrier.
        var (x, y) = (TileAt(point).X - _corner.X, TileAt(point).Y - _corner.Y);
        var (row, column) = (x - y, x - (x - y) / 2);
        return Holds(point) && row > 0 && column > 0 && column < _columns && row * _columns + column < _floor.Length
            && _floor[row * _columns + column] != Barrier;
    }

    /// <summary>The ground right in front of the point is free, so nothing hides a player who stands there.</summary>
    public bool IsInView(Vector3 point)
    {
        const int Half = 30, Row = 25, Rows = 4;
        return Enumerable.Range(1, Rows).All(row => new[] { -Half, 0, Half }
            .All(aside => IsFree(point + new Vector3(aside, row * Row, 0))));
    }

    public MapTile TileAt(Vector3 point)
    {
        var (x, y) = ((int)point.X, (int)point.Y);
        return new MapTile(DivideUp(y + x / 2, _tileHeight), DivideUp(x + 2 * (_height - y), _tileWidth));
    }

    public Vector3 MiddleOf(MapTile tile)
    {
        var (across, down) = (2 * _tileHeight * tile.X, _tileWidth * tile.Y);
        var x = (across + down - _tileHeight - 2 * _height - _tileWidth / 2) / 2;
        var y = (2 * _height - _tileHeight + across - down + _tileWidth / 2) / 4;
        return new Vector3(x, y, 0);
    }

    private static short DivideUp(int value, int by) => (short)Math.Ceiling((double)value / by);
}
