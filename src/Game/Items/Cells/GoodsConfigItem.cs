namespace Lantern.Game.Items;

/// <summary>The icon of an equipment row; it describes itself while it is held.</summary>
public class GoodsConfigItem : Component
{
    [Bound] public Label? m_numberTf;
    [Bound] public Picture? m_iconTexture, m_bgSp;

    /// <summary>Takes a press, with id and count, in place of the description.</summary>
    public Action<int, int>? Callback;

    private int _configId, _number;
    private Node? _parentObj;

    public void InitConfigItem(int configId, int number, Node? parentObj = null)
    {
        (_configId, _number, _parentObj) = (configId, number, parentObj);
        SetNumber(number);
        if (ConfigManager.Instance.GetEquipDBNode(configId) is not { } row) return;
        m_bgSp?.Name = $"item{row.Quality - 1}";
        SetIconTexture(row);
    }

    private void SetNumber(int number) => m_numberTf?.Text = number >= 2 ? number.ToString() : "";

    private void SetIconTexture(EquipDBNode row) =>
        m_iconTexture?.Image = ResourcesManager.LoadTexture(UIConfig.goods, row.IconID.ToString());

    protected override void OnFirst()
    {
        if (m_bgSp != null) HeldBubble.On(m_bgSp.Node, Explain);
    }

    private Node? Explain()
    {
        if (Callback == null) return Tips.CreateTipsMini(_parentObj ?? Node, GoodsVO.Of(_configId, _number));
        Callback(_configId, _number);
        return null;
    }
}
