using System.Globalization;

namespace Lantern.Server;

/// <summary>The notice board and the strip that runs across the screens. Their table may be changed while the server runs.</summary>
public sealed class Notices : Feature
{
    private const string Push = "Backstage_SC_Notice";
    private const int Strip = 1, Board = 4, SecondsBetweenLooks = 5, LongestDelay = 300;

    private readonly string _file;
    private List<Notice> _notices = [];
    private DateTime _readAs;
    private double _lookAt;

    public Notices(Realm realm) : base(realm)
    {
        _file = Path.Combine(realm.Options.ContentFolder, "scripts", "tables", "notices.lua");
        OnGateway("CD_GetNotice", TellBoard);
    }

    private List<Notice> All
    {
        get
        {
            if (Realm.Moment < _lookAt) return _notices;
            _lookAt = Realm.Moment + SecondsBetweenLooks;
            if (File.GetLastWriteTimeUtc(_file) is var written && written != _readAs) Read(written);
            return _notices;
        }
    }

    public override void OnHeartbeat(Player player)
    {
        var (today, now, seen) = (Realm.StartOf(Realm.Today), Realm.Now, player.Memory<Clock>());

        // After a long sleep of the machine, a notice of hours ago would only confuse.
        var since = Math.Max(seen.At ?? now, now - LongestDelay);
        foreach (var notice in All.Where(notice => notice.Minute >= 0))
            if (today + 60 * notice.Minute is var due && due > since && due <= now) Run(player, notice.Text);
        seen.At = now;
    }

    /// <summary>Runs a text across everybody's screen.</summary>
    internal void Announce(string text)
    {
        foreach (var player in Realm.Lobby.Players) Run(player, text);
    }

    /// <summary>Somebody has won a level for the first time, or has told everybody of a parcel.</summary>
    internal void Celebrate(string won, string name)
    {
        foreach (var notice in All.Where(notice => notice.Won == won)) Announce(notice.Text.Replace("{0}", name));
    }

    private static void Run(Player player, string text) => player.Send(Push, Strip, "", text, "", 1, 0);

    private void TellBoard(Request request)
    {
        Realm.TellRepair(request.Session);
        var board = All.FindAll(notice => notice.Tab != "");
        foreach (var (place, notice) in board.Index())
            request.Reply(Push, Board, notice.Title, notice.Text, notice.Tab, board.Count, place);

        // Told that there are no notices, the client need not wait, and shows the one that comes with the game.
        if (board.Count == 0) request.Reply(Push, Board, "", "", "", 0, 0);
    }

    // After a mistake in the file, the notices stay as they were.
    private void Read(DateTime written)
    {
        _readAs = written;
        try
        {
            using var lua = new LuaState();
            var rows = (IDictionary<object, object?>)lua.Run(File.ReadAllText(_file), "notices")[0]!;
            _notices = [.. rows.OrderBy(row => Convert.ToDouble(row.Key, CultureInfo.InvariantCulture))
                .Select(row => Notice.Of((IDictionary<object, object?>)row.Value!))];
        }
        catch (Exception error) when (error is LuaException or IOException or UnauthorizedAccessException or InvalidCastException
            or FormatException or NullReferenceException or ArgumentOutOfRangeException)
        {
            Realm.Log.Warn($"the notices stay as they were: {error.Message}");
        }
    }

    /// <param name="Minute">Of the day; -1 for none.</param>
    private sealed record Notice(string Tab, string Title, string Text, int Minute, string Won)
    {
        public static Notice Of(IDictionary<object, object?> row)
        {
            var at = Column("at");
            return new(Column("tab"), Column("title"), Column("text"),
                at == "" ? -1 : (int)TimeSpan.Parse(at, CultureInfo.InvariantCulture).TotalMinutes,
                Column("won"));

            string Column(string name) => row.TryGetValue(name, out var value) ? $"{value}" : "";
        }
    }

    private sealed class Clock
    {
        public long? At { get; set; }
    }
}
