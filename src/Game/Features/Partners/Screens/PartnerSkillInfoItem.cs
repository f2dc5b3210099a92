namespace Lantern.Game.Features.Partners;

/// <summary>One version of a partner's skill, with its full description.</summary>
public class PartnerSkillInfoItem : SkillIcon
{
    [Bound] public Label labelUnlock = null!;

    /// <param name="skill">Adds its kind and its cool-down.</param>
    /// <param name="fromLevel">The level that brings this version, if it is still to come.</param>
    public void Init(PartnerSkillInfo entry, SkillDBNode? skill, int? fromLevel = null)
    {
        if (skill != null) Init(skill);
        Init($"{entry.iconID}", entry.nameID, Math.Max(entry.skillLevel, 1), skill?.SkillType ?? entry.skillType);
        desLabel?.Text = this.GetText(entry.descID);
        if (entry.skillLevel == PartnerSkillItem.Highest) _labelLevel?.Text = this.GetText(PartnerSkillItem.HighestText);
        SetLevelGo(skill != null);
        labelUnlock.Text =
            fromLevel == null ? "" : string.Format(DisplayLanguage.Pick("（{0}）", " ({0})"),
                this.GetText(PartnerSkillItem.NotesText, PartnerSkillItem.FromLevelPart, fromLevel));
    }

    private void SetLevelGo(bool shown) => _labelLevel?.Node.Parent!.Shown = shown;
}
