namespace Lantern.Game.Features.Competition;

/// <summary>A handicap with its picture and words; in the pool also with its score and a tick.</summary>
public class PassiveSkillItem : Component
{
    [Bound] public Picture m_SkillIconSprite = null!;
    [Bound] public Label m_Introduce = null!;
    [Bound] public Label? m_IntegralLabel;
    [Bound] public Node? picked;

    public PassiveSkill passive = new(0);

    public void InitItem(PassiveSkill skill)
    {
        (passive, Node.Name) = (skill, $"handicap{skill.id}");
        m_IntegralLabel?.Text = $"+{skill.integral}";
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(skill.id) is not { } config) return;
        (m_SkillIconSprite.Name, m_Introduce.Text) = ($"{config.IconId}", this.GetText(config.SkillDescID));
    }

    [Op]
    public void OnChangeToggle() =>
        DispatchMethod.dispatchEvent(picked?.Shown == true
            ? CompetitionEvents.CC_CHANGE_REMOVE_SELECT_SKILL
            : CompetitionEvents.CC_CHANGE_ADD_SELECT_SKILL, passive);
}
