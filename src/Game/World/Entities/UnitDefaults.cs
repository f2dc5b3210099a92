namespace Lantern.Game.World;

// What stands in for a unit that has no model or name of its own.
public static class UnitDefaults
{
    public static int getDefaultRolePrefab(Entity? entity) => entity is MonsterEntity ? 112000001 : -1;

    /// <summary>The name under which log lines speak of a unit on the stage.</summary>
    public static string getconfigInfo(Entity? entity, string defaultName) => entity switch
    {
        MonsterEntity => entity.Controller?.foeData?.basic_FoeData?.Name,
        SoldierEntity or HeroEntity when entity.mRole != null => ConfigManager.Instance.GetMonsterDBNode(entity.getDBID())?.name,
        _ => null,
    } ?? defaultName;
}
