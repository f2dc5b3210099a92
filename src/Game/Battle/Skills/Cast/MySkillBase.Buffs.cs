namespace Lantern.Game.Battle.Skills;

// The hand-out of a cast's buffs: shown at once and reported in a relayed fight, rolled and added in a simulated one.
public partial class MySkillBase
{
    public List<string>? mAttackBuffResList, mFriendBuffResList;

    private readonly HashSet<(FoeControl Target, int Buff)> _settled = [];

    /// <summary>Whether this client hands out the skill's buffs.</summary>
    public bool isConAddBuff() =>
        mRole == null || (!GameData.test && (!Combat.IsRelayed || mRole.mEntity == null || mRole.IsOwnOrRobot()));

    public void sendFriendAddBuffTargets(bool isChangePosBuff, bool isHit, bool isCrit)
    {
        if (!isConAddBuff()) return;
        if (Combat.IsRelayed)
        {
            if (mRole != null && findFriendAddBuffTargets() is { Count: > 0 } ids)
                SkillManager.getInstance.skillCollision(
                    mRole.Vo.id, Id, ids, mCommondGroupResult, mCommondType, isChangePosBuff, isHit, false);
            return;
        }
        skillData.Reroll(skillData.friendBufferList);
        var unit = mRole != null ? mRole.Unit() : control;
        unit?.SkillAddBufferToFriend(this, unit, isHit, isCrit);
    }

    /// <summary>Hands out the attack buffs around the target at <paramref name="idx"/>, or around all when that is negative.</summary>
    public void sendEnemyAddBuffTargets(int idx, bool isTrigger)
    {
        if (!isConAddBuff()) return;
        mEnemys = getTargetsByEnemy();
        var enemies = mEnemys ?? [];
        foreach (var enemy in (idx < 0 ? enemies : enemies.Skip(idx).Take(1)).ToList()) sendEnemyAddBuffTargetsWithTarget(enemy, isTrigger);
    }

    public void sendEnemyAddBuffTargetsWithTarget(Role role, bool isTrigger)
    {
        if (!isConAddBuff()) return;
        if (!Combat.IsRelayed)
        {
            foreach (var receiver in PVE_FindEnemyAddBuffTargets(role) ?? []) PVE_addBufferToEnemy(this, receiver.Unit());
        }
        else if (mRole != null && findEnemyAddBuffTargets(role) is { Count: > 0 } ids)
        {
            SkillManager.getInstance.skillCollision(mRole.Vo.id, Id, ids, _currentPart?.mCommondGroupResult ?? mCommondGroupResult,
                _currentPart?.mCommondType ?? mCommondType, false, false, isTrigger);
        }
    }

    public List<long>? findFriendAddBuffTargets() =>
        _skillCfgNode is { ourIsAddBuff: not 0 } row ? PreAdd(getOurForBuff(), row.ourBuffList) : null;

    public List<long>? findEnemyAddBuffTargets(Role? role) =>
        role.Alive() && _skillCfgNode is { attackIsAddBuff: not 0 } row ? PreAdd(getTargetsForBuff(role), row.attackBuffList) : null;

    /// <summary>Gives the roles views that the server has to confirm; returns the ids of the roles that took at least one.</summary>
    private List<long> PreAdd(List<Role>? receivers, string buffList)
    {
        var buffIds = BuffIds(buffList);
        return [.. (receivers ?? []).Where(role => buffIds.Count(id => BuffFactory.getInstance.PreAdd(id, role) || Renew(id, role)) > 0)
            .Select(role => role.Vo.id)];
    }

    /// <summary>A weather that is called while its buff still lasts begins that buff anew.</summary>
    private bool Renew(int buffId, Role holder)
    {
        if (mRole?.mEntity is not NpcEntity || holder.mGetBuff(buffId, -1) is not { mBuffVo.pileqty: < 0 } view) return false;
        view.freshEndTime(1);
        return true;
    }

    public List<Role>? PVE_FindEnemyAddBuffTargets(Role role) => _skillCfgNode == null ? null : getTargetsForBuff(role);

    public void PVE_addBufferToEnemy(MySkillBase skill, FoeControl? target)
    {
        var data = skill.skillData;
        if (!target.Alive() || target.foeState == PVERoleState.Death || data.skillDBNode is not { attackIsAddBuff: not 0 }) return;
        if (target.foeData?.levelNode is { nodeType: NodeType.GEAR }
            || (skill.CanBeDodged && target.role?.HasDodgedWithin(Now.Game - skill.warnedAt) == true)) return;
        data.Reroll(data.attackBufferList);
        var level = Caster.Level() ?? 1;
        foreach (var buff in data.attackBufferList.ToList())
        {
            if (!skill.IsSettled(target, buff) && buff.RandomBuffer(level) && !(target.IsCannotBeAttack && buff.IsHarmful))
                target.AddBuffer(buff, CasterUnit, target.role, skill);
        }
    }

    /// <summary>A new cast of a copy begins.</summary>
    internal void ForgetSettled() => _settled.Clear();

    /// <summary>
    /// A copy gives its buffs with the cast and again with the hit. The second time only refreshes them, without rolling or stacking.
    /// </summary>
    private bool IsSettled(FoeControl target, BufferData buff) =>
        _isCopy && (buff.weight != 1 || buff.bufferData is { pileqty: > 0 }) && !_settled.Add((target, buff.bufferID));

    public void PVE_SkillToEnemyAndAddBuffer(FoeControl? own, MySkillBase? skill, FoeControl? enemy)
    {
        if (skill == null || enemy?.role is not { } hit) return;
        RoleDamege.getInstance.PVEDamageCompute(own, enemy, skill);
        foreach (var receiver in Enumerable.Reverse(PVE_FindEnemyAddBuffTargets(hit) ?? [])) PVE_addBufferToEnemy(skill, receiver.Unit());
    }

    /// <summary>Loads the effects of the row's buffs before the first one is shown.</summary>
    public void LoadBuffRes(SkillDBNode row)
    {
        if (_isCopy || mAttackBuffResList != null) return;
        mAttackBuffResList = BuffEffects(row.attackBuffList, "AttackBuffList");
        mFriendBuffResList = BuffEffects(row.ourBuffList, "FriendBuffList");
        foreach (var effect in mAttackBuffResList.Concat(mFriendBuffResList)) LoadManager.getInstance.add(effect);
        if (mAttackBuffResList.Count + mFriendBuffResList.Count > 0) LoadManager.getInstance.load();
    }

    private void ReleaseBuffRes()
    {
        foreach (var effect in (mAttackBuffResList ?? []).Concat(mFriendBuffResList ?? []))
            LoadManager.getInstance.remove(effect, true, false);
        mAttackBuffResList = mFriendBuffResList = null;
    }

    private static List<string> BuffEffects(string buffList, string listName)
    {
        List<string> effects = [];
        foreach (var id in BuffIds(buffList))
        {
            var row = SkillSystem.getInstance.getBuffDBNodeByID(id);
            if (row == null) MyDebug.LogError($"LoadBuffRes>>>>{listName}不存在{id}");
            else if (row.magicId.Length > 0) effects.Add(row.magicId);
        }
        return effects;
    }

    private static List<int> BuffIds(string buffList)
    {
        List<int> ids = [];
        foreach (var text in CommonTool.getBuffList(buffList).Where(text => text.Length > 0))
        {
            if (int.TryParse(text, out var id)) ids.Add(id);
            else MyDebug.LogError("AttackBuffList[i] error:" + text);
        }
        return ids;
    }
}
