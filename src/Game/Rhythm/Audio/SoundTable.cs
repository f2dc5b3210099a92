namespace Lantern.Game.Rhythm;

/// <summary>Numbered sounds, loaded ahead into a pool, so that a tap never waits for a file.</summary>
public sealed class SoundTable
{
    private readonly SoundPool _pool;
    private readonly int[] _ids;

    public SoundTable(int streams, IEnumerable<string> names)
    {
        _pool = SoundPool.Of(streams);
        _ids = [.. names.Select(_pool.Load)];
    }

    /// <summary>Answers the stream; 0 for a number that the table lacks, or at volume 0.</summary>
    public int Play(int index, float volume, float rate = 1, int loop = 0) =>
        index < 0 || index >= _ids.Length || volume <= 0 ? 0 : _pool.Play(_ids[index], volume, volume, loop, rate);

    public void Stop(int stream) => _pool.Stop(stream);
    public void Pause() => _pool.Pause();
    public void Resume() => _pool.Resume();
}
