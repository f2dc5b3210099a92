/*
 * Holds a battle unit's state and takes its orders. The life checks derive from foeState alone and
 * the position from role, while the action methods have empty bodies and change none of it. Skill
 * lookups return null, so callers must check before use.
 */
namespace Lantern.Game.Battle.Units;

public partial class FoeControl : Component
{
    /// <summary>The level node's mysteryParams entry at mysteryRandomIndex.</summary>
    public string? MysteryParameter => null;
    /// <summary>
    /// May return null when no clone can be made, so whoever invokes it must check the result
    /// before playing the skill.
    /// </summary>
    public delegate MySkillBase? CloneSkillDelegate(MySkillBase skill, string cloneName);

    public FoeData? foeData;
    public Role? role;
    /// <summary>
    /// Starts as Enemy although the enum's zero value is None, so a unit for the player's side must
    /// be set explicitly.
    /// </summary>
    public PVERoleType pveRoleType = PVERoleType.Enemy;
    public PVEChangeRoleType pveChangeRoleType;
    /// <summary>
    /// Starts as Alive, the enum's zero value, so a new unit passes isAliveControl before anything
    /// sets its state.
    /// </summary>
    public PVERoleState foeState;
    public int mDirection = -1;
    public bool canAttackAll, isDizzy, isFrozen, isPaused, isLaunchAttack;
    public float freshTime, resTime;
    public SkillData? currentSkill;
    public RoleActionEvent? mRoleActionEvent;
    public Action? backToTeleportPos;

    /// <summary>
    /// Falls back to the zero vector while role is null, which a caller cannot tell from a real
    /// position at the origin.
    /// </summary>
    public Vector3 figthPos => role?.figthPos ?? default;
    public bool isDead() => foeState == PVERoleState.Death;
    /// <summary>
    /// Exact opposite of isDead: both Alive and Action count as living. A new state added to
    /// PVERoleState would count as living too.
    /// </summary>
    public bool isAliveControl() => foeState != PVERoleState.Death;
    public void copyAttris() { }
    public void defendDamage(int skillID) { }
    public int AlertRadius => 0;
    public bool Alert(Node target) => false;
    public void checkBubble() { }
    public void pause() { }
    public void resume(bool flag) { }
    public void stopMove() { }
    public void resumeMove() { }
    public void breakSkill(bool noAction) { }
    public void launchAttack(Vector3 force) { }
    public void Attack(int skillID, bool isInAttackRange, bool attackBehind) { }
    public void PlayActionWithAnimationState(RoleMotionType motion) { }
    public void SkillAddBufferToFriend(MySkillBase skill, FoeControl own, bool isHit, bool isCrit) { }
    public void playAOEskill(MySkillBase skill, CloneSkillDelegate? clone) { }
    public MySkillBase? mGetSkillById(int id) => null;
    public MySkillBase? getMySkillBase(int skillID) => null;
    /// <summary>
    /// Gives -1 whatever motions are passed, not 0, so a caller adding it to a delay would shorten
    /// that delay by one.
    /// </summary>
    public float getAnimatorTime(params RoleMotionType[] motionTypes) => -1;
}
