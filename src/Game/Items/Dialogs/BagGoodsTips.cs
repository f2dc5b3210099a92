namespace Lantern.Game.Items;

/// <summary>The bubble that describes a tapped item; the next tap elsewhere closes it.</summary>
public class BagGoodsTips : UIBaseView
{
    private const int OwnedText = 11520047;
    private const float Margin = 8;

    [Bound] public Widget nodeContent = null!;
    [Bound] public Label m_LabelNumber = null!, m_LabelDetial = null!, m_LableGoodName = null!;
    [Bound] public Node m_Icon = null!;

    public static BagGoodsTips Create(Node parent) => GoodsLook.Make<BagGoodsTips>(UIConfig.BagGoodsTips, parent);

    public void SetGoodData(GoodsVO? goods)
    {
        if (goods == null) return;
        InitIcon(goods);
        InitLabel(goods);
    }

    /// <summary>Stands the bubble above an item, left edges aligned; below it where the screen ends.</summary>
    public void Reposition(Vector3 itemPos, Vector2 size)
    {
        var item = Node.FromWorld(itemPos);
        var half = new Vector2(nodeContent.Width, nodeContent.Height) / 2;
        var reach = new Vector2(Stage.Width, Stage.Height) / 2 - half - new Vector2(Margin);
        var rise = size.Y / 2 + half.Y + Margin;
        var x = Math.Clamp(item.X - size.X / 2 + half.X, -reach.X, reach.X);
        nodeContent.Node.Position = new Vector3(x, item.Y + rise > reach.Y ? item.Y - rise : item.Y + rise, 0);
    }

    public void OnClickExecute(Node clicked)
    {
        // A tap on the bubble doesn't close it, unless Escape made that tap.
        if (clicked != nodeContent.Node || Keys.Down("Escape")) Node.Destroy();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagGoodsTips;

    protected override void RegistEvent() => Pointer.Clicked.Add(OnClickExecute);

    protected override void RemoveEvent() => Pointer.Clicked.Remove(OnClickExecute);

    private void InitIcon(GoodsVO goods)
    {
        var icon = ItemIcon.Create(m_Icon);
        icon.Init(goods);
        icon.labelCount?.Node.Shown = false;
        icon.SetEnableTips(false);
        icon.Node.Scale = new Vector3(0.8f);
    }

    private void InitLabel(GoodsVO goods)
    {
        m_LableGoodName.Text = GoodsLook.Name(goods);
        m_LabelDetial.Text = GoodsLook.Description(goods);
        var unique = goods.goodsType
            is GoodsType.Weapon or GoodsType.Defence or GoodsType.WeaponSoul or GoodsType.WeaponGift or GoodsType.DefenceGift;

        // Stamina, experience and their like lie in no bag and would always count 0.
        var counted = goods.bagIndex != BagType.Default || goods.goodsID is GoodsID.Gold or GoodsID.Diamond;
        m_LabelNumber.Node.Shown = counted && !unique;
        m_LabelNumber.SetText(OwnedText, 0, CommonFunction.ChangeNumber(goods.goodsNum));
    }
}
