namespace Lantern.Game.Config;

/// <summary>The passive slots and attribute points of a player level.</summary>
public class SoulMasterLevelDBNode
{
    public int id { get; set; }
    public int level { get; set; }
    public int passiveSkillNum { get; set; }
    public int attributePoints { get; set; }
}
