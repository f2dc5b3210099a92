namespace Lantern.Game.Config;

/// <summary>A line of the tutorial: its steps in order.</summary>
public class SystemGuideDBNode
{
    public int id { get; set; }

    /// <summary>The level that the line belongs to; 0 is any.</summary>
    public int levelId { get; set; }

    public string name { get; set; } = "";

    public List<int> guideIdList = [];

    public string guideList { set => guideIdList = ColumnText.Ints(value, ","); }
}
