/*
 * Compares the old and the new piece after a change of equipment and tells when a set bonus was
 * lost by it. OnInit expects an EquipInstallParam, fills both columns through one local method,
 * and then has ShowLostBonus examine the old piece's set. With other data, or an unknown slot,
 * nothing is filled.
 */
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

    /// <summary>Says that the old piece's set has lost a bonus.</summary>
    [Bound] public Label setLabel = null!;

    [Op] public void OnClick() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EquipInstallTipsPanel;

    protected override void OnInit()
    {
        if (_data is not EquipInstallParam change || EquipBagVo.Instance.GetSlotInfo(change.slotID) is not { } slot) return;
        ShowPiece(change.oldUUID, nodeSourceEquip, labelSourceEquipName, labelStrengthenLevel1, labelForgeLevel1, labelDurability1);
        ShowPiece(change.newUUID, nodeDestEquip, labelDestEquipName, labelStrengthenLevel2, labelForgeLevel2, labelDurability2);
        if (BagVo.Instance.GetGoodsVO(change.oldUUID) is EquipInfo { Row: { } old }) ShowLostBonus(old, change.newUUID);

        void ShowPiece(string uuid, Node parent, Label name, Label strengthened, Label forged, Label durability)
        {
            // The levels belong to the slot, so both columns show the same numbers. They are
            // written before the piece is looked up, and so appear even if the UUID leads to no
            // equipment.
            strengthened.SetText(StrengthenText, 0, slot.strengthenLevel);
            forged.SetText(ForgeText, 0, slot.forgeLevel);
            durability.SetText(DurabilityText, 0, slot.durability, EquipBagModule.MaxDurability);
            if (BagVo.Instance.GetGoodsVO(uuid) is not EquipInfo piece) return;
            EquipItem.CreateMute(parent).Init(piece);
            EquipBagView.SetEquipName(name, piece, slot.forgeLevel);
        }
    }

    private void ShowLostBonus(EquipDBNode old, string newUUID)
    {
        // This relies on the change already being made in Worn, so that the old piece is no longer
        // counted.
        var left = EquipBagVo.Instance.Worn.Count(piece => piece.Row?.suitName == old.suitName);
        var isOfTheSet = (BagVo.Instance.GetGoodsVO(newUUID) as EquipInfo)?.Row?.suitName == old.suitName;
        // Bonuses are parted by "|" and begin with the number of pieces they need. With “2,…|4,…”
        // and 3 pieces left, “4,” matches and the label shows; with 2 left, “3,” matches nothing.
        // The comma keeps 1 from matching 10. If the new piece is of the same set, the number has
        // not dropped and nothing is shown.
        setLabel.Node.Shown = !isOfTheSet
            && old.suitBonuses.Split('|').Any(bonus => bonus.StartsWith($"{left + 1},", StringComparison.Ordinal));
        var set = this.GetText(old.suitNameID);
        setLabel.Text = DisplayLanguage.Pick($"“{set}”只剩 {left} 件，少了一份套装加成",
            $"Only {left} of the {set} set left: one of its bonuses is gone");
    }
}
