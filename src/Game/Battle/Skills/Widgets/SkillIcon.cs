namespace Lantern.Game.Battle.Skills;

/// <summary>A skill's picture and, where the template has labels for them, its name, kind and description.</summary>
public class SkillIcon : Component
{
    private const int PassiveType = 2, KindsText = 11000115, SecondsText = 10000100;

    [Bound] public Picture icon = null!;
    [Bound] public Label? nameLabel, kindLabel, desLabel;

    public SkillDBNode? Skill { get; private set; }

    public static bool IsPassive(SkillDBNode skill) => skill.SkillType == PassiveType;
    public static string FrameOf(int skillType) => skillType == PassiveType ? "ProssiveFrame" : "ActiveFrame";
    public static string NameOf(SkillDBNode skill) => skill.GetText(skill.NameID);
    public static string DescriptionOf(SkillDBNode skill) => skill.GetText(skill.SkillDescID);

    public static SkillIcon Make(Node parent, int skillId, string template = "SkillIcon@01")
    {
        var icon = ResourcesManager.Load(template)!.Get<SkillIcon>()!;
        icon.Node.Put(parent);
        icon.Init(skillId);
        return icon;
    }

    public void Init(int skillId)
    {
        Skill = SkillSystem.getInstance.getSkillDBNodeBySkillId(skillId);
        if (Skill == null) return;
        icon.Name = $"{Skill.IconId}";
        nameLabel?.Text = NameOf(Skill);
        desLabel?.Text = DescriptionOf(Skill);
        kindLabel?.Text = this.GetText(KindsText, IsPassive(Skill) ? 1 : 0)
            + (Skill.SkillCD > 0 ? $" · {Skill.SkillCD:0.##}{this.GetText(SecondsText)}" : "");
    }

    [Op]
    public void OnClick()
    {
        if (Skill != null) BattlePreSkillUI.Open(Skill);
    }
}
