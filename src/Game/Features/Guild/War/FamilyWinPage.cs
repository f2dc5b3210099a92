namespace Lantern.Game.Features.Guild;

/// <summary>The guilds of this season by their wins, and above them the wins of the player's guild.</summary>
public class FamilyWinPage() : GuildPage(GuildEvents.FamilyWinPageUI_UPDATE)
{
    [Bound] public Label m_winNumber = null!;
    [Bound] public LoopPool m_loopPool = null!;

    [Op] public void OnClickRefresh() => GuildScreens.Refresh(GuildEvents.CS_Request_GuildWar_CurRank);

    protected override void Draw()
    {
        var board = Store.GetGuildWinInfoList();
        if (board.Find(line => line.IsOwn) is { } own) m_winNumber.Text = $"{own.win}";
        m_loopPool.Show(board);
    }
}

/// <summary>A guild on the board. The player's own is marked.</summary>
public class FamilyWinItem : PoolItemBase
{
    private static readonly string[] Medals = ["Win_champion", "Win_second", "Win_third"];

    [Bound] public Picture m_topRank = null!;
    [Bound] public Label m_guildRank = null!, m_guildName = null!, m_matchWon = null!;
    [Bound] public Node m_myGuild = null!;

    /// <summary>The first three have medals.</summary>
    public static void ShowRank(int rank, Picture medal, Label number) =>
        (medal.Name, number.Text) = rank <= Medals.Length ? (Medals[rank - 1], "") : ("", $"{rank}");

    public override void SetInit(object obj)
    {
        var line = (FamilyWinInfo)obj;
        ShowRank(line.rank, m_topRank, m_guildRank);
        m_myGuild.Shown = line.IsOwn;
        (m_guildName.Text, m_matchWon.Text) = (line.name, line.win.In(m_myGuild.Shown ? colour.white : colour.green));
    }
}
