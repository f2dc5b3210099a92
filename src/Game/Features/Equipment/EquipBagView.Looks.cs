using System.Globalization;

namespace Lantern.Game.Features.Equipment;

// How names, qualities, values and forge levels are written and drawn.
public partial class EquipBagView
{
    private const int StrengthenText = 11520025, ScoreText = 11520081, PolishScoreText = 11520082;

    /// <param name="forgeLevel">Below 0: that of the slot that wears the piece.</param>
    public static void SetEquipName(Label label, EquipInfo equipInfo, int forgeLevel)
    {
        if (forgeLevel < 0) forgeLevel = equipInfo.slotInfo?.forgeLevel ?? 0;
        SetEquipName(label, equipInfo.goodsID);
        label.Text += forgeLevel >= 1 ? $" +{forgeLevel}" : " ";
    }

    public static void SetEquipName(Label label, int goodsID)
    {
        if (ConfigManager.Instance.GetItemDBNodeByID(goodsID) is { } item) label.SetText(item.nameID);
    }

    public static void SetEquipQuality(Label label, Picture? sprite, int goodsID)
    {
        var quality = ConfigManager.Instance.GetItemDBNodeByID(goodsID)?.quality ?? 0;
        if (ConfigManager.Instance.GetDescQualityDBNode(quality) is not { } look) return;
        label.SetText(look.nameid);
        SetLabelColor(label, look.qualityTypeFontColor);
        sprite?.Node.Shown = true;
        sprite?.Name = "Equip_Iconbg_0" + (quality % 1000 + 13);
    }

    /// <summary>Writes the level of the piece's slot, the piece's own score and what the slot adds to it.</summary>
    public static void SetScores(EquipInfo piece, Label strengthenLevel, Label score, Label? polishScore)
    {
        Write(strengthenLevel, StrengthenText, piece.slotInfo?.strengthenLevel ?? 0);
        Write(score, ScoreText, piece.GetBaseScore());
        Write(polishScore, PolishScoreText, piece.GetPolishScore());

        static void Write(Label? label, int caption, int number)
        {
            label?.Color = new Color(1, 1, 1);
            label?.Text = number == 0 ? "" : $"[7F5B27]{label.GetText(caption, 0, "")}[-] [E48222]{number}[-]";
        }
    }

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

    /// <param name="stage">-1 for a mark that is not lit yet.</param>
    public static string GetForgeStageSpriteName(int stage) => stage == -1 ? "Iconbg_022" : $"Iconbg_{stage + 8:D3}";

    /// <summary>Each level lights one mark below the node; when all are lit, the next stage begins.</summary>
    public static void SetForgeLevel(int forgeLevel, Node node)
    {
        foreach (var (index, mark) in node.Children.Index())
        {
            var (stage, ahead) = Math.DivRem(forgeLevel, node.Children.Count);
            mark.Get<Picture>()!.Name = GetForgeStageSpriteName(index < ahead ? stage : stage - 1);
        }
    }

    /// <summary>The mark that changes with this level, and its new picture.</summary>
    public static void SetForgeLevelDryRun(int forgeLevel, Node node, out int changedIndex, out string spriteName)
    {
        var (stage, ahead) = Math.DivRem(forgeLevel, node.Children.Count);
        changedIndex = (ahead > 0 ? ahead : node.Children.Count) - 1;
        spriteName = GetForgeStageSpriteName(ahead > 0 ? stage : stage - 1);
    }
}
