/*
 * Defines the records for growth events: idle rewards, the trial, partners, equipment and soul
 * weapons. ThinkingDataManager creates one per event, fills it and hands it to eventTrack. The
 * classes inherit the account and role fields from UserBaseParmas and add their own as public
 * fields, whose names become the JSON keys. Strings start empty and lists start as empty lists, so
 * a value that does not apply is sent as blank or zero rather than null.
 */
namespace Lantern.Game.Sdk;

// The records of idle rewards, the trial, partners, equipment and soul weapons.
public static partial class ThinkingDataJson
{
    /// <summary>
    /// One partner used up as star-up material. The values are copied before the request, because
    /// the partner itself is gone by the time of the reply.
    /// </summary>
    public record PartnerUp(string partner_id, int quality, int star);

    /// <summary>
    /// For a boosted reward idle_time holds the fixed 7200, not the time the caller measured.
    /// </summary>
    public class TrackHangReward : UserBaseParmas
    {
        public int idle_time;
        public string chapter_id = "";
        public bool is_boost;
        public string max_stage_id = "", current_stage_id = "";
    }

    /// <summary>A battle of the trial, won or lost.</summary>
    public class TrackTrialWin : UserBaseParmas
    {
        public string stage_id = "", godtrail_stage_id = "", max_stage_id = "", godtrail_max_stage_id = "";
        public float battle_time;
        public List<LinkPartner> link_partner = [];
        public List<int> buff_list = [];
        public RoleProperty role_property = new();
        public EquipWeaSold equip_weaSold = new();
        public List<int> bdchangestatus = [];
        public List<BattleSkillSlotInfo> skill_slot_info = [];
        public string stage_max_score_segment = "";
    }

    public class TrialSweep : UserBaseParmas
    {
        public string godtrail_stage_id = "", stage_max_score_segment = "", max_stage_id = "", stage_id = "", godtrail_max_stage_id = "";
    }

    public class TrackChoosePartner : UserBaseParmas
    {
        public string choose_partner_id = "";
        public List<BattleSkillSlotInfo> skill_slot_info = [];
    }

    public class TrackChooseWeasold : UserBaseParmas
    {
        public string weasold_id = "";
    }

    /// <summary>
    /// The three colour counts come from the drawn cards whose converted quality is 1, 2 and 3. The
    /// weapon fields stay blank and zero when no soul weapon is enabled.
    /// </summary>
    public class TrackRecruit : UserBaseParmas
    {
        public List<int> getpartner_list = [];
        public string recruit_type = "", max_stage_id = "", card_pool_id = "", cost_item_01 = "";
        public int cost_item_01_num;
        public string equip_weasold_id = "";
        public int weaSold_num;
        public bool is_first_recruit;
        public int blue_card_num, purple_card_num, orange_card_num;
    }

    /// <summary>
    /// The inherited soul_rank is overwritten with the rank before the step, so that it pairs with
    /// after_rank. Costs are sorted by item ID: 9999 into the currency fields, 30003 into item 02,
    /// others into item 03.
    /// </summary>
    public class TrackRankUp : UserBaseParmas
    {
        public int after_rank;
        public string cost_currency_id = "";
        public int cost_currency_num;
        public string cost_item_02 = "";
        public int cost_item_02_num;
        public string cost_item_03 = "";
        public int cost_item_03_num;
    }

    public class TrackParterLevelUp : UserBaseParmas
    {
        public int after_level;
        public string partner_id = "", cost_currency_id = "";
        public int cost_currency_num;
        public string cost_item_02 = "";
        public int cost_item_02_num;
    }

    /// <summary>
    /// cost_num is the length of cost_partner_group, so the two must be set together.
    /// </summary>
    public class TrackPartnerStarUp : UserBaseParmas
    {
        public List<PartnerUp> cost_partner_group = [];
        public string partner_id = "";
        public int after_rank, after_star, cost_num;
        public bool if_one_click;
    }

    /// <summary>
    /// Filled in two steps: the partner's values at the request, the inherited fields at the reply.
    /// </summary>
    public class PartnerRebirth : UserBaseParmas
    {
        public string rebirth_partner_id = "";
        public int rebirth_partner_level, rebirth_partner_quality;
    }

    /// <summary>
    /// The level before is not measured but taken as the new level minus one.
    /// </summary>
    public class EquipmentEnchance : UserBaseParmas
    {
        public int slot_pre_enchance_level, slot_enchanceLevel;
        public string slot_id = "";
        public int cost_gold;
        public string cost_item_01 = "";
        public int cost_item_01_num;
        public string equipment_id = "";
    }

    /// <summary>
    /// Slot, protection and costs are set when forging starts; levels, result and inherited fields
    /// are added when it ends.
    /// </summary>
    public class EquipmentForge : UserBaseParmas
    {
        public int forge_level, after_forge_level;
        public string slot_id = "";
        public bool is_success, isProtected;
        public int cost_gold;
        public string cost_item_01 = "";
        public int cost_item_01_num;
        public string protect_item_id = "";
        public int protect_item_num;
    }

    /// <summary>
    /// Serves both the offer of new attributes and its acceptance. if_save and save_property_num
    /// are set for an acceptance and keep false and 0 for an offer, which carries the cost instead.
    /// </summary>
    public class EquipmentReforge : UserBaseParmas
    {
        public string id = "";
        public bool if_save;
        public string cost_item_01 = "";
        public int cost_item_01_num, save_property_num;
        public List<int> attribute_list = [], after_attribute_list = [];
        public EquipWeaSold equip_weaSold = new();
        public List<LinkPartner> link_partner = [];
    }

    /// <summary>
    /// Costs are plain amounts without item IDs: item 02 is the soul core, ID 30007, and item 01
    /// what is neither core nor gold.
    /// </summary>
    public class TrackWeaSold : UserBaseParmas
    {
        public string weaSold_id = "";
        public int after_star, weaSold_fixes_num, cost_gold, cost_item01_num, cost_item02_num;
    }

    public class TrackWeaSoldCasting : UserBaseParmas
    {
        public string weasold_id = "";
    }

    public class DayActivity : UserBaseParmas
    {
        public int get_days;
    }
}
