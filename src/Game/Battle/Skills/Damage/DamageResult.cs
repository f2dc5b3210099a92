namespace Lantern.Game.Battle.Skills;

/// <summary>The result of one hit.</summary>
public record struct DamageResult(
    PlayTipsDamageType damageType, PlayTipsType specialType, float damageValue, FoeControl? own, FoeControl? enemy)
{
    /// <summary>The damage before shields, which the floating number shows.</summary>
    public float rawDamageValue { get; set; } = damageValue;

    public Outcome outcome { get; init; }
}
