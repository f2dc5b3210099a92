namespace Lantern.Game.Config;

/// <summary>The quality of a piece of equipment.</summary>
public enum EquipQuality { none, white, green, blue, purple, gold }

/// <summary>The colours in which names are written, by quality.</summary>
public static class QualityColorManager
{
    /// <summary>Markup by quality less one.</summary>
    public static readonly IReadOnlyList<string> m_QualityColor =
    [
        "[F3F3F3]{0}[-]", "[09CE0A]{0}[-]", "[5E56FF]{0}[-]", "[B52FDB]{0}[-]",
        "[FFC300]{0}[-]", "[838B8B]{0}[-]", "[FFff00]{0}[-]", "[FFDEAD]{0}[-]",
    ];

    public static string GetQualityColor(int type) => m_QualityColor[type >= 0 && type < m_QualityColor.Count ? type : 0];

    public static string SetQualityColor(int type, string context) => string.Format(GetQualityColor(type), context);

    public static Color GetNameColorByQuality(EquipQuality quality) => quality switch
    {
        EquipQuality.green => Rgb(19, 242, 8),
        EquipQuality.blue => Rgb(84, 75, 236),
        EquipQuality.purple => Rgb(181, 47, 219),
        EquipQuality.gold => Rgb(251, 201, 0),
        _ => Rgb(255, 255, 255),
    };

    private static Color Rgb(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
