namespace Lantern.Game.Battle.Units.Tasks;

// Questions about buffs, and orders that remove or renew them.

/// <summary>Looks for a buff by id or by kind: in a level among a unit's data, elsewhere among its actor's views.</summary>
public abstract class BuffCheck : MyConditional
{
    public List<int> bufferId = [];
    public int buffType = -1;

    /// <summary>Null when there is no unit to ask.</summary>
    protected bool? IsHeldBy(FoeControl? unit) => unit?.foeData?.bufferList.Exists(buff => Matches(buff.bufferData));

    protected bool? IsHeldBy(Role? actor) => actor?.GetBufferList().Exists(view => Matches(view.mBuffVo));

    private bool Matches(BuffDBNode? row) => row != null && ((buffType > 0 && row.Type == buffType) || bufferId.Contains(row.Id));
}

/// <summary>The unit holds such a buff.</summary>
public class IsHasBuff : BuffCheck
{
    public bool ParentTree;

    protected bool? IsHeld => GameData.CurrentScene == FightType.PVE ? IsHeldBy(this.Owner(ParentTree).Get<FoeControl>()) : IsHeldBy(role);

    public override Status OnTick() => When(IsHeld == true);
}

/// <summary>The unit is there and holds no such buff.</summary>
public class IsHasNotBuff : IsHasBuff
{
    public override Status OnTick() => When(IsHeld == false);
}

/// <summary>In a skill's tree: the caster holds such a buff.</summary>
public class IsHasBuffSkill : BuffCheck
{
    protected bool IsHeld =>
        Node.Get<MySkillBase>() is { mRole: { } caster } skill && (IsHeldBy(skill.control) ?? IsHeldBy(caster)) == true;

    public override Status OnTick() => When(IsHeld);
}

/// <summary>In a skill's tree: the caster holds no such buff.</summary>
public class IsHasNotBuffSkill : IsHasBuffSkill
{
    public override Status OnTick() => When(!IsHeld);
}

/// <summary>Some unit but the player is in reach; by the condition, one of them must hold one of these buffs, or none may.</summary>
public class IsBuffAction : MyConditional
{
    public bool ParentPosition;
    public int Count = -1;
    public InfluenceType type;

    /// <summary>Below 1: everybody on screen.</summary>
    public int distance = 500;

    public BuffConditionType condition;
    public List<int> ConditionBuffId = [];

    public override Status OnTick()
    {
        var near = BuffAction.Candidates(type, role)
            .Where(actor => actor.Alive() && actor.foeControl?.isDead() != true)
            .Where(actor => actor != RoleProbe.Instance.ccLeader && IsNear(actor)).ToList();
        var isHeld = near.Exists(actor => ConditionBuffId.Exists(actor.hasBuff));
        return When(Count != 0 && near.Count > 0
            && (condition == BuffConditionType.None || isHeld == (condition == BuffConditionType.Have)));
    }

    private bool IsNear(Role actor) =>
        distance < 1 ? BuffAction.IsOnScreen(actor) : Lane.Between(actor.Node, this.Owner(ParentPosition)) < distance;
}

/// <summary>Removes the unit's buffs by the way they end, by id and by kind.</summary>
public class RemoveBuff : UnitOrder
{
    public int buffID = -1, buffEndFlag = -1, buffType = -1;

    protected override void Give(FoeControl unit)
    {
        if (buffEndFlag > 0) unit.RemoveAllBuffer(buffEndFlag, null);
        if (buffID > 0) unit.RemoveBuffer(buffID, -1);
        if (buffType > 0) unit.RemoveBufferByType(buffType, -1);
    }
}

/// <summary>Lets one skill of the unit, and all of one kind, hand out their buffs again.</summary>
public class AddSkillBuff : UnitOrder
{
    public bool ParentTree;
    public int skillID = -1;
    public SkillEnum.SkillType skillType;

    protected override FoeControl? Unit => field ??= this.TreeOwner(ParentTree).Get<FoeControl>();

    protected override void Give(FoeControl unit)
    {
        foreach (var skill in unit.SkillsOfType(skillType).Prepend(unit.getMySkillBase(skillID)))
        {
            if (Combat.IsRelayed) skill?.mRole = role;
            FoeControl.HandOutBuffs(skill);
        }
    }
}

/// <summary>Switches off a group of <see cref="BuffAction"/> tasks until one of them starts again.</summary>
public class DisableBuffAciton : TreeTask
{
    public int GroupId;

    public override void OnStart() => Tree.NeedVar($"BuffActionGroupId{GroupId}", false).Value = false;
}
