namespace Lantern.Game.Battle.Skills;

/// <summary>The skill's caster was hit less than <see cref="attackedIntervalTime"/> seconds ago.</summary>
public class MyRoleCheckAttacked : MyConditional
{
    public float attackedIntervalTime = 100;

    private Role? Caster => Node.Get<MySkillBase>()?.mRole;

    public override void OnWake() => Caster?.attackedIntervalTime = attackedIntervalTime;

    public override Status OnTick() => When(Caster is { isAttacked: true });
}

/// <summary>Clears the caster's mark of having been hit.</summary>
public class MyRoleAttackedCountEnd : TreeTask
{
    public override void OnStart() => Node.Get<MySkillBase>()?.mRole?.isAttacked = false;
}

/// <summary>The skill's caster is of at least this quality.</summary>
public class MyRoleCheckQuality : MyConditional
{
    public int roleQuality = -1;

    public override Status OnTick() =>
        When(Node.Get<MySkillBase>()?.mRole is { } caster
            && ConfigManager.Instance.GetMonsterDBNode(caster.Vo.dbId)?.quality >= roleQuality);
}

/// <summary>Gives a skill's attack buffs to the units around its caster's last attacker.</summary>
public class MyRoleOfEnemyAddBuff : TreeTask
{
    /// <summary>Negative: the skill that the tree sits on.</summary>
    public int skillID = -1;

    public override void OnStart()
    {
        var skill = Node.Get<MySkillBase>() is { } own && skillID >= 0 ? SkillOfCaster(own) : Node.Get<MySkillBase>();
        if (skill?.Caster?.enemyAttacker is not { } attacker || !attacker.Alive()) return;
        KnackSign.Show(skill);
        skill.sendEnemyAddBuffTargetsWithTarget(attacker, true);
    }

    protected virtual MySkillBase? SkillOfCaster(MySkillBase own) => own.mRole?.getMySkillBase(skillID);
}

/// <summary>The same for the skill of a stage unit.</summary>
public class MonsterOfEnemyAddBuff : MyRoleOfEnemyAddBuff
{
    protected override MySkillBase? SkillOfCaster(MySkillBase own) => own.control?.getMySkillBase(skillID);
}
