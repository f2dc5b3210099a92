namespace Lantern.Game.Battle.Skills;

/// <summary>The base of the actions in a skill's tree that play bound skills or take buffs off.</summary>
public abstract class SkillTreeAction : TreeTask, IOtherSkillInitCommon
{
    public int SkillID { get; set; } = -1;
    public SkillEnum.SkillType SkillType { get; set; }
    public bool ReChooseTarget { get; set; }
    public bool IsActiveSkill { get; set; }
    public bool IsImmediate { get; set; }
    public bool IsChangeGetTargetsByEnemys { get; set; }
    public bool FlushUpdateSkillEnemy { get; set; }
    public bool IsOneDisable { get => OnceOnly; set => OnceOnly = value; }

    public int OtherSkillID { get; set; } = -1;
    public bool OtherReChooseTarget { get; set; } = true;
    public bool IsOtherActiveSkill { get; set; }
    public bool IsOtherBuffFindTarget { get; set; }
    public bool UseShareVariable { get; set; }
    public bool IsEnemy { get; set; }
    public bool IsBuffFindTarget { get; set; }

    /// <summary>The attack buffs go around every target, not only around the first.</summary>
    public bool IsAllSkillEnemy { get; set; }

    /// <summary>What to remove: this buff, or else this kind, or else the buffs of the skill's row.</summary>
    public int BuffID { get; set; } = -1;
    public BufferEnum.BufferType BuffType { get; set; } = BufferEnum.BufferType.None;

    /// <summary>How many per unit; below 1: all.</summary>
    public int RemovebuffCount { get; set; } = -1;

    public List<MySkillBase> mySkills { get; } = [];
    public List<MySkillBase> otherSkills { get; } = [];
    public List<Role> buffTargets { get; } = [];

    public override void OnWake() => OtherSkillInitCommon.otherInit(this);

    public override void OnStart() => OtherSkillInitCommon.updateOtherSkillEnemy(this);

    /// <summary>Whether the skill is the one that a condition of the tree saw, where the two are coupled.</summary>
    protected bool IsAgreed(MySkillBase skill) => !UseShareVariable || Tree.Var<int>(OtherSkillInitCommon.SharedSkill)?.Value == skill.Id;

    /// <summary>Plays a skill that only trees may play; for any other, the caster's skills of <see cref="SkillType"/>.</summary>
    public void doSth(MySkillBase skill)
    {
        var unit = skill.control ?? skill.mRole?.foeControl;
        switch (KindOf(skill))
        {
            case SkillEnum.SkillType.PassiveSkillInBehaviorOnly:
                HandOutBuffs(skill);
                break;
            case SkillEnum.SkillType.ActiveSkillInBehaviorOnly when unit != null:
                if (unit.role?.mEntity is not (null or MonsterEntity))
                    CombatStatisticsVo.Instance.AddItem(new() { skillID = $"{skill.Id}", damageFrom = DamageFrom.Direct });
                var card = Combat.Fight?.getFightCardViewByRole(skill.mRole);
                unit.playAOEskill(skill, (source, name) => card?.cloneSkill(source, name, true));
                break;
            case not SkillEnum.SkillType.ActiveSkillInBehaviorOnly when SkillType > 0:
                foreach (var other in SkillInitCommon.SkillsOfKind(skill.mRole, SkillType))
                {
                    other.InitInitSkillAttackTarget(skill.getTargetsByEnemy());
                    if (SkillType == SkillEnum.SkillType.PassiveSkillInBehaviorOnly) HandOutBuffs(other);
                    if (SkillType == SkillEnum.SkillType.ActiveSkillInBehaviorOnly) unit?.playAOEskill(other, other.clone);
                }
                break;
        }
    }

    private static SkillEnum.SkillType KindOf(MySkillBase skill) => (SkillEnum.SkillType)(skill.mSkillDBNode?.SkillType ?? 0);

    private void HandOutBuffs(MySkillBase skill)
    {
        skill.sendFriendAddBuffTargets(false, false, false);
        skill.sendEnemyAddBuffTargets(IsAllSkillEnemy ? -1 : 0, true);
    }

    public void removeBuff(MySkillBase skill)
    {
        if (IsEnemy && ReChooseTarget) skill.mEnemys = skill.getTargetsByEnemy();
        foreach (var unit in SkillRoles.Units(skill, IsEnemy, IsBuffFindTarget && BuffID < 1 && BuffType <= 0))
        {
            if (BuffID >= 1) unit.RemoveBuffer(BuffID, RemovebuffCount);
            else if (BuffType > 0) unit.RemoveBufferByType((int)BuffType, RemovebuffCount);
            else SkillRoles.Buffs(skill, IsEnemy).ForEach(buff => unit.RemoveBuffer(buff.bufferID, RemovebuffCount));
        }
    }
}

/// <summary>Plays the bound skills.</summary>
public class MyRoleSkillPlaySkillAction : SkillTreeAction
{
    public override void OnStart()
    {
        base.OnStart();
        mySkills.ToList().ForEach(doSth);
    }
}

/// <summary>Takes buffs off the units around the bound skills.</summary>
public class MyRoleSkillRemoveBuff : SkillTreeAction
{
    public override void OnStart()
    {
        base.OnStart();
        mySkills.ToList().ForEach(removeBuff);
    }
}

/// <summary>Plays the skills of other roles, or the own ones on those skills' targets.</summary>
public class OtherRoleSkillPlaySkillAction : SkillTreeAction
{
    public bool playOtherSkill = true;

    /// <summary>The played skill changes its caster, for the rest of the battle.</summary>
    public bool isChangeSkillRole;

    public override void OnStart()
    {
        base.OnStart();
        foreach (var skill in (playOtherSkill ? otherSkills : mySkills).ToList())
        {
            if (playOtherSkill)
            {
                if (isChangeSkillRole && mySkills is [var own, ..]) skill.mRole = own.mRole;
            }
            else if (IsOtherActiveSkill && otherSkills.Count > 0)
            {
                var model = otherSkills.Find(IsAgreed);
                if (isChangeSkillRole && model != null) skill.mRole = model.mRole;
                skill.InitInitSkillAttackTarget((model ?? skill).getTargetsByEnemy());
            }
            doSth(skill);
        }
    }
}

/// <summary>Takes buffs off the units around other roles' skills, or around the own ones.</summary>
public class OtherRoleSkillRemoveBuff : SkillTreeAction
{
    public bool playOtherSkill;

    public override void OnStart()
    {
        base.OnStart();
        var skills = playOtherSkill ? otherSkills.Where(IsAgreed).Take(UseShareVariable ? 1 : otherSkills.Count) : mySkills;
        skills.ToList().ForEach(removeBuff);
    }
}
