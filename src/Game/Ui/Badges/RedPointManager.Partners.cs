namespace Lantern.Game.Ui;

// The checks of the partners, the draw and the album. A badge for one partner has its UUID as data, in the album its id.
public partial class RedPointManager
{
    private static PartnerBagVo Roster => PartnerBagVo.Instance;

    private static bool PartnersAreOpen => !LockFunction.Instance.IsLock(ModuleType.PartnerBagModule);

    private static bool AlbumIsOpen => PickCardVo.Instance.PickCardInfoRet is { isFirstOne: false, CurrentPool: not null };

    private void RegistPartnerChecks()
    {
        RedPointType[] soulMaster =
            [RedPointType.SoulMasterStarUpEntry, RedPointType.SoulMasterLinkPartnerEntry, RedPointType.SoulMasterAttrPointEntry];
        When(RedPointType.PartnerListEntry, _ => PartnersAreOpen
            && (Array.Exists(soulMaster, kind => GetRedPoint(kind) == 1) || CanLevelUpPartner(null) || CanStarUpPartner(null)));
        When(RedPointType.PartnerItemEntry, data => data is string and not "" && (CanLevelUpPartner(data) || CanStarUpPartner(data)));
        When(RedPointType.PartnerLevelUpEntry, CanLevelUpPartner);
        When(RedPointType.PartnerStarUpEntry, CanStarUpPartner);
        When(RedPointType.PickCardEntry, _ => CanDrawWithoutGems(isOne: true) || CanDrawWithoutGems(isOne: false));
        When(RedPointType.PartnerCollectEntry, _ => AlbumIsOpen && Roster.partnerCollectInfos.Exists(entry => !entry.hasGetReward));
        When(RedPointType.PartnerCollectItemEntry, data => AlbumIsOpen && data is int partnerId
            && PartnerBagModule.CanGetPartnerCollectReward(partnerId) == GetPartnerCollectRewardResult.Success);
    }

    private static bool CanLevelUpPartner(object? uuid) => PartnersAreOpen && Roster.SlotInfos.Exists(slot =>
        (uuid == null || uuid.Equals(slot.UUID)) && slot.slotPos <= SoulMasterVo.Instance.RankRow?.linkNumber
        && PartnerBagModule.CanLevelUpSlot(slot.slotPos) == LevelUpResonanceSlotResult.Success);

    // Of partners that are alike, one is asked for all.
    private static bool CanStarUpPartner(object? uuid)
    {
        if (!PartnersAreOpen) return false;
        var all = Roster.PartnerList.Values;
        var candidates = uuid == null ? all.DistinctBy(one => (one.goodsID, one.star, one.canBeStarUpMaterial)) : all.Where(Named);
        return candidates.Any(partner => PartnerStarUpHelper.CanStarUp(partner, all, out _));

        bool Named(PartnerInfo partner) => uuid.Equals(partner.UUID);
    }

    private static bool CanDrawWithoutGems(bool isOne) =>
        PickCardModule.CanPickCard(new PickCardRequestArgs(isOne), ignoreReplacedCost: true) == PickCardRetResult.Success;
}
