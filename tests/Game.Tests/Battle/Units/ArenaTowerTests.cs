namespace Lantern.Game.Tests;

public class ArenaTowerTests : GameTest
{
    private const int TowerId = 77;

    private static ArenaTowerBuiding Build(bool own)
    {
        var node = Content.Make("Building_1@01")!;
        RoleProbe.Instance.setTeam1Code(own ? 0 : 5);
        var tower = node.Find("tower")!.Get<ArenaTowerBuiding>()!;
        var role = node.Add<Role>();
        role.mRoleVo = new RoleVo { id = TowerId, isTower = true };
        tower.buildingEntity = new BuildingEntity("", TowerId) { mRole = role };
        return tower;
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void OnlyTheOwnTowerAsksForAttacksAndOnlyUntilTheResult(bool own)
    {
        Build(own);
        Play(30);
        var asked = Sent(ActorsEvents.CS_ROLE_NORMAL_ACT).Count;
        Assert.InRange(asked, own ? 2 : 0, own ? 3 : 0);
        DispatchMethod.dispatchEvent(BattleUiEvents.SC_DoneReward);
        Play(30);
        Assert.Equal(asked, Sent(ActorsEvents.CS_ROLE_NORMAL_ACT).Count);
    }

    [Fact]
    public void AConfirmedShellChargesFliesAndBursts()
    {
        var tower = Build(own: false);
        DispatchMethod.dispatchEvent($"{TowerId}_{tower.mShellExplosion.mSkillID}");
        foreach (var (seconds, effect) in new[] { (5.9f, tower.mTaDingXuli), (0.5f, tower.mTaDingPaoDan), (1f, tower.mTaDingPaoDanZhaKai) })
        {
            Play(seconds);
            Assert.Equal([effect], tower.Node.Children.Skip(1).Where(child => child.Shown));
        }
    }
}
