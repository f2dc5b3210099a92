namespace Lantern.Game.Features.Guild;

/// <summary>Moves the player into a vacant post.</summary>
public class FamilyBuyPage() : GuildDeal(GuildEvents.FamilyBuyPanelQuit)
{
    private const int StepDownText = 610098;

    private GuildRelation Post => (GuildRelation)_data!;

    public static string About(int rank) =>
        ConfigManager.Instance.GetGuildPositionCostDBNode(rank) is { } row ? Content.English ? row.english : row.description : "";

    public override void OnConfirm()
    {
        if (Store.m_familyInfo.post < Post.position) Tips.CreateTipsBox(Buy, this.GetText(StepDownText));
        else Buy();
    }

    protected override void OnInit()
    {
        m_des!.Text = $"{colour.PostText(Store.m_familyInfo.post)} → {colour.PostText(Post.position)}\n{About(Post.position)}";
        ShowPrice(CommonFunction.GetPostPrice(Post.position));
    }

    private void Buy() => GuildScreens.Raise(GuildEvents.CS_Request_PromotionDemoted, new[] { Post.position, Post.positionID });
}

/// <summary>Takes a post that was offered in the log.</summary>
public class FamilySubordinatePage2() : GuildDeal(GuildEvents.FamilyBuyPanelQuit)
{
    private const int OfferText = 610082;

    /// <summary>Who offers, that member's id, the post and its rank.</summary>
    private List<string> Offer => ((GuildDynamicInfo)_data!).data;

    public override void OnConfirm() => GuildScreens.Raise(GuildEvents.CS_Request_PromotionDemoted, ColumnText.IntOrZero(Offer[2]));

    protected override void OnInit()
    {
        var rank = ColumnText.IntOrZero(Offer[3]);
        m_des!.Text = this.GetText(OfferText, 0, colour.PostText(rank), Offer[0].In(colour.name));
        ShowPrice(CommonFunction.GetPostPrice(rank));
    }
}

/// <summary>Removes a member, for half the price of the post.</summary>
public class FamilyKickOutPage() : GuildDeal(GuildEvents.FamilyKickOutPagefdgfdhg)
{
    private const int QuestionText = 610062;

    private GuildRelation Post => (GuildRelation)_data!;

    public override void OnConfirm() => GuildScreens.Raise(GuildEvents.CS_Request_Kickedout, new[] { Post.id, Post.position, Post.positionID });

    protected override void OnInit()
    {
        m_des!.Text = this.GetText(QuestionText, 0, colour.PostText(Post.position), Post.name);
        ShowPrice(CommonFunction.GetPostPrice(Post.position) / 2);
    }
}
