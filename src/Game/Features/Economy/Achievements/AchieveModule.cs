namespace Lantern.Game.Features.Economy;

/// <summary>Asks for the achievements, claims their rewards and announces the stages that are reached.</summary>
public class AchieveModule : EconomyModule
{
    private const int BagFull = 2, BagFullText = 11522000, EquipmentBag = 4, PartnerBag = 8;

    private static AchieveVo Store => AchieveVo.Instance;

    public override void addEvents()
    {
        Forward(EconomyEvents.CS_ACHIEVEMENT_INFO);
        Forward(EconomyEvents.CS_GIVE_ACHIEVEMENT_REWARD);
        Forward(EconomyEvents.CS_GIVE_HONOR_REWARD);
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        Listen(EconomyEvents.SC_ACHIEVEMENT_INFO, OnInfo);
        Listen(EconomyEvents.SC_GIVE_ACHIEVEMENT_REWARD, OnReward);
        Listen(EconomyEvents.SC_GIVE_HONOR_REWARD, OnReward);
        Listen(EconomyEvents.SC_ACHIEVEMENT_CHANGE, OnReached);
    }

    public override void revert() => Store.Revert();

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.ACHIEVE)) DispatchMethod.dispatchEvent(EconomyEvents.CS_ACHIEVEMENT_INFO);
    }

    private static void OnInfo(object? payload)
    {
        if (TableReply.Of(payload) is not { } reply) return;
        Store.Resolve(reply);
        DispatchMethod.dispatchEvent(EconomyEvents.CC_ACHIEVEMENT_INFO);
    }

    private void OnReward(object? payload)
    {
        if (TableReply.Of(payload) is not { } reply) return;
        if (reply.RetCode == BagFull && reply.Int("fullBagIndex") is EquipmentBag or PartnerBag)
            this.CreateTipsText(BagFullText, reply.Int("fullBagIndex") == PartnerBag ? 1 : 0);
        if (reply.RetCode != 0) return;
        if (reply["level"] != "") Store.honorID = reply.Int("level");
        RewardList.Announce(reply.Records("reward"));
        DispatchMethod.dispatchEvent(EconomyEvents.CC_ACHIEVEMENT_INFO);
    }

    private static void OnReached(object? payload)
    {
        if (TableReply.Of(payload) is not { } reply) return;
        Store.DicSubAchieveComplete[reply.Int("subID")] = new(reply.Int("time"), RewardState.CanClaim);
        Store.CompleteAchieve.Enqueue(reply.Int("subID"));
        if (!UIManager.Instance.HasView(UIBaseType.AchieveComplete)) UIManager.Instance.OpenPanel(UIConfig.AchieveComplete);
    }
}
