namespace Lantern.Game.Tests;

/// <summary>One actor: motions, states, life and flight.</summary>
public class RoleTests : ActorTest
{
    [Fact]
    public void AMotionPlayedWithoutAStateEndsInIdleAndCanBePlayedAgain()
    {
        foreach (var role in new[] { Leader, Soldiers[0], Foe, Foe })
        {
            var blows = 0;
            role.mRoleActionEvent!.mAttackEvent = _ => blows++;
            role.mAttack();
            Play(0.3f);
            Assert.Equal((1, RoleMotionType.attack), (blows, role.mCurrentMotion));
            Play(0.3f);
            Assert.True(role.IsResting);
        }
    }

    [Fact]
    public void StunAndVictoryHoldAgainstOtherMotions()
    {
        var role = Soldiers[0];
        role.mDizzy();
        role.mAttack();
        Assert.Equal(RoleMotionType.dizzy, role.mCurrentMotion);
        role.removeBuffAction("dizzy");
        Assert.True(role.IsResting);

        role.mRoleBaseAI!.mVictory();
        role.setRoleState(RoleState.Idle);
        role.mIdle();
        Assert.Equal((RoleState.Victory, RoleMotionType.victory), (role.mRoleState, role.mCurrentMotion));
    }

    [Fact]
    public void WhoeverWinsInTheMidstOfADodgeTurnsRound()
    {
        var ai = Soldiers[0].mRoleBaseAI!;
        ai.mDodge();
        Assert.Equal(-1, ai.scale);
        ai.mVictory();
        Play(2);
        Assert.Equal(1, ai.scale);
    }

    [Fact]
    public void WhoeverWinsWhileChangingPlacesCheersAtHome()
    {
        Probe.changePos(Leader, out _, isChange: true, isDead: false, needChangePosBuff: false, firstIndex: 1);
        foreach (var role in Army) role.mRoleBaseAI!.mVictory();
        Play(3);
        Assert.All(Army, role => Assert.Equal((RoleState.Victory, role.Vo.posVec.X), (role.mRoleState, role.X)));
    }

    [Fact]
    public void ACommandCountsForFourSeconds()
    {
        Foe.setRoleState(RoleState.Attack);
        Foe.setRoleState(RoleState.Dodge, isChangeState: false);
        Assert.Equal(RoleState.Attack, Foe.getCmdState());
        Play(4.1f);
        Assert.Equal((RoleState.Idle, RoleState.Attack), (Foe.getCmdState(), Foe.getCmdState(cancel: true)));
    }

    [Fact]
    public void AFallenUnitHidesAndComesBackReady()
    {
        var role = Soldiers[0];
        var deaths = Heard(StageEvents.SCREEN_ROLE_DIE);
        role.mUpdateHp = -5;
        role.mRoleBaseAI!.mDeath();
        Play(1.2f);
        Assert.Equal([role.Vo], deaths);
        Assert.False(role.Node.Shown);

        role.relive();
        Play(0.1f);
        Assert.True(Probe.isReady(role, true) && !role.isDead());
        Assert.True(role.IsResting && role.animator!.Loops);
    }

    [Fact]
    public void TheFlashOutlastsTheLastHitAndTheBarNeverShowsZeroForTheLiving()
    {
        Foe.mBlood = Content.Make("UI_BossBlood@01");
        Foe.updateBloodSlider(500, 1000);
        Play(0.15f);
        Foe.updateBloodSlider(3, 1000);
        Play(0.15f);
        Assert.NotEqual(Color.Clear, Foe.animator!.Look.Flash);
        Assert.Equal(("3/1000", "1%"), (Foe.mBossBloodNumber!.Text, Foe.mBossBloodPercent!.Text));

        Foe.updateBloodSlider(900, 1000);
        Play(0.1f);
        Assert.Equal(Color.Clear, Foe.animator.Look.Flash);

        var red = 0;
        for (var life = 800; life > 700; life--)
        {
            Foe.updateBloodSlider(life, 1000);
            Play(0.05f);
            if (Foe.animator.Look.Flash != Color.Clear) red++;
        }
        Assert.InRange(red, 30, 60);
    }

    [Theory]
    [InlineData(9000)]
    [InlineData(100)]
    public void AUnitWithMassIsThrownAndLandsOnTheGroundLine(float floorLength)
    {
        var floor = new Node("Floor").Add<Box>();
        (floor.Solid, floor.Size, floor.Centre) = (true, new Vector3(floorLength, 82, 2000), Vector3.Zero);
        Foe.launchAttack(new Vector3(200, 800, 0));
        Assert.False(Foe.isLaunchAttack);

        Foe.mass = 0.02f;
        Foe.launchAttack(new Vector3(200, 800, 0));
        Play(0.5f);
        Assert.True(Foe.Node.Position.Y > 150 && Foe.mRoleState == RoleState.launchAttack);
        Play(3);
        Assert.Equal((RoleState.Idle, Role.GroundY), (Foe.mRoleState, Foe.Node.Position.Y));
        Assert.InRange(Foe.X, 1250, 1500);
    }

    [Fact]
    public void TheActorsClockDoesNotJumpWhenItIsSlowed()
    {
        var before = Foe.getNowTime();
        Foe.attackTimeScale = 0.5f;
        Play(1);
        Assert.Equal(0.5f, Foe.getNowTime() - before, 0.02f);
    }

    [Theory]
    [InlineData(8, 2, 1, "", "", false)]
    [InlineData(8, 3, 1, "", "", true)]
    [InlineData(7, 3, 1, "", "", false)]
    [InlineData(7, 3, 2, "", "", true)]
    [InlineData(8, 4, 1, "5,7", "0", true)]
    [InlineData(8, 4, 1, "5", "", false)]
    [InlineData(8, 4, 1, "", "7", false)]
    public void ABuffIsAdmittedByLevelStackAndCompany(int id, int level, int stack, string needs, string forbids, bool isAdmitted)
    {
        Foe.mAddBuff(new BuffBase(Foe, new BuffDBNode { Id = 7, Level = 3 }));
        var row = new BuffDBNode { Id = id, Level = level, pileqty = stack, hasBuffId = needs, noBuffId = forbids };
        Assert.Equal(isAdmitted, Foe.IsCanBufferAddBuffer(new BuffBase(Foe, row)));
    }
}
