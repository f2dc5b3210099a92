namespace Lantern.Game.Battle.Actors;

/// <summary>The motion layer of a unit: plays named motions on its puppet and carries its time scales.</summary>
public partial class RoleMotion : Component
{
    private const string _child = "child";

    /// <summary>Seconds over which one motion blends into the next.</summary>
    private const float Blend = 0.06f;

    private const float GrowSeconds = 1;

    /// <summary>One set of flip-book motions for each level of the unit.</summary>
    [Bound] public List<RoleFrameAnim> _frameAnims = [];

    public RoleMotionType mCurrentMotion;

    /// <summary>The motion last asked for, whether or not it was played.</summary>
    public RoleMotionType currmotion;

    /// <summary>Called instead of the return to idle when a motion has finished.</summary>
    public Action? mIdleEvent;
    public RoleActionEvent? mRoleActionEvent;
    public bool isActionDone;

    public float moveTimeScale = 1;
    public float movebackTimeScale = 1;
    public float attackBackTimeScale = 1;
    public float attackTimeScale = 1;
    public float initAttackTimeScale = 1;
    public float initSkillRunTimeScale = 1;
    public Vector3 initScale;
    public Vector3 modelScaleTmp = Vector3.One;

    /// <summary>The product of the sizes that the current effects give the unit.</summary>
    public float scaleByEffects = 1;

    private readonly Dictionary<string, Action> funcs = [];
    private float _armySpeed = 1;
    private Tween? _growth;

    /// <summary>The puppet on the node "child".</summary>
    public Puppet? animator { get; private set; }

    /// <summary>The puppets of a unit that has no animator, one for each of its levels.</summary>
    public List<Puppet> _skeletonAnimators { get; private set; } = [];

    public float timeScale { get; set; } = 1;
    public float skillRunTimeScale { get; set; } = 1;
    public virtual float musicPlayTimeScale { get; set; } = 1;

    /// <summary>The unit's size at rest. Setting it does not scale the node; the caller does that.</summary>
    public Vector3 modelScale { get => modelScaleTmp; set => modelScaleTmp = value; }

    /// <summary>The unit is on its way to the size of the fever, or back.</summary>
    public bool IsGrowing => _growth.Alive();

    /// <summary>The unit shows one of its two idle motions.</summary>
    public bool IsResting => mCurrentMotion is RoleMotionType.idle or RoleMotionType.alterIdle;

    /// <summary>A motion that plays once has come to its end, and nothing has followed it yet.</summary>
    public bool HasPlayedOut =>
        animator is { Loops: false, Progress: >= 1 } && !isActionDone && animator.Motion == mCurrentMotion.ToString();

    protected virtual int Level => 1;

    /// <summary>Whether the motion itself plays a sound of the unit, so that the general one is left out.</summary>
    protected virtual bool SoundsByItself(RoleMotionType motion) => false;

    public virtual void create()
    {
        foreach (var skeleton in _skeletonAnimators)
            skeleton.Done.Add(onActionComplete);
    }

    public void OnDestory()
    {
        foreach (var skeleton in _skeletonAnimators)
            skeleton.Done.Remove(onActionComplete);
    }

    public virtual void dispose()
    {
        OnDestory();
        funcs.Clear();
        mIdleEvent = null;
    }

    /// <summary>Takes the speed of the army. Effects that quicken or slow this actor alone stay.</summary>
    public void KeepPaceWith(float speed)
    {
        if (speed == _armySpeed) return;
        var change = speed / _armySpeed;
        _armySpeed = speed;
        timeScale *= change;
        moveTimeScale *= change;
        movebackTimeScale *= change;
    }

    /// <summary>Only a <see cref="Role"/> keeps a state.</summary>
    public virtual void setRoleState(RoleState state, bool isChangeState = true, bool flushChange = false)
    {
    }

    /// <param name="bate">The speed.</param>
    /// <param name="loop">For skeletons only; an animator's motions know whether they loop.</param>
    /// <param name="FinishFunc">For skeletons only: called when the motion has run once.</param>
    public virtual void playMotion(RoleMotionType motion, float bate = 1, bool loop = false, Action? FinishFunc = null)
    {
        var goesOn = motion == mCurrentMotion && !isActionDone;
        if (goesOn || (mCurrentMotion == RoleMotionType.daze_ill_shit && motion == RoleMotionType.ill))
        {
            mCurrentMotion = motion;
            return;
        }
        if (!SoundsByItself(motion))
            PalyActionAudio(motion, Level);
        currmotion = motion;
        if (_skeletonAnimators.Count > 0)
        {
            setSkeloAnimators(motion.ToString(), loop, FinishFunc);
            return;
        }
        if (animator == null || !MayReplace(motion, animator))
            return;
        isActionDone = false;
        mCurrentMotion = motion;
        animator.Speed = bate;
        if (animator.Has(motion.ToString()))
            animator.Play(motion.ToString(), blend: Blend);
    }

    public void playMotion(string motionName, float bate = 1, bool loop = false, Action? func = null)
    {
        if (TryMotion(motionName, out var motion))
            playMotion(motion, bate, loop, func);
    }

    public bool isPlayMotion(string motionName) => mCurrentMotion.ToString() == motionName;

    public bool canPlayAction() => mCurrentMotion is not (RoleMotionType.dizzy or RoleMotionType.death);

    public bool isCurrentAnimation(string name) => animator?.Motion == name && isPlayMotion(name);

    /// <summary>How far, from 0 to 1, the current run is when it is one of the given motions (none: any); else -1.</summary>
    public virtual float getAnimatorTime(params RoleMotionType[] motionTypes) =>
        animator != null && motionTypes.Any(type => type == RoleMotionType.none || isCurrentAnimation(type.ToString()))
            ? animator.Progress % 1
            : -1;

    /// <summary>Returns to idle if the motion is playing.</summary>
    public void disableMotion(string motionName)
    {
        if (isCurrentAnimation(motionName))
            playMotion(RoleMotionType.idle, timeScale);
    }

    /// <summary>Stops the animator and returns the speed with which to start it again.</summary>
    public void ControlAnimatorShop(ref float speed)
    {
        if (animator is not { Enabled: true })
            return;
        speed = animator.Speed;
        animator.Speed = 0;
        animator.Enabled = false;
    }

    public void ControlAnimatorStart(float speed)
    {
        if (animator is not { Enabled: false })
            return;
        animator.Speed = speed;
        animator.Enabled = true;
    }

    public void setSkeloAnimators(string motionName, bool loop, Action? func = null)
    {
        if (func != null)
            funcs[motionName] = func;
        foreach (var skeleton in _skeletonAnimators.Where(skeleton => skeleton.Has(motionName)))
            skeleton.Play(motionName, loop);
    }

    public void setFrameAnimators(RoleMotionType motionType, bool loop, Action? func = null)
    {
        if (_frameAnims.ElementAtOrDefault(Level - 1) is not { } set)
            return;
        set.Node.Shown = true;
        set.PlayAnim(motionType, loop, func);
    }

    public void isUpdateSpeedChange(bool isChange)
    {
        if (Level == 1 && (isChange || currmotion == RoleMotionType.daze_click_stage2))
            playMotion(isChange ? RoleMotionType.daze_click_stage2 : RoleMotionType.daze_idle_normal);
    }

    public void PalyActionAudio(RoleMotionType type, int level)
    {
        var sound = type switch
        {
            RoleMotionType.death => "death_001",
            RoleMotionType.sleep_in => "sleep_001",
            RoleMotionType.ill => "ill_001",
            RoleMotionType.drug => "drug_001",
            RoleMotionType.excretion => "excretion_001",
            RoleMotionType.recover => "recover_001",
            RoleMotionType.eat_in => "eat_001",
            RoleMotionType.hunger_in => "hunger_001",
            _ => null,
        };
        if (level == 1 && sound != null && !KeyInputGuideView.isShow)
            GameMusicSpace.Static_PlayAudioByName(sound, MusicSpaceType.Default, false);
    }

    /// <summary>A skeleton has played a motion through.</summary>
    public void onActionComplete(string name)
    {
        if (TryMotion(name, out var motion))
            DispatchMethod.dispatchEvent(ActorsEvents.DazeDoChangeEnd, motion);
        if (funcs.Remove(name, out var call))
            call();
    }

    /// <summary>A motion that plays once has come to its end.</summary>
    public virtual void actionFinished()
    {
        if (mCurrentMotion == RoleMotionType.death)
        {
            Node.Shown = false;
            return;
        }
        isActionDone = true;
        if (mIdleEvent != null)
        {
            mIdleEvent();
            return;
        }
        animator?.Speed = timeScale;
        setRoleState(RoleProbe.Instance.RestState);
        PlayRest();
    }

    /// <summary>Takes the size of the fever, or the normal one; also right for a unit that came to the stage during the fever.</summary>
    public void FollowFever(bool isInFever)
    {
        var size = initScale * scaleByEffects * (isInFever ? GameData.feverScale : 1);
        modelScale = Vector3.CopySign(size, modelScale);
        _growth = Node.ScaleTo(Vector3.CopySign(size, Node.Scale), GrowSeconds);
    }

    /// <summary>Plays the idle motion that fits the battle: on guard while it is engaged.</summary>
    public void PlayRest()
    {
        if (RoleProbe.Instance._isAlterIdle)
            mAlterIdle();
        else
            mIdle();
    }

    protected override void OnMade()
    {
        if (Node.Find(_child) is not { } child)
            return;
        animator = child.Get<Puppet>();
        if (animator == null)
            _skeletonAnimators = Node.Below<Puppet>(hidden: true).FindAll(puppet => puppet.Node.Get<RoleFrameAnimItem>() == null);
        else
            mRoleActionEvent = child.Need<RoleActionEvent>();
        create();
        initScale = Node.Scale;
    }

    protected override void OnFrame()
    {
        if (HasPlayedOut)
            actionFinished();
    }

    private bool MayReplace(RoleMotionType motion, Puppet puppet)
    {
        if (mCurrentMotion is RoleMotionType.victory or RoleMotionType.death)
            return false;
        var isHeld = mCurrentMotion == RoleMotionType.dizzy || puppet.Speed == 0;
        return !isHeld || motion is RoleMotionType.idle or RoleMotionType.alterIdle or RoleMotionType.death;
    }

    // The parser alone would also accept "0", which means "no motion" in rows.
    private static bool TryMotion(string name, out RoleMotionType motion) => Enum.TryParse(name, out motion) && motion.ToString() == name;
}
