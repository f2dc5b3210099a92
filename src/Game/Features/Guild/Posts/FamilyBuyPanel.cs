/*
 * Lists vacant posts under one tab for each rank. Store.isbuy selects the mode and must be set
 * before the panel opens: true asks for the posts of three fixed ranks, false waits for the list
 * that ShowMoves requests. Each FamilyBuyPanel_UI_UPDATE rebuilds the tabs from the store, and
 * OnTab then fills the pool with the posts of the chosen rank.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>The vacant posts, by rank, with their number on each tab.</summary>
public class FamilyBuyPanel() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    private const int CountText = 610076;

    private static readonly GuildBuyType[] Bought = [GuildBuyType.POST1, GuildBuyType.POST2, GuildBuyType.POST3];

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public List<Toggle> m_tabs = [];
    [Bound] public List<Label> m_ButtonDes = [];

    /// <summary>The rank of each tab.</summary>
    private GuildBuyType[] typelist = [];

    /// <summary>Opens the panel with the posts to which a member could move, instead of those that can be bought.</summary>
    public static void ShowMoves(int member)
    {
        // Has to come before Open, since OnInit reads the flag to decide whether to request the
        // fixed ranks.
        Store.isbuy = false;
        GuildScreens.Open<FamilyBuyPanel>();
        GuildScreens.Raise(GuildEvents.CS_Request_TeamPositionList, member);
    }

    /// <summary>The rank that is shown.</summary>
    private GuildBuyType m_GuildBuyType = GuildBuyType.POST1;

    [Op]
    public void OnTab(int tab)
    {
        // An index beyond typelist gives the enum's default value instead of an exception.
        m_GuildBuyType = typelist.ElementAtOrDefault(tab);
        m_loopPool.Show(Store.GetGuildBuyTypeList(m_GuildBuyType));
    }

    protected override void OnInit()
    {
        Listen(GuildEvents.FamilyBuyPanel_UI_UPDATE, _ => InitButtonDes());
        if (Store.isbuy)
            foreach (var rank in Bought) GuildScreens.Raise(GuildEvents.CS_Request_PositionList, (int)rank);
    }

    private void InitButtonDes()
    {
        // When moving, ranks without posts are dropped, the rest sorted, and no more kept than
        // there are tabs.
        typelist = Store.isbuy
            ? Bought
            : [.. Store.GuildBuyTypeList.Where(rank => rank.Value.Count > 0).Select(rank => rank.Key).Order().Take(m_tabs.Count)];
        foreach (var (tab, toggle) in m_tabs.Index())
        {
            // The toggles and count labels are parallel lists, so m_ButtonDes needs an entry for
            // each tab.
            toggle.Node.Shown = m_ButtonDes[tab].Node.Shown = tab < typelist.Length;
            if (!toggle.Node.Shown) continue;
            foreach (var label in toggle.Node.Below<Label>(true)) label.Text = GuildPosts.GetPostName((int)typelist[tab]);
            m_ButtonDes[tab].Text = this.GetText(CountText, 0, Store.GetGuildBuyTypeList(typelist[tab]).Count);
        }
        // Keeps the rank that was open across updates. If it is no longer listed, IndexOf gives -1
        // and Max turns that into the first tab.
        var shown = Math.Max(Array.IndexOf(typelist, m_GuildBuyType), 0);
        // The toggle is set with tell off because OnTab is called directly on the next step.
        m_tabs[shown].Set(true, tell: false);
        OnTab(shown);
    }
}
