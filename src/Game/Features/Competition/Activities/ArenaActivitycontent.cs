namespace Lantern.Game.Features.Competition;

public enum ArenaActivityStateType { GetReady, Ongoing, Over }

/// <summary>A row of an activity: a place, who holds it with which score, and what it brings.</summary>
public record ArenaActivityRankingInfo(int index, int ranking, string name, int scroe, string description, List<GoodsVO> goodList);

/// <summary>What the server has sent about one activity.</summary>
public class ArenaActivitycontent
{
    /// <summary>The activity with a ranking by score.</summary>
    public const int WithScores = 3;

    // An answer with so many values brings a prize to take. The activity with scores has none.
    private const int WithPrize = 9;

    // The id of the item whose count is a row's score.
    private const int ScoreItem = 888888;

    public readonly SortedDictionary<int, ArenaActivityRankingInfo> activityRankingInfoMap = [], arenaActivityScoreRankInfoMap = [];
    public int actID, tinyType;

    /// <summary>False until the server has sent the details, and again when the server has changed the activity.</summary>
    public bool isServer;

    /// <summary>It has a prize besides its ranking.</summary>
    public bool HasPrize;

    /// <summary>The prize can be taken.</summary>
    public bool isGet;

    public ArenaActivityStateType State;

    /// <summary>Seconds until the state changes.</summary>
    public int time => (int)Math.Round(_changesAt - SystemTime.time);

    public string name = "", timedes = "", content = "";
    public List<GoodsVO> rewardGoods = [];

    private double _changesAt;

    private string Timer => nameof(ArenaActivitycontent) + actID;

    /// <summary>Reads id, state, seconds, name, start, end, info, the prize or the scores, and whether the prize can be taken.</summary>
    public void Resolve(Reply reply)
    {
        (isServer, actID, State, name) = (true, reply.Int(0), (ArenaActivityStateType)reply.Int(1), reply.Text(3));
        _changesAt = SystemTime.time + reply.Int(2);
        timedes = $"{Date(reply.Int(4))}   -   {Date(reply.Int(5))}";
        if (time > 0)
        {
            LoopListener.getInstance.removeTimeLoopListener(Timer, true);
            LoopListener.getInstance.addTimeLoopListener(Timer, 1, CountDown, 0);
        }
        if (Decoded(reply.Text(6)) is { } outer && (actID == WithScores ? outer : Tables(outer).FirstOrDefault()) is { } info)
        {
            (content, tinyType) = (Text(info, "des"), Number(info, "tinyType"));
            ReadRows(info, "info", activityRankingInfoMap);
        }
        var extra = Decoded(reply.Text(7));
        HasPrize = reply.Count >= WithPrize;
        if (HasPrize) (rewardGoods, isGet) = (extra == null ? rewardGoods : Goods(extra), reply.Int(8) == 1);
        else if (extra != null) ReadRows(extra, "hisdata", arenaActivityScoreRankInfoMap);
    }

    private static string Date(int seconds) => $"{CommonFunction.LocalTime(seconds):yyyy.MM.dd HH:mm}";

    private static Dictionary<object, object>? Decoded(string text) =>
        text.Contains("=nil") || text == "nil" ? null : Tables(CSerialize.Decode(text.Replace("\"", ""))).FirstOrDefault() ?? [];

    private static IEnumerable<Dictionary<object, object>> Tables(object? table) =>
        (table as Dictionary<object, object>)?.Values.OfType<Dictionary<object, object>>() ?? [];

    private static string Text(Dictionary<object, object> table, string key) => $"{table.GetValueOrDefault(key)}";

    private static int Number(Dictionary<object, object> table, string key) => ColumnText.IntOrZero(Text(table, key));

    private static List<(int Id, int Count)> Items(Dictionary<object, object> table)
    {
        var (ids, counts) = (Numbers("item_id"), Numbers("item_num"));
        return ids.Count == counts.Count ? [.. ids.Zip(counts)] : [];

        List<int> Numbers(string key) =>
            [.. (table.GetValueOrDefault(key) as Dictionary<object, object> ?? []).Values.Select(value => Reply.IntOf(value))];
    }

    private static List<GoodsVO> Goods(Dictionary<object, object> table) =>
        [.. Items(table).Where(item => item.Id != ScoreItem).Select(item => GoodsVO.Of(item.Id, item.Count))];

    private static void ReadRows(Dictionary<object, object> table, string key, SortedDictionary<int, ArenaActivityRankingInfo> rows)
    {
        foreach (var row in Tables(table.GetValueOrDefault(key)))
        {
            var score = row.ContainsKey("areanCount") ? Number(row, "areanCount") : Items(row).Find(item => item.Id == ScoreItem).Count;
            var index = Number(row, "index");
            rows[index] = new ArenaActivityRankingInfo(index, Number(row, "value"), Text(row, "name"), score, Text(row, "des"), Goods(row));
        }
    }

    private void CountDown(object? _)
    {
        if (time >= 0) return;
        LoopListener.getInstance.removeTimeLoopListener(Timer, true);
        if (State != ArenaActivityStateType.Over) State++;
        DispatchMethod.dispatchEvent(CompetitionEvents.ArenaActivityPanel_TitleState);
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_ActConf_Req, actID);       // how long the new state lasts
    }
}
