using System.Globalization;

namespace Lantern.Game.Config;

/// <summary>What a soul weapon gives at a star; the key is soul id × 1000 + star.</summary>
public class WeaponSoulStarDBNode
{
    public int id { get; set; }
    public int Star { get; set; }
    public int NormalAt { get; set; }
    public int AttLv { get; set; }
    public int WeaSoSkill { get; set; }
    public int SkillAttLv { get; set; }
    public string Attribute { get; set; } = "";
    public string AttrPercentage { get; set; } = "";
    public string Stamp { get; set; } = "";

    /// <summary>The bonus in percent that all cast soul weapons give together; set by the store that holds them.</summary>
    [Lasts(One.Login)] public static float SoulBonus;

    /// <summary>Display name and value text of the flat attributes; none when there are none.</summary>
    public List<KeyValuePair<string, string>>? ArrAttribute => Attribute == "" ? null : Lines(Attribute, Flat);

    /// <summary>The flat attributes, then those in percent; none when either column is empty.</summary>
    public List<KeyValuePair<string, string>>? AllArr =>
        Attribute == "" || AttrPercentage == "" ? null : [.. Lines(Attribute, Flat), .. Lines(AttrPercentage, Percent)];

    /// <summary>As <see cref="AllArr"/>, but a name that occurs twice has its flat value.</summary>
    public Dictionary<string, string>? AllArrDic => AllArr?.DistinctBy(line => line.Key).ToDictionary();

    public List<int> ArrStampID => ColumnText.Ints(Stamp, ",");

    private static string Flat(int value) => MathF.Floor((SoulBonus + 100) / 100 * value).ToString("0", CultureInfo.InvariantCulture);

    private static string Percent(int value) =>
        (MathF.Floor((SoulBonus + 100) * value / 10000) / 100).ToString("0.00", CultureInfo.InvariantCulture) + "%";

    private List<KeyValuePair<string, string>> Lines(string column, Func<int, string> format) =>
        CommonTool.getSplitByKeyValueList(column, ",", "|").ConvertAll(pair =>
        {
            var attribute = ConfigManager.Instance.GetRoleAttrDBNode(pair.key)
                ?? throw new FormatException($"Soul weapon star {id} names the unknown attribute {pair.key}");
            return KeyValuePair.Create(this.GetText(attribute.attrNameID), format(ColumnText.Int(pair.value)));
        });
}
