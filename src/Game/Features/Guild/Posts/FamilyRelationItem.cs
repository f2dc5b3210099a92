namespace Lantern.Game.Features.Guild;

/// <summary>A post, as a node of the tree or a row of its list.</summary>
public class FamilyRelationItem : PoolItemBase
{
    private const int VacantText = 610186;

    [Bound] public Picture m_head = null!, m_identity = null!;
    [Bound] public Label m_name = null!;
    [Bound] public Node m_order = null!;
    [Bound] public Node? m_light;

    public GuildRelation m_GuildRelation = null!;

    public override void SetInit(object obj)
    {
        var (post, sought) = (m_GuildRelation = (GuildRelation)obj, FamilyVo.Instance.RelationLightId);
        (m_head.Name, m_head.Gray, m_order.Shown) = (post.IsHeld ? PersonalInfo.PortraitOf(post.icon) : "", !post.isOnLine, !post.IsHeld);
        m_identity.Name = CommonFunction.GetPostIcon(post.position);
        m_name.Text = post.IsHeld ? colour.Member(post.name, post.id, post.position) : this.GetText(VacantText).In(colour.gray);
        m_light?.Shown = sought == 0 ? post.IsOwn : sought == post.positionID;
    }

    [Op] public void OnMenu() => FamilyMemberButton.OpenFor(m_GuildRelation);
    [Op] public void OnCentre() => GuildScreens.Raise(GuildEvents.CS_Request_Relation, m_GuildRelation.positionID);
}
