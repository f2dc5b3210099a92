/*
 * Pins down the byte layout of frames and checks that they survive the way back. Frames are
 * compared as hex, with numbers in little-endian order and the total length in the first four
 * bytes. The stream tests feed FrameCutter by Add and then call Next until it gives null, as a
 * reader of a socket would have to.
 */
namespace Lantern.Wire.Tests;

public class FrameTests
{
    [Fact]
    public void FixedFramesHaveTheirExactBytes()
    {
        Assert.Equal("0C000000" + "00020100" + "00000000", Convert.ToHexString(Frames.Heartbeat().Written.Span));
        // The length 1A is 26: a header of 12 bytes and 14 bytes of fields.
        Assert.Equal("1A000000" + "00021100" + "00000000" + "05000000" + "0300" + "00000000" + "0100" + "8500",
            Generate(new CLoadEntityMsg { _entityDbI = 5, _wldId = 3 }));
        // The context 77 (4D) sits in the header's last four bytes. The address is padded with
        // zeros to 16 bytes and the port 9002 (232A) follows, which makes 12 + 16 + 4 = 32 (20).
        Assert.Equal("20000000" + "00002900" + "4D000000" + "3132372E302E302E31" + "00000000000000" + "2A230000",
            Generate(new GatewayInfoMsg("127.0.0.1", 9002, 77)));
        Assert.Equal("2F".PadRight(2 * 47, '0'), Generate(new CErrorMsg()));
    }

    [Fact]
    public void AnAddressLosesAllButDigitsAndDots()
    {
        var frame = Convert.FromHexString(Generate(new GatewayInfoMsg("ip 10.0.0.7", 81, 5)));
        var address = new GatewayInfoMsg(BaseMsg.Parse(frame));
        Assert.Equal(("10.0.0.7", 81, 5, false), (address.ipAddr, address.port, address.context, address.IsHere));

        // The longest address fills 15 of its 16 bytes, and IsHere must still come through beside
        // it.
        frame = Convert.FromHexString(Generate(new GatewayInfoMsg("255.255.255.255", 81, 5) { IsHere = true }));
        address = new GatewayInfoMsg(BaseMsg.Parse(frame));
        Assert.Equal(("255.255.255.255", 81, true), (address.ipAddr, address.port, address.IsHere));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(13)]
    [InlineData(100_000)]
    public void FramesAreFoundHoweverTheStreamIsCut(int piece)
    {
        // One byte at a time splits every number, 13 cuts at shifting places, and 100,000 delivers
        // all four frames in one piece. The long text needs many pieces, and the empty one must
        // still yield a value.
        string[] texts = ["a", new('b', 9000), "", "c"];
        var stream = texts.SelectMany(text => CRPCMsg.Encode(1, [text]).Written.ToArray());
        var cutter = new FrameCutter();
        var found = new List<object>();
        foreach (var received in stream.Chunk(piece))
        {
            cutter.Add(received);
            // One Add can complete several frames, so Next is called until nothing whole is left.
            while (cutter.Next() is { } frame)
            {
                var message = new CRPCMsg(frame);
                message.readMsg();
                found.AddRange(message.paramValue);
            }
        }
        Assert.Equal(texts.Select(text => text + "\0"), found);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(11)]
    [InlineData(-1)]
    [InlineData(Frames.MaxLength + 1)]
    public void AnImpossibleLengthEndsTheStream(int length)
    {
        var cutter = new FrameCutter();
        // Eight more bytes complete a header of 12, so the length itself is what gets refused: 11
        // is one too short to hold even the header.
        cutter.Add([.. BitConverter.GetBytes(length), .. new byte[8]]);
        Assert.Throws<FrameException>(cutter.Next);
    }

    [Fact]
    public void ASortedMapIsReadBackFromItsBytes()
    {
        var map = new SortedList<string, string> { ["b"] = "", ["a"] = "灯" };
        var bytes = ByteBase.getBytes(map);
        // The leading 0D counts the 13 bytes after it: 3 + 5 for "a" and its text, 3 + 2 for "b"
        // and the empty one. Lengths count UTF-8 bytes, so one character gives 3, and keys come
        // sorted, not as added.
        Assert.Equal("0D000000" + "010061" + "0300E781AF" + "010062" + "0000", Convert.ToHexString(bytes));
        Assert.Equal(map, ByteBase.getSortedList(bytes));
    }

    private static string Generate(BaseMsg frame)
    {
        // Written is read after generateMsg has filled the frame.
        frame.generateMsg();
        return Convert.ToHexString(frame.Written.Span);
    }
}
