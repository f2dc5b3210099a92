namespace Lantern.Game.Items;

/// <summary>What is done with goods; <c>Synthese</c> joins pieces, <c>Optional</c> opens a gift of the player's choice.</summary>
public enum GoodAbilityType { None, Sell, Use, Synthese, Optional }

/// <summary>What the usage screens hand on to each other: the goods, the action, the count, and a gift's picks by option key.</summary>
public record struct GoodUse(
    GoodsVO used, GoodAbilityType ability = GoodAbilityType.None, int usedNum = 0, Dictionary<int, int>? selectData = null);

/// <summary>The base of the screens between a tap on goods and the request. They all close when the request is sent.</summary>
public abstract class GoodUsage : UIBaseView
{
    [Bound] public Node? m_GoodParent, m_CloseBtn, m_UseBtn;
    [Bound] public Label? m_GoodNum;

    public GoodUse m_GoodUse;
    public BagGoodItem? m_GoodItem;

    protected GoodsVO Goods => m_GoodUse.used;
    protected ItemDBNode Row => Goods.m_ItemDBNode!;
    protected int Owned => BagVo.Instance.GetGoodsNum(Goods.goodsID);     // also what is worn, which lies in a bag of its own

    public override void SetData(object? data)
    {
        base.SetData(data);
        if (data is GoodUse use) m_GoodUse = use;
    }

    [Op] public virtual void OnClickUseBtn() { }

    [Op] public void OnClickClose() => Node.Destroy();

    // A screen must hear the end of the chain even before its first frame.
    protected override void OnShown() => DispatchMethod.registerEvent(ItemsEvents.CC_BAG_SECOND_CLOSE, OnChainClosed);

    protected override void OnHidden() => DispatchMethod.removeEvent(ItemsEvents.CC_BAG_SECOND_CLOSE, OnChainClosed);

    protected override void OnInit() => CreateItem();

    protected virtual void CreateItem() => m_GoodItem = CreateCell(m_GoodParent!, Goods);

    protected static BagGoodItem CreateCell(Node parent, GoodsVO goods)
    {
        var cell = BagGoodItem.Create(parent);
        cell.Init(goods);
        cell.HideBadge();
        return cell;
    }

    /// <summary>Opens the next screen of the chain.</summary>
    protected void GoOn(string screen, GoodAbilityType ability, int usedNum = 0)
    {
        m_GoodUse = m_GoodUse with { ability = ability, usedNum = usedNum };
        UIManager.Instance.OpenPanel(screen, m_GoodUse);
    }

    private void OnChainClosed(object? _) => OnClickClose();
}
