namespace Lantern.Game.Battle.Skills;

/// <summary>Gives a stage unit one skill, and casts it at every start.</summary>
public class SkillAction : MyAction
{
    public int SkillId;

    /// <summary>The loaded skill and the unit's own object of it; tasks with the same id share both.</summary>
    private Var<MySkillBase?> m_skillBase => Tree.NeedVar<MySkillBase?>($"m_skillBase{SkillId}", null);

    private Var<MySkillBase?> m_newSkillBase => Tree.NeedVar<MySkillBase?>($"m_newSkillBase{SkillId}", null);

    public override void OnWake()
    {
        if (m_skillBase.Value != null || SkillSystem.getInstance.getSkillDBNodeBySkillId(SkillId) is not { skillPrefab.Length: > 0 } row)
            return;
        if (ResourcesManager.Load3(row.skillPrefab, false)?.Get<MySkillBase>() is not { } skill) return;
        m_skillBase.Value = skill;
        skill.Node.Name += $"_{Node.Name}_{row.Id}";
        skill.initPart();
        skill.EnterStage();
        role?.mSkills[SkillId] = skill;
        skill.control = foeControl;
        foeControl?.foeData?.TreeAddSkill(SkillId);
    }

    public override void OnStart()
    {
        if (m_skillBase.Value?.control is not { } unit) return;
        unit.Attack(SkillId, true, false);
        (m_newSkillBase.Value ??= unit.mGetSkillById(SkillId))?.TreePVEPlayEffect();
    }
}
