namespace Lantern.Game.Features.Campaign;

/// <summary>Something that a party has found. While it is held, a bubble describes it.</summary>
public class HangUpRewardItem : PoolItemBase
{
    [Bound] public Picture m_icon = null!, m_border = null!;
    [Bound] public Label m_count = null!;
    public DisCoveryRewerdItemInfo ItemInfo = null!;

    public override void SetInit(object obj) => BoxInit(HangUpModeleVo.Instance.DisCoveryRewerdItemUUID[(int)obj]);

    public void BoxInit(DisCoveryRewerdItemInfo found)
    {
        ItemInfo = found;
        (m_border.Name, m_icon.Name, m_count.Text) = (ItemInfo.border, ItemInfo.iconDes, ItemInfo.countDes);
    }

    protected override void OnInit() => HeldBubble.On(Node, () => Tips.CreateTipsMini(Node, GoodsVO.Of(ItemInfo.id, 1)));
}
