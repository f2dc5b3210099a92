namespace Lantern.Game.Features.Competition;

/// <summary>A handicap's picture: in a line-up with its description, in the pool with its score and a mark once it is picked.</summary>
public class PassiveSkillItem : Component
{
    [Bound] public Picture m_SkillIconSprite = null!;
    [Bound] public Label? m_Introduce, m_IntegralLabel;
    [Bound] public Node? picked;

    public PassiveSkill passive = new(0);

    public static string About(int id) => Row(id) is { } row ? row.GetText(row.SkillDescID) : "";

    public void InitItem(PassiveSkill skill)
    {
        (passive, Node.Name) = (skill, $"handicap{skill.id}");
        m_IntegralLabel?.Text = $"+{skill.integral}";
        m_Introduce?.Text = About(skill.id);
        m_SkillIconSprite.Name = $"{Row(skill.id)?.IconId}";
    }

    [Op]
    public void OnChangeToggle() =>
        DispatchMethod.dispatchEvent(picked?.Shown == true
            ? CompetitionEvents.CC_CHANGE_REMOVE_SELECT_SKILL
            : CompetitionEvents.CC_CHANGE_ADD_SELECT_SKILL, passive);

    private static SkillDBNode? Row(int id) => SkillSystem.getInstance.getSkillDBNodeBySkillId(id);
}
