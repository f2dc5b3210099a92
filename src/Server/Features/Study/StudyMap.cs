/*
 * Runs timed voyages that find the study's stories one after another, and reports the stars,
 * scores and chests earned in the lands those stories belong to. The constructor ties each client
 * message to a handler; most handlers pass through Enter, which refuses players whose study is
 * locked, and then work on the player's StudyState. SetOut only starts a voyage, while Report ends
 * it once its time is over, at login or when the client asks. Scores from ScoreWords and exam
 * results in Series become stars, which ListLands and ListSites show and OpenChest demands in
 * full.
 */
using System.Globalization;

namespace Lantern.Server;

/// <summary>Explorations, each of which finds the next story, and the map of lands with their stars and chests.</summary>
public sealed class StudyMap : StudyFeature
{
    /// <summary>
    /// SiteStars has to equal the number of entries in StarScores, since OpenChest compares each
    /// story's stars with it.
    /// </summary>
    private const int SiteStars = 3, PassScore = 60;
    private static readonly int[] StarScores = [20, PassScore, 90];

    public StudyMap(Realm realm) : base(realm)
    {
        On("Search_CS_Start", SetOut);
        // The client's word that a voyage is over decides nothing: Report compares the times
        // itself, and an early request just gets the unchanged state back.
        On("Search_CS_Finish", request => Report(request.Player));
        On("Search_CS_GetPlotInfo", request => Report(request.Player));
        On("Search_CS_GetWinAllSite", ListLands);
        On("Search_CS_GetSiteStarInfo", ListSites);
        On("Search_CS_GetSiteStarReward", OpenChest);
        On("Search_CS_ReadWord", ScoreWords);
        On("Search_CS_ReadFinishPlot", FinishStory);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Report(player);
    }

    private void SetOut(Request request)
    {
        const string reply = "Search_SC_SearchInfo";
        var state = Enter(request.Player, reply);
        // A voyage whose time is over still counts as under way until Report has reset VoyageEnd
        // to 0.
        Require(state.VoyageEnd == 0, reply, "船还在路上，等它回来。|The ship is still away. Wait for it.");
        Require(state.Found < Stories.Count, reply, "所有故事都找到了。|You have found every story.");
        // Found is a count and the list starts at 0, so Stories[Found] is the next story: with 4
        // found, index 4 is the fifth. The check above keeps the index inside the list.
        var land = Tables.Row("study_lands", Stories[state.Found].Int("server_land"))!;
        (state.VoyageStart, state.VoyageEnd) = (Realm.Now, Realm.Now + land.Int("voyageSeconds"));
        request.Reply(reply, Done, Voyage(state));
    }

    /// <summary>Ends an exploration whose time is over, and tells of it, of the latest story and of the words that are known.</summary>
    public void Report(Player player)
    {
        var state = player.State<StudyState>();
        // Resetting both times together with the count makes a voyage yield one story, however
        // often Report runs afterwards.
        if (state.VoyageEnd != 0 && state.VoyageEnd <= Realm.Now)
            (state.Found, state.VoyageStart, state.VoyageEnd) = (state.Found + 1, 0, 0);

        // Last needs at least one found story, which holds because Found starts at 1.
        var latest = FoundStories(state).Last();
        var result = Realm.Feature<Bookcase>().List(state, article => article.Int("needs") == latest.Id);
        (result["plotArr"], result["curPlotID"]) = (Plots(state, latest), latest.Id);
        result["words"] = new TableText { ["known"] = state.Known, ["weak"] = state.Weak, ["days"] = state.StudyDays };
        player.Send("Search_SC_SearchInfo", Done, Voyage(state));
        player.Send("Search_SC_PlotInfo", Done, result);
    }

    private TableText Voyage(StudyState state) => new()
    {
        ["isCanSearch"] = state.VoyageEnd == 0 && state.Found < Stories.Count ? 1 : 0,
        ["startTime"] = state.VoyageStart, ["curTime"] = Realm.Now, ["endTime"] = state.VoyageEnd,
    };

    private static TableText[] Plots(StudyState state, TableRow story) =>
        [new() { ["plotID"] = story.Id, ["isRead"] = state.Read.Contains(story.Id),
            ["scoreAve"] = state.Averages.GetValueOrDefault(story.Id) }];

    private void ListLands(Request request)
    {
        const string reply = "Search_SC_GetWinAllSite_Ret";
        var state = Enter(request.Player, reply);
        // A land is listed as soon as one of its stories is found, and once only, however many
        // are.
        var lands = FoundStories(state).Select(story => story.Int("server_land")).Distinct().Select(id =>
        {
            var land = Tables.Row("study_lands", id)!;
            // These are all the land's stories and articles, found or not, so the share read and
            // the highest star count refer to the whole land. With 3 stories the maximum is 3 * (3
            // + 1) = 12, the extra site being the exam. The share is a whole percentage rounded
            // down, 2 of 3 giving 66, and needs at least one article in the land.
            var (stories, articles) = (StoriesOf(land), Tables.Rows("study_articles").Where(article => article.Int("land") == id).ToList());
            return new TableText
            {
                ["siteID"] = id, ["siteName"] = land.Text("name"), ["des"] = land.Text("level"),
                ["read"] = 100 * articles.Count(article => state.Read.Contains(article.Id)) / articles.Count,
                ["starNum"] = stories.Sum(story => Stars(state, story.Id)) + ExamStars(state, land),
                ["starNumMax"] = SiteStars * (stories.Count + 1),
            };
        });
        request.Reply(reply, Done, new TableText { ["siteArr"] = lands });
    }

    // Three sites hold stories; the fourth, open with the third, holds the questions on the land's words.
    private void ListSites(Request request)
    {
        const string reply = "Search_SC_GetSiteStarInfo_Ret";
        var (state, land) = (Enter(request.Player, reply), Land(request, reply));
        var sites = StoriesOf(land).Select(story => new TableText
        {
            ["plotArr"] = Plots(state, story), ["name"] = story.Text("site_name"), ["isHave"] = HasFound(state, story.Id),
            ["starNum"] = Stars(state, story.Id), ["scoreAve"] = state.Averages.GetValueOrDefault(story.Id),
        });
        var exam = new TableText
        {
            ["studyID"] = land.Int("exam"), ["name"] = land.Text("examSite"), ["isHave"] = HasFound(state, StoriesOf(land).Last().Id),
            ["starNum"] = ExamStars(state, land), ["scoreAve"] = 0,
        };
        // The last value tells whether the chest was already opened.
        request.Reply(reply, Done, new TableText { ["siteStarArr"] = sites.Append(exam) }, state.OpenedChests.Contains(land.Id) ? 1 : 0);
    }

    private void OpenChest(Request request)
    {
        const string reply = "Search_SC_GetSiteStarReward_Ret";
        var (state, land) = (Enter(request.Player, reply), Land(request, reply));
        var hasAll = ExamStars(state, land) == SiteStars && StoriesOf(land).All(story => Stars(state, story.Id) == SiteStars);
        Require(hasAll, reply, "集齐这里的星星，箱子才会开。|The chest opens when you have every star here.");
        // Add returns false for a land already in the set, so one call both checks and records the
        // opening. It comes after the star check, so that a refused request leaves the chest
        // unopened.
        Require(state.OpenedChests.Add(land.Id), reply, "箱子已经空了。|The chest is already empty.");
        var gains = Gain.Listed(land, "chest");
        request.Player.Bag.Add(gains);
        request.Player.Did(Deed.ChestOpened);
        request.Reply(reply, Done, new TableText { ["rewards"] = RewardReply.Listed(gains) });
    }

    private void ScoreWords(Request request)
    {
        const string reply = "Search_SC_ReadWord_Ret";
        var (state, id) = (Enter(request.Player, reply), IdIn(request, 0));
        // The invariant culture reads "87.5" alike under any server locale. The range check also
        // turns away NaN.
        var isScore = double.TryParse(request.Text(1), CultureInfo.InvariantCulture, out var average) && average is >= 0 and <= 100;
        Refusal.Unless(isScore && HasFound(state, id), "no score of a story that is found", reply, 0);
        // Only the best average is kept, so a worse attempt never costs stars.
        state.Averages[id] = Math.Max(average, state.Averages.GetValueOrDefault(id));
        request.Player.Did(Deed.WordReadAloud);
        // The stars come from the best average, the last value from this attempt: after a 95, a 40
        // answers 3 stars and 0.
        request.Reply(reply, Done, id, Stars(state, id), average >= PassScore ? 1 : 0);
    }

    private void FinishStory(Request request)
    {
        const string reply = "Search_SC_ReadFinishPlot_Ret";
        Require(HasFound(Enter(request.Player, reply), request.Int(0)), reply, "这个故事还没找到。|You have not found this story yet.");
        // Finishing a story again is answered the same way, but MarkRead counts the deed only the
        // first time.
        MarkRead(request.Player, request.Int(0));
        request.Reply(reply, Done);
    }

    private TableRow Land(Request request, string reply)
    {
        var land = Tables.Row("study_lands", request.Int(0));
        Require(land != null, reply, "地图上没有这个地方。|That place isn't on the map.");
        return land;
    }

    /// <summary>
    /// Keeps the order of the story table, on which ListSites relies when it takes the last story
    /// to decide whether the exam site is open.
    /// </summary>
    private List<TableRow> StoriesOf(TableRow land) => [.. Stories.Where(story => story.Int("server_land") == land.Id)];

    /// <summary>
    /// Counts the thresholds reached: 75 passes 20 and 60 and gives 2 stars. A story without a
    /// score counts as 0 and gives none.
    /// </summary>
    private static int Stars(StudyState state, int storyId) =>
        StarScores.Count(score => state.Averages.GetValueOrDefault(storyId) >= score);

    /// <summary>
    /// Series is keyed by article, and the land's exam is one; without a record for it the result
    /// is 0.
    /// </summary>
    private static int ExamStars(StudyState state, TableRow land) => state.Series.GetValueOrDefault(land.Int("exam"))?.Stars ?? 0;
}
