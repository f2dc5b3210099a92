namespace Lantern.Game.Battle.Units;

/// <summary>The live attributes of a stage unit: its own attribute row, its maximum life, and who hears of changes.</summary>
public class FoeAttributeData : IDisposable
{
    public FoeAttribueDBNode foeAttribute = null!;
    public float maxLife;

    /// <summary>Called after each change; answers whether the unit has died.</summary>
    public Func<FoeAttributeData, bool>? foeAttributeHandler;

    /// <summary>Adopts the row itself, without copying it.</summary>
    public void InitFoeAttributeDBNode(FoeAttribueDBNode row, float maxLife) => (foeAttribute, this.maxLife) = (row, maxLife);

    public float GetLifePercent() => maxLife > 0 ? foeAttribute.Hp / maxLife : 0;

    public bool ChangeLife(float amount)
    {
        (foeAttribute.oldHp, foeAttribute.changeHp) = (foeAttribute.Hp, amount);
        foeAttribute.Hp = Math.Max(0, Math.Min(foeAttribute.Hp + amount, maxLife));
        return foeAttributeHandler?.Invoke(this) ?? true;
    }

    /// <summary>Heals; the amount comes back with the unit's heal bonus.</summary>
    public bool CureLife(ref float amount) => ChangeLife(amount *= 1 + foeAttribute.HealEff);

    public void ChangeMaxLife(int amount) => maxLife += amount;

    public void ChangeAttack(int amount) => Change(row => row.At += amount);
    public void ChangeAttackPercent(float share) => Change(row => row.At = WithShare(row.At, share));
    public void ChangeDefence(float amount) => Change(row => row.Df += amount);
    public void ChangeDefencePercent(float share) => Change(row => row.Df = WithShare(row.Df, share));
    public void ChangeDefenceDecrease(int amount) => Change(row => row.DefDecrease += amount);
    public void ChangeDefRes(float amount) => Change(row => row.PhyRes += amount);
    public void ChangeDefAdd(float amount) => Change(row => row.DefAdd += amount);
    public void ChangeDamAdd(float amount) => Change(row => row.DamageAdd += amount);
    public void ChangeAtkAdd(float amount) => Change(row => row.AtkAdd += amount);
    public void ChangePhyDam(float amount) => Change(row => row.PhyDam += amount);
    public void ChangeFirDam(float amount) => Change(row => row.FirDam += amount);
    public void ChangeLigDam(float amount) => Change(row => row.LigDam += amount);
    public void ChangeLigRes(float amount) => Change(row => row.LigRes += amount);
    public void ChangeIceRes(float amount) => Change(row => row.IceRes += amount);
    public void ChangeDodget(float amount) => Change(row => row.Dodge += amount);
    public void ChangeParryValve(float amount) => Change(row => row.Parry += amount);
    public void ChangeParryDefenceValve(float amount) => Change(row => row.ParryDef += amount);
    public void ChangeParryPower(float amount) => Change(row => row.ParryPower += amount);
    public void ChangeCriticalValve(float amount) => Change(row => row.Cri += amount);
    public void ChangeCriticalDefenceValve(float amount) => Change(row => row.CriDf += amount);
    public void ChangeCriticalPower(float amount) => Change(row => row.CriAdd += amount);
    public void ChangeShield(float amount) => Change(row => row.Shields += amount);
    public void ChangeShieldAdd(float amount) => Change(row => row.ShieldAdd += amount);
    public void ChangeHealEff(float amount) => Change(row => row.HealEff += amount);
    public void ChangeCD(float amount) => Change(row => row.CoolRec += amount);
    public void ChangMoveSpeed(int amount) => Change(row => row.MoveSpeed += amount);

    // These two attributes have no value in the row: only the change is told.
    public void ChangeDamageIncrease(float amount) => foeAttributeHandler?.Invoke(this);
    public void ChangeDamageReduction(float amount) => foeAttributeHandler?.Invoke(this);

    private static float WithShare(float value, float share) => value + (int)(value * share);

    private void Change(Action<FoeAttribueDBNode> change)
    {
        change(foeAttribute);
        foeAttributeHandler?.Invoke(this);
    }

    public void Dispose() => foeAttributeHandler = null;
}
