namespace Lantern.Game.Pending;

public static partial class ResourcesManager { public static Node? Load(string id) => null; }
