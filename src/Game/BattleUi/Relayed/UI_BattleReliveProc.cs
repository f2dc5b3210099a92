namespace Lantern.Game.BattleUi;

/// <summary>
/// After the fall of the player's army: a notice, a countdown, and the button that calls it back for a limited time. The automatic fight
/// calls it back at once.
/// </summary>
public class UI_BattleReliveProc : Component
{
    public const string BroadcastMatch = BattleUiEvents.UI_BattleReliveProcBroadcastMatch;

    private const float NoticeSeconds = 2;

    /// <summary>The attack's key, since a finger lies on it anyway.</summary>
    private const string ReliveKey = "F";

    [Bound] public Node mDeadDes = null!, mPreReliveView = null!;
    [Bound] public Label mNum = null!;
    [Bound] public Button ReliveBtn = null!;

    /// <summary>The seconds left to wait.</summary>
    public int mTimeValue = 10;

    /// <summary>The seconds that the player then has to call the army back; 0 when the server has not said.</summary>
    private int _count;

    private (string Name, MethodDelgate Handler)[] Handlers =>
        [(BattleUiEvents.SC_PreRelive, OnPreRelive), (BroadcastMatch, OnGuildPreRelive), (BattleUiEvents.SC_DoneReward, Close)];

    [Op]
    public void relive()
    {
        if (!mPreReliveView.Shown || !ReliveBtn.Enabled) return;
        Close(null);
        DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
        if (GameData.CurrentScene == FightType.PVP) RoleManager.Request(BattleUiEvents.CS_Relive);
        else if (GameData.CurrentScene == FightType.Guild) DispatchMethod.dispatchEvent(BattleUiEvents.CS_GuildWar_Relive);
        else DispatchMethod.dispatchEvent(CompetitionEvents.CS_Request_Relive);
    }

    /// <summary>Opens the line-up: the army comes back with the units that are in it by then.</summary>
    [Op] public void replaceTeam() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel);

    protected override void OnMade()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
        Keys.Pressed.Add(OnKeyPressed);
        OnPreRelive(ScreenModule.fightInfo);
    }

    protected override void OnGone() => ScreenModule.fightInfo = null;

    /// <summary>Sets the tile at which the player's leader starts again.</summary>
    private static Role? SetStart(object x, object y)
    {
        if (RoleProbe.Instance.ccLeader is not { } leader || SceneManager.curScene is not { } map) return null;
        leader.Vo.startPox = map.tileToscenePoint3D(new Vector2(CommonTool.ToInt32(x), CommonTool.ToInt32(y))) with { Y = Role.GroundY };
        return leader;
    }

    private void OnPreRelive(object? payload)
    {
        if (payload is not (List<object> and [var wait, var skip, var x, var y, .. var count])) return;
        (mTimeValue, _count) = (CommonTool.ToInt32(wait), CommonTool.ToInt32(count.FirstOrDefault()));
        var leader = SetStart(x, y);
        if (CommonTool.ToInt32(skip) > 0) return;
        leader?.mEntity?.setPoint3D(leader.Vo.startPox);
        Close(null);
        mDeadDes.Shown = true;
        DispatchMethod.dispatchEvent(StoryEvents.HIDE_CONTRROL_BTN);
        Later(mBattleReliveHideDeadDes, NoticeSeconds);
    }

    private void OnGuildPreRelive(object? payload)
    {
        if (payload is not (List<object> and [var wait, var x, var y, .. var count])) return;
        (mTimeValue, _count) = (CommonTool.ToInt32(wait), CommonTool.ToInt32(count.FirstOrDefault()));
        SetStart(x, y);
        StartCountdown();
    }

    private void mBattleReliveHideDeadDes()
    {
        ScreenElements.getInstance?.resetLeaderPos();
        StartCountdown();
    }

    private void StartCountdown()
    {
        Close(null);
        (mPreReliveView.Shown, ReliveBtn.Enabled, mNum.Text) = (true, false, $"{mTimeValue}");
        Later(mBattleReliveCountDownLoop, 1, every: 1);
    }

    private void mBattleReliveCountDownLoop()
    {
        if (--mTimeValue <= 0 && !ReliveBtn.Enabled)
        {
            ReliveBtn.Enabled = true;
            mTimeValue = _count;
            if (BattleUIView.isAutoFight)
            {
                relive();
                return;
            }
        }
        mNum.Text = $"{Math.Max(mTimeValue, 0)}";
        if (ReliveBtn.Enabled) DispatchMethod.dispatchEvent(BattleUiEvents.CC_GetUpTime, Math.Max(mTimeValue, 0));
        if (mTimeValue <= 0) Cancel(mBattleReliveCountDownLoop);
    }

    /// <summary>Ends the notice and the countdown.</summary>
    public void Close(object? _)
    {
        Cancel();
        mDeadDes.Shown = mPreReliveView.Shown = false;
    }

    private void OnKeyPressed(string key)
    {
        if (key == ReliveKey && !UIManager.Instance.HasView(UIBaseType.PartnerResonanceBindPanel)) relive();    // not behind the line-up
    }
}
