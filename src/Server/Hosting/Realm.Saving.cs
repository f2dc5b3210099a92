namespace Lantern.Server;

// What players are told about the save. While the disk is full, the last request waits to be saved, and all later ones wait behind it.
public sealed partial class Realm
{
    private const int DaySeconds = 86400, MostWaiting = 10_000;

    private readonly Queue<Action> _waiting = [];
    private readonly HashSet<Session> _toldToWait = [];
    private readonly long _began;
    private Unsaved? _unsaved;

    private enum SaveState { Saved, Waits, FromCopy, Anew }

    /// <summary>Tells a client that the save was damaged lately, and what took its place.</summary>
    internal void TellRepair(Session session)
    {
        if (Store.Repair is not { } repair || Now - _began > DaySeconds) return;
        var (state, copyOf) = repair.CopyOf is { } made ? (SaveState.FromCopy, $"{made:yyyy-MM-dd HH:mm}") : (SaveState.Anew, "");
        Tell(session, state, copyOf, Path.GetFileName(repair.Aside) ?? "");
    }

    private void Postpone(Unsaved unsaved)
    {
        Log.Warn($"the disk is full: {unsaved.What} of {unsaved.Session} waits to be saved");
        _unsaved = unsaved;
        TellToWait(unsaved.Session);
    }

    // True while earlier requests wait for the disk. This one is then handled after them.
    private bool MustWait(Session session, Action request)
    {
        if (SaveWaiting()) return false;
        if (_waiting.Count < MostWaiting) _waiting.Enqueue(request);
        else session.Connection.Close();
        TellToWait(session);
        return true;
    }

    // True when nothing waits any more.
    private bool SaveWaiting()
    {
        if (_unsaved is not { } first) return true;
        try
        {
            Store.Save(first.Statements);
            _unsaved = null;
            first.Work.Deliver();
        }
        catch (NoRoomException)
        {
            foreach (var session in _toldToWait) session.Connection.NoteRequest();
            return false;
        }
        catch (Exception error)
        {
            _unsaved = null;
            Fail(first.Session, first.What, error);
        }
        foreach (var session in _toldToWait) Tell(session, SaveState.Saved);
        _toldToWait.Clear();
        while (_unsaved == null && _waiting.TryDequeue(out var next)) next();
        return _unsaved == null;
    }

    private void TellToWait(Session session)
    {
        if (_toldToWait.Add(session)) Tell(session, SaveState.Waits);
    }

    // Sent at once, even if the request under way fails.
    private void Tell(Session session, SaveState state, params object[] more) =>
        session.Deliver(Encode("SC_SaveState", [(int)state, .. more]));

    private sealed record Unsaved(Session Session, string What, Work Work, IReadOnlyList<Statement> Statements);
}
