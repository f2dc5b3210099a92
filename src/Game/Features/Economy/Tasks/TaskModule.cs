namespace Lantern.Game.Features.Economy;

/// <summary>Hands the task messages to the store, and opens the task screen.</summary>
public class TaskModule : EconomyModule
{
    private static TaskManager Store => TaskManager.Instance;

    public override void addEvents()
    {
        OpenAndClose(UIConfig.TaskView, Ev.ADD_TASK_VIEW, Ev.REMOVE_TASK_VIEW);
        OnReply(Ev.TASK_SC_LOAD_MAIN_TASK, texts => Store.Load(TaskType.Main, texts));
        OnReply(Ev.TASK_SC_LOAD_DAILY_TASK, texts => Store.Load(TaskType.Everyday, texts));
        OnReply(Ev.TASK_SC_ADD_TASK, Store.TASK_SC_ADD_TASK);
        OnReply(Ev.TASK_SC_TARGET_STATE_CHANGE, Store.TASK_SC_TARGET_STATE_CHANGE);
        OnReply(Ev.TASK_SC_STATUS_CHANGE, Store.TASK_SC_STATUS_CHANGE);
        OnReply(Ev.TASK_SC_FINISH_TASK_RET, Store.TASK_SC_FINISH_TASK_RET);
    }

    public override void revert() => Store.Revert();
}
