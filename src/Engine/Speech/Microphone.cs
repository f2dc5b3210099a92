using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>
/// The machine's microphone while it is open. On a stage without devices it hears what <see cref="Hears"/> says, frame by frame.
/// </summary>
public sealed unsafe class Microphone : IDisposable
{
    internal const int Rate = Spectrum.Rate;

    private const int RoomNoise = 12;           // no room is perfectly silent

    // How long opening may take. A sound server that hangs would never answer, but a wireless headset may take two seconds.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private static int _streams;
    private static bool _isThere;

    private readonly State _state = Stage.Current.Service<State>();
    private SDL_AudioStream* _stream;
    private readonly Random _room = new(1);
    private readonly double _openedAt = Now.Real;
    private double _likeness;
    private int _read;

    private Microphone(SDL_AudioStream* stream)
    {
        _stream = stream;
        _state.Open = this;
    }

    public static bool IsOpen => Stage.Current.Service<State>().Open != null;

    /// <summary>Whether one is open, so that sound must stay on. Only to be read while <see cref="SoundDevice.Switch"/> is held.</summary>
    internal static bool IsInUse => _streams > 0;

    /// <summary>Whether there is one; it may still refuse to open.</summary>
    public static bool Exists => Stage.Current.Silent ? Stage.Current.Service<State>().Exists : _isThere;

    /// <summary>Gives a stage without devices a microphone, which hears the given speech as soon as it is opened, or nothing.</summary>
    /// <param name="hearsTheRoom">False for a microphone that gives pure silence between words, as many do.</param>
    public static void Hears(Clip? speech, bool hearsTheRoom = true)
    {
        speech?.DecodeNow();
        var state = Stage.Current.Service<State>();
        (state.Exists, state.Speech, state.Noise) = (true, speech, hearsTheRoom ? RoomNoise : 0);
    }

    public void Dispose()
    {
        if (_state.Open == this) _state.Open = null;
        if (_stream == null) return;
        var stream = (nint)_stream;
        Task.Run(() => Close(stream));
        _stream = null;
    }

    /// <summary>Finds out whether there is one. Only to be called while <see cref="SoundDevice.Switch"/> is held.</summary>
    internal static void Look()
    {
        using var microphones = SDL_GetAudioRecordingDevices();
        _isThere = microphones is { Count: > 0 };
    }

    /// <summary>Null, and a line in the log, if there is none or the system does not allow it.</summary>
    internal static Microphone? Open()
    {
        if (Stage.Current.Silent) return Exists ? new Microphone(null) : null;
        var opening = Task.Run(OpenStream);
        if (opening.Wait(Patience)) return opening.Result == 0 ? null : new Microphone((SDL_AudioStream*)opening.Result);
        Log.Write(Log.Warning, "The microphone did not open in time; the player types instead");
        opening.ContinueWith(late => Close(late.Result));
        return null;
    }

    /// <summary>What was heard since the last call: 16,000 samples a second, one channel.</summary>
    internal short[] Read()
    {
        if (_stream == null) return Simulate();
        var samples = new short[Math.Max(0, SDL_GetAudioStreamAvailable(_stream)) / sizeof(short)];
        fixed (short* buffer = samples)
        {
            var bytes = samples.Length == 0 ? 0 : SDL_GetAudioStreamData(_stream, (nint)buffer, samples.Length * sizeof(short));
            return Mix(samples.AsSpan(0, Math.Max(0, bytes) / sizeof(short)), ref _likeness);
        }
    }

    /// <summary>Makes one channel of two. Many microphones invert one of them, so that their plain sum would be silent.</summary>
    /// <param name="likeness">How alike the two channels have been so far; below 0 if one is inverted.</param>
    internal static short[] Mix(ReadOnlySpan<short> samples, ref double likeness)
    {
        for (var i = 0; i < samples.Length; i += 2) likeness += samples[i] * samples[i + 1];
        var (mixed, sign) = (new short[samples.Length / 2], likeness < 0 ? -1 : 1);
        for (var i = 0; i < mixed.Length; i++) mixed[i] = (short)((samples[2 * i] + sign * samples[2 * i + 1]) / 2);
        return mixed;
    }

    private static nint OpenStream()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = 2, freq = Rate };
        lock (SoundDevice.Switch)
        {
            var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_RECORDING, &format, null, 0);
            if (stream != null && SDL_ResumeAudioStreamDevice(stream))
            {
                _streams++;
                return (nint)stream;
            }
            Log.Write(Log.Warning, $"No microphone; the player types instead ({SDL_GetError()})");
            if (stream != null) SDL_DestroyAudioStream(stream);
            return 0;
        }
    }

    private static void Close(nint stream)
    {
        if (stream == 0) return;
        lock (SoundDevice.Switch)
        {
            SDL_DestroyAudioStream((SDL_AudioStream*)stream);
            _streams--;
        }
    }

    private short[] Simulate()
    {
        var (from, clip) = (_read, _state.Speech);
        _read = (int)((Now.Real - _openedAt) * Rate);
        var samples = new short[_read - from];
        for (var i = 0; i < samples.Length; i++)
        {
            var spoken = clip == null ? 0 : Sound(clip, from + i);
            samples[i] = (short)Math.Clamp(spoken + _room.Next(-_state.Noise, _state.Noise + 1), short.MinValue, short.MaxValue);
        }
        return samples;
    }

    // The mean of all that a clip plays during one of our samples.
    private static int Sound(Clip clip, int at)
    {
        var (first, last) = ((long)at * clip.Rate / Rate * clip.Channels, (long)(at + 1) * clip.Rate / Rate * clip.Channels);
        if (last > clip.Samples.Length) return 0;
        var sum = 0;
        foreach (var sample in clip.Samples[(int)first..(int)last]) sum += sample;
        return sum / (int)Math.Max(1, last - first);
    }

    private sealed class State
    {
        public Microphone? Open { get; set; }
        public bool Exists { get; set; }
        public Clip? Speech { get; set; }
        public int Noise { get; set; }
    }
}
