using System.Diagnostics;

namespace Lantern.Engine;

/// <summary>Sums all voices of a stage for the sound device. Without a device the frames move the voices.</summary>
internal sealed class Mixer : IDisposable
{
    public const int Rate = 48_000, BufferFrames = 256;

    private const float Ceiling = 0.89f, RecoveryPerFrame = 4f / Rate;

    private const float SecondsToForget = 30;

    private const string FramesKey = "soundFrames";

    private readonly Stage _stage = Stage.Current;
    private readonly List<Voice> _voices = [], _awaited = [];
    private readonly Queue<(Clip Clip, float Since)> _resting = [];
    private readonly SoundDevice? _device;
    private float _limit = 1;

    public Mixer() => _device = _stage.Silent ? null : new SoundDevice(this, Prefs.Int(FramesKey, SoundPace.UsualFrames));

    /// <summary>False on a machine without a sound device.</summary>
    public bool IsHeard => _device is not { IsThere: false };

    public SoundPace? Pace => _device?.Pace;

    public float Delay => (float)(_device?.Pace.Delay ?? 0);

    public static Mixer Current => Stage.Current.Service<Mixer>();

    /// <summary>Seconds on the machine's stopwatch.</summary>
    public static double Moment => (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;

    /// <summary>The voices that sound, or will. Only to be used while <see cref="Gate"/> is held.</summary>
    public List<Voice> Voices => _voices;

    /// <summary>Held while voices are mixed or moved.</summary>
    public Lock Gate { get; } = new();

    public Calls<Clip> Started { get; } = new();

    /// <summary>Records what a stage without a device plays.</summary>
    public Recording? Recording
    {
        get;
        set
        {
            field = value;
            foreach (var voice in _voices) voice.Clip.DecodeNow();
        }
    }

    /// <summary>For music that has been decoded, or is over: its memory is freed unless it is played again soon.</summary>
    public void Rest(Clip clip)
    {
        if (!clip.IsShort) _resting.Enqueue((clip, Now.Real));
    }

    /// <summary>Begins a voice now, or on the very sample at which another one comes to a place, in seconds of its clip.</summary>
    public void Play(Voice voice, Voice? clock = null, double place = 0)
    {
        if (_device != null) voice.Clip.Decode();
        else if (Recording != null) voice.Clip.DecodeNow();
        lock (Gate)
        {
            if (clock != null) voice.Seek(-clock.Until(place) * voice.Pitch);
            _voices.Add(voice);
        }
        if (voice.Mixed < 0) _awaited.Add(voice);
        else Started.Tell(voice.Clip);
    }

    /// <summary>Gives every voice its one position for the frame that begins at a moment of the stopwatch.</summary>
    public void BeginFrame(float seconds, double moment)
    {
        Recording?.Write(seconds);
        _device?.StandIn(moment);
        var anybodyMixes = _device != null || Recording != null;
        lock (Gate)
        {
            foreach (var voice in _voices)
            {
                if (voice.Paused) continue;
                if (_device != null)
                {
                    voice.Clock.Tick(moment, voice.Pitch, voice.Mixed);
                    continue;
                }
                if (Recording == null) voice.Skip(seconds);
                voice.Clock.Reset(voice.Mixed);
            }
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (_voices[i] is not { Over: true } voice || (anybodyMixes && !voice.IsSilent)) continue;
                _voices.RemoveAt(i);
                Rest(voice.Clip);
            }
            while (_resting.TryPeek(out var oldest) && Now.Real > oldest.Since + SecondsToForget)
            {
                _resting.Dequeue();
                ForgetUnlessPlayed(oldest.Clip);
            }
        }
        for (var i = _awaited.Count - 1; i >= 0; i--)
        {
            var voice = _awaited[i];
            if (voice.Mixed < 0 && !voice.Over) continue;
            _awaited.RemoveAt(i);
            if (voice.Mixed >= 0) Started.Tell(voice.Clip);
        }
    }

    /// <summary>Fills a buffer, left and right in turn, that will be heard from a moment of the stopwatch on.</summary>
    public void Mix(Span<float> buffer, double heardAt)
    {
        buffer.Clear();
        lock (Gate)
        {
            foreach (var voice in _voices)
            {
                if (voice.IsSilent) continue;
                if (!voice.Paused) voice.Clock.Mark(voice.Mixed, heardAt);
                try
                {
                    if (Recording?.Hears?.Invoke(voice.Clip) == false) voice.Skip((double)buffer.Length / 2 / Rate);
                    else voice.AddTo(buffer);
                }
                catch (Exception error)             // on the device's thread it would end the program
                {
                    voice.Over = true;
                    Report(voice, error);
                }
            }
        }
        Limit(buffer);
    }

    /// <summary>Gives the device the buffer that this machine needs, now and at the next start, with a short silence.</summary>
    public void Refit()
    {
        if (_device != null) Prefs.Set(FramesKey, _device.Refit());
    }

    public void Dispose()
    {
        Refit();
        _device?.Dispose();
    }

    private void ForgetUnlessPlayed(Clip clip)
    {
        if (clip.Expected) Rest(clip);
        else if (!_voices.Exists(voice => voice.Clip == clip)) clip.Forget();
    }

    private void Report(Voice voice, Exception error) => _stage.Post(() => _stage.Report($"Sound \"{voice.Clip.Name}\"", error));

    // Music, beat, drums and calls together exceed full scale: lower them at once, and come back within a quarter of a second.
    private void Limit(Span<float> buffer)
    {
        for (var i = 0; i < buffer.Length; i += 2)
        {
            var peak = Math.Max(Math.Abs(buffer[i]), Math.Abs(buffer[i + 1]));
            _limit = Math.Min(_limit + (1 - _limit) * RecoveryPerFrame, Ceiling / Math.Max(peak, Ceiling));
            buffer[i] *= _limit;
            buffer[i + 1] *= _limit;
        }
    }
}

public sealed partial class Stage
{
    partial void AdvanceSound(float seconds) => Service<Mixer>().BeginFrame(seconds, Mixer.Moment);
}
