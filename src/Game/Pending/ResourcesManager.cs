namespace Lantern.Game.Pending;

public static partial class ResourcesManager { public static Node? Load(string id) => Content.Make(id); public static Node? Load2(string group, string id) => Load(id); public static Node? Load3(string id, bool flushAdd) => Load(id); public static void Remove(params string[] ids) { } }
