namespace Lantern.Game.Config;

/// <summary>How one step of a partner's skill is shown.</summary>
public class PartnerSkillInfo
{
    public const int LevelsPerRank = 10;

    public int iconID, nameID, descID, skillLevel, skillType, unlockLevel;

    /// <summary>The number of the rank that a step brings.</summary>
    public string Rank => $"{"ⅠⅡⅢⅣⅤⅥⅦⅧⅨ"[unlockLevel / LevelsPerRank]}";

    public PartnerSkillInfo Clone() => (PartnerSkillInfo)MemberwiseClone();
}
