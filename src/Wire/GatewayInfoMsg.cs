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

    /// <summary>
    /// The scene server listens where the client is already. Behind a router the server cannot know the address by which it was reached.
    /// </summary>
    public static GatewayInfoMsg Here(int verifyCode) => new("0.0.0.0", 0, verifyCode);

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
    public bool IsHere => port == 0;

    public override void generateMsg()
    {
        base.generateMsg();
        writeMultiByte(ipAddr.PadRight(AddressLength, '\0')[..AddressLength]);
        writeInt(port);
        writeMsgLen();
    }
}
