using Lantern.Robots;

namespace Lantern.Server.Tests;

public class FriendsTests : ServerTest
{
    [Fact]
    public async Task TwoPeopleNeedConsentAndGiveOnceADayEvenIfTheyPartAndMakeUp()
    {
        var (ann, bo) = (await EnterGrown(10), await EnterGrown(10));
        var stamina = Stamina(bo);
        await Ask(bo, "CS_AgreeFriend", (int)ann.roleID);
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        await Ask(ann, "CS_DonatePhy", 0);
        await Ask(bo, "CS_ReceivePhy", 0);
        Assert.Equal(stamina, Stamina(bo));

        for (var round = 0; round < 2; round++)
        {
            await Ask(bo, "CS_AgreeFriend", 0);
            await Ask(ann, "CS_DonatePhy", (int)bo.roleID);
            await Ask(bo, "CS_ReceivePhy", 0);
            Assert.Equal(stamina + 2, Stamina(bo));
            await Ask(bo, "CS_DelFriend", (int)ann.roleID);
            Assert.False(Peek(ann, player => player.State<FriendsState>().Ties[(int)bo.roleID].IsFriend));
            await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        }

        await Ask(bo, "CS_RefuseFriend", 0);
        await Ask(bo, "CS_AddRemoveBlack", (int)ann.roleID, 1, "");
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        Assert.Empty(Peek(bo, player => player.State<FriendsState>().Applicants));
    }

    private int Stamina(ServerRobot robot) => Peek(robot, player => player.Bag.Count(Currency.Stamina));
}
