namespace Lantern.Game.Features.Guild;

/// <summary>The guild at a glance: five pages behind five tabs.</summary>
public class FamilyPanel : GuildPopup
{
    public const string Template = "FamilyView@01";

    public enum FamilyPageType { Null, Information, Members, Develop, Shop, Battle }

    /// <summary>The number of the guild's shop among the views.</summary>
    private const int ShopView = 33;

    [Bound] public Node m_infoPage = null!, m_membersPage = null!, m_developPage = null!, m_shopPage = null!, m_battlePage = null!;
    [Bound] public List<FamilySelectButton> m_selectBtns = [];

    public readonly Dictionary<FamilyPageType, Node> dic = [];
    public FamilyPageType curPage = FamilyPageType.Information;

    [Op]
    public void OnPage(int page)
    {
        curPage = (FamilyPageType)page;
        ResetButtons(page - 1);
    }

    [Op]
    public void OnShop()
    {
        OnClose();
        ModulesManager.Instance.CommonOpenView(ShopView);
    }

    protected override void OnInit()
    {
        (dic[FamilyPageType.Information], dic[FamilyPageType.Members], dic[FamilyPageType.Develop]) =
            (m_infoPage, m_membersPage, m_developPage);
        (dic[FamilyPageType.Shop], dic[FamilyPageType.Battle]) = (m_shopPage, m_battlePage);
        ResetButtons(0);
        GuildScreens.Raise(GuildEvents.CS_Requset_GuildData, 0);
        GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberList, 0);
        GuildScreens.Raise(GuildEvents.CS_Request_OpenSacrifice);
        GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_CurRank);
    }

    private void ResetButtons(int tab)
    {
        foreach (var (place, button) in m_selectBtns.Index()) button.SetActive(place == tab);
        foreach (var (type, page) in dic) page.Shown = (int)type == tab + 1;
    }
}

/// <summary>A tab of <see cref="FamilyPanel"/>.</summary>
public class FamilySelectButton : Component
{
    [Bound] public Node m_foreSp = null!, m_backSp = null!;

    public void SetActive(bool isChosen) => (m_foreSp.Shown, m_backSp.Shown) = (isChosen, !isChosen);
}
