namespace Lantern.Game.Features.Economy;

/// <summary>The lists of tasks.</summary>
public enum TaskType { Main = 1, Everyday, Guild }

/// <summary>A task is in progress, waits to be claimed, or is claimed.</summary>
public enum TaskStatusType { Active = 1, Done, Finished }

/// <summary>One task of the player's.</summary>
public class TaskVO(int id, TaskType type)
{
    public readonly int taskID = id;
    public readonly TaskType taskType = type;
    public readonly TaskDBNode? taskDBNode = ConfigManager.Instance.GetTaskDBNode(id);
    public TaskStatusType status;

    /// <summary>The counters "target1", "target2" and so on.</summary>
    public Dictionary<object, object>? targetState;

    public int GetTargetProgressValue(int index) => Reply.IntOf(targetState?.GetValueOrDefault($"target{index + 1}"));

    public void UpdateTaskState(Dictionary<object, object>? infos) =>
        targetState = infos?.GetValueOrDefault("targetState") as Dictionary<object, object> ?? targetState;
}
