namespace Lantern.Game.Features.Campaign;

/// <summary>The luck that the food brings. Holding it shows a page with its numbers.</summary>
public class HangUpExtraBuffItem : UIBasePanel
{
    [Bound] public Picture m_icon = null!;
    [Bound] public Label m_name = null!;
    [Bound] public Node m_equip = null!, m_null = null!;

    private ExtraBuffDBNode? info;

    protected override void RegistEvent()
    {
        Listen(HangUpModule.UI_ExtraBuff, _ => OnInit());
        HeldBubble.On(Node, Explain);
    }

    protected override void OnInit()
    {
        info = HangUpModeleVo.Instance.ExtraBuff;
        (m_equip.Shown, m_null.Shown) = (info != null, info == null);
        if (info == null) return;
        (m_icon.Name, m_name.Text) = (info.iconDes, this.GetText(ColumnText.IntOrZero(info.name)));
    }

    private Node? Explain()
    {
        if (info == null) return null;
        var page = GoodsLook.Make<HangUpExtraBuffInfo>("HangUpExtraBuffInfo@01", UIManager.Instance.UIRoot);
        page.OnInit(info);
        return page.Node;
    }
}

/// <summary>What a kind of luck changes on the road.</summary>
public class HangUpExtraBuffInfo : UIBasePanel
{
    [Bound] public Picture m_icon = null!;
    [Bound] public Label m_name = null!, m_des = null!;
    [Bound] public Label m_fightChance = null!, m_speedChance = null!, m_treasureChance = null!, m_addition = null!;

    public void OnInit(ExtraBuffDBNode row)
    {
        m_icon.Name = row.iconDes;
        m_name.SetText(ColumnText.IntOrZero(row.name));
        m_des.SetText(ColumnText.IntOrZero(row.difficulty));
        (m_fightChance.Text, m_speedChance.Text) = (row.fightChanceValue, row.speedChanceValue);
        (m_treasureChance.Text, m_addition.Text) = (row.treasureChanceValue, row.additionValue);
    }
}
