/*
 * Builds the events for idle rewards, partners, soul weapons, rank-ups and the first seven days.
 * The usual path is to take a record from getUserBase, fill it from the game's current data and
 * pass it to eventTrack, so callers must apply a change before reporting it. A partner's return
 * takes two calls, since saveRebirthPartner stores the partner and partnerRebirth sends it. Costs
 * are sorted into fields by item ID. The public getters at hand, such as getEquipWeaSold and
 * GetPartnerSkill, supply values for other events too.
 */
using static Lantern.Game.Sdk.ThinkingDataJson;

namespace Lantern.Game.Sdk;

// The events of idle rewards, partners, soul weapons and the first seven days.
public static partial class ThinkingDataManager
{
    /// <summary>
    /// All but the first are compared with IDs: three with the items in a cost list, SevenDays with
    /// the activity number in a reward request.
    /// </summary>
    private const int BoostSeconds = 7200, GoldId = 9999, PartnerExpId = 30003, SoulCoreId = 30007, SevenDays = 1;

    /// <summary>Kept from the request to return a partner until its reply.</summary>
    [Lasts(One.Login)] public static PartnerRebirth? rebirthPartner;

    /// <summary>
    /// A boost replaces the measured time: 300 with is_boost set is reported as 7200, without it as
    /// 300.
    /// </summary>
    public static void get_hang_reward(int idle_time, bool is_boost)
    {
        var record = getUserBase<TrackHangReward>();
        (record.idle_time, record.is_boost, record.chapter_id) = (is_boost ? BoostSeconds : idle_time, is_boost, CurrentStage.Chapter);
        (record.max_stage_id, record.current_stage_id) = ($"{Campaign.lastMaxLevel}", $"{Campaign.lastCurLevel}");
        eventTrack("get_hang_reward", record);
    }

    public static void first_choosePartner(PartnerInfo? partnerInfo)
    {
        if (partnerInfo == null) return;
        var record = getUserBase<TrackChoosePartner>();
        (record.choose_partner_id, record.skill_slot_info) = ($"{partnerInfo.goodsID}", GetPartnerSkill(partnerInfo));
        eventTrack("first_choosePartner", record);
    }

    public static void choose_weasold_1of3(SoulVo? vo)
    {
        if (vo == null) return;
        var record = getUserBase<TrackChooseWeasold>();
        record.weasold_id = $"{vo.soulID}";
        eventTrack("choose_weasold_1of3", record);
    }

    public static void weaSold_casting(int soulID)
    {
        var record = getUserBase<TrackWeaSoldCasting>();
        record.weasold_id = $"{soulID}";
        eventTrack("weaSold_casting", record);
    }

    public static void weaSold_starup()
    {
        // The star is read after the step, and the same star selects the cost row below.
        var (record, souls) = (getUserBase<TrackWeaSold>(), WeaponSoulVo.Instance);
        (record.weaSold_id, record.after_star) = ($"{souls.CurSoulStarID}", souls.SystemStar);
        record.weaSold_fixes_num = getSoulStamp(souls.CurSoulStarID);
        foreach (var cost in ItemInfo.ListOf(ConfigManager.Instance.GetWeaponSoulUpStarCostDBNode(souls.SystemStar)?.Consume))
        {
            // Each branch assigns rather than adds, so if two costs fall into the same field, the
            // later one is kept.
            if (cost.id == GoldId) record.cost_gold = cost.num;
            else if (cost.id == SoulCoreId) record.cost_item02_num = cost.num;
            else record.cost_item01_num = cost.num;
        }
        eventTrack("weaSold_starup", record);
    }

    public static void soul_rankup(int old_rank)
    {
        // Going from rank 3 to 4, the caller passes 3; it replaces the soul_rank in the base
        // fields, while after_rank reads 4 from SoulMasterVo.
        var record = getUserBase<TrackRankUp>();
        (record.soul_rank, record.after_rank) = (old_rank, SoulMasterVo.Instance.rank);
        // Without a rank row the event is still sent, with its cost fields blank and zero.
        foreach (var cost in SoulMasterVo.Instance.RankRow?.GetConsumeConfigs() ?? [])
        {
            if (cost.id == GoldId) (record.cost_currency_id, record.cost_currency_num) = ($"{cost.id}", cost.num);
            else if (cost.id == PartnerExpId) (record.cost_item_02, record.cost_item_02_num) = ($"{cost.id}", cost.num);
            else (record.cost_item_03, record.cost_item_03_num) = ($"{cost.id}", cost.num);
        }
        eventTrack("soul_rankup", record);
    }

    public static RoleProperty getRoleProperty()
    {
        var points = SoulMasterVo.Instance.finalAttrPoints;
        // Indexes 33 and 34 are for and spi, the reverse of the record's parameter order, so the
        // names must stay.
        return new(role_str: points[30], role_agi: points[31], role_sta: points[32], role_for: points[33], role_spi: points[34]);
    }

    /// <summary>The enabled soul weapon; an empty record without one.</summary>
    public static EquipWeaSold getEquipWeaSold() => WeaponSoulVo.Instance.CurrentEnableSoul is { } soul
        ? new EquipWeaSold($"{soul.soulID}", WeaponSoulVo.Instance.SystemStar, getSoulStamp(soul.soulID))
        : new EquipWeaSold();

    /// <summary>
    /// Counts the stamps of the given soul at the current system star; without star data the count
    /// is 0.
    /// </summary>
    public static int getSoulStamp(int soul_id) =>
        WeaponSoulVo.Instance.GetStarInfo(soul_id, WeaponSoulVo.Instance.SystemStar)?.ArrStampID.Count ?? 0;

    public static void partner_levelup(PartnerInfo partnerInfo, List<ItemInfo> itemInfo) =>
        eventTrack("partner_levelup", PartnerStep(partnerInfo, itemInfo, isBreak: false));

    public static void partner_levelbreak(PartnerInfo partnerInfo, List<ItemInfo> itemInfo) =>
        eventTrack("partner_levelbreak", PartnerStep(partnerInfo, itemInfo, isBreak: true));

    /// <summary>The service gets the partner's star where it asks for a level.</summary>
    public static void saveRebirthPartner(PartnerInfo partnerInfo) => rebirthPartner = new PartnerRebirth
    {
        rebirth_partner_id = $"{partnerInfo.goodsID}",
        rebirth_partner_level = partnerInfo.star,
        rebirth_partner_quality = partnerInfo.quality,
    };

    public static void partnerRebirth()
    {
        // No stored partner means that no request was made in this login, so there is nothing to
        // report.
        if (rebirthPartner == null) return;
        // The stored record has just the partner's values; the account and role fields are added
        // now, as they stand at the reply.
        rebirthPartner.setBaseParams(getUserBase<UserBaseParmas>());
        eventTrack("partner_rebirth", rebirthPartner);
    }

    /// <summary>Takes the values of a request for an activity's reward: the activity, then the day.</summary>
    public static void seven_day_activity(IList<int> datas)
    {
        // Needs at least two values, the first being 1: [1, 3] reports day 3, while [2, 3], [1]
        // and null report nothing.
        if (datas is not [SevenDays, var day, ..]) return;
        var record = getUserBase<DayActivity>();
        record.get_days = day;
        eventTrack("7day_activity", record);
    }

    /// <summary>
    /// Reads the skill IDs from the row for the partner's level. With "101,0,205" the 0 is dropped
    /// and two entries result, both with slot "0". A skill without a row is still listed, at level
    /// 0.
    /// </summary>
    public static List<BattleSkillSlotInfo> GetPartnerSkill(PartnerInfo? partnerInfo)
    {
        if (partnerInfo == null) return [];
        var row = ConfigManager.Instance.GetPartnerLevelUpDBNode(partnerInfo.GetLevelConfigID());
        return
        [
            .. from id in ColumnText.Ints(row?.skillIds ?? "", ",")
               where id != 0
               let level = SkillSystem.getInstance.getSkillDBNodeBySkillId(id)?.SkillLevel ?? 0
               select new BattleSkillSlotInfo("0", $"{id}", $"{SoulMasterSkillSourceType.Partner}", $"{partnerInfo.goodsID}", level),
        ];
    }

    /// <summary>What a card draw costs: its usual price "id|count" if the bag holds that, otherwise the replacement price.</summary>
    public static ItemInfo IsPickCardItemEnough(string defaultCost, string replacedCost)
    {
        // An unreadable usual price gives default at once; the replacement price is not tried.
        if (Price(defaultCost) is not { } usual) return default;
        // With a usual price of "30002|10", ten or more of item 30002 in the bag return that
        // price; with fewer, the replacement is returned whether or not the bag can cover it.
        return usual.isEnough ? usual : Price(replacedCost) ?? default;

        // The text must hold exactly two numbers; "30002" or "1|2|3" gives null.
        static ItemInfo? Price(string text) => ColumnText.Ints(text, "|") is [var id, var count] ? new ItemInfo(id, count) : null;
    }

    // A level costs coins; a break is reported by the stone that it takes.
    private static TrackParterLevelUp PartnerStep(PartnerInfo partner, List<ItemInfo> costs, bool isBreak)
    {
        // The level is read from the partner as it is now, so the step must already have been
        // applied.
        var record = getUserBase<TrackParterLevelUp>();
        (record.partner_id, record.after_level) = ($"{partner.goodsID}", partner.level);
        foreach (var cost in costs)
        {
            // The second test reads as (cost.id == GoldId) != isBreak. For a level, gold passes
            // and other items are skipped; for a break, gold is skipped and the other item passes.
            // PartnerExpId is taken out first in both cases.
            if (cost.id == PartnerExpId) (record.cost_item_02, record.cost_item_02_num) = ($"{cost.id}", cost.num);
            else if (cost.id == GoldId != isBreak) (record.cost_currency_id, record.cost_currency_num) = ($"{cost.id}", cost.num);
        }
        return record;
    }
}
