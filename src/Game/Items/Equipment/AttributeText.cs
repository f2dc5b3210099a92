using System.Globalization;

namespace Lantern.Game.Items;

/// <summary>How the values of attributes are written, and in which colours.</summary>
public static class AttributeText
{
    /// <param name="fontColor">"RRGGBB", or pairs such as "color,#RRGGBB|outline,#RRGGBB"; ":" may stand for "#".</param>
    public static void SetLabelColor(Label? label, string? fontColor)
    {
        if (label == null || string.IsNullOrEmpty(fontColor)) return;
        (label.Upper, label.Lower, label.Outline, label.Color) = (null, null, Outline.None, new Color(1, 1, 1));
        foreach (var pair in (fontColor.Length == 6 ? "color," + fontColor : fontColor).Split('|'))
        {
            if (pair.Split(',') is not [var key, var value]) continue;
            var digits = value.TrimStart(':', '#');
            var colour = digits.Length is 6 or 8 && digits.All(char.IsAsciiHexDigit) ? Color.Parse(digits) : new Color(0, 0, 0, 0);
            switch (key)
            {
                case "color": label.Color = colour; break;
                case "gradientTop": label.Upper = colour; break;
                case "gradientBottom": label.Lower = colour; break;
                case "shadow": (label.Outline, label.OutlineColor) = (Outline.Shadow, colour); break;
                case "outline": (label.Outline, label.OutlineColor) = (Outline.Outline, colour); break;
            }
        }
    }

    /// <param name="value">A percentage comes in hundredths of a percent.</param>
    public static string GetAttrValueStr(double value, bool isPercentageAttr) => isPercentageAttr
        ? Math.Round(value / 100, 2, MidpointRounding.AwayFromZero).ToString("F2", CultureInfo.InvariantCulture)
        : value.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>The value with its percent sign, where it has one.</summary>
    public static string ValueText(double value, bool isPercentage) => GetAttrValueStr(value, isPercentage) + (isPercentage ? "%" : "");
}
