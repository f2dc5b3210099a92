namespace Lantern.Game.Pending;

public partial class RoleManager : Singleton<RoleManager> { public long getEntityID() => -1; public int GetMyId32() => -1; public int GetAttrValue(string name) => 0; public int GetLevel() => 1; public string GetMyId() => ""; public string GetName() => ""; public Entity? getHeroEntity() => null; public static void Request(string name, params object[] arguments) { } }
