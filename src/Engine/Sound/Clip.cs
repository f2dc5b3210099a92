using System.Buffers.Binary;
using System.Runtime.InteropServices;
using NVorbis;

namespace Lantern.Engine;

/// <summary>
/// A recorded sound, Ogg or WAV. Its length is known at once; its samples are decoded in the background, far ahead of the playing.
/// </summary>
public sealed unsafe class Clip
{
    private const int LongestSeconds = 20 * 60;
    private const float LongestKept = 8;

    private readonly byte[]? _file;
    private short* _samples;
    private int _begun;
    private volatile int _ready;
    private volatile bool _done;

    private Clip(string name, int channels, int rate, long frames, byte[]? file = null)
    {
        if (channels is < 1 or > 2 || rate is < 1000 or > 384_000 || frames < 1 || frames > (long)rate * LongestSeconds)
            throw new InvalidDataException($"{channels} channels, {rate} samples a second and {frames} frames cannot be played");
        (Name, Channels, Rate, Frames, _file) = (name, channels, rate, (int)frames, file);
    }

    ~Clip() => NativeMemory.Free(_samples);

    public string Name { get; }

    /// <summary>Keeps a piece of music decoded although it is not playing yet, so that it can begin in its middle.</summary>
    public bool Expected { get; set; }

    /// <summary>Seconds.</summary>
    public float Length => (float)Frames / Rate;

    internal int Channels { get; }
    internal int Rate { get; }
    internal int Frames { get; }

    /// <summary>What is decoded. It lies outside the managed heap, which would keep its megabytes until the next full collection.</summary>
    internal ReadOnlySpan<short> Samples => new(_samples, _ready * Channels);

    /// <summary>Short sounds stay in memory. Music takes a dozen megabytes, and goes when it has not been played for a while.</summary>
    internal bool IsShort => Length <= LongestKept;

    /// <summary>How many frames of <see cref="Samples"/> are decoded.</summary>
    internal int Ready => _ready;

    /// <summary>Null, and a line in the log, if the bytes are no sound.</summary>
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

    /// <summary>Starts the decoding. False if there is nothing to decode, or it has begun already.</summary>
    internal bool Decode()
    {
        if (_file == null || _begun == 1) return false;
        Task.Run(DecodeNow);
        return true;
    }

    /// <summary>Frees the samples; they are decoded again when they are needed. The mixer must not be reading them.</summary>
    internal void Forget()
    {
        if (_file == null || !_done) return;
        NativeMemory.Free(_samples);
        _samples = null;
        (_ready, _done) = (0, false);
        Volatile.Write(ref _begun, 0);
    }

    // The first packet names channels and rate, and the last page counts the frames: no decoder is needed for either.
    private static Clip FromOgg(byte[] file, string name)
    {
        var head = file.AsSpan(27 + file[26]);
        if (!head.StartsWith("\u0001vorbis"u8)) throw new InvalidDataException("it holds no Vorbis sound");
        var frames = BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS\0"u8) + 6));
        return new Clip(name, head[11], BinaryPrimitives.ReadInt32LittleEndian(head[12..]), frames, file);
    }

    private static Clip FromWav(byte[] file, string name)
    {
        if (!file.AsSpan().StartsWith("RIFF"u8)) throw new InvalidDataException("it is neither Ogg nor WAV");
        var format = Chunk(file, "fmt "u8);
        var data = Chunk(file, "data"u8);
        if (format[0] != 1 || format[14] != 16 || format[2] == 0) throw new InvalidDataException("only WAV of 16 bits is read");
        var clip = new Clip(name, format[2], BinaryPrimitives.ReadInt32LittleEndian(format[4..]), data.Length / 2 / format[2]);
        clip._samples = Room(clip.Frames * clip.Channels);
        MemoryMarshal.Cast<byte, short>(data)[..(clip.Frames * clip.Channels)]
            .CopyTo(new Span<short>(clip._samples, clip.Frames * clip.Channels));
        clip._ready = clip.Frames;
        return clip;
    }

    private static short* Room(int samples) => (short*)NativeMemory.Alloc((nuint)samples, sizeof(short));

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
        if (_file == null || Interlocked.Exchange(ref _begun, 1) == 1) return;
        try
        {
            using var reader = new VorbisReader(new MemoryStream(_file));
            var (piece, whole) = (new float[4096], Frames * Channels);
            _samples = Room(whole);
            for (var done = 0; reader.ReadSamples(piece, 0, Math.Min(piece.Length, whole - done)) is > 0 and var count;)
            {
                for (var i = 0; i < count; i++) _samples[done++] = (short)(piece[i] * short.MaxValue);
                _ready = done / Channels;
            }
        }
        catch (Exception error)                     // a damaged stream fails in many ways inside the decoder; what is missing stays silent
        {
            Log.Write(Log.Error, $"Sound \"{Name}\" is damaged: {error.Message}");
        }
        _done = true;
    }
}
