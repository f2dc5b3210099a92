namespace Lantern.Game.Features.Guild;

/// <summary>A vacant post with its price.</summary>
public class FamilyBuyItem : PoolItemBase
{
    private const int BossText = 610078, NoBossText = 610079;

    [Bound] public Picture m_posIcon = null!;
    [Bound] public Label m_gem = null!, m_Des = null!, m_SubName = null!;

    private GuildRelation _post = null!;

    public override void SetInit(object obj)
    {
        _post = (GuildRelation)obj;
        (m_posIcon.Name, m_Des.Text) = (CommonFunction.GetPostIcon(_post.position), FamilyBuyPage.About(_post.position));
        m_gem.Text = $"{CommonFunction.GetPostPrice(_post.position)}";
        m_SubName.Text = $"{this.GetText(BossText)}: {(_post.supName == "" ? this.GetText(NoBossText) : _post.supName.In(colour.name))}";
    }

    [Op] public void OnClickBuy() => GuildScreens.Open<FamilyBuyPage>(_post);
}
