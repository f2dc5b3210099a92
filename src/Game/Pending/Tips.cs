namespace Lantern.Game.Pending;

public static partial class Tips { public static void CreateTipsText(string text) { } }
