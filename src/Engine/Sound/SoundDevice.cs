using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>
/// The machine's sound output. It asks the mixer for samples on a thread of its own. If it does not, because it hangs, is unplugged or has
/// never been there, the stage's frames take the samples unheard: the music is the clock, and must go on. Another thread opens and closes
/// the device, since that may wait for a sound server.
/// </summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const int FrameBytes = 2 * sizeof(float);
    private const double LongestSilence = 0.2;
    private const int MillisecondsBetweenLooks = 1000, LongestWait = 600_000;
    private const int FirstInLine = -20;

    private readonly Mixer _mixer;
    private readonly Thread _keeper;
    private readonly AutoResetEvent _call = new(false);
    private GCHandle _self;
    private SDL_AudioStream* _stream;
    private string? _driver, _name;
    private int _openFrames, _least, _namesakes, _wait = MillisecondsBetweenLooks;
    private double _owed;
    private volatile int _frames;
    private volatile bool _standsIn, _isMissed, _ended;
    private bool _hangs;

    /// <param name="frames">The size of its buffer, which delays all sound.</param>
    public SoundDevice(Mixer mixer, int frames)
    {
        (_mixer, _self, _frames) = (mixer, GCHandle.Alloc(this), Pace.Fitting(frames));
        _keeper = new Thread(Keep) { IsBackground = true, Name = "Sound" };
        _keeper.Start();
    }

    /// <summary>Held while the machine's sound is switched on or off.</summary>
    public static Lock Switch { get; } = new();

    public bool IsThere => !_isMissed;

    public SoundPace Pace { get; } = new();

    /// <summary>Has a frame take the samples that no device asks for.</summary>
    public void StandIn(double now)
    {
        lock (_mixer.Gate)
        {
            if (double.IsNegativeInfinity(Pace.Latest)) Pace.Take(now, 0);
            if (now > Pace.Latest + LongestSilence) _standsIn = true;
            if (!_standsIn) return;
            var owed = Math.Min(now - Pace.Latest, Clocks.LongestStep) * Mixer.Rate + _owed;
            if (owed < 1) return;
            _owed = owed % 1;
            Take(null, (int)owed, now);
        }
    }

    /// <summary>If the device needs another buffer, gives it that one, with a short silence. Answers the buffer's frames.</summary>
    public int Refit()
    {
        lock (_mixer.Gate)
        {
            // Windows uses buffers of its own size, whatever it is asked for.
            var frames = _standsIn || _frames != _openFrames || _driver == "wasapi" ? _frames : Pace.Fitting(_frames);
            if (frames > _frames) _least = frames;          // a size that has crackled once is not tried again
            _frames = Math.Max(frames, _least);
        }
        _call.Set();
        return _frames;
    }

    public void Dispose()
    {
        _ended = true;
        _call.Set();
        // A sound server that hangs must not keep the game from ending.
        if (_keeper.Join(MillisecondsBetweenLooks)) _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wanted, int total)
    {
        var (device, now) = ((SoundDevice)GCHandle.FromIntPtr(self).Target!, Mixer.Moment);
        lock (device._mixer.Gate)
        {
            device._standsIn = false;
            if (wanted > 0) device.Take(stream, (wanted + FrameBytes - 1) / FrameBytes, now);
        }
    }

    private void Take(SDL_AudioStream* stream, int frames, double now)
    {
        var buffer = stackalloc float[2 * Mixer.BufferFrames];
        for (var heardAt = Pace.Take(now, frames); frames > 0;
            frames -= Mixer.BufferFrames, heardAt += (double)Mixer.BufferFrames / Mixer.Rate)
        {
            var piece = Math.Min(frames, Mixer.BufferFrames);
            _mixer.Mix(new Span<float>(buffer, 2 * piece), heardAt);
            if (stream != null) SDL_PutAudioStreamData(stream, (nint)buffer, piece * FrameBytes);
        }
    }

    private void Keep()
    {
        for (; !_ended; _call.WaitOne(_wait))
        {
            TellOfHanging();
            lock (Switch)
            {
                Look();
                Microphone.Look();
            }
        }
        lock (Switch) Close();
    }

    private void TellOfHanging()
    {
        if (_stream == null || _isMissed || _hangs == _standsIn) return;
        _hangs = _standsIn;
        if (_hangs) Log.Write(Log.Warning, "The sound device hangs; the game goes on without sound.");
        else Log.Write(Log.Plain, "The sound device plays again.");
    }

    private void Look()
    {
        if (_stream != null)
        {
            // With PulseAudio, a device that hangs goes on when the server does, and if the server ends, the device is gone from the list.
            // With ALSA or PipeWire it may hang for ever, so it is opened again.
            if (CountNamesakes() < _namesakes || (_hangs && _driver is "alsa" or "pipewire")) Miss("The sound device is gone");
            else if (!_isMissed && _frames == _openFrames)
            {
                Follow();
                return;
            }
        }
        if (Microphone.IsInUse) return;
        Close();
        if (_isMissed && OperatingSystem.IsLinux()) SwitchOff();
        if (Open()) (_isMissed, _wait) = (false, MillisecondsBetweenLooks);
        else Miss($"No sound device ({SDL_GetError()})");
    }

    // A device whose server has died still asks for samples. Only the list lacks it, where others of the same name may remain.
    private int CountNamesakes()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        var (name, count) = (SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(_stream)), 0);
        for (var i = 0; i < devices?.Count; i++)
            if (SDL_GetAudioDeviceName(devices[i]) == name) count++;
        return count;
    }

    private bool Open()
    {
        var frames = _frames;
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{frames}");
        // Only if sound is off: SDL counts these calls in one byte, and takes the 256th for the first.
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_self));
        if (_stream == null) return false;
        lock (_mixer.Gate)
        {
            Pace.Restart();
            _openFrames = frames;
        }
        (_driver, _name, _hangs) = (SDL_GetCurrentAudioDriver(), null, false);
        Follow();
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    private void Close()
    {
        if (_stream != null) SDL_DestroyAudioStream(_stream);
        _stream = null;
    }

    // SDL finds a restarted sound server only if sound has been switched off and on again. That might crash SDL while a window takes
    // events: so the longer there is no server, the more seldom it is tried, and else only behind loading pages.
    private void SwitchOff()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (_driver != null) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, _driver);
        _wait = Math.Min(2 * _wait, LongestWait);
    }

    // The system may have switched to another device meanwhile.
    private void Follow()
    {
        _namesakes = Math.Max(CountNamesakes(), 1);
        SDL_AudioSpec format;
        var frames = 0;
        var device = SDL_GetAudioStreamDevice(_stream);
        if (!SDL_GetAudioDeviceFormat(device, &format, &frames) || SDL_GetAudioDeviceName(device) is not { } name) return;
        // PulseAudio reports its whole buffer. Others report what they take at once, while as much again is being played.
        Pace.Delay = (double)frames / format.freq * (_driver == "pulseaudio" ? 1 : 2);
        if (name == _name) return;
        _name = name;
        Hurry();
        Log.Write(Log.Plain, $"Sound: {name} by {_driver}, {frames} frames of {format.freq} a second");
    }

    private void Miss(string what)
    {
        if (!_isMissed) Log.Write(Log.Warning, $"{what}; the game plays without sound.");
        _isMissed = true;
    }

    // On a busy Linux machine the threads that play sound must come first. SDL sees to that, but not for PipeWire; and for PulseAudio, it
    // gives the lowest priority to a thread that holds a lock which all the others need. None becomes a real-time thread: the system would
    // end the game if one worked too long at a time.
    private static void Hurry()
    {
        if (!OperatingSystem.IsLinux()) return;
        foreach (var thread in Directory.EnumerateDirectories("/proc/self/task"))
        {
            try
            {
                var name = File.ReadAllText(thread + "/comm");
                if (!name.StartsWith("Pulse", StringComparison.Ordinal)
                    && !name.StartsWith("SDLAudioP", StringComparison.Ordinal)) continue;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)   // it has just ended, or is hidden
            {
                continue;
            }
            SDL_SetLinuxThreadPriority(int.Parse(Path.GetFileName(thread)), FirstInLine);
        }
    }
}
