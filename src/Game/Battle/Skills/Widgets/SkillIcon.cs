namespace Lantern.Game.Battle.Skills;

/// <summary>A skill's picture and, where the template has labels for them, its name, kind and description.</summary>
public class SkillIcon : Component
{
    private const int PassiveType = 2, KindsText = 11000115, SecondsText = 10000100, KnackText = 330003;

    [Bound] public Picture textureIcon = null!;
    [Bound] public Picture? spriteFrame;
    [Bound] public Label? labelName, kindLabel, desLabel, _labelLevel, cdNum;

    /// <summary>With a receiver, a tap sends it this operation with the skill's id instead of opening the popup.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    public int _skillId;

    public SkillDBNode? Skill { get; private set; }

    /// <summary>In a battle, the skill's present cooldown in seconds.</summary>
    public float? Cooldown { get; private set; }

    public static bool IsPassive(SkillDBNode skill) => skill.SkillType == PassiveType;

    /// <summary>"Active", "Passive" and so on.</summary>
    public static string KindOf(SkillDBNode skill) =>
        skill.GetText(KindsText, skill.SkillType switch { 1 => 0, PassiveType => 1, 9 or 24 => 3, _ => 2 });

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
        (_skillId, Skill) = (skillId, SkillSystem.getInstance.getSkillDBNodeBySkillId(skillId));
        if (Skill != null) Init(Skill);
    }

    public void Init(string icon, int nameID, int level, int type) => Init(icon, this.GetText(nameID), level, type);

    public void Init(string icon, string nameString, int level, int type)
    {
        textureIcon.Name = icon;
        labelName?.Text = nameString;
        _labelLevel?.Text = $"{level}";
        spriteFrame?.Name = FrameOf(type);
    }

    /// <summary>Shows a knack: grey, and with what it takes to learn it, until the unit has learnt it.</summary>
    public void Init(UnitKnack knack)
    {
        Init(knack.SkillId);
        textureIcon.Gray = !knack.IsLearnt;
        kindLabel?.Text = knack.IsLearnt ? this.GetText(KnackText) : knack.Needs;
    }

    public void SetCDActive(bool isActive) => cdNum?.Node.Parent!.Shown = isActive;

    public void Init(SkillDBNode? node)
    {
        if (node == null)
        {
            Log.Write(Log.Error, "技能配置错误，请检查技能配置");
            return;
        }
        (_skillId, Skill) = (node.Id, node);
        Init($"{Skill.IconId}", NameOf(Skill), Skill.SkillLevel, Skill.SkillType);
        cdNum?.Text = $"{Skill.skillCD}{this.GetText(SecondsText)}";
        desLabel?.Text = DescriptionOf(Skill);
        ShowKind($"{Skill.skillCD:0.##}");
    }

    public void SetSkillCD(float? seconds)
    {
        if ((Cooldown = seconds) != null) ShowKind($"{seconds:0.00}");
    }

    [Op]
    public void OnClick()
    {
        if (ClickReceiver.Alive()) ClickReceiver.Send(ClickEvent, _skillId);
        else if (Skill != null) BattlePreSkillUI.Open(Skill, Cooldown);
    }

    private void ShowKind(string seconds) => kindLabel?.Text = KindOf(Skill!)
        + (Skill!.skillCD > 0 ? $" · {seconds}{this.GetText(SecondsText)}" : "");
}
