namespace Lantern.Game.Items;

/// <summary>An item cell that says how many the player owns.</summary>
public class SourcetTipsGoods : GoodsItem
{
    public const string sourcetTipsGoods = "SourcetTipsGoods@2";

    private const int OwnedText = 9957;

    public override void SetNum() =>
        m_LableNum?.Text =
            $"[b]{this.GetText(OwnedText)}{DisplayLanguage.Pick("：", ": ")}{BagVo.Instance.GetGoodsNum(m_Good?.goodsID ?? goodsId)}[/b]";
}
