namespace Lantern.Game.Features.Equipment;

/// <summary>The piece that <see cref="EquipTipsPanel"/> shows, and whether it offers its buttons.</summary>
public record EquipTipsPanelParam(EquipInfo equipINfo, bool canInstall);

/// <summary>One piece of equipment in detail.</summary>
public class EquipTipsPanel : BaseEquipInfoPanel;
