namespace Lantern.Game.Features.Guild;

/// <summary>The guild that a mail is about, by its name in both languages.</summary>
public record MailGuildInfo(string Guild)
{
    public string GuildName => DisplayLanguage.NameOf(Guild);
}

/// <summary>A guild's offer of a post, as a mail brings it.</summary>
/// <param name="isMember">The reader is in the guild already.</param>
/// <param name="inviterPosition">The rank of the member who invites.</param>
public record MailGuildInviteInfo(int GuildId, string Guild, string Inviter, int position, int positionid, int mailId = 0,
    bool isMember = false, int inviterPosition = 2) : MailGuildInfo(Guild)
{
    private const int InvitationTitle = 1019, PostTitle = 610172;

    public string GuildNameMaster => Contenders.Name(Inviter);

    public string SecondTitle => this.GetText(isMember ? PostTitle : InvitationTitle);

    /// <summary>Reads "family kind inviter guild guildId x rank post inviter's-rank …"; null if the text is shorter.</summary>
    public static MailGuildInviteInfo? Resolve(string[] words, int mailId, bool isMember)
    {
        if (words is not [_, _, var inviter, var guild, var id, _, var rank, var post, .. var rest]) return null;
        return new MailGuildInviteInfo(ColumnText.IntOrZero(id), guild, inviter, ColumnText.IntOrZero(rank),
            ColumnText.IntOrZero(post), mailId, isMember, ColumnText.IntOrZero(rest.FirstOrDefault()) is > 0 and var own ? own : 2);
    }
}

/// <summary>Shows a <see cref="MailGuildInviteInfo"/>. Accepting it first shows the price.</summary>
public class FamilyInvitePage() : GuildPopup(GuildEvents.FamilyInvitePageDESTROY)
{
    private const int PostText = 610168, InvitationText = 610169;

    [Bound] public Label m_title = null!, m_des0 = null!, m_des1 = null!, m_price = null!;
    [Bound] public Picture m_post = null!;

    private MailGuildInviteInfo m_MailGuildInviteInfo => (MailGuildInviteInfo)_data!;

    public static void Answer(MailGuildInviteInfo offer, int answer) => GuildScreens.Raise(GuildEvents.CS_Request_InviteToGuild,
        new[] { offer.GuildId, answer, offer.mailId, offer.position, offer.positionid });

    [Op] public void OnAccept() => GuildScreens.Open<FamilyInvitePageSecond>(m_MailGuildInviteInfo);

    [Op]
    public void OnRefuse()
    {
        Answer(m_MailGuildInviteInfo, 0);
        OnClose();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MailReward;

    protected override void OnInit()
    {
        var offer = m_MailGuildInviteInfo;
        m_title.Text = offer.isMember ? offer.GuildName : offer.SecondTitle;
        m_des0.Text = offer.isMember
            ? this.GetText(PostText, 0, $"{colour.PostText(offer.inviterPosition)} {offer.GuildNameMaster}")
            : this.GetText(InvitationText, 0, offer.GuildNameMaster, offer.GuildName);
        (m_des1.Text, m_post.Name) = (colour.PostText(offer.position), GuildPosts.GetPostIcon(offer.position));
        m_price.Text = $"{GuildPosts.GetPostPrice(offer.position)}";
    }
}

/// <summary>Shows the price of an offered post, and asks for the final answer. Refusing leads back to the offer.</summary>
public class FamilyInvitePageSecond() : GuildDeal(GuildEvents.FamilyInvitePageDESTROY)
{
    private const int QuestionText = 610173;

    [Bound] public Label m_title = null!;

    private MailGuildInviteInfo m_MailGuildInviteInfo => (MailGuildInviteInfo)_data!;

    public override void OnConfirm() => FamilyInvitePage.Answer(m_MailGuildInviteInfo, 1);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MailReward;

    protected override void OnInit()
    {
        m_title.Text = m_MailGuildInviteInfo.SecondTitle;
        m_des!.Text = this.GetText(QuestionText, 0, GuildPosts.GetPostName(m_MailGuildInviteInfo.position).In(colour.post));
        ShowPrice(GuildPosts.GetPostPrice(m_MailGuildInviteInfo.position));
    }
}
