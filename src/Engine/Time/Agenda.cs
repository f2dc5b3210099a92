/*
 * Keeps calls with a due time and runs them from RunDue, once or repeatedly, until they are over
 * or their owner is no longer present.
 */
namespace Lantern.Engine;

/// <summary>The delayed calls of a stage, in game time.</summary>
internal sealed class Agenda(Stage stage)
{
    private readonly List<Entry> _entries = [];

    public void Add(Component? owner, Action call, float seconds, float every) =>
        _entries.Add(new Entry(owner, call, every) { Due = stage.Clocks.Game + seconds });

    public void Cancel(Component owner, Action? call)
    {
        // Entries are only marked, since a call may cancel while RunDue walks the list.
        foreach (var entry in _entries)
            if (entry.Owner == owner && (call == null || entry.Call == call)) entry.Over = true;
    }

    public void RunDue()
    {
        var now = stage.Clocks.Game;
        // The count is fixed beforehand: calls added meanwhile wait for the next run.
        for (int i = 0, count = _entries.Count; i < count; i++)
        {
            var entry = _entries[i];
            entry.Over |= entry.Owner is { Present: false };
            if (entry.Over || entry.Due > now + Clocks.Slack) continue;
            // Set before the call, so that a cancel inside it lasts.
            entry.Over = entry.Every <= 0;
            // Missed turns are not made up: due at 1, every 0.5, now 3 gives 3, not 1.5.
            entry.Due = Math.Max(entry.Due + entry.Every, now);
            if (entry.Owner != null) entry.Owner.Guard(entry.Call);
            else stage.Guard(entry.Call);
        }
        _entries.RemoveAll(static entry => entry.Over);
    }

    private sealed record Entry(Component? Owner, Action Call, float Every)
    {
        public double Due { get; set; }
        public bool Over { get; set; }
    }
}
