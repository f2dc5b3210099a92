/*
 * Tests the comments that players leave under levels: who may write, how often, what becomes of
 * threads in an older save, and how links are shown. Write sends one comment and returns the
 * server's result, 1 when written and 0 when refused, so results can simply be added up.
 */
using Lantern.Robots;

namespace Lantern.Server.Tests;

public class CommentTests : ServerTest
{
    private const int First = 1001, Far = 5005, Written = 1;

    [Fact]
    public async Task PlayersWriteUnderWhatTheyHaveReachedAndNotWithoutEnd()
    {
        var robot = await Enter();
        Assert.Equal((Written, 0), (await Write(robot, First), await Write(robot, Far)));
        var traveller = await EnterGrown(30, wonThrough: 4008);
        var written = 0;
        // Eight levels with three tries each make 24, of which 20 are written while the clock
        // stands still. Thirty seconds later there is room for another.
        for (var level = First; level <= First + 7; level++)
            for (var again = 0; again < 3; again++) written += await Write(traveller, level);
        Assert.Equal(20, written);
        Clock.Now += TimeSpan.FromSeconds(30);
        Assert.Equal(Written, await Write(traveller, First + 7));
    }

    [Fact]
    public async Task ThreadsOfAnOlderSaveAreAllThere()
    {
        var robot = await Enter();
        Server.Act(robot.roleID, player => player.Realm.Shared<CommentsState>().Threads = new()
        {
            [First] = new() { LastIndex = 7, Comments = [new() { Index = 7, Author = robot.roleID, Text = "I was first" }] },
            [First + 1] = new() { LastIndex = 1, Comments = [new() { Index = 1, Author = robot.roleID, Text = "so was I" }] },
        });
        // The first level is read again at the end, since reading must move its thread out of the
        // old dictionary without losing it. That dictionary is empty afterwards.
        foreach (var (level, text) in new[] { (First, "I was first"), (First + 1, "so was I"), (First, "I was first") })
            Assert.Contains(text, (await robot.Ask("CS_GetOpinionInfo", "SC_GetOpinionInfoRet", level)).Text(0));
        Assert.Empty(Peek(robot, player => player.Realm.Shared<CommentsState>().Threads));
    }

    /// <summary>
    /// Clients play any address that ends like a film, but only films on this server have been checked by its owner. Others get a "#".
    /// </summary>
    [Theory]
    [InlineData("http://elsewhere/page?a=1", "http://elsewhere/page?a=1")]
    [InlineData("http://elsewhere/x.film", "http://elsewhere/x.film#")]
    [InlineData("https://elsewhere/?path=x.fi\u0001lm", "https://elsewhere/?path=x.film#")]
    [InlineData("/elsewhere/x.film", "url")]
    public async Task ALinkToAnotherPlaceNeverPassesForAFilm(string link, string shown)
    {
        var robot = await Enter();
        // The control character inside the ending is dropped before the ending is judged, so it
        // cannot hide a film. A link that starts with a slash is shown as the plain word url.
        Assert.Equal(Written, await Write(robot, First, link));
        Assert.Contains($"url={shown},", (await robot.Ask("CS_GetOpinionInfo", "SC_GetOpinionInfoRet", First)).Text(0));
    }

    private static async Task<int> Write(ServerRobot robot, int level, string link = "url") =>
        (await robot.Ask("CS_AddOpinion", "SC_AddOpinionRet", level, "well drummed", 0, -1, link, 0)).Int(0);
}
