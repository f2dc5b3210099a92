namespace Lantern.Server;

/// <summary>
/// Runs what connections ask of the game, one thing at a time and in the order in which they ask. Those that wait hold no thread, since the
/// machine needs its threads for the sockets of all others.
/// </summary>
internal sealed class Turns
{
    private readonly Queue<(Action Action, TaskCompletionSource Done)> _waiting = [];
    private bool _isBusy;

    /// <summary>Does it at once when nobody else has a turn.</summary>
    public Task Take(Action action)
    {
        lock (_waiting)
        {
            if (_isBusy)
            {
                var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
                _waiting.Enqueue((action, done));
                return done.Task;
            }
            _isBusy = true;
        }
        try
        {
            action();
        }
        finally
        {
            // Not on this thread, which has to go on reading its own connection.
            if (HasMore()) ThreadPool.UnsafeQueueUserWorkItem(turns => turns.Go(), this, preferLocal: false);
        }
        return Task.CompletedTask;
    }

    private void Go()
    {
        do
        {
            (Action Action, TaskCompletionSource Done) next;
            lock (_waiting) next = _waiting.Dequeue();
            try
            {
                next.Action();
                next.Done.SetResult();
            }
            catch (Exception error)
            {
                next.Done.SetException(error);
            }
        }
        while (HasMore());
    }

    private bool HasMore()
    {
        lock (_waiting) return _isBusy = _waiting.Count > 0;
    }
}
