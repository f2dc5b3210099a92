using System.Numerics;

namespace Lantern.Server;

/// <summary>A point of a city map, as it is saved.</summary>
public sealed record CityPlace(float X, float Y);

/// <summary>The main data of a role. Currencies and experience change through <see cref="Bag"/>, by their item ids.</summary>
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
    public int GuildCoins { get; set; }
    public int Honour { get; set; }
    public int VipPoints { get; set; }
    public int Stamina { get; set; }

    /// <summary>When the point of stamina that is growing now began to grow; Unix seconds.</summary>
    [Moment] public long StaminaSince { get; set; }

    /// <summary>Where the player last stood, by city map.</summary>
    public Dictionary<int, CityPlace> Places { get; set; } = [];

    /// <summary>The city map to which the player comes back.</summary>
    public int City { get; set; } = Maps.City;

    public Vector3 PlaceOn(Map map) => Places.TryGetValue(map.Id, out var place) ? new Vector3(place.X, place.Y, 0) : map.Start;
}
