namespace Lantern.Game.Tests;

/// <summary>Order, targets, engagement and places within the sides.</summary>
public class SideTests : ActorTest
{
    [Fact]
    public void OrderingSortsTheSharedListAndNeverLeavesThePlayerInFront()
    {
        Leader.Node.Position = new Vector3(1000, 41, 0);
        Assert.Same(Probe.mTeam1, Probe.mGetTeamsByOrder(0, false, -1));
        Assert.Equal([.. Soldiers, Leader], Probe.mTeam1);
        Assert.Equal([Foe], Probe.mGetEnemys(Leader));
        Assert.Empty(Probe.mGetTeams(7));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(3, 0, 2)]
    [InlineData(4, 1, 0)]
    [InlineData(4, 2, 1)]
    [InlineData(4, 3, 2)]
    public void LockModesPassOverThePlayer(int mode, int flag, int expected)
    {
        Leader.Vo.currentHp = 1;
        (Soldiers[1].Vo.currentHp, Soldiers[2].Vo.currentHp, Soldiers[2].defend) = (10, 10, 9);
        Assert.Equal([Soldiers[expected]], Probe.mGetEnemysByPostionAndDistance(Foe, mode, 0, flag));
    }

    [Theory]
    [InlineData(FightType.PVE, 1340, true)]
    [InlineData(FightType.PVE, 1341, false)]
    [InlineData(FightType.PVP, 1100, true)]
    [InlineData(FightType.PVP, 1101, false)]
    public void TheArmysLengthCountsTowardEngagementInLevelsOnly(FightType kind, float gap, bool isEngaged)
    {
        GameData.fightType = kind;
        Foe.Node.Position = Leader.Node.Position + Vector3.UnitX * gap;
        Assert.Equal(isEngaged, Probe.checkAlterState());
        Play(0.1f);
        Assert.Equal(isEngaged ? RoleMotionType.alterIdle : RoleMotionType.idle, Soldiers[0].mCurrentMotion);
    }

    [Fact]
    public void AWantedSoldierIsReportedFirstAndTheFormerFrontLast()
    {
        GameData.CurrentScene = FightType.PVP;
        Probe.wantFirstRole = Soldiers[1];
        Probe.changePos(Leader, out var first, true, false, true, 1);

        Assert.Same(Soldiers[1], first);
        Assert.Equal(["480,41,0", "900,41,0", "780,41,0"], Soldiers.Select(role => role.Vo.pvpPos));
        Assert.Equal([(102L, false), (103L, false), (101L, true)],
            Sent(ActorsEvents.CS_EntityChangeInitPos).Select(request => ((long)request.Values[^3], (bool)request.Values[^1])));
        Assert.Null(Probe.wantFirstRole);
    }

    [Theory, InlineData(0, 2, "900 480 780"), InlineData(2, 2, "780 900 480"), InlineData(0, 1, "900 780 480")]
    public void WhoeverIsFrozenKeepsItsPlace(int frozen, int wanted, string places)
    {
        Soldiers[frozen].setRoleState(RoleState.frozen);
        Probe.wantFirstRole = Soldiers[wanted];
        Probe.changePos(Leader, out _, true, false, true, 1);
        Assert.Equal(places, string.Join(' ', Soldiers.Select(soldier => soldier.Vo.posVec.X)));
    }

    [Theory, InlineData(0, 1, 2), InlineData(1, 0, 2)]
    public void WhoeverStepsForwardStandsAndTheFallenKeepTheirPlaces(int fallen, int front, int next)
    {
        Soldiers[fallen].playMotion(RoleMotionType.death, 1);
        Assert.Same(Soldiers[front], Probe.team1FirstRole);
        var places = Soldiers.Select(role => role.Vo.pos).ToList();
        Probe.changePos(Leader, out var first, true, false, true, 1);
        Assert.Same(Soldiers[next], first);
        Assert.Equal((places[fallen], places[front]), (Soldiers[fallen].Vo.pos, Soldiers[next].Vo.pos));
    }

    [Fact]
    public void WhoFallsWhileHeIsHeldStillHandsOverToTheNext()
    {
        Soldiers[0].setRoleState(RoleState.frozen);
        Probe.changePos(Soldiers[0], out var first, isChange: false, isDead: true, needChangePosBuff: true, firstIndex: 1);
        Assert.Same(Soldiers[1], first);
    }

    [Fact]
    public void TheFallOfAFoeLeavesThePlayersWishAlone()
    {
        Probe.wantFirstRole = Soldiers[1];
        Probe.changePos(Foe, out _, isChange: false, isDead: true, needChangePosBuff: true, firstIndex: 1);
        Assert.Same(Soldiers[1], Probe.wantFirstRole);
    }
}
