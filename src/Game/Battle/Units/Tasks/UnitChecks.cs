namespace Lantern.Game.Battle.Units.Tasks;

// Questions about the task's own unit.

/// <summary>A mate has begun to attack.</summary>
public class MonsterCanAttack : UnitCheck
{
    protected override bool Holds(FoeControl unit) => unit.canAttack;
}

/// <summary>A mate has begun to defend.</summary>
public class MonsterCanDefend : UnitCheck
{
    protected override bool Holds(FoeControl unit) => unit.canDefend;
}

/// <summary>A mate has begun to break a defence.</summary>
public class MonsterCanPfAttack : UnitCheck
{
    protected override bool Holds(FoeControl unit) => unit.canPfAttack;
}

/// <summary>The unit has been attacked lately.</summary>
public class MonsterCanAttacked : UnitCheck
{
    protected override bool Holds(FoeControl unit) => unit.role?.isAttacked == true;
}

/// <summary>Holds <see cref="onlyTime"/> times, and never again.</summary>
public class MonsterAttackOnlyOneTime : TreeCheck
{
    public int onlyTime = 1, count;

    public override Status OnTick()
    {
        if (count >= onlyTime) return Status.Failure;
        count++;
        return Status.Success;
    }
}

/// <summary>The unit is awake, and as low on life as its level node asks.</summary>
public class MonsterLowHPCanAttack : UnitCheck
{
    protected override bool Holds(FoeControl unit) =>
        unit.IsAwake && unit.foeData?.attribute_FoeData.GetLifePercent() <= unit.Foe_Data_LevelNode?.defendByLowHP.hpPercent;
}

/// <summary>The unit is so low on life that its level node lets it flee.</summary>
public class IfRunAway : UnitCheck
{
    protected override bool Holds(FoeControl unit) =>
        !unit.isPaused && role?.roleHpPersent < unit.Foe_Data_LevelNode?.runAwayArgument.runAwayHpPercent;
}

/// <summary>Always holds; tells the tree whether the unit is paused.</summary>
public class IsAttacked : UnitCheck
{
    public Var<bool> isPaused = false;

    protected override bool Holds(FoeControl unit)
    {
        isPaused.Value = unit.isPaused;
        return true;
    }
}

/// <summary>Compares the hits that the unit has taken.</summary>
public class IsAttackedTimer : NumberCheck
{
    protected override float? Number => Tree.NeedVar(TreeVariables.AttackedTimer, 0).Value;
}

/// <summary>The unit has been hit since the last <see cref="BeginAttackedEnd"/>.</summary>
public class IsBeingAttacked : TreeCheck
{
    public override Status OnTick() =>
        When(Tree.NeedVar(TreeVariables.AttackedTimer, 0).Value > Tree.NeedVar(TreeVariables.BeingAttacked, 0).Value);
}

/// <summary>The unit's life is spent. Asking also tells the unit whether the tree deals with its death.</summary>
public class IsDeath : UnitCheck
{
    public bool IsDeathByParent, beHaviorDeath, isBeHaviorDeathPause;

    protected override FoeControl? Unit => field ??= this.Owner(IsDeathByParent).Get<FoeControl>();

    protected override bool Holds(FoeControl unit)
    {
        (unit.beHaviorDeath, unit.isBeHaviorDeathPause) = (beHaviorDeath, isBeHaviorDeathPause);
        return unit.Row() is { Hp: <= 0 };
    }
}

/// <summary>The unit is stunned, or a buff forbids it everything, which stuns it.</summary>
public class IsDizzy : UnitCheck
{
    public Var<bool> IsNeedDizzy = false;

    protected override bool Holds(FoeControl unit) => IsNeedDizzy.Value || unit.isDizzy || unit.IsForbiddenAll;
}

/// <summary>A buff has frozen the unit.</summary>
public class IsFrozen : MyConditional
{
    public override Status OnTick() => When(role?.GetBufferList().Exists(view => view.mBuffVo?.Action == BuffBase.Frozen) == true);
}

/// <summary>Compares the unit's life in percent.</summary>
public class IsHp : NumberCheck
{
    protected override float? Number => foeControl?.foeData?.attribute_FoeData.GetLifePercent() * 100;
}

/// <summary>The unit is at rest.</summary>
public class IsIdle : UnitCheck
{
    protected override bool Holds(FoeControl unit) => unit.role?.mRoleState is RoleState.Idle or RoleState.AlterIdle;
}

/// <summary>The unit flies from a knock-up. Asking also tells the unit whether the tree deals with knock-ups.</summary>
public class IsLaunchAttack : UnitCheck
{
    public bool launchAttackMoveBehavior = true, isNot;

    public override void OnStart() => Unit?.launchAttackMoveBehavior = launchAttackMoveBehavior;

    protected override bool Holds(FoeControl unit) => unit.isLaunchAttack != isNot;
}

/// <summary>One of these motions has played beyond a share of its length.</summary>
public class GetCurAnimatorTime : UnitCheck
{
    public float time = -1;
    public List<RoleMotionType> motionType = [RoleMotionType.none];

    protected override bool Holds(FoeControl unit) => unit.getAnimatorTime([.. motionType]) > time;
}

/// <summary>Never holds; <see cref="GearIsDeath"/> deals with a gear's death.</summary>
public class GearCheckDeath : TreeCheck
{
    public Var<float> GearLife = 0;

    public override Status OnTick() => Status.Failure;
}

/// <summary>Holds while the gear has life, and destroys it when it has none.</summary>
public class GearIsDeath : TreeCheck
{
    public Var<float> GearLife = 0;

    public override Status OnTick() => When(GearLife.Value > 0);

    public override void OnEnd()
    {
        if (GearLife.Value <= 0) Node.Destroy();
    }
}

/// <summary>Whether a weather object was not (or, without <see cref="Non"/>, was) sent on or off by an air wall.</summary>
public class IsAirWalkJingTuiChang : TreeCheck
{
    public bool Non = true;

    public override Status OnTick() => When(Tree.NeedVar(TreeVariables.LeavesForAirWall, false).Value != Non);
}
