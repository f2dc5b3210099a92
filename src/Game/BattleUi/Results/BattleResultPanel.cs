using static Lantern.Game.BattleUi.BattleResultModule;

namespace Lantern.Game.BattleUi;

/// <summary>The screen at the end of a level: shows the page of the result and plays its sound.</summary>
public class BattleResultPanel : UIBaseView
{
    [Bound] public BattleWinerPage m_BattleWinerPage = null!;
    [Bound] public BattlePvePage m_pveWinPage = null!;
    [Bound] public BattleDefeatPage m_defeatPage = null!;
    [Bound] public BattleLevelUpPage m_levelPage = null!;

    /// <summary>Darkens the stage, except after a win.</summary>
    [Bound] public Node veil = null!;

    /// <summary>The step of the tutorial for the first defeat of a run.</summary>
    public int guideID = -1;

    /// <summary>Closes the result, shows a pending reward and leaves the level. Before another try, the reward has to wait.</summary>
    public static void Leave(string notice, bool isToReturn = false)
    {
        ModulesManager.Instance.ClosePanel(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE, "");
        if (isToReturn || notice == BattleUiEvents.CC_ReStartFight) DispatchMethod.dispatchEvent(notice);
        else DispatchMethod.dispatchEvent(BattleUiEvents.CC_SHOW_REWARD, () => DispatchMethod.dispatchEvent(notice));
    }

    public override bool CoversTheCity => true;
    public override bool StaysBehind => true;

    /// <summary>Closes whatever the player has opened over the battle.</summary>
    public static void ClosePopups() => UIManager.Instance.CloseAll(screen => screen.ClosesWithTheFight);

    public static void PlaySound(string name, MusicSpaceType channel = MusicSpaceType.commonTipsAudioClip) =>
        GameMusicSpace.Static_PlayAudioByName(name, channel);

    [Op] public void OnCombatStatistics() => UIManager.Instance.OpenPanel(UIConfig.BattleStatistical);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattleResult;

    protected override void RegistEvent() => Listen(BattleUiEvents.BATTLE_RESULT_SHOW_RIZIZ, ShowRizizUp);

    protected override void OnInit()
    {
        Now.Scale = 1;
        Stage.Current.KeepPicture();                    // the HUD goes at once, the page is whole a little later
        DispatchMethod.dispatchEvent(BattleUiEvents.UI_HIDE_BATTLEUIVIEW, true);
        DispatchMethod.dispatchEvent(StoryEvents.HIDE_CONTRROL_BTN);
        ClosePopups();
        if (CombatStatisticsVo.Instance.isReConnected) CombatStatisticsVo.Instance.LoadStatisticsData();

        var kind = BattleResultVo.Instance.curResultType;
        m_BattleWinerPage.Node.Shown = kind is BattleResultType.PveWin or BattleResultType.PveWiner;
        veil.Shown = !m_BattleWinerPage.Node.Shown;
        m_pveWinPage.Node.Shown = kind == BattleResultType.PveWin;
        m_defeatPage.Node.Shown = kind == BattleResultType.Defeat;
        if (kind == BattleResultType.PveWin) DispatchMethod.dispatchEvent(StageEvents.FIGHT_SUCCESS_AUDIO);
        if (kind == BattleResultType.Defeat) DispatchMethod.dispatchEvent(BattleUiEvents.FIGHT_FAILURE_AUDIO);
        if (kind == BattleResultType.Defeat) Comfort();
        Report(won: m_BattleWinerPage.Node.Shown, lost: m_defeatPage.Node.Shown);
    }

    // Starts the tutorial's step for a defeat, if the tutorial still runs.
    private void Comfort()
    {
        if (RoleProbe.Instance.battleResultGuide < 0 || GuideVo.Instance(0).curGuideTarget == null) return;
        if (GuideObserveUtils.Start(guideID) != null) guideID = RoleProbe.Instance.battleResultGuide = -1;
    }

    private static void Report(bool won, bool lost)
    {
        var analytics = DataEyeInfo.Current;
        analytics.Count(DataEyeReasonType.关卡结算, TriggerType.PVE结算次数);
        analytics.TriggerTimesFromMyTeam(TriggerFormIdType.此角色进入PVE战斗次数);
        analytics.OutCurrent();
        if (!won && !lost) return;
        analytics.TriggerTimes(won ? TriggerType.PVE胜利次数 : TriggerType.PVE失败次数);
        analytics.TriggerTimesFromMyTeam(won ? TriggerFormIdType.此角色PVE战斗胜利次数 : TriggerFormIdType.此角色PVE战斗失败次数);
        if (won) analytics.FinishLevel();
        else analytics.FailLevel();
    }

    private void ShowRizizUp(object? payload)
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Promote);
        m_levelPage.Node.Shown = true;
    }
}
