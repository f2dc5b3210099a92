namespace Lantern.Game.Features.Guild;

/// <summary>The vacant posts that can be bought, by rank, with their number on each tab.</summary>
public class FamilyBuyPanel() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    private const int CountText = 610076;

    private static readonly int[] Bought = [2, 3, 4];

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public List<Toggle> m_tabs = [];
    [Bound] public List<Label> m_counts = [];

    private int[] _ranks = [];

    [Op] public void OnTab(int tab) => m_loopPool.Show(Store.GuildBuyTypeList.GetValueOrDefault(_ranks.ElementAtOrDefault(tab), []));

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyBuyPanel_UI_UPDATE, _ => Draw());
        if (Store.isbuy)
            foreach (var rank in Bought) GuildScreens.Raise(GuildEvents.CS_Request_PositionList, rank);
    }

    private void Draw()
    {
        _ranks = Store.isbuy ? Bought : [.. Store.GuildBuyTypeList.Where(rank => rank.Value.Count > 0).Select(rank => rank.Key).Order().Take(m_tabs.Count)];
        foreach (var (tab, toggle) in m_tabs.Index())
        {
            toggle.Node.Shown = tab < _ranks.Length;
            if (!toggle.Node.Shown) continue;
            foreach (var label in toggle.Node.Below<Label>(true).Where(label => !m_counts.Contains(label))) label.Text = CommonFunction.GetPostName(_ranks[tab]);
            m_counts[tab].Text = this.GetText(CountText, 0, Store.GuildBuyTypeList.GetValueOrDefault(_ranks[tab], []).Count);
        }
        m_tabs[0].Set(true, tell: false);
        OnTab(0);
    }
}
