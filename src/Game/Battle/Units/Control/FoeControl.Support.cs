namespace Lantern.Game.Battle.Units;

// Casts through copies of a skill, and the heals and buffs that a skill gives to the caster's friends.
public partial class FoeControl
{
    private const string CloneName = "AOESkill";

    /// <summary>The kinds of buff that friends get only on a hit, and only on a critical hit.</summary>
    private const int OnHitBuff = 6, OnCritBuff = 14;

    public delegate MySkillBase? CloneSkillDelegate(MySkillBase skill, string cloneName);

    /// <summary>Casts a skill: through one copy when it strikes the whole screen, else through one copy for each target.</summary>
    public void playAOEskill(MySkillBase skill, CloneSkillDelegate? clone)
    {
        skill.getTarget(0); // drops the targets that have fallen
        List<Role> enemies = [.. skill.EnsureEnemies()];
        if (skill is { mRole: { } caster, isSubSkill: false }) caster.playSkillID++;
        skill.mRole?.Node.Send("OnChangeState", new List<object?> { RoleState.Attack, skill, null });
        skill.clearTargetStatus();

        if (skill.mSkillDBNode is { isFullScreenAOE: true })
        {
            if ((getAOESkill(skill, -1) ?? clone?.Invoke(skill, CloneName)) is not { } copy) return;
            copy.clearTargetStatus();
            copy.ForgetSettled();
            HandOutBuffs(copy);
            if (enemies is [var first, ..]) copy.playEnterWithEnemyID(first.Vo.id, MySkillBase.AttackCommand);
            return;
        }

        foreach (var (index, enemy) in enemies.Take(skill.mSkillDBNode?.TargetNum ?? 1).Index())
        {
            if ((getAOESkill(skill, index) ?? clone?.Invoke(skill, CloneName)) is not { } copy) continue;
            copy.getTargetByEnemyInFight = id => Combat.Scene?.getTargetByEnemy(id);
            copy.getTargetsByEnemyInFight = _ => [enemy];
            copy.clearTargetStatus();
            copy.ForgetSettled();
            if (index == 0) skill.sendFriendAddBuffTargets(false, false, false);
            copy.sendEnemyAddBuffTargets(0, true);
            copy.playEnterWithEnemyID(enemy.Vo.id, MySkillBase.AttackCommand);
            if (index > 0 && copy.mSkillDBNode is { EnableSkillTree: true }) copy.startBehaviorTree(MySkillBase.PassiveTree);
        }
    }

    public void addAOESkill(MySkillBase skill, MySkillBase skillClone) => Combat.Fight?.addAOESkill(skill, skillClone);

    public void removeAOESkill(MySkillBase skill, MySkillBase skillClone) => Combat.Fight?.removeAOESkill(skill, skillClone);

    public MySkillBase? getAOESkill(MySkillBase skill, int idx) => Combat.Fight?.getAOESkill(skill, idx);

    public void SkillAddBufferToFriend(MySkillBase skill, FoeControl own, bool isHit, bool isCrit)
    {
        if (own.role?.mRoleVo is not { } caster) return;
        foreach (var friend in Combat.Scene?.getRolesByPostionAndDistanceByOurFrom(skill, caster.team, true)?.ToList() ?? [])
        {
            addLifeToFriend(friend.Unit(), skill.skillData);
            addBufferToFriend(friend.Unit(), skill, isHit, isCrit);
        }
    }

    /// <summary>
    /// What a blow takes from the unit. However strong the army is, a boss does not fall before the seconds of the constant "chiefSeconds"
    /// are over: until then its life stays above a limit that sinks with time. The same holds for every foe of a level that the player has
    /// outgrown but where a star is left that asks for many commands.
    /// </summary>
    public float Endured(float wound)
    {
        if (foeData is not { basic_FoeData: { } unit, attribute_FoeData: { foeAttribute: { } row } life } || Combat.Fight is not { } fight)
            return wound;
        float chiefSeconds = ColumnText.IntOrZero(ConfigManager.Constant("chiefSeconds"));
        var seconds = role is { IsOwnSide: false } ? PVEManager.Instance.SecondsToCatchUp(chiefSeconds) : 0;
        if (unit.VocationType == (int)FoeDBNode.Vocation_Type.boss) seconds = Math.Max(seconds, chiefSeconds);
        var least = foeData.levelNode?.endGameByLowHP.blowsLeave ?? 0;
        if (fight.elapsedTime < seconds) least = Math.Max(least, WinsAt + (1 - WinsAt) * (1 - MathF.Sqrt(fight.elapsedTime / seconds)));
        return least > 0 ? Math.Min(wound, Math.Max(row.Hp - least * life.maxLife, 0)) : wound;
    }

    /// <summary>The share of the unit's life at which the level is won, even if others still stand; 0 for most.</summary>
    public float WinsAt => foeData?.levelNode?.endGameByLowHP is { monsterType: MonsterTypeEnum.LowBlood } rule ? rule.hpPercent : 0;

    public void addLifeToFriend(FoeControl? target, SkillData skillData)
    {
        if (target is not { myGearType: GearType.None, foeData.attribute_FoeData: { foeAttribute: { } row } life }) return;
        if (skillData.skillDBNode is { ourHasRestore: not 0 } skill)
            target.Heal(Math.Min((int)(row.At * skill.OurRestore), life.maxLife - row.Hp), role);
    }

    public void addBufferToFriend(FoeControl? target, MySkillBase? skill, bool isHit, bool isCrit)
    {
        if (target is not { myGearType: GearType.None } || skill?.mSkillDBNode is not { ourIsAddBuff: not 0 }) return;
        var level = role.Level() ?? 1;
        foreach (var buff in skill.skillData.friendBufferList.ToList())
        {
            if (buff.bufferData is not { } row) MyDebug.LogError($"技能ID为{skill.Id}   没有 buff id={buff.bufferID}   的配置");
            else if (buff.RandomBuffer(level) && (row.Type == OnHitBuff) == isHit && (row.Type == OnCritBuff) == isCrit)
                target.AddBuffer(buff, this, target.role, skill);
        }
    }

    private void Heal(float amount, Role? shownOver)
    {
        if (foeData?.attribute_FoeData is not { } life || foeState == PVERoleState.Death || amount <= 0) return;
        life.CureLife(ref amount);
        Combat.ShowHealing(role, amount, shownOver);
    }
}
