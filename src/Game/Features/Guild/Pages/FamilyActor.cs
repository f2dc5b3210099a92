namespace Lantern.Game.Features.Guild;

/// <summary>A member on the stage of the guild's hall. A tap opens the same menu as on the member's row.</summary>
public class FamilyActor : Component
{
    [Bound] public StageFigure m_Figure = null!;
    [Bound] public Picture m_identity = null!;
    [Bound] public Label m_MemberName = null!, m_Post = null!;

    private GuildMemberInfo? _member;

    public void Show(GuildMemberInfo? member)
    {
        Node.Shown = member != null;
        if ((_member = member) == null) return;
        (m_identity.Name, m_MemberName.Text, m_Post.Text) =
            ($"{member!.BuyType}", colour.Member(member.Name, member.Id, member.post), member.postName);
        m_Figure.Show(PersonalInfo.PuppetOf(member.Icon));
    }

    [Op] public void OnClick() => GuildScreens.Open<FamilyMemberButton>(_member!);
}
