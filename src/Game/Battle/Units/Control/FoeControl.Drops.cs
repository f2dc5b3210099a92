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
        var plan = PVEManager.Instance.enterCopyInfo;
        if (dropPercent > 0 && dropType == DropData.DropType.Gold) plan.PutBackGold(Trim(ref dropData.gold, ref hasDropGold, dropPercent));
        if (dropPercent > 0 && dropType == DropData.DropType.Energy)
            plan.PutBackEnergy(Trim(ref dropData.energy, ref hasDropEnergy, dropPercent));
        ItemDropsControl.Instance?.SetDrop(Node, dropData);
    }

    /// <summary>Returns what the unit keeps.</summary>
    private static int Trim(ref float amount, ref float dropped, float share)
    {
        var whole = amount;
        if (amount > dropped)
        {
            amount = MathF.Round((amount - dropped) * share);
            dropped += amount;
        }
        return (int)(whole - amount);
    }
}
