namespace Lantern.Server;

/// <summary>What a role has found, read and answered in the study.</summary>
public sealed class StudyState
{
    /// <summary>How many stories are found, in the order of their table.</summary>
    public int Found { get; set; } = 1;

    /// <summary>The running exploration; 0 without one.</summary>
    [Moment] public long VoyageStart { get; set; }
    [Moment] public long VoyageEnd { get; set; }

    /// <summary>Stories and articles; a story has the id of its article.</summary>
    public HashSet<int> Read { get; set; } = [];

    /// <summary>By story: the best average of its words read aloud.</summary>
    public Dictionary<int, double> Averages { get; set; } = [];

    /// <summary>By article, once its questions were passed.</summary>
    public Dictionary<int, SeriesRecord> Series { get; set; } = [];

    /// <summary>The words that were answered or read correctly the last time, and those that were not, the oldest first.</summary>
    public HashSet<string> Known { get; set; } = [];
    public List<string> Weak { get; set; } = [];

    /// <summary>On how many days something was learnt, and the last of them.</summary>
    public int StudyDays { get; set; }
    public int StudyDay { get; set; }

    public HashSet<int> OpenedChests { get; set; } = [];
    public HashSet<int> PaidQuizzes { get; set; } = [];

    /// <summary>What the questions have added to the companion's two abilities.</summary>
    public int Comparing { get; set; }
    public int Language { get; set; }
    public int TrainingDay { get; set; }
    public int TrainedToday { get; set; }

    /// <summary>The last day on which the practice paid.</summary>
    public int PracticeDay { get; set; }
}

/// <summary>The best stars of an article's questions, and when they were last passed.</summary>
public sealed record SeriesRecord(int Stars, [property: Moment] long PassedAt, int Day);

/// <summary>What the study's features share. Its replies begin with 1, or with 0 and a text "Chinese|English".</summary>
public abstract class StudyFeature(Realm realm) : Feature(realm)
{
    protected const int Done = 1;
    private const int LockId = 128;

    protected IReadOnlyList<TableRow> Stories => Tables.Rows("study_stories");

    protected static void Require([System.Diagnostics.CodeAnalysis.DoesNotReturnIf(false)] bool allowed, string reply, string text) =>
        Refusal.Unless(allowed, text.Split('|')[^1], reply, 0, text);

    /// <summary>The state of a player who may study.</summary>
    protected static StudyState Enter(Player player, string reply)
    {
        Require(player.Locks.IsOpen(LockId), reply, "书房还没开。|The study is not open yet.");
        return player.State<StudyState>();
    }

    /// <summary>An id that is sent as a text.</summary>
    protected static int IdIn(Request request, int index) => int.TryParse(request.Text(index), out var id) ? id : 0;

    protected IEnumerable<TableRow> FoundStories(StudyState state) => Stories.Take(state.Found);

    protected bool HasFound(StudyState state, int storyId) => FoundStories(state).Any(story => story.Id == storyId);

    /// <summary>The article that a request names, if the player has it.</summary>
    protected TableRow Article(Request request, string reply)
    {
        var (state, article) = (Enter(request.Player, reply), Tables.Row("study_articles", IdIn(request, 0)));
        Require(article != null && HasFound(state, article.Int("needs")), reply, "这一篇还没找到。|You have not found this one yet.");
        return article;
    }

    protected void CountDay(StudyState state)
    {
        if (state.StudyDay == Realm.Today) return;
        (state.StudyDay, state.StudyDays) = (Realm.Today, state.StudyDays + 1);
    }

    protected void MarkRead(Player player, int id)
    {
        CountDay(player.State<StudyState>());
        if (player.State<StudyState>().Read.Add(id) && Tables.Row("study_stories", id) != null) player.Did(Deed.StoryRead);
    }
}
