using System.Net;

namespace Lantern.Server;

/// <summary>
/// Limits how many files each address may send or fetch at once. Further ones wait, so that nobody takes the line and the disk from all
/// others.
/// </summary>
internal sealed class Shares(int most)
{
    private readonly Dictionary<IPAddress, Share> _taken = [];

    /// <summary>Waits for a turn, which ends when it is disposed.</summary>
    public async Task<IDisposable> Take(IPAddress address)
    {
        Share? share;
        lock (_taken)
        {
            if (!_taken.TryGetValue(address, out share)) _taken[address] = share = new Share(new SemaphoreSlim(most));
            share.Takers++;
        }
        await share.Free.WaitAsync();
        return new Turn(() =>
        {
            share.Free.Release();
            lock (_taken)
                if (--share.Takers == 0) _taken.Remove(address);
        });
    }

    private sealed record Share(SemaphoreSlim Free)
    {
        public int Takers { get; set; }
    }

    private sealed class Turn(Action end) : IDisposable
    {
        private Action? _end = end;

        public void Dispose() => Interlocked.Exchange(ref _end, null)?.Invoke();
    }
}
