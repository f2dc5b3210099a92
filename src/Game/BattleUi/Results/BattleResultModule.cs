namespace Lantern.Game.BattleUi;

/// <summary>Opens and closes the result of a level or an arena fight, and carries the request for the combo's grade award.</summary>
public class BattleResultModule : ModuleBase
{
    public const float CheerSeconds = 1.5f;

    public enum BattleResultType
    {
        PveWin = 1,
        Draw = 3,
        Defeat = 4,
        HeroExp = 5,
        LevelUp = 6,

        /// <summary>Won, and the reward was handed out before a reconnection.</summary>
        PveWiner = 7,
    }

    public override void addEvents()
    {
        Forward(BattleUiEvents.CS_GradeAward, before: On_CS_GradeAward);
        Listen(BattleUiEvents.SC_GradeAward, On_SC_GradeAware);
        Listen(BattleUiEvents.SC_DoneReward, PVPBattleResultProc);
        Listen(BattleUiEvents.PVP_SHOW_RANK_UPGRADE_VIEW, ShowRankUpgrade);
        Listen(BattleUiEvents.BATTLE_RESULT_MODEL_ADD, BattleResultModelAdd);
        Listen(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE, BattleResultModelRemove);
    }

    private static void On_CS_GradeAward(object? _) => VictoryModuleVo.Instance.BoxReward.Clear();

    private static void On_SC_GradeAware(object? reply) => VictoryModuleVo.Instance.ResloveDoneReward(reply);

    private void BattleResultModelAdd(object? payload)
    {
        BattleResultVo.Instance.curResultType = payload == null ? BattleResultType.PveWin : (BattleResultType)Convert.ToInt32(payload);
        if (!GameData.mainScene) UIManager.Instance.OpenPanel(UIConfig.BattleResultView);
    }

    private void BattleResultModelRemove(object? payload)
    {
        foreach (var screen in new[] { UIConfig.BattleResultView, UIPVPBattleResultProc.Template, UI_PVPRankUpgradeView.Template })
            UIManager.Instance.ClosePanel(screen);
    }

    // The winners get a moment on the stage first. The values are copied: the next message reuses their list.
    private void PVPBattleResultProc(object? payload)
    {
        if (GameData.CurrentScene is FightType.Guild or FightType.Expedition) return;      // they have result screens of their own
        List<object> pvpBattleResult = [.. payload as List<object> ?? []];
        ScreenElements.getInstance?.Later(
            () => UIManager.Instance.OpenPanel(UIPVPBattleResultProc.Template, pvpBattleResult), CheerSeconds);
    }

    private void ShowRankUpgrade(object? change) =>
        ScreenElements.getInstance?.Later(() => UIManager.Instance.OpenPanel(UI_PVPRankUpgradeView.Template, change), CheerSeconds);
}
