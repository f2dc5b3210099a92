namespace Lantern.Game.Battle.Units;

/// <summary>The live attributes of a stage unit: its own attribute row, its maximum life, and the listener for changes.</summary>
public class FoeAttributeData : Vitals, IDisposable
{
    /// <summary>Called after each change; returns whether the unit has died.</summary>
    public Func<FoeAttributeData, bool>? foeAttributeHandler;

    public FoeAttribueDBNode foeAttribute { get => (FoeAttribueDBNode)Traits; set => Traits = value; }

    /// <summary>Adopts the row itself, without copying it.</summary>
    public void InitFoeAttributeDBNode(FoeAttribueDBNode row, float maxLife) => (foeAttribute, this.maxLife) = (row, maxLife);

    public void ChangeDefenceDecrease(int amount)
    {
        foeAttribute.DefDecrease += amount;
        Changed();
    }

    protected override bool Changed() => foeAttributeHandler?.Invoke(this) ?? true;

    public void Dispose() => foeAttributeHandler = null;
}
