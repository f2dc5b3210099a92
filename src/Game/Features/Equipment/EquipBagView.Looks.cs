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
        AttributeText.SetLabelColor(label, look.qualityTypeFontColor);
        sprite?.Node.Shown = true;
        sprite?.Name = "Equip_Iconbg_0" + (quality % 1000 + 13);
    }

    /// <summary>Writes the level of the piece's slot, the piece's score when worn there, and how much of that the slot adds.</summary>
    public static void SetScores(EquipInfo piece, Label strengthenLevel, Label score, Label? polishScore)
    {
        Write(strengthenLevel, StrengthenText, piece.OwnSlot?.strengthenLevel ?? 0);
        Write(score, ScoreText, piece.GetScore(false));
        Write(polishScore, PolishScoreText, piece.GetPolishScore());

        static void Write(Label? label, int caption, int number)
        {
            label?.Color = new Color(1, 1, 1);
            label?.Text = number == 0 ? "" : $"[8A3A26]{label.GetText(caption, 0, "")}[-] [3A1526]{number}[-]";
        }
    }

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
