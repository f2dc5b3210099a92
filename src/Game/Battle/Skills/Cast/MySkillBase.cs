namespace Lantern.Game.Battle.Skills;

public enum SkillState { noPlay, wait, play }

public enum TeleportType { NoTeleport, TeleportFront, TeleportBehind }

public enum MySkillEventType { normal, buff }

/// <summary>One skill of one battle unit: its row, its caster, its targets and the timed parts that a cast plays.</summary>
public partial class MySkillBase : Component
{
    /// <summary>The command types that start a cast.</summary>
    public const int AttackCommand = 1, BreakCommand = 5;

    [Bound] public MySkillPart? mOnePart, mSecondPart, mThreePart, mFourPart;

    /// <summary>Plays on each target that is hit, and on the damage targets when the other parts are over.</summary>
    [Bound] public MySkillPart? mDamagePart;

    public MySkillEventType mEventType;
    public TeleportType mTeleportType;

    /// <summary>The caster's motion whose attack or skill event starts the first part of a stage unit's cast.</summary>
    public RoleMotionType mRoleMotion;

    /// <summary>The skill is an ultimate.</summary>
    public bool mBIsDaZhao;

    public ScreenShakeParam mScreenShakeParam = new();

    public Role? mRole;

    /// <summary>The fixed target in skill-test mode.</summary>
    public Role? mTest;

    public FoeControl? control;
    public SkillSOB? mSkillSOB;
    public bool IsFever, isSubSkill, isPaused;
    public int mCommondGroupResult, mCommondType, playSkillID;

    /// <summary>Overrides the row's flag when it is 0 or more.</summary>
    public int abnormalDamageBool = -1;

    public float mTimeScale = 1, mRealtimeSinceStartup, mFreshTime;

    private SkillDBNode? _skillCfgNode;
    private SkillData? _skillData;
    private int _buffID;
    private string _template = "";
    private bool _isCopy;

    /// <summary>The event that announces that the script has chosen this skill of this role.</summary>
    public string _playSkillEventName { get; private set; } = "";

    public float skillCDMode { get; set; } = -1;

    /// <summary>The row. Set the caster first: the query object and the chosen-skill event belong to both.</summary>
    public SkillDBNode? mSkillDBNode
    {
        get => _skillCfgNode;
        set
        {
            _skillCfgNode = value;
            if (value == null) return;
            LoadBuffRes(value);
            if (mRole == null) return;
            _playSkillEventName = SkillSystem.KeyOf(mRole.Vo.id, value.Id);
            mSkillSOB = SkillSystem.getInstance.getSkillSOBByID(mRole.Vo.id, value.Id);
        }
    }

    /// <summary>The row, written without side effects.</summary>
    public SkillDBNode? mPveSkillDBNode { get => _skillCfgNode; set => _skillCfgNode = value; }

    public SkillData skillData
    {
        get
        {
            if (_skillData != null) return _skillData;
            if (_skillCfgNode == null) return new SkillData();
            _skillData = new SkillData();
            _skillData.InitSkillDataBySkillID(_skillCfgNode.Id);
            return _skillData;
        }
        set => InitSkillData(value);
    }

    /// <summary>The buff whose hit this skill stands for; -1 for a normal skill.</summary>
    public int buffID
    {
        get => mEventType == MySkillEventType.buff ? _buffID : -1;
        set => _buffID = mEventType == MySkillEventType.buff ? value : _buffID;
    }

    public int AbnormalDamageBool => abnormalDamageBool >= 0 ? abnormalDamageBool : _skillCfgNode?.AbnormalDamageBool ?? 0;

    /// <summary>The cooldown clock of the skill's card, in the fight's seconds.</summary>
    public float lastPlayTime
    {
        get => mRealtimeSinceStartup * mTimeScale;
        set => SetClock(ref mRealtimeSinceStartup, value);
    }

    public float lastFreshTime
    {
        get => mFreshTime * mTimeScale;
        set => SetClock(ref mFreshTime, value);
    }

    /// <summary>The role that casts, also where only a unit controller runs the skill.</summary>
    internal Role? Caster => mRole ?? control?.role;

    /// <summary>The unit controller that deals the skill's hits.</summary>
    internal FoeControl? CasterUnit => control ?? mRole.Unit();

    internal int Id => _skillCfgNode?.Id ?? -1;

    protected override void OnMade()
    {
        _template = Node.Name.Replace("(Clone)", "");
        if (MySkillEventList.mGetEvent(mEventType) is { } start) DispatchMethod.registerEvent(start, mRequestPlay);
        if (LoopListener.getInstance == null) Node.Add<LoopListener>();
        _parts = [mOnePart, mSecondPart, mThreePart, mFourPart];
        for (var i = 0; i < _parts.Count; i++) _parts[i]?.Node.Name = "old" + PartKeys[i];
        stopBehaviorTree(PassiveTree);
    }

    protected override void OnGone() => dispose();

    public void InitSkillData(SkillData? data)
    {
        _skillData = data;
        _skillCfgNode ??= data?.skillDBNode;
    }

    /// <summary>Puts the skill over the stage, in the interface; one with volumes goes among the units, which it has to touch.</summary>
    public void EnterStage()
    {
        var hitsByTouch = Node.Below<Volume>(hidden: true).Count > 0;
        Node.Put(hitsByTouch ? ScreenElements.getInstance?.mEffectSpace : AppConfig.Instance.mElements);
    }

    public void InitFoeControl(FoeControl controller) => control = controller;

    public virtual SkillState mGetSkillState() => SkillState.play;

    /// <summary>A second object of a skill, for casts that overlap and for the hits of its buffs.</summary>
    public MySkillBase? clone(MySkillBase skill, string cloneName)
    {
        // Made from the template, not from the live object, whose parts may be in flight or riding on a target.
        if (!skill.Alive() || ResourcesManager.Load3(skill._template, false) is not { } node) return null;
        var source = skill.Node;
        node.Put(source.Parent);
        (node.Position, node.Turn, node.Scale) = (source.Position, source.Turn, source.Scale);
        node.Name = cloneName.Length == 0 ? source.Name : $"{source.Name}_{cloneName}";

        var copy = node.Get<MySkillBase>()!;
        copy._isCopy = true;
        (copy.mRole, copy.control, copy.IsFever, copy.isSubSkill) = (skill.mRole, skill.control, skill.IsFever, skill.isSubSkill);
        copy.mSkillDBNode = skill._skillCfgNode;
        // A copy starts through its role whenever it has one.
        if (copy.mRole != null) copy.initPart();
        else copy.pve_InitPart();
        return copy;
    }

    public void dispose()
    {
        if (MySkillEventList.mGetEvent(MySkillEventType.normal) is { } start) DispatchMethod.removeEvent(start, mRequestPlay);
        Node.Get<ChosenSkillListener>()?.StopListening();
        RemoveSendTimers();
        ReleaseBuffRes();
        foreach (var part in AllParts().Union(_parts.OfType<MySkillPart>()))
        {
            part.dispose();
            // A part that rides on a unit would outlive the skill's own node.
            if (part.Alive() && part.Node.Parent != Node) part.Node.Destroy();
        }
        _cloneParts.Clear();
        _clearParts.Clear();
        _parts.Clear();
        mOnePart = mSecondPart = mThreePart = mFourPart = _currentPart = null;
        (_skillCfgNode, mRole, mSkillSOB) = (null, null, null);
    }

    private void SetClock(ref float anchor, float value)
    {
        if (Combat.Fight is not { } fight) return;
        anchor = fight.elapsedTime;
        mTimeScale = anchor > 0 ? value / anchor : 1;
    }
}
