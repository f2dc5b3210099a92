namespace Lantern.Game.Battle.Skills;

/// <summary>The steps that every hit through a part's volume is made of.</summary>
internal readonly record struct VolumeHit(MySkillBase Skill, MySkillPart Part)
{
    /// <summary>Makes the node's box and body a weightless trigger, and returns the box.</summary>
    public static Box? Prepare(Node node)
    {
        var (box, body) = (node.Get<Box>(), node.Get<Body>());
        if (box == null) MyDebug.LogError($"{node.Name} needs a Box");
        if (body == null) MyDebug.LogError($"{node.Name} needs a Body");
        box?.Solid = false;
        body?.Gravity = false;
        return box;
    }

    /// <summary>Whether the unit can be hit at all. Also gives the skill its caster's controller if it has none yet.</summary>
    public bool CanHit(FoeControl enemy)
    {
        Skill.control ??= Skill.mRole.Unit();
        return Skill.control != null && enemy != Skill.control && enemy.isAliveControl() && !Part.IsDodgedBy(enemy.role);
    }

    public bool Counts(FoeControl enemy) => CanHit(enemy) && Skill.hasTarget(enemy);

    public bool IsOfCastersKind(FoeControl enemy) =>
        enemy.pveRoleType != PVERoleType.None && enemy.pveRoleType == Skill.control?.pveRoleType;

    /// <summary>A mover spares the caster's own kind, unless the caster attacks everybody.</summary>
    public bool Spares(FoeControl enemy) => IsOfCastersKind(enemy) && Skill.control is { canAttackAll: false };

    public void Shake()
    {
        if (Part.mScreenShakeTriggerTime == ScreenShakeTriggerTime.OnCollider) Part.ScreenShakeProc();
    }

    /// <summary>The hit of a simulated fight; <paramref name="buffsFirst"/> adds the attack buffs of every send but the first.</summary>
    public void Strike(FoeControl enemy, bool buffsFirst)
    {
        Skill.pveMTrigger(Skill, enemy, Part);
        Shake();
        if (buffsFirst && Skill.getSendCount() > 1) Skill.PVE_addBufferToEnemy(Skill, enemy);
        Skill.sendFriendAddBuffTargets(false, true, false);
        RoleDamege.getInstance.PVEDamageCompute(Skill.control, enemy, Skill);
    }

    private Vector3 Force => (Part.force + (Skill.mSkillDBNode?.ForceDirection ?? Vector3.Zero)) * (Skill.Caster?.forcebate ?? 1);

    public void KnockUp(FoeControl enemy)
    {
        if (!Part.isLaunchAttack) return;
        var force = Force;
        KnockUp(enemy, enemy.pveRoleType == PVERoleType.Role ? force with { X = -force.X } : force);
    }

    /// <summary>Roles and foes fly; gears and weather stay where they are.</summary>
    public static void KnockUp(FoeControl unit, Vector3 force)
    {
        if (unit.pveRoleType == PVERoleType.Role) unit.role?.launchAttack(force);
        else if (unit is { pveRoleType: PVERoleType.Enemy, foeData.levelNode.nodeType: NodeType.FOE }) unit.launchAttack(force);
    }

    /// <summary>A caster never hits itself or the tower of its own side.</summary>
    public bool IsFriendly(Role? enemy, Node other)
    {
        var sides = RoleProbe.Instance;
        if (Skill.mRole is not { } caster || enemy == caster) return true;
        return other == (caster.Vo.team == sides.team2Code ? sides.enemyTower : sides.myTower);
    }

    /// <summary>The hit of a relayed fight, once the skill has accepted it.</summary>
    public void StrikeRelayed(Role enemy)
    {
        if (Skill.mRole is not { } caster) return;
        enemy.attackedByOther(caster);
        Shake();
        if (Part.isLaunchAttack && enemy.Node != RoleProbe.Instance.enemyTower) KnockUpRelayed(caster, enemy);
        if ((!GameData.test && caster.IsOwnSide) || caster.mEntity is { isRobot: true }) Report(caster, enemy);
    }

    /// <summary>How the two commands meet decides the force: a defended blow throws the attacker back.</summary>
    private void KnockUpRelayed(Role caster, Role enemy)
    {
        const int defended = 1, plain = 2, broken = 3;
        var (attack, defence) = (caster.Vo.Attributes, enemy.Vo.Attributes);
        var kind = RoleDamege.getInstance.getRoleHurt(caster, enemy);
        Throw(enemy, Force * (kind switch
        {
            defended => defence?.defenceDamageRate,
            plain => attack?.attackHealRate + 1,
            broken => attack?.breakDamageRate,
            _ => null,
        } ?? 1));
        if (kind == defended) Throw(caster, Force * (defence?.returnDamageRate ?? 0));

        static void Throw(Role role, Vector3 force) => role.launchAttack(role.FacesRight() ? force with { X = -force.X } : force);
    }

    public void Report(Role caster, Role enemy)
    {
        var (result, command) = (Part.mCommondGroupResult, Part.mCommondType);
        Skill.sendFriendAddBuffTargets(false, true, false);
        SkillManager.getInstance.skillCollision(caster.Vo.id, Skill.Id, [enemy.Vo.id], result, command, false, false, false);
        SkillManager.getInstance.skillAttackOne(caster.Vo.id, Skill.Id, [enemy.Vo.id], result, command);
    }
}
