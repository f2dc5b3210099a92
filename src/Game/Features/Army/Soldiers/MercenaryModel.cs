namespace Lantern.Game.Features.Army;

/// <summary>What the pages about a unit share.</summary>
public static class MercenaryModel
{
    /// <summary>1 while a unit's page, opened from the dressing room, shows what the mirror adds.</summary>
    public static int UnitPower;
}
