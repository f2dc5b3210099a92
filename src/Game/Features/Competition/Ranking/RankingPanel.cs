/*
 * Lets the player pick a board from groups built out of the ranking table. Select notes the type
 * in mRankType, hides the board and either draws it from RankingVo or sends its request; the
 * answer fills the store, and RANKINGPANELONCLICKAREAR then leads to ShowBoard. OnInit empties the
 * store, so boards are fetched anew at each opening, while going back to one already received
 * needs no request.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>One board at a time: its first place, the other rows, and the player's own.</summary>
public class RankingPanel : UIBaseView
{
    public const int ExpeditionGroup = 3, ArenaGroup = 4, GuildGroup = 5;

    private const int NoGuildText = 610085, NotListedText = 270001;

    /// <summary>The group that the next screen begins with.</summary>
    [Lasts(One.Login)] public static int OpenByDefault = 1;

    [Lasts(One.Login)] public static RankType mRankType;

    [Bound] public Grid entries = null!;
    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public RankBase RankFirst = null!, m_myItem = null!;
    [Bound] public Label header = null!, ownTip = null!;
    [Bound] public Node board = null!, empty = null!;

    public static void Open(int group)
    {
        // Set before the panel opens, because OnInit picks the group by it and then sets it back
        // to 1 for openings that don't come through here.
        OpenByDefault = group;
        ModulesManager.Instance.OpenPanel2(CompetitionEvents.Ranking_MODEL_ADD, 1);
    }

    public override void OnClose() => ModulesManager.Instance.ClosePanel(CompetitionEvents.Ranking_MODEL_REMOVE);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EconomyView;

    protected override void OnInit()
    {
        // Both listeners are added before a group is clicked below, so that a selection or an
        // answer raised by that click would be heard.
        Listen(CompetitionEvents.RANKINGPANELOnclick, row => Select((RankingDBNode)row!));
        Listen(CompetitionEvents.RANKINGPANELONCLICKAREAR, _ =>
        {
            if (!board.Shown) ShowBoard();              // not when it is another board that has come
        });
        RankingVo.Instance.dicRankInfolist.Clear();
        // Sorted before grouping, since GroupBy keeps the order of its source: groups run by
        // maxType, and the rows in each by subType. If no group has the wanted number, the first
        // one is opened.
        var groups = ConfigManager.Instance.GetAllRankingDBNode().Values.SelectMany(group => group)
            .OrderBy(row => (row.maxType, row.subType)).GroupBy(row => row.maxType)
            .Select(rows => GoodsLook.Make<RankingTitle>("RankingTitle@01", entries.Node).SetInit(rows, entries)).ToList();
        (groups.Find(group => group.Type == OpenByDefault) ?? groups.FirstOrDefault())?.OnClick();
        entries.LayOut();
        OpenByDefault = 1;
    }

    /// <summary>
    /// Types not named here are asked for as level boards, so a board with a request of its own
    /// needs a case.
    /// </summary>
    private static string RequestOf(RankType type) => type switch
    {
        RankType.Expedition => CompetitionEvents.CS_Requset_ExpeditionRankList,
        RankType.AREAR => CompetitionEvents.CS_ReqPvpRank,
        RankType.Guild => CompetitionEvents.CS_Request_GuildRank,
        _ => CompetitionEvents.CS_ReqLevelRank,
    };

    /// <summary>
    /// Hiding the board is more than tidiness: the listener in OnInit draws an answer only while
    /// the board is hidden.
    /// </summary>
    private void Select(RankingDBNode row)
    {
        (mRankType, header.Text, board.Shown, empty.Shown) = ((RankType)row.id, this.GetText(row.subNameID), false, false);
        foreach (var entry in entries.Node.Below<RankingTitleItem>()) entry.m_pitchOn.Shown = entry.m_note == row;
        // Types found in LevelCodes send their code with the request, the others null.
        if (RankingVo.Instance.dicRankInfolist.ContainsKey(mRankType)) ShowBoard();
        else DispatchMethod.dispatchEvent(RequestOf(mRankType), RankingVo.LevelCodes.TryGetValue(mRankType, out var code) ? code : null);
    }

    private void ShowBoard()
    {
        // The answer to an earlier choice can arrive while another board is awaited. The lookup
        // then fails, and the screen stays blank until the right one comes.
        if (!RankingVo.Instance.dicRankInfolist.TryGetValue(mRankType, out var all)) return;
        // A first place without a name means an empty board; the rows and the player's own line
        // are then left alone.
        empty.Shown = all.frist.name == "";
        board.Shown = !empty.Shown;
        if (empty.Shown) return;
        RankFirst.SetInit(all.frist);
        m_loopPool.SetList(all.list);
        m_loopPool.ReSet();
        // The player gets either a row or a tip on why there is none, never both.
        var isListed = all.my.rank != RankInfo.NotListed;
        (m_myItem.Node.Shown, ownTip.Node.Shown) = (isListed, !isListed);
        if (isListed) m_myItem.SetInit(all.my);
        // On the guild board, having no guild is the reason to give; otherwise the tip is that the
        // player is not listed.
        var needsGuild = mRankType == RankType.Guild && !PersonalShowVo.Instance.Info.isHasGuild;
        ownTip.Text = needsGuild ? this.GetText(NoGuildText) : this.GetText(NotListedText, 3);
    }
}
