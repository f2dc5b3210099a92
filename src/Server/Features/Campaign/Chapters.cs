namespace Lantern.Server;

/// <summary>What a role has done in one level.</summary>
public sealed class LevelRecord
{
    public bool Won { get; set; }

    /// <summary>The value reached, by star condition kind.</summary>
    public Dictionary<int, double> Stars { get; set; } = [];

    /// <summary>The fights used on <see cref="Day"/>.</summary>
    public int Fights { get; set; }

    public int Day { get; set; }

    /// <summary>How many foes may be sent home before the fight, for a passed quiz.</summary>
    public int Slips { get; set; }

    public int FightsOn(int day) => day == Day ? Fights : 0;
}

/// <summary>The saved campaign of a role.</summary>
public sealed class CampaignState
{
    public Dictionary<int, LevelRecord> Levels { get; set; } = [];

    /// <summary>The star boxes taken, numbered from 1, by chapter.</summary>
    public Dictionary<int, List<int>> Boxes { get; set; } = [];

    public bool IsWon(int levelId) => Levels.GetValueOrDefault(levelId) is { Won: true };
}

/// <summary>The campaign's progress, which the client never asks for: it is pushed, chapter by chapter.</summary>
public sealed class Chapters : Feature
{
    // One of the levels that the client's analytics keep, by number.
    private const int FurthestLevel = 3;

    // Only the load-test robot asks.
    public Chapters(Realm realm) : base(realm) => On("CS_GetChapterData", request => PushAll(request.Player));

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Chapters) return;
        PushAll(player);
        var won = player.State<CampaignState>().Levels.Where(level => level.Value.Won).Select(level => level.Key);
        player.Send("SC_PlayerCollectionData", FurthestLevel, won.DefaultIfEmpty().Max());
    }

    public override void OnNewDay(Player player) => PushAll(player);

    /// <summary>The ids of a chapter's levels, in order; none for an unknown chapter.</summary>
    public int[] LevelsOf(int chapterId) => Tables.Row("chapters", chapterId)?.Ints("levelId") ?? [];

    /// <summary>The chapters of the normal road whose last level, where a boss waits, the player has won.</summary>
    public IEnumerable<int> Finished(Player player) => Tables.Rows("chapters")
        .TakeWhile(row => row.Int("mode") == Tables.Rows("chapters")[0].Int("mode"))
        .Select(row => row.Id).Where(chapter => player.State<CampaignState>().IsWon(LevelsOf(chapter)[^1]));

    /// <summary>
    /// A chapter counts as begun once the last level of the chapter before it is won and, on a harder road, its gate level on the easier
    /// one. So does any chapter in which the player has fought.
    /// </summary>
    public bool IsBegun(Player player, int chapterId)
    {
        var campaign = player.State<CampaignState>();
        var levels = LevelsOf(chapterId);
        if (levels.Length == 0) return false;
        var keys = LevelsOf(chapterId - 1).TakeLast(1).Append(Tables.Row("chapters", chapterId)!.Int("gate"));
        return levels.Any(campaign.Levels.ContainsKey) || keys.Where(level => level != 0).All(campaign.IsWon);
    }

    /// <summary>The player has the level that a chapter asks for, or has fought there before the table asked for more.</summary>
    public bool IsGrownFor(Player player, int chapterId) =>
        player.Profile.Level >= Tables.Row("chapters", chapterId)!.Int("limitLevel")
        || LevelsOf(chapterId).Any(player.State<CampaignState>().Levels.ContainsKey);

    private const int MostStars = 3;

    /// <summary>
    /// Notes a won fight; stars earned before are kept. Stars for goals that the level no longer has count until new ones need their
    /// places. True for the level's first win.
    /// </summary>
    public bool RecordWin(Player player, int levelId, IEnumerable<KeyValuePair<int, double>> stars)
    {
        var levels = player.State<CampaignState>().Levels;
        if (!levels.TryGetValue(levelId, out var record)) levels[levelId] = record = new LevelRecord();
        var first = !record.Won;
        (record.Won, record.Fights, record.Day) = (true, record.FightsOn(Realm.Today) + 1, Realm.Today);
        var goals = Tables.Row("levels", levelId)!.Text("star").Split(',').Select(goal => goal.Split('|')[0]).ToHashSet();
        foreach (var (kind, value) in stars.Where(star => !record.Stars.ContainsKey(star.Key)))
        {
            if (record.Stars.Count >= MostStars
                && record.Stars.Keys.FirstOrDefault(old => !goals.Contains($"{old}")) is > 0 and var outdated)
                record.Stars.Remove(outdated);
            if (record.Stars.Count < MostStars) record.Stars[kind] = value;
        }
        return first;
    }

    /// <summary>Sends a chapter with all its levels: from the won ones alone the client would conclude that the chapter is over.</summary>
    public void Push(Player player, int chapterId)
    {
        var campaign = player.State<CampaignState>();
        var levels = LevelsOf(chapterId).ToDictionary(id => id, id => campaign.Levels.GetValueOrDefault(id) ?? new LevelRecord());
        player.Send("SC_GetChapterDataRet", new TableText
        {
            [1] = TableText.Numbered(campaign.Boxes.GetValueOrDefault(chapterId, []).ToDictionary(box => box), box => box),
            [6] = TableText.Numbered(levels, LevelText),
            [2] = chapterId,
            [3] = HighestWon(campaign, chapterId),
            [4] = player.Bag.Count(Currency.Stamina),
            [5] = 0,
        });
    }

    /// <summary>After a first win: sends the chapters that this level is a key to.</summary>
    public void PushOpenedBy(Player player, TableRow level)
    {
        var reached = Tables.Rows("chapters").Where(row => row.Id == level.Int("chapterId") + 1 || row.Int("gate") == level.Id);
        foreach (var chapter in reached.Where(chapter => IsBegun(player, chapter.Id))) Push(player, chapter.Id);
    }

    private void PushAll(Player player)
    {
        foreach (var chapter in Tables.Rows("chapters").Where(chapter => IsBegun(player, chapter.Id))) Push(player, chapter.Id);
    }

    /// <summary>The highest won level on a chapter's road; 0 for none.</summary>
    public int HighestWon(CampaignState campaign, int chapterId)
    {
        var mode = Tables.Row("chapters", chapterId)!.Int("mode");
        var chapters = Tables.Rows("chapters").Where(chapter => chapter.Int("mode") == mode);
        return chapters.SelectMany(chapter => chapter.Ints("levelId")).Where(campaign.IsWon).DefaultIfEmpty().Max();
    }

    private TableText LevelText(LevelRecord record) => new()
    {
        [1] = record.Stars.Count == 0 ? "0" : string.Join(',', record.Stars.Select(star => $"{star.Key}|{star.Value}")),
        [2] = record.FightsOn(Realm.Today),
        [3] = record.Slips,
        [4] = record.Won,
    };
}
