namespace Lantern.Game.Battle.Stage;

// Waves, the rules by which units wake, and the tasks of a level.
public partial class PVEObjectsManager
{
    /// <summary>The kinds of a level's tasks.</summary>
    public const int HoldOutTask = 20, KillCountTask = 21, KillOneTask = 22;

    private const int LastStation = 9;

    public int currentWave = 1;

    /// <summary>The tasks started in this level, and those of them not yet finished.</summary>
    public readonly OrderedDictionary<int, TaskDBNode> allLevelTasks = [], leftLevelTasks = [];

    /// <summary>The kills counted for the running kill-count task.</summary>
    public int killTaskMonster;

    /// <summary>The number of waves; it only grows.</summary>
    public int totalWave { get; set => field = Math.Max(field, value); } = 1;

    public bool IsInCurrentWave(int teamID) => teamID == currentWave;

    public bool CheckAllTeamDeath() => allFoes.Values.All(team => team.isAllDeath);

    public bool hasBossTeam() => allFoes.Values.Any(team => team.hasBoss);

    /// <summary>Goes on to the next wave when the current one holds nothing but ground spikes.</summary>
    public bool CheckWaveAndToNextWave()
    {
        if (GetEnemies()?.Exists(member => member.MyTransform?.Get<GearControl>()?.gearType != GearType.Dici) == true) return false;
        currentWave++;
        return true;
    }

    /// <summary>Whether a waiting unit may act; the first one that may starts its wave's clock.</summary>
    public bool CheckDependToAwakeAction(FoeControl? unit)
    {
        if (unit?.foeData?.levelNode is not { } node
            || !MayStart(node.dependArgument, members: int.MaxValue) || !HasTaskBegun(node)) return false;
        allFoes.GetValueOrDefault(node.TeamID)?.KeepAwakeTime();
        return true;
    }

    /// <summary>Whether the task that a node's unit waits for has begun; most wait for none.</summary>
    public bool HasTaskBegun(LevelNode? node) =>
        node?.dependLevelTask.dependLevelTaskId is not (> 0 and var task) || allLevelTasks.ContainsKey(task);

    public bool CheckDependToAwakeActionEnd(FoeControl? unit) =>
        unit?.foeData?.levelNode is { } node && CkeckCampDependEnd(node.dependArgumentEnd);

    /// <summary>Whether a camp or an air wall may start.</summary>
    public bool CkeckCampDependArgument(DependArgument da) => MayStart(da, members: 1);

    public bool CkeckCampDependArgument(CampArgument ca) => CkeckCampDependArgument(ca.CampDependArgument);

    public bool CkeckCampDependArgumentEnd(CampArgument ca) => CkeckCampDependEnd(ca.CampDependArgumentEnd);

    public bool CkeckCampDependEnd(DependArgument da) =>
        DependedOn(da) is { } team
        && ((da.createTime != 0 && team.awakeTime > da.createTime)
            || (da.deathTime != 0 && team.deathTime > da.deathTime)
            || team.foeList.FirstOrDefault()?.myRole?.roleHpPersent < da.monsterBloodPersent);

    public OrderedDictionary<int, TaskDBNode> GetAllTaskNode() => allLevelTasks;

    public OrderedDictionary<int, TaskDBNode> GetLeftTaskNode() => leftLevelTasks;

    public void AddLevelTask(TaskDBNode? node)
    {
        if (node == null) return;
        node.TimePoint = FightManager.Current?.elapsedTime ?? 0;
        allLevelTasks[node.id] = leftLevelTasks[node.id] = node;
        BattleStoryManager.Task(node, BattleStoryManager.BattleStoryTaskType.start, 0);
    }

    public void RemoveLevelTask(int id) => leftLevelTasks.Remove(id);

    public void FinishSomeLevelTask(TaskDBNode node)
    {
        RemoveLevelTask(node.id);
        BattleStoryManager.Task(node, BattleStoryManager.BattleStoryTaskType.end, 0);
        DispatchMethod.dispatchEvent(LEVEL_TASK_OVER, node);
    }

    /// <summary>The row of the foe that a task or bubble names; a one-digit number means a station of the current level.</summary>
    public static int FoeOf(int foe) => foe > LastStation ? foe : LevelSelectModelVo.Instance.getCurrentLevelId() * (LastStation + 1) + foe;

    /// <summary>Counts a kill for the running tasks.</summary>
    public void KillMonsterForLevelTask(LevelNode? node)
    {
        foreach (var task in leftLevelTasks.Values.ToList())
        {
            if (task.q_subType == KillOneTask && node?.ID == FoeOf(task.q_end_argument)) FinishSomeLevelTask(task);
            if (task.q_subType != KillCountTask) continue;
            DispatchMethod.dispatchEvent(UPDATE_TASK_MONSTER, ++killTaskMonster);
            if (killTaskMonster < task.q_end_argument) continue;
            FinishSomeLevelTask(task);
            killTaskMonster = 0;
        }
    }

    // With the last foe of its wave, nobody is left against whom the army would hold out.
    private void FinishHoldingOut()
    {
        foreach (var task in leftLevelTasks.Values.Where(task => task.q_subType == HoldOutTask).ToList()) FinishSomeLevelTask(task);
    }

    private FoeTeam? DependedOn(DependArgument rule) => rule.dependWave == 0 ? null : allFoes.GetValueOrDefault(rule.dependWave);

    private bool MayStart(DependArgument rule, int members) =>
        DependedOn(rule) is not { } team
        || (team.awakeTime >= rule.createTime && team.deathTime >= rule.deathTime
            && (rule.monsterBloodPersent == 0
                || !team.foeList.Take(members).Any(member => member.myRole?.roleHpPersent > rule.monsterBloodPersent)));
}
