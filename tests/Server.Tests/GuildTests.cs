using Lantern.Robots;

namespace Lantern.Server.Tests;

public class GuildTests : ServerTest
{
    [Fact]
    public async Task AnApprenticeHasNoRightsAndInheritsTheGuild()
    {
        var (master, pupil, id) = await TwoInAGuild();
        (string Request, string Reply, object[] Values, int Code)[] refused =
        [
            ("CS_Request_ModifyNotice", "SC_Response_ModifyNotice", ["mine"], 6), ("CS_Request_Upgrade", "SC_Response_Upgrade", [], 6),
            ("CS_Request_ModifyGuildName", "SC_Response_ModifyGuildName", ["Mine"], 6),
            ("CS_Request_Kickedout", "SC_Response_Kickedout", [master.roleID, 5, 11111], 6),
            ("CS_Request_Invite", "SC_Response_Invite", [900005, 2, 11], 6),
            ("CS_Request_PromotionDemoted", "SC_Response_PromotionDemoted", [1], 10),
            ("CS_Request_PromotionDemoted", "SC_Response_PromotionDemoted", [5, 11], 7),
            ("CS_Request_InviteToGuild", "SC_Response_InviteToGuild", [id, 1, 0, 2, 11], 17),
            ("CS_Requset_CreateGuild", "SC_Response_CreateGuild", ["Another"], 3), ("CS_Request_Sacrifice", "SC_Response_Sacrifice",
                [3], 15),
        ];
        foreach (var (request, reply, values, code) in refused) Assert.Equal((request, code), (request, await Code(pupil, request,
            reply, values)));

        await Code(master, "CS_Request_Exit", "SC_Response_Exit");
        Assert.Equal(pupil.roleID, Peek(pupil, player => GuildOf(player)!.Master.Id));
    }

    [Fact]
    public async Task AGuildNeverLosesItsMaster()
    {
        var (master, pupil, id) = await TwoInAGuild();
        Server.Act(pupil.roleID, player => player.Bag.Add(Currency.Diamonds, 1000));
        Assert.Equal(0, await Code(master, "CS_Request_Invite", "SC_Response_Invite", pupil.roleID, 2, 11));
        await Code(master, "CS_Request_Exit", "SC_Response_Exit");
        Assert.Equal(17, await Code(pupil, "CS_Request_InviteToGuild", "SC_Response_InviteToGuild", id, 1, 0, 2, 11));
        Assert.Equal(1, Peek(pupil, player => GuildOf(player)!.Master.Post));

        Server.Act(pupil.roleID, player => GuildOf(player)!.Master.Post = 11);
        await master.Ask("CS_Request_GuildList", "SC_Response_GuildList", 0);
        Assert.Equal(pupil.roleID, Peek(pupil, player => GuildOf(player)!.Master.Id));
    }

    [Fact]
    public async Task WhoPressesTwiceOrAppliesIsUnderstood()
    {
        var (master, pupil, id) = await TwoInAGuild();
        Server.Act(pupil.roleID, player => player.Bag.Add(Currency.Diamonds, 1000));
        await Code(master, "CS_Request_Invite", "SC_Response_Invite", pupil.roleID, 2, 11);
        for (var press = 0; press < 2; press++)
            Assert.Equal(0, await Code(pupil, "CS_Request_InviteToGuild", "SC_Response_InviteToGuild", id, 1, 0, 2, 11));
        Assert.Equal((700, 11), Peek(pupil, player => (player.Bag.Count(Currency.Diamonds), GuildOf(player)!.Member((int)pupil.roleID)!.Post)));

        var stranger = await EnterGrown(30, goods: (Currency.Diamonds, 1000));
        foreach (var name in new[] { "cuckoos", "布谷班", "owls" })
            Assert.Equal(5, await Code(stranger, "CS_Requset_CreateGuild", "SC_Response_CreateGuild", name));
        await Drain(master);
        await Code(stranger, "CS_Request_ApplyForMembership", "SC_Response_ApplyForMembership", id, 1);
        Assert.Equal(stranger.roleID, (await Drain(master)).Single(heard => heard.Name == "SC_Response_ApplyList").Int(3));
        await Code(stranger, "CS_Request_ApplyForMembership", "SC_Response_ApplyForMembership", id, 0);
        Assert.Equal(stranger.roleID, (await Drain(master)).Single(heard => heard.Name == "SC_Response_Approval").Int(1));
    }

    [Fact]
    public async Task DonationsEndAtFiveADayAndTheSeasonOnMonday()
    {
        var (master, _, _) = await TwoInAGuild();
        for (var round = 1; round <= 6; round++)
            Assert.Equal(round <= 5 ? 0 : 14, await Code(master, "CS_Request_Sacrifice", "SC_Response_Sacrifice", 2));
        Server.Act(master.roleID, player => GuildOf(player)!.Wins = 9);
        Clock.Now += TimeSpan.FromDays(7);
        Assert.Equal(0, await Code(master, "CS_Request_Sacrifice", "SC_Response_Sacrifice", 2));
        Assert.Equal((320, 0), Peek(master, player => (GuildOf(player)!.Contribution, GuildOf(player)!.Wins)));
        Assert.Contains("{name=Owls,win=9", $"{(await master.Ask("CS_Request_WarRecord", "SC_Response_WarRecord")).Values[1]}");
    }

    [Fact]
    public async Task OnlyTheInvitedJoinATeamAndItEndsWhenItsCaptainLeavesTheGuild()
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Code(master, "CS_Request_StartInvite", "SC_Response_StartInvite");
        var team = Peek(master, player => GuildOf(player)!.Teams[0].Id);
        Assert.Equal(17, await Code(pupil, "CS_Request_IsJoinTeam", "SC_Response_IsJoinTeam", team, 2, 1));
        await Code(master, "CS_Request_InviteInTeam", "SC_Response_InviteInTeam", pupil.roleID, 2);
        Assert.Equal(0, await Code(pupil, "CS_Request_IsJoinTeam", "SC_Response_IsJoinTeam", team, 2, 1));
        Assert.Equal(55, await Code(pupil, "CS_GuildWar_MatchingStart", "SC_GuildWar_MatchingStart"));
        await Code(master, "CS_Request_Exit", "SC_Response_Exit");
        Assert.Contains(await Drain(pupil), heard => heard.Name == "SC_Response_DissolveTeam");
    }

    [Fact]
    public async Task OneMemberCannotCallAnotherWithoutEnd()
    {
        var (master, pupil, _) = await TwoInAGuild();
        await Code(master, "CS_Request_StartInvite", "SC_Response_StartInvite");
        await Drain(pupil);
        for (var again = 0; again < 50; again++) await master.Send("CS_Request_InviteInTeam", pupil.roleID, 2);
        await Drain(master);
        Assert.Equal(10, (await Drain(pupil)).Count(heard => heard.Name == "SC_Response_Other_Invite"));
    }

    private static async Task<int> Code(ServerRobot robot, string request, string reply, params object[] values) =>
        Convert.ToInt32((await robot.Ask(request, reply, values)).Values[0]);

    private Guild? GuildOf(Player player) => Server.Feature<Guilds>().Of(player.Id);

    private async Task<(ServerRobot Master, ServerRobot Pupil, int GuildId)> TwoInAGuild()
    {
        var (master, pupil) = (await EnterGrown(30, goods: (Currency.Diamonds, 1000)), await EnterGrown(30));
        Server.Act(pupil.roleID, player => player.Profile.Diamonds = 0);
        await Code(master, "CS_Requset_CreateGuild", "SC_Response_CreateGuild", "Owls");
        var id = Peek(master, player => GuildOf(player)!.Id);
        await Code(pupil, "CS_Request_ApplyForMembership", "SC_Response_ApplyForMembership", id, 1);
        Assert.Equal(0, await Code(master, "CS_Request_Approval", "SC_Response_Approval", pupil.roleID, 1));
        return (master, pupil, id);
    }
}
