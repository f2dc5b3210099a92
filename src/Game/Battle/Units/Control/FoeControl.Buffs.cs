using static Lantern.Rules.BufferEnum;

namespace Lantern.Game.Battle.Units;

// Every buff exists twice: as an instance in the unit's data and as a view on its actor. This file keeps the two together.
public partial class FoeControl
{
    private const float GlimpseSeconds = 1;

    /// <summary>Hits made and taken since the last reset, for count-triggered buffs. Buffs that end by hits count their own.</summary>
    public int attackTimes, attackedTimes;

    /// <summary>A copy, newest first: whatever is done to one buff may add or end others.</summary>
    private List<BufferData> Buffs => foeData is { bufferList.Count: > 0 } data ? [.. Enumerable.Reverse(data.bufferList)] : [];

    public bool IsCannotBeAttack => HasControl(flags => flags.isCannotBeAttack) && !HasControl(flags => !flags.isCannotBeAttack);

    public bool IsCanNomormalAttack => !HasControl(flags => !flags.isCanNomormalAttack);

    public bool IsForbiddenAll => HasControl(flags => flags is { isCanMove: false, isCanNomormalAttack: false, isCanSkillAttack: false });

    private bool HasControl(Predicate<ControlBufferData> test)
    {
        if (foeData == null) return false;
        foreach (var buff in foeData.bufferList)
            if (buff.controlBufferData is { } flags && test(flags)) return true;
        return false;
    }

    public BufferData? GetReliveBuff() => foeData?.bufferList.Find(buff => buff.Kind == BufferType.ReLive);

    public bool hasReliveBuff() => GetReliveBuff() != null;

    public void AddBuffer(BufferData attackSkillBuffer, FoeControl? _attackCtrl, Role? own, MySkillBase? skill)
    {
        // Partners cannot be hit, so they get no damage over time either.
        if (role?.mEntity is HeroEntity && attackSkillBuffer.Kind == BufferType.DOT) return;
        if (foeData?.AddBuffer(attackSkillBuffer, this, _attackCtrl, own, skill) != true || attackSkillBuffer.bufferData is not { } row)
            return;
        VictoryModuleVo.Instance.Cheak037_038(row);
        if (row.getEndFlag((int)BuffEndType.Attack)) attackTimes = 0;
        if (row.getEndFlag((int)BuffEndType.Attacked)) attackedTimes = 0;

        if (role == null) return;

        var view = BuffFactory.getInstance.createBuffBase(row.Id, role);
        // The view of a buff that has ended at once is shown for a moment only. On the actor, nothing would remove it again.
        if (foeData?.hasBuff(row.Id) == true) role.mAddBuff(view);
        else Later(view.stopBuff, GlimpseSeconds);
        if ((BufferSubType)row.SubType is not (BufferSubType.AttackedCountTrigger or BufferSubType.AttackCountTrigger))
            view.mPlay(role.Level() ?? 0);
    }

    public void onRemoveBuffer(BufferData buffer) => role?.mGetBuff(buffer.bufferID)?.mBackBuff();

    /// <summary>A count below 1 means all.</summary>
    public void RemoveBuffer(int buffID, int count) => EndBuffs(Buffs.Where(buff => buff.bufferID == buffID), count);

    public void RemoveBufferByType(int type, int count) => EndBuffs(Buffs.Where(buff => (int)buff.Kind == type), count);

    /// <summary>Ends the buffs of that id that one particular cast has brought.</summary>
    public void RemoveBufferByPlaySkillID(int buffID, int playSkillID) =>
        EndBuffs(Buffs.Where(buff => buff.bufferID == buffID && buff.ownerSkill != null && buff.playSkillID == playSkillID));

    /// <summary>Ends the passing buffs that have made the unit larger or smaller.</summary>
    public void EndSizes() => EndBuffs(Buffs.Where(buff =>
        buff.Seconds > 0 && buff.effectList.Exists(effect => effect.Type == (int)EffectEnum.EffectType.ChangeModelSize)));

    /// <summary>Ends the buffs whose end condition <paramref name="flag"/> is met; true when there was one.</summary>
    public bool RemoveAllBuffer(int flag, MySkillBase? skill) =>
        EndBuffs((BuffEndType)flag, skill?.mRole.Unit());

    private bool EndBuffs(BuffEndType condition, IFighter? striker) => EndBuffs(Buffs.Where(buff => IsOver(buff, condition, striker)));

    void IFighter.EndBuffs(BuffEndType condition, IFighter? striker) => EndBuffs(condition, striker);

    private bool EndBuffs(IEnumerable<BufferData> buffs, int count = 0)
    {
        var any = false;
        foreach (var buff in count > 0 ? buffs.Take(count) : buffs) any |= foeData?.removeBufferInBufferList(buff, buff.attackCtrl) == true;
        return any;
    }

    /// <summary>Buffs that end by hits count their own; the unit's count is reset when one ends.</summary>
    private bool IsOver(BufferData buff, BuffEndType condition, IFighter? striker)
    {
        if (!Piles.IsOver(buff, condition, striker)) return false;
        switch (condition)
        {
            case BuffEndType.Attacked or BuffEndType.TheAttacked: attackedTimes = 0; break;
            case BuffEndType.Attack: attackTimes = 0; break;
            case BuffEndType.ChangePosition when buff.attackCtrl.Alive() && buff.attackCtrl.Row() is { seeDistance: > 0 and var sight }:
                return Math.Abs(buff.attackCtrl.Node.Position.X - Node.Position.X) > sight;
        }
        return true;
    }

    public void CountHitMade()
    {
        attackTimes++;
        foeData?.bufferList.ForEach(buff => buff.HitsMade++);
    }

    public void CountHitTaken()
    {
        attackedTimes++;
        foeData?.bufferList.ForEach(buff => buff.HitsTaken++);
    }

    private static bool IsFromSameRole(BufferData buff, MySkillBase? skill) =>
        skill != null && buff.ownerSkill is { } owner && owner.mRole == skill.mRole;

    /// <summary>Sets off the count-triggered buffs of both sides when this unit hits the enemy.</summary>
    public void triggerbuffAction(FoeControl? enemy, MySkillBase? attackMySkillBase)
    {
        enemy?.Trigger(BufferSubType.AttackedCountTrigger, enemy.attackedTimes, buff => IsFromSameRole(buff, attackMySkillBase));
        Trigger(BufferSubType.AttackCountTrigger, attackTimes, _ => true);
    }

    private void Trigger(BufferSubType subType, int count, Predicate<BufferData> concerns)
    {
        foreach (var buff in Buffs)
        {
            if (buff.bufferData!.SubType != (int)subType || count < buff.bufferData.buffActionTimes || !concerns(buff)) continue;
            if (!buff.isExcuteEffect) buff.exeEffect(true);
            role?.mGetBuff(buff.bufferID)?.mPlay(0);
        }
    }

    /// <summary>The effects of count-triggered buffs wait for their trigger.</summary>
    public bool canAddEffect(BuffDBNode bufferData) => (BufferSubType)bufferData.SubType is not (BufferSubType.AttackedCountTrigger
        or BufferSubType.AttackCountTrigger or BufferSubType.AttackedCountTriggerGuide or BufferSubType.AttackCountTriggerGuide);

    public void pauseBuff() => Buffs.ForEach(buff => buff.pause());

    public void resumeBuff() => Buffs.ForEach(buff => buff.resume());
}
