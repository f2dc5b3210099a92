namespace Lantern.Game.Rhythm;

/// <summary>
/// Numbered sounds, loaded ahead into a pool, so that a tap never waits for a file. One whose file has further versions,
/// such as "tiko_perfect_2", never sounds the same twice in a row.
/// </summary>
public sealed class SoundTable
{
    private readonly SoundPool _pool;
    private readonly int[][] _ids;
    [Lasts(One.Run, "so that the same sound is not heard twice in a row")] private readonly int[] _played;
    private readonly float _loudness;

    /// <param name="loudness">How loud its sounds play with the player's volume at its top.</param>
    public SoundTable(int streams, IEnumerable<string> names, float loudness = Volumes.Headroom)
    {
        _loudness = loudness;
        _pool = SoundPool.Of(streams);
        _pool.Group = Sounds.Fight;
        _ids = [.. names.Select(name => VersionsOf(name).Select(_pool.Load).ToArray())];
        _played = new int[_ids.Length];
    }

    /// <summary>Answers the stream; 0 for a number that the table lacks, or at volume 0.</summary>
    /// <param name="beat">Begins on this beat of the music instead of at once.</param>
    public int Play(int index, float volume, float rate = 1, int loop = 0, int? beat = null)
    {
        if (index < 0 || index >= _ids.Length || volume <= 0) return 0;
        var id = _ids[index][_played[index]++ % _ids[index].Length];
        var clock = beat == null ? null : KesuSound.getInstance?.ClockSource;
        return _pool.Play(id, volume * _loudness, volume * _loudness, loop, rate, clock, KesuSound.PlaceOf(beat ?? 0));
    }

    public void Stop(int stream) => _pool.Stop(stream);

    private static IEnumerable<string> VersionsOf(string name) =>
        Enumerable.Range(2, 2).Select(version => $"{name}_{version}").Where(Content.HasSound).Prepend(name);
}
