/*
 * Checks how the values of a remote call are turned into bytes and back. Encode writes a count and
 * then the values with their type codes; readMsg and ReadRequest fill paramValue from a parsed
 * frame. Tests either send real values through both directions or build a body from hex to reach
 * input that Encode would not produce.
 */
namespace Lantern.Wire.Tests;

public class RpcTests
{
    // The frame's header, the event id, the source and the value type.
    private const int Front = 24;

    /// <summary>
    /// An int travels as a double under code 3, while a long keeps its eight bytes under 7. A text
    /// gets one closing zero, even if it brings its own. With value type 1 the list's items are
    /// bare bytes after the count, without codes.
    /// </summary>
    public static TheoryData<object, int, string> Encodings => new()
    {
        { 42, 8, "03" + "0000000000004540" },
        { 5L, 8, "07" + "0500000000000000" },
        { true, 8, "01" + "01" },
        { "abc", 8, "04" + "61626300" },
        { "abc\0", 8, "04" + "61626300" },
        { "", 8, "04" + "00" },
        { new Dictionary<object, object> { ["a"] = 1 }, 8, "05" + "0100" + "04" + "6100" + "03" + "000000000000F03F" },
        { new List<object> { (byte)1, (byte)2, (byte)3 }, 1, "05" + "0300" + "010203" },
    };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void AValueIsWrittenWithItsTypeCode(object value, int valueType, string expected) =>
        Assert.Equal("01" + expected, Convert.ToHexString(CRPCMsg.Encode(1, [value], valueType).Written.Span[Front..]));

    [Fact]
    public void NestedMapsComeBackAsEntriesAndRawTextsAsBytes()
    {
        var role = new Dictionary<object, object> { ["id"] = 7L };
        var message = Received(CRPCMsg.Encode(1002, [new Dictionary<object, object> { [1] = role }, "灯", true]));
        // Set before reading, so that readMsg also keeps the raw bytes of texts.
        message.needOldValue = true;
        message.readMsg();

        // An entry comes back flat as key code, key, value code, value; the int key 1 returns as
        // 1.0 and true as 1.
        List<object> expected = [new List<object> { 3, 1.0, 5, new List<object> { new List<object> { 4, "id\0", 7, 7L } } }];
        Assert.Equal([expected, "灯\0", 1], message.paramValue);
        Assert.Equal("灯\0"u8.ToArray(), (List<byte>)message.oldParamValue[1]);
    }

    [Fact]
    public void TheServerReadsUniformListsAndWhatFollowsThem()
    {
        var message = Received(CRPCMsg.Encode(1, [new List<object> { (byte)4, (byte)6 }, 2.5], valueType: 1));
        message.ReadRequest();
        // The 2.5 shows that the list was read to its exact end; one byte more or less would
        // garble it.
        Assert.Equal([new List<object> { 4, 6 }, 2.5], message.paramValue);
    }

    [Fact]
    public void UnknownCodesTakeNoBytesAndALastTextNeedsNoEnd()
    {
        // Two values are announced: code 02 is skipped and adds nothing, then a text runs to the
        // end of the body, so "ab" has no closing zero.
        var message = WithValues("02" + "0204" + "6162");
        message.readMsg();
        Assert.Equal(["ab"], message.paramValue);
    }

    [Fact]
    public void ShortBodiesAndEndlessNestingAreRefused()
    {
        Assert.Throws<FrameException>(() => WithValues("01" + "03" + "0000").readMsg());
        // Four bytes open one more level: count 1, a key code without bytes, and 05 for another
        // map. Reading 200,000 levels by plain recursion could overflow the stack, which ends the
        // process and cannot be caught.
        Assert.Throws<FrameException>(() => WithValues("01" + "05" + string.Concat(Enumerable.Repeat("01000005", 200_000))).readMsg());
    }

    private static CRPCMsg Received(CRPCMsg sent) => new(BaseMsg.Parse(sent.Written.Span));

    /// <summary>
    /// Puts the true length in front and leaves the rest of the front zero; five bytes of values
    /// give 24 + 5 = 29. The hex starts with the count of values.
    /// </summary>
    private static CRPCMsg WithValues(string hex) =>
        new(BaseMsg.Parse([.. BitConverter.GetBytes(Front + hex.Length / 2), .. new byte[Front - 4], .. Convert.FromHexString(hex)]));
}
