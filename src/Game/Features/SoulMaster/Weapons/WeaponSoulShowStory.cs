namespace Lantern.Game.Features.SoulMaster;

/// <summary>The story of the soul that it is opened with, how to use it, and the partners that go with it.</summary>
public class WeaponSoulShowStory : UIBaseView
{
    [Bound] public Picture m_Weapon = null!;
    [Bound] public Label m_SoulName = null!, m_StoryLabel = null!;
    [Bound] public WeaponSoulSect m_SectPanel = null!;
    [Bound] public Grid m_GridItems = null!;

    [Op] public override void OnClose() => CloseView(delayTime: 0);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulShowStory;

    protected override void OnInit()
    {
        if (_data is not SoulVo { soulDB: { } row } soul) return;
        (m_Weapon.Name, m_SoulName.Text, m_StoryLabel.Text) = (row.Image01, soul.Name, this.GetText(row.StoryTxt));
        m_SectPanel.SetData(soul, isOne: true);
        foreach (var partner in soul.PartnersID)
        {
            var cell = BagGoodItem.Create(m_GridItems.Node);
            cell.Init(GoodsVO.Of(partner, 1));
            cell.HideCount();
            cell.HideBadge();
        }
        m_GridItems.LayOut();
    }
}
