namespace Lantern.Game.Config;

/// <summary>A node of the tree of spells.</summary>
public class SkillTreeNode
{
    public int id { get; set; }
    public int groupID { get; set; }
    public string previousIDStr { get; set; } = "";
    public int treeType { get; set; }
    public string des { get; set; } = "";
    public int skillID { get; set; }
    public int cost_time { get; set; }
    public string curses { get; set; } = "";

    /// <summary>1 opens the node for use.</summary>
    public int Lock { get; set; }
}
