namespace Lantern.Game.Features.Guild;

/// <summary>A member's row in the list.</summary>
public class FamilyMemberItem : PoolItemBase
{
    [Bound] public Picture m_frame = null!, m_Icon = null!, m_identity = null!;
    [Bound] public Label m_MemberName = null!, m_Post = null!, m_level = null!, m_Status = null!;
    [Bound] public Label m_ContributionToday = null!, m_ContributionTotal = null!;
    [Bound] public Node m_OnLine = null!, m_OffLine = null!;

    private GuildMemberInfo m_GuildMemberInfo = null!;

    public override void SetInit(object obj)
    {
        var member = m_GuildMemberInfo = (GuildMemberInfo)obj;
        m_frame.Name = RoleChecks.IsMyId(member.Id) ? "row_own" : "row";
        (m_Icon.Name, m_Icon.Gray) = (PersonalInfo.PortraitOf(member.Icon), !member.State);
        (m_identity.Name, m_Post.Text) = ($"{member.BuyType}", colour.PostInk(member.post, member.postName));
        (m_MemberName.Text, m_level.Text) = (member.Name, $"{member.level}");
        (m_ContributionToday.Text, m_ContributionTotal.Text) = (Given(member.ContributionToday), Given(member.historycontributionTotal));
        (m_OnLine.Shown, m_OffLine.Shown) = (member.State, !member.State);
        m_Status.Text = member.State ? member.LastSeen.In(colour.greenInk) : member.LastSeen;
    }

    [Op] public void OnClick() => GuildScreens.Open<FamilyMemberButton>(m_GuildMemberInfo);

    private static string Given(int sum) => sum == 0 ? "–" : $"{sum:n0}";
}
