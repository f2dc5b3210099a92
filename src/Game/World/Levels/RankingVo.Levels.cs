namespace Lantern.Game.World;

// The boards of single levels: the trial's scores and the campaign's combos.
public partial class RankingVo
{
    public readonly Dictionary<int, AllRankInfo> trialRankInfolist = [];

    // What a combo is worth, by the player's place on the level's board.
    private static readonly (int Places, int Score)[] ComboGrades = [(6, 4900), (11, 130), (16, 70)];

    /// <summary>A run has been sent to its board, which has not come back yet.</summary>
    public bool awaitsRun;

    /// <summary>The level whose combo board is held.</summary>
    public int ComboLevel { get; private set; }

    private AllRankInfo? Combos => dicRankInfolist.GetValueOrDefault(RankType.Lianji);

    public void ReSolveLevelPassRankInfo(Reply reply)
    {
        awaitsRun = false;
        if (reply.Int(0) != LevelSelectModelVo.Instance.getCurrentLevelId()) return;
        var before = ComboLevel == reply.Int(0) ? Combos?.my : null;
        Keep(RankType.Lianji, reply);
        var board = Combos!;
        (ComboLevel, board.list) = (reply.Int(0), Records(RankType.Lianji, reply.Text(1)));
        board.isMyRankChange = before == null
            || (before.rank, before.lianjiNumber, before.time) != (board.my.rank, board.my.lianjiNumber, board.my.time);
        DispatchMethod.dispatchEvent(CompetitionEvents.Rank_World);
    }

    /// <summary>The score for the run just sent; 0 if it was no better than the player's best.</summary>
    public int getScoreInRankLianji(int combo)
    {
        if (Combos is not { list.Count: > 0 } board) return ComboGrades[0].Score;
        if (!board.isMyRankChange) return 0;
        var better = board.list.Count(row => row.roldId != board.my.roldId && IsBetter(row));
        return ComboGrades.FirstOrDefault(grade => better < grade.Places).Score;

        bool IsBetter(RankInfo row) => (ColumnText.IntOrZero(row.lianjiNumber), ColumnText.IntOrZero(row.time))
            .CompareTo((combo, ColumnText.IntOrZero(board.my.time))) > 0;
    }

    /// <summary>After a change of drums the player starts over, so the next reply counts as a new best.</summary>
    public void resetLianji()
    {
        if (Combos is { } board) (board.my, board.isMyRankChange) = (new RankInfo { Type = RankType.Lianji }, true);
    }

    /// <summary>The player's row on the combo board that is held.</summary>
    public RankInfo? getLianjiMyRankInfo() => Combos?.my;

    /// <summary>Reads kind, page, level, rows and the own row. Later pages add to the first.</summary>
    public void UpdataBattle(Reply reply)
    {
        if (reply.Int(0) != (int)RankType.Trail) return;
        var board = TrialBoard(reply.Int(2));
        if (reply.Int(1) == 1) board.list.Clear();
        foreach (var row in Sixes(reply.Text(3)).Select(TrialRow))
        {
            board.list.RemoveAll(old => old.userID == row.userID);
            board.list.Add(row);
        }
        if (Sixes(reply.Text(4)).FirstOrDefault() is { } own) board.my = TrialRow(own);
        else DispatchMethod.dispatchEvent(CompetitionEvents.CS_GET_MAX_SCORE_INFO, reply.Int(2));
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_REFRESH_RANK_PANEL);
    }

    public void GetMyInfo(Reply reply)
    {
        var data = reply.Table("data");
        if (data.IsEmpty) return;
        string[] keys = ["userID", "username", "usreIcon", "time", "score", "rank"];
        TrialBoard(reply.Int("levelID")).my = TrialRow(Array.ConvertAll(keys, key => data[key]));
        DispatchMethod.dispatchEvent(CompetitionEvents.CC_REFRESH_RANK_PANEL);
    }

    public RankInfo? GetTrialInfo(int levelID, int roleID) => trialRankInfolist.GetValueOrDefault(levelID) is { } board
        ? board.list.Append(board.my).FirstOrDefault(row => row.userID == $"{roleID}")
        : null;

    public List<RankInfo>? GetTrialRankForLevelID(int levelID) =>
        trialRankInfolist.GetValueOrDefault(levelID)?.list.OrderBy(row => ColumnText.IntOrZero(row.trialRank))
            .ThenBy(row => row.trialTime, StringComparer.Ordinal).ToList();

    public RankInfo? GetMyTrialInfo(int levelID) => trialRankInfolist.GetValueOrDefault(levelID)?.my is { userID: not "" } own ? own : null;

    private static RankInfo TrialRow(string[] values) => new()
    {
        Type = RankType.Trail, userID = values[0], userName = values[1], userIcon = values[2], trialTime = values[3], score = values[4],
        trialRank = values[5],
    };

    private AllRankInfo TrialBoard(int levelID)
    {
        trialRankInfolist.TryAdd(levelID, new AllRankInfo());
        return trialRankInfolist[levelID];
    }
}
