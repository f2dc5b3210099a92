using System.Globalization;

namespace Lantern.Game.Config;

/// <summary>One loose tuning value, found by number or by name; each reader knows the form of its text.</summary>
public class ConfigureDBNode
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public string parameter { get; set; } = "";

    // Chinese and English description; some readers show it.
    public string remarks { get; set; } = "";
    public string engremarks { get; set; } = "";

    public string cnAudio { get; set; } = "";
    public string enAudio { get; set; } = "";

    /// <summary>The item that a tip row points to.</summary>
    public int drugID { get; set; }

    public int heroOrMercenaryMaxLevel => AsInt;
    public int fateMaxLevel => AsInt;
    public int vipMaxLevel => AsInt;
    public int teamPropertyMinDamage => AsInt;
    public float teamPropertyDamage => AsFloat;
    public List<int> mindWearLv => GetIntListbyData();
    public List<int> mindSynthesisLv => GetIntListbyData();
    public List<int> bugPowerNeedGem => GetIntListbyData();

    /// <summary>The parameter as one integer; 0 when it is none.</summary>
    public int AsInt => ColumnText.IntOrZero(parameter);

    /// <summary>The parameter as one decimal; 0 when it is none.</summary>
    public float AsFloat => float.TryParse(parameter, CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>Reads "a|b,a|b" as a map from a to b.</summary>
    public Dictionary<int, int> getLevelData() => ColumnText.Groups(parameter, ",", "|").ToDictionary(pair => pair[0], pair => pair[1]);

    public float getFaultTolerance(int index) => CommonTool.getSplitByFloat(parameter, ",")[index];

    public List<int> getEquipStrengthCoinList() => ColumnText.Ints(parameter, ",");

    public List<Vector2> getGemMosaicList() => [.. ColumnText.Groups(parameter, ",", "|").Select(pair => new Vector2(pair[0], pair[1]))];

    public List<Vector2> getGemMosaicLevelList() => getGemMosaicList();

    /// <summary>Reads "a,b,c;a,b,c,d"; a missing fourth number is 1.</summary>
    public List<Vector4> GetFirstBattleQueue() =>
        [.. ColumnText.Groups(parameter, ";", ",").Select(unit => new Vector4(unit[0], unit[1], unit[2], unit.Count > 3 ? unit[3] : 1))];

    /// <summary>Reads "command=energy|command=energy".</summary>
    public Dictionary<string, int> getCommondEnergy() =>
        CommonTool.getSplitByKeyValues(parameter, "=", "|").ToDictionary(pair => pair.Key, pair => ColumnText.Int(pair.Value));

    public List<int> GetIntListbyData() => ColumnText.Ints(parameter, "|");
}
