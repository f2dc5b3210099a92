using System.Globalization;

namespace Lantern.Game.Battle.Actors;

// Making, resetting and disposing of an actor; its death and return.
public partial class Role
{
    /// <summary>An index in <see cref="mAudioClipList"/>. Index 0 is the sound of the fall, which the motion plays.</summary>
    private const string ReturnSound = "1";

    public Walker? mCharacterController;
    public float mRayDistance = 100;
    public List<Clip> mAudioClipList = [];
    public Action? onDestoryCallback;

    private RoleVo? _roleVo;
    private float _freshTime;

    /// <summary>Giving the actor a value object resets it.</summary>
    public RoleVo? mRoleVo
    {
        get => _roleVo;
        set
        {
            _roleVo = value;
            reset();
        }
    }

    /// <summary>The value object of an actor that is known to have one, as every member of a side does.</summary>
    public RoleVo Vo => mRoleVo ?? throw new InvalidOperationException($"{Node.Name} has no value object.");

    public float attack { get => Vo.attack; set => Vo.attack = value; }

    public float defend { get => Vo.defend; set => Vo.defend = value; }

    /// <summary>The unit row of a player, hero or soldier; a monster's data stand in its unit controller.</summary>
    public MonsterDBNode? monsterDBNode =>
        mEntity is null or MonsterEntity ? null : ConfigManager.Instance.GetMonsterDBNode(mEntity.getDBID());

    /// <summary>Seconds from the actor's fall to its return.</summary>
    public float resTime => mRoleVo?.Attributes?.ResTime ?? 0;

    /// <summary>The game time of the actor's return. Writing 0 clears it, any other value starts the wait.</summary>
    public float freshTime
    {
        get => _freshTime;
        set
        {
            if (value == 0)
                _freshTime = 0;
            else if (mRoleVo?.Attributes != null)
                _freshTime = Now.Game + resTime;
        }
    }

    public void InitRole() => mCharacterController = Node.Get<Walker>();

    public void InitCharacterController()
    {
        InitRole();
        if (mCharacterController != null)
            return;
        mCharacterController = Node.Add<Walker>();
        mCharacterController.Radius = 100;
    }

    public virtual void reset()
    {
        if (PveType != RoleEnum.PVE_Role || mRoleVo == null)
            return;
        clear();
        Cancel(recoverHP);
        isLoadSkillFinish = mRoleVo.skills is null or "" or "{}" or "0";
        if (!isLoadSkillFinish)
            _skillLoading = Run(loadRoleSkill());
    }

    public void clear()
    {
        _skillLoading?.Stop();
        endCurrentSkill();
        removeAllBuff(EndsWithDeath);
        ReleaseSkills();
    }

    public override void dispose()
    {
        Trace($"dispose:{mRoleVo?.resid}/{mRoleVo?.id}");
        foreach (var buff in deBuffs.ToArray())
            buff.dispose();
        deBuffs.Clear();
        mRoleBaseAI?.dispose();
        mRoleBaseAI = null;
        releaseAudioRes();
        mEntity = null;
        clear();
        base.dispose();
        Node.Destroy();
    }

    public override void mIdle()
    {
        FaceOwnWay();
        base.mIdle();
    }

    public override void mAlterIdle()
    {
        FaceOwnWay();
        base.mAlterIdle();
    }

    public override void mDeath()
    {
        var probe = RoleProbe.Instance;
        var wasOwnFirst = this == probe.team1FirstRole;
        if (wasOwnFirst || this == probe.team2FirstRole || this == probe.team3FirstRole)
        {
            probe.changePos(this, out var first, isChange: false, isDead: true, needChangePosBuff: true, firstIndex: 1);
            if (wasOwnFirst)
                probe.changeFirstRole(first);
        }
        endCurrentSkill();
        probe.Change_Queue();
        mCharacterController?.Enabled = false;
        removeAllBuff(EndsWithDeath);
        base.mDeath();
    }

    public bool isDead() => mCurrentMotion == RoleMotionType.death || mRoleVo?.currentHp == 0;

    /// <summary>Puts a fallen actor back on its feet, with full life.</summary>
    public void relive()
    {
        mRoleVo?.currentHp = mRoleVo.maxHp;
        Node.Shown = true;
        mCharacterController?.Enabled = true;
        mRoleBaseAI?.Enabled = true;
        mCurrentMotion = RoleMotionType.none;
        ShowLife(mRoleVo?.maxHp ?? 1, mRoleVo?.maxHp ?? 1);
        if (IsOwnSide) mBlood?.Shown = isChoice || LifeBars.IsShownFor(this);
        setRoleState(RoleState.Idle);
        playMotion(RoleMotionType.idle, timeScale);
        musicPlay(ReturnSound);
        if (mEntity is { } unit) DispatchMethod.dispatchEvent(BattleUiEvents.PVE_UPDATE_HEAD_BLOOD, new BloodParam(unit.getUnitID(), 1));
        Hold?.ForceAction();
        // The buffs of its passive skills ended with its death.
        if (SceneManager.curScene is FightSceneModel) _loadBuffs((int)SkillEnum.SkillType.PassiveSkill);
    }

    /// <summary>One second's regeneration.</summary>
    public void recoverHP()
    {
        if (foeControl?.foeData?.attribute_FoeData is not { foeAttribute: { Hp: > 0, hpRegen: not 0 } attribute } data
            || attribute.Hp >= data.maxLife)
            return;
        attribute.Hp = Math.Min(attribute.Hp + attribute.hpRegen, data.maxLife);
        updateBloodSlider(attribute.Hp, data.maxLife);
        if (mEntity is { } unit)
            DispatchMethod.dispatchEvent(BattleUiEvents.PVE_UPDATE_HEAD_BLOOD, new BloodParam(unit.getUnitID(), data.GetLifePercent()));
    }

    protected override bool SoundsByItself(RoleMotionType motion) => motion == RoleMotionType.death && mAudioClipList.Count > 0;

    /// <summary>Plays one of the actor's sounds, named as "index/loop/volume".</summary>
    public void musicPlay(string text)
    {
        var pieces = text.Split('/');
        if (!int.TryParse(pieces[0], out var index) || mAudioClipList.ElementAtOrDefault(index) is not { } clip)
            return;
        var loop = bool.TryParse(pieces.ElementAtOrDefault(1), out var flag) && flag;
        var volume = float.TryParse(pieces.ElementAtOrDefault(2), CultureInfo.InvariantCulture, out var given) ? given : 1;
        KesuSound.getInstance?.PlaySound(clip, null, loop, volume, 0);
    }

    public void releaseAudioRes() => mAudioClipList.Clear();

    public void setPoint(Vector3 point) => Node.Position = point;

    public float getRoleRadius() => mRoleRadius;

    /// <summary>Nobody of another side stands directly ahead.</summary>
    public bool mCanMove() => !IsBlocked(this, IsOwnSide ? 1 : -1, 2 / Math.Abs(Node.Parent?.WorldScale.X ?? 1));

    /// <summary>The way ahead of that side's front actor is free for <see cref="mRayDistance"/>.</summary>
    public virtual bool mMoveRay(long team) =>
        RoleProbe.Instance.mGetFromRole(team) is not { } front || !IsBlocked(front, mDirection, mRayDistance);

    [Op]
    public void OnClick()
    {
        if (mEntity is MonsterEntity)
            DispatchMethod.dispatchEvent(ActorsEvents.CC_BattlePopUI, this);
    }

    protected override void OnMade()
    {
        base.OnMade();
        mRoleActionEvent?.mMusicPlay = musicPlay;
    }

    protected override void OnGone()
    {
        mBlood?.Destroy();
        mOutOfAttackTips?.Destroy();
        ReleaseSkills();
        onDestoryCallback?.Invoke();
    }

    /// <summary>Turns to the side of the foes.</summary>
    public void FaceOwnWay() => mRoleBaseAI?.scale = RoleProbe.Instance.mIsRight(this) ? -1 : 1;

    private static bool IsBlocked(Role from, int direction, float reach) => RoleProbe.Instance.mGetEnemys(from).Any(other =>
    {
        var ahead = (other.X - from.X) * direction;
        return other.mCharacterController is { Enabled: true } body && ahead > 0 && ahead - body.Radius <= reach;
    });
}
