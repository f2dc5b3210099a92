/*
 * Plays a guild through its life against the test server: founding, rights, offers, applications,
 * donations, weekly seasons and teams. Each test starts from TwoInAGuild, which leaves a level 64
 * master of "Owls" and a pupil without diamonds. Answer sends a request, works out the name of its
 * reply and turns the code into a GuildError, or null when it was granted. What the replies don't
 * tell is read from the server with Peek, and states that are hard to reach by play are set with
 * Act.
 */
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

public class GuildTests : ServerTest
{
    [Fact]
    public async Task AnApprenticeHasNoRightsAndInheritsTheGuild()
    {
        // Having no diamonds matters to the pupil's cases: post 11 costs 300, so his wish for it
        // is refused with TooFewGems.
        var (master, pupil, id) = await TwoInAGuild();
        (string Request, object[] Values, GuildError? Error)[] refused =
        [
            ("CS_Request_ModifyNotice", ["mine"], GuildError.NoRight), ("CS_Request_Upgrade", [], GuildError.NoRight),
            ("CS_Request_ModifyGuildName", ["Mine"], GuildError.NoRight),
            ("CS_Request_Kickedout", [master.roleID, 5, 11111], GuildError.NoRight),
            ("CS_Request_Invite", [900005, 2, 11], GuildError.NoRight),
            ("CS_Request_PromotionDemoted", [1], GuildError.PostTaken), ("CS_Request_PromotionDemoted", [5, 11], GuildError.TooFewGems),
            ("CS_Request_InviteToGuild", [id, 1, 0, 2, 11], GuildError.NoOffer),
            ("CS_Requset_CreateGuild", ["Another"], GuildError.HasGuild), ("CS_Request_Sacrifice", [3], GuildError.CannotPay),
        ];
        // All of these run on the same pupil in turn, so each refusal must also leave him as he
        // was for the next. The request name stands on both sides of the comparison only so that a
        // failure shows which one it was.
        foreach (var (request, values, error) in refused)
            Assert.Equal((request, error), (request, await Answer(pupil, request, values)));

        await Answer(master, "CS_Request_Exit");
        Assert.Equal(pupil.roleID, Peek(pupil, player => GuildOf(player)!.Master.Id));
    }

    [Fact]
    public async Task AGuildNeverLosesItsMaster()
    {
        var (master, pupil, id) = await TwoInAGuild();
        Server.Act(pupil.roleID, player => player.Bag.Add(Currency.Diamonds, 1000));
        Assert.Null(await Answer(master, "CS_Request_Invite", pupil.roleID, 2, 11));
        await Answer(master, "CS_Request_Exit");
        // The offer was made while the pupil was a plain member. Taken up now, it would move the
        // new master from post 1 to 11 and leave the guild without a head.
        Assert.Equal(GuildError.NoOffer, await Answer(pupil, "CS_Request_InviteToGuild", id, 1, 0, 2, 11));
        Assert.Equal(1, Peek(pupil, player => GuildOf(player)!.Master.Post));

        // Forces exactly that broken state, then lets the former master, who has no guild now, ask
        // for the guild list. Afterwards a master must be found again.
        Server.Act(pupil.roleID, player => GuildOf(player)!.Master.Post = 11);
        await master.Ask("CS_Request_GuildList", "SC_Response_GuildList", 0);
        Assert.Equal(pupil.roleID, Peek(pupil, player => GuildOf(player)!.Master.Id));
    }

    [Fact]
    public async Task WhoPressesTwiceOrAppliesIsUnderstood()
    {
        var (master, pupil, id) = await TwoInAGuild();
        Server.Act(pupil.roleID, player => player.Bag.Add(Currency.Diamonds, 1000));
        await Answer(master, "CS_Request_Invite", pupil.roleID, 2, 11);
        // Both presses are granted but only the first is paid: 1000 less 300 leaves 700, where a
        // second charge would leave 400.
        for (var press = 0; press < 2; press++)
            Assert.Null(await Answer(pupil, "CS_Request_InviteToGuild", id, 1, 0, 2, 11));
        Assert.Equal((700, 11),
            Peek(pupil, player => (player.Bag.Count(Currency.Diamonds), GuildOf(player)!.Member((int)pupil.roleID)!.Post)));

        var stranger = await EnterGrown(64, goods: (Currency.Diamonds, 1000));
        // Names are compared without regard to case, so "owls" collides with "Owls"; the other two
        // are taken though nobody in this test founded them.
        foreach (var name in new[] { "cuckoos", "布谷班", "owls" })
            Assert.Equal(GuildError.NameTaken, await Answer(stranger, "CS_Requset_CreateGuild", name));
        await Drain(master);
        // The last value is 1 to apply and 0 to withdraw. The master must hear of both, each time
        // with the applicant's number.
        await Answer(stranger, "CS_Request_ApplyForMembership", id, 1);
        Assert.Equal(stranger.roleID, (await Drain(master)).Single(heard => heard.Name == "SC_Response_ApplyList").Int(3));
        await Answer(stranger, "CS_Request_ApplyForMembership", id, 0);
        Assert.Equal(stranger.roleID, (await Drain(master)).Single(heard => heard.Name == "SC_Response_Approval").Int(1));

        // Other members who may recruit hear of a decision, too.
        await Answer(stranger, "CS_Request_ApplyForMembership", id, 1);
        await Drain(pupil);
        Assert.Null(await Answer(master, "CS_Request_Approval", stranger.roleID, 0));
        Assert.Equal(stranger.roleID, (await Drain(pupil)).Single(heard => heard.Name == "SC_Response_Approval").Int(1));
    }

    [Fact]
    public async Task DonationsEndAtFiveADayAndTheSeasonOnMonday()
    {
        var (master, _, _) = await TwoInAGuild();
        for (var round = 1; round <= 6; round++)
            Assert.Equal(round <= 5 ? null : GuildError.DonatedEnough, await Answer(master, "CS_Request_Sacrifice", 2));
        Server.Act(master.roleID, player => GuildOf(player)!.Wins = 9);
        // Seven days cross a Monday from whatever day the clock starts, and they renew the daily
        // count as well, so the refusal of the sixth donation does not last.
        Clock.Now += TimeSpan.FromDays(7);
        Assert.Null(await Answer(master, "CS_Request_Sacrifice", 2));
        Assert.Equal((320, 0), Peek(master, player => (GuildOf(player)!.Contribution, GuildOf(player)!.Wins)));
        Assert.Contains("{name=Owls,win=9", $"{(await master.Ask("CS_Request_WarRecord", "SC_Response_WarRecord")).Values[1]}");
    }

    [Theory]
    [InlineData(-400)]
    [InlineData(7)]
    public async Task AnHourOfAFalseWeekEndsNoSeason(int days)
    {
        var (master, _, _) = await TwoInAGuild();
        Server.Act(master.roleID, player => GuildOf(player)!.Wins = 9);
        Clock.Now += TimeSpan.FromDays(7);
        // Set in the new week, after the 9 wins have become last week's record. These are the
        // numbers a wrong clock must not destroy.
        Server.Act(master.roleID, player => (GuildOf(player)!.Wins, GuildOf(player)!.Fights) = (4, 6));
        for (var evening = 0; evening < 2; evening++)
        {
            // While the clock is a week ahead or 400 days back, the guild shows 0 wins; once it is
            // right again, 4 and 6 must reappear. The second evening shows that this can be
            // repeated.
            Clock.SetForward = TimeSpan.FromDays(days);
            Assert.Equal(0, Peek(master, player => GuildOf(player)!.Wins));
            Clock.SetForward = default;
            Assert.Equal((4, 6), Peek(master, player => (GuildOf(player)!.Wins, GuildOf(player)!.Fights)));
        }
        Assert.Contains("{name=Owls,win=9", $"{(await master.Ask("CS_Request_WarRecord", "SC_Response_WarRecord")).Values[1]}");
    }

    [Theory, InlineData(0), InlineData(2)]
    public async Task LastWeeksRecordOfAnOlderSaveStays(int days)
    {
        var (master, _, _) = await TwoInAGuild();
        Server.Act(master.roleID, player => player.Realm.Shared<GuildBook>().LastSeason = [new("Owls", 9, 12)]);
        Clock.Now += TimeSpan.FromDays(days);
        // Looks twice, because a first look that moved or cleared the record would show only in
        // the second.
        for (var look = 0; look < 2; look++)
            Assert.Contains("{name=Owls,win=9", $"{(await master.Ask("CS_Request_WarRecord", "SC_Response_WarRecord")).Values[1]}");
    }

    [Fact]
    public async Task OnlyTheInvitedJoinATeamAndItEndsWhenItsCaptainLeavesTheGuild()
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Answer(master, "CS_Request_StartInvite");
        var team = Peek(master, player => GuildOf(player)!.Teams[0].Id);
        Assert.Equal(GuildError.NoOffer, await Answer(pupil, "CS_Request_IsJoinTeam", team, 2, 1));
        await Answer(master, "CS_Request_InviteInTeam", pupil.roleID, 2);
        Assert.Null(await Answer(pupil, "CS_Request_IsJoinTeam", team, 2, 1));
        Assert.Equal(GuildError.NotCaptain, await Answer(pupil, "CS_GuildWar_MatchingStart"));
        await Answer(master, "CS_Request_Exit");
        Assert.Contains(await Drain(pupil), heard => heard.Name == "SC_Response_DissolveTeam");
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task ATeamDoesNotWaitForWhoHasQuit(bool isCaptain)
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Answer(master, "CS_Request_StartInvite");
        await Answer(master, "CS_Request_InviteInTeam", pupil.roleID, 2);
        var team = Peek(master, player => GuildOf(player)!.Teams[0].Id);
        await Answer(pupil, "CS_Request_IsJoinTeam", team, 2, 1);
        var (gone, left) = isCaptain ? (master, pupil) : (pupil, master);
        await Drain(left);
        await gone.Line.Send(Frames.Farewell().Written);
        // Waits until the connection is down, so the server has taken in the farewell before the
        // one who stayed gives a sign of life.
        await gone.Line.UntilClosed();
        await left.Line.Send(Frames.Heartbeat().Written);
        Assert.Contains(await Drain(left), heard => heard.Name == (isCaptain ? "SC_Response_DissolveTeam" : "SC_Response_LeaveTeam"));
        // Seats are summed over all teams, so a dissolved team gives 0. If the pupil quits, only
        // the captain's seat remains.
        Assert.Equal(isCaptain ? 0 : 1, Peek(left, player => GuildOf(player)!.Teams.Sum(one => one.Seats.Count)));
    }

    [Fact]
    public async Task NobodyIsGreetedWithTheEndOfAnOldTeam()
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Answer(master, "CS_Request_StartInvite");
        await Answer(master, "CS_Request_InviteInTeam", pupil.roleID, 2);
        await Answer(pupil, "CS_Request_JoinTeam", Peek(master, player => GuildOf(player)!.Teams[0].Id));
        foreach (var robot in new[] { master, pupil })
        {
            await robot.Line.Send(Frames.Farewell().Written);
            await robot.Line.UntilClosed();
        }
        // They return in the opposite order, so the pupil comes back while his captain is still
        // away.
        foreach (var robot in new[] { pupil, master })
        {
            var heard = await robot.StartPressue(Server.Port);
            Assert.DoesNotContain(heard, message => message.Name is "SC_Response_LeaveTeam" or "SC_Response_DissolveTeam");
        }
    }

    [Fact]
    public async Task RobotsLeaveASeatForAWhileToThePeopleWhoWereAskedToIt()
    {
        var (master, pupil, _) = await TwoInAGuild();
        Server.Act(master.roleID, player =>
        {
            // The list is fixed by ToList before Admit runs, because joining changes what Of
            // returns and with it the filter being walked.
            foreach (var robot in Server.Feature<Robots>().All.Where(robot => Server.Feature<Guilds>().Of(robot.Id) == null)
                .Take(2).ToList())
                Server.Feature<Guilds>().Admit(GuildOf(player)!, robot.Id);
        });
        await Answer(master, "CS_Request_StartInvite");
        var members = Peek(master, player => GuildOf(player)!.Members.ConvertAll(member => member.Id));
        foreach (var member in members.Skip(1)) await Answer(master, "CS_Request_InviteInTeam", member, 2);
        // Ten seconds on, only the captain sits, and field 2 still has bit 2 set (1 << 2 is 4) for
        // those asked to that place. At 25 seconds the two robots have sat down, which makes 3,
        // and nobody counts as asked.
        foreach (var (seconds, seats, asked) in new[] { (10, 1, 1 << 2), (15, 3, 0) })
        {
            Clock.Now += TimeSpan.FromSeconds(seconds);
            await master.Line.Send(Frames.Heartbeat().Written);
            await Drain(master);
            var team = await master.Ask("CS_TeamInfo", "SC_TeamInfo");
            Assert.Equal((seats, asked), (Peek(master, player => GuildOf(player)!.Teams[0].Seats.Count), team.Int(2)));
        }
    }

    [Fact]
    public async Task WhoWasAskedIntoATeamHearsOfItsEnd()
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Answer(master, "CS_Request_StartInvite");
        await Answer(master, "CS_Request_InviteInTeam", pupil.roleID, 2);
        await Drain(pupil);
        await Ask(master, "CS_Request_DissolveTeam");
        // The end reaches somebody who was only asked through the same message that brought the
        // invitation, which is why that one is cleared first.
        Assert.Single(await Drain(pupil), heard => heard.Name == "SC_Response_Other_Invite");
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task OneMemberCannotCallAnotherWithoutEnd(bool dissolves)
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Answer(master, "CS_Request_StartInvite");
        await Drain(pupil);
        // Without dissolving, 50 calls go to one team; with it, each call goes to a new team. The
        // limit of 10 holds in both cases, so it cannot be tied to the team.
        for (var again = 0; again < 50; again++)
        {
            await master.Send("CS_Request_InviteInTeam", pupil.roleID, 2);
            if (!dissolves) continue;
            await master.Send("CS_Request_DissolveTeam");
            await master.Send("CS_Request_StartInvite");
        }
        await Drain(master);
        Assert.Equal(10, (await Drain(pupil)).Count(heard => heard.Name == "SC_Response_Other_Invite"));
    }

    [Fact]
    public async Task NobodyIsAskedIntoAGuildWhoCouldNotAnswer()
    {
        var (master, _, _) = await TwoInAGuild();
        // Level 40 is the border: at 39 the friend is listed with bouton=1 and the offer fails, at
        // 40 both turn.
        foreach (var (level, isGrey, error) in new (int, int, GuildError?)[] { (39, 1, GuildError.LockedForThem), (40, 0, null) })
        {
            var friend = await EnterGrown(level);
            await Ask(master, "CS_ApplyFriend", (int)friend.roleID);
            await Ask(friend, "CS_AgreeFriend", (int)master.roleID);
            var candidates = (await master.Ask("CS_Request_GuildAllFriendMessage", "SC_Response_GuildAllFriendMessage", 0, 11)).Text(1);
            // The class excluding a closing brace keeps the match inside this friend's entry,
            // since in the second pass the first friend is listed too.
            Assert.Matches($"sId={friend.roleID},[^}}]*bouton={isGrey}", candidates);
            Assert.Equal(error, await Answer(master, "CS_Request_Invite", friend.roleID, 2, 11));
        }
    }

    [Fact]
    public async Task AGuildHasOneOfferForEachPlayerWhichCanBeRepeatedWhenItsLetterIsLost()
    {
        const string invite = "CS_Request_Invite";
        var (master, pupil, _) = await TwoInAGuild();
        var stranger = await EnterGrown(64);
        // Switching between posts 11 and 12 must not add offers either: one letter and one entry
        // in the guild remain.
        for (var again = 0; again < 100; again++) await master.Send(invite, stranger.roleID, 2, again % 2 == 0 ? 11 : 12);
        await Drain(master);
        Assert.Equal((1, 1), Peek(stranger, player => (Offers(player).Count, GuildOf(master)!.Offers.Count)));

        // An invitation is sent again only if its letter is gone.
        Clock.Now += TimeSpan.FromHours(1);
        // The first pass keeps the letter, so the repeated offer is granted but sends none. The
        // second deletes the letter, and the same request sends one again.
        foreach (var letters in new[] { 0, 1 })
        {
            await Drain(stranger);
            if (letters == 1)
            {
                var id = Peek(stranger, player => Offers(player).Single().Id);
                await Ask(stranger, "CS_READ_EMAIL", $"{id},");
                await Ask(stranger, "CS_DELETE_EMAIL", $"{id},");
            }
            // Repeats the post the guild has kept, so that the request is the same offer and not
            // another one.
            var post = Peek(stranger, _ => GuildOf(master)!.Offers.Single().Post);
            Assert.Null(await Answer(master, invite, stranger.roleID, 2, post));
            Assert.Equal(letters, (await Drain(stranger)).Count(heard => heard.Name == "ITEM_SC_EMAILADD"));
        }

        await Ask(stranger, "CS_AddRemoveBlack", (int)master.roleID, 1, "");
        Assert.Equal(GuildError.NotNow, await Answer(master, invite, stranger.roleID, 2, 13));

        static List<Letter> Offers(Player player) => player.State<MailState>().Letters.FindAll(letter => letter.Content != "");
    }

    [Fact]
    public async Task AMemberWhoHasNotSeenTheTreeListsARank()
    {
        var (_, pupil, _) = await TwoInAGuild();
        Server.Act(pupil.roleID, player => GuildOf(player)!.Member(player.Id)!.Post = 11);
        var posts = await pupil.Ask("CS_Requset_GuildQuickLookData", "SC_Response_GuildQuickLookData", 2, 3, 0);
        Assert.Equal((0, 2), (posts.Int(0), posts.Text(1).Split("positionID").Length - 1));
    }

    [Fact]
    public async Task TheLogOfAnOlderSaveIsStillRead()
    {
        var (master, _, _) = await TwoInAGuild();
        Server.Act(master.roleID, player => GuildOf(player)!.Log.Add(new GuildLine(1, GuildEvent.Notice, 1, 0, ["from before"], 0)));
        Assert.Contains("from before", $"{(await master.Ask("CS_Request_DynamicList", "SC_Response_DynamicList", 0)).Values[1]}");
        Assert.Empty(Peek(master, player => GuildOf(player)!.Log));
    }

    /// <summary>Sends a request, and returns why it was refused; null if it was granted.</summary>
    private static async Task<GuildError?> Answer(ServerRobot robot, string request, params object[] values)
    {
        // Both spellings, Request and Requset, become Response: CS_Requset_CreateGuild waits for
        // SC_Response_CreateGuild. Names with neither only change their prefix, as
        // CS_GuildWar_MatchingStart does.
        var reply = request.Replace("CS_", "SC_").Replace("Request", "Response").Replace("Requset", "Response");
        var code = Convert.ToInt32((await robot.Ask(request, reply, values)).Values[0]);
        return code == 0 ? null : (GuildError)code;
    }

    private Guild? GuildOf(ServerRobot robot) => Server.Feature<Guilds>().Of((int)robot.roleID);

    private Guild? GuildOf(Player player) => Server.Feature<Guilds>().Of(player.Id);

    private async Task<(ServerRobot Master, ServerRobot Pupil, int GuildId)> TwoInAGuild()
    {
        var (master, pupil) = (await EnterGrown(64, goods: (Currency.Diamonds, 1000)), await EnterGrown(64));
        Server.Act(pupil.roleID, player => player.Profile.Diamonds = 0);
        await Answer(master, "CS_Requset_CreateGuild", "Owls");
        var id = Peek(master, player => GuildOf(player)!.Id);
        await Answer(pupil, "CS_Request_ApplyForMembership", id, 1);
        // Only the approval is asserted, because it cannot succeed unless founding and applying
        // did.
        Assert.Null(await Answer(master, "CS_Request_Approval", pupil.roleID, 1));
        return (master, pupil, id);
    }
}
