namespace Lantern.Game.Ui;

/// <summary>A question with two buttons. Given <see cref="ComfirmFun2"/> it closes itself; else its callbacks close it.</summary>
public class TipsBox : UIBaseView
{
    [Bound] public Label? m_des;
    [Bound] public Node? m_cancel, m_confirm;
    [Bound] public ItemIcon? itemIcon;

    public Action<Node>? ComfirmFun, RefuseFun;
    public Action? ComfirmFun2;

    public TipsBox() => m_UIBaseType = UIBaseType.TipsBox;

    public void SetText(string str)
    {
        if (m_des == null) return;
        m_des.Text = str;
        itemIcon?.Node.Shown = false;
    }

    /// <summary>Shows a price below the question; call it after <see cref="SetText"/>.</summary>
    public void SetItemIcon(int itemId, int expectedCount, string normalColor = "3A1526")
    {
        itemIcon?.Node.Shown = true;
        itemIcon?.InitMaterialItem(itemId, expectedCount, normalColor);
    }

    [Op]
    public void OnClickComfirm()
    {
        ComfirmFun?.Invoke(Node);
        OnClickComfirm2();
    }

    [Op]
    public void OnClickRefuse()
    {
        RefuseFun?.Invoke(Node);
        OnClickRefuse2();
    }

    [Op]
    public void OnClickComfirm2()
    {
        if (IsClosing || ComfirmFun2 == null) return;
        CloseView();
        ComfirmFun2();
    }

    [Op]
    public void OnClickRefuse2()
    {
        if (ComfirmFun2 != null) CloseView();
    }
}
