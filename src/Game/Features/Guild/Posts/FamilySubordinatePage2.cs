namespace Lantern.Game.Features.Guild;

/// <summary>Takes a post that was offered in the log.</summary>
public class FamilySubordinatePage2() : GuildDeal(GuildEvents.FamilyBuyPanelQuit)
{
    private const int OfferText = 610082;

    [Bound] public Picture m_post = null!;

    private GuildDynamicInfo m_GuildDynamicInfo => (GuildDynamicInfo)_data!;

    /// <summary>Who offers, that member's id, the post and its rank.</summary>
    private List<string> Offer => m_GuildDynamicInfo.data;

    public override void OnConfirm() => GuildScreens.Raise(GuildEvents.CS_Request_PromotionDemoted, ColumnText.IntOrZero(Offer[2]));

    protected override void OnInit()
    {
        var rank = ColumnText.IntOrZero(Offer[3]);
        m_des!.Text = this.GetText(OfferText, 0, colour.PostText(rank), Offer[0].In(colour.othersName));
        m_post.Name = GuildPosts.GetPostIcon(rank);
        ShowPrice(GuildPosts.GetPostPrice(rank));
        ShowReward(rank);
    }
}
