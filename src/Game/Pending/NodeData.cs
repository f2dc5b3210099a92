namespace Lantern.Game.Pending;

public partial class NodeData { public LevelNode? levelNode; }
