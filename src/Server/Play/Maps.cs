namespace Lantern.Server;

/// <summary>The ids of the maps.</summary>
public static class Maps
{
    public const int Level = 6;

    /// <summary>The city of the first chapter; those of the others follow it.</summary>
    public const int City = 133;

    private const int Cities = 8;
    private const long CityScene = 1, FightScene = 2;

    /// <summary>Where a player stands who comes to a city for the first time.</summary>
    public static readonly MapTile CitySquare = new(21, 28);

    /// <summary>How many tiles a city is wide and high.</summary>
    public static readonly MapTile CitySize = new(43, 48);

    public static bool IsCity(int map) => map is >= City and < City + Cities;

    public static int CityOf(int chapter) => City + chapter - 1;

    /// <summary>The value of "UNIT_SCENE".</summary>
    public static long SceneId(int map) => ((IsCity(map) ? CityScene : FightScene) << 32) | ((long)map << 16);
}
