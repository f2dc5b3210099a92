/*
 * Connects the server's achievement messages to AchieveVo and to the badges. Replies and pushes
 * change the store first and name CC_ACHIEVEMENT_INFO as what follows, which is the event the open
 * views redraw on. A stage that is reached also joins the queue that the AchieveComplete notice
 * works through.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>Asks for the achievements, claims their rewards and announces the stages that are reached.</summary>
public class AchieveModule : ModuleBase
{
    private static AchieveVo Store => AchieveVo.Instance;

    private static bool IsOpen => !LockFunction.Instance.IsLock(ModuleType.AchieveModule);

    public override void addEvents()
    {
        Badge(RedPointType.AchievementHonorEntry, _ => Store.CanReceiveHonor == RewardState.CanClaim && IsOpen);
        // Without an argument the badge answers for the whole list; with a stage, for that stage
        // alone.
        Badge(RedPointType.AchievementSubProgressEntry,
            stage => IsOpen && (stage == null ? Store.HasWaitingStage() : stage is SubAchieveInfo { Finish: RewardState.CanClaim }));
        Badge(RedPointType.AchievementEntry,
            _ => RedPointManager.IsLit(RedPointType.AchievementSubProgressEntry, RedPointType.AchievementHonorEntry));
        Listen(PropIDType.ROLE_SYNC_INFO_SWITCH_0, OnSyncSwitch);
        Serve(EconomyEvents.CS_ACHIEVEMENT_INFO, EconomyEvents.SC_ACHIEVEMENT_INFO, reply => Store.Resolve(reply),
            then: EconomyEvents.CC_ACHIEVEMENT_INFO);
        Serve(EconomyEvents.CS_GIVE_ACHIEVEMENT_REWARD, EconomyEvents.SC_GIVE_ACHIEVEMENT_REWARD, OnReward,
            then: EconomyEvents.CC_ACHIEVEMENT_INFO);
        Serve(EconomyEvents.CS_GIVE_HONOR_REWARD, EconomyEvents.SC_GIVE_HONOR_REWARD, OnReward, then: EconomyEvents.CC_ACHIEVEMENT_INFO);
        OnPush(EconomyEvents.SC_ACHIEVEMENT_CHANGE, OnReached, then: EconomyEvents.CC_ACHIEVEMENT_INFO);
    }

    protected override bool Accepts(string name, Reply reply) => RewardList.IsPaid(reply);

    private static void OnSyncSwitch(object? _)
    {
        if (RoleManager.Instance.GetSyncSwitch(SyncSwitchIDType.ACHIEVE)) DispatchMethod.dispatchEvent(EconomyEvents.CS_ACHIEVEMENT_INFO);
    }

    private static void OnReward(Reply reply)
    {
        // Both kinds of reward end here. A reply without "level" leaves the honour rank as it was.
        if (reply.Has("level")) Store.honorID = reply.Int("level");
        RewardList.Announce(reply.Items("reward"));
    }

    private static void OnReached(Reply reply)
    {
        // Store and queue are filled before the panel opens, because its OnInit takes the stage
        // from the queue. If a notice is already up, the new stage waits there: the notice opens
        // the panel again on closing while the queue is not empty.
        Store.DicSubAchieveComplete[reply.Int("subID")] = new(reply.Int("time"), RewardState.CanClaim);
        Store.CompleteAchieve.Enqueue(reply.Int("subID"));
        if (!UIManager.Instance.HasView(UIBaseType.AchieveComplete)) UIManager.Instance.OpenPanel(UIConfig.AchieveComplete);
    }
}
