namespace Lantern.Game.Features.Army;

/// <summary>A kind of book that soldiers read. A tap reads one; while it is held, one after another.</summary>
public class MercenaryUpgradeGoodsItem : Component
{
    public const string ITEM_PATH = "MercenaryUpgradeGoodsItem@01";

    [Bound] public ItemIcon m_Face = null!;
    [Bound] public Label m_LabelExpAdd = null!, m_HasGoodsNum = null!;

    /// <summary>Shown while the player has none: leads to where to get some.</summary>
    [Bound] public Node m_UIButton = null!;

    public int goodsId { get; private set; }

    public void SetData(int id)
    {
        var (owned, config) = (BagVo.Instance.GetGoodsNum(id), ConfigManager.Instance);
        goodsId = id;
        m_Face.Init(GoodsVO.Of(id, 1));
        m_Face.labelCount?.Text = "";
        m_Face.textureIcon?.Gray = owned == 0;
        m_HasGoodsNum.Text = $"{owned}";
        m_LabelExpAdd.Text = DisplayLanguage.Pick("经验 +", "Exp +")
            + $"{config.GetItemEffectDBNode(config.GetItemDBNodeByID(id)?.effectID ?? 0)?.attribute ?? 0}";
        m_UIButton.Shown = owned == 0;
    }

    [Op] public void OnOpenGetGoodsTips() => Tips.CreateSourceTips(goodsId);
}
