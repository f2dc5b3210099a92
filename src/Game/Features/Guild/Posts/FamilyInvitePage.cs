namespace Lantern.Game.Features.Guild;

/// <summary>A guild's offer of a post to somebody outside it.</summary>
public record MailGuildInviteInfo(int GuildId, string GuildName, string GuildNameMaster, int position, int positionid, int mailId = 0);

/// <summary>Shows a <see cref="MailGuildInviteInfo"/> with its price, and answers it.</summary>
public class FamilyInvitePage() : GuildDeal(GuildEvents.FamilyInvitePageDESTROY)
{
    private const int InvitationText = 610169;

    private MailGuildInviteInfo Offer => (MailGuildInviteInfo)_data!;

    public override void OnConfirm() => Answer(1);

    [Op] public void OnRefuse() => Answer(0);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MailReward;

    protected override void OnInit()
    {
        m_des!.Text = $"{this.GetText(InvitationText, 0, Offer.GuildNameMaster, Offer.GuildName)}\n{colour.PostText(Offer.position)}";
        ShowPrice(CommonFunction.GetPostPrice(Offer.position));
    }

    private void Answer(int accepts) => GuildScreens.Raise(GuildEvents.CS_Request_InviteToGuild,
        new[] { Offer.GuildId, accepts, Offer.mailId, Offer.position, Offer.positionid });
}
