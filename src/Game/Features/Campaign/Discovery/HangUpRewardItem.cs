namespace Lantern.Game.Features.Campaign;

/// <summary>Something that a party has found. While it is held, a bubble describes it.</summary>
public class HangUpRewardItem : PoolItemBase
{
    [Lasts(One.Login)] private static Node? go;

    [Bound] public Picture m_icon = null!, m_border = null!;
    [Bound] public Label m_count = null!;
    public DisCoveryRewerdItemInfo ItemInfo = null!;

    public override void SetInit(object obj) => BoxInit(HangUpModeleVo.Instance.DisCoveryRewerdItemUUID[(int)obj]);

    public void BoxInit(DisCoveryRewerdItemInfo found)
    {
        ItemInfo = found;
        (m_border.Name, m_icon.Name, m_count.Text) = (ItemInfo.border, ItemInfo.iconDes, ItemInfo.countDes);
    }

    protected override void OnInit() => Node.Need<Listener>().onPress = (_, down) => OnPress(down);

    protected override void OnHidden() => OnPress(false);

    private void OnPress(bool down)
    {
        CommonTool.Destroy(go);
        go = down ? Tips.CreateTipsMini(Node, GoodsVO.Of(ItemInfo.id, 1)) : null;
    }
}
