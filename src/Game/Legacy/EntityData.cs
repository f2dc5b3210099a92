namespace Lantern.Game.Legacy;

/// <summary>The stand-alone drum game's progress and purse, as they stood at start-up.</summary>
public class EntityData
{
    public static readonly EntityData getIntsance = new();

    public int lastOpenLevel, gold, money;

    public List<LevelScene> levelEntitys = [];

    public static void creat()
    {
        const int Tiles = 10;
        getIntsance.levelEntitys =
            [.. Enumerable.Range(0, Tiles)
                .Select(level => new LevelScene { levelnumber = level, everlock = level <= ZGameClass.LastOpenLevel })];
        getIntsance.lastOpenLevel = ZGameClass.LastOpenLevel;
        (getIntsance.gold, getIntsance.money) = (ZGameClass.GetGold(), ZGameClass.GetMoney());
    }
}
