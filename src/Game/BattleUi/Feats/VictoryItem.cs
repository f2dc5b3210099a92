namespace Lantern.Game.BattleUi;

/// <summary>One dealt card of goods. A tap shows it large.</summary>
public class VictoryItem : PoolItemBase
{
    public const string Template = "VictoryItem@02";

    [Bound] public Picture Icon = null!, Color = null!;
    [Bound] public Label Name = null!, Count = null!;
    [Bound] public ScaleTween Scale = null!;

    private int _id;

    public void Init2(int configID, int counts)
    {
        _id = configID;
        Scale.Forward();
        if (ConfigManager.Instance.GetItemDBNodeByID(configID) is not { } row) return;
        Icon.Image = GoodsLook.Icon(row);
        Color.Name = $"item{row.quality - 1}";
        Name.Text = "[b]" + GoodsLook.Name(GoodsVO.Of(configID, counts));
        Count.Text = $"[b]{counts}";
    }

    [Op] public void OnClick() => UIManager.Instance.Open<VictoryGoods>(VictoryGoods.Template)?.Init(_id);
}
