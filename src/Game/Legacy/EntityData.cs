namespace Lantern.Game.Legacy;

/// <summary>The stand-alone drum game's progress and purse, as they stood at start-up.</summary>
public class EntityData
{
    public static readonly EntityData getIntsance = new();

    public int lastOpenLevel, gold, money;

    public static void creat()
    {
        getIntsance.lastOpenLevel = ZGameClass.LastOpenLevel;
        (getIntsance.gold, getIntsance.money) = (ZGameClass.GetGold(), ZGameClass.GetMoney());
    }
}
