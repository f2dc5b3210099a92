using System.Text;

namespace Lantern.Wire;

/// <summary>Tells the client where its scene server listens; the header's context is the verify code.</summary>
public sealed class GatewayInfoMsg : BaseMsg
{
    private const int AddressLength = 16;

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
        }
        ipAddr = address.ToString();
        port = readInt();
    }

    public string ipAddr { get; } = "";
    public int port { get; }

    public override void generateMsg()
    {
        base.generateMsg();
        writeMultiByte(ipAddr.PadRight(AddressLength, '\0')[..AddressLength]);
        writeInt(port);
        writeMsgLen();
    }
}
