namespace Lantern.Game.Battle.Stage;

/// <summary>The rules by which a level can be won; a level enables one by naming it in its row's mode list.</summary>
public enum PveWinType { None, Flag, FoeDied, KillMonster, WinTime, KillBoss }

/// <summary>Accompanies every level: takes the server's entry reply, has the stage built and reports the verdict.</summary>
public partial class PVEManager : Component
{
    public const string PVE_INIT = "Pve_init";

    public static PVEManager? mInstance;

    [Lasts(One.Login)] public GearModule? gearModule;
    [Lasts(One.Login)] public FoeModule? foeModule;
    [Lasts(One.Login)] public PVEScreenModule? pveScreenModule;

    /// <summary>The level has its verdict; no other counts until the HUD closes.</summary>
    [Lasts(One.Fight)] public bool isPveGameOver;

    /// <summary>The report of the current entry has been sent.</summary>
    [Lasts(One.Fight)] public bool isEndPVEBattle;

    public bool IsPveGamePause;
    public PveWinType winType;

    /// <summary>When the one-button layout was last switched off.</summary>
    [Lasts(One.Login)] public float changeTime = -1;

    public float MaxMusicSpeed = 1.2f, MinMusicSpeed = 0.8f;

    // The units of the level that are still to fall, and the weights by which drops are shared among them.
    public int TotalFoeCount, TotalFoeMonster, TotalFoeBoss, TotalRhythmControlCount;
    public int TotalFoePower, TotalFoeMonsterPower, TotalFoeBossPower, TotalEnergyPower;

    [Lasts(One.Login)] private readonly Dictionary<int, EnterCopyInfo> _dicEnterCopyInfo = [];

    public static PVEManager Instance => mInstance.Alive() ? mInstance : new Node(nameof(PVEManager)) { Survives = true }.Add<PVEManager>();

    public FoeModule? FoeModule => foeModule;
    public PVEScreenModule? PveScreenModule => pveScreenModule;

    public bool IsPveGameOver
    {
        get => isPveGameOver;
        set => isPveGameOver = value;
    }

    /// <summary>The layout in which each command has a button of its own.</summary>
    public bool newMode
    {
        get => PianoInputVo.OneButton;
        set
        {
            if (!value) changeTime = Now.Game;
            PianoInputVo.OneButton = value;
        }
    }

    /// <summary>The entry data of the current level.</summary>
    public EnterCopyInfo enterCopyInfo => getEnterCopyInfo(Campaign.getCurrentLevelId());

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (PVE_INIT, Init),
        (StageEvents.SC_EnterCopyRet, OnSC_EnterCopyRet),
        (StageEvents.CS_GetReward, On_CS_GetReward),
        (StageEvents.SC_GetRewardRet, On_SC_GetRewardRet),
        (StageEvents.CS_EnterFirstCopy, EnterFirstCopy),
        (StageEvents.SC_DBChange, On_SC_DBChange),
    ];

    public EnterCopyInfo getEnterCopyInfo(int levelId) =>
        _dicEnterCopyInfo.GetValueOrDefault(levelId) ?? (_dicEnterCopyInfo[levelId] = new EnterCopyInfo { levelId = levelId });

    /// <summary>Ends the level; false if it has its verdict already, so that only the first caller decides.</summary>
    public bool ClaimVerdict()
    {
        if (isPveGameOver) return false;
        isPveGameOver = true;
        GameData.pianoController?.mBGameOver = true;
        FightManager.Current?.isFighting = false;
        // At triple speed the cheering, or the reason for a defeat, would be gone before anybody has seen it.
        if (Now.Scale > 1) Now.Scale = 1;
        DispatchMethod.dispatchEvent(StageEvents.CC_VERDICT);
        return true;
    }

    /// <summary>Builds the stage of the current level. The payload tells whether the map is the city.</summary>
    public void Init(object? isMainScene)
    {
        gearModule ??= new GearModule();
        foeModule ??= new FoeModule();
        pveScreenModule = Node.Need<PVEScreenModule>();
        winType = PveWinType.None;
        TotalFoeCount = TotalFoeMonster = TotalFoeBoss = TotalRhythmControlCount = 0;
        TotalFoePower = TotalFoeMonsterPower = TotalFoeBossPower = TotalEnergyPower = 0;
        if (isMainScene is true) return;
        pveScreenModule.createGearAndFoe(false);
        enterCopyInfo.doDrop();
    }

    public void OnSC_EnterCopyRet(object? payload)
    {
        isEndPVEBattle = false;
        if (payload is not (List<object> and [var success, var second, ..] reply)) return;
        if (CommonTool.ToInt32(success) != 1)
        {
            EnterCopyInfo.EnterCopyRet(CommonTool.ToInt32(second));
            DispatchMethod.dispatchEvent(AppEvents.Loading_View_Remove);
            return;
        }
        var levelId = CommonTool.ToInt32(second);
        foreach (var other in _dicEnterCopyInfo.Values) other.BossDrop = null;
        getEnterCopyInfo(levelId).Resolving(reply);
        (isPveGameOver, _resultDue) = (false, 0);
        levelConditionsInfo.Reset();
        GetDanmuInfo(levelId);
        AddFightCount(levelId);
    }

    private static void AddFightCount(int levelId) =>
        Campaign.GetChapterInfoById(Campaign.getCurChapterId())?.GetStarByLevelId(levelId)?.levelCount += 1;

    // The server sends the level's comments unasked.
    private static void GetDanmuInfo(int levelId) =>
        DispatchMethod.dispatchEvent(StageEvents.CC_LevelComments, ConfigManager.Instance.getLevelByDBNode(levelId)?.evaluate);

    /// <summary>Asks for the opening battle, with the line-up that the constant "firstBattleQueue" gives.</summary>
    public void EnterFirstCopy(object? _)
    {
        var queue = ConfigManager.Instance.GetConfigureNodeByName("firstBattleQueue")?.GetFirstBattleQueue() ?? [];
        if (queue.Count is < 2 or (> 3 and < 7)) return;
        RoleManager.Request(StageEvents.CS_EnterFirstCopy, (int)MathF.Round(queue[0].X), (int)MathF.Round(queue[0].Y),
            $"{{{queue[1].Y},{queue[1].Z}}}", GetNpcQueue(queue.Skip(2).Take(1)), GetNpcQueue(queue.Skip(3).Take(4)));

        static string GetNpcQueue(IEnumerable<Vector4> units) =>
            $"{{{string.Join(',', units.Select(unit => $"{{{unit.X},{unit.Y},{unit.Z},{unit.W}}}"))}}}";
    }

    /// <summary>[states, flag]: 1 reports the user's properties; 0 keeps the states "11" to "16" for the next battle's report.</summary>
    public static void On_SC_DBChange(object? payload)
    {
        if (payload is not (List<object> and [var first, var flag, ..])) return;
        if (CommonTool.ToInt32(flag) == 1) SDKDataManager.userSet();
        if (CommonTool.ToInt32(flag) != 0 || first is not List<object> pairs) return;
        var states = DispatchMethod.buildMap(pairs);
        ThinkingDataManager.bdchangestatus =
            [.. Enumerable.Range(11, 6).Select(key => CommonTool.ToInt32(states.GetValueOrDefault($"{key}", 0)))];
    }

    protected override void OnMade()
    {
        if (mInstance.Alive()) mInstance.Destroy();
        mInstance = Lifetimes.Follow(this);
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }
}
