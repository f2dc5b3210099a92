namespace Lantern.Game.Battle.Actors;

// The buff views on the actor, and the buffs that its skills give without a cast.
public partial class Role
{
    /// <summary>End flags of buffs.</summary>
    public const int EndsWithDeath = 2, EndsWithFormation = 5, EndsWithDodge = 6;

    private readonly List<BuffBase> _deBuffs = [], _preRemoveBuffs = [];

    public List<BuffBase> deBuffs => _deBuffs;

    /// <summary>The views whose removal the server has still to confirm.</summary>
    public List<BuffBase> preRemoveBuffs => _preRemoveBuffs;

    public void mAddBuff(BuffBase view) => _deBuffs.Add(view);

    public List<BuffBase> GetBufferList() => _deBuffs;

    public List<BuffBase> GetPreRemoveBufferList() => _preRemoveBuffs;

    public bool hasBuff(int bufferID) => ValidBuffs().Any(row => row.Id == bufferID);

    /// <summary>Whether the actor can take the buff: by the buffs it needs and forbids, level within its type and stack limit.</summary>
    public bool IsCanBufferAddBuffer(BuffBase view) => view.mBuffVo is { } row && Piles.Admits([.. ValidBuffs()], row);

    /// <param name="isAll">-1: confirmed views only; 1: views added ahead of the server only; 0: any.</param>
    public BuffBase? mGetBuff(int id, int isAll = 0) =>
        deBuffs.Find(view => view.mBuffVo?.Id == id && (isAll == 0 || isAll == (view.isPre ? 1 : -1)));

    public BuffBase? mGetPreRemoveBuff(int id) => _preRemoveBuffs.Find(view => view.mBuffVo?.Id == id);

    public void mRemovePreBuff(int id)
    {
        if (mGetBuff(id, 1) is { } view)
            deBuffs.Remove(view);
    }

    public void mRemoveBuff(int id)
    {
        if (mGetBuff(id) is not { } view)
            return;
        deBuffs.Remove(view);
        removeBuffAction(view.mBuffVo!.Action);
    }

    /// <summary>Frees the actor from the motion that an ended buff had forced on it, unless another buff still holds it.</summary>
    public void removeBuffAction(string action)
    {
        if (action == "" || ViewForcing(action) != null)
            return;
        var wasFrozen = action == BuffBase.Frozen;
        if (wasFrozen)
            Thaw();
        if (Hold is { } hold)
        {
            hold.ForceAction();
            return;
        }
        foreach (var skill in mSkills.Values)
            skill.resumeBehavior(MySkillBase.PassiveTree);
        if (mRoleBaseAI is not { } ai)
            return;
        if (wasFrozen || action == BuffBase.Dizzy)
            FaceOwnWay();
        // A stun may have ended under the ice.
        if (isPlayMotion(action) || isPlayMotion(BuffBase.Dizzy))
            playMotion(RoleMotionType.alterIdle, timeScale);
        else if (!wasFrozen)
            return;
        ai.mAlterIdle();
        resumeSkill();
        endCurrentSkill();
    }

    public void removeAllBuff(int flag)
    {
        if (deBuffs.Count == 0)
            return;
        if (foeControl?.RemoveAllBuffer(flag, null) != false)
        {
            foreach (var view in deBuffs.Where(view => view.mBuffVo?.getEndFlag(flag) == true).Reverse().ToArray())
            {
                deBuffs.Remove(view);
                removeBuffAction(view.mBuffVo!.Action);
                view.stopBuff();
            }
        }
        if (GameData.fightType != 0 && (IsOwnSide || RoleProbe.Instance.isTeam2CodeRobot()))
            ActionReport.Send(ActorsEvents.CS_Skill_RemoveAllBuff, [Vo.id, flag]);
    }

    public void _loadBuffs(int skillType)
    {
        foreach (var skill in mGetSkills(skillType).Where(skill => !skill.IsFever && !skill.isSubSkill))
        {
            skill.sendFriendAddBuffTargets(false, false, false);
            skill.sendEnemyAddBuffTargets(0, true);
        }
    }

    /// <summary>Every child level that has been won takes one friendly buff from the level's boss.</summary>
    public void _preHandleBuffs(int skillType)
    {
        if (mEntity is not MonsterEntity)
            return;
        var campaign = LevelSelectModelVo.Instance;
        var (chapter, level) = (campaign.getCurChapterId(false), mEntity.GetAttrValue("ROLE_LEVELID"));
        var isUnknown = campaign.getAliveChildrenLevelCount(chapter, level, false) < 0;
        var won = campaign.getAliveChildrenLevelCount(chapter, level, true);
        foreach (var skill in mGetSkills(skillType, Vo.skills))
        {
            var buffs = skill.skillData.friendBufferList;
            var lost = isUnknown ? buffs.Count : Math.Clamp(won, 0, buffs.Count);
            buffs.RemoveRange(buffs.Count - lost, lost);
            won -= lost;
        }
    }

    /// <summary>Stunned or frozen: the actor neither acts nor reacts.</summary>
    public bool IsHeld => Hold != null;

    /// <summary>The view that keeps the actor from acting; ice takes precedence over a stun.</summary>
    private BuffBase? Hold => ViewForcing(BuffBase.Frozen) ?? ViewForcing(BuffBase.Dizzy);

    private BuffBase? ViewForcing(string action) => deBuffs.Find(view => !view.isPre && view.mBuffVo?.Action == action);

    private void Thaw()
    {
        if (animator?.Speed == 0)
            animator.Speed = timeScale;
        if (mRoleState == RoleState.frozen)
            setRoleState(RoleState.waitIdle);
    }

    private void LoadSceneBuffs(SkillEnum.SkillType type)
    {
        _preHandleBuffs((int)type);
        _loadBuffs((int)type);
    }

    // Asking a view that has run out removes it from the list, so a copy is walked.
    private IEnumerable<BuffDBNode> ValidBuffs() => deBuffs.ToArray().Where(view => view.isValid(Level)).Select(view => view.mBuffVo!);
}
