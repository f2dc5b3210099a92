namespace Lantern.Game.Core;

/// <summary>The kinds of cards in a battle.</summary>
public enum CardType
{
    None = -1,
    Player,
    Skill,
    Summons,
    SoulWeapon,
    Monster,
}

// What stands in for a unit that has no card, model or name of its own.
public static partial class CommonTool
{
    public static string getDefaultCardID(CardType cardType) => cardType switch
    {
        CardType.Player => "zhujue@01",
        CardType.Skill => "2005@01",
        CardType.Summons => "10110@01",
        CardType.Monster => "100001@01",
        _ => "",
    };

    public static int getDefaultRolePrefab(Entity? entity) => entity is MonsterEntity ? 112000001 : -1;

    /// <summary>The name under which log lines speak of a unit on the stage.</summary>
    public static string getconfigInfo(Entity? entity, string defaultName) => entity switch
    {
        MonsterEntity => entity.Controller?.foeData?.basic_FoeData?.Name,
        SoldierEntity or HeroEntity when entity.mRole != null => ConfigManager.Instance.GetMonsterDBNode(entity.getDBID())?.name,
        _ => null,
    } ?? defaultName;
}
