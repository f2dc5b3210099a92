namespace Lantern.Game.Battle.Skills;

/// <summary>Succeeds once for each hit-state notice of <see cref="roleState"/> that passes the check.</summary>
public class MyRoleSkillCanAttack : SkillCheckConditional, ISkillListenerCommon
{
    public RoleState roleState;

    /// <summary>Listens only while the task runs.</summary>
    public bool isStartAddListener;

    /// <summary>The notice must be about the checked skill.</summary>
    public bool needSkillMacth;

    protected Role? theAttackRole, theAttackEnemy;
    protected MySkillBase? theAttackSkill;

    private bool isOK;

    public List<Role> ListenedRoles { get; } = [];

    /// <summary>The skills whose roles are listened to and checked.</summary>
    protected virtual List<MySkillBase> Watched => mySkills;

    public override void OnWake()
    {
        Rebind();
        if (!isStartAddListener) Listen();
    }

    public override void OnStart()
    {
        Rebind();
        if (isStartAddListener) Listen();
    }

    public override Status OnTick()
    {
        var passed = isOK;
        isOK = false;
        return When(passed);
    }

    public override void OnEnd()
    {
        if (isStartAddListener) StopListening();
    }

    public override void OnCompleted() => StopListening();

    protected virtual void Rebind() => SkillInitCommon.updateSkillEnemy(this);

    private void Listen() => Watched.ForEach(skill => this.addOrRemoveListener(skill, isRemove: false));

    private void StopListening() => Watched.ForEach(skill => this.addOrRemoveListener(skill, isRemove: true));

    public void OnChangeState(Node unit, List<object> notice)
    {
        // Notices are ignored while the skill rests or its caster is stunned or frozen.
        if (!Tree.Alive() || Tree.Paused || mySkills.Exists(skill => skill.isResting)) return;
        if (notice is not [{ } state, ..] || Convert.ToInt32(state) != (int)roleState || !Concerns(unit.Get<Role>())) return;
        if (IsImmediate) SkillInitCommon.updateSkillEnemy(this);
        (theAttackRole, theAttackSkill, theAttackEnemy) =
            (unit.Get<Role>(), notice.ElementAtOrDefault(1) as MySkillBase, notice.ElementAtOrDefault(2) as Role);

        // An immediate tick happens inside the check: the task succeeds in that tick, and in no later one.
        isOK = IsImmediate;
        var passed = Check();
        isOK = !IsImmediate && (passed || IsChangeBuffTarget || IsChangeSkillTarget);
    }

    protected virtual bool Concerns(Role? sender) => true;

    protected virtual bool Check() => Watched.ToList().Exists(skill => this.checkConditional(skill, onConition));

    protected virtual bool onConition(ISkillCheckConditionalCommon task, Role tested, MySkillBase skill)
    {
        if (tested != theAttackRole || (needSkillMacth && theAttackSkill?.Id != skill.Id)) return false;
        if (!IsEnemy) AimAtTheOtherSide();
        return true;
    }

    /// <summary>Aims the skills at the unit that the role has hit or, if the role itself was hit, at its attacker.</summary>
    protected void AimAtTheOtherSide()
    {
        if (!IsChangeSkillTarget) return;
        skillTargets.Clear();
        if ((theAttackEnemy != theAttackRole ? theAttackEnemy : theAttackSkill?.Caster) is { } other) skillTargets.Add(other);
        foreach (var bound in mySkills) bound.getTargetsByEnemyInFight = this.getTargetsForSkill;
    }
}

/// <summary>The notice must come from a role that carries the buff.</summary>
public class MyRoleSkillCanAttackAndHasBuff : MyRoleSkillCanAttack
{
    protected override bool onConition(ISkillCheckConditionalCommon task, Role tested, MySkillBase skill) =>
        base.onConition(task, tested, skill) && this._hasBuff([tested]);
}

/// <summary>Waits for a notice of the player's role; the role that was hit can become the bound skills' target.</summary>
public class MyPlayerSkillCanAttack : MyRoleSkillCanAttack
{
    /// <summary>Only notices about the player's card skill count.</summary>
    public bool isChangeStateByActiveSkill;

    protected override void Rebind()
    {
        (IsPlayer, IsEnemy) = (true, false);
        base.Rebind();
    }

    protected override bool onConition(ISkillCheckConditionalCommon task, Role tested, MySkillBase skill)
    {
        // The foes of a road have no entity, so their unit is asked too.
        if (!IgnoreDeadEntity && (theAttackEnemy.IsClientDead() || theAttackEnemy.Unit()?.isDead() == true)) return false;
        var isActiveSkill = tested == theAttackRole && SkillInitCommon.ActiveSkill(tested) is { } active && active.Id == theAttackSkill?.Id;
        if (isChangeStateByActiveSkill && !isActiveSkill) return false;
        AimAtTheOtherSide();
        return true;
    }
}

/// <summary>Waits for a notice of a role whose card skill aims at the tree's own role.</summary>
public class MyRoleSkillEnemyCanAttack : MyRoleSkillCanAttack
{
    public override void OnWake()
    {
        base.OnWake();
        IsNot = false;
    }

    protected override bool onConition(ISkillCheckConditionalCommon task, Role tested, MySkillBase skill)
    {
        if (tested != theAttackRole || tested.IsClientDead() || SkillInitCommon.ActiveSkill(tested) is not { } active) return false;
        active.mEnemys ??= Combat.Scene?.getTargetsByEnemy(active)?.ToList();
        return mySkills is [{ mRole: { } own }, ..] && active.mEnemys?.Contains(own) == true;
    }
}

/// <summary>Waits for a notice of a monster that carries the buff; the roles that pass are its master's other skill units.</summary>
public class MyRoleSkillEnemy2CanAttack : MyRoleSkillCanAttack
{
    private const int SkillUnitVocation = 2;

    private List<Entity> children = [];

    public override void OnWake()
    {
        base.OnWake();
        IsNot = false;
    }

    protected override bool Concerns(Role? sender)
    {
        if (sender?.mEntity is not { } entity || Combat.Scene is not { } scene) return false;
        children = [.. scene.getChildrenMonster(scene.getBelongMonster(entity) ?? entity, SkillUnitVocation)
            .Where(child => child != entity)];
        if (children.Count > 0) this.ClearTargets();
        return children.Count > 0;
    }

    protected override bool onConition(ISkillCheckConditionalCommon task, Role tested, MySkillBase skill) =>
        tested.mEntity is { } entity && (IgnoreDeadEntity || !entity.isClientDead()) && this._hasBuff([theAttackRole])
            && children.Contains(entity);
}

/// <summary>Waits for a notice around the skills of other roles.</summary>
public class OtherRoleSkillCanAttack : MyRoleSkillCanAttack
{
    protected override List<MySkillBase> Watched => otherSkills;

    protected override void Rebind() => OtherSkillInitCommon.otherInit(this);

    protected override bool Check()
    {
        if (!UseShareVariable || theAttackSkill is not { } seen) return base.Check();
        var shared = Tree.NeedVar(OtherSkillInitCommon.SharedSkill, 0);
        if (IsImmediate)
        {
            shared.Value = seen.Id;
            FollowSeen(seen);
        }
        var passed = this.checkConditional(seen, onConition);
        if (passed) shared.Value = IsImmediate ? -1 : seen.Id;
        FollowSeen(IsImmediate ? null : seen);
        return passed;
    }

    private void FollowSeen(MySkillBase? seen)
    {
        if (!IsChangeGetTargetsByEnemys) return;
        foreach (var own in mySkills)
        {
            own.getTargetsByEnemyInFight = null;
            SkillInitCommon.Follow(this, own, seen);
        }
    }
}
