namespace Lantern.Game.Debug;

/// <summary>Tries out one skill on a target, whatever the state of the fight. The test mode ends with this component.</summary>
public class TestSkill : Component
{
    public MySkillBase? mSkill;
    public Role? mRole, mTarget;

    protected override void OnFirst()
    {
        mSkill ??= mRole?.getMySkillBase(-1);
        if (mSkill == null || mRole == null || mTarget == null) return;
        (mSkill.mRole, mSkill.mTest, GameData.test) = (mRole, mTarget, true);
        mSkill.testPlay();
    }

    protected override void OnGone()
    {
        GameData.test = false;
        mSkill?.mTest = null;
    }
}
