namespace Lantern.Game.Config;

/// <summary>The quality of a piece of equipment.</summary>
public enum EquipQuality { none, white, green, blue, purple, gold }

/// <summary>The colours in which names are written, by quality.</summary>
public static class QualityColorManager
{
    /// <summary>Markup by quality − 1, in colours that read well on wood; the last three are for quiet, golden and plain text.</summary>
    public static readonly IReadOnlyList<string> m_QualityColor =
    [
        "[F3E3C3]{0}[-]", "[A6F5CB]{0}[-]", "[A6D6FF]{0}[-]", "[E6BEFF]{0}[-]",
        "[FFE08A]{0}[-]", "[C9A98A]{0}[-]", "[FFE49A]{0}[-]", "[FFF0CF]{0}[-]",
    ];

    public static string GetQualityColor(int type) => m_QualityColor[type >= 0 && type < m_QualityColor.Count ? type : 0];

    public static string SetQualityColor(int type, string context) => string.Format(GetQualityColor(type), context);

    public static Color GetNameColorByQuality(EquipQuality quality) => quality switch
    {
        EquipQuality.green => Color.Parse("A6F5CB"),
        EquipQuality.blue => Color.Parse("A6D6FF"),
        EquipQuality.purple => Color.Parse("E6BEFF"),
        EquipQuality.gold => Color.Parse("FFE08A"),
        _ => Color.Parse("F3E3C3"),
    };
}
