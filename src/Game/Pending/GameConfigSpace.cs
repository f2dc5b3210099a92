namespace Lantern.Game.Pending;

public partial class GameConfigSpace { public static bool Static_IsLogError => false; public static bool Static_cheakNeedView(string name, float time) => false; public static void Static_clearView(string name) { } }
