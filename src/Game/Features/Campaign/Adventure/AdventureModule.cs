namespace Lantern.Game.Features.Campaign;

/// <summary>What a collection or a quick reward has brought.</summary>
public sealed record AdventureGetRewardParam(List<ItemInfo> rewards, bool isEquipBagMax);

/// <summary>Asks the server to settle and hand out the idle reward, and passes its answers on.</summary>
public class AdventureModule : ModuleBase
{
    private const int FirstChapterWithQuickBadge = 3;

    public enum AdventureQuickRewardResult { Success, NotEnoughTimes, ItemNotEnough }

    public readonly AdventureView _view = new();

    public static bool IsQuickRewardFree => LevelSelectModelVo.Instance.getCurChapterId() >= FirstChapterWithQuickBadge
        && Store.quickRewardRemain > 0 && Store.GetQuickRewardPrice().num == 0;

    private static AdventureVo Store => AdventureVo.Instance;

    private static bool IsOpen => !LockFunction.Instance.IsLock(ModuleType.AdventureModule);

    public static AdventureQuickRewardResult CanGetQuickReward() =>
        Store.quickRewardRemain == 0 ? AdventureQuickRewardResult.NotEnoughTimes
        : Store.GetQuickRewardPrice().isEnough ? AdventureQuickRewardResult.Success : AdventureQuickRewardResult.ItemNotEnough;

    public override void addEvents()
    {
        Badge(RedPointType.AdventureGetRewardEntry, _ => Store.IsFull && IsOpen);
        Badge(RedPointType.AdventureQuickRewardEntry, _ => IsQuickRewardFree && IsOpen);
        Badge(RedPointType.AdventureEntry, _ => (Store.IsFull || IsQuickRewardFree) && IsOpen);
        Listen(SocialEvents.SC_GetServerInfo_Ret, _ => AskForTheChest());
        Serve(CampaignEvents.CS_ADVENTURE_GET_INFO, CampaignEvents.SC_ADVENTURE_GET_INFO, OnAdventureGetInfoRet);
        Serve(CampaignEvents.CS_ADVENTURE_SETTLEMENT, CampaignEvents.SC_ADVENTURE_SETTLEMENT, OnAdventureSettlementRet);
        Serve(CampaignEvents.CS_ADVENTURE_GET_REWARD, CampaignEvents.SC_ADVENTURE_GET_REWARD, OnGetRewardRet);
        Listen(CampaignEvents.CS_ADVENTURE_QUICK_GET_REWARD, OnReqyestQuickReward);
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        Listen(CampaignEvents.SC_ADVENTURE_SETTLEMENT_FINISHED, OnAdventureSettlementFinishedRet);
        OnReply(CampaignEvents.SC_ADVENTURE_QUICK_GET_REWARD, OnQuickRewardRet);
    }

    public override void removeEvents()
    {
        base.removeEvents();
        _view.dispose();
    }

    public override void update() => Store.Update();

    // The chest goes on filling while the machine sleeps. Afterwards the server sends its time again, and the chest is requested anew.
    private static void AskForTheChest()
    {
        if (Store.adventureMaxTime > 0) RoleManager.Request(CampaignEvents.CS_ADVENTURE_GET_INFO);
    }

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.ADVENTURE)) RoleManager.Request(CampaignEvents.CS_ADVENTURE_GET_INFO);
    }

    private static void OnReqyestQuickReward(object? _)
    {
        var result = CanGetQuickReward();
        if (result != AdventureQuickRewardResult.Success) MyDebug.LogError($"OnRequestGetReward error {result}");
        else RoleManager.Request(CampaignEvents.CS_ADVENTURE_QUICK_GET_REWARD);
    }

    private static void OnAdventureGetInfoRet(Reply reply)
    {
        Store.OnGetAdventureInfo(reply.Int("adventureTime"), reply.Int("quickRewardRemain"), reply.Int("quickRewardResetTime"),
            [.. reply.Table("records").Numbers]);
        DispatchMethod.dispatchEvent(CampaignEvents.CC_ADVENTURE_GET_INFO);
    }

    private static void OnAdventureSettlementRet(Reply reply)
    {
        Store.SetAdventureRewardCount(reply.Int("rewardItemNum"));
        DispatchMethod.dispatchEvent(CampaignEvents.CC_ADVENTURE_SETTLEMENT, reply.Int("specialRewardQuality"));
    }

    private static void OnAdventureSettlementFinishedRet(object? _) => Store.SetIsSettlementFinished(true);

    private static void OnQuickRewardRet(Reply reply) => Announce(CampaignEvents.CC_ADVENTURE_QUICK_GET_REWARD, reply, isQuick: true);

    private static void OnGetRewardRet(Reply reply)
    {
        Store.ClearAdventureRewards();
        Announce(CampaignEvents.CC_ADVENTURE_GET_REWARD, reply, isQuick: false);
    }

    private static void Announce(string name, Reply reply, bool isQuick)
    {
        SDKDataManager.get_hang_reward((int)MathF.Round(Store.adventureTime), isQuick);
        DispatchMethod.dispatchEvent(name, new AdventureGetRewardParam(reply.Items("rewards"), reply.Int("isEquipBagMax") == 1));
    }
}
