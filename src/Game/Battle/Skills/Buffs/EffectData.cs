/*
 * Connects the general effect logic of the base class to the battle's units, timers and display.
 * The base's Row, Vitals, Buff, Holder and Giver are seen here through casts to the battle's own
 * types. The overrides supply what the base asks for, such as computing a hit, taking life,
 * healing and showing changes. AddTicks registers a small callback per beat on the shared buffer
 * timer, and the callback hands its payload to OnTick. Dispose must run, as it removes those loops
 * and takes this effect out of the shared run distances.
 */
using static Lantern.Rules.EffectEnum;

namespace Lantern.Game.Battle.Skills;

/// <summary>One effect of a buff on a unit of a simulated battle: how it is shown, and its timers. The base class does the rest.</summary>
public partial class EffectData : Effect
{
    private const float TextDelay = 0.1f, ChangePosTextDelay = 0.7f;

    /// <summary>The kinds whose change floats over the unit's head, as a percentage.</summary>
    private static readonly Dictionary<EffectType, PiaoZiType> Texts = new()
    {
        [EffectType.MaxLife] = PiaoZiType.ShengMing, [EffectType.Attack] = PiaoZiType.GongJi, [EffectType.Denfense] = PiaoZiType.FangYu,
        [EffectType.Parry] = PiaoZiType.GeDang, [EffectType.ParryDecrease] = PiaoZiType.PoDang,
        [EffectType.ParryPower] = PiaoZiType.GeDangPower, [EffectType.Critical] = PiaoZiType.BaoJi,
        [EffectType.CriticalDecrease] = PiaoZiType.BaoKang, [EffectType.CriticalPower] = PiaoZiType.BaoShuang,
        [EffectType.DamageIncrease] = PiaoZiType.ShangZeng, [EffectType.DamageReduction] = PiaoZiType.ShangJian,
        [EffectType.LifeLimitPercent] = PiaoZiType.ShengMing, [EffectType.AtLimitPercent] = PiaoZiType.GongJi,
        [EffectType.DfLimitPercent] = PiaoZiType.FangYu, [EffectType.DamageReductionPercentByLevel] = PiaoZiType.ShangJian,
        [EffectType.ParryDecreasePercentByLevel] = PiaoZiType.PoDang, [EffectType.DamageIncreaseByLevel] = PiaoZiType.ShangZeng,
        [EffectType.ChangePosAttackByAttri] = PiaoZiType.GongJi, [EffectType.ChangePosDefendByAttri] = PiaoZiType.FangYu,
        [EffectType.ChangMaxLifeByPercent] = PiaoZiType.ShengMing,
    };

    /// <summary>
    /// Raised by AddTicks, so that Dispose touches the timer only for effects that used it.
    /// </summary>
    private bool isAddLoopListener;

    public EffectData(EffectDBNode? effect) : base(effect) { }

    public EffectData(int effectID) : this(SkillSystem.getInstance.getEffectDBNodeByID(effectID)) { }

    public EffectData(EffectDBNode effect, BufferData buffer, FoeControl? objectControl, FoeControl? attackCtrl) : this(effect)
    {
        (Buff, Holder, Giver) = (buffer, objectControl, attackCtrl);
        // Without an applier, as with a passive skill's effects, the level is 0.
        enemyLevel = attackCtrl?.role.Level() ?? 0;
    }

    /// <summary>
    /// A direct cast, not "as": a row of a different type throws here instead of passing for a
    /// missing one.
    /// </summary>
    public EffectDBNode? effectDBNode => (EffectDBNode?)Row;

    public FoeAttributeData? attribute_FoeData { get => (FoeAttributeData?)Vitals; set => Vitals = value; }

    public BufferData? bufferData => (BufferData?)Buff;

    /// <summary>The unit that holds the effect, and the one that applied it; a passive skill's effects have neither.</summary>
    public FoeControl? control => (FoeControl?)Holder;
    public FoeControl? attackCtrl => (FoeControl?)Giver;

    public void InitFoeData(FoeAttributeData attribute) => attribute_FoeData = attribute;

    public void CreatePiaoZiDelay(int value, FoeControl? unit, PiaoZiType type, float delay)
    {
        // Nothing floats for a change of 0, for a unit that is not alive, or when the holder's
        // life is exactly 0. An effect without attributes passes the last test, since null differs
        // from 0.
        if (value != 0 && unit.Alive() && attribute_FoeData?.foeAttribute.Hp != 0) PiaoZi.CreatePiaoZiDelay(value, unit.Node, type, delay);
    }

    public void pause() => bufferData?.pause();

    public void resume() => bufferData?.resume();

    public override void Dispose()
    {
        if (isAddLoopListener)
            foreach (var beat in Enum.GetValues<Beat>()) StopTicks(beat);
        // Skill rows are shared, so a scale left behind would go on acting on units that use the
        // same row.
        RestoreRunDistances();
        base.Dispose();
    }

    protected override void Complain(string message) => MyDebug.LogError(message);

    protected override void Tell(EffectType kind, float change)
    {
        if (!Texts.TryGetValue(kind, out var text) || attribute_FoeData is not { foeAttribute: var row }) return;
        // For these kinds the change is an absolute amount and needs the base value to become a
        // percentage. For the rest, null says that parameter 0 is already a share.
        float? whole = kind switch
        {
            EffectType.MaxLife => row.BaseHp,
            EffectType.Attack or EffectType.ChangePosAttackByAttri => row.BaseAt,
            EffectType.Denfense or EffectType.ChangePosDefendByAttri => row.BaseDf,
            _ => null,
        };
        // A change of 30 on a base attack of 200 gives 0.15, shown as 15. A base of 0 gives 0
        // instead of a division by zero, and CreatePiaoZiDelay then shows nothing.
        var share = whole switch { null => Sign * Number(0), 0 => 0, _ => change / whole.Value };
        ShowPercent(text, share,
            kind is EffectType.ChangePosAttackByAttri or EffectType.ChangePosDefendByAttri ? ChangePosTextDelay : TextDelay);
    }

    /// <summary>
    /// Shares are rounded to whole percents, halves to the even number: 0.125 shows 12, and 0.004
    /// becomes 0 and is not shown.
    /// </summary>
    private void ShowPercent(PiaoZiType type, float share, float delay = TextDelay) =>
        CreatePiaoZiDelay((int)MathF.Round(share * 100), control, type, delay);

    /// <summary>
    /// An empty id asks for the entity's active skill. A holder without a role or entity has no
    /// skill, and an id that is not a number throws.
    /// </summary>
    protected override bool HasSkill(string id) =>
        control?.role is { mEntity: { } entity } role
            && role.getMySkillBase(id.Length > 0 ? int.Parse(id) : entity.getActiveSkill()) != null;

    /// <summary>
    /// Outside a fight the whole chain is skipped, so the holder is needed only while a fight
    /// exists.
    /// </summary>
    protected override void MakeReady() => Combat.Fight?.getFightCardViewByRole(control!.role)?.resetCD(false);

    protected override void Push(float away, float up, float aside)
    {
        // An effect that a unit has put on itself gives no direction to be thrown in, so it is
        // ignored.
        if (control == null || control == attackCtrl) return;
        // Only the first part depends on the side: a holder to the left of the applier gets -away,
        // one to the right +away, and one at the same X gets 0.
        VolumeHit.KnockUp(control, new Vector3(away * Math.Sign(control.Node.Position.X - attackCtrl!.Node.Position.X), up, aside));
    }

    /// <summary>Computes the hit with a copy of the skill that is marked as this buff's, for the statistics.</summary>
    protected override Outcome BuffHit(IFighter from, IFighter to, float coefficient, Strike? cause, float attack = -1)
    {
        var (row, striker, target) = (effectDBNode!, (FoeControl)from, (FoeControl)to);
        // When a strike is being answered, its skill is used, even if that turns out to be null;
        // the buff's own skill serves only when there is no cause.
        var skill = cause is { } answered ? answered.Source as MySkillBase : bufferData?.ownerSkill;
        var copy = skill?.clone(skill, "");
        // Marking a copy keeps the buff's id and role off the skill in use. With no skill there is
        // no copy, and the formula gets null.
        if (copy != null)
        {
            copy.mEventType = MySkillEventType.buff;
            (copy.buffID, copy.abnormalDamageBool, copy.mRole) = (bufferData?.bufferID ?? -1, row.AbnormalDamageBool, striker.role);
            if (target.role != null) copy.setEnemy(target.role);
        }
        var hit = RoleDamege.getInstance.PVEBaseDamageCompute(
            striker, target, coefficient, row.AbnormalDamageBool > 0, row.AttackDamageType, copy, attack);
        // Only after the computation, which still needs the copy.
        copy?.Node.DestroyNow();
        return hit.outcome;
    }

    /// <summary>
    /// A strike whose Source is not a MySkillBase is recorded with a null skill.
    /// </summary>
    protected override void OnPostponed(IFighter attacker, float damage, Strike strike) =>
        RoleDamege.getInstance.Record((FoeControl)attacker, strike.Source as MySkillBase, damage);

    protected override void OnCounter(IFighter attacker, Outcome hit, bool isSpread)
    {
        if (bufferData?.ownerSkill is { } answer) KnackSign.Show(answer);
        // The sign of the answering skill appears either way; only the number is left out for a
        // spread hit.
        if (isSpread) return;
        Combat.ShowNumber(((FoeControl)attacker).role, (int)hit.Wound, RoleDamege.DamageType(new DamageTypes(Row?.AttackDamageType)));
    }

    protected override void Hurt(Outcome hit, DamageTypes? types)
    {
        // Losing life may end this very buff, so nothing of it is read afterwards.
        if (attribute_FoeData is not { foeAttribute: not null } record || control?.role is not { } role) return;
        var type = types is { } known ? RoleDamege.DamageType(known) : PlayTipsDamageType.none;
        Combat.ShowNumber(role, hit.Damage, type, RoleDamege.SpecialType(hit.Luck));
        // The number above shows Damage, while the life lost is what Endured makes of Wound, so
        // the two may differ.
        record.ChangeLife(-control.Endured(hit.Wound));
        if (hit.Wound > 0) role.hurtRed();
    }

    protected override float Heal(float amount)
    {
        if (attribute_FoeData?.foeAttribute == null || control is { foeState: PVERoleState.Death }) return 0;
        // The base answers the amount to display, so this must come before ShowHealing.
        amount = base.Heal(amount);
        Combat.ShowHealing(control?.role, amount, control?.role);
        return amount;
    }

    protected override void AddTicks(Beat beat, float interval, int count, float amount)
    {
        isAddLoopListener = true;
        // The amount is boxed as a float, the type the callbacks below unbox.
        BufferData.Timers.addTimeLoopListener(BufferData.BufferTimer, interval, TickOf(beat), count, amount, true);
    }

    /// <summary>
    /// Works without a stored delegate, because TickOf yields an equal one for the same beat and
    /// instance.
    /// </summary>
    protected override void StopTicks(Beat beat) =>
        BufferData.Timers.removeTimeLoopListener(BufferData.BufferTimer, TickOf(beat), true);

    /// <summary>
    /// Beats need separate methods, since a loop is found by its delegate and a shared one would
    /// stop the wrong series. A beat not named here falls to effect_DamageDot, which reports
    /// Beat.Strike, so a new beat needs its own arm.
    /// </summary>
    private MethodDelegate TickOf(Beat beat) => beat switch
    {
        Beat.Hurt => changLife_ContinueDamage,
        Beat.Heal => changLife_RecoverLife,
        Beat.HurtAsHit => effect_DamagePercent,
        _ => effect_DamageDot,
    };

    private void changLife_ContinueDamage(object? payload) => OnTick(Beat.Hurt, (float)payload!);

    private void changLife_RecoverLife(object? payload) => OnTick(Beat.Heal, (float)payload!);

    private void effect_DamagePercent(object? payload) => OnTick(Beat.HurtAsHit, (float)payload!);

    /// <summary>
    /// For this beat the payload reaches OnTick as Beat.Strike, whichever beat TickOf's last arm
    /// was chosen for.
    /// </summary>
    private void effect_DamageDot(object? payload) => OnTick(Beat.Strike, (float)payload!);
}
