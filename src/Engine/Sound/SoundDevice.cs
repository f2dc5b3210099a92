using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>The machine's sound output. It asks the mixer for samples on a thread of its own.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const int FrameBytes = 2 * sizeof(float);

    // A quarter of it ran dry 17 times a second and more on an idle machine's sound server, half of it once.
    private const int DeviceFrames = 1024;

    private readonly Mixer _mixer;
    private readonly SDL_AudioStream* _stream;

    // Seconds that the device takes to come to what it is given.
    private readonly double _delay;
    private GCHandle _self;

    private SoundDevice(Mixer mixer)
    {
        (_mixer, _self) = (mixer, GCHandle.Alloc(this));
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_self));
        var frames = 0;
        if (_stream != null && SDL_GetAudioDeviceFormat(SDL_GetAudioStreamDevice(_stream), &format, &frames)) _delay = (double)frames / format.freq;
    }

    /// <summary>None and a log line on a machine without sound.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{DeviceFrames}");
        var device = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? new SoundDevice(mixer) : null;
        if (device != null && device._stream != null && SDL_ResumeAudioStreamDevice(device._stream)) return device;
        Log.Write(Log.Warning, $"No sound device; the game plays without sound. ({SDL_GetError()})");
        device?.Dispose();
        return null;
    }

    public void Dispose()
    {
        if (_stream != null && SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0) SDL_DestroyAudioStream(_stream);
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int wanted, int total)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
        var buffer = stackalloc float[2 * Mixer.BufferFrames];
        var now = Mixer.Moment + device._delay;
        for (var queued = SDL_GetAudioStreamQueued(stream) / FrameBytes; wanted > 0; wanted -= Mixer.BufferFrames * FrameBytes)
        {
            device._mixer.Mix(new Span<float>(buffer, 2 * Mixer.BufferFrames), now + (double)queued / Mixer.Rate);
            SDL_PutAudioStreamData(stream, (nint)buffer, Mixer.BufferFrames * FrameBytes);
            queued += Mixer.BufferFrames;
        }
    }
}
