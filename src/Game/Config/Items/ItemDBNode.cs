/*
 * Holds one item row as settable columns and derives lookup and display values from them on
 * demand. The three methods keep no result, so each call reads the columns as they stand. Quality
 * counts from 1 here while the colour list and border names count from 0, so both quality methods
 * subtract one.
 */
namespace Lantern.Game.Config;

/// <summary>Anything that a player can own or be shown.</summary>
public class ItemDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public int nameID { get; set; }

    /// <summary>The key of a <see cref="DescQualityDBNode"/>.</summary>
    public int quality { get; set; }

    public int bagIndex { get; set; }
    public int notice { get; set; }
    public int canUse { get; set; }
    public int whetherBatch { get; set; }
    public int iconID { get; set; }
    public int Level { get; set; }
    public int type { get; set; }
    public int subType { get; set; }
    public string description { get; set; } = "";
    public int descriptionID { get; set; }

    /// <summary>The options of a choose-one gift: "key,item,count|…".</summary>
    public string optionalItem { get; set; } = "";

    public int maxStackCount { get; set; }
    public int canSell { get; set; }
    public int sellPrice { get; set; }
    public int sellConfirm { get; set; }
    public string getWay { get; set; } = "";
    public int recoveryTime { get; set; }
    public int effectID { get; set; }
    public string getWayId { get; set; } = "";
    public int backgroundcolor { get; set; }
    public string decomposeReward { get; set; } = "";
    public string audioENID { get; set; } = "";
    public string audioID { get; set; } = "";
    public string count { get; set; } = "";
    public string descriptionEN { get; set; } = "";

    public int[] ResolveWayId() => [.. ColumnText.Ints(getWayId, "|")];

    /// <summary>
    /// Quality 3 picks colour index 2; quality 0 gives −1, which the colour lookup turns into index
    /// 0.
    /// </summary>
    public string GetQualityName() => QualityColorManager.SetQualityColor(quality - 1, name);

    /// <summary>
    /// Qualities 0 and 1 both give "item0", and there is no upper bound.
    /// </summary>
    public string GetQualityBorderName() => $"item{Math.Max(quality - 1, 0)}";
}
