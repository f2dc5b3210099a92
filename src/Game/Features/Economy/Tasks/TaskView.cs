/*
 * Shows one of the two task lists, with tabs to switch and a button to claim everything. Clicks on
 * the tabs and events from TaskManager both end in InitPanel, which reads the store afresh, fills
 * the rows and sets the marks. The view changes no task itself: a claim is only a request, and the
 * list changes once the reply has updated the store.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The list of the daily or of the main tasks.</summary>
public class TaskView : UIBaseView
{
    private const int FewTasks = 2;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Node m_IconMainFlag = null!, m_IconEverydayFlag = null!, m_Empty = null!, dailyNote = null!, claimAll = null!;

    /// <summary>Shown below a short list.</summary>
    [Bound] public Node m_Quiet = null!;

    public TaskType m_TaskType = TaskType.Everyday;

    private CellRows<TaskItem, TaskVO>? _rows;
    private List<TaskVO> _tasks = [];

    public TaskView() => m_UIBaseType = UIBaseType.EconomyView;

    [Op] public void OnClickMainTaskButton() => InitPanel(TaskType.Main);
    [Op] public void OnClickEverydayButton() => InitPanel(TaskType.Everyday);
    /// <summary>
    /// The flag 1 asks for all tasks at once, so id and type are passed as 0.
    /// </summary>
    [Op] public void OnClickGetAllButton() => TaskManager.TASK_CS_FINISH_TASK(0, 0, 1);
    [Op] public override void OnClose() => CloseView(EconomyEvents.REMOVE_TASK_VIEW);

    protected override void OnInit()
    {
        Listen(EconomyEvents.UPDATE_TASK_DATA, UpdateTaskInfo);
        Listen(EconomyEvents.UPDATE_TASK_STATE, _ => InitPanel(m_TaskType, stay: true));
        // The number handed to an item is its position in _tasks plus one, so the first task gets
        // 1.
        _rows = new(m_UIWrapcontent, m_UIViewContents, 1,
            row => GoodsLook.Make<TaskItem>(TaskItem.ITEM_PATH, row), (item, task) => item.SetData(task, _tasks.IndexOf(task) + 1));
        InitPanel(m_TaskType);
    }

    /// <summary>
    /// The chosen type is kept in m_TaskType, so that later refreshes redraw the same tab.
    /// Refreshes pass stay as true, while a click on a tab leaves it false.
    /// </summary>
    private void InitPanel(TaskType type, bool stay = false)
    {
        // Tasks without a configuration row are left out here, so the rows and the counts below
        // see only tasks that have one.
        InitTaskList(TaskManager.Instance.GetTaskVOList(m_TaskType = type).FindAll(task => task.taskDBNode != null), stay);
        dailyNote.Shown = type == TaskType.Everyday;
        SetFlagState();
    }

    private void UpdateTaskInfo(object? _) => InitPanel(m_TaskType, stay: true);

    private void InitTaskList(List<TaskVO> tasks, bool stay)
    {
        // Must be set before the rows are shown, because the row callback looks up each task's
        // position in _tasks.
        _tasks = tasks;
        _rows?.Show(tasks, stay);
        (m_Empty.Shown, m_Quiet.Shown) = (tasks.Count == 0, tasks.Count <= FewTasks);
    }

    /// <summary>
    /// Both lists are checked whichever tab is open, so the claim button also appears for rewards
    /// waiting in the other one.
    /// </summary>
    private void SetFlagState()
    {
        var store = TaskManager.Instance;
        (m_IconMainFlag.Shown, m_IconEverydayFlag.Shown) =
            (store.IsHaveGetRewards(TaskType.Main), store.IsHaveGetRewards(TaskType.Everyday));
        claimAll.Shown = m_IconMainFlag.Shown || m_IconEverydayFlag.Shown;
    }
}
