/*
 * Sends requests as a grown robot and reads the outcome from the reply's retCode, 0 for done and 1
 * for refused, while Peek and Server.Act reach the same role directly.
 */
namespace Lantern.Server.Tests;

public class SoulTests : ServerTest
{
    private const int Ahu = 3023, MoonSword = 7001, Shard = 500003;

    /// <summary>
    /// At level 5 a sum of 4 passes and 5 does not. The rest fail despite small sums: 9 - 5 = 4
    /// hides a negative, 2147483647 * 2 + 2 wraps to 0 in 32 bits, and the last row names two
    /// entries instead of five.
    /// </summary>
    [Theory]
    [InlineData("1,4|2,0|3,0|4,0|5,0", 0)]
    [InlineData("1,4|2,1|3,0|4,0|5,0", 1)]
    [InlineData("1,9|2,-5|3,0|4,0|5,0", 1)]
    [InlineData("1,2147483647|2,2147483647|3,2|4,0|5,0", 1)]
    [InlineData("1,1|2,1", 1)]
    public async Task NoMorePointsAreGivenThanWereEarned(string allocation, int code)
    {
        var robot = await EnterGrown(level: 5);
        Assert.Equal($"{{retCode={code}}}", (await robot.Ask("CS_SAVE_ASSIGN", "SC_SAVE_ASSIGN", allocation)).Text(0));
    }

    [Fact]
    public async Task APartnerFightsOnlyFromAnOpenLink()
    {
        var robot = await EnterGrown(5, 1003, (Ahu, 1));
        var ahu = Peek(robot, player => player.Bag.Goods.Single(goods => goods.ItemId == Ahu).Uuid);
        // Nothing but the links differs between rounds: the partner is accepted from link 1, not
        // from link 2 or without a link.
        foreach (var (links, code) in new[] { ("1,0|2,0", 1), ($"1,0|2,{ahu}", 1), ($"1,{ahu}|2,0", 0) })
        {
            var text = $"{links}|3,0|4,0|5,0;1,1,{ahu}|2,2,player|3,1,0|4,1,0|5,1,0;1,1,0|2,1,0|3,1,0|4,1,0|5,1,0";
            Assert.StartsWith($"{{retCode={code}", (await robot.Ask("CS_SYNC_DATA", "SC_SYNC_DATA", LineUp.Source, text)).Text(0));
        }
    }

    [Fact]
    public async Task ASoulIsCastOnceAndOnlyWhenTheFeatureIsOpen()
    {
        var robot = await EnterGrown(20, 1003, (Shard, 130));
        Assert.StartsWith("{retCode=1", await Cast());
        Server.Act(robot.roleID, player => player.Grow(21));
        Assert.StartsWith("{retCode=0", await Cast());
        Assert.StartsWith("{retCode=1", await Cast());
        // The one cast that succeeded cost 30 of 130 shards. With 100 left, the third was not
        // refused for want of shards.
        Assert.Equal(100, Peek(robot, player => player.Bag.Count(Shard)));

        async Task<string> Cast() => (await robot.Ask("CS_SOUL_WEAPON_MAKE", "SC_SOUL_WEAPON_MAKE", MoonSword)).Text(0);
    }
}
