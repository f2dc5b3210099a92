namespace Lantern.Game.Items;

/// <summary>The bubble that describes an item while it is held; for equipment it names the suit, with its pieces if they are few.</summary>
public class GoodsDescriptionTips : Component
{
    private const int OwnedText = 9966, LongestSuit = 6, LongestColumn = 4;
    private const float TextRoom = 114;

    [Bound] public Label m_goodsName = null!, m_goodsNumber = null!, m_goodsDescription = null!, m_SuitEquipNameShow = null!;
    [Bound] public GoodsItem m_goodsItem = null!;
    [Bound] public Picture paper = null!;

    public void SetDate(GoodsVO goods)
    {
        m_goodsItem.SetData(goods);
        m_goodsName.Text = GoodsLook.Name(goods);
        m_goodsNumber.SetText(OwnedText, 0, BagVo.Instance.GetGoodsNum(goods.goodsID));
        m_goodsDescription.Text = "";
        m_SuitEquipNameShow.Text = GoodsLook.Description(goods);
        ShowSuit(goods);
        FitPaper();
    }

    private void ShowSuit(GoodsVO goods)
    {
        var config = ConfigManager.Instance;
        if (config.GetEquipDBNode(goods.goodsID) is not { } equipment) return;
        if (config.getSuitEquipInfo(goods.goodsID) is not { Count: > 1 } suit) return;
        m_goodsDescription.Text = SkillSystem.getInstance.getSkillDBNodeBySkillId(equipment.SkillId) is { } skill
            ? DisplayLanguage.Pick("穿齐整套：", "The whole set: ") + this.GetText(skill.SkillDescID) : "";
        ShowSuitEquipNameInfo(suit, this.GetText(equipment.suitNameID));
    }

    // A short text needs no tall bubble.
    private void FitPaper()
    {
        var spare = m_goodsDescription.Text == "" ? TextRoom - m_SuitEquipNameShow.TextHeight : 0;
        if (spare <= 0) return;
        paper.Height -= spare;
        paper.Node.Position += Vector3.UnitY * spare / 2;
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
        var lines = list.Select(piece => this.GetText(CommonTool.ToInt32(piece.Name)))
            .Chunk(list.Count > LongestColumn ? 2 : 1).Select(names => string.Join(',', names));
        m_SuitEquipNameShow.Text = string.Join('\n', [suitName, .. lines]);
    }
}
