/*
 * Draws one row of the vacant post list and leads on to the purchase. SetInit fills the widgets
 * from a GuildBuyinfo and keeps it, and a tap on buy hands that same object to FamilyBuyPage,
 * which shows the price and asks for confirmation.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>A vacant post with its price.</summary>
public class FamilyBuyItem : PoolItemBase
{
    private const int BossText = 610078, NoBossText = 610079;

    [Bound] public Picture m_posIcon = null!, m_posIconFrame = null!;
    [Bound] public Label m_gem = null!, m_Des = null!, m_SubName = null!;

    private GuildBuyinfo m_GuildBuyinfo = null!;

    public override void SetInit(object obj)
    {
        // The row is kept in the field because OnClickBuy needs it later; a pooled item must
        // therefore be bound before it can be tapped.
        var post = m_GuildBuyinfo = (GuildBuyinfo)obj;
        (m_posIcon.Name, m_posIconFrame.Color) = ($"{post.type}", IconColor(post.type));
        (m_Des.Text, m_gem.Text) = (post.description, $"{post.cost}");
        // An empty supName means that nobody holds the post above, and a fixed text takes the
        // place of the name.
        var boss = post.supName == "" ? this.GetText(NoBossText) : post.supName.In(colour.othersName);
        m_SubName.Text = $"{this.GetText(BossText)}: {boss}";
    }

    [Op] public void OnClickBuy() => GuildScreens.Open<FamilyBuyPage>(m_GuildBuyinfo);

    /// <summary>Gold, plum, sky, jade and white.</summary>
    private static Color IconColor(GuildBuyType post) => Color.Parse(post switch
    {
        GuildBuyType.POST0 => "FFE800", GuildBuyType.POST1 => "F385FF", GuildBuyType.POST2 => "47BEFF", GuildBuyType.POST3 => "2BAC01",
        _ => "FFFFFF",
    });
}
