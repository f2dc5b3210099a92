/*
 * Gathers the battle screen's nodes, cameras, light and input flags, reachable through a static
 * instance that is set when the component is made.
 */
namespace Lantern.Game.Pending;

public partial class ScreenElements : Component
{
    /// <summary>
    /// Null until OnMade has run, so code that may run earlier must check it.
    /// </summary>
    public static ScreenElements? getInstance { get; private set; }
    /// <summary>
    /// The component made last wins: a second one replaces the first here, and later reads see only
    /// the new one's nodes and flags.
    /// </summary>
    protected override void OnMade() => getInstance = this;
    public Node? mElements, mEffectSpace, mMyTowerBlood, mEnenmyBlood;
    public Camera? mCamera2d, mCameraMove;
    public Light? m_light;
    public bool mMoveEvent, mAttackEvent, mFanJi, mDazhaoEvent, mButton1, mButton2, mWrongBtn, mHappyRun, mAlterIdle;
    public bool mDodgeEvent, mJumpEvent, mShakeEvent, mVictory;
    public void addGroup(RoleBaseAI ai) { }
    public List<Role> hasOurRolesInScreen(Role role, bool isInAttackRange) => [];
    public List<Role> hasEnemyRolesInScreen(Role role, bool isInAttackRange) => [];
}
