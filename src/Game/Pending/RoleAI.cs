namespace Lantern.Game.Pending;

public partial class RoleAI : Component;
