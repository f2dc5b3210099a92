using System.Buffers.Binary;

namespace Lantern.Wire;

/// <summary>Cuts the byte stream of one connection into frames.</summary>
/// <param name="maxLength">The longest frame this side takes.</param>
public sealed class FrameCutter(int maxLength = Frames.MaxLength)
{
    private byte[] _pending = new byte[4096];
    private int _start;
    private int _end;

    public void Add(ReadOnlySpan<byte> received)
    {
        if (_end + received.Length > _pending.Length)
        {
            var kept = _pending.AsSpan(_start, _end - _start);
            var needed = kept.Length + received.Length;
            if (needed > _pending.Length) _pending = new byte[Math.Max(needed, _pending.Length * 2)];
            kept.CopyTo(_pending);
            (_start, _end) = (0, kept.Length);
        }
        received.CopyTo(_pending.AsSpan(_end));
        _end += received.Length;
    }

    /// <summary>The next complete frame, or null while its bytes are still on the way.</summary>
    /// <exception cref="FrameException">The length is impossible: no later frame can be found, so the connection must end.</exception>
    public BaseMsg? Next()
    {
        var waiting = _pending.AsSpan(_start, _end - _start);
        if (waiting.Length < Frames.HeadLength) return null;
        var length = BinaryPrimitives.ReadInt32LittleEndian(waiting);
        if (length < Frames.HeadLength || length > maxLength) throw new FrameException($"impossible frame length {length}");
        if (waiting.Length < length) return null;
        _start += length;
        return BaseMsg.Parse(waiting[..length]);
    }
}
