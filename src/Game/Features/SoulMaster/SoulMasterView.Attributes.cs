using System.Globalization;

namespace Lantern.Game.Features.SoulMaster;

// The radar's scale, and what the basic attributes turn into.
public partial class SoulMasterView
{
    private const int BasicTitleText = 11000074, DerivedTitleText = 11000075;
    private const float RadarAlpha = 0.72f;

    private static readonly (int Largest, string Colour, string Look)[] RadarStages =
        [(100, "[b6f7aa]", "003"), (500, "[59f8f2]", "002"), (2500, "[bc80ea]", "004"), (10_000, "[ffdd7f]", "001")];

    private static readonly Dictionary<string, string> _maxValueDefines = new()
    {
        ["parry"] = "ROLE_PARRY_MAX", ["cri"] = "ROLE_CRI_MAX", ["Dodge"] = "ROLE_DODGE_MAX", ["CoolRec"] = "ROLE_CREC_MAX",
        ["ContAdd"] = "ROLE_CONTIME_MAX", ["ContRec"] = "ROLE_CONREC_MAX", ["PhyDam"] = "ROLE_PHY_RESMAX",
        ["FirDam"] = "ROLE_FIRE_RESMAX", ["IceDam"] = "ROLE_ICE_RESMAX", ["LigDam"] = "ROLE_LIGHT_RESMAX",
        ["DarDam"] = "ROLE_DARK_RESMAX", ["parryPower"] = "ROLE_PARRYPOWER_MAX",
    };

    // The chart's scales. With only one for each stage, the chart of a player who has just reached a stage would be a dot.
    private static readonly int[] RadarScales = [100, 150, 200, 300, 500, 750, 1000, 1500, 2500, 4000, 6000, 10_000];

    /// <summary>
    /// The stage, from 1, that holds the largest value; and the values as shares of the first scale that holds it, by corner.
    /// </summary>
    public static int GetRadarParam(int[] values, out float[] percentages)
    {
        var largest = 0;
        foreach (var value in values) largest = Math.Max(largest, value);
        var scale = Array.Find(RadarScales, most => most >= largest) is > 0 and var fits ? fits : RadarScales[^1];
        percentages = new float[values.Length];
        for (var place = 0; place < values.Length; place++) percentages[(place + 1) % values.Length] = (float)values[place] / scale;
        return 1 + Array.FindAll(RadarStages, stage => stage.Largest < largest).Length;
    }

    public static Color GetRadarFillColor(int stage) =>
        WidgetTools.ConvertStringToColor(RadarStage(stage).Colour) with { A = RadarAlpha };

    /// <summary>The edges are opaque, unlike the area.</summary>
    public static Color GetRadarEdgeColor(int stage) => GetRadarFillColor(stage) with { A = 1 };

    public static string GetRadarBGSprite(int stage) => "SoulMapBg_" + RadarStage(stage).Look;

    public static string GetRadarPointSprite(int stage) => "SoulPiont_" + RadarStage(stage).Look;

    public static string NameOfAttribute(int attrId) =>
        ExtensionManager.GetText(null, ConfigManager.Instance.GetSoulMasterAttrDBNode(attrId)?.nameID ?? 0);

    /// <summary>What the points of one basic attribute give, by attribute id; with 0, those of all five.</summary>
    public static OrderedDictionary<int, PartnerAttrInfo> GetConvertAttrs(int targetAttrId)
    {
        var derived = new OrderedDictionary<int, PartnerAttrInfo>();
        foreach (var (id, points) in SoulMasterVo.Instance.finalAttrPoints.Where(pair => targetAttrId == 0 || pair.Key == targetAttrId))
        {
            if (ConfigManager.Instance.GetSoulMasterAttrDBNode(id) is not { } row) continue;
            foreach (var (field, each) in Pairs(row.attributes)) Add(field, each * points, isPercentage: false);
            foreach (var (field, each) in Pairs(row.attrPercentage))
                Add(field, ClampAttrValue(field, each / 10_000 * points), isPercentage: true);
        }
        return derived;

        void Add(string field, float value, bool isPercentage)
        {
            if (ConfigManager.Instance.GetPartnerAttrDBNode(field) is { id: var id })
                derived[id] = new PartnerAttrInfo(id, 0, derived.GetValueOrDefault(id).curValue + value, isPercentage);
        }
    }

    public static float ClampAttrValue(string fieldName, float value) =>
        _maxValueDefines.TryGetValue(fieldName, out var name) && ConfigManager.Instance.GetConfigureNodeByName(name) is { } most
            ? Math.Min(value, most.AsFloat * 100)
            : value;

    /// <summary>The five basic attributes, then all that they give.</summary>
    public static FinalAttrSummary GetFinalAttrs()
    {
        var summary = new FinalAttrSummary();
        summary.AddTitle(summary.GetText(BasicTitleText));
        summary.AddTitle(summary.GetText(DerivedTitleText));
        foreach (var (id, points) in SoulMasterVo.Instance.finalAttrPoints) Add(0, new PartnerAttrInfo(id, 0, points, false));
        foreach (var attribute in GetConvertAttrs(0).Values) Add(1, attribute);
        return summary;

        void Add(int group, PartnerAttrInfo attribute)
        {
            if (attribute.attrConfig is not { } row) return;
            summary.AddAttr(group,
                new(row.fieldName, row.GetText(row.attrNameID), attribute.curValue, attribute.isPercentage, row.des, true));
        }
    }

    /// <summary>The entries of a column "field,number|field,number".</summary>
    public static IEnumerable<(string Field, float Value)> Pairs(string column) =>
        column.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split(','))
            .Select(pair => (pair[0], float.Parse(pair[1], CultureInfo.InvariantCulture)));

    private static (int Largest, string Colour, string Look) RadarStage(int stage) => RadarStages[Math.Min(stage, RadarStages.Length) - 1];
}
