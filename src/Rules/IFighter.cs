namespace Lantern.Rules;

/// <summary>One unit of a fight, as the rules see it.</summary>
public interface IFighter
{
    Vitals Vitals { get; }

    /// <summary>The level with which some of its values grow.</summary>
    int Level { get; }

    /// <summary>Its role in the army; some blows do more against one role.</summary>
    int? Vocation { get; }

    /// <summary>The unit whose numbers it strikes with: itself, or the master that has called it.</summary>
    IFighter Striker => this;

    bool IsFallen { get; }

    /// <summary>No blow hurts it for now.</summary>
    bool IsUntouchable { get; }

    /// <summary>The constant K of its armour; usually that of its traits.</summary>
    float ArmourConstant { get; }

    /// <summary>Oldest first.</summary>
    IReadOnlyList<IBuff> Buffs { get; }

    /// <summary>Brings a fallen unit back into the fight.</summary>
    void GetUp();

    void End(IBuff buff, IFighter? by);

    void CountHitMade()
    {
        foreach (var buff in Buffs) buff.HitsMade++;
    }

    void CountHitTaken()
    {
        foreach (var buff in Buffs) buff.HitsTaken++;
    }

    /// <summary>Ends the buffs that this condition ends, if it has happened often enough.</summary>
    /// <param name="striker">The unit that dealt the blow; some buffs count only those of their giver.</param>
    void EndBuffs(BufferEnum.BuffEndType condition, IFighter? striker = null)
    {
        foreach (var buff in Buffs.Reverse().Where(buff => Piles.IsOver(buff, condition, striker)).ToList()) End(buff, buff.Giver);
    }
}

/// <summary>A buff that a unit holds.</summary>
public interface IBuff
{
    BuffRow Row { get; }
    IReadOnlyList<Effect> Effects { get; }

    IFighter? Giver { get; }

    /// <summary>All its effects have acted.</summary>
    bool IsExecuted => Effects.All(effect => effect.isExcuteEffect);

    /// <summary>The damage that it still keeps off.</summary>
    float Shield { get; set; }

    /// <summary>In the fight's seconds; below 0: not by time.</summary>
    float EndsAt { get; }

    /// <summary>The holder's hits since the buff began.</summary>
    int HitsMade { get; set; }
    int HitsTaken { get; set; }

    float Seconds => Row.getTime() / 1000f;

    /// <summary>Lets the buff's time start from now.</summary>
    void Restart();
}
