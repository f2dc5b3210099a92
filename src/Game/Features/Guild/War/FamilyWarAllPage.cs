namespace Lantern.Game.Features.Guild;

/// <summary>The members who can be invited to a seat, or the invitations received.</summary>
public class FamilyWarAllPage() : GuildPopup(GuildEvents.FamilyWarAllPage1)
{
    private const int InviteText = 610123, InvitationsText = 610105;

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Label m_Title = null!, m_nobody = null!;
    [Bound] public Node btnAll = null!;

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
        var isInvited = Type == GuildWarAllItemType.Invite;
        (m_Title.Text, btnAll.Shown) = (this.GetText(isInvited ? InvitationsText : InviteText), !isInvited);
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
        m_nobody.Text = Type == GuildWarAllItemType.Invite ? DisplayLanguage.Pick("现在没有人请你。", "No invitations right now.")
            : DisplayLanguage.Pick("没有别人能请了。", "Nobody else can be invited.");
    }
}

/// <summary>How to fill a war team.</summary>
public class FamilyWarAllPageTips : GuildPopup;

/// <summary>The rules of the war.</summary>
public class FamilyWarTips : GuildPopup;
