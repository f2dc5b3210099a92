using System.Buffers.Binary;
using NVorbis;

namespace Lantern.Engine;

/// <summary>
/// A recorded sound, Ogg or WAV. Its length is known at once; its samples are decoded beside the game, far ahead of the playing.
/// </summary>
public sealed class Clip
{
    private const int LongestSeconds = 20 * 60;

    private byte[]? _undecoded;
    private volatile int _ready;

    private Clip(string name, int channels, int rate, long frames)
    {
        if (channels is < 1 or > 2 || rate is < 1000 or > 384_000 || frames < 1 || frames > (long)rate * LongestSeconds)
            throw new InvalidDataException($"{channels} channels, {rate} samples a second and {frames} frames cannot be played");
        (Name, Channels, Rate, Frames) = (name, channels, rate, (int)frames);
    }

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    internal int Channels { get; }
    internal int Rate { get; }
    internal int Frames { get; }
    internal short[] Samples { get; private set; } = [];

    /// <summary>How many frames of <see cref="Samples"/> are decoded.</summary>
    internal int Ready => _ready;

    /// <summary>None and a log line when the bytes are no sound.</summary>
    public static Clip? From(byte[] file, string name = "")
    {
        try
        {
            return file.AsSpan().StartsWith("OggS"u8) ? FromOgg(file, name) : FromWav(file, name);
        }
        catch (Exception error) when (error is InvalidDataException or ArgumentException or IndexOutOfRangeException)
        {
            Log.Write(Log.Error, $"Sound \"{name}\" is unreadable: {error.Message}");
            return null;
        }
    }

    /// <summary>Starts the decoding, once.</summary>
    internal void Decode()
    {
        if (_undecoded != null) Task.Run(DecodeNow);
    }

    // The first packet names channels and rate, and the last page counts the frames: no decoder is needed for either.
    private static Clip FromOgg(byte[] file, string name)
    {
        var head = file.AsSpan(27 + file[26]);
        if (!head.StartsWith("\u0001vorbis"u8)) throw new InvalidDataException("it holds no Vorbis sound");
        var frames = BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS\0"u8) + 6));
        return new Clip(name, head[11], BinaryPrimitives.ReadInt32LittleEndian(head[12..]), frames) { _undecoded = file };
    }

    private static Clip FromWav(byte[] file, string name)
    {
        if (!file.AsSpan().StartsWith("RIFF"u8)) throw new InvalidDataException("it is neither Ogg nor WAV");
        var format = Chunk(file, "fmt "u8);
        var data = Chunk(file, "data"u8);
        if (format[0] != 1 || format[14] != 16 || format[2] == 0) throw new InvalidDataException("only WAV of 16 bits is read");
        var clip = new Clip(name, format[2], BinaryPrimitives.ReadInt32LittleEndian(format[4..]), data.Length / 2 / format[2]);
        clip.Samples = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, short>(data).ToArray();
        clip._ready = clip.Frames;
        return clip;
    }

    private static ReadOnlySpan<byte> Chunk(byte[] file, ReadOnlySpan<byte> kind)
    {
        for (ReadOnlySpan<byte> rest = file.AsSpan(12); ;)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(rest[4..]);
            var body = rest.Slice(8, length);
            if (rest.StartsWith(kind)) return body;
            rest = rest[(8 + length + length % 2)..];
        }
    }

    internal void DecodeNow()
    {
        if (Interlocked.Exchange(ref _undecoded, null) is not { } file) return;
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            var samples = Samples = new short[Frames * Channels];
            var piece = new float[4096];
            for (var done = 0; reader.ReadSamples(piece, 0, Math.Min(piece.Length, samples.Length - done)) is > 0 and var count;)
            {
                for (var i = 0; i < count; i++) samples[done++] = (short)(piece[i] * short.MaxValue);
                _ready = done / Channels;
            }
        }
        catch (Exception error)                     // a damaged stream fails in many ways inside the decoder; what is missing stays silent
        {
            Log.Write(Log.Error, $"Sound \"{Name}\" is damaged: {error.Message}");
        }
    }
}
