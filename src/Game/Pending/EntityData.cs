namespace Lantern.Game.Pending;

public static partial class EntityData { public static void creat() { } }
