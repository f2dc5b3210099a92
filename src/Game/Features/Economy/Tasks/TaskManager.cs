/*
 * Keeps the player's main and daily tasks in two dictionaries keyed by task id. Server replies
 * reach it through handlers that first change the store and then dispatch an event, so a listener
 * that redraws reads the new state. UPDATE_TASK_DATA goes out when tasks are loaded, added or
 * removed, and UPDATE_TASK_STATE, with the task's id, when one task's counters or status change.
 * Claims go the other way: a static method sends the request, and the task leaves its list only
 * when the server's reply names it.
 */
using Table = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Features.Economy;

/// <summary>The kinds under which analytics files a task.</summary>
public enum DCTaskType { DC_GuideLine = 1, DC_MainLine, DC_BranchLine, DC_Daily, DC_Activity, DC_Other }

/// <summary>The player's main and daily tasks.</summary>
[Lasts(One.Login)]
public class TaskManager : Singleton<TaskManager>
{
    private const int NothingToClaimText = 1036;

    private readonly OrderedDictionary<int, TaskVO> m_MainTaskVOs = [], m_DayTaskVOs = [];

    public IReadOnlyDictionary<int, TaskVO> MainTaskVOs => m_MainTaskVOs;
    public IReadOnlyDictionary<int, TaskVO> DayTaskVOs => m_DayTaskVOs;

    public static void TASK_CS_FINISH_TASK(int taskID, int taskType, int finishAllFlag)
    {
        Till.Analytics.Count(DataEyeReasonType.任务完成奖励领取, TriggerType.任务完成奖励领取次数);
        RoleManager.Request(EconomyEvents.TASK_CS_FINISH_TASK, taskID, taskType, finishAllFlag);
    }

    /// <summary>Those that can be claimed come first, and otherwise in the server's order.</summary>
    public List<TaskVO> GetTaskVOList(TaskType type) => [.. ListOf(type).Values.OrderByDescending(task => task.status)];

    /// <summary>
    /// Only Done counts, since an Active task is not fulfilled yet and a Finished one has been
    /// claimed.
    /// </summary>
    public bool IsHaveGetRewards(TaskType type)
    {
        foreach (var (_, task) in ListOf(type))
            if (task.status == TaskStatusType.Done) return true;
        return false;
    }

    /// <summary>
    /// Nothing is cleared first: a record whose id is already in the list replaces that task in its
    /// place, and others are appended.
    /// </summary>
    public void Load(TaskType type, Reply texts)
    {
        // Each text decodes to a table of groups, and each group to a table of records. OfType
        // skips values at either level that are not tables.
        var groups = Enumerable.Range(0, texts.Count).SelectMany(index => CSerialize.Decode(texts.Text(index)).Values.OfType<Table>());
        foreach (var record in groups.SelectMany(group => group.Values.OfType<Table>()))
        {
            int Field(string name) => Reply.IntOf(record.GetValueOrDefault(name));
            // Add has to run first, as it creates the task that then takes its counters from the
            // record's "targetState" entry.
            Add(Field("taskID"), type, Field("status")).UpdateTaskState(record);
        }
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_TASK_DATA);
    }

    public void TASK_SC_ADD_TASK(Reply task)
    {
        // All four fields are needed: id, type, status and the counters. Here the decoded table is
        // itself the counters, with no "targetState" entry around it, so it is assigned directly.
        if (task.Count > 3) Add(task.Int(0), (TaskType)task.Int(1), task.Int(2)).targetState = TableOf(task.Text(3));
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_TASK_DATA);
    }

    public void TASK_SC_TARGET_STATE_CHANGE(Reply change)
    {
        if (change.Count < 2) return;
        // An id in neither list changes nothing, yet the event below is still sent. A table
        // without "targetState" leaves the old counters in place.
        Find(change.Int(0))?.UpdateTaskState(TableOf(change.Text(1)));
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_TASK_STATE, change.Int(0));
    }

    public void TASK_SC_STATUS_CHANGE(Reply change)
    {
        if (change.Count < 2) return;
        Find(change.Int(0))?.status = (TaskStatusType)change.Int(1);
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_TASK_STATE, change.Int(0));
    }

    public void TASK_SC_FINISH_TASK_RET(Reply texts)
    {
        List<GoodsVO> rewards = [];
        foreach (var id in Enumerable.Range(0, texts.Count).SelectMany(index => CommonTool.GetServerTables(texts.Text(index))))
        {
            // A task that was fulfilled before it was offered comes with its predecessor. It is in neither list.
            if (!m_MainTaskVOs.Remove(id)) m_DayTaskVOs.Remove(id);
            // The rewards of all the tasks in the reply gather in one list. A task without a
            // configuration row adds none, but is still reported as finished.
            ConfigManager.Instance.GetTaskDBNode(id)?.GetGoodsVOByRewards(rewards);
            SDKDataManager.FinishTask(id, "");
        }
        // Goods with the same id become one entry, so two tasks that give 50 and 30 of one item
        // are shown as 80.
        var merged = rewards.GroupBy(goods => goods.goodsID, (id, alike) => GoodsVO.Of(id, alike.Sum(goods => goods.goodsNum))).ToList();
        if (merged.Count == 0) this.CreateTipsText(NothingToClaimText);
        else Tips.CreateTipsGoods(merged, 0.2f);
        DispatchMethod.dispatchEvent(EconomyEvents.UPDATE_TASK_DATA);
    }

    /// <summary>
    /// Returns the table under key 1, or null if it is missing or not a table. The key is a boxed
    /// int, so a 1 of another numeric type would not match.
    /// </summary>
    private static Table? TableOf(string text) => CSerialize.Decode(text).GetValueOrDefault(1) as Table;

    /// <summary>
    /// Every type but Main, Guild included, lands in the daily list.
    /// </summary>
    private OrderedDictionary<int, TaskVO> ListOf(TaskType type) => type == TaskType.Main ? m_MainTaskVOs : m_DayTaskVOs;

    private TaskVO? Find(int id) => m_MainTaskVOs.GetValueOrDefault(id) ?? m_DayTaskVOs.GetValueOrDefault(id);

    /// <summary>
    /// Assigning by key lets the same id arrive twice without an exception; the later task wins.
    /// The start is reported to the SDK on each call, so also for tasks that come with a load.
    /// </summary>
    private TaskVO Add(int id, TaskType type, int status)
    {
        SDKDataManager.StartTask(id, type == TaskType.Main ? DCTaskType.DC_MainLine : DCTaskType.DC_Daily);
        return ListOf(type)[id] = new TaskVO(id, type) { status = (TaskStatusType)status };
    }
}
