/*
 * Stores the settings by which the static helpers bind skills and choose roles, and the lists that
 * they fill.
 */
namespace Lantern.Game.Battle.Skills;

/// <summary>A task in a skill's tree, with the settings by which it finds skills and roles.</summary>
public abstract class SkillTask : TreeTask, IOtherSkillInitCommon
{
    /// <summary>
    /// Zero already counts as an id to look up; a negative value lets SkillType or the tree's own
    /// skill decide.
    /// </summary>
    public int SkillID { get; set; } = -1;
    public SkillEnum.SkillType SkillType { get; set; }
    public bool ReChooseTarget { get; set; }
    public bool IsActiveSkill { get; set; }
    public bool IsImmediate { get; set; }
    public bool IsChangeGetTargetsByEnemys { get; set; }
    public bool FlushUpdateSkillEnemy { get; set; }
    public bool IsOneDisable { get => OnceOnly; set => OnceOnly = value; }

    public int OtherSkillID { get; set; } = -1;
    public bool OtherReChooseTarget { get; set; } = true;
    public bool IsOtherActiveSkill { get; set; }
    public bool IsOtherBuffFindTarget { get; set; }
    public bool UseShareVariable { get; set; }

    public bool IsEnemy { get; set; }
    public bool IsBuffFindTarget { get; set; }
    public int BuffID { get; set; } = -1;

    public List<MySkillBase> mySkills { get; } = [];
    public List<MySkillBase> otherSkills { get; } = [];
    /// <summary>
    /// FindReceivers fills this only while it is empty, so HasBuff asks the same receivers again
    /// until the list is cleared.
    /// </summary>
    public List<Role> buffTargets { get; } = [];
}
