namespace Lantern.Game.Pending;

public partial class CPropsUpdateMsg(BaseMsg msg) : BaseMsg(msg) { public int entityCount, curEntityIndex; public override void readMsg(byte[]? msg, int currentLen) { } public List<object?> processEntity() => []; }
