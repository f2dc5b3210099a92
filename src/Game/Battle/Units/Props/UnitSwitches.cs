namespace Lantern.Game.Battle.Units;

// Switches that a level's templates and motions set on a unit. Each is cleared in the frame in which it acts. A motion sets one by a call:
// <call at="2" op="GiveBuff"/>.

/// <summary>Adds a buff to its unit, or takes it away.</summary>
public class AddBuff : MyStageComponent
{
    public int buffId;
    public bool Addbuff, RemoveBuff;

    /// <summary>In a relayed fight the server is asked even for the player, or for a buff that the actor refuses.</summary>
    public bool isForce;

    /// <summary>Who is credited with the buff.</summary>
    public Role? own;

    [Op] public void GiveBuff() => Addbuff = true;
    [Op] public void TakeBuff() => RemoveBuff = true;

    protected override void OnFrame()
    {
        if (Take(ref Addbuff)) Add();
        if (Take(ref RemoveBuff)) Remove();
    }

    private bool MayAsk(Role actor) => actor.IsOwnOrRobot() && (isForce || actor.mEntity is not { isMyRole: true });

    private void Add()
    {
        if (GameData.CurrentScene == FightType.PVE) foeControl?.AddBuffer(new BufferData(buffId, 1, 0), foeControl, own, null);
        else if (role != null && MayAsk(role) && (BuffFactory.getInstance.PreAdd(buffId, role) || isForce))
            Combat.Request(SkillsEvents.CS_Skill_AddBuff, role.Vo.id, role.Vo.id, buffId, true, false, true);
    }

    private void Remove()
    {
        if (GameData.CurrentScene == FightType.PVE) foeControl?.RemoveBuffer(buffId, 1);
        else if (role != null && MayAsk(role)) BuffAction.AskToRemove(role, role, buffId);
    }
}

/// <summary>Takes its unit off the stage in its first frame.</summary>
public class AddClearEntity : MyStageComponent
{
    /// <summary>In a level the unit dies without a trace; elsewhere the server is asked. False when the node is no unit.</summary>
    public static bool Remove(Node node)
    {
        if (GameData.CurrentScene != FightType.PVE)
        {
            if (node.Get<Role>()?.mRoleVo is not { } actor) return false;
            RoleChecks.SendMessage(UnitsEvents.CS_Delete, "PvP删除实体", actor.id);
            return true;
        }
        if (node.Get<FoeControl>() is not { } unit) return false;
        unit.foeDeath();
        unit.EnemyDeathWeather(0, false);
        return true;
    }

    protected override void OnFirst()
    {
        Remove(Node);
        foeControl?.foeBehaviorTree?.Stop();
    }
}

/// <summary>Has its unit join a side and leave it, by a switch each.</summary>
public abstract class SideSwitch : MyStageComponent
{
    public bool Add, Remove;

    public abstract void Join(bool withBar = true);
    public abstract void Leave();

    protected override void OnFrame()
    {
        if (Take(ref Add)) Join();
        if (Take(ref Remove)) Leave();
    }
}

/// <summary>Makes its unit a target with a life bar, or scenery again.</summary>
public class AddEnemy : SideSwitch
{
    [Op] public void BecomeTarget() => Add = true;
    [Op] public void BecomeScenery() => Remove = true;

    public override void Join(bool withBar = true)
    {
        if (role == null || RoleProbe.Instance.mTeam5.Contains(role)) return;
        RoleProbe.Instance.mTeam5.Add(role);
        if (withBar && role.mBlood == null) LifeBars.Give(role, LifeBars.mEnemyBlood);
        Declare(role, true);
    }

    public override void Leave()
    {
        if (role != null && RoleProbe.Instance.mTeam5.Remove(role)) Declare(role, false);
    }

    private void Declare(Role actor, bool isTarget)
    {
        Node.Get<Tree>()?.NeedVar(TreeVariables.IsCanAttack, false).Value = isTarget;
        actor.mBlood?.Shown = isTarget;
    }
}

/// <summary>Moves its unit to the player's side, and back.</summary>
public class AddTeam1 : SideSwitch
{
    /// <summary>The unit has come from the enemy's side.</summary>
    public bool IsChangeTeam;

    [Op] public void ComeOver() => Add = true;
    [Op] public void GoBack() => Remove = true;

    public override void Join(bool withBar = true)
    {
        var sides = RoleProbe.Instance;
        if (role == null) return;
        IsChangeTeam |= sides.mTeam2.Remove(role);
        if (sides.mTeam4.Contains(role)) return;
        sides.mTeam4.Add(role);
        role.mBlood?.Destroy();
        if (withBar) LifeBars.Give(role, LifeBars.Own);
        Become(PVERoleType.Role, PVEChangeRoleType.ChangeRole);
    }

    public override void Leave()
    {
        if (role == null || !RoleProbe.Instance.mTeam4.Remove(role)) return;
        if (Take(ref IsChangeTeam)) RoleProbe.Instance.mTeam2.Add(role);
        role.HideBlood();
        Become(PVERoleType.Enemy, PVEChangeRoleType.ChangeEnemy);
    }

    private void Become(PVERoleType type, PVEChangeRoleType change)
    {
        if (foeControl is { } unit) (unit.pveRoleType, unit.pveChangeRoleType) = (type, change);
    }
}

/// <summary>Gives its unit a skill, and casts it.</summary>
public class AddSkill : MyStageComponent
{
    public int Id = 100101;
    public bool Add, Play;

    private MySkillBase? _skill;

    [Op] public void LearnSkill() => Add = true;
    [Op] public void CastSkill() => Play = true;

    protected override void OnFrame()
    {
        if (Take(ref Add) && foeControl?.foeData is { } data)
        {
            if (data.getSkill(Id) == null) data.TreeAddSkill(Id);
            _skill = data.getSkill(Id) is { } skill ? foeControl.LoadSkill(skill) : null;
            _skill?.control = foeControl;
        }
        if (Take(ref Play) && _skill.Alive())
        {
            foeControl?.Attack(Id, true, false);
            // A gear has no motion whose blow would start the skill.
            if (role?.animator?.Has(_skill.mRoleMotion.ToString()) != true) _skill.TreePVEPlayEffect();
        }
    }
}

/// <summary>Knocks its unit up.</summary>
public class AddForce : MyStageComponent
{
    public bool giveForce;
    public Vector3 force = new(0, 100, 0);

    [Op] public void FlyUp() => giveForce = true;

    protected override void OnFrame()
    {
        if (!Take(ref giveForce)) return;
        if (foeControl != null) foeControl.launchAttack(force);
        else role?.launchAttack(force);
    }
}

/// <summary>Moves the place at which its unit is attacked, while the puppet stays.</summary>
public class AddMoveAttackPos : MyStageComponent
{
    public Vector3 Offset;
    public float ResumeTime = 2;
    public bool IsStart;

    /// <summary>The place is moved.</summary>
    public bool IsState;

    [Op] public void StepAside() => IsStart = true;

    public void Resume()
    {
        if (Take(ref IsState)) Lane.ShiftUnderPuppet(Node, -Offset);
    }

    protected override void OnFrame()
    {
        if (!Take(ref IsStart) || IsState) return;
        IsState = Lane.ShiftUnderPuppet(Node, Offset);
        if (ResumeTime > 0) Later(Resume, ResumeTime);
    }
}
