namespace Lantern.Game.Tests;

/// <summary>Casts on the real stage, where the units and the interface have spaces of their own.</summary>
public class SkillsInLevelTests : WalkInLevelTest
{
    [Fact]
    public void AWalkingFoesHitIsShownOnItsTarget()
    {
        Enter(Waves);
        MySkillPart? burst = null;
        Until(() => (burst = OnStage<MySkillPart>().Find(IsAFoesBurst)) != null, seconds: 60);
        Assert.InRange(Vector3.Distance(burst!.Node.WorldPosition, burst.mTarget!.Node.WorldPosition), 0, burst.mTarget.Height);

        static bool IsAFoesBurst(MySkillPart part) => part is { mID: 4, targetControl.pveRoleType: PVERoleType.Role };
    }

    [Fact]
    public void ABreakIsStruckInRedAndATapLeavesTheArmyItsSize()
    {
        NewRoleInTheWorld();
        OpenLevel(1004);
        EnterLevel(1004);
        var soldier = Fight.mys.First(own => own.mEntity is SoldierEntity);
        var size = soldier.Node.Scale;
        Drum(Pad.Break);
        Until(() => soldier.mCurrentMotion == RoleMotionType.skill2, seconds: 2);
        Play(0.1f);
        Assert.Equal((RoleState.PoFang, true), (soldier.mRoleState, soldier.mBNeedRecoverColor));
        Until(() => soldier.mRoleState.IsAtRest() && !soldier.mBNeedRecoverColor, seconds: 1.5f);

        ScreenElements.getInstance!.mButton1 = true;
        Play(0.05f);
        Assert.True(soldier.Node.Scale.Y < size.Y);
        Play(0.2f);
        Assert.Equal(size, soldier.Node.Scale);
    }

    [Fact]
    public void ATreeRunsItsCasterUpAndAVolumeStrikes()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        SkillStage.ReplaceRows();
        var form = SkillStage.Form(10, """
            <Tree name="attack" startWhenEnabled="false">
              <all><MyRoleSkillSkillRunAction moveDistance="120" skillRunTime="1.5"/><MyRoleSkillIdleAction/></all>
            </Tree>
            <node bind="mOnePart"><MySkillPart mLiveTimes="0.5"/><EffectMoveToTarget/><Box size="40 40 40"/><Body/></node>
            """);
        SkillStage.Row("skill", 10, $"SkillPrefab:{form}@01 SkillType:1 AttackDamage:999 TargetLockedMode:1 TargetNum:1");
        var soldier = Fight.mys.First(own => own.mEntity is SoldierEntity);
        soldier._loadServerSkill(10);
        soldier._LoadSkill(10, false, false);
        var (skill, place) = (soldier.mSkills[10], soldier.X);

        skill.playEnter();
        Until(() => soldier.X > place + 90, seconds: 2);
        Until(() => soldier.mRoleState.IsAtRest() && Math.Abs(soldier.X - place) < 1, seconds: 3);

        var target = skill.getTargetsByEnemy()![0];
        skill.playEnterWithEnemyID(target.Vo.id, 1);
        Play(0.7f);
        Assert.True(target.isDead());
    }
}
