/*
 * Plays a guild war with two clients at once: the local one through taps and RoleManager requests,
 * and the Guest through Do, Ask and Send, which name its members by string. BeginTheWar puts both
 * people and a robot in one team and returns once the first turn is being played; UntilTheNextTurn
 * then carries a test from turn to turn. OnServer reaches into the running bout, so that
 * Strengthen and BeatTheRivals can decide its course without drumming. Results are read from the
 * texts on both screens. The test of two searching teams gathers its own two teams instead, and
 * the one about leaving needs no war.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Two people and a robot of one guild against three robots of another, on one stage, in turns.</summary>
public class GuildWarTests : TwoPeoplePlayThrough
{
    private static bool IsOver => Visible("btnContinue");

    [Fact]
    public void TurnByTurnBothSeeOneWarAndHearItsResult()
    {
        // The turns after BeginTheWar go to the guest, then to the local player, then to the
        // robot, and the asserts on Waits and GuestWaits below follow that order.
        BeginTheWar();
        Assert.True(Waits && !GuestWaits);
        Strengthen();
        Guest.Do("set_Drums", Pad.Attack);
        Until(() => Army(RoleProbe.Instance.mTeam2).Exists(foe => foe.roleHpPersent < 1), seconds: 20);
        // Both clients must show the same two armies, so the local picture is compared with the
        // guest's own answer until they agree.
        Until(() => Seen(RoleProbe.Instance.mTeam1) == Guest.Ask<string>("get_Own")
            && Seen(RoleProbe.Instance.mTeam2) == Guest.Ask<string>("get_Rivals"));

        Guest.Send(SocialEvents.CS_SendChatMsg, (int)ChatType.Room, "[b]Wish me luck");
        Until(() => Find("talk").Below<FamilyChatItem>().Any(line => line.m_des.Text.Contains("Wish me luck")));
        Find("talk").Get<FamilyWatChat>()!.m_input.Text = "加油！";
        Tap("btnSend");
        // Two lines, the guest's and the local one, show that the sent message has come back into
        // the room's list.
        Until(() => Find("talk").Below<FamilyChatItem>().Count() == 2);
        BeatTheRivals();
        UntilTheNextTurn();
        Assert.True(!Waits && GuestWaits);
        // The own army is knocked out on purpose, because the revive button is what this turn is
        // about.
        BeatTheRivals(side: 0);
        Until(() => Visible("ReliveBtn"));
        // The button can be shown before it can be used, and Find may be dereferenced here since
        // the wait above has seen it.
        Until(() => Find("ReliveBtn").Get<Button>()!.Enabled);
        Stage.Press("F");
        Until(() => Army(RoleProbe.Instance.mTeam1).Count > 0);
        // Strengthen touches the troops that stand in the side's list at that moment, so it is
        // repeated once the army is back.
        Strengthen();
        BeatTheRivals();

        UntilTheNextTurn();
        Assert.True(Waits && GuestWaits);
        // Nobody drums here for the robot: both people wait, and the rivals must still lose life.
        Until(() => Army(RoleProbe.Instance.mTeam2).Exists(foe => foe.roleHpPersent < 1), seconds: 20);
        Until(() => IsOver && Guest.Ask<bool>("Sees", "btnContinue"), seconds: 60);
        Play(1);
        // This overload looks for an element, so one of the two texts has to be exactly 时间到; a
        // longer text that contains it would fail.
        Assert.Contains("时间到", new[] { TextOf("m_myMeans"), TextOf("m_enemyMeans") });
        Assert.Equal("胜利", TextOf("m_sgin"));
        Assert.Equal("胜利", Guest.Ask<string>("Reads", "m_sgin"));
        Assert.Empty(Errors);
        Assert.Empty(Guest.Ask<string[]>("get_Faults"));
    }

    [Fact]
    public void GivingUpTakesEveryVoiceAndWhoStaysFightsOnAlone()
    {
        BeginTheWar();
        Tap("pause");
        TapWhenShown("btnSurrender");
        Play(0.5f);
        Stage.Press("Return");
        // The question has to be open on both screens before the guest can refuse it.
        Until(() => Visible("m_headle") && Guest.Ask<bool>("Sees", "btnRefuse"));
        Assert.Equal("你想认输", TextOf("m_headle"));
        Guest.Do("Press", "btnRefuse");
        UntilToast("接着敲");

        // The question names the player who asks, not the captain.
        Guest.Send(BattleUiEvents.CS_Request_GuildWar_Surrender, 1);
        // The roles are swapped now: the guest reads 你 and the local player must not.
        Until(() => Visible("m_headle") && Guest.Ask<bool>("Sees", "m_headle"));
        Assert.Equal("你想认输", Guest.Ask<string>("Reads", "m_headle"));
        Assert.DoesNotContain("你", TextOf("m_headle"));
        TapWhenShown("btnRefuse");
        Play(1);

        LoseTheGuest();
        UntilTheNextTurn();
        BeatTheRivals();
        Until(() => IsOver, seconds: 100);
        Play(1);
        // The war may end either way once the guest is gone, so the test asks for some result and
        // not for a victory.
        Assert.NotEqual("", TextOf("m_sgin"));
        Tap("btnContinue");
        UntilInTheCity();
        Assert.Empty(Errors);
    }

    [Fact]
    public void TwoTeamsThatSearchMeetEachOther()
    {
        NewContender(level: 64);
        Welcome("Guest");
        var guest = Guest.Ask<int>("get_MyId");
        Server.Act(guest, player => player.Profile.Level = 64);
        var guilds = new List<int>();
        // Two different guilds are needed, as both people must lead teams of their own; with fewer
        // than two, guilds[1] below would throw.
        OnServer(_ => guilds = [.. Server.Feature<Guilds>().All.Take(2).Select(guild => guild.Id)]);
        RoleManager.Request(GuildEvents.CS_Request_ApplyForMembership, guilds[0], 1);
        Guest.Send(GuildEvents.CS_Request_ApplyForMembership, guilds[1], 1);
        Play(6);
        Gather((request, values) => RoleManager.Request(request, values), RobotsWith(RoleManager.Instance.GetMyId32()));
        Gather((request, values) => Guest.Send(request, values), RobotsWith(guest));
        Play(6);
        Guest.Send(GuildEvents.CS_GuildWar_MatchingStart);
        RoleManager.Request(GuildEvents.CS_GuildWar_MatchingStart);
        UntilTheNextTurn();
        // Both play at the same time here, each for their own team, so neither sees the notice
        // that somebody else has the drums.
        Assert.True(!Waits && !GuestWaits);
        // The same army is the own one on this screen and the rival one on the guest's, which
        // proves that the two teams met.
        Assert.Equal(Seen(RoleProbe.Instance.mTeam1), Guest.Ask<string>("get_Rivals"));
        BeatTheRivals();
        Until(() => IsOver && Guest.Ask<bool>("Sees", "btnContinue"), seconds: 180);
        Play(1);
        // Equal texts are accepted for a draw, 平局; otherwise one side must read something else
        // than the other.
        Assert.True(TextOf("m_sgin") != Guest.Ask<string>("Reads", "m_sgin") || TextOf("m_sgin") == "平局");
        Assert.Empty(Errors);
        Assert.Empty(Guest.Ask<string[]>("get_Faults"));

        // The sender is passed in, so the same invitations can go out from the local client or
        // from the guest.
        static void Gather(Action<string, object[]> ask, List<int> robots)
        {
            ask(GuildEvents.CS_Request_StartInvite, []);
            // A robot that is too late for the first seat takes the second.
            foreach (var robot in robots) ask(GuildEvents.CS_Request_InviteInTeam, [robot, 1]);
        }

        List<int> RobotsWith(int member)
        {
            List<int> robots = [];
            OnServer(_ => robots =
                [.. Server.Feature<Guilds>().Of(member)!.Members.Select(one => one.Id).Where(id => id != member).Take(2)]);
            return robots;
        }
    }

    [Fact]
    public void AMemberWhoLeavesIsNoLongerCounted()
    {
        NewContender(level: 64);
        Welcome("Guest");
        var guild = 0;
        Server.Act(Guest.Ask<int>("get_MyId"), player => player.Profile.Level = 64);
        OnServer(_ => guild = Server.Feature<Guilds>().All.First().Id);
        RoleManager.Request(GuildEvents.CS_Request_ApplyForMembership, guild, 1);
        Guest.Send(GuildEvents.CS_Request_ApplyForMembership, guild, 1);
        Play(6);
        DispatchMethod.dispatchEvent(GuildEvents.Family_MODEL_ADD);
        TapWhenShown("tabMembers");
        Until(() => Visible("m_GuildCount_value"));
        var count = TextOf("m_GuildCount_value");
        Guest.Send(GuildEvents.CS_Request_Exit);
        // The number itself is not checked, just that the text changes within three seconds of the
        // guest's leaving.
        Until(() => TextOf("m_GuildCount_value") != count, seconds: 3);
    }

    /// <summary>Whether the notice shows that somebody else has the drums.</summary>
    internal static bool Waits => Find("m_Watting").Position.Y > -360;

    private bool GuestWaits => Guest.Ask<bool>("get_Waits");

    private void BeginTheWar()
    {
        NewContender(level: 64);
        Welcome("Guest");
        var (guest, guild, robot) = (Guest.Ask<int>("get_MyId"), 0, 0);
        Server.Act(guest, player => player.Profile.Level = 64);
        OnServer(_ => guild = Server.Feature<Guilds>().All.First().Id);
        RoleManager.Request(GuildEvents.CS_Request_ApplyForMembership, guild, 1);
        Guest.Send(GuildEvents.CS_Request_ApplyForMembership, guild, 1);
        Play(6);
        // The robot is the first member who is neither of the two people; First throws if the
        // guild has nobody else.
        OnServer(player => robot = Server.Feature<Guilds>()
            .Of(player.Id)!.Members.First(member => member.Id != player.Id && member.Id != guest).Id);
        RoleManager.Request(GuildEvents.CS_Request_StartInvite);
        RoleManager.Request(GuildEvents.CS_Request_InviteInTeam, guest, 2);
        RoleManager.Request(GuildEvents.CS_Request_InviteInTeam, robot, 1);
        Settle();
        var team = 0;
        // The team's id exists on the server after the invitations, and the guest needs it to
        // accept.
        OnServer(player => team = Server.Feature<GuildWar>().TeamOf(player.Id)!.Id);
        Guest.Send(GuildEvents.CS_Request_IsJoinTeam, team, 2, 1);
        Play(2);
        Guest.Send(GuildEvents.CS_Request_IsReady, 1);
        Play(1);
        RoleManager.Request(GuildEvents.CS_GuildWar_MatchingStart);
        UntilTheNextTurn();
    }

    private void UntilTheNextTurn()
    {
        // The ready panel must be seen first: without this wait the next condition could already
        // hold in the old turn, and the method would return too early.
        Until(() => Visible(FamilyBattleReady.Template + "(Clone)"), seconds: 60, "the next turn");
        Until(() => Beat.IsPlaying && !Visible(FamilyBattleReady.Template + "(Clone)"));
        Play(1);
    }

    /// <summary>Nobody answers the rivals' calls here, so the own army would fall.</summary>
    private void Strengthen() => OnServer(player =>
        Bouts.Of(player)!.Sides[0].Troops.ForEach(own => own.Vitals.Traits.Hp = own.Vitals.maxLife = 1e7f));

    /// <summary>Knocks out everybody on a side.</summary>
    private void BeatTheRivals(int side = 1) => OnServer(player =>
    {
        // Taking maxLife fells strengthened troops as well, and ToList keeps the loop steady if a
        // fall changes Standing.
        foreach (var foe in Bouts.Of(player)!.Sides[side].Standing.ToList()) foe.Vitals.ChangeLife(-foe.Vitals.maxLife);
    });
}
