namespace Lantern.Game.Items;

/// <summary>The bubble that describes an item while it is held; for equipment it names the suit, with its pieces if they are few.</summary>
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
        m_goodsDescription.Text = SkillSystem.getInstance.getSkillDBNodeBySkillId(equipment.SkillId) is { } skill
            ? DisplayLanguage.Pick("穿齐整套：", "The whole set: ") + this.GetText(skill.SkillDescID) : "";
        ShowSuitEquipNameInfo(suit, this.GetText(equipment.suitNameID));
    }

    public void ShowSuitEquipNameInfo(List<EquipDBNode> list, string suitName)
    {
        if (list.Count < 2) return;
        suitName = QualityColorManager.SetQualityColor(1, suitName);
        if (list.Count > LongestSuit)
        {
            m_SuitEquipNameShow.Text += "\n" + suitName;
            return;
        }
        var lines = list.Select(piece => this.GetText(CommonTool.ToInt32(piece.Name))).Chunk(list.Count > LongestColumn ? 2 : 1).Select(names => string.Join(',', names));
        m_SuitEquipNameShow.Text = string.Join('\n', [suitName, .. lines]);
    }
}
