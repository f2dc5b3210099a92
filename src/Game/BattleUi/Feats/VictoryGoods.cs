namespace Lantern.Game.BattleUi;

/// <summary>One item, shown large, with a word on how rare it is.</summary>
public class VictoryGoods : UIBaseView
{
    public const string Template = "VictoryGoods@01";

    private const int RarityText = 80002;

    [Bound] public ScaleTween Scale = null!;
    [Bound] public BagGoodItem m_goodsItem = null!;
    [Bound] public Label m_Label = null!;
    [Bound] public Picture light = null!;

    public void Init(int ID)
    {
        Scale.Forward();
        var quality = ConfigManager.Instance.GetItemDBNodeByID(ID)?.quality ?? 1;
        light.Name = RewardLight.Of(quality);
        m_Label.Text = "[b]" + this.GetText(RarityText, quality <= VictoryAward.CommonQuality ? 0 : 1);
        m_goodsItem.Init(GoodsVO.Of(ID, 1));
        m_goodsItem.ShowName();
        m_goodsItem.HideBadge();
    }

    [Op] public void OnQuie() => Node.Destroy();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattleResultView;
}
