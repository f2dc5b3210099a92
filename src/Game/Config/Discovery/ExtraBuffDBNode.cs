/*
 * Carries one row of chances and offers them as text too: the four value properties pass their
 * ratio through Percent at each read, so they follow a later change of the column.
 */
using System.Globalization;

namespace Lantern.Game.Config;

/// <summary>A turn of luck on a discovery; the chances are ratios.</summary>
public class ExtraBuffDBNode
{
    public int id { get; set; }
    public int icon { get; set; }
    public string name { get; set; } = "";

    /// <summary>The line that describes it.</summary>
    public string difficulty { get; set; } = "";

    public float fightChance { get; set; }
    public float speedChance { get; set; }
    public float treasureChance { get; set; }
    public float addition { get; set; }
    public int weighting { get; set; }

    public string iconDes => $"{icon}";
    public string fightChanceValue => Percent(fightChance);
    public string speedChanceValue => Percent(speedChance);
    public string treasureChanceValue => Percent(treasureChance);
    public string additionValue => Percent(addition);

    /// <summary>
    /// Two decimals with a point in any culture: 0.125 gives "12.50%".
    /// </summary>
    private static string Percent(float ratio) => (ratio * 100).ToString("0.00", CultureInfo.InvariantCulture) + "%";
}
