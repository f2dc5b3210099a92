namespace Lantern.Game.Battle.Stage;

// From the verdict to the result page: stars, the report to the server and its answer.
public partial class PVEManager
{
    private const float ReportDelay = 2;
    private const float LayoutChangeCounts = 180;
    private const string ChangeReason = "关卡通关";
    private const int Lost = 0, Won = 1, WonBeforeABreak = 2;
    private const int WinPage = 1, DefeatPage = 4, SavedWinPage = 7;

    public readonly LevelStarConditionsInfo levelConditionsInfo = new();

    /// <summary>The star conditions met in the battle just ended, with the values they asked for.</summary>
    public readonly Dictionary<int, float> curFinishStarMap = [];

    public void SetLevelConditions(LevelStarConditionType type, float value) => levelConditionsInfo.SetLevelConditions(type, value);

    public bool GetConditionsCompletionStatus(LevelStarConditionType type, float value) =>
        levelConditionsInfo.GetConditionsCompletionStatus(type, value);

    public Dictionary<int, float> GetFinishConditions()
    {
        curFinishStarMap.Clear();
        foreach (var (type, text) in Campaign.GetCurrentLevelDBNode()?.ResolveStar() ?? [])
        {
            var value = CommonTool.getFloatByString(text);
            if (GetConditionsCompletionStatus((LevelStarConditionType)type, value)) curFinishStarMap[type] = value;
        }
        return curFinishStarMap;
    }

    /// <summary>The stars of the current level, with those just earned added to its record.</summary>
    public Dictionary<int, float>? GetAllFinishConditions()
    {
        var earned = GetFinishConditions();
        var stars = Campaign.GetChapterInfoById(Campaign.getCurChapterId(), create: true)
            ?.GetStarByLevelId(Campaign.getCurrentLevelId(), create: true)?.levelStarMap;
        foreach (var (type, value) in earned) stars?.TryAdd(type, value);
        return stars;
    }

    public string GetConditionsData() => string.Join(',', (GetAllFinishConditions() ?? []).Select(star => $"{star.Key}|{star.Value}"));

    /// <summary>Gives the verdict "lost" in the next frame.</summary>
    public void PopUpFailure() => Run(dispathFailure());

    public void On_CS_GetReward(object? won)
    {
        if (won is true) VictoryModuleVo.Instance.OnEnd();
        var stage = ScreenElements.getInstance;
        Later(() =>
        {
            // Whoever has left the battle in the meantime has nothing to report.
            if (stage == ScreenElements.getInstance) _On_CS_GetReward(won is true);
        }, ReportDelay);
    }

    public void _On_CS_GetReward(bool won)
    {
        if (RoleManager.Instance.entity is not { } player) return;
        if (GameSystem.getInstance() is { } system)
        {
            system.AddGoldChangeReason(ChangeReason);
            system.AddDiamondChangeReason(ChangeReason);
            system.AddPhysicalPowerChangeReason(ChangeReason);
        }

        var entry = enterCopyInfo;
        var keyCount = newMode || Now.Game - changeTime > LayoutChangeCounts ? PianoInputVo.keyCount : 1;
        List<object> report = [Campaign.getCurrentLevelId(), Campaign.getCurChapterId(), won, keyCount];
        if (won)
        {
            report.Add(GetConditionsData());
            report.AddRange(winType == PveWinType.KillBoss ? [0, 0, 0] : [entry.coin, entry.itemNum, entry.bossNum]);
        }
        foreach (var (goods, count) in entry.AllDrop ?? []) report.AddRange([goods, count]);
        entry.AllDrop = null;
        isEndPVEBattle = true;

        BattleResultVo.Instance.currentPlayerExp = player.GetAttrValue(PropIDType.PLAYER_EXP);
        BattleResultVo.Instance.currentPlayerLevel = player.getLevel();
        RoleManager.Request(StageEvents.CS_GetReward, [.. report]);
    }

    public void On_SC_GetRewardRet(object? payload)
    {
        if (payload is not (List<object> and [var first, ..] reply)) return;
        var code = CommonTool.ToInt32(first);
        if (code is not (Lost or Won or WonBeforeABreak)) return;
        if (code == Won) BattleResultVo.Instance.pveRewardInfo = new PveRewardInfo(reply);
        if (code == WonBeforeABreak) CombatStatisticsVo.Instance.isReConnected = true;
        var page = code switch { Lost => DefeatPage, Won => WinPage, _ => SavedWinPage };
        ModulesManager.Instance.OpenPanel2(BattleUiEvents.BATTLE_RESULT_MODEL_ADD, page);

        var levelId = Campaign.getCurrentLevelId();
        if (PVEObjectsManager.Instance.IsCombo)
        {
            if (code == WonBeforeABreak) FightManager.Current?.pauseFight();
            var score = VictoryModuleVo.Instance.VictoryScore;
            DispatchMethod.dispatchEvent(BattleUiEvents.CS_GradeAward, new List<object> { score, levelId, code == Lost ? 0 : 1 });
        }
        if (code != Lost) Campaign.SetMaxLevelId(Campaign.getCurChapterId(), levelId);
    }

    private static IEnumerator<Rest> dispathFailure()
    {
        yield return Rest.Frame;
        DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, false);
        DispatchMethod.dispatchEvent(BattleUiEvents.FIGHT_FAILURE_AUDIO);
    }
}
