namespace Lantern.Game.Pending;

public partial class KesuSound { public static KesuSound? getInstance => null; public void pauseBgMusic(int poolIdx) { } public void resumeBgMusic(int poolIdx) { } }
