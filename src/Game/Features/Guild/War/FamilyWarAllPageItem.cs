namespace Lantern.Game.Features.Guild;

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

    private void Answer(int answer) =>
        GuildScreens.Raise(GuildEvents.CS_Request_IsJoinTeam, new[] { _entry.teamID, _entry.position, answer });
}
