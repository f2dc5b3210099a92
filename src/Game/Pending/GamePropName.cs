namespace Lantern.Game.Pending;

public static partial class GamePropName { public static string GetAttrName(AttrType type) => ""; }
