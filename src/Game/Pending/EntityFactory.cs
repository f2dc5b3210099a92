namespace Lantern.Game.Pending;

public partial class EntityFactory : Component { public static EntityFactory getInstance() => new(); public void setEntityPropTemplate(int type, Dictionary<int, Dictionary<string, object?>> properties, Dictionary<string, int> aliases) { } }
