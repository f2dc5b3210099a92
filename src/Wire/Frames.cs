namespace Lantern.Wire;

/// <summary>The classes and ids of the frames that client and server exchange.</summary>
public static class Frames
{
    public const byte SystemClass = 0;
    public const byte RpcClass = 1;
    public const byte ControlClass = 2;

    public const short PropertiesId = 40;
    public const short AddressId = 41;
    public const short HeartbeatId = 1;
    public const short LoadEntityId = 17;
    public const short TalkId = 18;
    public const short FarewellId = 19;

    public const int HeadLength = 12;

    /// <summary>A longer frame is taken for garbage and ends the connection.</summary>
    public const int MaxLength = 16 << 20;

    /// <param name="heard">How many frames of the <see cref="Talk"/> the sender has heard; the other side may forget them.</param>
    public static BaseMsg Heartbeat(int heard = 0) => Control(HeartbeatId, heard);

    /// <summary>The client leaves for good, so nobody has to wait for its return.</summary>
    public static BaseMsg Farewell() => Control(FarewellId, 0);

    private static BaseMsg Control(short id, int heard)
    {
        var frame = new BaseMsg { msgCls = ControlClass, msgId = id, context = heard };
        frame.generateMsg();
        return frame;
    }
}
