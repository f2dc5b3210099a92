namespace Lantern.Game.Features.Partners;

// When badges light up. The data of a single partner's badge is the partner's UUID or, in the album, its id.
public partial class PartnerBagModule
{
    private static bool IsOpen => !LockFunction.Instance.IsLock(ModuleType.PartnerBagModule);

    private static bool AlbumIsOpen => PickCardVo.Instance.PickCardInfoRet is { isFirstOne: false, CurrentPool: not null };

    private static void AddBadges()
    {
        Badge(RedPointType.PartnerListEntry, _ => IsOpen && RedPointManager.IsLit(
            RedPointType.SoulMasterStarUpEntry, RedPointType.SoulMasterLinkPartnerEntry, RedPointType.SoulMasterAttrPointEntry,
            RedPointType.PartnerLevelUpEntry, RedPointType.PartnerStarUpEntry));
        Badge(RedPointType.PartnerItemEntry, data => data is string and not "" && (CanLevelUpPartner(data) || CanStarUpPartner(data)));
        Badge(RedPointType.PartnerLevelUpEntry, uuid => uuid == null ? LevelsBehind() : CanLevelUpPartner(uuid) ? 1 : 0);
        Badge(RedPointType.PartnerStarUpEntry, CanStarUpPartner);
        Badge(RedPointType.PartnerCollectEntry, _ => AlbumIsOpen && Roster.partnerCollectInfos.Exists(entry => !entry.hasGetReward));
        Badge(RedPointType.PartnerCollectItemEntry, data => AlbumIsOpen && data is int partnerId
            && CanGetPartnerCollectReward(partnerId) == GetPartnerCollectRewardResult.Success);
    }

    /// <summary>How far a linked partner who can be trained now is behind the player.</summary>
    private static int LevelsBehind() => Roster.SlotInfos.Where(slot => slot.UUID != "" && CanLevelUpPartner(slot.UUID))
        .Select(slot => RoleManager.Instance.GetLevel() - Roster.GetPartnerInfo(slot.UUID).level).DefaultIfEmpty().Max();

    private static bool CanLevelUpPartner(object? uuid) => IsOpen && Roster.SlotInfos.Exists(slot =>
        (uuid == null || uuid.Equals(slot.UUID)) && slot.slotPos <= SoulMasterVo.Instance.RankRow?.linkNumber
        && CanLevelUpSlot(slot.slotPos) == LevelUpResonanceSlotResult.Success);

    private static bool CanStarUpPartner(object? uuid)
    {
        var all = Roster.PartnerList.Values;
        var kept = PartnerStarUpHelper.BestOfEachKind(all).ToHashSet();
        return IsOpen && PartnerStarUpHelper.Favourites(all)
            .Any(partner => (uuid == null || uuid.Equals(partner.UUID)) && PartnerStarUpHelper.CanStarUp(partner,
                all.Where(other => other.goodsID == partner.goodsID || !kept.Contains(other)), out _));
    }
}
