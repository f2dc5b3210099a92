namespace Lantern.Game.Battle.Stage;

// Deaths, and how they win or lose the level.
public partial class PVEObjectsManager
{
    private const string VictoryTimer = "PVE_VICTORY_EFFECT_SHOW";
    private const float VictorySeconds = 1;
    private const int HelperFaction = 3, LeastCombo = 1;

    /// <summary>No combo was broken, and there was at least one: a player who never drums breaks none either.</summary>
    public bool HasUnbrokenCombo => IsCombo && GameData.pianoController?.getComboCount() >= LeastCombo;

    /// <summary>A win of a kind that the level enables was asked for.</summary>
    public bool IsFightVictory;

    public bool isPassThisPVE;

    private static Dictionary<int, int> WinKinds => LevelSelectModelVo.Instance.GetCurrentLevelDBNode()?.modeList ?? [];

    /// <summary>Takes a level unit out of its wave; unless it is only removed, it counts as a kill.</summary>
    public void RemoveFoe(int teamID, ScriptsCollection? foe, LevelNode? node, bool isOnlyRemove = false)
    {
        if (foe == null || allFoes.GetValueOrDefault(teamID) is not { } team || !team.hasFoeInTeam(foe)) return;
        if (!isOnlyRemove)
        {
            var isBoss = foe.LevelNode?.monsterType == MonsterTypeEnum.Boss;
            if (foe.MyTransform?.Get<CampGear>() is not { isDelete: true, isFinished: true })
            {
                KillMonsterForLevelTask(node);
                KillMonsterForVictory();
            }
            if (isBoss) KillBossForVictory();
        }
        team.RemoveFoeInTeam(foe, isOnlyRemove);
        if (teamID > 0 && team.isAllDeath) FinishHoldingOut();
    }

    /// <summary>Takes an own unit out; the death of the last one loses the level.</summary>
    public void RemoveRole(ScriptsCollection? role, bool isOnlyRemove = false)
    {
        if (role == null || !roleList.Remove(role) || isOnlyRemove) return;
        role.Dispose();
        DispatchMethod.dispatchEvent(StageEvents.PVE_MY_ROLE_DIE, roleList.Count);
        IsAllRoleAlive = false;
        totalPlayerDieCount++;
        if (roleList.Count > 0 || !PVEManager.Instance.ClaimVerdict()) return;
        isPassThisPVE = false;
        Reset();
        CombatStatisticsVo.Instance.IsTimeOut = false;
        PVEManager.Instance.PopUpFailure();
    }

    /// <summary>Counts the fall of a unit that the server has sent. It stays in its side's list, and decides nothing here.</summary>
    public void CountFall(Role? fallen)
    {
        if (fallen?.IsOwnSide != true)
        {
            totalKillMonster++;
            return;
        }
        totalPlayerDieCount++;
        if (!IsOfTheArmy(fallen)) return;
        IsAllRoleAlive = false;
        DispatchMethod.dispatchEvent(StageEvents.PVE_MY_ROLE_DIE,
            roleList.Count(unit => unit.MyRole is { IsOwnSide: true } own && !own.isDead()));
    }

    /// <summary>Whether the unit was in the player's line-up: it is neither a helper of the level nor a former foe.</summary>
    public static bool IsOfTheArmy(Role unit) => unit is { IsOwnSide: true, mEntity: { } entity }
        && (SceneManager.curScene as FightSceneModel)?.cameOver.Contains(entity) != true
        && unit.monsterDBNode?.faction != HelperFaction;

    /// <summary>How many foes must fall to win the level; 0 where that does not win it.</summary>
    public static int FallsToWin => WinKinds.GetValueOrDefault((int)PveWinType.KillMonster);

    public void KillMonsterForVictory()
    {
        DispatchMethod.dispatchEvent(StageEvents.PVE_FOE_DIE, ++totalKillMonster);
        if (totalKillMonster >= FallsToWin) FightVictory(PveWinType.KillMonster);
    }

    public void KillBossForVictory() => FightVictory(PveWinType.KillBoss);

    public void KillTeamForVictory(FoeTeam team)
    {
        if (!allFoes.ContainsValue(team)) return;
        currentWave = team.teamKey + 1;
        // Where the server has sent the foes, the waves hold only weather and props.
        var hasSentFoes = SceneManager.curScene?.getEntity<MonsterEntity>() != null;
        if (!hasSentFoes && CheckAllTeamDeath()) FightVictory(PveWinType.FoeDied);
    }

    /// <summary>Wins the level, if it can be won this way and has no verdict yet.</summary>
    public void FightVictory(PveWinType type)
    {
        if (!WinKinds.ContainsKey((int)type)) return;
        IsFightVictory = true;
        if (!PVEManager.Instance.ClaimVerdict()) return;
        PVEManager.Instance.winType = type;
        Victory(null);
    }

    public void Victory(object? _)
    {
        isPassThisPVE = true;
        PVEManager.Instance.ReportWinAhead();
        foreach (var unit in roleList) unit.MyRole?.timeScale = 1;
        GameData.pianoController?.pauseInputController();
        // A boss who gives up still stands. The blow that she has begun would fall on the cheering army, and her hint would stay in sight.
        // Those whom an extra turn holds in the midst of a blow would never return from it.
        if (FightManager.Current is { } fight)
        {
            var standing = fight.enemys.FindAll(foe => foe.Alive() && foe.mEntity != null);
            if (standing.Count > 0 || fight.isExtraTurn) fight.EndBlows();
            standing.ForEach(foe => StoryDialogueBubble.HideDialogueBubble(foe, 0));
        }
        AfterStory(Celebrate);
    }

    /// <summary>Plays the level's closing story, then the celebration. The win is reported first, so that it cannot be lost.</summary>
    public static void AfterStory(Action celebrate)
    {
        if (!StoryVo.Instance.HasLevelEndStory() || ScreenElements.getInstance is not { } stage)
        {
            celebrate();
            return;
        }
        PVEManager.Instance.ReportWinAhead();
        DispatchMethod.registerEvent(StoryEvents.UI_STORY_END_TO_PVE_VICTORY, OnTold);

        void OnTold(object? _)
        {
            DispatchMethod.removeEvent(StoryEvents.UI_STORY_END_TO_PVE_VICTORY, OnTold);
            if (stage.Alive()) celebrate();
        }
    }

    private void Celebrate()
    {
        if (!RoadHome.IsTheEnd) DispatchMethod.dispatchEvent(StageEvents.FIGHT_SUCCESS_AUDIO);      // there, it comes with the result
        ShowVictory(null);
        LoopListener.getInstance.addTimeLoopListener(VictoryTimer, VictorySeconds, DoVictory);
    }

    public void DoVictory(object? _)
    {
        DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, true);
        Reset();
    }

    /// <summary>Enters a win with an unbroken combo in the level's ranking.</summary>
    public void ReportCombo()
    {
        if (!HasUnbrokenCombo || GameData.pianoController is not { } drums) return;
        var campaign = LevelSelectModelVo.Instance;
        drums.resetComboCount(false, false, false, false);
        RankingVo.Instance.awaitsRun = true;
        RoleManager.Request(StageEvents.CS_ReqLevelPassRank, campaign.getCurrentLevelId(), campaign.getCurChapterId(),
            PianoInputVo.keyCount, FightManager.Current?.leftTimer ?? 0, drums.getComboCount(), true);
    }

    /// <summary>Lets the army cheer, and with it a boss who has given up.</summary>
    public void ShowVictory(object? _)
    {
        ScreenElements.getInstance?.mVictory = true;
        // The time of buffs has stopped with the fight.
        FightManager.Current?.mys.ForEach(own => own.Unit()?.EndSizes());
        if (FightManager.Current?.enemys.Find(foe => foe.Unit() is { WinsAt: > 0, IsInPlay: true }) is not { } boss) return;
        boss.Node.Search("friendly", part: false, hidden: true)?.Shown = true;
        boss.mVictory();
    }
}
