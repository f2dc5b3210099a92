namespace Lantern.Server;

/// <summary>What a role or a robot wrote under a level.</summary>
public sealed class Comment
{
    public int Index { get; set; }
    public int Author { get; set; }
    [Moment] public long Time { get; set; }
    public string Text { get; set; } = "";
    public string Link { get; set; } = Comments.NoLink;

    /// <summary>The size in bytes and the length in milliseconds of the film behind the link, if this server keeps it.</summary>
    public int FilmSize { get; set; }
    public int FilmLength { get; set; }

    /// <summary>A robot's comment has a row of the table "robot_comments" in place of a text.</summary>
    public int Line { get; set; }

    /// <summary>Like or dislike, by role.</summary>
    public Dictionary<int, int> Marks { get; set; } = [];
}

/// <summary>The comments on one level. An index is never given twice.</summary>
public sealed class CommentThread
{
    public int LastIndex { get; set; }
    public List<Comment> Comments { get; set; } = [];

    public void Add(Comment comment)
    {
        comment.Index = ++LastIndex;
        Comments.Add(comment);
    }
}

/// <summary>What concerns all threads.</summary>
public sealed class CommentsState
{
    /// <summary>Only in older saves: the threads, by their row of the table "comment_topics". Now each is saved by itself.</summary>
    public Dictionary<int, CommentThread> Threads { get; set; } = [];

    /// <summary>How many comments show each of the films that this server keeps.</summary>
    public Dictionary<string, int> Films { get; set; } = [];
}

/// <summary>The comments on levels, shared by all roles. Each thread begins with comments of robots.</summary>
public sealed class Comments : Feature
{
    public const string NoLink = "url";

    private const string Saved = "SC_AddOpinionRet";
    private const int MaxLength = 100, MaxOwn = 3, FirstPage = 20, PageSize = 5, BestLiked = 5, GeneralLines = 6;
    private const int Like = 0, Dislike = 1, NewComment = -1, Written = 0, Changed = 1, Deleted = 2;
    internal const long PerThread = 100000;
    private const long RobotsApart = 26_000;

    private const int MaxOwnFilms = 2;

    // For all films together that one player shares.
    private const long MostBytes = 300L << 20;

    private const int MostAtOnce = 20, SecondsForOne = 30;

    private readonly FilmFiles _films;
    private readonly Allowance<int> _written;

    private enum Fault { NoComment = 1, Marked, NotMarked, TooMany, NotOwn, BannedWord, NoThread, TooLong, Empty, NoFilm, FilmsTooLarge }

    public Comments(Realm realm) : base(realm)
    {
        _films = new FilmFiles(realm.Options.FilmFolder, realm.Options.ReviewsFilms);
        _written = new(realm, MostAtOnce, SecondsForOne);
        On("CS_GetOpinionInfo", Tell);
        On("CS_AddOpinion", Write);
        On("CS_Praise", request => Mark(request, "SC_PraiseRet", set: true));
        On("CS_UndoPraise", request => Mark(request, "SC_UndoPraiseRet", set: false));
    }

    /// <summary>Sends the first comments of a thread: the best liked, then the newest.</summary>
    public void Push(Player player, int topic, int count = FirstPage, int known = 0)
    {
        var all = ThreadOf(topic).Comments;
        var best = all.OrderByDescending(comment => Count(comment, Like)).Take(BestLiked);
        // An empty list tells the client that there is no further page.
        var page = all.Count > known ? best.Union(Enumerable.Reverse(all)).Take(count).ToList() : [];
        player.Send("SC_GetOpinionInfoRet", Rows(topic, page), new TableText(), 1, Marked(Like), Marked(Dislike), Films.TicketsOf(player));

        TableText Marked(int kind)
        {
            var keys = new TableText();
            foreach (var comment in page.Where(comment => comment.Marks.GetValueOrDefault(player.Id, -1) == kind))
                keys[$"[{topic * PerThread + comment.Index}]"] = 1;
            return TableText.List(new[] { keys });
        }
    }

    // The arguments: thread, two that are ignored, and for a further page where it ends.
    private void Tell(Request request)
    {
        if (request.Count > 3) Push(request.Player, request.Int(0), request.Int(3, min: 0), request.Int(3) - PageSize);
        else Push(request.Player, request.Int(0));
    }

    // The arguments: thread, text, one that is ignored, index, link, and whether to delete.
    private void Write(Request request)
    {
        var (player, topic, index) = (request.Player, request.Int(0), request.Int(3));
        var thread = ThreadOf(topic, Saved);
        var comment = index == NewComment ? new Comment { Author = player.Id, Time = Realm.Now } : Find(thread, index, Saved);
        Require(comment.Author == player.Id, Fault.NotOwn, Saved);
        if (request.Count > 5 && request.Flag(5))
        {
            Require(thread.Comments.Remove(comment), Fault.NoComment, Saved);
            Withdraw(comment.Link);
            var gone = new TableText { ["opinionId"] = topic, ["idx"] = index };
            request.Reply(Saved, 1, new TableText(), Deleted, TableText.List(new[] { gone }));
            return;
        }

        var (text, link) = (request.Text(1).Trim(), request.Text(4));
        Require(text != "", Fault.Empty, Saved);
        Require(text.Length <= MaxLength, Fault.TooLong, Saved);
        Require(!Tables.Rows("filter_words").Any(word => text.Contains(word.Text("content"))), Fault.BannedWord, Saved);
        var (isOfFilms, film) = (Tables.Row("guide_videos", topic) != null, _films.Find(link));
        // Saved without the server's address, since each player may reach it by another one.
        link = film != null ? FilmFiles.Download + Path.GetFileName(film)
            : link.StartsWith("http://") || link.StartsWith("https://") ? link : NoLink;
        Require(film != null || !isOfFilms || index != NewComment, Fault.NoFilm, Saved);
        if (isOfFilms && film == null) link = comment.Link;
        if (film != null && link != comment.Link)
        {
            // Only its sender knows the name of a film that is not shared yet, so nobody can share somebody else's.
            Require(!SharedFilms.Contains(link, StringComparer.OrdinalIgnoreCase), Fault.NoFilm, Saved);
            Require(BytesOf(player.Id) + FilmFiles.Measure(film).Size <= MostBytes, Fault.FilmsTooLarge, Saved);
        }
        Require(_written.TryTake(player.Id), Fault.TooMany, Saved);
        if (index == NewComment)
        {
            Require(Tables.Row("levels", topic) is not { } level
                || Realm.Feature<Levels>().IsReached(player, level), Fault.NoThread, Saved);
            var most = isOfFilms ? MaxOwnFilms : MaxOwn;
            var hasRoom = thread.LastIndex + 1 < PerThread && thread.Comments.Count(other => other.Author == player.Id) < most;
            Require(hasRoom, Fault.TooMany, Saved);
            thread.Add(comment);
            player.Did(Deed.Comment);
        }
        if (link != comment.Link)
        {
            Withdraw(comment.Link);
            Count(link, 1);
            (comment.FilmSize, comment.FilmLength) = film == null ? default : FilmFiles.Measure(film);
        }
        (comment.Text, comment.Link) = (text, link);
        request.Reply(Saved, 1, Rows(topic, [comment]), index == NewComment ? Written : Changed);
    }

    private void Mark(Request request, string reply, bool set)
    {
        var (role, topic, index, kind) = (request.Player.Id, request.Int(0), request.Int(1), request.Int(2, Like, Dislike));
        var marks = Find(ThreadOf(topic, reply), index, reply).Marks;
        if (set) Require(marks.TryAdd(role, kind), Fault.Marked, reply);
        else Require(marks.GetValueOrDefault(role, -1) == kind && marks.Remove(role), Fault.NotMarked, reply);
        request.Reply(reply, 1, topic, index, kind);
    }

    /// <summary>Refuses the request if there is no such topic, under the name <paramref name="reply"/> if it has one.</summary>
    public CommentThread ThreadOf(int topic, string? reply = null)
    {
        Require(Tables.Row("comment_topics", topic) != null, Fault.NoThread, reply);
        Part();
        var thread = Realm.Shared<CommentThread>(topic);
        if (thread.LastIndex == 0) LetRobotsBegin(thread, topic);
        return thread;
    }

    /// <summary>The films of this server that some comment shows.</summary>
    internal IReadOnlyCollection<string> SharedFilms
    {
        get
        {
            Part();
            return Realm.Shared<CommentsState>().Films.Keys;
        }
    }

    /// <summary>Splits the threads of an older save, which were saved together.</summary>
    private void Part()
    {
        var together = Realm.Shared<CommentsState>();
        foreach (var (topic, thread) in together.Threads)
        {
            var own = Realm.Shared<CommentThread>(topic);
            (own.LastIndex, own.Comments) = (thread.LastIndex, thread.Comments);
            thread.Comments.ForEach(comment => Count(comment.Link, 1));
        }
        together.Threads.Clear();
    }

    /// <summary>Deletes a film that no comment shows any more.</summary>
    private void Withdraw(string link)
    {
        Count(link, -1);
        if (!SharedFilms.Contains(link)) _films.Delete(link);
    }

    private long BytesOf(int role) => Tables.Rows("comment_topics").SelectMany(topic => Realm.Shared<CommentThread>(topic.Id).Comments)
        .Where(comment => comment.Author == role).Sum(comment => (long)comment.FilmSize);

    private void Count(string link, int more)
    {
        var films = Realm.Shared<CommentsState>().Films;
        if (!link.StartsWith(FilmFiles.Download, StringComparison.Ordinal)) return;
        if ((films[link] = films.GetValueOrDefault(link) + more) <= 0) films.Remove(link);
    }

    // The lines written for this thread, and under a level a few of those that fit any.
    private void LetRobotsBegin(CommentThread thread, int topic)
    {
        var lines = Tables.Rows("robot_comments").ToLookup(line => line.Int("topic"));
        var general = lines[0].Concat(lines[0]).Skip(topic * GeneralLines % lines[0].Count()).Take(GeneralLines);
        var level = Tables.Row("levels", topic);
        var chosen = (level == null ? [] : general).Concat(lines[topic]).ToList();
        var robots = Realm.Feature<Robots>().Near(level?.Int("level") ?? 1).Take(2 * chosen.Count).ToList();
        foreach (var (place, line) in chosen.Index())
        {
            var time = Realm.Now - (chosen.Count - place) * RobotsApart;
            thread.Add(new Comment { Author = robots[(topic + 2 * place) % robots.Count].Id, Line = line.Id, Time = time });
        }
    }

    internal TableText Rows(int topic, IEnumerable<Comment> comments) => TableText.List(comments.Select(comment =>
    {
        var (author, line) = (Realm.Feature<Standings>().Find(comment.Author), LineOf(comment));
        return new TableText
        {
            ["opinionID"] = topic, ["idx"] = comment.Index, ["time"] = comment.Time, ["url"] = FilmOf(line) ?? LinkOf(comment),
            ["videoSize"] = comment.FilmSize, ["videoLength"] = comment.FilmLength, ["status"] = _films.StateOf(comment.Link),
            ["roleID"] = comment.Author, ["name"] = author?.Name ?? "", ["levelObg"] = author?.Level ?? 1,
            ["pictureID"] = author?.Portrait ?? 0, ["praiseCnt"] = Count(comment, Like), ["unlikeCnt"] = Count(comment, Dislike),
            ["content"] = line?.Text("text") ?? comment.Text, ["english"] = line?.Text("english") ?? "",
        };
    }));

    // Robots share films that come with the game.
    private static string? FilmOf(TableRow? line) => line?.Text("film") is { Length: > 0 } name ? $"films/{name}.film" : null;

    // Clients play every link that ends like a film. A film that lies elsewhere was never checked, so with "#" it opens as a page like any
    // other.
    private static string LinkOf(Comment comment)
    {
        var link = Wording.Visible(comment.Link);
        return link.StartsWith("http") && link.EndsWith(".film") ? link + "#" : link;
    }

    /// <summary>Others may see the film.</summary>
    internal bool IsPassed(Comment comment) => _films.StateOf(comment.Link) == FilmFiles.Passed;

    private TableRow? LineOf(Comment comment) => comment.Line == 0 ? null : Tables.Row("robot_comments", comment.Line);

    private int Count(Comment comment, int kind) =>
        comment.Marks.Values.Count(mark => mark == kind) + (LineOf(comment)?.Int(kind == Like ? "likes" : "dislikes") ?? 0);

    private static Comment Find(CommentThread thread, int index, string reply)
    {
        var comment = thread.Comments.Find(comment => comment.Index == index);
        Require(comment != null, Fault.NoComment, reply);
        return comment!;
    }

    private static void Require(bool holds, Fault fault, string? reply) =>
        Refusal.Unless(holds, $"comments: {fault}", reply, 0, (int)fault);
}
