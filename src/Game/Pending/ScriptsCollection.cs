namespace Lantern.Game.Pending;

public partial class ScriptsCollection { public FoeControl? myFoeControl; public Role? myRole; }
