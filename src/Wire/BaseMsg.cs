using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Lantern.Wire;

/// <summary>One frame: a 12-byte header and a body, with a little-endian writer and reader.</summary>
public class BaseMsg
{
    private const int FirstBufferSize = 2048;
    private const int GrowthReserve = 256;

    protected byte[]? _bytes;
    protected int _startIndex;
    protected int _currentLen;

    // Made at the first write: most frames are only read.
    private byte[] _bytesTosend = [];

    public BaseMsg()
    {
    }

    /// <summary>Takes over the header fields and the body of <paramref name="msg"/>.</summary>
    public BaseMsg(BaseMsg msg) => CopyFrom(msg);

    public int msglen { get; private set; }
    public byte msgFlag { get; set; }
    public byte msgCls { get; set; }
    public short msgId { get; set; }
    public int context { get; protected internal set; }

    /// <summary>The received body; null when the frame is only a header.</summary>
    public byte[]? bytes => _bytes;

    /// <summary>The bytes written so far: after <see cref="generateMsg"/>, the whole frame.</summary>
    public ReadOnlyMemory<byte> Written => _bytesTosend.AsMemory(0, _currentLen);

    public static int getHeadLength() => Frames.HeadLength;

    public virtual int getLength() => Frames.HeadLength;

    public virtual void reset()
    {
        (msglen, msgFlag, msgCls, msgId, context) = (0, 0, 0, 0, 0);
        _bytes = null;
        _startIndex = 0;
        _currentLen = 0;
    }

    public virtual void release()
    {
        _bytes = null;
        _bytesTosend = [];
        _currentLen = 0;
    }

    public virtual string printMsgHex() =>
        msglen < 1 || msglen > _bytesTosend.Length ? "" : string.Concat(_bytesTosend.Take(msglen).Select(b => b.ToString("x")));

    /// <summary>Writes the header. Subclasses append their body and call <see cref="writeMsgLen"/> again.</summary>
    public virtual void generateMsg()
    {
        writeInt(msglen);
        writeByte(msgFlag);
        writeByte(msgCls);
        writeShort(msgId);
        writeInt(context);
        writeMsgLen();
    }

    /// <summary>Decodes the header at the start of <paramref name="msg"/>, and takes the body when it is all there.</summary>
    public virtual void readMsg(byte[]? msg, int currentLen) => ReadFrame(msg.AsSpan(0, currentLen));

    internal void ReadFrame(ReadOnlySpan<byte> frame)
    {
        if (frame.Length < Frames.HeadLength)
            throw new FrameException($"readMsg currentLen={frame.Length} getHeadLength()={Frames.HeadLength}");
        msglen = BinaryPrimitives.ReadInt32LittleEndian(frame);
        msgFlag = frame[4];
        msgCls = frame[5];
        msgId = BinaryPrimitives.ReadInt16LittleEndian(frame[6..]);
        context = BinaryPrimitives.ReadInt32LittleEndian(frame[8..]);
        if (msglen > Frames.HeadLength && msglen <= frame.Length) _bytes = frame[Frames.HeadLength..msglen].ToArray();
    }

    /// <summary>The frame that the other side reads when these bytes arrive.</summary>
    public static BaseMsg Parse(ReadOnlySpan<byte> frame)
    {
        var msg = new BaseMsg();
        msg.ReadFrame(frame);
        return msg;
    }

    protected void CopyFrom(BaseMsg msg)
    {
        (msglen, msgFlag, msgCls, msgId, context) = (msg.msglen, msg.msgFlag, msg.msgCls, msg.msgId, msg.context);
        _bytes = msg._bytes;
    }

    public byte[] getBytesToSend() => _bytesTosend;

    public int getSendLength() => _currentLen;

    public void writeMsgLen()
    {
        BinaryPrimitives.WriteInt32LittleEndian(_bytesTosend, _currentLen);
        msglen = _currentLen;
    }

    public void resetMsgLen(int addMsgLen)
    {
        var needed = _currentLen + addMsgLen;
        if (_bytesTosend.Length >= needed) return;
        Array.Resize(ref _bytesTosend, Math.Max(Math.Max(FirstBufferSize, _bytesTosend.Length * 2), needed + GrowthReserve));
    }

    public void groupMsgToSend(byte[] addMsg, int len) => addMsg.AsSpan(0, len).CopyTo(Append(len));

    public void writeByte(byte value) => Append(1)[0] = value;
    public void writeByte(bool value) => writeBoolean(value);
    public void writeBoolean(bool value) => writeByte(value ? (byte)1 : (byte)0);
    public void writeShort(int value) => BinaryPrimitives.WriteInt16LittleEndian(Append(2), checked((short)value));
    public void writeInt(int value) => BinaryPrimitives.WriteInt32LittleEndian(Append(4), value);
    public void writeInt64(long value) => BinaryPrimitives.WriteInt64LittleEndian(Append(8), value);
    public void writeFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Append(4), value);
    public void writeDouble(double value) => BinaryPrimitives.WriteDoubleLittleEndian(Append(8), value);

    public void writeShort(object value) => writeShort(Convert.ToInt16(value, CultureInfo.InvariantCulture));
    public void writeInt(object value) => writeInt(Convert.ToInt32(value, CultureInfo.InvariantCulture));
    public void writeDouble(object value) => writeDouble(Convert.ToDouble(value, CultureInfo.InvariantCulture));

    /// <summary>Writes the text without a terminator; true when it brought its own.</summary>
    public bool writeMultiByte(string text)
    {
        Encoding.UTF8.GetBytes(text, Append(Encoding.UTF8.GetByteCount(text)));
        return text.EndsWith('\0');
    }

    /// <summary>Writes the text so that it ends with a 0 byte.</summary>
    public void WriteText(string text)
    {
        if (!writeMultiByte(text)) writeByte(0);
    }

    /// <summary>How many bytes of the body are left once <paramref name="len"/> more are read; negative when they are not there.</summary>
    public int available(int len) => (_bytes?.Length ?? 0) - len - _startIndex;

    public int readByte() => available(1) >= 0
        ? _bytes![_startIndex++]
        : throw new FrameException(
            $"Error:::::::::::::::baseMsg.readByte _bytes.Length={_bytes?.Length ?? 0} _startIndex={_startIndex} msg.len={msglen}");

    public uint readUnsignedByte() => Take(1, nameof(readUnsignedByte))[0];
    public short readShort() => BinaryPrimitives.ReadInt16LittleEndian(Take(2, nameof(readShort)));
    public int readInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4, nameof(readInt)));
    public uint readUnsignedInt() => BinaryPrimitives.ReadUInt32LittleEndian(Take(4, nameof(readUnsignedInt)));
    public long readInt64() => BinaryPrimitives.ReadInt64LittleEndian(Take(8, nameof(readInt64)));
    public float readFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(4, nameof(readFloat)));
    public double readDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8, nameof(readDouble)));

    /// <summary>Reads <paramref name="len"/> bytes as UTF-8, whatever encoding is named.</summary>
    public string readMultiByte(int len, string encode = "utf-8") => len >= 0 && available(len) >= 0
        ? Encoding.UTF8.GetString(Take(len, nameof(readMultiByte)))
        : throw new FrameException($"readMultiByte _startIndex={_startIndex} _bytes.Length={_bytes?.Length ?? 0} len={len}");

    protected ReadOnlySpan<byte> Take(int count, string reader)
    {
        if (available(count) < 0) throw new FrameException($"{reader} _startIndex={_startIndex} _bytes.Length={_bytes?.Length ?? 0}");
        _startIndex += count;
        return _bytes.AsSpan(_startIndex - count, count);
    }

    private Span<byte> Append(int count)
    {
        resetMsgLen(count);
        _currentLen += count;
        return _bytesTosend.AsSpan(_currentLen - count, count);
    }
}
