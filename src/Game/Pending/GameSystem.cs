namespace Lantern.Game.Pending;

public partial class GameSystem : Component;
