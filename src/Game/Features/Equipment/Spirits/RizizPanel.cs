namespace Lantern.Game.Features.Equipment;

/// <summary>The heart spirits' screen with its three pages.</summary>
public class RizizPanel : UIBaseView
{
    private const int SmeltFeature = 57, HardenFeature = 56;

    [Bound] public RizizCarryPage _carryPage = null!;
    [Bound] public RizizSmeltPage _smeltPage = null!;
    [Bound] public RizizHardenPage _hardenPage = null!;

    /// <summary>Carry, smelt, harden.</summary>
    [Bound] public List<Toggle> tabs = [];

    private RizizPage? _open;

    private RizizPage[] Pages => [_carryPage, _smeltPage, _hardenPage];

    [Op] public void onClickCarryButton() => Open(_carryPage);

    [Op] public void onClickSmeltButton() => Open(LockFunction.Instance.IsLock(SmeltFeature, true) ? _open! : _smeltPage);

    [Op] public void onClickHardenButton() => Open(LockFunction.Instance.IsLock(HardenFeature, true) ? _open! : _hardenPage);

    [Op] public void onBackClicked() => ModulesManager.Instance.ClosePanel(EquipmentEvents.RIZIZ_MODEL_REMOVE);

    protected override void RegistEvent()
    {
        // Not when the answer comes: by then, the player may have opened the details of another spirit.
        Listen(EquipmentEvents.CS_SetCarrySpirit, _ => _carryPage.m_SpiritDetailPanel.HideDes());
        Listen(EquipmentEvents.UI_SetCarrySpirit, _ => (_open as RizizCarryPage)?.OnCarrySlotRsp());
        Listen(UnitsEvents.UI_UpdateDetailPanel, _ => (_open as RizizCarryPage)?.m_SpiritDetailPanel.Refresh());
        Listen(EquipmentEvents.UI_SmeltSpirits, _ => (_open as RizizSmeltPage)?.OnSmelted());
        Listen(EquipmentEvents.UI_HardenSpirit, spirit => (_open as RizizHardenPage)?.OnRecHarden(spirit as SpiritVO));

        // A server that was started anew has sent the bag again, and the spirits listed here are no longer those in it.
        Listen(EquipmentEvents.CC_LOAD_ALL_SLOT_INFOS, _ => _open?.InitUI());
    }

    protected override void OnInit() => onClickCarryButton();

    private void Open(RizizPage page)
    {
        tabs[Array.IndexOf(Pages, page)].Value = true;
        if (page == _open) return;
        _open = page;
        foreach (var other in Pages) other.Node.Shown = other == page;
        page.InitUI();
    }
}
