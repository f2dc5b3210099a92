namespace Lantern.Game.Pending;

public partial class LevelNode { public NodeType nodeType; }
