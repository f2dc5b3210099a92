namespace Lantern.Game.Items;

/// <summary>Asks how many of a stack to sell, and shows what they bring.</summary>
public class BagSellGoods : StackDialog
{
    public const string ITEM_PATH = "BagSellGoods@01";

    [Bound] public Label m_LabelSellPrice = null!;

    /// <summary>The open dialog, or a new one.</summary>
    public static BagSellGoods Instance => Single<BagSellGoods>(ITEM_PATH);

    protected override int CaptionText => 9001;

    public static void Sell(GoodsVO goods, int count)
    {
        BagVo.Instance.ITEM_CS_DESORTYITEM(goods, count);
        GameMusicSpace.Static_PlayAudioByName("sound_pay", MusicSpaceType.Default);
    }

    [Op]
    public void OnClickSellBtn()
    {
        if (m_GoodsVO != null && Count > 0) Sell(m_GoodsVO, Count);
        OnClick();
    }

    protected override void Choose(int count)
    {
        base.Choose(count);
        m_LabelSellPrice.Text = $"{(long)(m_GoodsVO?.m_ItemDBNode?.sellPrice ?? 0) * Count}";
    }
}
