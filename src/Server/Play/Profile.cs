namespace Lantern.Server;

/// <summary>The saved heart of a role. Currencies and experience change through <see cref="Bag"/>, by their item ids.</summary>
public sealed class Profile
{
    public string Name { get; set; } = "";
    public int Race { get; set; }
    public int Sex { get; set; }
    public bool HasEntered { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>Gathered towards the next level.</summary>
    public int Experience { get; set; }

    public int Gold { get; set; }
    public int Diamonds { get; set; }
    public int ArenaCoins { get; set; }
    public int Stamina { get; set; }

    /// <summary>When the point of stamina that is growing now began to grow; Unix seconds.</summary>
    public long StaminaSince { get; set; }

    /// <summary>Where the player last stood, by city map.</summary>
    public Dictionary<int, MapTile> Places { get; set; } = [];

    public MapTile PlaceOn(int map) => Places.GetValueOrDefault(map, Maps.CitySquare);
}
