namespace Lantern.Engine;

/// <summary>
/// Sounds that are loaded ahead and must begin at once: the drums. Ids of sounds and streams start at 1; 0 means failure.
/// </summary>
public sealed class SoundPool
{
    private readonly Dictionary<int, Clip> _sounds = [];
    private readonly List<(int Id, Voice Voice)> _streams = [];
    private readonly int _most;
    private int _lastId;

    private SoundPool(int streams) => _most = Math.Max(1, streams);

    /// <summary>Its sounds pause and stop with this group.</summary>
    public SoundGroup? Group { get; set; }

    /// <summary>The stage's pool for so many sounds at once; one more ends the oldest.</summary>
    public static SoundPool Of(int streams)
    {
        var pools = Stage.Current.Service<Dictionary<int, SoundPool>>();
        return pools.TryGetValue(streams, out var pool) ? pool : pools[streams] = new SoundPool(streams);
    }

    public int Load(string path)
    {
        if (Content.Clip(path) is not { } clip) return 0;
        _sounds[++_lastId] = clip;
        return _lastId;
    }

    /// <summary>Answers the stream. <paramref name="loop"/> counts the repeats; -1 is for ever.</summary>
    /// <param name="clock">Begins when this speaker's clip comes to <paramref name="place"/>, on the very sample.</param>
    public int Play(int sound, float left, float right, int loop, float rate, Speaker? clock = null, float place = 0)
    {
        if (!_sounds.TryGetValue(sound, out var clip)) return 0;
        _streams.RemoveAll(static stream => stream.Voice.Over);
        if (_streams.Count >= _most) _streams[0].Voice.Over = true;
        var voice = new Voice(clip)
        {
            Volume = new Vector2(left, right), Repeats = Math.Max(loop, Voice.Forever), Pitch = rate, Group = Group
        };
        _streams.Add((++_lastId, voice));
        Mixer.Current.Play(voice, clock?.Voice, place);
        return _lastId;
    }

    public void Set(int stream, float volume, float rate)
    {
        if (Find(stream) is { } voice) (voice.Volume, voice.Pitch) = (new Vector2(volume), rate);
    }

    public void Stop(int stream) => Find(stream)?.Over = true;

    private Voice? Find(int stream) => _streams.Find(other => other.Id == stream).Voice;
}
