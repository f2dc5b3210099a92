namespace Lantern.Server;

/// <summary>What a role has paid to see, by thread and place.</summary>
public sealed class FilmTickets
{
    public HashSet<long> Paid { get; set; } = [];
}

/// <summary>The films that robots and players share. Each is a comment in the thread of a land's lesson.</summary>
public sealed class Films : Feature
{
    private const int PageSize = 5, Like = 0, Dislike = 1;

    public Films(Realm realm) : base(realm)
    {
        On("CS_LoadPVEOpinion", request => Tell(request, "SC_LoadPVEOpinion", Realm.Feature<Comments>().IsPassed));
        On("CS_LoadRolePVEOpinion", request => Tell(request, "SC_LoadRolePVEOpinion", film => film.Author == request.Player.Id));
        On("CS_SeeVido", See);
    }

    internal static TableText TicketsOf(Player player) =>
        TableText.List(player.State<FilmTickets>().Paid.Select(film => new TableText { ["opinionID"] = film, ["roleID"] = player.Id }));

    /// <summary>
    /// Whether one of the players at the address that asks for a film may see it, as its author or because it was paid for.
    /// </summary>
    internal bool MayFetch(string address, IReadOnlyCollection<Player> players)
    {
        // In older saves two comments may show the same film.
        var places = Tables.Rows("comment_topics").Where(topic => topic.Int("downloadCost") > 0).SelectMany(topic =>
            ThreadOf(topic.Id).Comments
                .Where(film => address.EndsWith(film.Link, StringComparison.OrdinalIgnoreCase))
                .Select(film => (film.Author, Ticket: AddressOf(topic.Id, film)))).ToList();
        return places.Count == 0
            || players.Any(player => places.Exists(place => place.Author == player.Id
                || player.State<FilmTickets>().Paid.Contains(place.Ticket)));
    }

    private CommentThread ThreadOf(int system) => Realm.Feature<Comments>().ThreadOf(system);

    // The answer: 0 no, 1 yes, 2 yes, since it was paid for earlier.
    private void See(Request request)
    {
        var (player, system) = (request.Player, request.Int(0));
        var film = ThreadOf(system).Comments.Find(film => film.Index == request.Int(1));
        var (price, paid) = (Tables.Row("comment_topics", system)!.Int("downloadCost"), player.State<FilmTickets>().Paid);
        var verdict = film == null || (film.Author != player.Id && !Realm.Feature<Comments>().IsPassed(film)) ? 0
            : price == 0 || film.Author == player.Id ? 1
            : paid.Contains(AddressOf(system, film)) ? 2
            : player.Bag.TryTake(Currency.Gold, price) && paid.Add(AddressOf(system, film)) ? 1 : 0;
        request.Reply("SC_SeeVido_Ret", verdict);
    }

    // The arguments: system, two that are ignored, and how many films the player wants in all. After an empty list the client asks no more.
    private void Tell(Request request, string reply, Func<Comment, bool> fits)
    {
        var (system, wanted) = (request.Int(0), request.Int(3, min: 0));
        Refusal.Unless(Tables.Row("guide_videos", system) != null, "no such films");
        var films = ThreadOf(system).Comments.Where(fits).Reverse().ToList();
        List<Comment> page = films.Count > wanted - PageSize ? [.. films.Take(wanted)] : [];
        request.Reply(reply, Realm.Feature<Comments>().Rows(system, page), TicketsOf(request.Player), Marked(Like), Marked(Dislike));

        TableText Marked(int kind)
        {
            var films = new TableText();
            foreach (var film in page.Where(film => film.Marks.GetValueOrDefault(request.Player.Id, -1) == kind))
                films[$"[{AddressOf(system, film)}]"] = 1;
            return films;
        }
    }

    private static long AddressOf(int system, Comment film) => system * Comments.PerThread + film.Index;
}
