namespace Lantern.Game.Config;

/// <summary>One level of one talent.</summary>
public class TalentDBNode
{
    public int id { get; set; }
    public string name { get => Content.English && nameEN != "" ? nameEN : field; set; } = "";
    public string nameEN { get; set; } = "";
    public string type { get; set; } = "";
    public string pos { get; set; } = "";
    public string maxLev { get; set; } = "";
    public string level { get; set; } = "";
    public string nextLevId { get; set; } = "";
    public string iconId { get; set; } = "";
    public string detail { get => Content.English && detailEN != "" ? detailEN : field; set; } = "";
    public string detailEN { get; set; } = "";
    public string needHeroLevel { get; set; } = "";

    /// <summary>Up to three rows that must be learnt first, separated by "|".</summary>
    public string dependTalentList { get; set; } = "";

    public string costContribution { get; set; } = "";
    public string costTime { get; set; } = "";
    public string effect { get; set; } = "";

    /// <summary>"column|row".</summary>
    public string listPos { get; set; } = "";

    /// <summary>The arrows shown around the talent.</summary>
    public string line { get; set; } = "";
}
