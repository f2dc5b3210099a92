namespace Lantern.Game.Features.Equipment;

/// <summary>The old and the new piece side by side after a change: the slot's levels have stayed.</summary>
public class EquipInstallTipsPanel : UIBaseView
{
    private const int StrengthenText = 11520053, ForgeText = 11520054, DurabilityText = 11520055;

    [Bound] public Node nodeSourceEquip = null!, nodeDestEquip = null!;
    [Bound] public Label labelSourceEquipName = null!, labelDestEquipName = null!;

    // One for each side.
    [Bound] public List<Label> labelStrengthenLevels = [], labelForgeLevels = [], labelDurabilities = [];

    [Op] public void OnClick() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EquipInstallTipsPanel;

    protected override void OnInit()
    {
        if (_data is not EquipInstallParam change || EquipBagVo.Instance.GetSlotInfo(change.slotID) is not { } slot) return;
        ShowPiece(change.oldUUID, nodeSourceEquip, labelSourceEquipName);
        ShowPiece(change.newUUID, nodeDestEquip, labelDestEquipName);
        labelStrengthenLevels.ForEach(label => label.SetText(StrengthenText, 0, slot.strengthenLevel));
        labelForgeLevels.ForEach(label => label.SetText(ForgeText, 0, slot.forgeLevel));
        labelDurabilities.ForEach(label => label.SetText(DurabilityText, 0, slot.durability, EquipBagModule.MaxDurability));

        void ShowPiece(string uuid, Node parent, Label name)
        {
            if (BagVo.Instance.GetGoodsVO(uuid) is not EquipInfo piece) return;
            EquipItem.CreateMute(parent).Init(piece);
            EquipBagView.SetEquipName(name, piece, slot.forgeLevel);
        }
    }
}
