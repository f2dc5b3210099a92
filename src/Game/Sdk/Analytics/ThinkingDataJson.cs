/*
 * Holds the event records and turns them into JSON. objToJson serializes a record by its runtime
 * type with the shared options in Form, which read public fields and, through PutBaseFieldsFirst,
 * write the UserBaseParmas fields ahead of an event's own. Event classes derive from
 * UserBaseParmas, while small positional records such as LinkPartner are nested in them as values.
 * RehearseRecords runs the record types through the same path once without using the text.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Lantern.Game.Sdk;

/// <summary>The property sets of the tracker's events. Field names are the keys that the service expects, odd spelling included.</summary>
public static partial class ThinkingDataJson
{
    private static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PutBaseFieldsFirst } },
    };

    /// <summary>
    /// A null record gives "{}", an object without keys, so the result always parses as JSON.
    /// </summary>
    public static string objToJson(object? record) => record == null ? "{}" : JsonSerializer.Serialize(record, record.GetType(), Form);

    /// <summary>
    /// Creates each public nested type that has a public constructor without parameters and
    /// discards its JSON. Positional records have no such constructor, not even those whose
    /// parameters all have defaults, so for them null goes in and "{}" comes out. A new event class
    /// is covered without being listed here.
    /// </summary>
    [Rehearsed]
    private static void RehearseRecords()
    {
        foreach (var type in typeof(ThinkingDataJson).GetNestedTypes()) objToJson(type.GetConstructor([])?.Invoke(null));
    }

    /// <summary>
    /// The serializer sorts by Order, whose default is 0, so -1 moves the inherited fields to the
    /// front. Types that do not derive from UserBaseParmas have no matching field and keep their
    /// order.
    /// </summary>
    private static void PutBaseFieldsFirst(JsonTypeInfo type)
    {
        foreach (var field in type.Properties.Where(field => field.DeclaringType == typeof(UserBaseParmas))) field.Order = -1;
    }

    /// <summary>What most events begin with.</summary>
    public class UserBaseParmas
    {
        public string account = "", register_type = "";
        public int level;
        public string role_id = "", role_name = "", race_id = "";
        public int soul_rank, soul_level, tmp_currency_diamond, tmp_currency_gold;
        public string server_id = "", channel_id = "", sub_channel_id = "";

        /// <summary>
        /// Copies the base values into a record that was created earlier, for events stored at the
        /// request and sent at the reply. A field added to this class must be added here too, or
        /// those events would send its default.
        /// </summary>
        public void setBaseParams(UserBaseParmas other)
        {
            (account, register_type, level) = (other.account, other.register_type, other.level);
            (role_id, role_name, race_id) = (other.role_id, other.role_name, other.race_id);
            (soul_rank, soul_level) = (other.soul_rank, other.soul_level);
            (tmp_currency_diamond, tmp_currency_gold) = (other.tmp_currency_diamond, other.tmp_currency_gold);
            (server_id, channel_id, sub_channel_id) = (other.server_id, other.channel_id, other.sub_channel_id);
        }
    }

    /// <summary>
    /// Partner skills are reported with slot_id "0" and the partner's ID as source_id.
    /// </summary>
    public record BattleSkillSlotInfo(string slot_id, string id, string source_type, string source_id, int level);

    public record LinkPartner(string partner_id, int partner_rank_id, int partner_level);

    /// <summary>
    /// The defaults let an event start with an all-zero value. spi comes before for here, while the
    /// attribute points are stored the other way round, so pass the arguments by name.
    /// </summary>
    public record RoleProperty(int role_str = 0, int role_agi = 0, int role_sta = 0, int role_spi = 0, int role_for = 0);

    /// <summary>
    /// Without an enabled soul weapon the defaults are sent: a blank ID and two zeros.
    /// </summary>
    public record EquipWeaSold(string weaSold_id = "", int weaSold_star = 0, int weaSold_fixes_num = 0);

    public record TrackingEquip(int forging_level, string id, bool if_unlock, string part, int strength_level, List<int> attribute_list);

    public record BagInfo(int item_num, string item_id);

    public record UserSetStage(string max_stage_id, string current_stgae_id);

    public record UserSetLevel(int current_level);

    public class TrackLevelUp : UserBaseParmas
    {
        public string current_stage_id = "", max_stage_id = "";
        public int after_level;
    }

    public class TrackTutorial : UserBaseParmas
    {
        public int tutorial_step_id, tutorial_part_id;
    }

    public class TrackBattleStart : UserBaseParmas
    {
        public string stage_type = "", chapter_id = "", stage_id = "";
        public List<int> bdchangestatus = [];
        public List<BattleSkillSlotInfo> skill_slot_info = [];
        public List<LinkPartner> link_partner = [];
        public RoleProperty role_property = new();
        public EquipWeaSold equip_weaSold = new();
    }

    /// <summary>
    /// Differs from the win record by fail_reason and by the skill slots, which a win does not
    /// carry.
    /// </summary>
    public class TrackBattleFail : UserBaseParmas
    {
        public string stage_type = "", chapter_id = "", stage_id = "";
        public float battle_time;
        public string fail_reason = "";
        public List<BattleSkillSlotInfo> skill_slot_info = [];
        public List<LinkPartner> link_partner = [];
        public RoleProperty role_property = new();
        public EquipWeaSold equip_weaSold = new();
    }

    public class TrackBattleWin : UserBaseParmas
    {
        public string stage_type = "", chapter_id = "", stage_id = "";
        public float battle_time;
        public List<LinkPartner> link_partner = [];
        public RoleProperty role_property = new();
        public EquipWeaSold equip_weaSold = new();
    }

    /// <summary>
    /// Describes the player's state rather than an event. It does not derive from UserBaseParmas,
    /// so setBaseParams cannot fill it, and its currency keys are tmp_diamond and tmp_gold instead
    /// of the tmp_currency names.
    /// </summary>
    public class UserSet
    {
        public string account = "", role_id = "", role_name = "", channel_id = "", sub_channel_id = "", chapter_id = "";
        public int soul_rank, soul_level;
        public string zone_id = "";
        public int tmp_diamond, tmp_gold;
        public List<LinkPartner> link_partner = [];
        public RoleProperty role_property = new();
        public List<BattleSkillSlotInfo> skill_slot_info = [];
        public List<TrackingEquip> equip_slot_info = [];
        public List<BagInfo> bag_info = [];
    }
}
