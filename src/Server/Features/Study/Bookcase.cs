namespace Lantern.Server;

/// <summary>The articles of the study: their lists by book, their pages, and which are read.</summary>
public sealed class Bookcase : StudyFeature
{
    public Bookcase(Realm realm) : base(realm)
    {
        On("Search_CS_GetSiteStudyList", request => SendBook(request, "Search_SC_GetSiteStudyList_Ret", request.Int(0)));
        On("Search_CS_GetCurPlotStudyList", request => SendBook(request, "Search_SC_GetCurPlotStudyList_Ret", LatestLand(request.Player)));
        On("Search_CS_GetStudyContentByID", SendPage);
        On("Search_CS_ReadFinishContent", Finish);
    }

    /// <summary>The found articles that pass a test, by tab.</summary>
    public TableText List(StudyState state, Func<TableRow, bool> test)
    {
        var (names, lists) = (new TableText(), new TableText());
        var articles = Tables.Rows("study_articles").Where(article => test(article) && HasFound(state, article.Int("needs")));
        foreach (var tab in articles.GroupBy(article => article.Text("tab")))
        {
            names[tab.Key] = tab.First().Text("tabName");
            lists[tab.Key] = tab.Select(article => new TableText
            {
                ["_id"] = article.Id, ["title"] = article.Text("title"), ["isRead"] = state.Read.Contains(article.Id),
                ["isQuestion"] = Tables.Rows("questions").Any(question => question.Int("server_article") == article.Id),
                ["starNum"] = state.Series.GetValueOrDefault(article.Id)?.Stars ?? 0,
                ["maxCD"] = QuestionSeries.RestSeconds, ["cd"] = Realm.Feature<QuestionSeries>().RestLeft(state, article.Id),
            });
        }
        return new TableText { ["studyContentName"] = names, ["studyContentArr"] = lists };
    }

    private int LatestLand(Player player) => FoundStories(player.State<StudyState>()).Last().Int("server_land");

    private void SendBook(Request request, string reply, int land) =>
        request.Reply(reply, Done, List(Enter(request.Player, reply), article => article.Int("land") == land));

    private void SendPage(Request request)
    {
        const string reply = "Search_SC_GetStudyContentByID_Ret";
        var article = Article(request, reply);
        var items = article.Text("paragraphs").Split('\n').SelectMany(Pieces);
        if (article.Has("cover")) items = items.Prepend(new TableText { ["cover"] = article.Text("cover") });
        request.Reply(reply, Done, new TableText { ["contentItemArr"] = items, ["plotTitle"] = article.Text("title") });
    }

    // The second piece of a paragraph and all others continue its line.
    private static IEnumerable<TableText> Pieces(string paragraph) => paragraph.Split('\t').Select((piece, place) =>
    {
        var item = new TableText { ["content"] = piece.Split('@')[0], ["isAdd"] = place > 0 };
        if (piece.Split('@') is [_, var voice]) item["voice"] = voice;
        return item;
    });

    private void Finish(Request request)
    {
        const string reply = "Search_SC_ReadFinishContent_Ret";
        MarkRead(request.Player, Article(request, reply).Id);
        request.Reply(reply, Done);
    }
}
