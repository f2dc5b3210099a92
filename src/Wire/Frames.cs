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

    public const int HeadLength = 12;

    /// <summary>A longer frame is taken for garbage and ends the connection.</summary>
    public const int MaxLength = 16 << 20;

    public static BaseMsg Heartbeat()
    {
        var frame = new BaseMsg { msgCls = ControlClass, msgId = HeartbeatId };
        frame.generateMsg();
        return frame;
    }
}
