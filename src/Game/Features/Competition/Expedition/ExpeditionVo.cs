/*
 * Turns the server's packed texts into records and keeps them for the expedition's screens, beside
 * lookups for places and bands. The Resolve methods go through Read, which builds new objects, so
 * a screen has to fetch the standing, card or result again after an update instead of holding the
 * old one. The past fights pile up by id, page after page, until ForgetFights empties them.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>What the server has sent about the expedition's ladder.</summary>
[Lasts(One.Login)]
public class ExpeditionVo : Singleton<ExpeditionVo>
{
    /// <summary>
    /// EmblemOf starts from BestEmblem and takes off 2 for each step: 0 gives 12, 1 gives 10, and
    /// from 6 on it stays at 0.
    /// </summary>
    private const int NotRankedText = 1031, BestEmblem = 12;

    public readonly Dictionary<int, ExpeditionBattleRecordInfo> m_ExpeditionBattleRecordInfo = [];
    public ExpeditionBasicInfo m_ExpeditionBasicInfo = new();
    public RuleDescribeInfo m_RuleDescribeInfo = new(0, 0);
    public ExpeditionPersonalInfo m_ExpeditionPersonalInfo = new();
    public ExpeditionResultInfo m_ExpeditionResult = new();

    /// <summary>The last page of records was empty.</summary>
    public bool isDoneExpeditionBattleRecord;

    /// <summary>How many places the board has.</summary>
    public static int BoardLength => Constant("Expeditionlist");

    public static int Constant(string name) => ColumnText.IntOrZero(ConfigManager.Constant(name));

    /// <summary>
    /// On a board of 100 places, 100 is written as a number and 101 as the text for players not
    /// ranked.
    /// </summary>
    public static string PlaceText(int place) => place > BoardLength ? ExtensionManager.GetText(null, NotRankedText) : $"{place}";

    /// <summary>The band of a place; an empty row for a place below all bands.</summary>
    public static ExpeditionRewardDBNode ScanExpeditionRewardDBNodeByRanking(int ranking) =>
        ConfigManager.Instance.GetAllExpeditionRewardDBNode().Values.Where(band => band.lowrank >= ranking).MinBy(band => band.lowrank)
            ?? new();

    public static string HonourOf(ExpeditionRewardDBNode band) => band.id == 0 ? "" : band.GetText(band.honornameID);

    /// <summary>Gives everybody on a board the title of their place.</summary>
    public static void Entitle(AllRankInfo board)
    {
        // The rows are changed in place. The first and the player's own are held apart from the
        // list, so they are appended here to get their titles too.
        foreach (var row in board.list.Append(board.frist).Append(board.my))
        {
            // The band chosen has the smallest lowrank that still reaches the place: with bands
            // ending at 10 and 50, place 11 gets the second. Band ids count from 1 and icons from
            // 0, hence the id - 1 below.
            var band = ScanExpeditionRewardDBNodeByRanking(ColumnText.IntOrZero(row.rank));
            (row.honorName, row.honorIcon) = (HonourOf(band), band.id - 1);
        }
    }

    /// <summary>The picture in "honour_Common" of a band, counted from 0.</summary>
    public static string EmblemOf(int honorIcon) => $"{Math.Clamp(BestEmblem - 2 * honorIcon, 0, BestEmblem)}";

    /// <summary>
    /// The flag goes with the records; left true, it would still report the end of the pages while
    /// the store is empty.
    /// </summary>
    public void ForgetFights()
    {
        m_ExpeditionBattleRecordInfo.Clear();
        isDoneExpeditionBattleRecord = false;
    }

    public void ResolveBasicInfo(string text)
    {
        // Taken before the object is replaced, so that the present rivals can be put back if the
        // text brings none.
        var rivals = m_ExpeditionBasicInfo.enemyList;
        m_ExpeditionBasicInfo = Read<ExpeditionBasicInfo>(text).FirstOrDefault() ?? new();
        // The same text is read again, now one level deeper for the rivals. This has to follow the
        // replacement above, as it fills the new object's list.
        ResolveChallengers(text, depth: 2);

        // At midnight and after the day's pay, only the player's own standing comes.
        if (m_ExpeditionBasicInfo.enemyList.Count == 0) m_ExpeditionBasicInfo.enemyList = rivals;
    }

    public void ResolveChallengers(string text, int depth = 1) =>
        m_ExpeditionBasicInfo.enemyList = [.. Read<ExpeditionItemInfo>(text, depth).OrderBy(rival => rival.rank)];

    public void ResolveCard(string card, string lineUp)
    {
        m_ExpeditionPersonalInfo = Read<ExpeditionPersonalInfo>(card).FirstOrDefault() ?? new();
        // Set after the card, because the line above replaces the whole object and would drop a
        // line-up set earlier.
        m_ExpeditionPersonalInfo.m_queuelist = QueueInfo.Led(CommonFunction.GetUnserializeFormListPack(lineUp).Select(QueueInfo.ReSolve2));
    }

    public void ResolveRecords(string text)
    {
        var records = Read<ExpeditionBattleRecordInfo>(text).ToList();
        // Only an empty answer marks the end. A page with a single record leaves the flag false,
        // so it takes one more request to learn that nothing follows.
        isDoneExpeditionBattleRecord = records.Count == 0;
        // Keyed by id, so a record that comes twice replaces itself and is not listed twice.
        foreach (var record in records) m_ExpeditionBattleRecordInfo[record.id] = record;
    }

    public List<ExpeditionBattleRecordInfo> GetExpeditionBattleRecordInfo() =>
        [.. m_ExpeditionBattleRecordInfo.Values.OrderByDescending(record => record.fightTime)];

    /// <summary>
    /// Text 0 holds the settlement, text 1 the player's army and text 2 the rival's. A win can't
    /// worsen the place: with an old place of 8 and a reported 12, rank becomes 8.
    /// </summary>
    public void ReSovleExpeditionResult(Reply list)
    {
        var result = m_ExpeditionResult = Read<ExpeditionResultInfo>(list.Text(0)).FirstOrDefault() ?? new();
        (result.myQueue, result.enemyQueue) = (QueueInfo.ListOf(list.Text(1), isOwn: true), QueueInfo.ListOf(list.Text(2)));
        if (result.isWin) result.rank = Math.Min(result.rank, result.oldrank);
    }

    /// <summary>
    /// Empty groups of fields are dropped, so a text without content yields no record and callers
    /// that need one fall back on a new object. The records are made anew at each enumeration,
    /// which is why callers store the result instead of the query.
    /// </summary>
    private static IEnumerable<T> Read<T>(string text, int depth = 1) where T : class, new() =>
        CommonFunction.GetUnserializeFormListPack(text, depth).Where(fields => fields.Count > 0).Select(fields =>
        {
            var record = new T();
            CommonFunction.ReSolveValue(record, fields);
            return record;
        });
}
