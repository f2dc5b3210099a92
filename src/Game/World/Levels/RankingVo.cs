namespace Lantern.Game.World;

/// <summary>The ranking boards that the server has sent.</summary>
[Lasts(One.Login)]
public partial class RankingVo : Singleton<RankingVo>
{
    public static readonly Dictionary<RankType, int> LevelCodes =
        new() { [RankType.Level] = 20, [RankType.Level2] = 30, [RankType.Level3] = 40 };

    public readonly Dictionary<RankType, AllRankInfo> dicRankInfolist = [];

    public void UpdataArenaList(Reply reply)
    {
        Keep(RankType.AREAR, [.. Sixes(reply.Text(0)).Select(Row)], Sixes(reply.Text(1)).Select(Row).FirstOrDefault());

        static RankInfo Row(string[] values) => new()
        {
            Type = RankType.AREAR, roldId = values[0], name = values[1], lv = values[2], hand = values[3], scores = values[4],
            rank = values[5],
        };
    }

    public void ReSolveLevelRankInfo(Reply reply)
    {
        var type = LevelCodes.FirstOrDefault(board => board.Value == reply.Int(0)).Key;
        if (LevelCodes.ContainsKey(type)) Keep(type, reply);
    }

    public AllRankInfo ReSolveExpeditionInfo(Reply list) => Keep(RankType.Expedition, list);

    /// <summary>The guilds come in the order of their ranks.</summary>
    public void ReSolveGuildWarInfo(Reply reply)
    {
        var rows = Records(RankType.Guild, reply.Text(1));
        foreach (var (place, row) in rows.Index()) row.rank = $"{place + 1}";
        Keep(RankType.Guild, rows, Records(RankType.Guild, reply.Text(2)) is [var own, ..]
            ? rows.Find(row => row.GuildId == own.GuildId)
            : null);
    }

    private static IEnumerable<string[]> Sixes(string text) =>
        string.Concat(text.Where(letter => letter is not ('{' or '}' or '"'))).Split(',').Chunk(6).Where(values => values.Length == 6);

    private static List<RankInfo> Records(RankType type, string text) =>
        [.. CommonFunction.GetUnserializeFormListPack(text).Where(record => record.Count > 0).Select(record => RankInfo.Of(type, record))];

    private AllRankInfo Keep(RankType type, Reply reply) =>
        Keep(type, Records(type, reply.Text(1)), Records(type, reply.Text(2)).FirstOrDefault());

    private AllRankInfo Keep(RankType type, List<RankInfo> rows, RankInfo? own) => dicRankInfolist[type] = new AllRankInfo
    {
        frist = rows.FirstOrDefault() ?? new RankInfo(), list = [.. rows.Skip(1)], my = own ?? new RankInfo { Type = type },
    };
}
