namespace Lantern.Game.Pending;

public partial class ScriptSystem : Component;
