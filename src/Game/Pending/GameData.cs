namespace Lantern.Game.Pending;

public static partial class GameData { public static FightType fightType; public static bool isLoadingSence = true; public static GameSystem? gameSystem; }
