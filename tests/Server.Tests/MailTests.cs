namespace Lantern.Server.Tests;

public class MailTests : ServerTest
{
    [Fact]
    public async Task GoodsThatWaitCannotBeDeletedAndExpiredOnesCannotBeTaken()
    {
        const int lunch = 2;
        var robot = await EnterGrown(2, 1001);
        Server.Act(robot.roleID, player => player.State<MailState>().Letters.Add(
            new Letter { Id = 77, Template = lunch, Goods = [new(Currency.Gold, 5)], ExpiresAt = Clock.Now.ToUnixTimeSeconds() }));
        var gold = Peek(robot, player => player.Profile.Gold);

        await Ask(robot, "CS_READ_EMAIL", "1,");
        await Ask(robot, "CS_DELETE_EMAIL", "1,");
        await Ask(robot, "ITEM_CS_PICKEMAIL", "77,");

        Assert.True(Peek(robot, player => player.State<MailState>().Letters[0] is { Id: 1, IsRead: true, IsTaken: false }));
        Assert.Equal(gold, Peek(robot, player => player.Profile.Gold));
    }
}
