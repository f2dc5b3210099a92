namespace Lantern.Game.Battle.Units;

/// <summary>Dici are ground spikes, Paota a turret, CaoCong a thicket.</summary>
public enum GearType { None, Stop, StopToRoleAndCanAttack, CampGear, Dici, Paota, CaoCong }

/// <summary>Says which kind of gear a stage object is.</summary>
public class GearControl : Component
{
    public GearType gearType = GearType.Stop;

    /// <summary>A camp that must be brought down before its wave is over.</summary>
    public bool isDependenceMonster;

    public bool CountsAsLiving => gearType switch
    {
        GearType.Stop or GearType.Dici or GearType.CaoCong => false,
        GearType.CampGear => isDependenceMonster,
        _ => true,
    };
}
