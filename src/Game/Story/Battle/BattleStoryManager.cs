namespace Lantern.Game.Story;

/// <summary>What units call out in a level without stopping it: the rows of the running battle, and their triggers.</summary>
public static partial class BattleStoryManager
{
    private const float PollSeconds = 0.5f, StartSeconds = 1;
    private const int LastPlayerType = 8, UntilAnotherRow = 2;

    /// <summary>The rows that still wait in this battle, by their trigger.</summary>
    public static readonly Dictionary<BattleStoryType, List<BattleStoryDBNode>> TypeList = [];

    public static readonly Dictionary<int, int> GlobalVariables = [];

    [Lasts(One.Fight)] private static float _playerX;
    [Lasts(One.Fight)] private static Node? _hud;

    /// <summary>The last unit in the player's line, who speaks for the whole army.</summary>
    public static Role? riziz => mTeam1.LastOrDefault();

    public static List<Role> mTeam1 => RoleProbe.Instance.mTeam1;

    private static float Elapsed => FightManager.Current?.elapsedTime ?? 0;

    /// <summary>Sorts the level's rows by trigger. Called behind the loading page, so it also reads their lines from the table.</summary>
    public static void Classify(int levelId)
    {
        Clear();
        var rows = ConfigManager.Instance.getAllBattleStoryDBNodeById(levelId);
        ScanBreak(rows);
        foreach (var row in rows)
        {
            (row.isRemove, row.repertCount, row.deadCount) = (false, row.repeatEvent, 0);
            if (row is { isplayer: not 1, foeDBId: >= 1, motherType1: < 0 or > (int)BattleStoryType.StonePower })
                MyDebug.LogError($"WTF motherType = {row.motherType1} 是什么鬼   id = {row.id} 配置错了");
            if (KindOf(row) is not { } kind) continue;
            TypeList.TryAdd(kind, []);
            TypeList[kind].Add(row);
            row.bubbleDBIds.ForEach(id => ConfigManager.Instance.GetBubbleDBNode(id));
        }
    }

    /// <summary>Notes for each row which others stop waiting once it has run.</summary>
    private static void ScanBreak(List<BattleStoryDBNode> rows)
    {
        foreach (var row in rows)
        {
            row.RemoveList.Clear();
            row.RemoveList.AddRange(
                rows.Where(other => other is { isRepeat: 1, repeatType: UntilAnotherRow } && other.repeatEvent == row.id));
        }
    }

    /// <summary>Called when the fight's clock starts. Polls in real time until <paramref name="hud"/> is gone.</summary>
    public static void Begin(Node hud)
    {
        _hud = hud;
        hud.Need<RoleDialogueMusicCreator>();
        DelayFixed.getInstance.RestartRunFunctionLoopUnscaledTime(OnLoop, hud, PollSeconds, PollSeconds);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Open, hud, StartSeconds);
    }

    public static void Clear()
    {
        TypeList.Clear();
        GlobalVariables.Clear();
    }

    public static void GameOver(bool isVictory)
    {
        BattleStartVictoryFailure(isVictory ? BattleStoryType.BattleVictory : BattleStoryType.BattleFailure);
        Clear();
    }

    public static void OnLoop()
    {
        // A riddle is heard alone.
        if (Waiting(BattleStoryType.GameTime) != null && !FirstTimes.IsRiddleAsked)
            Pass(BattleStoryType.GameTime, riziz, row => Elapsed > Argument(row));
        if (Waiting(BattleStoryType.Without) != null) PassOnStage(BattleStoryType.Without);
        if (RoleProbe.Instance.ccLeader is { } player && player.X != _playerX)
        {
            _playerX = player.X;
            PlayerMove(player, player.Node.Position);
        }
        TeamRole();
    }

    /// <summary>Runs one row per poll: the first whose speaker is in the player's army.</summary>
    private static void TeamRole()
    {
        foreach (var row in Waiting(BattleStoryType.TeamRole) ?? [])
        {
            if (mTeam1.Find(member => member.mEntity?.getDBID() == Argument(row)) is not { } speaker) continue;
            Execute(speaker, row, BattleStoryType.TeamRole);
            return;
        }
    }

    // The opening conversation stops the time, so the rows for the battle's start wait until it is over.
    private static void Open()
    {
        if (Now.Scale > 0) BattleStartVictoryFailure(BattleStoryType.BattleStart);
        else if (_hud.Alive()) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Open, _hud, PollSeconds);
    }

    private static void BattleStartVictoryFailure(BattleStoryType moment) => Pass(moment, riziz);

    public static void PlayerAction(CommondActionType type)
    {
        BattleStoryType? kind = type switch
        {
            CommondActionType.Attack => BattleStoryType.PlayerAttack,
            CommondActionType.Dodge => BattleStoryType.PlayerBack,
            CommondActionType.Jump => BattleStoryType.PlayerChange,
            CommondActionType.PoFang => BattleStoryType.PlayerPoFang,
            CommondActionType.Fanji => BattleStoryType.PlayerDefense,
            CommondActionType.DaZhao => BattleStoryType.PlayerDazhao,
            _ => null,
        };
        if (kind != null) PassOnStage(kind.Value);
    }

    private static BattleStoryType? KindOf(BattleStoryDBNode row) => row switch
    {
        { isplayer: 1, playerType: >= 1 and <= LastPlayerType } => BattleStoryType.PlayerMove + (row.playerType - 1),
        { isplayer: not 1, foeDBId: >= 1, motherType1: >= 0 and <= (int)BattleStoryType.StonePower } => (BattleStoryType)row.motherType1,
        _ => null,
    };

    private static int Argument(BattleStoryDBNode row) => row.playerEvents.FirstOrDefault();

    private static List<BattleStoryDBNode>? Waiting(BattleStoryType kind) => TypeList.GetValueOrDefault(kind) is [_, ..] rows ? rows : null;

    private static void Pass(BattleStoryType kind, Role? role, Func<BattleStoryDBNode, bool>? matches = null)
    {
        foreach (var row in Waiting(kind)?.ToArray() ?? [])
        {
            if (matches?.Invoke(row) != false) Execute(role, row, kind);
        }
    }

    private static void PassOnStage(BattleStoryType kind)
    {
        foreach (var row in Waiting(kind)?.ToArray() ?? [])
        {
            if (OnStage(row.uuid) is { } unit) Execute(unit, row, kind);
        }
    }

    private static void Execute(Role? role, BattleStoryDBNode row, BattleStoryType kind) =>
        ExecuteItem(role, row, TypeList[kind], isTask: kind == BattleStoryType.Task);

    public static Role? OnStage(string uuid)
    {
        var units = PVEScreenModule.Static_GetScreenAllRoleDic();
        return units.GetValueOrDefault(uuid)
            ?? units.Values.Concat(FightManager.Current?.enemys ?? [])
                .FirstOrDefault(role => role.Alive() && role.foeControl is { } unit && BattleStoryDBNode.IsMeant(uuid, NameOf(unit)));
    }
}
