/*
 * Collects the records of a player's soldiers and heroes in two steps. Once getServSoldiersInfo
 * has registered the handlers, an incoming id list goes to parseIDStr, which notes each id and
 * requests its record; each answer then goes to onRecRoleInfo, which stores a RoleInfo. RoleType
 * picks the soldier or hero lists throughout. Ids are noted before their records arrive, so an id
 * may be listed while getRoleInfoByRoleID still finds nothing for it.
 */
namespace Lantern.Game.World;

// The player's soldiers and heroes, as the server lists them.
public partial class PlayerEntity
{
    public enum RoleType { hero, soldier }

    /// <summary>
    /// These keys must equal the text before the colon in a record, or the field stays empty or
    /// zero.
    /// </summary>
    public const string propID = "ID", propModelID = "modelID", propRoleID = "roleID", propName = "name", propHp = "hp";
    public const string propMaxHp = "maxHp", propAt = "at", propDef = "def", propCri = "cri", propSuckHp = "suckHp";

    public readonly List<RoleInfo> soldierInfoList = [], heroInfoList = [];
    public readonly List<string> soldierIDList = [], heroIDList = [];

    /// <summary>Starts to listen for the lists and their records.</summary>
    public void getServSoldiersInfo()
    {
        DispatchMethod.registerEvent(WorldEvents.SC_GetSoldierIDs, OnSoldierIds);
        DispatchMethod.registerEvent(WorldEvents.SC_GetHeroIDs, OnHeroIds);
        DispatchMethod.registerEvent(WorldEvents.SC_GetSoldierInfoByID, OnSoldierInfo);
        DispatchMethod.registerEvent(WorldEvents.SC_GetHeroInfoByID, OnHeroInfo);
    }

    /// <summary>Reads a list "{id,id}" and asks for the record of each.</summary>
    public void parseIDStr(object? payload, RoleType type)
    {
        if (payload is not (List<object> and [string first, ..])) return;
        // Trailing NUL characters must go first: they would defeat the test for "{}" and make the
        // slice below cut a NUL instead of the closing brace.
        var text = first.TrimEnd('\0');
        if (text == "{}") return;
        if (text.Length <= 3)
        {
            MyDebug.LogError("暂时 return 掉，防止报错，不知道之前是这么做的");
            return;
        }
        var ids = type == RoleType.hero ? heroIDList : soldierIDList;
        // The slice drops the braces, so "{12,15}" gives "12" and "15".
        foreach (var roleId in text[1..^1].Split(','))
        {
            // A known id is not listed twice, but its record is requested again, so a repeated
            // list refreshes the records. Ids absent from a later list stay.
            if (!ids.Contains(roleId)) ids.Add(roleId);
            getRoleInfoByID(roleId, type);
        }
    }

    public void getRoleInfoByID(string roleID, RoleType type) =>
        RoleManager.Request(type == RoleType.hero ? WorldEvents.CS_GetHeroInfoByID : WorldEvents.CS_GetSoldierInfoByID, m_unitID, roleID);

    /// <summary>Reads one record from its texts "key:value".</summary>
    public void onRecRoleInfo(object? payload, RoleType type)
    {
        if (payload is not List<object> texts) return;
        var fields = new Dictionary<string, string>();
        foreach (var text in texts.OfType<string>())
        {
            // Text without a colon is skipped, and anything after a second colon is dropped:
            // "name:a:b" gives "a".
            if (text.TrimEnd('\0').Split(':') is [var key, var value, ..]) fields[key] = value;
        }
        string Text(string key) => fields.GetValueOrDefault(key, "");
        // A missing or unreadable number counts as 0; the casts below cut off fractions for the
        // whole-number fields.
        float Number(string key) => float.TryParse(Text(key), out var number) ? number : 0;

        var info = new RoleInfo
        {
            ID = Text(propID), roleID = Text(propRoleID), name = Text(propName),
            hp = (int)Number(propHp), maxHp = (int)Number(propMaxHp), at = (int)Number(propAt), def = (int)Number(propDef),
            cri = Number(propCri), suckHp = Number(propSuckHp), lv = 12, fight = 6230,
        };
        var records = type == RoleType.hero ? heroInfoList : soldierInfoList;
        // Removing the old record first keeps one per ID, and a refreshed record moves to the end
        // of its list.
        records.RemoveAll(known => known.ID == info.ID);
        records.Add(info);
    }

    /// <summary>The first record whose role id begins with these four characters; an empty one when there is none.</summary>
    public RoleInfo getRoleInfoByRoleID(string roleID)
    {
        // Soldiers are searched before heroes. The length test keeps the slice from throwing on
        // short role ids; "1001" finds "100123".
        var found = soldierInfoList.Concat(heroInfoList).FirstOrDefault(info => info.roleID.Length >= 4 && info.roleID[..4] == roleID);
        if (found == null) MyDebug.LogError("找不到角色信息by roleID：" + roleID);
        return found ?? new RoleInfo();
    }

    private void OnSoldierIds(object? payload) => parseIDStr(payload, RoleType.soldier);
    private void OnHeroIds(object? payload) => parseIDStr(payload, RoleType.hero);
    private void OnSoldierInfo(object? payload) => onRecRoleInfo(payload, RoleType.soldier);
    private void OnHeroInfo(object? payload) => onRecRoleInfo(payload, RoleType.hero);
}
