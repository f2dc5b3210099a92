namespace Lantern.Game.Items;

/// <summary>The cell of the bag and of the reward popup: an item icon with marks, and the look of partners.</summary>
public class BagGoodItem : ItemIcon
{
    [Bound] public Picture? spriteType;
    [Bound] public Node? m_New, m_Activity, m_Debris, m_Countdown, m_Limited, m_RedTips, m_PartnerNumBottom, m_Chosen;
    [Bound] public Label? m_PartnerNum, m_Name;

    public static BagGoodItem Create(Node parent) => GoodsLook.Make<BagGoodItem>(UIConfig.GoodsItem, parent);

    public override void Init(GoodsVO goodsVo)
    {
        base.Init(goodsVo);
        InitOtherInfo();
        Node.Below<RedPointItem>(hidden: true).FirstOrDefault()?.InitData(goodsVo, autoUpdate: false);
    }

    public void InitOtherInfo()
    {
        ClearGood();
        if (goodsVo?.goodsType != GoodsType.Partner) return;
        ShowPartnerParts(true);
        LoadPartner();
    }

    public void ClearGood()
    {
        foreach (var mark in (Node?[])[m_New, m_Activity, m_Debris, m_Countdown, m_Limited, m_RedTips]) mark?.Shown = false;
        ShowPartnerParts(false);
    }

    public void LoadPartner()
    {
        if (goodsVo?.m_ItemDBNode is not { } row) return;
        textureIcon?.Image = GoodsLook.Portrait(row, UIConfig.PartnerIconBS);
        LoadQuality(goodsVo.quality);
        spriteType?.Name = GoodsLook.RaceBadge(goodsVo.goodsID);
        m_PartnerNum?.Text = labelCount?.Text ?? "";
    }

    /// <summary>Writes the item's name below the cell.</summary>
    public void ShowName() => m_Name?.Text = goodsVo == null ? "" : GoodsLook.Name(goodsVo);

    public void HideCount()
    {
        labelCount?.Node.Shown = false;
        m_PartnerNumBottom?.Shown = false;
    }

    /// <summary>For cells outside the bag, whose goods need not be owned.</summary>
    public void HideBadge() => Node.Below<RedPointItem>(hidden: true).FirstOrDefault()?.InitId(RedPointType.None);

    private void ShowPartnerParts(bool shown)
    {
        spriteType?.Node.Shown = shown;
        spriteFrame?.Node.Shown = shown;
        m_PartnerNumBottom?.Shown = shown;
        labelCount?.Node.Shown = !shown;
    }
}
