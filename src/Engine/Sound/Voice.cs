namespace Lantern.Engine;

/// <summary>One sound being played. The game sets its controls; the mixer, under its lock, moves it.</summary>
internal sealed class Voice(Clip clip)
{
    public const int Forever = -1;

    private const float Strongest = 8;
    private const double Rounding = 0.001;

    private Vector2 _gain = new(-1);

    // The part of its volume that it still has while it dies away.
    private float _share;

    public Clip Clip => clip;

    // One sample that is no number would stay in the mixer's limiter and silence all sound for good.
    public Vector2 Volume { get; set => field = new Vector2(Sane(value.X), Sane(value.Y)); } = Vector2.One;

    /// <summary>Multiplied with that of its group.</summary>
    public float Pitch { get => Group == null ? field : Sane(field * Group.WholePitch); set => field = Sane(value); } = 1;

    public SoundGroup? Group { get; init; }

    /// <summary>How often it starts again after its end.</summary>
    public int Repeats { get; set; }

    /// <summary>Seconds in which it dies away once it is over.</summary>
    public float Fade { get; set; }

    public bool Paused
    {
        get;
        set => (field, PausedBy) = (value, null);
    }

    /// <summary>The group that has paused it, and alone will let it go on.</summary>
    public SoundGroup? PausedBy { get; set; }

    public bool Over { get; set; }

    /// <summary>Nothing of it is left to be heard, for now or for good.</summary>
    public bool IsSilent => (Over || Paused) && _share == 0;

    /// <summary>Seconds of the clip mixed so far, over all its rounds; below 0 while it waits for its start.</summary>
    public double Mixed { get; private set; }

    public BeatClock Clock { get; } = new();

    private double Length => (double)clip.Frames / clip.Rate;

    public void Seek(double seconds) => Clock.Reset(Mixed = double.IsFinite(seconds) ? seconds : 0);

    /// <summary>The place within the clip that a running position stands for.</summary>
    public double Within(double position) => position <= 0 ? 0 : Repeats == 0 ? Math.Min(position, Length) : position % Length;

    /// <summary>The seconds until it comes to a place within the clip; 0 if it has just passed it, or stands still.</summary>
    public double Until(double place)
    {
        var way = place - Within(Mixed);
        if (Repeats != 0) way -= Length * Math.Round(way / Length);
        return Over || Paused || Pitch == 0 ? 0 : Math.Max(way, 0) / Pitch;
    }

    /// <summary>Ends after the round that is playing, or goes on for ever.</summary>
    public void Loop(bool on)
    {
        if (!on && Repeats != 0 && Mixed > Length) Seek(Mixed % Length);
        Repeats = on ? Forever : 0;
    }

    /// <summary>Moves on without making samples.</summary>
    public void Skip(double seconds)
    {
        Mixed += seconds * Pitch;
        Over |= Repeats != Forever && Mixed >= Length * (Repeats + 1);
    }

    /// <summary>Adds its next samples, left and right in turn, to a buffer.</summary>
    public void AddTo(Span<float> buffer)
    {
        var frames = buffer.Length / 2;
        var ready = clip.Ready;
        var samples = clip.Samples;
        var (place, stride) = (Mixed * clip.Rate, (double)Pitch * clip.Rate / Mixer.Rate);
        var end = Repeats == Forever ? double.MaxValue : (double)clip.Frames * (Repeats + 1);

        // A change of volume is spread over the buffer; a step would click, as would a pause, or a beginning in the middle of the clip.
        if (_gain.X < 0) _gain = place > 0 ? Vector2.Zero : Volume / short.MaxValue;
        var lost = Fade > 0 && !Paused ? frames / (Fade * Mixer.Rate) : 1;
        _share = Over || Paused ? Math.Max(_share - lost, 0) : 1;
        var goal = Volume * _share / short.MaxValue;
        var ramp = (goal - _gain) / frames;
        for (var i = 0; i < frames && place < end; i++, place += stride, _gain += ramp)
        {
            if (place < -Rounding) continue;
            var frame = (int)((long)place % clip.Frames);
            var next = frame + 1 < clip.Frames ? frame + 1 : Repeats == 0 ? frame : 0;
            if (frame >= ready || next >= ready) continue;
            var sound = Vector2.Lerp(At(samples, frame), At(samples, next), (float)(place % 1));
            buffer[2 * i] += sound.X * _gain.X;
            buffer[2 * i + 1] += sound.Y * _gain.Y;
        }
        _gain = goal;
        if (!Paused) Skip((double)frames / Mixer.Rate);
    }

    private static float Sane(float control) => control > 0 ? Math.Min(control, Strongest) : 0;

    private Vector2 At(ReadOnlySpan<short> samples, int frame) =>
        clip.Channels == 1 ? new(samples[frame]) : new(samples[2 * frame], samples[2 * frame + 1]);
}
