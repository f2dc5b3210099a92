namespace Lantern.Game.Features.Partners;

/// <summary>The card of one partner to choose from.</summary>
public class PickCardSelectHeroItem : SelectItems
{
    [Bound] public Picture m_Portrait = null!, m_Race = null!;
    [Bound] public Label m_Name = null!, m_Intro = null!;

    public override void Init(int index, int goodid)
    {
        base.Init(index, goodid);
        m_Portrait.Name = goodid.ToString();
        m_Race.Name = GoodsLook.RaceBadge(goodid);
        m_Name.Text = GoodsLook.Name(GoodsVO.Of(goodid, 1));
        m_Intro.Text = SelectPanel.GetIntro(goodid);
    }
}
