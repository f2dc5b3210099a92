/*
 * Shows one candidate piece for a slot, with its scores, name, quality and attributes, and a
 * button to wear it. Create makes the cell, Init fills it and may be called again for another
 * piece, and OnClickInstall sends the piece last given to Init to ClickReceiver.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>One piece in the list of what fits a slot.</summary>
public class EquipInstallItem : Component
{
    private const int WearText = 11520023, ChangeText = WearText + 1;

    /// <summary>The node that gets the operation <see cref="ClickEvent"/>, with the piece, when the button is pressed.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Node nodeEquipItem = null!, nodeEquiped = null!, nodeCanEquip = null!;

    /// <summary>Lets Return press its button.</summary>
    [Bound] public Node nodeReturn = null!;

    [Bound] public Label labelStrengthenLevel = null!, labelScore = null!, labelPolishScore = null!;
    [Bound] public Label labelName = null!, labelQuality = null!, labelCanEquipTips = null!;
    [Bound] public Picture spriteQuality = null!;
    [Bound] public Grid gridAttrs = null!;
    [Bound] public EquipAttrItem attrTemplate = null!;
    [Bound] public RedPointItem RedPoint = null!;

    private EquipItem? _cell;

    public EquipInfo? equipInfo { get; private set; }

    public static EquipInstallItem Create(Node parent) => GoodsLook.Make<EquipInstallItem>(UIConfig.EquipInstallItem, parent);

    public void Init(EquipInfo piece, EquipSlotInfo slotInfo)
    {
        // Kept for OnClickInstall, which sends whatever piece is stored here.
        equipInfo = piece;
        (_cell ??= EquipItem.Create(nodeEquipItem)).Init(piece);
        EquipBagView.SetScores(piece, labelStrengthenLevel, labelScore, labelPolishScore);
        // The slot's own forge level is passed, so a piece that isn't worn also shows it: in a
        // slot at level 3 its name ends in " +3".
        EquipBagView.SetEquipName(labelName, piece, slotInfo.forgeLevel);
        EquipBagView.SetEquipQuality(labelQuality, spriteQuality, piece.goodsID);
        BaseEquipInfoPanel.ListAttrs(piece, (gridAttrs, attrTemplate), (gridAttrs, attrTemplate));
        // Only the very object the slot holds counts as worn; the two nodes are then opposites, so
        // exactly one of them is shown.
        nodeEquiped.Shown = slotInfo.equipInfo == piece;
        nodeCanEquip.Shown = !nodeEquiped.Shown;
        labelCanEquipTips.SetText(slotInfo.equipInfo == null ? WearText : ChangeText);
        RedPoint.InitData(piece, autoUpdate: false);
    }

    [Op] public void OnClickInstall() => ClickReceiver?.Send(ClickEvent, equipInfo);
}
