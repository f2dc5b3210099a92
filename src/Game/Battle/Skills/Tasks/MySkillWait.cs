namespace Lantern.Game.Battle.Skills;

/// <summary>Waits at least for the longest cooldown of the bound skills, which react to nothing meanwhile.</summary>
public class MySkillWait : TreeWait, ISkillInitCommon
{
    public int SkillID { get; set; } = -1;
    public SkillEnum.SkillType SkillType { get; set; }
    public bool ReChooseTarget { get; set; }
    public bool IsActiveSkill { get; set; }
    public bool IsImmediate { get; set; }
    public bool IsChangeGetTargetsByEnemys { get; set; }
    public bool FlushUpdateSkillEnemy { get; set; }

    public List<MySkillBase> mySkills { get; } = [];

    public override void OnWake()
    {
        base.OnWake();
        mySkills.Clear();
        SkillInitCommon.init(this);
        foreach (var skill in mySkills.Where(skill => skill.mTimeScale > 0))
            waitTime.Value = Math.Max(waitTime.Value, (skill.mSkillDBNode?.skillCD ?? 0) / skill.mTimeScale);
    }

    public override void OnStart()
    {
        base.OnStart();
        mySkills.ForEach(skill => skill.isResting = true);
    }

    public override void OnEnd() => mySkills.ForEach(skill => skill.isResting = false);
}
