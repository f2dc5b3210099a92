namespace Lantern.Game.Pending;

public static partial class ExtensionManager { public static string GetText(this object? _, int id, int index = 0, params object[] args) => ""; }
