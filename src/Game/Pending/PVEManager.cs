namespace Lantern.Game.Pending;

public partial class PVEManager : Component;
