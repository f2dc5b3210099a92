namespace Lantern.Game.Items;

/// <summary>The icon of an equipment row; it describes itself while it is held.</summary>
public class GoodsConfigItem : Component
{
    [Bound] public Label? m_numberTf;
    [Bound] public Picture? m_iconTexture, m_bgSp;

    /// <summary>Takes a press, with id and count, in place of the description.</summary>
    public Action<int, int>? Callback;

    private int _configId, _number;
    private Node? _tipObj, _parentObj;

    public void InitConfigItem(int configId, int number, Node? parentObj = null)
    {
        (_configId, _number, _parentObj) = (configId, number, parentObj);
        SetNumber(number);
        if (ConfigManager.Instance.GetEquipDBNode(configId) is not { } row) return;
        m_bgSp?.Name = $"item{row.Quality - 1}";
        SetIconTexture(row);
    }

    private void SetNumber(int number) => m_numberTf?.Text = number >= 2 ? number.ToString() : "";

    private void SetIconTexture(EquipDBNode row) => m_iconTexture?.Image = ResourcesManager.LoadTexture(UIConfig.goods, row.IconID.ToString());

    public void onClickIcon(Node go, bool isPress)
    {
        CloseTip();
        if (!isPress) return;
        if (Callback != null) Callback(_configId, _number);
        else _tipObj = Tips.CreateTipsMini(_parentObj ?? Node, GoodsVO.Of(_configId, _number));
    }

    protected override void OnFirst() => m_bgSp?.Node.Need<Listener>().onPress = onClickIcon;

    protected override void OnHidden() => CloseTip();

    private void CloseTip()
    {
        if (_tipObj.Alive()) _tipObj.Destroy();
    }
}
