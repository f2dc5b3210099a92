using Lantern.Wire;

namespace Lantern.Server;

/// <summary>The films that robots and players share. Each is a comment in the thread of a land's lesson.</summary>
public sealed class Films : Feature
{
    private const int PageSize = 5;

    public Films(Realm realm) : base(realm)
    {
        On("CS_LoadPVEOpinion", request => Tell(request, "SC_LoadPVEOpinion", _ => true));
        On("CS_LoadRolePVEOpinion", request => Tell(request, "SC_LoadRolePVEOpinion", film => film.Author == request.Player.Id));
        On("CS_SeeVido", request => request.Reply("SC_SeeVido_Ret",
            ThreadOf(request.Int(0)).Comments.Exists(film => film.Index == request.Int(1)) ? 1 : 0));
    }

    private CommentThread ThreadOf(int system) => Realm.Feature<Comments>().ThreadOf(system);

    // The arguments: system, two that are not asked, and how many films the player wants to know. An empty list ends the asking.
    private void Tell(Request request, string reply, Func<Comment, bool> fits)
    {
        var (system, wanted) = (request.Int(0), request.Int(3, min: 0));
        Refusal.Unless(Tables.Row("guide_videos", system) != null, "no such films");
        var films = ThreadOf(system).Comments.Where(fits).Reverse().ToList();
        List<Comment> page = films.Count > wanted - PageSize ? [.. films.Take(wanted)] : [];
        var liked = new TableText();
        foreach (var film in page.Where(film => film.Marks.GetValueOrDefault(request.Player.Id, -1) == 0))
            liked[$"[{AddressOf(system, film)}]"] = 1;
        request.Reply(reply, Realm.Feature<Comments>().Rows(system, page), "", liked, liked);
    }

    private static long AddressOf(int system, Comment film) => system * Comments.PerThread + film.Index;
}
