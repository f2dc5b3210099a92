namespace Lantern.Game.BattleUi;

/// <summary>The switch of the automatic fight: the leader's tree drums, without mistakes but never well enough for a combo.</summary>
public class UIAutoFightProc : Component
{
    public const string mStartAutoFight = BattleUiEvents.Start_AutoFight, mStopAutoFight = BattleUiEvents.Stop_AutoFight;

    private const string TreeName = "auto", TreeSource = "AutoFight";
    private const float LockSeconds = 0.5f;

    [Bound] public Picture m_automatismBtn = null!;

    /// <summary>Shown while the tree drums.</summary>
    [Bound] public Node notice = null!;

    /// <summary>False for a moment after each change, so that a double tap changes it once.</summary>
    public bool mCanOperate = true;

    /// <summary>Called at each start and stop.</summary>
    public Action? autoFightUIDelegate;

    private static PianoInputController? Drums => GameData.pianoController;

    /// <summary>
    /// The player has units to command, and this kind of fight allows automatic drums. In a relayed fight, a fallen army gets up again.
    /// </summary>
    private static bool IsAllowed =>
        Combat.IsRelayed ? MyRobotCanAutoFight.IsAllowed : MyRobotCanAutoFight.MayFight(RoleProbe.Instance.mTeam1);

    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (mStartAutoFight, startAutoFightProc), (mStopAutoFight, stopAutoFightProc), (BattleUiEvents.SC_DoneReward, resetAutoFight),
        (BattleUiEvents.AUTO_FIGHT_INPUT, OnKeyEntered),
    ];

    public bool canAutoFight() => IsAllowed && Drums is { mIsAutoFight: true, mBGameOver: false };

    [Op] public void OnSwitch() => DispatchMethod.dispatchEvent(notice.Shown ? mStopAutoFight : mStartAutoFight);

    public void startAutoFightProc(object? _)
    {
        if (notice.Shown || !IsAllowed || !Beat.IsPlaying || RoleProbe.Instance.ccLeader is not { } leader || !TakeLock()) return;
        Switch(on: true);
        leader.RunTree(TreeName, TreeSource);
    }

    public void stopAutoFightProc(object? _)
    {
        if (notice.Shown && TakeLock()) resetAutoFight(null);
    }

    public void resetAutoFight(object? _)
    {
        if (!notice.Shown) return;
        Switch(on: false);
        RoleProbe.Instance.ccLeader?.stopBehaviorTree();
    }

    protected override void OnFirst()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    protected override void OnFrame()
    {
        if (notice.Shown && !canAutoFight()) stopAutoFightProc(null);

        // In the very first fight, the player has to drum.
        var offered = IsAllowed && LevelSelectModelVo.Instance.maxNormalLevelId > 0 && Drums is not { mBGameOver: true };
        m_automatismBtn.Node.Shown = (notice.Shown || offered) && !BattleKeyInput.LooksOn;

        // During an ultimate, the player's drums take the notice's place.
        notice.Alpha = BattleKeyInput.LooksOn || BattleUIView.HasDrums ? 0 : 1;
        m_automatismBtn.Alpha = mCanOperate ? 1 : 0.6f;
    }

    protected override void OnGone() => Drums?.mIsAutoFight = BattleUIView.isAutoFight = false;

    private void Switch(bool on)
    {
        autoFightUIDelegate?.Invoke();
        Drums?.reset();
        Drums?.mIsAutoFight = BattleUIView.isAutoFight = on;
        (notice.Shown, m_automatismBtn.Name) = (on, on ? "auto_on" : "auto_off");
    }

    private bool TakeLock()
    {
        if (!mCanOperate) return false;
        mCanOperate = false;
        Later(() => mCanOperate = true, LockSeconds);
        return true;
    }

    private void OnKeyEntered(object? key)
    {
        if (key is string drum && canAutoFight())
            Drums!.TapAhead(drum, drum == DrumKeys.StageObject ? WeatherOnClick.FirstOnStage() : null);
    }
}
