/*
 * Asks before a member is removed, naming the person and the post held. It must be opened with a
 * GuildRelation as its data, from which both the question and the request are built.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Removes a member, for half the price of the post.</summary>
public class FamilyKickOutPage() : GuildDeal(GuildEvents.FamilyKickOutPagefdgfdhg)
{
    private const int QuestionText = 610062;

    private GuildRelation m_GuildRelation => (GuildRelation)_data!;

    public override void OnConfirm() =>
        GuildScreens.Raise(GuildEvents.CS_Request_Kickedout,
            new[] { m_GuildRelation.id, m_GuildRelation.position, m_GuildRelation.positionID });

    protected override void OnInit()
    {
        m_des!.Text = this.GetText(QuestionText, 0, colour.PostText(m_GuildRelation.position), m_GuildRelation.name);
        // The halved price is for display; the request carries the member's id, the rank and the
        // post's id, but no amount.
        ShowPrice(GuildPosts.GetPostPrice(m_GuildRelation.position) / 2);
    }
}
