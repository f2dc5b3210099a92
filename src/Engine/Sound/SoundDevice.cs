using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

/// <summary>The machine's sound output. It asks the mixer for samples on a thread of its own.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const int FrameBytes = 2 * sizeof(float);

    private readonly SDL_AudioStream* _stream;
    private GCHandle _mixer;

    private SoundDevice(Mixer mixer)
    {
        _mixer = GCHandle.Alloc(mixer);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_mixer));
    }

    /// <summary>None and a log line on a machine without sound.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{Mixer.BufferFrames}");
        var device = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) ? new SoundDevice(mixer) : null;
        if (device != null && device._stream != null && SDL_ResumeAudioStreamDevice(device._stream)) return device;
        Log.Write(Log.Warning, $"No sound device; the game plays without sound. ({SDL_GetError()})");
        device?.Dispose();
        return null;
    }

    public void Dispose()
    {
        if (_stream != null && SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0) SDL_DestroyAudioStream(_stream);
        _mixer.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint mixer, SDL_AudioStream* stream, int wanted, int total)
    {
        var source = (Mixer)GCHandle.FromIntPtr(mixer).Target!;
        var buffer = stackalloc float[2 * Mixer.BufferFrames];
        var now = Mixer.Moment;
        for (var queued = SDL_GetAudioStreamQueued(stream) / FrameBytes; wanted > 0; wanted -= Mixer.BufferFrames * FrameBytes)
        {
            source.Mix(new Span<float>(buffer, 2 * Mixer.BufferFrames), now + (double)queued / Mixer.Rate);
            SDL_PutAudioStreamData(stream, (nint)buffer, Mixer.BufferFrames * FrameBytes);
            queued += Mixer.BufferFrames;
        }
    }
}
