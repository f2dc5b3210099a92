namespace Lantern.Game.Battle.Units.Tasks;

// Orders to fight, to rest and to fall.

/// <summary>Attacks, after running up to the target if need be. Skill -1 lets the unit choose.</summary>
public class Attack : UnitOrder
{
    public Var<int> skillID = -1;
    public bool isInAttackRange = true, attackBehind;

    /// <summary>Strikes nobody but the one that the unit's level node names, for as long as that stands.</summary>
    public bool isOnlyTarget;

    /// <summary>A fleeing unit turns round for this attack.</summary>
    public bool forceAttack;

    protected override void Give(FoeControl unit)
    {
        if (unit.isRunAway && !forceAttack) return;
        var node = unit.Foe_Data_LevelNode;
        if (unit.isRunAway && node?.nodeType == NodeType.FOE)
        {
            unit.Face(right: false);
            unit.isRunAway = false;
        }
        if (isOnlyTarget) unit.onlyTarget = node?.onlyTarget is { } target && Stands(target) ? target : null;
        unit.Attack(skillID.Value, isInAttackRange, attackBehind);
    }

    protected override bool IsBusy(FoeControl unit) => unit.isMoveAndAttack;

    private static bool Stands(LevelNode target) =>
        PVEScreenModule.Static_GetScreenAllRoleDic().GetValueOrDefault(target.UUID) is { foeControl: { } unit } && !unit.isDead();
}

/// <summary>Attacks to break a defence.</summary>
public class PfAttack : UnitOrder
{
    public Var<int> skillID = -1;

    protected override void Give(FoeControl unit) => unit.PfAttack(skillID.Value);

    protected override bool IsBusy(FoeControl unit) => unit.isMoveAndAttack;
}

/// <summary>Goes on guard. For a foe this alone changes nothing: its protection is the buffs of <see cref="AddSkillBuff"/>.</summary>
public class Defend : UnitOrder
{
    public Var<int> skillID = -1;

    protected override void Give(FoeControl unit) => unit.Defend(skillID.Value);

    protected override bool IsBusy(FoeControl unit) => unit.isMoveAndAttack;
}

/// <summary>Comes to rest.</summary>
public class Idle : UnitOrder
{
    protected override void Give(FoeControl unit) => unit.Idle(true);
}

/// <summary>Reels for as long as the unit is stunned.</summary>
public class Dizzy : UnitOrder
{
    protected override void Give(FoeControl unit) => unit.Dizzy();

    protected override bool IsBusy(FoeControl unit) => unit.isDizzy;
}

/// <summary>Runs for as long as the unit is frozen.</summary>
public class RunningFrozen : UnitOrder
{
    protected override bool IsBusy(FoeControl unit) => unit.isFrozen;
}

/// <summary>Lets the unit die; the tree ends with it.</summary>
public class Death : UnitOrder
{
    public float delayDeath;
    public bool IsForcedRemoveMyTeamWeather;

    public override Status OnTick() => Status.Running;

    protected override void Give(FoeControl unit)
    {
        var isFoe = unit.Foe_Data_LevelNode?.nodeType == NodeType.FOE;
        unit.foeDeath();
        if (isFoe) unit.enemyDeath(FoeControl.DeadSeconds);
        else unit.EnemyDeathWeather(delayDeath, IsForcedRemoveMyTeamWeather);
    }
}

/// <summary>Takes the unit off the stage at once, and stops the tree.</summary>
public class EnemyDeath : TreeTask
{
    public override void OnStart()
    {
        if (AddClearEntity.Remove(Node)) Tree.Stop();
    }
}

/// <summary>Starts the trees of the unit's habits, once. Foes that the server sends start theirs when the fight begins.</summary>
public class BeginHabits : UnitOrder
{
    private bool _hasBegun;

    protected override void Give(FoeControl unit)
    {
        if (_hasBegun) return;
        _hasBegun = true;
        foreach (var skill in unit.skillPrefabDic.Keys.ToList()) unit.getMySkillBase(skill)?.startBehaviorTree(MySkillBase.PassiveTree);
    }
}

/// <summary>Lets the unit's mates know what it does.</summary>
public class NotifyTeamAction : UnitOrder
{
    public RoleState roleState;

    protected override void Give(FoeControl unit) => unit.NotifiTeamAction(roleState);
}

/// <summary>Marks the hits taken so far as seen.</summary>
public class BeginAttackedEnd : TreeTask
{
    public override void OnStart() =>
        Tree.NeedVar(TreeVariables.BeingAttacked, 0).Value = Tree.NeedVar(TreeVariables.AttackedTimer, 0).Value;
}

/// <summary>Announces the attack of a gear.</summary>
public class DispathAttack : TreeTask
{
    public GearData? gearData;

    public override Status OnTick()
    {
        if (gearData != null) DispatchMethod.dispatchEvent(UnitsEvents.GEAR_ATTACK);
        return When(gearData != null);
    }
}

public enum BloodHideAndShowType { Hide, Show }

/// <summary>Shows or hides the unit's life bar.</summary>
public class BloodHideAndShow : MyAction
{
    public BloodHideAndShowType type;

    public override void OnStart() => role?.mBlood?.Shown = type == BloodHideAndShowType.Show;
}

/// <summary>Drops a share of what the unit carries, and the goods that its tree has allotted to it.</summary>
public class Drop : TreeTask
{
    public bool ParentTree;
    public float dropPercent;
    public DropData.DropType dropType = DropData.DropType.Gold;

    public override void OnStart()
    {
        var owner = this.TreeOwner(ParentTree);
        if (owner.Get<FoeControl>() is not { } unit) return;
        var allotted = (owner == Node ? Tree : owner.Get<Tree>()!).NeedVar<List<int>>("AllocationListInt", []).Value;
        unit.Drop(dropPercent, dropType, allotted.Count > 0 ? allotted : null);
        if (allotted.Count > 0) PVEManager.Instance.enterCopyInfo.AddAllDrop(allotted);
        allotted.Clear();
    }
}
