namespace Lantern.Game.Features.Guild;

/// <summary>The members who can be invited to a seat, the invitations received, or who has fought.</summary>
public class FamilyWarAllPage() : GuildPopup(GuildEvents.FamilyWarAllPage1)
{
    /// <summary>In the order of <see cref="GuildWarAllItemType"/>.</summary>
    private static readonly int[] Titles = [610123, 610105, 610129];

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Label m_Title = null!, m_nobody = null!;
    [Bound] public Node btnAll = null!, btnTips = null!, btnRefresh = null!;

    private List<GuildWarAllItem> m_infoList = [];

    private GuildWarAllItemType Type => (GuildWarAllItemType)_data!;

    [Op] public void OnClickTip() => GuildScreens.Open<FamilyWarAllPageTips>();
    [Op] public void OnClickInvite() => m_infoList.ForEach(FamilyWarAllPageItem.Invite);

    [Op]
    public void OnClickRefresh()
    {
        if (Type == GuildWarAllItemType.Invite) GuildScreens.Refresh(GuildEvents.CS_Request_InviteList);
        else GuildScreens.Refresh(GuildEvents.CS_Request_CanInviteList, Store.m_GuildWarListTypeIndex);
    }

    protected override void OnInit()
    {
        m_Title.Text = this.GetText(Titles[(int)Type]);
        btnAll.Shown = Type == GuildWarAllItemType.OnLine;
        btnTips.Shown = btnRefresh.Shown = Type != GuildWarAllItemType.Participate;
        Listen(GuildEvents.FamilyWarAllPage2, type =>
        {
            if (type is GuildWarAllItemType changed && changed == Type) Draw();
        });
        Draw();
    }

    private void Draw()
    {
        m_loopPool.Show(m_infoList = Store.GetGuildWarAllItem(Type));
        m_nobody.Node.Shown = m_infoList.Count == 0;
        m_nobody.Text = Type switch
        {
            GuildWarAllItemType.Invite => DisplayLanguage.Pick("现在没有人请你。", "No invitations right now."),
            GuildWarAllItemType.OnLine => DisplayLanguage.Pick("没有别人能请了。", "Nobody else can be invited."),
            _ => DisplayLanguage.Pick("还没有人上过场。", "Nobody has fought yet."),
        };
    }
}

/// <summary>How to fill a war team.</summary>
public class FamilyWarAllPageTips : GuildPopup;

/// <summary>The rules of the war.</summary>
public class FamilyWarTips : GuildPopup;
