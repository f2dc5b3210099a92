namespace Lantern.Game.Legacy.Drum;

public enum BossSkillTypes { BossSkillAdvance, Lightning, Default, Max_null }

/// <summary>One of a boss's great blows. Times are seconds from its start.</summary>
public class BossSkill
{
    public BossSkillTypes bossSkillType = BossSkillTypes.Default;

    /// <summary>The motion, and the volume that hits.</summary>
    public string attackName = "Skill_0", attackCollider = "Blow_0";

    public float colliderCheckTime, colliderShowTime;

    /// <summary>When particles or lightning begin, and how long they last.</summary>
    public float emitTime, showEmitTime;

    /// <summary>-1 for a blow that does not shake the stage.</summary>
    public float showShakeTime = -1;

    /// <summary>At the start, and with the effect.</summary>
    public List<string> playerSound = ["", ""];
}
