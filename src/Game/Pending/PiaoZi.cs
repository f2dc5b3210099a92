namespace Lantern.Game.Pending;

public partial class PiaoZi { public static void CreatePiaoZiDelay(int value, Node over, PiaoZiType type, float delay) { } }
