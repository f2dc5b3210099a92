namespace Lantern.Game.Config;

/// <summary>A rank of the player and what rising to it takes.</summary>
public class SoulMasterRankDBNode
{
    public int id { get; set; }
    public int rank { get; set; }
    public int name { get; set; }
    public string fontColor { get; set; } = "";
    public int needLevel { get; set; }
    public string consume { get; set; } = "";
    public string attribute { get; set; } = "";
    public int attributePoints { get; set; }

    /// <summary>The partner slots open at this rank.</summary>
    public int linkNumber { get; set; }

    public int conversionRate { get; set; }
    public int runesStrengthen { get; set; }
    public string image { get; set; } = "";

    public string getRankName(bool ignoreColor = false) =>
        ignoreColor || fontColor == "" ? this.GetText(name) : $"[{fontColor}]{this.GetText(name)}[-]";

    public List<ItemInfo> GetConsumeConfigs() => CommonTool.getSplitByItemInfoList(consume, ",", "|");
}
