using System.Diagnostics;
using System.Runtime.InteropServices;
using Lantern.Engine;

namespace Lantern.Bench;

/// <summary>
/// Listens to what a sound server plays, and tells when each mark was heard, on the machine's stopwatch. There are two marks, which lie
/// above all music: one for a beat, one for a pressed key.
/// </summary>
internal sealed class Ear : IDisposable
{
    public const int Rate = Mixer.Rate;

    // Both marks last a millisecond and have whole waves in it, so that neither is taken for the other.
    private const int MarkFrames = Rate / 1000, ShortestGap = Rate / 1000;
    private const double Loud = 2, Window = 1;

    private readonly Process _recorder;
    private readonly Thread _listener;
    private readonly Mark _beat = new(21), _press = new(18);
    private readonly Lock _gate = new();
    private readonly List<(double From, double To)> _gaps = [];
    private long _heard, _silent;
    private double _earliest = double.PositiveInfinity, _before = double.PositiveInfinity, _windowEnds;

    public Ear()
    {
        _recorder = Process.Start(new ProcessStartInfo("parec",
            ["--raw", "--format=float32le", $"--rate={Rate}", "--channels=2", "--latency-msec=22", "-d",
                SoundServer.Device + ".monitor"]) { RedirectStandardOutput = true })!;
        _listener = new Thread(Listen) { IsBackground = true, Priority = ThreadPriority.AboveNormal, Name = "Ear" };
        _listener.Start();
    }

    /// <summary>
    /// Silences of a millisecond and more since the first beat. In a fight there is never quite silence, so each is a fault.
    /// </summary>
    public List<(double From, double To)> Gaps
    {
        get
        {
            lock (_gate) return _beat.Heard is [var first, ..] ? _gaps.FindAll(gap => gap.From > first) : [];
        }
    }

    /// <summary>A beat has been heard within the last second.</summary>
    public bool IsHearing => Beats is [.., var last] && last > Mixer.Moment - 1;

    public List<double> Beats => MomentsOf(_beat);
    public List<double> Presses => MomentsOf(_press);

    /// <summary>A loop of one beat, half a second long, with its mark "lead" seconds after its start.</summary>
    public static Clip BeatClip(double lead) => ClipOf("beat mark", Rate / 2, 21, (int)Math.Round(lead * Rate));

    public static Clip PressClip() => ClipOf("press mark", Rate / 100, 18, 0);

    public void Dispose()
    {
        _recorder.Kill();
        _recorder.Dispose();
        _listener.Join();
    }

    private static Clip ClipOf(string name, int frames, int wavesInMark, int at)
    {
        const short hum = 8;
        var samples = new short[frames];
        Array.Fill(samples, hum);
        for (var i = 0; i < MarkFrames; i++)
            samples[at + i] += (short)(8000 * Math.Sin(2 * Math.PI * wavesInMark * (i + 0.5) / MarkFrames));
        var body = MemoryMarshal.AsBytes<short>(samples);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + body.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Rate);
        writer.Write(Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(body.Length);
        writer.Write(body);
        return Clip.From(file.ToArray(), name)!;
    }

    private List<double> MomentsOf(Mark mark)
    {
        lock (_gate) return [.. mark.Heard];
    }

    private void Listen()
    {
        var (stream, buffer, kept) = (_recorder.StandardOutput.BaseStream, new byte[1 << 16], 0);
        while (stream.Read(buffer, kept, buffer.Length - kept) is > 0 and var read)
        {
            var whole = (kept + read) / 8 * 8;
            lock (_gate)
            {
                Note(Mixer.Moment);
                foreach (var frame in MemoryMarshal.Cast<byte, (float Left, float Right)>(buffer.AsSpan(0, whole))) Hear(frame.Left);
            }
            kept = kept + read - whole;
            Array.Copy(buffer, whole, buffer, 0, kept);
        }
    }

    // The server hands out a piece of sound when its first frame is due, or later. So the earliest
    // pieces of the last seconds tell the time.
    private void Note(double now)
    {
        if (now > _windowEnds) (_before, _earliest, _windowEnds) = (_earliest, double.PositiveInfinity, now + Window);
        _earliest = Math.Min(_earliest, now - (double)_heard / Rate);
    }

    private double MomentOf(long frame) => Math.Min(_before, _earliest) + (double)frame / Rate;

    private void Hear(float sample)
    {
        if (sample != 0)
        {
            if (_silent >= ShortestGap) _gaps.Add((MomentOf(_heard - _silent), MomentOf(_heard)));
            _silent = 0;
        }
        else _silent++;
        if (_beat.Ends(sample, _heard) is { } beat) _beat.Heard.Add(MomentOf(beat));
        if (_press.Ends(sample, _heard) is { } press) _press.Heard.Add(MomentOf(press));
        _heard++;
    }

    /// <summary>Finds one tone of a millisecond, to the sample.</summary>
    private sealed class Mark(int waves)
    {
        private readonly float[] _last = new float[MarkFrames];
        private readonly (double X, double Y) _turn =
            (Math.Cos(2 * Math.PI * waves / MarkFrames), Math.Sin(2 * Math.PI * waves / MarkFrames));
        private double _x, _y, _loudest;
        private long _place, _latest = -Rate;

        public List<double> Heard { get; } = [];

        /// <summary>Answers the first frame of the tone when it is over.</summary>
        public long? Ends(float sample, long place)
        {
            ref var oldest = ref _last[place % MarkFrames];
            var x = _x + sample - oldest;
            (_x, _y) = (x * _turn.X - _y * _turn.Y, x * _turn.Y + _y * _turn.X);
            oldest = sample;
            var loudness = _x * _x + _y * _y;
            if (loudness > Math.Max(_loudest, Loud * Loud)) (_loudest, _place) = (loudness, place);
            if (loudness > Loud * Loud || _loudest == 0) return null;
            _loudest = 0;
            if (_place < _latest + Rate / 100) return null;
            _latest = _place;
            return _place - MarkFrames + 1;
        }
    }
}
