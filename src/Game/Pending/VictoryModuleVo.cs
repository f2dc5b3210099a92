/*
 * Takes reports of hits, deaths, buffs and skills for judging a victory. The check methods have
 * empty bodies, so the counters and times change only when a caller writes them.
 */
namespace Lantern.Game.Pending;

public partial class VictoryModuleVo
{
    /// <summary>
    /// Makes a new object at each read: after Instance.m_003 = 5, reading Instance.m_003 gives 0.
    /// To use several fields together, keep one reference.
    /// </summary>
    public static VictoryModuleVo Instance => new();
    public float m_time006, m_time021, m_BattleStartTime, m_time003;
    public int m_003;
    public void Cheak001(Role role, PlayTipsInfo hit) { }
    public void Cheak013(Role role, PlayTipsInfo hit) { }
    public void Cheak014(Role role, PlayTipsInfo hit) { }
    public void Cheak022(Role role, PlayTipsInfo hit) { }
    public void Cheak025(Role role, PlayTipsInfo hit) { }
    public void Cheak029(Role role, PlayTipsInfo hit) { }
    public void Cheak042Add(Role role, PlayTipsInfo hit) { }
    public int m_007;
    public float m_time007;
    public void Cheak041() { }
    /// <summary>
    /// Stores no flag, so the order and number of calls make no difference.
    /// </summary>
    public void AddVictoryFinishFlag(VictoryType Type) { }
    public void Cheak005() { }
    public void Death(Role role) { }
    public void Cheak030_031() { }
    public void Change_Queue() { }
    public void Cheak007(Role role, BuffDBNode row) { }
    public void Cheak009_012(SkillDBNode row) { }
    public void Cheak037_038(BuffDBNode row) { }
}
