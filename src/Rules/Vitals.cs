/*
 * Changes a unit's traits and then calls Changed, through which a subclass learns of the new
 * numbers. Life goes through ChangeLife, which offers the surplus of a heal to the newest saver,
 * clamps the result and reports death; the other traits go through Change, which reports nothing
 * back. Effects add and remove savers and undo their changes with opposite amounts. Traits must be
 * set before any of this is used.
 */
namespace Lantern.Rules;

/// <summary>A unit's live numbers and its full life. A class that shows them overrides <see cref="Changed"/>.</summary>
public class Vitals
{
    /// <summary>They take what a heal brings beyond full life; only the newest is called.</summary>
    private readonly List<Action<float>> _savers = [];

    public Traits Traits { get; set; } = null!;

    public float maxLife;

    public float GetLifePercent() => maxLife > 0 ? Traits.Hp / maxLife : 0;

    /// <summary>Answers whether that was the unit's death.</summary>
    public bool ChangeLife(float amount)
    {
        // With 90 of 100 life, a heal of 30 has an excess of 20. A saver receives those 20 and
        // changeHp becomes 10; without a saver changeHp stays 30. Life ends at 100 either way.
        var excess = Traits.Hp + amount - maxLife;
        if (amount > 0 && excess > 0 && _savers is [.., var save])
        {
            save(excess);
            amount -= excess;
        }
        (Traits.oldHp, Traits.changeHp) = (Traits.Hp, amount);
        // Only life is clamped: a blow of 50 at 30 life leaves 0, while changeHp keeps -50.
        Traits.Hp = Math.Max(0, Math.Min(Traits.Hp + amount, maxLife));
        return Changed();
    }

    /// <summary>Heals; the amount comes back with the unit's heal bonus.</summary>
    public bool CureLife(ref float amount) => ChangeLife(amount *= 1 + Traits.healEff);

    /// <summary>
    /// Moves only the ceiling: current life stays as it is and Changed is not called.
    /// </summary>
    public void ChangeMaxLife(int amount) => maxLife += amount;

    /// <summary>
    /// While the stored attack is negative, the read draws a value; the sum is then stored, so once
    /// it is 0 or more, later reads stop drawing.
    /// </summary>
    public void ChangeAttack(int amount) => Change(traits => traits.At += amount);
    public void ChangeAttackPercent(float share) => Change(traits => traits.At = WithShare(traits.At, share));
    public void ChangeDefence(float amount) => Change(traits => traits.Df += amount);
    public void ChangeDefencePercent(float share) => Change(traits => traits.Df = WithShare(traits.Df, share));
    public void ChangeDefRes(float amount) => Change(traits => traits.PhyRes += amount);
    public void ChangeDefAdd(float amount) => Change(traits => traits.DefAdd += amount);
    public void ChangeDamAdd(float amount) => Change(traits => traits.DamageAdd += amount);
    public void ChangeAtkAdd(float amount) => Change(traits => traits.atkAdd += amount);
    public void ChangePhyDam(float amount) => Change(traits => traits.phyDam += amount);
    public void ChangeFirDam(float amount) => Change(traits => traits.firDam += amount);
    public void ChangeLigDam(float amount) => Change(traits => traits.ligDam += amount);
    public void ChangeLigRes(float amount) => Change(traits => traits.LigRes += amount);
    public void ChangeIceRes(float amount) => Change(traits => traits.IceRes += amount);
    public void ChangeDodget(float amount) => Change(traits => traits.Dodge += amount);
    public void ChangeParryValve(float amount) => Change(traits => traits.Parry += amount);
    public void ChangeParryDefenceValve(float amount) => Change(traits => traits.ParryDef += amount);
    public void ChangeParryPower(float amount) => Change(traits => traits.ParryPower += amount);
    public void ChangeCriticalValve(float amount) => Change(traits => traits.Cri += amount);
    public void ChangeCriticalDefenceValve(float amount) => Change(traits => traits.CriDf += amount);
    public void ChangeCriticalPower(float amount) => Change(traits => traits.CriAdd += amount);
    public void ChangeShield(float amount) => Change(traits => traits.Shields += amount);
    public void ChangeShieldAdd(float amount) => Change(traits => traits.shieldAdd += amount);
    public void ChangeHealEff(float amount) => Change(traits => traits.healEff += amount);
    public void ChangeCD(float amount) => Change(traits => traits.coolRec += amount);
    public void ChangMoveSpeed(int amount) => Change(traits => traits.MoveSpeed += amount);

    // These two have no value among the traits: only the change is told.
    public void ChangeDamageIncrease(float amount) => Changed();
    public void ChangeDamageReduction(float amount) => Changed();

    internal void AddSaver(Action<float> saver) => _savers.Add(saver);

    /// <summary>
    /// Delegates compare by target and method, so an effect can pass its method again without
    /// keeping the first delegate. An absent saver is ignored.
    /// </summary>
    internal void RemoveSaver(Action<float> saver) => _savers.Remove(saver);

    /// <summary>Called after each change; answers whether the unit has died of it.</summary>
    protected virtual bool Changed() => Traits.Hp <= 0;

    protected void Change(Action<Traits> change)
    {
        change(Traits);
        Changed();
    }

    /// <summary>
    /// The cast drops the fraction of the share, not of the value: 105 with 0.1 gives 115. The
    /// opposite share need not undo this, since 115 with -0.1 gives 104.
    /// </summary>
    private static float WithShare(float value, float share) => value + (int)(value * share);
}
