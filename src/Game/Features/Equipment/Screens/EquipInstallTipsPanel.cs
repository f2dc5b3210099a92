namespace Lantern.Game.Features.Equipment;

/// <summary>The old and the new piece side by side after a change: the slot's levels have stayed.</summary>
public class EquipInstallTipsPanel : UIBaseView
{
    private const int StrengthenText = 11520053, ForgeText = 11520054, DurabilityText = 11520055;

    [Bound] public Node nodeSourceEquip = null!, nodeDestEquip = null!;
    [Bound] public Label labelSourceEquipName = null!, labelDestEquipName = null!;

    // The old piece's and the new one's.
    [Bound] public Label labelStrengthenLevel1 = null!, labelStrengthenLevel2 = null!;
    [Bound] public Label labelForgeLevel1 = null!, labelForgeLevel2 = null!;
    [Bound] public Label labelDurability1 = null!, labelDurability2 = null!;

    [Op] public void OnClick() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EquipInstallTipsPanel;

    protected override void OnInit()
    {
        if (_data is not EquipInstallParam change || EquipBagVo.Instance.GetSlotInfo(change.slotID) is not { } slot) return;
        ShowPiece(change.oldUUID, nodeSourceEquip, labelSourceEquipName, labelStrengthenLevel1, labelForgeLevel1, labelDurability1);
        ShowPiece(change.newUUID, nodeDestEquip, labelDestEquipName, labelStrengthenLevel2, labelForgeLevel2, labelDurability2);

        void ShowPiece(string uuid, Node parent, Label name, Label strengthened, Label forged, Label durability)
        {
            strengthened.SetText(StrengthenText, 0, slot.strengthenLevel);
            forged.SetText(ForgeText, 0, slot.forgeLevel);
            durability.SetText(DurabilityText, 0, slot.durability, EquipBagModule.MaxDurability);
            if (BagVo.Instance.GetGoodsVO(uuid) is not EquipInfo piece) return;
            EquipItem.CreateMute(parent).Init(piece);
            EquipBagView.SetEquipName(name, piece, slot.forgeLevel);
        }
    }
}
