namespace Lantern.Game.Config;

/// <summary>A partner at a level and the step to the next; the key is partner id × 1000 + level.</summary>
public class PartnerLevelUpDBNode
{
    public int id { get; set; }

    /// <summary>The skills that the unit uses by itself at this level.</summary>
    public string knacks { get; set; } = "";

    public string skillIds { get; set; } = "";
    public string skillShows { get; set; } = "";
    public int isBreak { get; set; }
    public string cost { get; set; } = "";
    public string needCondition { get; set; } = "";

    public List<ItemInfo> CostConfigs => CommonTool.getSplitByItemInfoList(cost, ",", "|");
    public bool isBreakConfig => isBreak == 1;

    /// <summary>How each step of the skill in one slot is shown.</summary>
    public List<PartnerSkillInfo> GetSkillShows(int skillIndex) =>
        ColumnText.Groups(skillShows.Split(';')[skillIndex], "|", ",").ConvertAll(show => new PartnerSkillInfo
        {
            iconID = show[0],
            nameID = show[1],
            descID = show[2],
            skillLevel = show[3],
            skillType = show[4],
            unlockLevel = show[5],
        });
}
