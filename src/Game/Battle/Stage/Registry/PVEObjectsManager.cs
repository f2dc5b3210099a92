namespace Lantern.Game.Battle.Stage;

/// <summary>The registry of a level that the client simulates: the own units, and the level's units by wave.</summary>
public partial class PVEObjectsManager
{
    public const string LEVEL_TASK_OVER = "LEVEL_TASK_OVER", UPDATE_TASK_MONSTER = "UPDATE_TASK_MONSTER";
    public const string UPDATE_LEVEL_TASK_TIME = "UPDATE_LEVEL_TASK_TIME", SHOW_LEVEL_TASK_UI = "SHOW_LEVEL_TASK_UI";
    public const string Change_Queue = "SHOW_LEVEL_TASK_UI_change_queue";
    private const string WeatherTree = "Weather";

    public readonly List<ScriptsCollection> roleList = [];

    /// <summary>The level's units by wave; negative keys hold weather objects.</summary>
    public readonly OrderedDictionary<long, FoeTeam> allFoes = [];

    public readonly Dictionary<long, Node> pveAllObjects = [];
    public readonly AlignByAttackType closeAttackType = new(AttackType.Close), farAttackType = new(AttackType.Far);

    // What the star conditions read.
    public int totalKillMonster, totalPlayerDieCount, puzzleCount;
    public int SuccessDefendEnemyAttackTimes, SuccessPoFanEnemyDefendTimes, SuccessCommonAttackEnemyPoFanTimes, SuccessDeathTimes;
    public bool IsSunTask, IsRainTask, IsSnowTask;
    public bool IsAllRoleAlive = true;
    public CommondActionType mCommondType = CommondActionType.None;

    /// <summary>No running combo was broken in this level.</summary>
    public bool IsCombo = true;

    /// <summary>When the last great blow of a road began, in the fight's seconds, and whose it was.</summary>
    public (float Since, FoeControl? By) GreatBlow;

    [field: Lasts(One.Login)] public static PVEObjectsManager Instance => field ??= new PVEObjectsManager();
    public static PVEObjectsManager instance => Instance;

    private List<FoeControl> Controllers => ControllersOf(GetAllEnemies());

    /// <summary>Counts a hit for the star conditions: on a unit that defends, or on a foe that is breaking a defence.</summary>
    public void CountStruck(Role unit)
    {
        var isOwn = unit.mRoleVo?.team == RoleProbe.Instance.team1Code;
        if (isOwn && unit.mRoleState == RoleState.Fanji) SuccessDefendEnemyAttackTimes++;
        if (!isOwn && unit.mRoleState == RoleState.Fanji && mCommondType == CommondActionType.PoFang) SuccessPoFanEnemyDefendTimes++;
        if (!isOwn && unit.mRoleState == RoleState.PoFang && mCommondType == CommondActionType.Attack) SuccessCommonAttackEnemyPoFanTimes++;
    }

    public void AddRole(ScriptsCollection role) => roleList.Add(role);

    public void AddFoe(int teamID, ScriptsCollection foe)
    {
        allFoes.TryAdd(teamID, new FoeTeam { teamKey = teamID, FoeTeam_Handler = KillTeamForVictory });
        allFoes[teamID].AddFoeInTeam(foe);
    }

    public void AddTransformInPVEDic(long id, Node node) => pveAllObjects.TryAdd(id, node);

    public Node? GetTransformInPVEDic(long id) => pveAllObjects.GetValueOrDefault(id);

    public List<ScriptsCollection> GetRoleList() => roleList;

    /// <summary>The members of a wave; -1 means the current one.</summary>
    public List<ScriptsCollection>? GetEnemies(int teamID = -1) => allFoes.GetValueOrDefault(teamID == -1 ? currentWave : teamID)?.foeList;

    public List<ScriptsCollection> GetEnemiesMissBoss(int teamID = -1) =>
        GetEnemies(teamID)?.FindAll(member => member.LevelNode?.monsterType != MonsterTypeEnum.Boss) ?? [];

    public List<ScriptsCollection> GetAllEnemies() => [.. allFoes.Values.SelectMany(team => team.foeList)];

    public List<ScriptsCollection> GetAllFoeControl() => [.. GetAllEnemies(), .. roleList];

    public List<ScriptsCollection> GetWeathers() => [.. allFoes.Where(wave => wave.Key < 0).SelectMany(wave => wave.Value.foeList)];

    /// <summary>The weather objects of one weather wave, or of all for 0; the one filed last comes first.</summary>
    public void GetWeatherItem(ref List<ScriptsCollection>? list, int teamID) =>
        list = [.. GetAllEnemies()
            .Where(member => member.LevelNode?.TeamID is < 0 and var wave && (teamID == 0 || wave == teamID)).Reverse()];

    public ScriptsCollection? GetScriptsCollectionByID(int foeID, bool isAllWave) =>
        (isAllWave ? GetAllEnemies() : GetEnemies())?.Find(member => member.myFoeControl?.foeData?.basic_FoeData?.Id == foeID);

    /// <summary>The nearest opponent: for an own unit in the current wave, for a foe in the army.</summary>
    public FoeControl? LookForRecentlyEnemy(FoeControl? own)
    {
        var others = own?.pveRoleType switch { PVERoleType.Role => GetEnemies(), PVERoleType.Enemy => roleList, _ => null };
        return others?.Where(other => other.MyTransform != null).MinBy(other => Math.Abs(other.X - own!.Node.Position.X))?.myFoeControl;
    }

    public void EnableBehavior() => Controllers.ForEach(unit => unit.EnableBehavior());

    public void StartAllBehavior() => Controllers.ForEach(unit => unit.StartBehaviorTree());

    public void StopAllBehavior() => Controllers.ForEach(unit => unit.StopBehaviorTree());

    public void DisableAllBehavior(bool pause) => Controllers.ForEach(unit => unit.PauseBehaviorTree(pause));

    public void DisableAllBehaviorNotWeather(bool pause) =>
        Controllers.FindAll(unit => unit.foeBehaviorTree is { Name: not WeatherTree }).ForEach(unit => unit.PauseBehaviorTree(pause));

    public void EnableWeatherBehavior() =>
        Controllers.FindAll(unit => unit.foeBehaviorTree is { Name: WeatherTree }).ForEach(unit => unit.EnableBehavior());

    /// <summary>Lets the units rest, but for those on the way to their places: off the screen they could not be struck.</summary>
    public void Idle(bool changeState) => Controllers.FindAll(unit => !unit.isMoveToPos).ForEach(unit => unit.Idle(changeState));

    public void StartAllBehaviorInCurrentWave() => ControllersOf(GetEnemies()).ForEach(unit => unit.StartBehaviorTree());

    public void DisableAllBehaviorInCurrentWave(bool pause) => ControllersOf(GetEnemies()).ForEach(unit => unit.DisableBehaviorTree(pause));

    public void DisplayAllEnemysBlood() => GetAllEnemies().ForEach(member => member.MyRole?.DisplayBlood());

    public void HideAllEnemysBlood() => GetAllEnemies().ForEach(member => member.MyRole?.HideBlood());

    public void updateBloodSliderAllFoe()
    {
        foreach (var member in GetAllEnemies())
        {
            if (member.MyRole is { mRoleState: not (RoleState.Move or RoleState.AttackBack or RoleState.SkillRun) } role
                && member.myFoeControl?.foeData?.attribute_FoeData is { foeAttribute: { } attribute } life)
                role.updateBloodSlider(attribute.Hp, life.maxLife);
        }
    }

    /// <summary>Empties the registry at the end of a level, and frees the drums.</summary>
    public void Reset()
    {
        LoopListener.getInstance.removeTimeLoopListener(VictoryTimer, DoVictory, all: true);
        ControllersOf(roleList).ForEach(unit => unit.StopBehaviorTree());
        Dispose();
        roleList.Clear();
        pveAllObjects.Clear();
        foreach (var team in allFoes.Values) team.Dispose();
        allFoes.Clear();
        closeAttackType.Dispose();
        farAttackType.Dispose();
        // A new list: the old one is also the map's, which still needs its foes.
        RoleProbe.Instance.mTeam2 = [];
        allLevelTasks.Clear();
        leftLevelTasks.Clear();
        (PVEManager.Instance.IsPveGamePause, PVEManager.Instance.TotalFoePower) = (false, 0);

        killTaskMonster = totalPlayerDieCount = totalKillMonster = SuccessDeathTimes = 0;
        SuccessDefendEnemyAttackTimes = SuccessPoFanEnemyDefendTimes = SuccessCommonAttackEnemyPoFanTimes = 0;
        IsSunTask = IsRainTask = IsSnowTask = false;
        (currentWave, IsAllRoleAlive, mCommondType, GreatBlow) = (1, true, CommondActionType.None, default);

        if (GameData.pianoController is not { } drums) return;
        drums.reset();
        drums.resetCommondInTimeout(null);
        drums.resumeInputController();
        drums.resetComboCount(true, true, false, false);
    }

    public void Dispose() => roleList.ForEach(role => role.Dispose());

    private static List<FoeControl> ControllersOf(List<ScriptsCollection>? units) =>
        [.. (units ?? []).Select(unit => unit.MyFoeControl).OfType<FoeControl>()];
}
