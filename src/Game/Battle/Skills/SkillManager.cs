namespace Lantern.Game.Battle.Skills;

/// <summary>Asks the script which skill a command plays, and speaks with the server about hits and buffs.</summary>
public class SkillManager : Component
{
    private static SkillManager? _instance;

    /// <summary>The judgement of the command that the army is carrying out.</summary>
    public int mCommondGroupResult;

    /// <summary>What an attack flag means: 1 attack, 5 break-defence.</summary>
    public int mCommondType;

    public static SkillManager getInstance => _instance ??= new SkillManager();

    private static bool IsOneButtonLayout => PianoInputVo.OneButton && PianoInputVo.keyCount < PianoInputVo.DrumTaps;

    protected override void OnMade()
    {
        _instance = this;
        DispatchMethod.registerEvent(SkillsEvents.SC_SkillSieve_Result, playSkillSieveCB);
        DispatchMethod.registerEvent(SkillsEvents.SC_Buff_Update, buffUpdate);
    }

    /// <summary>The script chooses the skill for the unit's command; <paramref name="skillID"/> plays no part.</summary>
    public void playSkillSieve(Entity entity, int skillID)
    {
        if (entity is not PlayerEntity) ChooseForCommand(entity, entity.getDBID());
        else Choose(entity, " bigSkill", ScriptSystem.GetInstance().Call("requestBigSkill", entity.getBigSkill(), entity.getSkills()));
    }

    /// <summary>Plays the attack or break-defence of the unit that has this row, in fever its stronger form.</summary>
    public static void ChooseForCommand(Entity entity, int tableId)
    {
        if (entity.mRole is not { } role) return;
        var command = role.mCommondType is MySkillBase.AttackCommand or MySkillBase.BreakCommand ? role.mCommondType : -1;
        var fever = role.IsOwnSide ? GameData.pianoController is { isFever: true } : GameData.isRobotFever;
        var answer = ScriptSystem.GetInstance().Call("requestChoseSkill", entity.m_unitID, entity.getLevel(), fever, tableId, command);
        Choose(entity, $"{command}", answer);
    }

    private static void Choose(Entity entity, string asked, object?[]? answer)
    {
        if (answer is [{ } chosen, ..]) Announce(entity.m_unitID, Convert.ToInt32(chosen));
        else MyDebug.Log($"entity.getDBID()={entity.getDBID()} entity.getEntityID()={entity.m_unitID} skillType={asked}");
    }

    public void playSkillSieveCB(object? payload)
    {
        if (payload is IList<object> and [var uid, var skillID, _, ..]) Announce(Convert.ToInt64(uid), Convert.ToInt32(skillID));
    }

    private static void Announce(long uid, int skillID)
    {
        var query = SkillSystem.getInstance.getSkillSOBByID(uid, skillID);
        if (query == null || query.getQueryState() == SKILLQUERYSTATE.QUERYED) return;
        query.setQueryState(SKILLQUERYSTATE.QUERYED);
        DispatchMethod.dispatchEvent(SkillSystem.KeyOf(uid, skillID));
    }

    public void AnswerCanPlaySkillEvent(Entity entity, SkillSOB skillSOB, bool canPlay, bool canPlayAttackBuff, bool canPlayRestoreBuff) =>
        DispatchMethod.dispatchEvent(SkillsEvents.SC_SkillSieve_Result,
            new List<object> { entity.m_unitID, skillSOB._skillCfgNode?.Id ?? 0, canPlay, canPlayAttackBuff, canPlayRestoreBuff });

    public void PlaySkill(SkillSOB? skillSOB) => skillSOB?.play();

    /// <summary>Reports a hit, if this client speaks for the unit that dealt it.</summary>
    public void skillAttackOne(long sourceUid, int skillId, List<long> RoleID, int mCommondGroupResult, int CommondType)
    {
        if (EntityManager.getInstance().getEntityByRumTimeID(sourceUid) is not { } source) return;
        if (!source.isMyRole && !source.isRobot && source.mRole?.IsOwnSide != true) return;
        List<object> values = [sourceUid, skillId, IdText(RoleID), mCommondGroupResult, CommondType, source.isRobot, IsOneButtonLayout];
        if (source is PlayerEntity && source.mRole?.IsOwnSide == true) values.Add(GameData.pianoController?.mDaZhaoInputNum ?? 0);
        Combat.Request(SkillsEvents.CS_SkillAttackOne, values);
    }

    /// <summary>Reports the receivers of a skill's buffs.</summary>
    public void skillCollision(long sourceUid, int skillId, List<long> RoleID, int CommondGroupResult, int CommondType,
        bool isChangePosBuff, bool isHit, bool isTrigger) =>
        Combat.Request(SkillsEvents.CS_Skill_Collision,
            sourceUid, skillId, IdText(RoleID), CommondGroupResult, CommondType, IsOneButtonLayout, isChangePosBuff, isHit, isTrigger);

    public void skillEffectResult(long sourceUid, int skillId, long targetUid) =>
        Combat.Request(SkillsEvents.CS_Skill_Effect_Result, sourceUid, skillId, targetUid);

    private static string IdText(List<long> ids) => string.Concat(ids.Select(id => $"{id},"));

    /// <summary>Two levels of tables hold one table per unit: its id, then pairs of buff id and change code.</summary>
    public void buffUpdate(object? payload)
    {
        if (payload is not (IList<object> and [string text, ..])) return;
        foreach (var update in CSerialize.TablesIn(CSerialize.Decode(text)).SelectMany(CSerialize.TablesIn))
        {
            var numbers = update.Values.Select(value => long.TryParse(value as string, out var number) ? number : 0).ToList();
            if (numbers is not [not 0 and var uid, .. var changes]) continue;
            var role = EntityManager.getInstance().getEntityByRumTimeID(uid)?.mRole;
            if (!role.Alive()) continue;
            BuffFactory.getInstance.mBuffUpdate(role,
                [.. changes.Chunk(2).Where(pair => pair.Length == 2).Select(pair => new BuffUpdateNode((int)pair[0], (int)pair[1]))]);
        }
    }
}
