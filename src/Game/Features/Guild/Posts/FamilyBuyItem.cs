namespace Lantern.Game.Features.Guild;

/// <summary>A vacant post with its price.</summary>
public class FamilyBuyItem : PoolItemBase
{
    private const int BossText = 610078, NoBossText = 610079;

    // By rank: gold, plum, sky, jade.
    private static readonly Color[] FrameColours =
        [.. new[] { "FFE800", "F385FF", "47BEFF", "2BAC01", "FFFFFF" }.Select(text => Color.Parse(text))];

    [Bound] public Picture m_posIcon = null!, m_frame = null!;
    [Bound] public Label m_gem = null!, m_Des = null!, m_SubName = null!;

    private GuildRelation _post = null!;

    public override void SetInit(object obj)
    {
        _post = (GuildRelation)obj;
        (m_posIcon.Name, m_Des.Text) = (CommonFunction.GetPostIcon(_post.position), FamilyBuyPage.About(_post.position));
        m_frame.Color = FrameColours[_post.position - 1];
        m_gem.Text = $"{CommonFunction.GetPostPrice(_post.position)}";
        m_SubName.Text = $"{this.GetText(BossText)}: {(_post.supName == "" ? this.GetText(NoBossText) : _post.supName.In(colour.name))}";
    }

    [Op] public void OnClickBuy() => GuildScreens.Open<FamilyBuyPage>(_post);
}
