/*
 * Holds the build that SoulMasterVo edits and converts it to and from the device's text and the
 * server's table. Both resolvers add their slots through AddLink and AddSkill and end in Sorted,
 * so the same build gives the same text from either source. SoulMasterVo relies on that when it
 * compares serialized builds to decide between the device's copy and the server's. In memory a
 * free slot has an empty UUID; in the text it has the Nobody mark.
 */
using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Items;

/// <summary>The three rows of slots, the text in which they are kept and sent, and the table in which they come back.</summary>
public sealed class SyncData
{
    private const string Nobody = "0";

    public readonly List<SoulMasterLinkedPartnerInfo> linkedPartnerInfos = [];
    public readonly List<SoulMasterSkillInfo> mainSkillInfos = [], passiveSkillInfos = [];

    /// <summary>It has changes that the server does not know.</summary>
    public bool isDirty;

    /// <summary>The partners and soldiers in it.</summary>
    public IEnumerable<string> Units => linkedPartnerInfos.Select(link => link.UUID)
        .Concat(from slot in mainSkillInfos.Concat(passiveSkillInfos)
                where slot.sourceType == SoulMasterSkillSourceType.Partner
                select slot.UUID)
        .Where(uuid => uuid != "");

    /// <summary>Null for a text that is not three filled parts.</summary>
    public static SyncData? ResolveFromLocalData(string text)
    {
        // The pattern wants exactly three parts, so an empty text gives null, and so does a build
        // in which one row has no slots, as that row is written as nothing.
        if (text.Split(';') is not [not "" and var links, not "" and var main, not "" and var passive]) return null;
        var build = new SyncData();
        foreach (var record in links.Split('|'))
        {
            // A record with another number of fields is skipped, and the rest of the build is
            // still read.
            if (record.Split(',') is [var slot, var uuid]) build.AddLink(slot, uuid);
        }
        foreach (var (part, isMain) in new[] { (main, true), (passive, false) })
        {
            foreach (var record in part.Split('|'))
            {
                // The fifth field is ignored, because the part in which the record stands decides
                // its row. "2,1,abc,0,True" in the second part becomes main slot 2 with skill 0 of
                // partner abc.
                if (record.Split(',') is [var slot, var source, var uuid, var index, _]) build.AddSkill(isMain, slot, source, uuid, index);
            }
        }
        return build.Sorted();
    }

    public static SyncData ResolveFromServerData(string content)
    {
        var build = new SyncData();
        // If key 1 holds no table, the result is a build with empty rows, not null as for the
        // device's text.
        var table = CSerialize.Decode(content).GetValueOrDefault(1) as ServerTable;
        foreach (var slot in Slots("linkedPartnerInfos")) build.AddLink(Field(slot, "slotID"), Field(slot, "UUID"));
        foreach (var (key, isMain) in new[] { ("mainSkillInfos", true), ("passiveSkillInfos", false) })
        {
            foreach (var slot in Slots(key))
                build.AddSkill(isMain, Field(slot, "slotID"), Field(slot, "sourceType"), Field(slot, "UUID"), Field(slot, "skillIndex"));
        }
        return build.Sorted();

        IEnumerable<ServerTable> Slots(string key) => (table?.GetValueOrDefault(key) as ServerTable)?.Values.OfType<ServerTable>() ?? [];
        // A field that is missing or not a string becomes "", which Number then reads as 0.
        static string Field(ServerTable slot, string key) => slot.GetValueOrDefault(key) as string ?? "";
    }

    /// <summary>
    /// The slots are edited in place, so each record is copied; with shared ones, later edits would
    /// change the remembered build too. isDirty is not taken over.
    /// </summary>
    public SyncData Clone()
    {
        var copy = new SyncData();
        copy.linkedPartnerInfos.AddRange(linkedPartnerInfos.Select(link => link with { }));
        copy.mainSkillInfos.AddRange(mainSkillInfos.Select(slot => slot with { }));
        copy.passiveSkillInfos.AddRange(passiveSkillInfos.Select(slot => slot with { }));
        return copy;
    }

    /// <summary>
    /// Writes links, main row and passive row, such as "1,abc|2,0;1,1,abc,0,True;1,1,0,0,False".
    /// The order of fields must match ResolveFromLocalData, and a change of format would make
    /// builds differ from the text stored as last known.
    /// </summary>
    public string Serialize()
    {
        return string.Join(';', string.Join('|', linkedPartnerInfos.Select(link => $"{link.slotID},{Written(link.UUID)}")),
            Row(mainSkillInfos), Row(passiveSkillInfos));

        static string Written(string uuid) => uuid == "" ? Nobody : uuid;
        static string Row(List<SoulMasterSkillInfo> row) => string.Join('|', row.Select(slot =>
            $"{slot.slotID},{(int)slot.sourceType},{Written(slot.UUID)},{slot.skillIndex},{slot.isMainSkill}"));
    }

    /// <summary>
    /// Text that is no number gives 0 instead of an exception.
    /// </summary>
    private static int Number(string text) => int.TryParse(text, out var number) ? number : 0;

    private void AddLink(string slot, string uuid) =>
        linkedPartnerInfos.Add(new() { slotID = Number(slot), UUID = uuid == Nobody ? "" : uuid });

    private void AddSkill(bool isMain, string slot, string source, string uuid, string index) =>
        (isMain ? mainSkillInfos : passiveSkillInfos).Add(new()
        {
            slotID = Number(slot),
            sourceType = (SoulMasterSkillSourceType)Number(source),
            UUID = uuid == Nobody ? "" : uuid,
            skillIndex = Number(index),
            isMainSkill = isMain,
        });

    // A build that was saved before the soul weapon had a place of its own gets that place at the back.
    private SyncData Sorted()
    {
        // An empty main row is left alone, as Max would throw on it. With slots 1 to 5 the added
        // one is number 6.
        if (mainSkillInfos.Count > 0 && !mainSkillInfos.Exists(slot => slot.sourceType == SoulMasterSkillSourceType.WeaponSoul))
            AddSkill(true, $"{mainSkillInfos.Max(slot => slot.slotID) + 1}", $"{(int)SoulMasterSkillSourceType.WeaponSoul}", Nobody, "0");
        // SoulMasterVo pairs the slots of two builds by position and takes the first free one it
        // finds, so the rows must be in slot order.
        linkedPartnerInfos.Sort((one, other) => one.slotID - other.slotID);
        mainSkillInfos.Sort((one, other) => one.slotID - other.slotID);
        passiveSkillInfos.Sort((one, other) => one.slotID - other.slotID);
        return this;
    }
}
