namespace Lantern.Game.Battle.Units;

public enum LevelNodeInfoPosition { Global, Local }

public enum LevelNodeInfoFinishTrigger { None, Set, Add }

public enum LevelNodeInfoRemoveType { None, Self, TriggerNone, TriggerMore, TriggerLess, TriggerEqual, TriggerMoreEqual, TriggerLessEqual }

/// <summary>A place where a task may later make a unit, and what follows when it does.</summary>
public class LevelNodeInfo : Component
{
    public string UUID = "0000";
    public LevelNode? levelNode;

    /// <summary>A local position counts from <see cref="basePosition"/>, the place of the owning node.</summary>
    public LevelNodeInfoPosition PositionType;

    public Vector3 Position, basePosition;
    public int Group, weight = 10;

    /// <summary>What making the unit does to the named counter.</summary>
    public LevelNodeInfoFinishTrigger FinishTrigger;

    public string FinishTriggerMsgName = "MsgName";
    public int FinishTriggerMsgValue = 1;

    /// <summary>Which places are dropped afterwards: this one, or some groups when the named counter compares with the value.</summary>
    public LevelNodeInfoRemoveType RomoveType;

    public string RemoveTriggerMsgName = "MsgName";
    public int RemoveTriggerMsgValue;
    public List<int> RemoveGroupList = [];

    protected override void OnMade()
    {
        if (levelNode != null) levelNode = Node.Get<LevelNode>();
    }
}
