/*
 * Shows the change from the present post to the chosen one with its price, and raises the move
 * request by the post's id.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Moves the player into a vacant post.</summary>
public class FamilyBuyPage() : GuildDeal(GuildEvents.FamilyBuyPanelQuit)
{
    private const int StepDownText = 610098;

    private GuildBuyinfo m_GuildBuyinfo => (GuildBuyinfo)_data!;

    public override void OnConfirm()
    {
        // A smaller number is a higher rank. Going from post 2 to type 3 is a step down and asks
        // first; going from 4 to 3, or staying level, buys at once.
        if (Store.m_familyInfo.post < (int)m_GuildBuyinfo.type) Tips.CreateTipsBox(Buy, this.GetText(StepDownText));
        else Buy();
    }

    protected override void OnInit()
    {
        var post = m_GuildBuyinfo;
        m_des!.Text = $"{colour.PostText(Store.m_familyInfo.post)} → {colour.PostText((int)post.type)}\n{post.description}";
        ShowPrice(post.cost);
        ShowReward((int)post.type);
    }

    private void Buy() => GuildScreens.Raise(GuildEvents.CS_Request_PromotionDemoted, m_GuildBuyinfo.id);
}
