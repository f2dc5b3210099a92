namespace Lantern.Game.Items;

/// <summary>Which screen has opened the stamina dialog.</summary>
public enum OpenEnergShopType { MainPanel, SelectLevelPanel }

// What the stamina dialog has to know of the fight that the player tried to begin.
public partial class BattleQueueVo
{
    public OpenEnergShopType ResetPowerPathType;

    /// <summary>The stamina that the fight takes.</summary>
    public int EnterCurentLevelEnerger;
}
