namespace Lantern.Game.Config;

/// <summary>A partner at a star; the key is partner id × 100 + star.</summary>
public class UpStarPartnerDBNode
{
    public int id { get; set; }

    /// <summary>The skills that the unit uses by itself at this star.</summary>
    public string knacks { get; set; } = "";

    public int PartnerID { get; set; }
    public int starLv { get; set; }
    public string starUpCostByID { get; set; } = "";
    public string starUpCostByRace { get; set; } = "";
    public int qualityID { get; set; }

    /// <summary>0: this star is the highest; −1: the partner takes no stars.</summary>
    public int nextStar { get; set; }

    public string attrFixedValue { get; set; } = "";
    public string attrPercentage { get; set; } = "";

    public void GetStarUpCostByID(out int partnerID, out int qualityID, out int count) =>
        (partnerID, qualityID, count) = Cost(starUpCostByID);

    public void GetStarUpCostByRace(out int race, out int quality, out int count) => (race, quality, count) = Cost(starUpCostByRace);

    private static (int, int, int) Cost(string column)
    {
        if (column == "") return default;
        var numbers = ColumnText.Ints(column, ",");
        return (numbers[0], numbers[1], numbers[2]);
    }
}
