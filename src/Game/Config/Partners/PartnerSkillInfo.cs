namespace Lantern.Game.Config;

/// <summary>How one step of a partner's skill is shown.</summary>
public class PartnerSkillInfo
{
    public int iconID, nameID, descID, skillLevel, skillType, unlockLevel;

    public PartnerSkillInfo Clone() => (PartnerSkillInfo)MemberwiseClone();
}
