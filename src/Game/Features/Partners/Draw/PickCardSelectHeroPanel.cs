namespace Lantern.Game.Features.Partners;

/// <summary>The three partners of a choose-one gift; the one in the middle can be viewed in full.</summary>
public class PickCardSelectHeroPanel : SelectPanel
{
    [Bound] public Label makesRoom = null!;

    [Op]
    public override void ClickOther()
    {
        Node.Destroy();
        UIManager.Instance.OpenPanel(UIConfig.PickCardSelectHeroDisplayPanel, _selectedIndex);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.PartnerSelectPanel;

    // After a partner has been viewed in full, that one is in the middle again.
    protected override void OnInit()
    {
        base.OnInit();
        ShowWhoMakesRoom();
        for (var turns = 1; turns < selectItems.Count && _data is int met && met != _selectedIndex; turns++) OnDragItem(true);
    }

    // Until the player can choose who comes along, the new friend takes the place of the one who does.
    private void ShowWhoMakesRoom()
    {
        if (!LockFunction.Instance.IsLock(ModuleType.PartnerBagModule)
            || SoulMasterVo.Instance.linkedPartnerInfos.Find(link => link.UUID != "") is not { UUID: var former }) return;
        var name = PartnerBagVo.Instance.GetPartnerInfo(former).Name;
        makesRoom.Text = DisplayLanguage.Pick($"新朋友上台，{name}先歇一会儿。", $"Your new friend steps in for {name}, who takes a rest.");
    }
}
