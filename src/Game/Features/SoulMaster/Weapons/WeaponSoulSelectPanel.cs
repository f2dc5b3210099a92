namespace Lantern.Game.Features.SoulMaster;

/// <summary>The three soul weapons of a choose-one gift; a tap on the middle one shows its details.</summary>
public class WeaponSoulSelectPanel : SelectPanel
{
    [Bound] public List<Picture> m_SelectPoint = [];

    [Op] public override void ClickOther() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSelectDetails, _selectedIndex);

    public override void OnDragItem(bool isLeft)
    {
        base.OnDragItem(isLeft);
        RefreshPoints();
    }

    protected override void OnInit()
    {
        base.OnInit();
        RefreshPoints();
    }

    private void RefreshPoints()
    {
        foreach (var (index, point) in m_SelectPoint.Index()) point.Name = index == _selectedIndex ? "page_dot_on" : "page_dot";
    }
}

/// <summary>The card of one soul weapon to choose from.</summary>
public class WeaponSoulSelectItem : SelectItems
{
    [Bound] public Picture m_Weapon = null!;
    [Bound] public Label m_Name = null!, m_IntroLabel = null!;

    public override void Init(int index, int goodid)
    {
        base.Init(index, goodid);
        var soul = SoulVo.Of(goodid);
        (m_Weapon.Name, m_Name.Text) = (soul.soulDB?.Image01 ?? "", soul.Name);
        m_IntroLabel.Text = WeaponSoulSect.Advice(soul, isShort: true) is [var (title, content)] ? $"{title}\n{content}" : "";
    }
}
