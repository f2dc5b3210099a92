/*
 * Shows the piece worn in one slot and the candidates to replace it, and asks for the change when
 * one is tapped. OnInit takes the slot's id from the opening data and fills both parts; MakeCard
 * directs the clicks of the list's cards to OnClickInstall, which closes the panel and dispatches
 * the slot's id with the piece's UUID.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>What is worn in a slot, and below it all else that fits there, the best first. It is opened with the slot's id.</summary>
public class EquipInstallPanel : UIBaseView
{
    private const int WearText = 11520051, ChangeText = WearText + 1;

    [Bound] public Label labelTitle = null!;
    [Bound] public Node tableFixed = null!, nodeNoOthers = null!;
    [Bound] public KWUIWrapContent table = null!;
    [Bound] public List<Grid> rows = [];

    public int slotID;

    [Op]
    public void OnClickInstall(EquipInfo equipInfo)
    {
        CloseView("", 0);
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(slotID, equipInfo.UUID));
    }

    [Op] public void OnClickClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EquipInstallPanel;

    protected override void OnInit()
    {
        // Data that is not an int counts as slot 0. Where no slot is found, the panel is left
        // unfilled.
        slotID = _data as int? ?? 0;
        if (EquipBagVo.Instance.GetSlotInfo(slotID) is not { } slot) return;
        labelTitle.SetText(slot.equipInfo == null ? WearText : ChangeText);
        if (slot.equipInfo is { } worn) EquipInstallItem.Create(tableFixed).Init(worn, slot);

        var candidates = EquipBagVo.Instance.GetEquipList(slotID, true, true);
        nodeNoOthers.Shown = candidates.Count == 0;
        new CellRows<EquipInstallItem, EquipInfo>(table, rows, 1, MakeCard, (card, piece) =>
        {
            card.Init(piece, slot);
            // Compared by piece and not by row, so the sign stays with the first candidate
            // whichever card shows it.
            card.nodeReturn.Shown = piece == candidates[0];
        }).Show(candidates);
    }

    private EquipInstallItem MakeCard(Node row)
    {
        var card = EquipInstallItem.Create(row);
        (card.ClickReceiver, card.ClickEvent) = (Node, nameof(OnClickInstall));
        return card;
    }
}
