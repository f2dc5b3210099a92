namespace Lantern.Game.Pending;

public partial class LockFunction : Singleton<LockFunction> { public bool IsLock(int id, bool tips, bool isPlaySound) => false; }
