namespace Lantern.Game.Features.Equipment;

/// <summary>Says that a forging has failed, and lists what came back.</summary>
public class EquipForgeFailPanel : UIBaseView
{
    [Bound] public Node nodeReturnItems = null!;
    [Bound] public Grid gridItems = null!;
    [Bound] public Puppet animator = null!;

    [Op]
    public void OnClick()
    {
        if (animator.Progress >= 1) CloseView();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EquipForgeFailPanel;

    protected override void OnInit()
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "equipment_fail_01_003");
        var givenBack = (_data as EquipForgeParam?)?.failItems ?? [];
        nodeReturnItems.Shown = givenBack.Count > 0;
        foreach (var goods in givenBack)
        {
            var cell = BagGoodItem.Create(gridItems.Node);
            cell.Init(goods);
            cell.HideBadge();
        }
        gridItems.LayOut();
    }
}
