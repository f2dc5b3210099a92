namespace Lantern.Game.Features.Competition;

// The boards of single levels: the trial's scores and the campaign's combos.
public partial class RankingVo
{
    public readonly Dictionary<int, AllRankInfo> trialRankInfolist = [];

    /// <summary>The level whose combo board is held.</summary>
    public int ComboLevel { get; private set; }

    public void ReSolveLevelPassRankInfo(Reply reply)
    {
        if (reply.Int(0) != LevelSelectModelVo.Instance.getCurrentLevelId()) return;
        Keep(RankType.Lianji, reply);
        (ComboLevel, dicRankInfolist[RankType.Lianji].list) = (reply.Int(0), Records(RankType.Lianji, reply.Text(1)));
        DispatchMethod.dispatchEvent(CompetitionEvents.Rank_World);
    }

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
        trialRankInfolist.GetValueOrDefault(levelID)?.list.OrderBy(row => ColumnText.IntOrZero(row.trialRank)).ToList();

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
