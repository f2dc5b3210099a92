namespace Lantern.Wire;

/// <summary>The first frame on the scene server's connection: names the role and proves the login with the verify code.</summary>
public sealed class CLoadEntityMsg : BaseMsg
{
    public int _entityDbI;
    public short _wldId;
    public int _verifyCode;

    /// <summary>0 when the client comes back after a break.</summary>
    public short newGame = 1;

    public short mapId = 133;

    public CLoadEntityMsg() => (msgCls, msgId) = (Frames.ControlClass, Frames.LoadEntityId);

    /// <summary>Reads a received frame.</summary>
    public CLoadEntityMsg(BaseMsg msg) : base(msg)
    {
        _entityDbI = readInt();
        _wldId = readShort();
        _verifyCode = readInt();
        newGame = readShort();
        mapId = readShort();
    }

    public override int getLength() => 26;

    public override void generateMsg()
    {
        base.generateMsg();
        writeInt(_entityDbI);
        writeShort(_wldId);
        writeInt(_verifyCode);
        writeShort(newGame);
        writeShort(mapId);
        writeMsgLen();
    }
}
