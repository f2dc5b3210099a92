namespace Lantern.Game.Features.Guild;

/// <summary>The board of the last season, asked for once.</summary>
public class FamilyHistoryPage() : GuildPopup(CLOSE)
{
    public const string UI_Updata = "FamilyHistoryPageUpdata", CLOSE = "FamilyHistoryPageCLOSE";

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Node m_nobody = null!;

    private List<GuildHistroyInfo> m_infoList = [];

    [Op] public void OnClickTip() => GuildScreens.Open<FamilyWarAllPageTips>();

    protected override void OnInit()
    {
        Listen(UI_Updata, _ => Draw());
        Draw();
        if (m_infoList.Count == 0) GuildScreens.Raise(GuildEvents.CS_Request_WarRecord);
    }

    private void Draw()
    {
        m_infoList = Store.GetGuildHistroyInfoList();
        m_nobody.Shown = m_infoList.Count == 0;
        m_loopPool.Show(m_infoList);
    }
}

/// <summary>A guild on the board of the last season.</summary>
public class FamilyHistoryPageItem : PoolItemBase
{
    [Bound] public Picture m_topRank = null!;
    [Bound] public Label m_rank = null!, m_PlayerName2 = null!, m_win = null!, m_battleCount = null!;

    public override void SetInit(object obj)
    {
        var line = (GuildHistroyInfo)obj;
        FamilyWinItem.ShowRank(line.rank, m_topRank, m_rank);
        (m_PlayerName2.Text, m_win.Text, m_battleCount.Text) = (line.name, $"{line.win}", $"/ {line.battleCount}");
    }
}
