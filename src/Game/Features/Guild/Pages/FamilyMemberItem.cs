namespace Lantern.Game.Features.Guild;

/// <summary>A member's row.</summary>
public class FamilyMemberItem : PoolItemBase
{
    [Bound] public Picture m_Icon = null!, m_identity = null!;
    [Bound] public Label m_MemberName = null!, m_Post = null!, m_level = null!, m_Status = null!;
    [Bound] public Label m_ContributionToday = null!, m_ContributionTotal = null!;

    [Bound] public Picture m_OnLine = null!;

    private GuildMemberInfo _member = null!;

    public override void SetInit(object obj)
    {
        _member = (GuildMemberInfo)obj;
        (m_Icon.Name, m_Icon.Gray) = (PersonalInfo.PortraitOf(_member.Icon), !_member.State);
        (m_identity.Name, m_Post.Text) = (CommonFunction.GetPostIcon(_member.post), colour.PostText(_member.post));
        (m_MemberName.Text, m_level.Text) = (colour.Member(_member.Name, _member.Id, _member.post), $"{_member.level}");
        (m_ContributionToday.Text, m_ContributionTotal.Text) = ($"{_member.ContributionToday}", $"{_member.historycontributionTotal}");
        m_OnLine.Name = _member.State ? "online" : "offline";
        m_Status.Text = _member.StateDes;
    }

    [Op] public void OnClick() => FamilyMemberButton.OpenFor(_member);
}
