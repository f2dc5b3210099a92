namespace Lantern.Game.BattleUi;

/// <summary>On a robot's unit: starts the behaviour tree of the second side's leader, five seconds after the unit has arrived.</summary>
public class UIRobotFightProc : Component
{
    public const string mStartAutoFight = BattleUiEvents.Start_AutoRobotFight, mStopAutoFight = BattleUiEvents.Stop_AutoRobotFight;

    private const string TreeName = "robot";
    private const float StartSeconds = 5, LockSeconds = 4;

    /// <summary>The id of the tree to run.</summary>
    public string externalBehavior = "";

    /// <summary>False for a while after each start and stop.</summary>
    public bool mCanOperate = true;

    /// <summary>Called at each start and stop.</summary>
    public Action? autoFightUIDelegate;

    private static Role? Leader => RoleProbe.Instance.mGetLeader(RoleProbe.Instance.team2Code);

    private (string Name, MethodDelgate Handler)[] Handlers =>
        [(mStartAutoFight, startAutoFightProc), (mStopAutoFight, stopAutoFightProc), (BattleUiEvents.SC_DoneReward, resetAutoFight)];

    public static bool canAutoFight() => MyRobotCanAutoFight.MayFight(RoleProbe.Instance.mTeam2);

    public void startAutoFightProc(object? _)
    {
        if (!TakeLock()) return;
        autoFightUIDelegate?.Invoke();
        Leader?.RunTree(TreeName, externalBehavior);
    }

    public void stopAutoFightProc(object? _)
    {
        if (TakeLock()) resetAutoFight(null);
    }

    public void resetAutoFight(object? _)
    {
        autoFightUIDelegate?.Invoke();
        Leader?.stopBehaviorTree();
    }

    public void resetOperateFlag(object? _) => mCanOperate = true;

    protected override void OnMade()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
        Later(() => startAutoFightProc(null), StartSeconds);
    }

    private bool TakeLock()
    {
        if (!mCanOperate) return false;
        mCanOperate = false;
        Later(() => resetOperateFlag(null), LockSeconds);
        return true;
    }
}
