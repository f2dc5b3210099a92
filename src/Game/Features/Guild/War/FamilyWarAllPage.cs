namespace Lantern.Game.Features.Guild;

/// <summary>Opened with a seat's position, the members who can be invited to it; else the invitations received.</summary>
public class FamilyWarAllPage() : GuildPopup(GuildEvents.FamilyWarAllPage1)
{
    private const int RulesText = 610183, InviteText = 610123, InvitationsText = 610105;

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Label m_Title = null!;
    [Bound] public Node btnAll = null!;

    public int? Seat => _data as int?;

    public void Invite(GuildWarListInfo member) =>
        GuildScreens.Raise(GuildEvents.CS_Request_InviteInTeam, new[] { member.sId, Seat!.Value });

    [Op] public void OnClickTip() => GuildScreens.Explain(RulesText);
    [Op] public void OnClickInvite() => Store.Invitable.ForEach(Invite);
    [Op] public void OnClickRefresh() =>
        GuildScreens.Raise(Seat == null ? GuildEvents.CS_Request_InviteList : GuildEvents.CS_Request_CanInviteList, Seat);

    protected override void OnInit()
    {
        (m_Title.Text, btnAll.Shown) = (this.GetText(Seat == null ? InvitationsText : InviteText), Seat != null);
        Listen(GuildEvents.FamilyWarAllPage2, _ => m_loopPool.Show(Seat == null ? Store.Invitations : Store.Invitable));
        OnClickRefresh();
    }
}
