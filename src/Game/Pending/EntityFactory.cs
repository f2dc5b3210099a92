namespace Lantern.Game.Pending;

public partial class EntityFactory : Component;
