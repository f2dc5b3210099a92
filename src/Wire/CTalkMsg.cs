namespace Lantern.Wire;

/// <summary>Continues a talk on a new connection: names it, and says in the header's context how many of its frames were heard.</summary>
public sealed class CTalkMsg : BaseMsg
{
    public CTalkMsg(int talk, int heard)
    {
        (msgCls, msgId, context, Talk) = (Frames.ControlClass, Frames.TalkId, heard, talk);
        generateMsg();
    }

    /// <summary>Reads a received frame.</summary>
    public CTalkMsg(BaseMsg msg) : base(msg) => Talk = readInt();

    public int Talk { get; }
    public int Heard => context;

    public override void generateMsg()
    {
        base.generateMsg();
        writeInt(Talk);
        writeMsgLen();
    }
}
