namespace Lantern.Game.Items;

/// <summary>The bubble that describes an item while it is held; for equipment it lists the suit.</summary>
public class GoodsDescriptionTips : Component
{
    private const int OwnedText = 9966, LongestSuit = 6, LongestColumn = 4;

    [Bound] public Label m_goodsName = null!, m_goodsNumber = null!, m_goodsDescription = null!, m_SuitEquipNameShow = null!;
    [Bound] public GoodsItem m_goodsItem = null!;

    public void SetDate(GoodsVO goods)
    {
        m_goodsItem.SetData(goods);
        m_goodsName.Text = GoodsLook.Name(goods);
        m_goodsNumber.SetText(OwnedText, 0, BagVo.Instance.GetGoodsNum(goods.goodsID));
        m_goodsDescription.Text = "";
        m_SuitEquipNameShow.Text = GoodsLook.Description(goods);

        var config = ConfigManager.Instance;
        if (config.GetEquipDBNode(goods.goodsID) is not { } equipment) return;
        if (config.getSuitEquipInfo(goods.goodsID) is not { Count: > 1 } suit) return;
        m_goodsDescription.Text = SkillSystem.getInstance.getSkillDBNodeBySkillId(equipment.SkillId)?.SkillDesc ?? "";
        ShowSuitEquipNameInfo(suit, equipment.suitName);
    }

    public void ShowSuitEquipNameInfo(List<EquipDBNode> list, string suitName)
    {
        if (list.Count is < 2 or > LongestSuit) return;
        var lines = list.Select(piece => piece.name).Chunk(list.Count > LongestColumn ? 2 : 1).Select(names => string.Join(',', names));
        m_SuitEquipNameShow.Text = string.Join('\n', [QualityColorManager.SetQualityColor(1, suitName), .. lines]);
    }
}
