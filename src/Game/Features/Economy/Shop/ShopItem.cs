namespace Lantern.Game.Features.Economy;

/// <summary>A card on a shop's shelf.</summary>
public class ShopItem : UIBasePanel
{
    private const int SoldOutText = 200004, LeftText = 200007;
    private const float TurnSeconds = 0.15f;

    [Bound] public Label m_name = null!, m_price = null!, m_count = null!, m_discount = null!;
    [Bound] public Picture m_card = null!, m_money = null!;
    [Bound] public ItemIcon m_goods = null!;
    [Bound] public Node m_isSoldOut = null!, m_offer = null!;

    public ShopItemInfo? m_Info;

    public override string getContext() => m_Info?.name ?? "";

    public void ReSetUI(ShopItemInfo slot)
    {
        m_Info = slot;
        if (slot.goods != null) m_goods.Init(slot.goods);
        (m_name.Text, m_price.Text, m_count.Text) =
            (slot.name, CommonFunction.ChangeNumber(slot.price), this.GetText(LeftText, 0, slot.surplus));
        (m_money.Name, m_card.Name) = (Till.IconOf(slot.currencyType), slot.isSoldOut ? "White_ShopItem" : slot.color);
        m_card.Gray = slot.isSoldOut;
        (m_isSoldOut.Shown, m_offer.Shown) = (slot.isSoldOut, !slot.isSoldOut);
        (m_discount.Node.Parent!.Shown, m_discount.Text) = (slot.discount > 0, $"-{slot.discount}%");
    }

    /// <summary>Turns the card over; its other side shows the slot.</summary>
    public void RotateItem(ShopItemInfo slot)
    {
        m_Info = slot;
        Node.ScaleTo(new Vector3(0, 1, 1), TurnSeconds, Ease.In);
        Later(Rotate, TurnSeconds);
    }

    [Op]
    public void OnClick()
    {
        if (m_Info is { isSoldOut: false }) UIManager.Instance.OpenPanel(ShopTipsView.Template, m_Info);
        else this.CreateTipsText(SoldOutText, ShopPanel.RefreshesLeft > 0 ? 1 : 0);
    }

    private void Rotate()
    {
        ReSetUI(m_Info!);
        Node.ScaleTo(Vector3.One, TurnSeconds);
    }
}
