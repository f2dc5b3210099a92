namespace Lantern.Game.Features.Army;

/// <summary>Presents a drawn piece of equipment until the player taps.</summary>
public class ExtractGoods : UIBaseView
{
    public const string Template = "ExtractGoods@01";

    private const int BlessingText = 80002;

    [Bound] public ItemIcon m_goodsItem = null!;
    [Bound] public Label m_Name = null!, m_Label = null!;

    public ExtractGoods() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    public Action? Tapped { get; set; }

    public static ExtractGoods Open(int id)
    {
        var card = UIManager.Instance.Open<ExtractGoods>(Template)!;
        card.Init(id);
        return card;
    }

    public void Init(int id)
    {
        var goods = GoodsVO.Of(id, 1);
        m_goodsItem.Init(goods);
        m_Name.Text = GoodsLook.Name(goods);
        m_Label.Text = this.GetText(BlessingText,
            ConfigManager.Instance.GetItemDBNodeByID(id)?.quality <= VictoryAward.CommonQuality ? 0 : 1);
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Obtain);
    }

    [Op]
    public void OnQuie()
    {
        CloseView();
        Tapped?.Invoke();
    }
}
