using System.Text;

namespace Lantern.Wire;

/// <summary>Tells the client where its scene server listens; the header's context is the verify code.</summary>
public sealed class GatewayInfoMsg : BaseMsg
{
    private const int AddressLength = 16;

    // In the last place behind the address, which no address fills. A client that does not know the mark reads only digits and dots.
    private const char HereMark = '=';

    public GatewayInfoMsg(string address, int scenePort, int verifyCode)
    {
        (msgCls, msgId, context) = (Frames.SystemClass, Frames.AddressId, verifyCode);
        (ipAddr, port) = (address, scenePort);
    }

    /// <summary>Reads a received frame.</summary>
    public GatewayInfoMsg(BaseMsg msg) : base(msg)
    {
        if (bytes == null) return;
        var address = new StringBuilder();
        for (var i = 0; i < AddressLength; i++)
        {
            var letter = (char)readUnsignedByte();
            if (letter == '.' || char.IsAsciiDigit(letter)) address.Append(letter);
            IsHere |= letter == HereMark;
        }
        ipAddr = address.ToString();
        port = readInt();
    }

    public string ipAddr { get; } = "";
    public int port { get; }

    /// <summary>
    /// The scene server listens where the client is already. Behind a router the server cannot know the address by which it was reached,
    /// so the client stays at the one that it knows.
    /// </summary>
    public bool IsHere { get; init; }

    public override void generateMsg()
    {
        base.generateMsg();
        writeMultiByte(ipAddr.PadRight(AddressLength - 1, '\0')[..(AddressLength - 1)] + (IsHere ? HereMark : '\0'));
        writeInt(port);
        writeMsgLen();
    }
}
