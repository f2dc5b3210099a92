/*
 * Connects the server's task replies to TaskManager, which stores them and tells the listeners. It
 * also registers the task screen with its open and close events, and a badge that is lit while
 * either list holds a claimable task.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>Hands the task messages to the store, and opens the task screen.</summary>
public class TaskModule : ModuleBase
{
    private static TaskManager Store => TaskManager.Instance;

    public override void addEvents()
    {
        Badge(RedPointType.TaskEntry, _ => Store.IsHaveGetRewards(TaskType.Main) || Store.IsHaveGetRewards(TaskType.Everyday));
        Screen(UIConfig.TaskView, EconomyEvents.ADD_TASK_VIEW, EconomyEvents.REMOVE_TASK_VIEW);
        // Both load replies have the same layout and do not name their list, so the type is fixed
        // here by the message that brought them.
        OnReply(EconomyEvents.TASK_SC_LOAD_MAIN_TASK, texts => Store.Load(TaskType.Main, texts));
        OnReply(EconomyEvents.TASK_SC_LOAD_DAILY_TASK, texts => Store.Load(TaskType.Everyday, texts));
        OnReply(EconomyEvents.TASK_SC_ADD_TASK, Store.TASK_SC_ADD_TASK);
        OnReply(EconomyEvents.TASK_SC_TARGET_STATE_CHANGE, Store.TASK_SC_TARGET_STATE_CHANGE);
        OnReply(EconomyEvents.TASK_SC_STATUS_CHANGE, Store.TASK_SC_STATUS_CHANGE);
        OnReply(EconomyEvents.TASK_SC_FINISH_TASK_RET, Store.TASK_SC_FINISH_TASK_RET);
    }
}
