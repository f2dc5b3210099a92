namespace Lantern.Game.Battle.Skills;

public enum ScreenShakeTriggerTime { NoShake, OnStart, OnCollider, OnEnd }

public enum MySkillPartTargetType { enemy, owner }

/// <summary>
/// One timed part of a skill: an effect that is placed, hits at its times and ends. Times are seconds on the caster's clock.
/// </summary>
public partial class MySkillPart : Component
{
    /// <summary>The template of the effect; without one, <see cref="mEffect"/> or the first child is the effect.</summary>
    public string mEffectID = "";

    public Node? mEffect, mExplodeEffect;
    public Vector3 mExplodeEffectOffset, mExplodeEffectRotation, mOffsetByCollider, mTargetOffset;

    /// <summary>The motion that the effect's puppets play; empty: their first.</summary>
    public string animationName = "";

    public Clip? mSound;
    public float mSoundPlayDelay = -1;

    /// <summary>One entry per send: where it starts, when, and how long a mover carries it.</summary>
    public List<Vector3> mOffsetBegins = [Vector3.Zero];
    public List<float> mSendTimes = [0], mLiveTimes = [1];

    /// <summary>The first hit counts from the start, each further one from the hit before.</summary>
    public List<float> mDamageTimes = [];

    /// <summary>When the part ends and when the skill moves on; -1: not by timer.</summary>
    public float mPlayTime = 4, mToNextPartTime = -1;

    public RoleMotionType mTargetMotionType, mOwnerMotionType, mRoleMotion;
    public float mTargetMotionDelay, mOwnerMotionDelay;
    public MySkillPartTargetType mBeginType = MySkillPartTargetType.owner;
    public ScreenShakeTriggerTime mScreenShakeTriggerTime;

    /// <summary>The part rides on its anchor instead of standing on the stage.</summary>
    public bool mFollow;

    public bool mCanBreak = true, IsDamageInMySkillPart = true;

    /// <summary>The part hits through its volume, which opens for <see cref="actionTime"/> at each damage time.</summary>
    public bool isBoxCollider;
    public float actionTime = 0.3f;

    /// <summary>A hit throws the target up with <see cref="force"/>.</summary>
    public bool isLaunchAttack;
    public Vector3 force;

    /// <summary>The hit misses a target that has dodged at any moment of the warning before it.</summary>
    public bool canBeDodged;

    /// <summary>The part asks for a command, and lasts as long as in a fight at single speed.</summary>
    public bool isSign;

    public int mID, mCommondGroupResult, mCommondType;
    public Vector3 mCurrentOffset;
    public float mCurrentLiveTime;
    public bool destroySelf;
    public Role? mTarget;
    public FoeControl? targetControl, beginTargetControl;
    public Action<MySkillPart?>? mNextPartEvent;

    /// <summary>Opens the hit window of a box-volume part for so many seconds.</summary>
    public Action<float>? mEffectEvent;

    private MySkillBase? _skill;
    private float _slowness = 1, _warnedAt;
    private bool _isAsking;
    private EffectMoveBase? _move;
    private ColliderDamage? _colliderDamage;
    private Node? _effect, _explodeEffect;
    private Vector3 _effectOffeset;
    private SkillAudioInfo _audioConfig;

    public bool isPaused { get; private set; }

    /// <summary>The skill whose cast the part plays.</summary>
    internal MySkillBase? Skill => _skill;

    /// <summary>The seconds of its flight.</summary>
    internal float LiveTime => mCurrentLiveTime * _slowness;

    /// <summary>A mover carries the part away from its anchor.</summary>
    internal bool Flies => _move is not (null or EffectFightToTarget);

    /// <summary>Whether the caster faces right: the unit controller's or the role's answer, whichever started this play.</summary>
    internal bool FacesRight => _unitDriven ? _skill?.control?.mDirection != -1 : _skill?.mRole?.FacesRight() != false;

    protected override void OnMade()
    {
        if (isBoxCollider) Node.Need<EffectFightToTarget>().mGravity = 0;
        loadEffect();
        _move = Node.Get<EffectMoveBase>();
        _colliderDamage = Node.Get<ColliderDamage>();
        Node.Get<Volume>()?.Enabled = false;
        if (mSound == null) mSoundPlayDelay = -1;
        if (Flies) mToNextPartTime = -1;
        if (mOffsetBegins.Count != mLiveTimes.Count || mSendTimes.Count < mOffsetBegins.Count)
            MyDebug.LogError("mOffsetBegins, mSendTimes ,mLiveTimes 长度必须保持一致");
    }

    protected override void OnFrame()
    {
        if (!_isAsking) return;
        Prompter.Ask(this, Urgency.Blow);
        WaitForTheDrums();
        KeepTimeToAnswer();
    }

    /// <summary>A sign that waits over a soldier ends when he falls and is hidden. Otherwise it would return with him.</summary>
    protected override void OnHidden()
    {
        if (mFollow && _isAsking && isPaused) mSetActive(false);
    }

    protected override void OnGone() => dispose();

    private void loadEffect()
    {
        _effect = Node.Children.ElementAtOrDefault(0)
            ?? Adopt(mEffectID.Length > 0 ? ResourcesManager.Load3(mEffectID, false) : mEffect?.Copy());
        _effect?.Shown = false;
        _explodeEffect = Node.Children.ElementAtOrDefault(1);
        if (_explodeEffect == null && Adopt(mExplodeEffect?.Copy()) is { } explosion)
        {
            (explosion.Position, explosion.Angles) = (mExplodeEffectOffset, mExplodeEffectRotation);
            _explodeEffect = explosion;
        }
        _explodeEffect?.Shown = false;
    }

    private Node? Adopt(Node? effect)
    {
        effect?.Put(Node);
        return effect;
    }

    public Node? getEffect() => _effect;

    public Node? getExplodeEffect() => _explodeEffect;

    public void mSetOffectPos(Vector3 pos) => _effectOffeset = pos;

    public void InitAudioInfo(SkillAudioInfo info) => _audioConfig = info;

    /// <summary>Takes from the original part what copying its node leaves out.</summary>
    public void resetDelegate(MySkillPart part) =>
        (mNextPartEvent, mSound, mSoundPlayDelay, _audioConfig) =
            (part.mNextPartEvent, part.mSound, part.mSoundPlayDelay, part._audioConfig);

    /// <summary>Plays the part for a casting role.</summary>
    public void mPlay(MySkillBase skill, Role? role)
    {
        if (skill.LockMode != SkillEnum.TargetLockedMode.None && (!role.Alive() || role.IsClientDead())) return;
        (_skill, _unitDriven) = (skill, false);
        if (IsDamageInMySkillPart) mTarget = role;
        addPos(role);
        mSetActive(true);
        addDelayEvents();
        PlaySkillPartSound();
        if (mScreenShakeTriggerTime == ScreenShakeTriggerTime.OnStart) ScreenShakeProc();
        if (!IsDamageInMySkillPart) return;

        Arm(skill);
        if (mRoleMotion == RoleMotionType.none) return;
        if (skill.mTest != null) skill.testPlayPart(mRoleMotion);
        else skill.mPlayPart(mRoleMotion);
    }

    /// <summary>Plays the part for a casting stage unit.</summary>
    public void PvePlay(MySkillBase skill, FoeControl controller)
    {
        (_skill, _unitDriven, targetControl, mTarget) = (skill, true, controller, controller.role);
        mSetActive(true);
        pveAddPos();
        addDelayEvents();
        Arm(skill);
        if (mRoleMotion != RoleMotionType.none) skill.PvePlayPart(mRoleMotion);
        PlaySkillPartSound();
    }

    /// <summary>Starts everything through which the part can hit.</summary>
    private void Arm(MySkillBase skill)
    {
        addDamageEvent();
        _move?.mSetMove(skill);
        _colliderDamage?.setSkill(skill);
        Node.Get<PVE_SkillBox>()?.setBoxColliderActive(true);
    }

    /// <summary>Plays the damage part where a moving part has struck the scenery.</summary>
    public void mPlayByCollider(MySkillBase skill, MySkillPart part)
    {
        (_skill, _unitDriven) = (skill, skill.mRole == null);
        mSetActive(true);
        var offset = mOffsetByCollider + part.mOffsetByCollider;
        Node.Position = part.Node.Position + (FacesRight ? offset : offset with { X = -offset.X });
        StartTimer(mSoundPlayDelay, sound);
        StartTimer(mPlayTime, end);
    }

    public void mSetActive(bool on)
    {
        // Hidden first, so that a part that is sent again shows its effect from the start.
        _effect?.Shown = false;
        _explodeEffect?.Shown = false;
        Node.Shown = on;
        removeDelayEvents();
        removeDamageEvent();
        (isPaused, _isAsking) = (false, on && isSign);
        if (!on) return;
        if (isSign) _skill?.warnedAt = Now.Game;
        _warnedAt = _skill?.warnedAt ?? Now.Game;
        _slowness = isSign ? TwoDrums.TimeToAnswer : 1;
        _timeEventCount = 0;
        mPlayEffect(_effect, true);
    }

    public void mPlayEffect(Node? effect, bool active)
    {
        if (effect == null) return;
        effect.Shown = active;
        SetPace(effect, active);
        if (!active || animationName.Length == 0) return;
        foreach (var puppet in effect.Below<Puppet>().Where(puppet => puppet.Has(animationName))) puppet.Play(animationName);
    }

    private void SetPace(Node effect, bool running)
    {
        var speed = running ? (_skill?.Caster?.Pace() ?? 1) / _slowness : 0;
        foreach (var puppet in effect.Below<Puppet>(hidden: true)) puppet.Speed = speed;
        foreach (var particles in effect.Below<Particles>(hidden: true)) particles.Speed = speed;
    }

    public void explodeEffectShow()
    {
        _effect?.Shown = false;
        mPlayEffect(_explodeEffect, true);
    }

    public void ScreenShakeProc()
    {
        if (_skill != null) Combat.ShakeScreen(_skill);
    }

    public void PlaySkillPartSound()
    {
        if (!string.IsNullOrEmpty(_audioConfig.audioClip))
            AudioManager.Instance.PlaySound(AudioType.Sound_Skill, _audioConfig.audioClip, false, _audioConfig.delay);
    }

    private void addPos(Role? target)
    {
        if (_skill is not { mRole: { } caster } skill) return;
        var anchor = mBeginType == MySkillPartTargetType.enemy ? target : caster;
        if (anchor.Alive()) Place(skill, anchor);
    }

    public void addPos() => addPos(mTarget);

    public void pveAddPos()
    {
        if (_skill is not { } skill) return;
        beginTargetControl = mBeginType == MySkillPartTargetType.enemy ? targetControl : skill.control;
        if (beginTargetControl?.role is { } anchor && anchor.Alive()) Place(skill, anchor);
    }

    public void updatePvePos() => pveAddPos();

    /// <summary>Effects are drawn for a caster that looks right, and mirrored for one that looks left.</summary>
    private void Place(MySkillBase skill, Role anchor)
    {
        var offset = mCurrentOffset + _effectOffeset;
        if (!FacesRight) offset.X = -offset.X;
        Node.Put(mFollow ? anchor.Node : skill.Node, Keep.Local);
        Node.Angles = new Vector3(0, FacesRight || mFollow ? 0 : 180, 0);
        var origin = mFollow ? new Vector3(0, (anchor.mCharacterController?.Height ?? 0) / 2, 0) : skill.PlaceOf(anchor) ?? default;
        Node.Position = getDamagePartFullScreenPostion(origin + offset);
    }

    /// <summary>The damage part of a full-screen skill stands over the middle of the side that is hit.</summary>
    public Vector3 getDamagePartFullScreenPostion(Vector3 position)
    {
        if (_skill is not { LockMode: SkillEnum.TargetLockedMode.FullScreen, mEnemys: [var first, ..] } skill) return position;
        if (mID != skill.mDamagePart?.mID) return position;
        var height = 0.25f * AppConfig.Instance.getNowScreenHeightINOtherSpace;
        return new Vector3(0, first.IsOwnSide ? -height : height, 0);
    }

    public void dispose()
    {
        removeDelayEvents();
        removeDamageEvent();
        (mNextPartEvent, _skill) = (null, null);
    }
}
