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
        var shownAt = AppConfig.Instance.mElements.FromWorld(burst!.Node.WorldPosition);
        Assert.InRange(Math.Abs(shownAt.Y - burst.mTarget!.figthPos.Y), 0, 20);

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
    public void ARiderChargesOnARoadAndStrikesAtOnceElsewhere()
    {
        const int Kick = 200501;
        Enter(Waves, playerLevel: 20);
        var rider = Fight.mys.First(own => own.mEntity is SoldierEntity);
        rider._loadServerSkill(Kick);
        rider._LoadSkill(Kick, false, false);
        Until(() => Fight.enemys.Exists(foe => foe.foeControl!.IsInPlay), seconds: 20);
        Play(3);
        var (place, life) = (rider.X, FoesLife());
        rider.mCommondType = MySkillBase.AttackCommand;
        rider.mSkills[Kick].playEnter();
        Until(() => rider.X > place + 60, seconds: 2);
        Assert.True(rider.mSkillRunEffect!.mEffect!.Shown);
        Until(() => rider.mCurrentMotion == RoleMotionType.attack, seconds: 1.5f);
        Until(() => FoesLife() < life, seconds: 3);
        Until(() => rider.mRoleState.IsAtRest() && Math.Abs(rider.X - place) < 1, seconds: 4);

        static float FoesLife() => Fight.enemys.Sum(foe => foe.foeControl!.foeData!.attribute_FoeData.foeAttribute.Hp);
    }

    [Theory, InlineData(301124, 1), InlineData(301134, 2)]
    public void TheWishVolleyStrikesTwoFromItsFourthRankOn(int card, int struck)
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        var soldier = Fight.mys.First(own => own.mEntity is SoldierEntity);
        soldier._loadServerSkill(card);
        soldier._LoadSkill(card, false, false);
        var skill = soldier.mSkills[card];
        skill.mEnemys = skill.getTargetsByEnemy();
        soldier.foeControl!.playAOEskill(skill, (source, name) =>
        {
            var copy = source.clone(source, name);
            if (copy != null) Fight.addAOESkill(source, copy);
            return copy;
        });
        Play(2);
        Assert.Equal(struck, Fight.enemys.Count(foe => foe.foeControl!.foeData!.attribute_FoeData.GetLifePercent() < 1));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATreeRunsItsCasterUpAndAVolumeStrikes()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        var soldier = Fight.mys.First(own => own.mEntity is SoldierEntity);
        var skill = Teach(soldier, "SkillType:1 AttackDamage:999", """
            <Tree name="attack" startWhenEnabled="false">
              <all><MyRoleSkillSkillRunAction moveDistance="120" skillRunTime="1.5"/><MyRoleSkillIdleAction/></all>
            </Tree>
            <node bind="mOnePart"><MySkillPart mLiveTimes="0.5"/><EffectMoveToTarget/><Box size="40 40 40"/><Body/></node>
            """);
        var place = soldier.X;

        skill.playEnter();
        Until(() => soldier.X > place + 90, seconds: 2);
        Until(() => soldier.mRoleState.IsAtRest() && Math.Abs(soldier.X - place) < 1, seconds: 3);

        var target = skill.getTargetsByEnemy()![0];
        skill.playEnterWithEnemyID(target.Vo.id, 1);
        Play(0.7f);
        Assert.True(target.isDead());
    }

    [Fact]
    public void ATreeMarksWhomThePlayerHasHit()
    {
        NewRoleInTheWorld();
        OpenLevel(1003);
        EnterLevel(1003);
        var skill = Teach(Fight.mys.First(own => own.mEntity is SoldierEntity), "SkillType:9 AttackIsAddBuff:1 AttackBuffList:1|1", """
            <Tree name="PassiveSkill" startWhenEnabled="false">
              <repeat><all>
                <MyPlayerSkillCanAttack roleState="HasAttack" isChangeSkillTarget="true"/>
                <MyRoleSkillPlaySkillAction/>
              </all></repeat>
            </Tree>
            """);
        skill.startBehaviorTree(MySkillBase.PassiveTree);
        var last = Fight.enemys.Last(foe => !Scene.isInvalidEntity(foe.mEntity));
        RoleDamege.getInstance.PVEDamageCompute(Fight.mys.First(own => own.IsPlayerUnit).foeControl, last.foeControl, null);
        Play(0.1f);
        Assert.Equal([last], Fight.enemys.Where(foe => foe.hasBuff(1)));
    }

    /// <summary>A foe sent by the server, and one brought on by a road.</summary>
    [Theory, InlineData(1002), InlineData(2001)]
    public void ATreeThatFollowsThePlayersBlowsLeavesTheFallenAlone(int level)
    {
        NewRoleInTheWorld();
        OpenLevel(level);
        EnterLevel(level);
        Until(() => Fight.enemys.Count > 1);
        var skill = Teach(Fight.mys.First(own => own.mEntity is SoldierEntity), "SkillType:9", """
            <Tree name="PassiveSkill" startWhenEnabled="false">
              <repeat><all><MyPlayerSkillCanAttack roleState="CriSkill"/><MySkillWait waitTime="9"/></all></repeat>
            </Tree>
            """);
        skill.startBehaviorTree(MySkillBase.PassiveTree);
        var (fallen, standing) = (Fight.enemys[0], Fight.enemys.Last(foe => !Scene.isInvalidEntity(foe.mEntity)));
        fallen.foeControl!.foeData!.attribute_FoeData.ChangeLife(-1e6f);
        Assert.Equal([false, true], new[] { fallen, standing }.Select(IsAnswered));

        bool IsAnswered(Role foe)
        {
            Fight.mys.First(own => own.IsPlayerUnit).Node.Send("OnChangeState", new List<object> { RoleState.CriSkill, skill, foe });
            Play(0.1f);
            return skill.isResting;
        }
    }

    [Fact]
    public void ATreeMarksTheSkillUnitsOfAMarkedMasterThatIsHit()
    {
        NewRoleInTheWorld();
        OpenLevel(1008);
        EnterLevel(1008);
        var leader = Fight.mys.First(own => own.IsPlayerUnit);
        Teach(leader, "SkillType:9 TargetLockedMode:5 DamageAreaMode:9 AttackIsAddBuff:1 AttackBuffList:1|1", """
            <Tree name="PassiveSkill" startWhenEnabled="false">
              <repeat><all>
                <MyRoleSkillEnemy2CanAttack roleState="Attacked" isEnemy="true" isBuffFindTarget="true"
                                            isChangeBuffTarget="true" buffID="2"/>
                <MyRoleSkillPlaySkillAction/>
              </all></repeat>
            </Tree>
            """).startBehaviorTree(MySkillBase.PassiveTree);
        var master = Fight.enemys.MaxBy(foe => foe.mEntity!.getClientHP())!.foeControl!;
        master.AddBuffer(SkillStage.Buff(2, 73, "0", "Type:10"), null, null, null);
        RoleDamege.getInstance.PVEDamageCompute(leader.foeControl, master, null);
        Play(0.1f);
        var marked = Fight.enemys.FindAll(foe => foe.hasBuff(1));
        Assert.NotEmpty(marked);
        Assert.Equal(Fight.enemys.Where(foe => Scene.isMonsterSkillEntity(foe.mEntity)), marked);
    }

    [Fact]
    public void BuffsReachTheMusicAndTheCard()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        SkillStage.ReplaceRows();
        var leader = Fight.mys.First(own => own.IsPlayerUnit);
        Until(() => leader.playSkillID > 0);
        var casts = leader.playSkillID;
        leader.foeControl!.AddBuffer(SkillStage.Buff(2, 85, "", "Type:9"), null, leader, null);
        Play(0.2f);
        Assert.Equal(casts + 1, leader.playSkillID);

        leader.foeControl.AddBuffer(SkillStage.Buff(3, 57, "1.5", "Type:10"), null, leader, null);
        var music = RoleBaseAI.MusicTime;
        Play(2);
        Assert.Equal(3, RoleBaseAI.MusicTime - music, 0.1f);
        Play(1.1f);
        Assert.Equal(1, leader.musicPlayTimeScale, 0.001f);
    }

    /// <summary>Gives the actor a skill of the test's own; buff 1 is there for it to mark with.</summary>
    private static MySkillBase Teach(Role actor, string columns, string body)
    {
        SkillStage.ReplaceRows();
        SkillStage.Buff(1, 73, "0", "Type:9");
        var form = SkillStage.Form(10, body);
        SkillStage.Row("skill", 10, $"SkillPrefab:{form}@01 TargetLockedMode:1 TargetNum:1 DamageAreaMode:1 {columns}");
        actor._loadServerSkill(10);
        actor._LoadSkill(10, false, false);
        return actor.mSkills[10];
    }
}
