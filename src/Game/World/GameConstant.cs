namespace Lantern.Game.World;

/// <summary>Game-wide numbers.</summary>
public static class GameConstant
{
    public const int Run = 96, Ride = 128;
    public const int PassPoint = 1, BarrierPoint = 2, SparklingPoint = 3, HotPoint = 4;     // kinds of tiles
    public const int Tile_Width = 60, Tile_Height = 30;
    public const int Monster = 16, Boss = 32;
    public const int PhisicalState_UnderGround = 2, FightScene = 2;

    /// <summary>Given to every entity when it enters a map.</summary>
    public static int isAdult = -1;
    /// <summary>The level of the player's role when it entered.</summary>
    [Lasts(One.Login)] public static int ROLE_LEVEL;
}
