namespace Lantern.Game.Debug;

/// <summary>Tries out one skill: the caster plays it on the target, whatever their fight says. The test mode ends with it.</summary>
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
