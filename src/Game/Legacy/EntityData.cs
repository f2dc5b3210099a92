namespace Lantern.Game.Legacy;

/// <summary>A class of units of the stand-alone drum game, as the player owns it.</summary>
public class RoleEntity() : Entity("", -1)
{
    public int oc, level, islock, count, gold, diamond;
}

/// <summary>The stand-alone drum game's progress and purse, as they stood at start-up.</summary>
public class EntityData
{
    public static readonly EntityData getIntsance = new();

    public int lastOpenLevel, gold, money;

    public List<RoleEntity> roleEntitys = [];
    public List<LevelScene> levelEntitys = [];

    public static void creat()
    {
        var snapshot = getIntsance;
        (snapshot.lastOpenLevel, snapshot.gold, snapshot.money) = (ZGameClass.LastOpenLevel, ZGameClass.GetGold(), ZGameClass.GetMoney());
        snapshot.levelEntitys = [.. Enumerable.Range(0, LevelOptation.LevelPx.Length).Select(LevelScene.AsSaved)];
        snapshot.roleEntitys =
        [
            .. from oc in Enumerable.Range(0, ZGameClass.UnitClasses)
               select new RoleEntity { oc = oc, level = ZGameClass.GetPlayerLevel(oc), count = ZGameClass.GetHavePlayerCount(oc) },
        ];
    }
}
