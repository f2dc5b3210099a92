/*
 * Tests which letters a mailbox keeps and which goods it still hands out. Letters are put straight
 * into MailState, then requests or Mail.Send act on them and the state is read back.
 */
namespace Lantern.Server.Tests;

public class MailTests : ServerTest
{
    [Fact]
    public async Task GoodsThatWaitCannotBeDeletedAndExpiredOnesCannotBeTaken()
    {
        const int lunch = 2;
        var robot = await EnterGrown(2, 1001);
        // A letter that expires at this very second already counts as expired. Letter 1 came with
        // the robot's progress, and its goods still wait.
        Server.Act(robot.roleID, player => player.State<MailState>().Letters.Add(
            new Letter { Id = 77, Template = lunch, Goods = [new(Currency.Gold, 5)], ExpiresAt = Clock.Now.ToUnixTimeSeconds() }));
        var gold = Peek(robot, player => player.Profile.Gold);

        await Ask(robot, "CS_READ_EMAIL", "1,");
        await Ask(robot, "CS_DELETE_EMAIL", "1,");
        await Ask(robot, "ITEM_CS_PICKEMAIL", "77,");

        Assert.True(Peek(robot, player => player.State<MailState>().Letters[0] is { Id: 1, IsRead: true, IsTaken: false }));
        Assert.Equal(gold, Peek(robot, player => player.Profile.Gold));
    }

    [Fact]
    public async Task AFullBoxLetsGoOfLettersButNeverOfGoods()
    {
        const int bare = 8, lunch = 2;
        var robot = await EnterGrown(2, 1001);
        // The numbers run from 1000 to 15999, so the 15 multiples of 1000 carry goods and the
        // others are bare. None expires, so only the box's limit of 100 can remove them.
        Server.Act(robot.roleID, player => player.State<MailState>().Letters.AddRange(Enumerable.Range(1000, 15_000).Select(id =>
            new Letter { Id = id, Template = id % 1000 == 0 ? lunch : bare, Goods = id % 1000 == 0 ? [new(Currency.Gold, 5)] : [],
                ExpiresAt = long.MaxValue })));
        await robot.StartPressue(Server.Port);
        for (var more = 0; more < 3; more++) Server.Act(robot.roleID, player => Server.Feature<Mail>().Send(player.Id, bare));
        var (count, withGoods) =
            Peek(robot,
                player => (player.State<MailState>().Letters.Count,
                    player.State<MailState>().Letters.Count(letter => letter.Id % 1000 == 0)));
        Assert.Equal((100, 15), (count, withGoods));
    }
}
