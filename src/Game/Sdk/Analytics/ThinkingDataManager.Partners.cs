/*
 * Builds the events for card draws and partner star-ups. recruit reads the last draw result from
 * PickCardVo and works out its price and the number of cards per colour. A star-up takes two
 * calls: partner_starup_save copies the materials into partnerDict while they are still in the
 * bag, and partner_starup sends one event per partner and empties the dictionary.
 */
using static Lantern.Game.Sdk.ThinkingDataJson;

namespace Lantern.Game.Sdk;

// The events of the card draw and of star-ups.
public static partial class ThinkingDataManager
{
    /// <summary>
    /// A draw paid with this item also refreshes the player's properties through userSet.
    /// </summary>
    private const int DrawTicketId = 30002;

    /// <summary>The star-up under way came from the screen that makes many at once.</summary>
    [Lasts(One.Login)] public static bool if_one_click;

    /// <summary>The materials of each star-up under way: when its reply comes, they are no longer in the bag.</summary>
    private static readonly Dictionary<string, List<PartnerUp>> partnerDict = [];

    public static void recruit()
    {
        var (draw, info) = (PickCardVo.Instance.PickCardRet, PickCardVo.Instance.PickCardInfoRet);
        // A failed draw, or a pool without a configuration row, is not reported.
        if (draw.retCode != PickCardRetResult.Success || ConfigManager.Instance.GetPickCardDBNode(info.GetPoolID()) is not { } pool) return;
        var record = getUserBase<TrackRecruit>();
        record.getpartner_list = draw.pickCardData.ConvertAll(card => card.heroId);
        // The kind of draw is judged by its result: exactly ten cards count as a ten-draw, another
        // number as a single draw, and this also picks the price columns.
        var ten = record.getpartner_list.Count == 10;
        var paid = ten ? IsPickCardItemEnough(pool.tenCastItem, pool.tenCastCoin)
            : IsPickCardItemEnough(pool.oneCastItem, pool.oneCastCoin);
        (record.recruit_type, record.cost_item_01, record.cost_item_01_num) = (ten ? "十连抽" : "单抽", $"{paid.id}", paid.num);
        (record.card_pool_id, record.is_first_recruit) = ($"{draw.poolID}", draw.poolID == PickCardModule.FirstOnePoolId);
        (record.blue_card_num, record.purple_card_num, record.orange_card_num) = (Cards(1), Cards(2), Cards(3));
        record.max_stage_id = $"{Campaign.lastMaxLevel}";
        if (WeaponSoulVo.Instance.CurrentEnableSoul is { } soul)
            (record.equip_weasold_id, record.weaSold_num) = ($"{soul.soulID}", WeaponSoulVo.Instance.DicEnableSoul.Count);
        eventTrack("recruit", record);
        if (paid.id == DrawTicketId) userSet();

        // Repeated heroes count each time. A card without a monster row, or of another quality, is
        // in no colour, so the three counts can add up to less than the number of cards.
        int Cards(int kind) => record.getpartner_list
            .Count(id => ConfigManager.Instance.GetMonsterDBNode(id) is { } row && PickCardModule.ConvertQuality(row.initQuality) == kind);
    }

    public static void partner_starup_save(List<StarUpPartnerParam> starUpList)
    {
        // A new request drops the materials of an earlier one that was never reported.
        partnerDict.Clear();
        foreach (var entry in starUpList)
        {
            var materials = entry.materialUUIDs.Select(PartnerBagVo.Instance.GetPartnerInfo);
            // The spread runs the lazy query at once, so IDs, qualities and stars are copied now.
            // If a partner is listed twice, its later entry wins.
            partnerDict[entry.UUID] = [.. materials.Select(used => new PartnerUp($"{used.goodsID}", used.qualqtyID, used.star))];
        }
    }

    public static void partner_starup(List<StarUpPartnerParam> argsList)
    {
        foreach (var entry in argsList)
        {
            // The partner is read after the star-up, so quality and star are the new ones.
            var (partner, record) = (PartnerBagVo.Instance.GetPartnerInfo(entry.UUID), getUserBase<TrackPartnerStarUp>());
            (record.partner_id, record.after_rank, record.after_star) = ($"{partner.goodsID}", partner.qualqtyID, partner.star);
            // A partner without stored materials is still reported, with an empty group and a
            // cost_num of 0.
            record.cost_partner_group = partnerDict.GetValueOrDefault(entry.UUID, []);
            (record.cost_num, record.if_one_click) = (record.cost_partner_group.Count, if_one_click);
            eventTrack("partner_starup", record);
        }
        // Emptied after the loop, since each entry needs its own materials until then.
        partnerDict.Clear();
    }
}
