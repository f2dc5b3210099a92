namespace Lantern.Game.Ui;

// The checks of the bag, the chapter map and the idle rewards. A kind without a check shows no badge.
public partial class RedPointManager
{
    private static bool IdleRewardsAreOpen => !LockFunction.Instance.IsLock(ModuleType.AdventureModule);

    private void RegistBuiltInChecks()
    {
        RegistEquipmentChecks();
        RegistEconomyChecks();
        RegistTrialChecks();
        When(RedPointType.HomeEntry, _ => !CompanionVo.Instance.IsKnown || HomeView.RoomCalls || HomeView.GardenCalls);
        When(RedPointType.MailEntry, _ => (MailVo.Instance.CheckAllMailReadingState() || MailVo.Instance.IsOneKeyGet)
            && !LockFunction.Instance.IsLock(ModuleType.MailModule));
        When(RedPointType.FriendEntry, _ => FriendModuleVo.Instance.isApplyRed || FriendModuleVo.Instance.isPressendRed);
        When(RedPointType.ChatEntry, _ => ChatSystemVo.Instance.reddot.Count > 0);
        When(RedPointType.BagEntry, _ => HasJoinableDebris());
        When(RedPointType.BagDebrisTabEntry, _ => HasJoinableDebris());
        When(RedPointType.BagItemEntry, data => data is GoodsVO goods && CanBeJoined(goods));
        When(RedPointType.StarBoxEntry,
            road => LevelSelectModelVo.Instance.HasBoxToClaim(road as LevelSelectModelVo.LevelType? ?? default));
        When(RedPointType.AdventureGetRewardEntry, _ => AdventureVo.Instance.IsFull && IdleRewardsAreOpen);
        When(RedPointType.AdventureQuickRewardEntry, _ => AdventureModule.IsQuickRewardFree && IdleRewardsAreOpen);
        When(RedPointType.AdventureEntry, _ => (AdventureVo.Instance.IsFull || AdventureModule.IsQuickRewardFree) && IdleRewardsAreOpen);
        When(RedPointType.MiniMapEntry, _ => NewerChapterIsOpen());
    }

    private static bool HasJoinableDebris() => BagVo.Instance.GetSortIndexGoodsVOList(BagType.Debris).Any(CanBeJoined);

    private static bool CanBeJoined(GoodsVO goods) => goods.goodsType is GoodsType.Debris or GoodsType.Gem && goods.SynthesisInfo() != null
        && BagVo.Instance.GetGoodsNumWithBag(goods.bagIndex, goods.goodsID) >= goods.GetSynthesisNum();

    private static bool NewerChapterIsOpen()
    {
        var campaign = LevelSelectModelVo.Instance;
        var chapter = campaign.getCurChapterId(false);
        return ConfigManager.Instance.GetChapterDBNode(chapter) != null && chapter < campaign.GetNewsLevelPoint().chapterId;
    }
}
