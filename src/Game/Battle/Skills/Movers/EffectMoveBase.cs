namespace Lantern.Game.Battle.Skills;

/// <summary>Carries a skill part during its live time; then the part shows its explosion.</summary>
public class EffectMoveBase : Component
{
    /// <summary>The strength of the arc, which peaks a quarter of this above the straight line; 0: straight, without tilt.</summary>
    public float mGravity = 800;

    public bool mFixY;

    protected Vector3 _step, _moveValue;
    protected float _startTime, _endTime = -1;

    private float pausetime;

    public MySkillBase? mSkill { get; private set; }

    public MySkillPart? mPart { get; private set; }

    public bool isPaused { get; private set; }

    /// <summary>The whole way to cover during the live time.</summary>
    public virtual Vector3 mMoveValue { get => _moveValue; set => _moveValue = value; }

    /// <summary>The length of this frame on the caster's clock, which the part's timers also use.</summary>
    protected float CastersStep => Now.GameStep * (mSkill?.Caster?.Pace() ?? 1);

    protected override void OnMade() => Enabled = false;

    protected override void OnGone() => dispose();

    public virtual void mSetMove(MySkillBase skill)
    {
        (mSkill, mPart, isPaused) = (skill, Node.Get<MySkillPart>(), false);
        if (mPart == null) return;
        flushEndPos(skill, mPart);
        _startTime = Now.Game;
        _endTime = Now.Game + mPart.LiveTime;
        mSetActive(true);
    }

    public virtual void mSetActive(bool on) => Node.Shown = Enabled = on;

    /// <summary>Multiplies the time that is left.</summary>
    internal void Stretch(float factor)
    {
        if (_endTime >= 0) _endTime = Now.Game + (_endTime - Now.Game) * factor;
    }

    protected override void OnFrame()
    {
        if (_endTime < 0 || mSkill == null || mPart == null) return;
        if (mPart.isPaused && !isPaused) pausetime = Math.Max(0, _endTime - Now.Game);
        isPaused = mPart.isPaused;
        if (isPaused)
        {
            _endTime = Now.Game + pausetime;
            return;
        }
        flushStep(mPart);
        flushResult(mPart);
        flushMove(mPart);
    }

    protected virtual void flushEndPos(MySkillBase skill, MySkillPart part) { }

    protected virtual void flushStep(MySkillPart part) { }

    protected virtual void flushMove(MySkillPart part) { }

    protected virtual void flushResult(MySkillPart part)
    {
        if (Now.Game < _endTime) return;
        _endTime = -1;
        part.explodeEffectShow();
    }

    /// <summary>Turns the node's right axis along the way.</summary>
    protected void PointAlong(Vector3 way)
    {
        if (way != Vector3.Zero) Node.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    /// <summary>Sets off the waiting effects of the skill's attack buffs on an enemy, for a skill of that area mode.</summary>
    public virtual void triggerTargetByBuff(FoeControl enemy, int areaMode)
    {
        if (mSkill?.mSkillDBNode?.damageAreaMode != areaMode || mSkill.Caster?.Vo.team == enemy.role?.Vo.team) return;
        foreach (var entry in mSkill.skillData.attackBufferList)
        foreach (var buff in enemy.foeData?.bufferList.FindAll(buff => buff.bufferID == entry.bufferID && !buff.isExcuteEffect) ?? [])
            buff.exeEffect(true);
    }

    /// <summary>The target's card flinches, unless it is in the middle of a move.</summary>
    public virtual void attacked(FightCardView? card)
    {
        if (card.Alive()) card.OnHit();
    }

    public void dispose() => (mSkill, mPart) = (null, null);
}

/// <summary>Leaves the effect where the part has placed it, until it explodes.</summary>
public class EffectMoveToRole : EffectMoveBase
{
    private const string Sign = "warning";

    /// <summary>
    /// The effect is a warning, shown over its target while that is alive. When the target dodges, the sign goes, and the blow falls on the
    /// target's place in the line.
    /// </summary>
    public bool forTheStanding;

    private bool _isEscaped;

    protected override void flushEndPos(MySkillBase skill, MySkillPart part) => _isEscaped = false;

    /// <summary>Keeps the flash of the blow on the target, which may move on at once.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (_endTime < 0 && forTheStanding && !_isEscaped && mPart?.mTarget is { } hit && mSkill?.PlaceOf(hit) is { } place)
            Node.Position = Node.Position with { X = place.X };
    }

    protected override void flushMove(MySkillPart part)
    {
        if (!forTheStanding || _isEscaped) return;
        var target = part.mTarget;
        if (!target.Alive() || target.IsClientDead()) part.getEffect()?.Shown = false;
        else if (mSkill?.PlaceOf(target) is { } place)
        {
            // A dodge from before the warning does not last until the blow.
            _isEscaped = target.mRoleState == RoleState.Dodge && target.HasDodgedWithin(Now.Game - _startTime);
            Node.Position = Node.Position with { X = _isEscaped ? place.X - target.Lunge : place.X };
            if (!_isEscaped || part.getEffect() is not { } warning) return;
            warning.Below<Picture>().Find(picture => picture.Name == Sign)?.Node.Shown = false;
            foreach (var note in warning.Below<StageNote>()) note.Enabled = false;
        }
    }
}
