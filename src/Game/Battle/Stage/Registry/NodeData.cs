namespace Lantern.Game.Battle.Stage;

/// <summary>The base of a level unit's data: the node of the level template that it was made from.</summary>
public class NodeData
{
    public LevelNode? levelNode;
}

/// <summary>The rows of one gear.</summary>
public class GearData : NodeData
{
    public GearDBNode? basic_Gear;
    public GearAttributeNode? attribute_Gear;

    public GearAttributeNode? GetAttribute() => attribute_Gear;
}
