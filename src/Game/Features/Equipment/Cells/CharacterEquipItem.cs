namespace Lantern.Game.Features.Equipment;

/// <summary>The cell of one slot: locked, empty, or with the piece that is worn.</summary>
public class CharacterEquipItem : Component
{
    /// <summary>The node that gets the operation <see cref="ClickEvent"/>, with the slot's id, at every tap.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node AddBtn = null!, CellLock = null!, Bg = null!, nodeEquipItem = null!;
    [Bound] public Label labelPlace = null!, labelLevel = null!;
    [Bound] public RedPointItem badge = null!;

    public EquipItem? equipItem { get; private set; }
    public int slotID { get; private set; }

    public void Init(int slotID)
    {
        const int PlacesText = 11520100;

        this.slotID = slotID;
        var slot = EquipBagVo.Instance.GetSlotInfo(slotID)!;
        var piece = slot.isLocked ? null : slot.equipInfo;
        (Bg.Shown, CellLock.Shown) = (piece == null, slot.isLocked);
        AddBtn.Shown = piece == null && !slot.isLocked && !LockFunction.Instance.IsLock(ModuleType.EquipBagModule)
            && EquipBagVo.Instance.GetEquipList(slotID, false, false).Count > 0;
        labelPlace.Text = slot.isLocked ? $"Lv{slot.GetUnlockLevel()}" : this.GetText(PlacesText, slotID - 1);
        labelLevel.Text = piece != null && slot.strengthenLevel > 0 ? $"Lv{slot.strengthenLevel}" : "";
        nodeEquipItem.Shown = piece != null;
        if (piece != null) (equipItem ??= EquipItem.CreateMute(nodeEquipItem)).Init(piece);
    }

    [Op] public void OnClick() => ClickReceiver?.Send(ClickEvent, slotID);
}
