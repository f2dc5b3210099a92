/*
 * Presents one post both in the tree and in the sliding list, with optional widgets for the parts
 * that just one layout has. SetInit binds a post, while ShowNoPost marks a place that does not
 * exist. Taps then work on the bound m_GuildRelation: OnMenu opens its menu or offers it to a
 * waiting guest, OnClickRelate leads to the purchase, and OnCentre asks for the tree around it.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>A post, as a node of the tree or a row of its list.</summary>
public class FamilyRelationItem : PoolItemBase
{
    private const int VacantText = 610186, NoPostText = 610096, NobodyBelowText = 610097, MasterStaysText = 610088,
        InviteText = 610206, LowestRank = 5;

    [Bound] public Picture m_head = null!, m_identity = null!, m_order = null!;
    [Bound] public Label m_name = null!;
    /// <summary>
    /// OnCentre also reads a missing level label as the sign of a tree node rather than a list row.
    /// </summary>
    [Bound] public Label? m_level;
    [Bound] public Picture? m_online;
    [Bound] public Node? m_light, m_lock;

    /// <summary>Buys a vacant post at once.</summary>
    [Bound] public Node? m_buy;

    public GuildRelation m_GuildRelation = new();

    public override void SetInit(object obj)
    {
        var post = m_GuildRelation = (GuildRelation)obj;
        (m_head.Name, m_head.Gray) = (post.IsHeld ? PersonalInfo.PortraitOf(post.icon) : "", !post.isOnLine);
        m_identity.Name = $"{post.BuyType}";
        (m_order.Node.Shown, m_order.Name) = (!post.IsHeld, post.State == GuildRelationState.Solicit ? "glyph_plus" : "glyph_flag");
        m_name.Text = post.IsHeld ? colour.Member(post.name, post.id, post.position) : this.GetText(VacantText).In(colour.gray);
        m_level?.Text = post.IsHeld ? Contenders.Level(post.level) : "";
        m_online?.Node.Shown = post.IsHeld;
        m_online?.Name = post.OnlineName;
        m_light?.Shown = post.isLight;
        // Undoes the lock of an earlier ShowNoPost, as the same item is bound again and again.
        m_lock?.Shown = false;
        m_buy?.Shown = post.State == GuildRelationState.OtherSolicit;
    }

    /// <summary>An empty place: the post above it has fewer subordinates.</summary>
    public void ShowNoPost(int place)
    {
        // The NULL type makes OnCentre ignore taps on this place.
        m_GuildRelation = new GuildRelation { Type = GuildRelationType.NULL };
        (m_head.Name, m_identity.Name, m_name.Text) = ("", "", this.GetText(NoPostText, 0, place).In(colour.red));
        m_order.Node.Shown = false;
        m_online?.Node.Shown = false;
        m_light?.Shown = false;
        m_buy?.Shown = false;
        m_lock?.Shown = true;
    }

    [Op]
    public void OnMenu()
    {
        // Stored before any page opens, because the pages about a vacant post read their target
        // from here.
        FamilyVo.Instance.TempGuildRelation = m_GuildRelation;
        GuildScreens.Raise(GuildEvents.FamilyRelationPagePlayUp, false);
        // A guest waiting in the store turns a tap on a Solicit post into an invitation. Without a
        // guest the menu opens, except for posts in the Default state.
        if (m_GuildRelation.State == GuildRelationState.Solicit && FamilyVo.Instance.Guest is { } guest) AskFor(guest);
        else if (m_GuildRelation.State != GuildRelationState.Default) GuildScreens.Open<FamilyRelationButton>(m_GuildRelation);
    }

    private void AskFor(FriendAllInfo guest)
    {
        // Held in a local so that the confirmation invites to the post named in the question, even
        // if this item has since been bound to another.
        var post = m_GuildRelation;
        Tips.CreateTipsBox(() =>
        {
            // The guest is used up on confirmation; if the question is declined, the guest stays
            // and the next tap asks again.
            FamilyVo.Instance.Guest = null;
            GuildScreens.Raise(GuildEvents.CS_Request_Invite, new[] { guest.roleSID, post.position, post.positionID });
        }, this.GetText(InviteText, 0, Contenders.Name(guest.name), GuildPosts.GetPostName(post.position)));
    }

    [Op]
    public void OnClickRelate()
    {
        if (FamilyVo.Instance.m_familyInfo.post == 1) this.CreateTipsText(MasterStaysText);
        else GuildScreens.Open<FamilyBuyPage>(m_GuildRelation.As<GuildBuyinfo>());
    }

    [Op]
    public void OnCentre()
    {
        if (m_GuildRelation.Type == GuildRelationType.NULL) return;
        // A held post of rank 5 has nobody below it, so a tree node shows a tip instead. List rows
        // pass, since centring on one still brings its surroundings into view.
        if (m_GuildRelation is { position: LowestRank, IsHeld: true } && Node.Above<FamilyRelationPage>() != null && m_level == null)
        {
            this.CreateTipsText(NobodyBelowText);
            return;
        }
        GuildScreens.Raise(GuildEvents.CS_Request_Relation, m_GuildRelation.positionID);
        // Lowers the list so that the tree is visible.
        GuildScreens.Raise(GuildEvents.FamilyRelationPagePlayUp, false);
    }
}
