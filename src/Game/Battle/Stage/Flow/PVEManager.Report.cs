namespace Lantern.Game.Battle.Stage;

// From the verdict to the result page: stars, the report to the server and its answer.
public partial class PVEManager
{
    private const float ResultDelay = 2;
    private const float LayoutChangeCounts = 180;

    /// <summary>How many levels a player is above foes that fall at the first blow.</summary>
    private const int Outgrown = 12;

    private const string ChangeReason = "关卡通关";
    private const int Lost = 0, Won = 1, WonBeforeABreak = 2;
    private const int WinPage = 1, DefeatPage = 4, SavedWinPage = 7;

    [Lasts(One.Login)] public readonly LevelStarConditionsInfo levelConditionsInfo = new();

    /// <summary>The star conditions met in the battle just ended, with the values they asked for.</summary>
    [Lasts(One.Login)] public readonly Dictionary<int, float> curFinishStarMap = [];

    /// <summary>The game time before which no result page opens.</summary>
    [Lasts(One.Login)] private float _resultDue;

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

    /// <summary>
    /// For how many seconds the foes hold out in a level that the player has won before and outgrown, but where a star that takes a while
    /// is missing; 0 once this fight has earned it. On two drums commands take twice as long, and the foes hold out longer, too. If the
    /// star for a quick victory is missing as well, they hold out for half of its time at most.
    /// </summary>
    public float SecondsToCatchUp(float onOneKey)
    {
        if (Campaign.GetCurrentLevelDBNode() is not { } level || LevelTexts.FoeLevel(level) + Outgrown > RoleManager.Instance.GetLevel()
            || Campaign.RecordOf(level.id) is not { isWon: true, levelStarMap: var earned }) return 0;
        var missing = level.ResolveStar().Where(star => !earned.ContainsKey(star.Key))
            .ToDictionary(star => (LevelStarConditionType)star.Key, star => CommonTool.getFloatByString(star.Value));
        if (!missing.Any(star => LevelStarConditionsInfo.TakesAWhile((int)star.Key)
            && !GetConditionsCompletionStatus(star.Key, star.Value))) return 0;
        var seconds = PianoInputVo.keyCount == PianoInputVo.DrumTaps ? 2 * onOneKey : onOneKey;
        return missing.TryGetValue(LevelStarConditionType.Conditions4, out var quick) ? Math.Min(seconds, quick / 2) : seconds;
    }

    public string GetConditionsData() => string.Join(',', (GetAllFinishConditions() ?? []).Select(star => $"{star.Key}|{star.Value}"));

    /// <summary>Gives the verdict "lost" in the next frame.</summary>
    public void PopUpFailure() => Run(dispathFailure());

    /// <summary>The verdict is reported at once, so that a closed window or a break cannot lose it; its page waits a moment.</summary>
    public void On_CS_GetReward(object? won)
    {
        if (_resultDue != float.PositiveInfinity) Report(won is true);
        _resultDue = Now.Game + ResultDelay;
    }

    /// <summary>Reports a win whose celebration is still to come. Its page waits for "CS_GetReward".</summary>
    public void ReportWinAhead()
    {
        if (_resultDue == float.PositiveInfinity) return;
        Report(won: true);
        _resultDue = float.PositiveInfinity;
    }

    private void Report(bool won)
    {
        _On_CS_GetReward(won);
        if (won) PVEObjectsManager.Instance.ReportCombo();
    }

    public void _On_CS_GetReward(bool won)
    {
        if (RoleManager.Instance.entity is not { } player) return;
        if (won) VictoryModuleVo.Instance.OnEnd();
        BattleStoryManager.GameOver(won);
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
        if (won) CountTheRest(entry);
        isEndPVEBattle = true;

        BattleResultVo.Instance.currentPlayerExp = player.GetAttrValue(PropIDType.PLAYER_EXP);
        BattleResultVo.Instance.currentPlayerLevel = player.getLevel();
        BattleResultVo.Instance.isFirstWin = won
            && (TrialManager.Instance.InBattle is { } floor ? floor.passTime == 0 : !Campaign.RecordOf(Campaign.getCurrentLevelId()).isWon);
        ReportDrums(won);
        RoleManager.Request(StageEvents.CS_GetReward, [.. report]);
    }

    // A win gives all the coins, also those of foes that still stand, so the counter has to reach the sum on the result page.
    private static void CountTheRest(EnterCopyInfo entry)
    {
        if (entry._coin > 0) DispatchMethod.dispatchEvent(BattleUiEvents.PVE_UPDATE_GOLD_COUNT, entry._coin);
        entry._coin = 0;
    }

    // For tasks and achievements. The server reads the counts in this order.
    private static void ReportDrums(bool won)
    {
        if (GameData.pianoController is not { mInputDataCount: var count } drums) return;
        RoleManager.Request(StageEvents.CS_DrumRecord, count.MInputCount, count.MCorrectCount, count.mPerfectCount, drums.getComboCount(),
            count.MFeverCount, count.mDazhaoUseCount, count.MWeatherCount, won && PVEObjectsManager.Instance.HasUnbrokenCombo ? 1 : 0);
    }

    public void On_SC_GetRewardRet(object? payload)
    {
        if (payload is not (List<object> and [var first, ..] reply)) return;
        var code = CommonTool.ToInt32(first);
        if (code is not (Lost or Won or WonBeforeABreak)) return;
        if (code == Won)
        {
            var reward = BattleResultVo.Instance.pveRewardInfo = new PveRewardInfo(reply);
            foreach (var (guard, goods) in reward.Guards) getEnterCopyInfo(guard).BossDrop = goods;
        }
        if (code == WonBeforeABreak) CombatStatisticsVo.Instance.isReConnected = true;
        // Run by the stage, so that a player who has left the battle sees no page.
        ScreenElements.getInstance?.Run(ShowResult(code switch { Lost => DefeatPage, Won => WinPage, _ => SavedWinPage }));

        var levelId = Campaign.getCurrentLevelId();
        if (code != Lost && RoadHome.IsTheEnd) LastPages.Begin();
        if (code != Lost && RoadHome.IsFeast && Campaign.GetCurrentLevelDBNode()!.clearVideo != "") LastPages.Ending = levelId;
        if (PVEObjectsManager.Instance.HasUnbrokenCombo)
        {
            if (code == WonBeforeABreak) FightManager.Current?.pauseFight();
            ScreenElements.getInstance?.Run(AskForGrade(levelId, won: code != Lost));
        }
        if (code != Lost) Campaign.SetMaxLevelId(Campaign.getCurChapterId(), levelId);
    }

    // First waits until the run has its place on the level's ranking.
    private static IEnumerator<Rest> AskForGrade(int levelId, bool won)
    {
        yield return Rest.Until(() => !RankingVo.Instance.awaitsRun);
        var score = RankingVo.Instance.getScoreInRankLianji(GameData.pianoController?.getComboCount() ?? 0);
        DispatchMethod.dispatchEvent(BattleUiEvents.CS_GradeAward, new List<object> { score, levelId, won ? 1 : 0 });
    }

    private IEnumerator<Rest> ShowResult(int page)
    {
        yield return Rest.Until(() => Now.Game >= _resultDue);
        if (page != DefeatPage && RoadHome.IsTheEnd)
        {
            KesuSound.getInstance?.LeaveBattle();
            Homecoming.Then(null);                      // also from the map the way leads to the town, which celebrates
            LastPages.GoOn(Open);
        }
        else Open();

        void Open() => ModulesManager.Instance.OpenPanel2(BattleUiEvents.BATTLE_RESULT_MODEL_ADD, page);
    }

    private static IEnumerator<Rest> dispathFailure()
    {
        yield return Rest.Frame;
        DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, false);
        DispatchMethod.dispatchEvent(BattleUiEvents.FIGHT_FAILURE_AUDIO);
    }
}
