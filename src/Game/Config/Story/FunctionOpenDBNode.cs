namespace Lantern.Game.Config;

/// <summary>A step that shows a newly opened feature; its triggerInfo is the player level at which it runs.</summary>
public class FunctionOpenDBNode : GuideDBNode;
