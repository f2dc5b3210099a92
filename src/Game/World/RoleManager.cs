namespace Lantern.Game.World;

/// <summary>The features whose data the server can mark as stale: bit numbers of the sync switch property.</summary>
public enum SyncSwitchIDType { GET_PICKCARD_INFO, SOUL_MASTER, ADVENTURE, BUILD_CONFIG, ACHIEVE, TRIAL }

/// <summary>Answers questions about the local player. It stores nothing, and before login each answer is a harmless default.</summary>
public class RoleManager : Singleton<RoleManager>
{
    public Entity? entity => SceneManager.curScene?.myRoleEntity;

    /// <summary>Sends a request headed by the player's unit id; nothing is sent without a player.</summary>
    public static void Request(string name, params object[] arguments)
    {
        if (Instance.entity is { } player) DispatchMethod.dispatchEvent(name, new MyEventParam([player.m_unitID, .. arguments], "8"), true);
    }

    /// <summary>The arguments that an event's payload stands for: none, one, or those of a list.</summary>
    public static object[] Arguments(object? payload) => payload switch
    {
        null => [],
        string text => [text],
        System.Collections.IEnumerable values => [.. values.Cast<object>()],
        Enum member => [Convert.ToInt32(member)],
        _ => [payload],
    };

    public long getEntityID() => entity?.m_unitID ?? -1;
    public string GetMyId() => entity?.getDBID().ToString() ?? "";
    public int GetMyId32() => entity?.getDBID() ?? -1;
    public int GetAttrValue(string name) => entity?.GetAttrValue(name) ?? 0;
    public string GetAttrValueFromString(string name) => entity?.GetAttrValueFromString(name) ?? "";
    public int GetGold() => GetAttrValue(PropIDType.PLAYER_GOLD);
    public int GetMoney() => GetAttrValue(PropIDType.PLAYER_MONEY);
    public int GetPower() => GetAttrValue(PropIDType.PLAYER_POWER);
    public int GetVip() => GetAttrValue(PropIDType.PLAYER_VIP);
    public int GetLevel() => Math.Max(GetAttrValue(PropIDType.ROLE_LEVEL), 1);
    public int GetRaceId() => GetAttrValue(PropIDType.ROLE_PROFESSION);
    public string GetName() => entity?.getName() ?? "";
    public string GetModelId() => entity?.getModelId().ToString() ?? "";
    public Role? GetRole() => entity?.mRole;

    /// <summary>Whether the data of a feature must be fetched again.</summary>
    public bool GetSyncSwitch(SyncSwitchIDType type) => ((GetAttrValue(PropIDType.ROLE_SYNC_INFO_SWITCH_0) >> (int)type) & 1) != 0;

    /// <summary>The partner that fights beside the player.</summary>
    public Entity? getHeroEntity() => FrontOfArmy() is { } front ? front.mEntity : SceneManager.curScene?.getEntity<HeroEntity>();

    public Role? getHero() => FrontOfArmy() ?? getHeroEntity()?.mRole;

    private static Role? FrontOfArmy() => RoleProbe.Instance.mTeam1 is [var front, _, ..] && front.Alive() ? front : null;
}
