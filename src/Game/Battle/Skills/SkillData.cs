namespace Lantern.Game.Battle.Skills;

/// <summary>One skill of one unit: its row, the range of rolls that draws it, and the two lists of buffs that it gives.</summary>
public class SkillData : IDisposable
{
    /// <summary>A weight up to this is a chance of its own; a larger one is a share of the list's one roll.</summary>
    public const float maxBate = 1;

    public SkillDBNode? skillDBNode;
    public int minWeight, maxWeight;
    public List<BufferData> attackBufferList = [], friendBufferList = [];

    public void InitSkillDataBySkillID(int skillID, int minWeight, int maxWeight)
    {
        (this.minWeight, this.maxWeight) = (minWeight, maxWeight);
        InitSkillDataBySkillID(skillID);
    }

    public void InitSkillDataBySkillID(int skillID)
    {
        skillDBNode = SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID);
        if (skillDBNode == null)
        {
            MyDebug.LogError($"InitSkillDataBySkillID>>>>>>技能配错误，请检查客户端战斗技能表是否有此{skillID}技能");
            return;
        }
        initBufferList(skillDBNode.attackBuffList, attackBufferList);
        initBufferList(skillDBNode.ourBuffList, friendBufferList);
    }

    /// <summary>Appends the buffs of a text such as "101|0.3,102|40,103|60" to the list, and rolls it.</summary>
    public void initBufferList(string? text, List<BufferData> list)
    {
        var total = 0;
        foreach (var entry in (text ?? "").Trim().Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split('|') is not [var id, var weight, ..])
            {
                MyDebug.LogError($"this.skillDBNode.Id={skillDBNode?.Id}initBufferList buff配置有问题{text}");
                continue;
            }
            var buff = new BufferData(int.Parse(id), float.Parse(weight), total);
            if (buff.weight > maxBate) total += int.Parse(weight);
            list.Add(buff);
        }
        randomBuffWeight(list, total);
    }

    public SkillDBNode? GetSkillDBNode() => skillDBNode;
    public float getAttackDistance(float scale) => (skillDBNode?.AttackDistance ?? 0) * scale;
    public float getEffectiveDistance(float scale) => (skillDBNode?.effectiveDistance ?? 0) * scale;
    public bool CheckWeight(int roll) => minWeight <= roll && roll < maxWeight;

    public List<BufferData>? GetAttackBufferList() => attackBufferList.Count > 0 ? attackBufferList : null;
    public List<BufferData>? GetFriendBufferList() => friendBufferList.Count > 0 ? friendBufferList : null;
    public List<BufferData>? GetPassiveSkillBuffer() => Kind == SkillEnum.SkillType.PassiveSkill ? attackBufferList : null;
    public List<BufferData>? GetActiveSkillBuffer() => Kind == SkillEnum.SkillType.ActiveSkills ? attackBufferList : null;

    private SkillEnum.SkillType Kind => (SkillEnum.SkillType)(skillDBNode?.SkillType ?? 0);

    public float getBuffMaxWeight(List<BufferData>? list) => list?.FindLast(buff => buff.weight > maxBate)?.maxWeight ?? 0;

    /// <summary>Gives all shares of the list the same roll, so that exactly one of them applies.</summary>
    public void randomBuffWeight(List<BufferData>? list, float total)
    {
        if (list == null || total <= maxBate) return;
        var roll = Chance.Float(0, total);
        foreach (var share in list.Where(buff => buff.weight > maxBate)) (share.maxWeight, share.randowWeight) = (total, roll);
    }

    public void randomAllBuffWeight()
    {
        Reroll(attackBufferList);
        Reroll(friendBufferList);
    }

    internal void Reroll(List<BufferData> list) => randomBuffWeight(list, getBuffMaxWeight(list));

    /// <summary>Whether the skill reaches the target once its owner has moved by <paramref name="moveDistance"/>.</summary>
    public bool IsInAttackRange(Role own, Node target, float moveDistance)
    {
        var targetHalfWidth = (int)(target.Get<Role>()?.mRoleRadius ?? 0) / 2;
        var reach = own.mRoleRadius * 0.5f + targetHalfWidth + getAttackDistance(Math.Abs(own.modelScale.X));
        return Math.Abs(own.Node.Position.X + moveDistance - target.Position.X) <= reach;
    }

    /// <summary>The targets of a stage unit's attack or defence, the nearest first; none for skills that choose no targets.</summary>
    public List<Role>? JudgmentSkill(Role own, bool isInAttackRange)
    {
        if (Kind is not (SkillEnum.SkillType.ActiveSkills or SkillEnum.SkillType.PofanSkill
            or SkillEnum.SkillType.DefendSkill or SkillEnum.SkillType.DeathSkill)) return null;
        var row = skillDBNode!;
        var targets = RoleProbe.Instance.mGetEnemysByPostionAndDistance(
            own, row.targetLockedMode, row.AttackDistance, row.TargetFlag, isInAttackRange);
        if (targets == null) return null;
        return own.Node.Tag switch
        {
            "Player" => [.. targets.OrderBy(role => role.Node.Position.X)],
            "Foe" => [.. targets.OrderByDescending(role => role.Node.Position.X)],
            _ => targets,
        };
    }

    public void Dispose()
    {
        skillDBNode = null;
        foreach (var buff in attackBufferList.Concat(friendBufferList)) buff.Dispose();
        attackBufferList.Clear();
        friendBufferList.Clear();
    }
}
