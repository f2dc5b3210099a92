namespace Lantern.Game.Features.Economy;

/// <summary>Asks how many of a slot's goods to buy.</summary>
public class ShopTipsView : UIBaseView
{
    public const string Template = "ShopTipsView@01";

    private const int LeftText = 200007, ChosenText = 200008, VoiceFlag = 13;

    [Bound] public Label m_ItemName = null!, m_ItemCount = null!, m_ItemCurrCount = null!, m_Expend = null!, m_ItemDes = null!;
    [Bound] public ItemIcon m_goods = null!;
    [Bound] public Picture m_money = null!, m_Itemfream = null!;
    [Bound] public Slider m_slider = null!;
    [Bound] public Node ChangeBg = null!, m_voice = null!;

    /// <summary>The most that the player can pay for, at least 1.</summary>
    public int canBuy = 1;

    public int m_count = 1;

    public ShopTipsView() => m_UIBaseType = UIBaseType.Tips;

    public ShopItemInfo m_Info => (ShopItemInfo)_data!;

    private int Cost => m_count * m_Info.price;
    private bool isInsufficient => Cost > Till.Owned(m_Info.currencyType);

    [Op] public void BtnSub() => Choose(m_count - 1);
    [Op] public void BtnAdd() => Choose(m_count + 1);
    [Op] public void SliderValue() => Choose((int)MathF.Round(m_slider.Value * m_Info.max));

    [Op]
    public void buy()
    {
        if (m_count == 0) OnClick();
        if (IsClosing || !Till.Covers(m_Info.currencyType, Cost)) return;
        if (m_Info.currencyType == PriceType.diamond) GameSystem.getInstance()?.AddDiamondChangeReason("商店购买");
        if (m_Info.currencyType == PriceType.gold) GameSystem.getInstance()?.AddGoldChangeReason("商店购买");
        DispatchMethod.dispatchEvent(EconomyEvents.CS_BuyItem, new List<int> { (int)ShopPanel.m_type, m_Info.pos, m_count, m_Info.shopId });
    }

    [Op]
    public void onChangeZhCn()
    {
        TipLanguage.MoveKnob(ChangeBg, TipLanguage.DescribesInChinese = !TipLanguage.DescribesInChinese);
        Describe();
        onPlayAudio();
    }

    [Op] public void onPlayAudio() => BagTipsView.PlayVoice(m_Info.goods);

    [Op]
    public void OnClick()
    {
        BagTipsView.StopVoice();
        CloseView();
    }

    protected override void OnInit()
    {
        if (_data is not ShopItemInfo { goods: { } goods, isSoldOut: false })
        {
            Node.Destroy();
            return;
        }
        Listen(EconomyEvents.ShopTipsViewDestroy, bought =>
        {
            if (bought == null || bought == m_Info) OnClick();
        });
        canBuy = CalculateCanBuy();
        m_goods.Init(goods);
        m_Itemfream.Name = m_Info.colorTips;
        (m_ItemName.Text, m_ItemCount.Text) = (m_Info.name, this.GetText(LeftText, 0, m_Info.max));
        (m_money.Name, ChangeBg.Position) = (Till.IconOf(m_Info.currencyType), TipLanguage.KnobPlace(TipLanguage.DescribesInChinese));
        Describe();
        if (GlobalGuideIds.Get(VoiceFlag) != 0) onPlayAudio();
        Choose(1);
    }

    private void Describe()
    {
        if (m_Info.goods!.m_ItemDBNode is { } row) m_ItemDes.Text = TipLanguage.DescribesInChinese ? row.description : row.descriptionEN;
        m_voice.Shown = BagTipsView.VoiceOf(m_Info.goods) != null;
    }

    private void Choose(int count)
    {
        m_count = Math.Clamp(count, 0, canBuy);
        m_slider.Value = (float)m_count / m_Info.max;
        m_ItemCurrCount.Text = this.GetText(ChosenText, 0, m_count);
        SetExpend();
    }

    private int CalculateCanBuy() => Math.Clamp(m_Info.price > 0 ? Till.Owned(m_Info.currencyType) / m_Info.price : 0, 1, m_Info.max);

    private void SetExpend() => m_Expend.Text = Till.Price(Cost, !isInsufficient);
}
