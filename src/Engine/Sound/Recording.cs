using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>
/// Writes down all that a stage without a device would let the player hear, as fast as its frames are played:
/// 48,000 times a second two floats, left and right.
/// </summary>
public sealed class Recording : IDisposable
{
    private readonly Mixer _mixer = Mixer.Current;
    private readonly Stream _file;
    private double _owed;

    public Recording(Stream file)
    {
        if (!Stage.Current.Silent) throw new InvalidOperationException("The device of this stage plays its sound.");
        (_file, _mixer.Recording) = (file, this);
    }

    /// <summary>Which sounds are recorded; null for all.</summary>
    public Func<Clip, bool>? Hears { get; init; }

    /// <summary>Seconds written so far.</summary>
    public double Length => (double)_file.Length / (2 * sizeof(float)) / Mixer.Rate;

    public void Dispose() => _mixer.Recording = null;

    internal void Write(float seconds)
    {
        _owed += (double)seconds * Mixer.Rate;
        Span<float> buffer = stackalloc float[2 * Mixer.BufferFrames];
        for (var frames = 0; _owed >= 1; _owed -= frames)
        {
            frames = (int)Math.Min(_owed, Mixer.BufferFrames);
            var part = buffer[..(2 * frames)];
            _mixer.Mix(part, 0);
            _file.Write(MemoryMarshal.AsBytes(part));
        }
    }
}
