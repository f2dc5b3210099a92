namespace Lantern.Game.Features.Guild;

/// <summary>The menu of what can be done with a member.</summary>
public class FamilyMemberButton() : GuildPopup(GuildEvents.FamilyMemberButtonDESTROY)
{
    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Label m_title = null!;

    protected override void OnInit()
    {
        var member = (GuildMemberInfo)_data!;
        var (isOther, isBelow) = (!RoleChecks.IsMyId(member.Id), Store.m_familyInfo.post < member.post);
        m_title.Text = member.Name;
        CreateItem(GuildMemberType.FRIEND, isOther);
        CreateItem(GuildMemberType.CHAT, isOther);
        CreateItem(GuildMemberType.KICKOUT, isBelow);
        CreateItem(GuildMemberType.SUBORDINATE, isOther && isBelow && Store.getAuthority.recruit == 1);
        if (Store.m_familyInfo.post == 1) CreateItem(GuildMemberType.HandOver, isOther);
        else if (!AppConfig.Instance.isPublish) CreateItem(GuildMemberType.Jump, isOther);
        m_UIGrid.LayOut();

        void CreateItem(GuildMemberType type, bool isAllowed) =>
            GoodsLook.Make<FamilyMemberButtonItem>(FamilyMemberButtonItem.Template, m_UIGrid.Node).SetInit(member, type, isAllowed);
    }
}

/// <summary>The menu of what can be done with a post. It depends on who holds the post.</summary>
public class FamilyRelationButton : GuildPopup
{
    private const int LowestRank = 5;

    [Bound] public Grid m_UIGrid = null!;
    [Bound] public Label m_title = null!;

    private GuildRelation m_GuildRelation = null!;

    protected override void OnInit()
    {
        m_GuildRelation = (GuildRelation)_data!;
        Listen(GuildEvents.FamilyRelationButtonDESTROY, _ => CloseWhenChanged());
        m_title.Text = m_GuildRelation.IsHeld ? m_GuildRelation.name : GuildPosts.GetPostName(m_GuildRelation.position);
        if (m_GuildRelation.State == GuildRelationState.Solicit) SetInit2();
        else if (m_GuildRelation.State == GuildRelationState.OtherSolicit) SetInit3();
        else SetInit();
        m_UIGrid.LayOut();
    }

    // On a slow line the menu may be open before the tree comes.
    private void CloseWhenChanged()
    {
        var (tree, shown) = (Store.m_GuildRelate, (m_GuildRelation.positionID, m_GuildRelation.id, m_GuildRelation.State));
        if (!tree.SubordinateList.Append(tree.mine).Append(tree.Boss)
            .Any(post => post != null && (post.positionID, post.id, post.State) == shown)) OnClose();
    }

    /// <summary>Somebody holds the post.</summary>
    private void SetInit()
    {
        CreateItem(GuildMemberType.PlayerInfo);
        CreateItem(GuildMemberType.Subordinate, m_GuildRelation.position < LowestRank);
        CreateItem(GuildMemberType.KICKOUT2, Store.m_familyInfo.post < m_GuildRelation.position);
    }

    /// <summary>The player may fill the post.</summary>
    private void SetInit2()
    {
        CreateItem(GuildMemberType.Recruit);
        CreateItem(GuildMemberType.Subordinate, m_GuildRelation.position < LowestRank);
    }

    /// <summary>Others fill the post; the player may only take it.</summary>
    private void SetInit3()
    {
        CreateItem(GuildMemberType.Jump2, Store.m_familyInfo.post != 1);
        CreateItem(GuildMemberType.Recruit, isAllowed: false);
        CreateItem(GuildMemberType.Subordinate, m_GuildRelation.position < LowestRank);
    }

    private void CreateItem(GuildMemberType type, bool isAllowed = true) =>
        GoodsLook.Make<FamilyMemberButtonItem>(FamilyMemberButtonItem.Template, m_UIGrid.Node).SetInit2(m_GuildRelation, type, isAllowed);
}
