namespace Lantern.Game.BattleUi;

/// <summary>What a level has yielded so far, and its present task. A counter appears with its first find.</summary>
public partial class BattleUIPVE : Component
{
    private const int FallsText = 210001;

    [Bound] public Label m_moneyTf = null!, m_equipTf = null!, m_BossTf = null!;

    /// <summary>Its line about the level's task.</summary>
    [Bound] public StageNote m_levelTaskTf = null!;

    /// <summary>Wins the level at once; only the levels of the row "SkipOffTheCard" have it.</summary>
    [Bound] public Node m_passButton = null!;

    [Bound] public Node m_victoryEffect = null!;

    public float curGoldCount;
    public int curGoodsCount, curBossCount;
    public TaskDBNode? m_curTaskNode;

    /// <summary>The task's line, <paramref name="done"/> being the seconds passed or the foes beaten.</summary>
    public static string GetTaskStr(TaskDBNode? task, int done) => task?.q_subType switch
    {
        PVEObjectsManager.HoldOutTask => string.Format(task.q_task_desc, task.q_end_argument - done),
        PVEObjectsManager.KillCountTask => string.Format(task.q_task_desc, $"{done}/{task.q_end_argument}"),
        PVEObjectsManager.KillOneTask => string.Format(task.q_task_desc, NameOf(PVEObjectsManager.FoeOf(task.q_end_argument))),
        _ => "",
    };

    private static string NameOf(int foeId) =>
        EntityManager.getInstance().getFoeDBNodeByItemId(foeId) is { } foe ? foe.GetText(foe.NameID) : "";

    public void InitLable()
    {
        (curGoldCount, curGoodsCount) = (0, 0);
        SetLabel();
    }

    public void SetLabel()
    {
        Count(m_moneyTf, Convert.ToInt32(curGoldCount));
        Count(m_equipTf, curGoodsCount);
        Count(m_BossTf, curBossCount);
    }

    /// <summary>Claims every way of winning; only those that the level has count.</summary>
    [Op]
    public void OnClickGetReward()
    {
        foreach (var way in Enum.GetValues<PveWinType>()) PVEObjectsManager.Instance.FightVictory(way);
    }

    protected override void OnFirst()
    {
        foreach (var (name, handler) in Handlers()) DispatchMethod.registerEvent(name, handler);
        InitLable();
        ShowTask(null);
        var skippable = ConfigManager.Instance.GetConfigureNodeByName("SkipOffTheCard")?.GetIntListbyData() ?? [];
        m_passButton.Shown = skippable.Contains(LevelSelectModelVo.Instance.getCurrentLevelId());
        StartStrips();
    }

    private (string, MethodDelgate)[] Handlers() =>
    [
        (BattleUiEvents.PVE_UPDATE_GOLD_COUNT, UpdateGoldNumber),
        (UnitsEvents.PVE_UPDATE_GOODS_COUNT, UpdateGoodsNumber),
        (UnitsEvents.PVE_UPDATE_BOSS_COUNT, UpdateBossNumber),
        (UnitsEvents.SHOW_LEVEL_TASK_UI, ShowLevelTaskUI),
        (BattleUiEvents.LEVEL_TASK_OVER, HideLevelTaskUI),
        (BattleUiEvents.UPDATE_TASK_MONSTER, UpdateTaskMonsters),
        (StageEvents.PVE_FOE_DIE, UpdateFalls),
        (BattleUiEvents.UPDATE_LEVEL_TASK_TIME, UpdateTaskTimes),
        (BattleUiEvents.PVE_VICTORY_EFFECT, ShowVictoryEffect),
        (BattleUiEvents.PVE_UPDATE_HEAD_BLOOD, UpdateHeadBlood),
        (WorldEvents.CC_LOADSCENEFINISH, CreateIcons),                  // behind the loading page, and once more when the fight begins
        (ActorsEvents.SHOW_LEVEL_TASK_UI_change_queue, CreateIcons),
        (BattleUiEvents.PVE_UPDATE_BUTTON_IMAGE, UpdateButtonImage),
        (BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT, OnMusicChosen),
        (BattleUiEvents.PVE_UPDATE_BUTTON_ICON, UpdateButtonIconImage),
        (StoryEvents.UpdateRightIcon, OnTipsClosed),
    ];

    private static void Count(Label counter, int number)
    {
        counter.Text = number.ToString();
        counter.Node.Parent!.Shown = number > 0;
    }

    private void ShowVictoryEffect(object? _) => m_victoryEffect.Shown = true;

    private void UpdateGoldNumber(object? amount)
    {
        curGoldCount += Convert.ToSingle(amount);
        SetLabel();
    }

    private void UpdateGoodsNumber(object? amount)
    {
        curGoodsCount += Convert.ToInt32(amount);
        SetLabel();
    }

    private void UpdateBossNumber(object? amount)
    {
        curBossCount += Convert.ToInt32(amount);
        SetLabel();
    }

    private void ShowLevelTaskUI(object? task)
    {
        m_curTaskNode = task as TaskDBNode;
        ShowTask(0);
    }

    private void HideLevelTaskUI(object? _)
    {
        if (PVEObjectsManager.Instance.leftLevelTasks.Count == 0) ShowLevelTaskUI(null);
    }

    private void UpdateTaskMonsters(object? beaten) => ShowTask(beaten == null ? null : Convert.ToInt32(beaten));

    // The task's time is counted from its own start, not from the fight's.
    private void UpdateTaskTimes(object? elapsed) =>
        ShowTask(elapsed == null ? null : Convert.ToInt32(Convert.ToSingle(elapsed) - (m_curTaskNode?.TimePoint ?? 0)));

    private void UpdateFalls(object? _)
    {
        if (m_curTaskNode == null) ShowTask(null);
    }

    // Without a running task, a level that is won by beating a number of foes shows how many have fallen.
    private void ShowTask(int? done)
    {
        m_levelTaskTf.text = m_curTaskNode != null && done is { } count ? GetTaskStr(m_curTaskNode, count)
            : PVEObjectsManager.FallsToWin is > 0 and var all
                ? string.Format(this.GetText(FallsText), PVEObjectsManager.Instance.totalKillMonster, all)
            : "";
        m_levelTaskTf.Node.Shown = m_levelTaskTf.text != "";
    }
}
