namespace Lantern.Game.Features.Guild;

/// <summary>The header that the pages about a vacant post share: that post beside the player's own, and its price.</summary>
public class PostHeader : Component
{
    private const int ToText = 1004, UpText = 1006, DownText = 1007;

    [Bound] public Picture m_Post0 = null!, m_Post1 = null!;
    [Bound] public Label m_PostDes0 = null!, m_PostDes1 = null!, m_target = null!, m_des = null!, m_spend = null!;

    public void Show(GuildRelation target)
    {
        var own = FamilyVo.Instance.m_familyInfo.post;
        (m_Post0.Name, m_Post1.Name) = (GuildPosts.GetPostIcon(target.position), GuildPosts.GetPostIcon(own));
        (m_PostDes0.Text, m_PostDes1.Text) = (colour.PostText(target.position), colour.PostText(own));
        m_target.Text = $"{this.GetText(ToText)}:";
        m_des.Node.Shown = own != target.position;
        m_des.Text = own < target.position ? this.GetText(DownText).In(colour.red) : this.GetText(UpText).In(colour.green);
        m_spend.Text = $"{GuildPosts.GetPostPrice(target.position)}";
    }
}

/// <summary>Moves the player into the vacant post whose menu was opened last.</summary>
public class FamilyJumpPage() : GuildPopup(GuildEvents.FamilyBuyPanelQuit)
{
    [Bound] public PostHeader m_header = null!;

    /// <summary>The price is only shown: the server checks it.</summary>
    public static void Take(GuildRelation post) =>
        GuildScreens.Raise(GuildEvents.CS_Request_PromotionDemoted, new[] { post.position, post.positionID });

    [Op] public void BtnComfirm() => Take(Store.TempGuildRelation);

    protected override void OnInit() => m_header.Show(Store.TempGuildRelation);
}
