namespace Lantern.Game.Battle.Units;

// What a unit lets fall.
public partial class FoeControl
{
    public DropData? dropData;

    /// <summary>What partial drops have given so far.</summary>
    public float hasDropGold, hasDropEnergy;

    /// <summary>Drops what the unit carries of a kind; of gold and energy only a share, when that is above 0.</summary>
    /// <param name="list">Pairs of goods id and count, which take the place of its goods.</param>
    public void Drop(float dropPercent, DropData.DropType dropType, List<int>? list)
    {
        dropData = new DropData(this, dropType, list);
        if (dropPercent > 0 && dropType == DropData.DropType.Gold) Trim(ref dropData.gold, ref hasDropGold, dropPercent);
        if (dropPercent > 0 && dropType == DropData.DropType.Energy) Trim(ref dropData.energy, ref hasDropEnergy, dropPercent);
        ItemDropsControl.Instance?.SetDrop(Node, dropData);
    }

    private static void Trim(ref float amount, ref float dropped, float share)
    {
        if (amount <= dropped) return;
        amount = (amount - dropped) * share;
        dropped += amount;
    }
}
