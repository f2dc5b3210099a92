namespace Lantern.Wire;

/// <summary>A frame of zeros, sent on purpose to see how a server takes nonsense.</summary>
public sealed class CErrorMsg : BaseMsg
{
    private const int Length = 47;

    public override void generateMsg()
    {
        groupMsgToSend(new byte[Length], Length);
        writeMsgLen();
    }
}
