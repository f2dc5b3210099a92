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
