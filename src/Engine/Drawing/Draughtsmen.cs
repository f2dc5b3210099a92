using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>
/// Threads that draw pictures in the background. They give way to the threads of the game and the display: a new page may have hundreds of
/// pictures, and a frame that has to wait for a core comes too late.
/// </summary>
internal sealed partial class Draughtsmen : TaskScheduler
{
    private const int ThisThread = 0, Politeness = 10;

    // A stack, so that the newest is drawn first: a loading page must not wait for all pictures of the city that it covers.
    private readonly BlockingCollection<Task> _due = new(new ConcurrentStack<Task>());

    public Draughtsmen(int count)
    {
        MaximumConcurrencyLevel = count;
        for (var i = 0; i < count; i++)
            new Thread(Draw) { IsBackground = true, Name = "Draughtsman", Priority = ThreadPriority.BelowNormal }.Start();
    }

    public override int MaximumConcurrencyLevel { get; }

    protected override void QueueTask(Task task) => _due.Add(task);
    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => false;
    protected override IEnumerable<Task> GetScheduledTasks() => _due;

    private void Draw()
    {
        // On Linux .NET ignores Priority; there a thread's niceness counts.
        if (OperatingSystem.IsLinux()) _ = SetNiceness(0, ThisThread, Politeness);
        foreach (var task in _due.GetConsumingEnumerable()) TryExecuteTask(task);
    }

    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetNiceness(int kind, int who, int niceness);
}
