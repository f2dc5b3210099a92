/*
 * Exercises friendship, stamina gifts, blocking and duel invitations from the client's side. Each
 * test lets fresh robots enter, sends requests by message name, and judges the outcome by the
 * reply or by server state read through Peek. Send does not wait for an answer, so a Drain follows
 * to collect what has arrived and to clear it before the next step. Waiting times are played by
 * moving Clock.Now.
 */
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

public class FriendsTests : ServerTest
{
    [Fact]
    public async Task TwoPeopleNeedConsentAndGiveOnceADayEvenIfTheyPartAndMakeUp()
    {
        var (ann, bo) = (await EnterGrown(22), await EnterGrown(22));
        var stamina = Stamina(bo);
        // Bo agrees before ann has asked, which must not count as consent: the gift below leaves
        // his stamina where it was.
        await Ask(bo, "CS_AgreeFriend", (int)ann.roleID);
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        await Ask(ann, "CS_DonatePhy", 0);
        await Ask(bo, "CS_ReceivePhy", 0);
        Assert.Equal(stamina, Stamina(bo));

        // The expected value is the start plus 2 in both rounds, not plus 2 for each: 100 becomes
        // 102 and stays 102 after they part, make up and give again.
        for (var round = 0; round < 2; round++)
        {
            await Ask(bo, "CS_AgreeFriend", 0);
            await Ask(ann, "CS_DonatePhy", (int)bo.roleID);
            await Ask(bo, "CS_ReceivePhy", 0);
            Assert.Equal(stamina + 2, Stamina(bo));
            await Ask(bo, "CS_DelFriend", (int)ann.roleID);
            Assert.False(Peek(ann, player => player.State<FriendsState>().Ties[(int)bo.roleID].IsFriend));
            // Leaves a request open for the next round, and after the last one for the block
            // below.
            await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        }

        await Ask(bo, "CS_AddRemoveBlack", (int)ann.roleID, 1, "");
        await Ask(bo, "CS_AgreeFriend", 0);
        Assert.False(Peek(ann, player => player.State<FriendsState>().Ties[(int)bo.roleID].IsFriend));
        // Clears what may be left of the earlier request, so an empty list afterwards means that
        // the new one was not let in.
        await Ask(bo, "CS_RefuseFriend", 0);
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        Assert.Empty(Peek(bo, player => player.State<FriendsState>().Applicants));
    }

    [Fact]
    public async Task WhoAsksABeginnerHearsFromWhichLevelOnHeCanAnswer()
    {
        var (ann, bo, cy) = (await EnterGrown(22), await EnterGrown(2), await EnterGrown(22));
        // Field 2 is the level the other still has to reach: 18 for bo at level 2, 0 for cy, who
        // is past it at 22.
        Assert.Equal(18, (await ann.Ask("CS_ApplyFriend", "SC_ApplyFriendRet", (int)bo.roleID)).Int(2));
        Assert.Equal(0, (await ann.Ask("CS_ApplyFriend", "SC_ApplyFriendRet", (int)cy.roleID)).Int(2));
    }

    [Theory, InlineData("{0}"), InlineData("UID：{0}"), InlineData(" UID: {0} "), InlineData("uid:{0}")]
    public async Task APlayerIsFoundByHisNumberAsTheSettingsCopyIt(string text)
    {
        var (ann, bo) = (await EnterGrown(22), await EnterGrown(22));
        var found = await ann.Ask("CS_CheckFriend", "SC_CheckFriendRet", string.Format(text, bo.roleID));
        Assert.Contains($"{bo.roleID}", found.Text(1));
        Assert.Contains($"battle={Peek(bo, player => player.Own.Int("ROLE_FIGHT"))}", found.Text(1));
    }

    [Fact]
    public async Task WhoIsRefusedOrBlockedDoesNotAskForADuelAgainAndTwoWhoAskAtOnceBegin()
    {
        const string invite = "CS_InvitePK", invited = "SC_InvitePKRet", answered = "SC_WhetherAcceptPKRet";
        var (ann, bo) = (await EnterGrown(22), await EnterGrown(22));
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        await Ask(bo, "CS_AgreeFriend", 0);

        await ann.Ask(invite, invited, (int)bo.roleID);
        await Ask(bo, "CS_WhetherAcceptPK", (int)ann.roleID, 0);
        await Drain(ann);
        Assert.Equal((0, FriendError.NotNow), Code(await ann.Ask(invite, invited, (int)bo.roleID)));
        // Puts the refusal 31 seconds back, so that the block alone explains the next two errors.
        // They come in both directions, though only bo has blocked.
        Clock.Now += TimeSpan.FromSeconds(31);
        await Ask(bo, "CS_AddRemoveBlack", (int)ann.roleID, 1, "");
        Assert.Equal((0, FriendError.Blocked), Code(await ann.Ask(invite, invited, (int)bo.roleID)));
        Assert.Equal((0, FriendError.Blocked), Code(await bo.Ask(invite, invited, (int)ann.roleID)));

        await Ask(bo, "CS_AddRemoveBlack", (int)ann.roleID, 0, "");
        await ann.Ask(invite, invited, (int)bo.roleID);
        // Nobody sends an acceptance here: bo's own invitation meets ann's open one, and both must
        // hear 1.
        await bo.Send(invite, (int)ann.roleID);
        foreach (var robot in new[] { bo, ann }) Assert.Equal(1, (await Drain(robot)).Last(heard => heard.Name == answered).Int(0));

        static (int, FriendError) Code(Heard reply) => (reply.Int(0), (FriendError)reply.Int(1));
    }

    [Fact]
    public async Task SilenceIsNoRefusalAndNobodyKnocksWithoutEnd()
    {
        const int elsewhere = 4;
        var (ann, bo) = (await EnterGrown(22), await EnterGrown(22));
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        await Ask(bo, "CS_AgreeFriend", 0);
        // The second pass is invited at once with success, which a refusal would have prevented.
        for (var silence = 0; silence < 2; silence++)
        {
            Assert.Equal(1, (await ann.Ask("CS_InvitePK", "SC_InvitePKRet", (int)bo.roleID)).Int(0));
            await ann.Send("CS_InvitePK", (int)bo.roleID);          // a double click
            // The verdict must fall between 21 and 23 seconds after the invitation, and the second
            // click must bring neither a reply nor a second verdict.
            Clock.Now += TimeSpan.FromSeconds(21);
            await Beat(ann);
            Assert.DoesNotContain(await Drain(ann), heard => heard.Name is "SC_InvitePKRet" or "SC_WhetherAcceptPKRet");
            Clock.Now += TimeSpan.FromSeconds(2);
            await Beat(ann);
            Assert.Equal(elsewhere, Assert.Single(await Drain(ann), heard => heard.Name == "SC_WhetherAcceptPKRet").Int(0));
        }
        await Drain(bo);
        for (var again = 0; again < 50; again++)
        {
            await ann.Send("CS_InvitePK", (int)bo.roleID);
            await ann.Send("CS_QuitPK", 0);
        }
        // Ann's line is drained first so that her hundred requests are dealt with before bo's
        // invitations are counted.
        await Drain(ann);
        Assert.InRange((await Drain(bo)).Count(heard => heard.Name == "SC_InvitePKRet"), 1, 5);

        Clock.Now += TimeSpan.FromMinutes(2);
        await ann.Ask("CS_InvitePK", "SC_InvitePKRet", (int)bo.roleID);
        await bo.Ask("CS_EnterCopy", "SC_EntityLoadFinish", 1001, 1);
        Assert.Equal(elsewhere, (await ann.Line.Until("SC_WhetherAcceptPKRet"))[^1].Int(0));
        Assert.Equal(FriendError.Fighting, (FriendError)(await ann.Ask("CS_InvitePK", "SC_InvitePKRet", (int)bo.roleID)).Int(1));

        static Task Beat(ServerRobot robot) => robot.Line.Send(Frames.Heartbeat().Written);
    }

    [Fact]
    public async Task WhoLogsInAgainDuringTheLineUpHasLeftTheDuel()
    {
        const string answered = "SC_WhetherAcceptPKRet";
        var (ann, bo) = (await EnterGrown(22), await EnterGrown(22));
        await Ask(ann, "CS_ApplyFriend", (int)bo.roleID);
        await Ask(bo, "CS_AgreeFriend", 0);
        await ann.Ask("CS_InvitePK", "SC_InvitePKRet", (int)bo.roleID);
        var duel = (await bo.Ask("CS_WhetherAcceptPK", answered, (int)ann.roleID, 1)).Int(1);
        await bo.Ask("CS_ReadyState", "SC_ReadyStateRet", duel, 1);
        using var again = new ServerRobot(Events, bo);
        await again.StartPressue(Server.Port);
        // Cleared after bo's new log-in, so the one quit message has to follow ann's ready, which
        // would otherwise complete the pair.
        await Drain(ann);
        await ann.Send("CS_ReadyState", duel, 1);
        var left = Assert.Single(await Drain(ann), heard => heard.Name == "SC_QuitPKRet");
        Assert.Equal((1, bo.roleID), (left.Int(0), left.Int(1)));
    }

    private int Stamina(ServerRobot robot) => Peek(robot, player => player.Bag.Count(Currency.Stamina));
}
