namespace Lantern.Game.Features.Guild;

/// <summary>Opened with a seat's position, the members who can be invited to it; else the invitations received.</summary>
public class FamilyWarAllPage() : GuildPopup(GuildEvents.FamilyWarPage1)
{
    private const int InviteText = 610123, InvitationsText = 610105;

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Label m_Title = null!;
    [Bound] public Node btnAll = null!;

    public int? Seat => _data as int?;

    public void Invite(GuildWarListInfo member) => GuildScreens.Raise(GuildEvents.CS_Request_InviteInTeam, new[] { member.sId, Seat!.Value });

    [Op] public void OnClickInvite() => Store.Invitable.ForEach(Invite);
    [Op] public void OnClickRefresh() => GuildScreens.Raise(Seat == null ? GuildEvents.CS_Request_InviteList : GuildEvents.CS_Request_CanInviteList, Seat);

    protected override void OnInit()
    {
        (m_Title.Text, btnAll.Shown) = (this.GetText(Seat == null ? InvitationsText : InviteText), Seat != null);
        Listen(GuildEvents.FamilyWarAllPage2, _ => m_loopPool.Show(Seat == null ? Store.Invitations : Store.Invitable));
        OnClickRefresh();
    }
}

/// <summary>A member to invite, or an invitation to answer.</summary>
public class FamilyWarAllPageItem : PoolItemBase
{
    private const int InviteText = 610114, JoinText = 610116, Join = 1, Decline = 2;

    [Bound] public Label m_name = null!, m_level = null!, m_about = null!, m_buttonDes = null!;
    [Bound] public Node m_refuse = null!;

    private GuildWarListInfo _entry = null!;

    private bool IsInvitation => _entry.teamID != 0;

    public override void SetInit(object obj)
    {
        _entry = (GuildWarListInfo)obj;
        (m_name.Text, m_level.Text, m_refuse.Shown) = (_entry.name, $"Lv{_entry.level}", IsInvitation);
        m_about.Text = IsInvitation ? GuildWarListInfo.SeatName(_entry.position) : colour.PostText(_entry.position);
        m_buttonDes.Text = this.GetText(IsInvitation ? JoinText : InviteText + _entry.state);
    }

    [Op]
    public void OnInvite()
    {
        if (IsInvitation) Answer(Join);
        else Node.Above<FamilyWarAllPage>()!.Invite(_entry);
    }

    [Op] public void OnInviteRefuse() => Answer(Decline);

    private void Answer(int answer) => GuildScreens.Raise(GuildEvents.CS_Request_IsJoinTeam, new[] { _entry.teamID, _entry.position, answer });
}
