/*
 * Tests who hears a chat line, which lines are refused and how fast they may come. Robots send
 * CS_SendChatMsg with a channel number: 1 reaches everybody, 3 the one player named by id. The
 * sender's answer and the delivered line share one message name, so LinesOf drains a robot and
 * picks out the texts. Pauses between lines are made by moving Clock.
 */
using Lantern.Robots;

namespace Lantern.Server.Tests;

public class ChatTests : ServerTest
{
    private const string Request = "CS_SendChatMsg", Push = "SC_SendChatMsgRet";

    [Fact]
    public async Task ALineReachesOnlyThoseItIsMeantFor()
    {
        var (ann, bob, eve) = (await Enter(), await Enter(), await Enter());
        await ann.Ask(Request, Push, 1, "to all");
        await ann.Ask(Request, Push, 3, "to Bob", bob.roleID);

        Assert.Equal(["to all", "to Bob"], await LinesOf(bob));
        Assert.Equal(["to all"], await LinesOf(eve));
        Assert.StartsWith($"{{true,{ann.roleID},", (await bob.Ask("CS_GetPrivateList", "SC_GetPrivateListRet")).Text(0));
    }

    [Fact]
    public async Task WhoIsBlockedIsNotHeardByThatPlayer()
    {
        var (ann, bob, eve) = (await Enter(), await Enter(), await Enter());
        // Eve blocks nobody and so shows that the line did go out. The minute added after each
        // round keeps the next line from being refused as too soon.
        foreach (var (blocks, heard) in new[] { (0, true), (1, false), (0, true) })
        {
            await Ask(bob, "CS_AddRemoveBlack", (int)ann.roleID, blocks, "");
            await Drain(eve);
            await ann.Ask(Request, Push, 1, "hello");
            Assert.Equal((heard, true), ((await LinesOf(bob)).Any(), (await LinesOf(eve)).Any()));
            Clock.Now += TimeSpan.FromMinutes(1);
        }
    }

    [Fact]
    public async Task WhatMayNotBeSaidIsRefusedWithItsCode()
    {
        var ann = await Enter();
        await ann.Ask(Request, Push, 1, "first");
        (object[] Line, int Code)[] refused =
            [([1, "too soon"], -1), ([1, "a|b"], -2), ([3, "me", ann.roleID], -3), ([3, "nobody", 77], -3), ([2, "guild"], -7)];
        // The clock stands still, so the first of these is refused for its haste. The line a|b
        // comes just as early but gets -2, so its text counts before the pause does.
        foreach (var (line, code) in refused) Assert.Equal(code, (await ann.Ask(Request, Push, line)).Int(1));
        Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(1, (await ann.Ask(Request, Push, 1, "again")).Int(0));
    }

    [Fact]
    public async Task NobodyIsFloodedWithPrivateLines()
    {
        var (ann, bob) = (await Enter(), await Enter());
        for (var line = 0; line < 50; line++) await ann.Send(Request, 3, $"{line}", bob.roleID);
        await Drain(ann);
        // Ten lines pass at once and three more after three seconds, which fits an allowance of
        // ten that regains one a second.
        Assert.Equal(10, (await LinesOf(bob)).Count());
        Clock.Now += TimeSpan.FromSeconds(3);
        for (var line = 0; line < 50; line++) await ann.Send(Request, 3, $"{line}", bob.roleID);
        await Drain(ann);
        Assert.Equal(3, (await LinesOf(bob)).Count());
    }

    [Fact]
    public async Task ATalkWithTheCompanionPaysLittleAndOnceADay()
    {
        var ann = await EnterGrown(12, wonThrough: 2008);
        // The number sent does not set the pay: int.MaxValue brings 200, and a second talk on the
        // same day brings nothing.
        Assert.Contains("gold=200,", (await ann.Ask("CS_DialogueOver", "SC_DialogueOver_Ret", int.MaxValue)).Text(0));
        Assert.Contains("gold=0,", (await ann.Ask("CS_DialogueOver", "SC_DialogueOver_Ret", 9)).Text(0));
    }

    private static async Task<IEnumerable<string>> LinesOf(ServerRobot robot) =>
        (await Drain(robot)).Where(heard => heard.Name == Push).Select(heard => heard.Text(2).TrimEnd('\0'));
}
