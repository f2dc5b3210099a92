namespace Lantern.Game.Tests;

/// <summary>Drum commands, from the army's tree to everybody being ready again.</summary>
public class CommandTests : ActorTest
{
    private const float Bar = 2;

    [Fact]
    public void TheArmysTreeMarchesEverybodyOnceAndTheyComeToRestInFormation()
    {
        Foe.Node.Position += Vector3.UnitX * 400;
        Leader.Vo.ai = "TeamAI";
        var tree = new GroupNode(Leader.mRoleBaseAI!);
        var actions = Heard(ActorsEvents.C_MYROLEDOACTION);
        tree.mExecute();
        Assert.Empty(actions);

        Flags.mMoveEvent = true;
        tree.mExecute();
        Assert.All(Army, role => Assert.Equal(RoleMotionType.move, role.mCurrentMotion));
        Play(3.5f);

        Assert.Equal([RoleState.Move], actions);
        Assert.InRange(Leader.X, 1020, 1028);
        Assert.Equal([300, 180, -120], Soldiers.Select(role => MathF.Round(role.X - Leader.X)));
        AssertReady();
        Assert.Empty(Errors);
    }

    [Fact]
    public void AChangeOfPlacesSendsTheFrontSoldierToTheBack()
    {
        ArmyFace().doChangePos();
        Assert.All(Soldiers, role => Assert.Equal(RoleMotionType.jump, role.mCurrentMotion));
        Play(Bar);

        Assert.Equal([600, 480, 900, 780], Army.Select(role => MathF.Round(role.X)));
        Assert.Same(Soldiers[1], Probe.team1FirstRole);
        Assert.Empty(Sent(ActorsEvents.CS_EntityChangeInitPos));
        AssertReady();
    }

    [Fact]
    public void InALevelADodgeEndsWhereItBegan()
    {
        foreach (var role in Army)
        {
            role.FollowFever(true);
            role.mRoleBaseAI!.mDodge();
        }
        Play(0.7f);
        Assert.All(Army, role => Assert.True(role.X < role.Vo.posVec.X - 250 && role.mDirection == -1 && role.Node.Scale.X < 0));
        Play(Bar - 0.7f);

        Assert.All(Army, role =>
            Assert.Equal((role.Vo.posVec.X, Role.GroundY, 1), (MathF.Round(role.X), role.Node.Position.Y, role.mDirection)));
        AssertReady();
    }

    /// <summary>Cards strike on their own time, so a blow can fall into any part of a dodge.</summary>
    [Theory]
    [InlineData(0, -1, RoleMotionType.dodge)]
    [InlineData(1.1f, 1, RoleMotionType.dodge)]
    [InlineData(2.4f, 1, RoleMotionType.alterIdle)]
    public void ABlowDuringADodgeIsDealtToTheFoesAndThenTheRunGoesOn(float begins, int way, RoleMotionType motion)
    {
        var soldier = Soldiers[0];
        soldier.Vo.dodgeTime = 3;
        soldier.mRoleBaseAI!.mDodge();
        Play(begins);
        soldier.Lunge = 200;
        soldier.FaceOwnWay();
        soldier.mAttack();
        Assert.Equal(soldier.X + 200, soldier.animator!.Node.WorldPosition.X, 1f);
        Play(0.3f);
        Assert.Equal((1, RoleMotionType.attack), (soldier.mDirection, soldier.mCurrentMotion));
        Play(0.3f);
        Assert.Equal((way, motion), (soldier.mDirection, soldier.mCurrentMotion));
    }

    [Fact]
    public void AStrikeThatCutsADodgeShortLeavesTheLeaderInItsPlace()
    {
        Leader.mRoleBaseAI!.mDodge();
        Play(1.2f);
        Leader.setRoleState(RoleState.PoFang);
        Play(2);
        Assert.Equal((600, 1), (Leader.X, Leader.mRoleBaseAI.scale));
        AssertReady();
    }

    [Fact]
    public void AJumpHangsAtItsHeightAndLandsEvenWhenStunned()
    {
        var ai = (RoleAI)Soldiers[0].mRoleBaseAI!;
        ai.mJump();
        Play(0.75f);
        Assert.Equal(Role.GroundY + 350, ai.Node.Position.Y, 1f);
        ai.mDizzy();
        Play(Bar);
        Assert.Equal(Role.GroundY, ai.Node.Position.Y);
    }

    [Fact]
    public void ASoldierClosesInStrikesAndWalksBack()
    {
        var soldier = Soldiers[0];
        soldier.mRoleBaseAI!.mAttack();
        Play(1.2f);
        Assert.Equal(RoleMotionType.attack, soldier.mCurrentMotion);
        Assert.InRange(soldier.X, 1090, 1110);
        Play(4);
        Assert.Equal((900, true), (soldier.X, soldier.mRoleState.IsAtRest()));
    }

    [Fact]
    public void AFrozenSoldierKeepsItsPlaceInAChange()
    {
        Soldiers[1].setRoleState(RoleState.frozen);
        ArmyFace().doChangePos();
        Play(3);
        Assert.Equal([480, 780, 900], Soldiers.Select(soldier => soldier.X));
        Assert.Equal(RoleState.frozen, Soldiers[1].mRoleState);
    }

    [Fact]
    public void AStunnedSoldierWhoseIceMeltsAwayFromItsPlaceWalksBack()
    {
        var soldier = Soldiers[0];
        soldier.mEntity!.setPoint3D(soldier.Node.Position - 200 * Vector3.UnitX);
        soldier.mDizzy();
        soldier.setRoleState(RoleState.frozen);
        soldier.removeBuffAction(BuffBase.Frozen);
        Play(3);
        Assert.Equal((900, true), (soldier.X, soldier.IsResting));
    }

    [Fact]
    public void NothingIsCommandedWhileOnlyThePlayerIsReady()
    {
        var actions = Heard(ActorsEvents.C_MYROLEDOACTION);
        foreach (var soldier in Soldiers)
            soldier.setRoleState(RoleState.Attack);
        ArmyFace().doMove();
        Assert.Empty(actions);
        Assert.Equal(RoleState.Idle, Leader.mRoleState);
    }

    [Fact]
    public void TapsInQuickSuccessionLeaveTheArmyAtItsSize()
    {
        var face = ArmyFace();
        face.doButton1();
        Play(0.07f);
        face.doButton2();
        Assert.All(Army, role => Assert.Equal(0.8f, role.Node.Scale.Y));
        Play(0.2f);
        Assert.All(Army, role => Assert.Equal(Vector3.One, role.Node.Scale));
    }

    [Theory]
    [InlineData(FightType.PVE, false, RoleState.Fanji, 1, 0)]
    [InlineData(FightType.PVP, true, RoleState.Fanji, 1, 1)]
    [InlineData(FightType.PVP, true, RoleState.Jump, 1, 0)]
    [InlineData(FightType.PVP, false, RoleState.Jump, 0, 1)]
    public void ActionsAreReportedByTheKindOfFight(FightType kind, bool isRobot, RoleState action, int raised, int sent)
    {
        GameData.fightType = kind;
        Foe.Vo.isPlayer = true;
        Foe.mEntity!.m_unitID |= isRobot ? 1L << 31 : 0;
        Probe.mUpdateTeam(Foe);
        var local = Heard(ActorsEvents.CC_ROLE_NORMAL_ACT);

        Soldiers[0].mRoleBaseAI!.mPlayAction((int)action, true);
        Assert.Equal((raised, sent), (local.Count, Sent(ActorsEvents.CS_ROLE_NORMAL_ACT).Count));
    }

    [Fact]
    public void AnUnknownMethodCostsATreeOnlyTheRestOfItsList()
    {
        new GroupNode(Soldiers[0].mRoleBaseAI!, """
            <tree ai="RoleAIFace">
              <groupConditions><hasMoveEvent value="False"/></groupConditions>
              <parallelActions><doWrongBtn/><doFly/><doVictory/></parallelActions>
              <childNodes><node><parallelActions><doJump/></parallelActions></node></childNodes>
            </tree>
            """).mExecute();
        Assert.Equal(RoleState.Jump, Soldiers[0].mRoleState);
    }

    private void AssertReady()
    {
        Assert.True(Probe.isReady(out var ready, -1, true));
        Assert.Equal(Army.Length, ready.Count);
        Assert.All(Army, role => Assert.True(role.IsResting));
    }
}
