namespace Lantern.Game.Ui;

// The checks of tasks, sign-in, the seven days, achievements and unlocks: a reward waits.
public partial class RedPointManager
{
    private void RegistEconomyChecks()
    {
        When(RedPointType.TaskEntry,
            _ => TaskManager.Instance.IsHaveGetRewards(TaskType.Main) || TaskManager.Instance.IsHaveGetRewards(TaskType.Everyday));
        When(RedPointType.SignInEntry,
            _ => SignInManager.Instance is var days && (days.todaySignedIn || days.totalSignInDays >= days.PackageDays)
            && IsOpen(nameof(ModuleType.SignInModule)));
        When(RedPointType.SevenDayLoginEntry, _ => ActivityVo.Instance.HasReward() && IsOpen(nameof(ModuleType.ActivityModule)));
        When(RedPointType.OpenFunctionEntry, _ => ActiveSystemVo.Instance.HasWaitingReward());
        When(RedPointType.OpenFunctionItemEntry, data => data is ActiveSystemInfo { infoState: OpenSystemState.CanClaim });
        When(RedPointType.AchievementHonorEntry,
            _ => AchieveVo.Instance.CanReceiveHonor == RewardState.CanClaim && IsOpen(nameof(ModuleType.AchieveModule)));
        When(RedPointType.AchievementSubProgressEntry,
            data => (data == null ? AchieveVo.Instance.HasWaitingStage() : data is SubAchieveInfo { Finish: RewardState.CanClaim })
            && IsOpen(nameof(ModuleType.AchieveModule)));
        When(RedPointType.AchievementEntry,
            _ => GetRedPoint(RedPointType.AchievementSubProgressEntry) == 1 || GetRedPoint(RedPointType.AchievementHonorEntry) == 1);
        When(RedPointType.FoldedRewardsEntry,
            _ => Foldout.Append(RedPointType.ChatEntry).Any(kind => kind != RedPointType.MailEntry && GetRedPoint(kind) == 1));

        static bool IsOpen(string feature) => !LockFunction.Instance.IsLock(feature);
    }
}
