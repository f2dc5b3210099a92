namespace Lantern.Game.Debug;

// Tasks with which a behaviour tree controls a robot of the load test.

/// <summary>Replays a recording, and awaits the answers that another file names.</summary>
public sealed class PressueRobotAction : TreeTask
{
    public string eventJsonName = "", waitEventName = "";

    private PressueRobot? robot;
    private List<string>? eventList, waitEventList;

    public override void OnWake()
    {
        robot = Node.Get<PressueRobot>();
        eventList = eventJsonName == "" ? null : ServerPressueText.ReadFile(eventJsonName);
        waitEventList = waitEventName == "" ? null : ServerPressueText.ReadFile(waitEventName);
    }

    public override void OnStart()
    {
        if (robot == null) return;
        if (eventList != null) ServerPressueText.dispathMethod(robot, eventList);
        foreach (var reply in waitEventList?.Where(reply => reply != ServerPressueText.m_NoWaitEvent) ?? []) robot.waitEvent(reply);
    }
}

/// <summary>Sends one request without values, and awaits its answer.</summary>
public sealed class PressueRobotOneAction : TreeTask
{
    public string eventName = "", waitName = "";

    public override void OnStart()
    {
        if (Node.Get<PressueRobot>() is not { } robot) return;
        if (waitName != "") robot.waitEvent(waitName);
        if (eventName != "") robot.Send(eventName);
    }
}

/// <summary>Runs until the robot awaits nothing more.</summary>
public sealed class PressueRobotWaitReceiveEvent : TreeWait
{
    public override Status OnTick() => Node.Get<PressueRobot>() is { isWait: true } ? Status.Running : Status.Success;
}

/// <summary>The robot has its role.</summary>
public sealed class IsCreatePressueRobot : TreeCheck
{
    public override Status OnTick() => When(Node.Get<PressueRobot>() is { roleID: not 0 });
}
