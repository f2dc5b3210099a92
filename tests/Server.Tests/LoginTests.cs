/*
 * Tests the way into the game: accounts, roles, verify codes, client versions, play time and what
 * happens to a connection that is replaced or broken. NewRobot gives a robot that has not signed
 * in, Enter one that is already in the game, and RobotLine.Connect a bare connection for sending
 * single messages. Signing in runs through login, choice of a role and entry with the code that
 * the choice gave out. Refusals show as a 0 in the reply, as silence, or as a closed line, for
 * which Next returns null.
 */
using System.Text;
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

public class LoginTests : ServerTest
{
    [Fact]
    public async Task AfterTheLoginEverythingComesInItsOrder()
    {
        var heard = await NewRobot().StartPressue(Server.Port);

        string[] order =
        [
            "SC_GetServerInfo_Ret", "ITEM_SC_PACKUPDATE", "SC_GetChapterDataRet",
            "SC_PlayerLoaded", "SC_PlayerRealLoaded", "SC_EntityLoadFinish",
        ];
        // Other messages may come in between and are skipped. Distinct keeps the first of each
        // name, so the repeated pack updates count where they begin.
        Assert.Equal(order, heard.Select(message => message.Name).Where(order.Contains).Distinct());
        Assert.Equal(Heard.Properties, heard[0].Name);
        Assert.Equal(Heard.Properties, heard[^2].Name);
        Assert.Equal(Maps.City, heard[^1].Int(1));
        // Each type of bag gets an update of its own, so a new type must also be sent at login.
        Assert.Equal(Bag.Types.Length, heard.Count(message => message.Name == "ITEM_SC_PACKUPDATE"));
        Assert.Equal("{}", heard.Single(message => message.Name == "SC_PlayerLoaded").Text(1));
    }

    [Fact]
    public async Task APasswordIsCheckedButNeitherSavedNorLogged()
    {
        const string Password = "open-sesame";
        var folder = Directory.CreateTempSubdirectory();
        Restart(Path.Combine(folder.FullName, "save.db"));
        using var line = await RobotLine.Connect(Events, Server.Port);

        Assert.True((await line.Ask("CD_CreateUser", "DC_CreateUserResult", "ming", Password)).Int(0) > 0);
        // Names differing only in case are one account, so the second is refused.
        Assert.Equal(0, (await line.Ask("CD_CreateUser", "DC_CreateUserResult", "MING", "other")).Int(0));
        Assert.Equal(0, (await line.Ask("CD_Login", "DC_LoginResult", "ming", Password + "!")).Int(2));
        Assert.True((await line.Ask("CD_Login", "DC_LoginResult", "ming", Password)).Int(2) > 0);

        // The server must be closed before its files are read, so that everything is written and
        // the folder can be deleted.
        Server.Dispose();
        // Latin1 turns each byte into one character, so a binary file can be searched as text
        // without losing anything.
        var saved = string.Concat(folder.GetFiles().Select(file => File.ReadAllText(file.FullName, Encoding.Latin1)));
        folder.Delete(recursive: true);
        // Finding the name proves that the search can see stored text; without that, not finding
        // the password would prove little.
        Assert.Contains("ming", saved);
        Assert.DoesNotContain(Password, saved + string.Concat(Logged));
    }

    [Fact]
    public async Task GrantedPlayTimeRunsOnlyWhileThePlayerIsThere()
    {
        Restart(ServerOptions.NoFile, options => options with { PlayTime = TimeSpan.FromMinutes(45) });
        var robot = NewRobot();
        Assert.Equal(45 * 60_000, LeftIn(await robot.StartPressue(Server.Port)));
        // Six beats ten seconds apart use up one minute, so 45 becomes 44. The hour after them
        // holds no beats and must not be counted when the next one comes.
        for (var beat = 0; beat < 6; beat++)
        {
            Clock.Now += TimeSpan.FromSeconds(10);
            await robot.Line.Send(Frames.Heartbeat().Written);
            await Drain(robot);
        }
        Clock.Now += TimeSpan.FromHours(1);
        await robot.Line.Send(Frames.Heartbeat().Written);
        Assert.Equal(44 * 60_000, LeftIn(await Drain(robot)));
        // Signing in again does not renew the grant; only the new day below does.
        Assert.Equal(44 * 60_000, LeftIn(await robot.StartPressue(Server.Port)));
        Clock.Now += TimeSpan.FromDays(1);
        await robot.Line.Send(Frames.Heartbeat().Written);
        Assert.Equal(45 * 60_000, LeftIn(await Drain(robot)));
        Assert.Equal(1, await EnterALevel());
        // The state holds the seconds already played, so this uses up the whole grant and the next
        // entry is refused.
        Server.Act(robot.roleID, player => player.State<PlayTimeState>().Seconds = 45 * 60);
        Assert.Equal(0, await EnterALevel());

        async Task<int> EnterALevel() => (await robot.Ask("CS_EnterCopy", "SC_EnterCopyRet", 1001, 1)).Int(0);

        // Takes the last countdown, as a login may bring more than one.
        static int LeftIn(List<Heard> heard) => heard.Last(message => message.Name == "SC_GetServerCountDown_Ret").Int(0);
    }

    /// <summary>
    /// Besides the visible signs, the names try a right-to-left override, a zero-width space,
    /// Hangul fillers that look empty, and stacked accents. Two differ from a taken name only in
    /// case, and two are seven wide characters long. The last name is fine and fails only for its
    /// race, 99.
    /// </summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("a,b", 1)]
    [InlineData("a{b", 1)]
    [InlineData("a b", 1)]
    [InlineData("\u202Eevil", 1)]
    [InlineData("a\u200Bb", 1)]
    [InlineData("\u3164\u3164", 1)]
    [InlineData("<b>bold", 1)]
    [InlineData("[ff0000]red", 1)]
    [InlineData("taken", 1)]
    [InlineData("éMILE", 1)]
    [InlineData("一二三四五六七", 1)]
    [InlineData("ＷＷＷＷＷＷＷ", 1)]
    [InlineData("Zalgo\u0300\u0301\u0302", 1)]
    [InlineData("free", 99)]
    public async Task ARoleNeedsAFreePlainNameAndARace(string name, int race)
    {
        foreach (var taken in new[] { "Taken", "Émile" }) Assert.Equal(1, await Create(taken, 1));
        Assert.Equal(0, await Create(name, race));

        async Task<int> Create(string roleName, int roleRace)
        {
            // A new robot for each role keeps a refusal from being caused by a role that the
            // account already has.
            var robot = NewRobot();
            await robot.Login(Server.Port);
            var made = await robot.Line.Ask("CD_CreatePlayer", "DC_CreatePlayerResult", roleName, 1, robot.LoginUUID, roleRace, 0, 1, 1);
            return made.Int(0);
        }
    }

    [Fact]
    public async Task AVerifyCodeOpensOneRoleOnceAndSoon()
    {
        var robot = await Enter();
        async Task<int> NewCode()
        {
            await robot.Login(Server.Port);
            return await robot.ChooseRole();
        }
        async Task<bool> Enters(int code)
        {
            await robot.SendEntry(code);
            return await robot.Line.Next() != null;
        }

        // Flipping the lowest bit gives a code that surely differs, say 7 for 6. The wrong try
        // must not use up the right code, which then works once. The second code is refused for
        // its age alone.
        var code = await NewCode();
        Assert.False(await Enters(code ^ 1));
        Assert.True(await Enters(code));
        Assert.False(await Enters(code));
        code = await NewCode();
        Clock.Now += TimeSpan.FromMinutes(2);
        Assert.False(await Enters(code));
    }

    [Fact]
    public async Task NobodyChoosesOrSpeaksForAnotherRole()
    {
        var (victim, intruder) = (await EnterGrown(level: 5), await Enter());
        await intruder.Line.Send("CS_SAVE_ASSIGN", (long)victim.roleID, "1,1|2,0|3,0|4,0|5,0");
        Assert.Empty(await Drain(intruder));

        // Now the intruder is signed in but has chosen no role. The scene request is there to be
        // answered: since its reply is the only message heard, the choice of the victim's role was
        // met with silence.
        await intruder.Login(Server.Port);
        await intruder.Line.Send("CD_ChoosePlayer", victim.roleID);
        await intruder.Line.Send("CS_SAVE_ASSIGN", (long)victim.roleID, "1,1|2,0|3,0|4,0|5,0");
        await intruder.Line.Send("CD_GetSceneInfo");
        Assert.Single(await intruder.Line.Until("DC_GetSceneInfo"));
        Assert.Equal(0, Peek(victim, player => player.State<SoulMasterState>().Allotted.Sum()));
    }

    [Fact]
    public async Task AClientOfAnotherGenerationIsTurnedAway()
    {
        var (first, probe) = (await Enter(), await RobotLine.Connect(Events, Server.Port));
        // A deconstructed variable cannot be declared with using, so this second name sees to its
        // disposal.
        using var _ = probe;
        probe.Version = "1.4.2";
        Assert.Single(await Heard("CD_GetSceneInfo", "DC_GetSceneInfo"));
        probe.Version = "2.0.0";
        Assert.Single(await Heard("CD_GetSceneInfo", "CD_VersionError"));
        Assert.Single(await Heard("CD_QuickUser", "CD_VersionError"));
        // Account and password are right here, so it is the version alone that turns the login
        // away.
        Assert.Single(await Heard("CD_Login", "CD_VersionError", first.Account, first.Password));

        async Task<List<Heard>> Heard(string request, string answer, params object[] values)
        {
            await probe.Send(request, values);
            return await probe.Until(answer);
        }
    }

    [Fact]
    public async Task ASecondLoginSendsTheFirstAway()
    {
        var first = await Enter();
        using var gateway = await RobotLine.Connect(Events, Server.Port);
        await gateway.Ask("CD_Login", "DC_LoginResult", first.Account, first.Password);
        // The choice is answered with an address and a code in one frame. The entry is built by
        // hand from that code, and generateMsg has to fill the frame before Written is sent.
        var address = new GatewayInfoMsg((await gateway.Ask("CD_ChoosePlayer", Heard.Address, first.roleID)).Frame);
        Assert.Equal(("127.0.0.1", Server.Port, true), (address.ipAddr, address.port, address.IsHere));       // older clients go there
        var entry = new CLoadEntityMsg { _entityDbI = first.roleID, _verifyCode = address.context };
        entry.generateMsg();
        await gateway.Send(entry.Written);

        await first.Line.Until("SC_ReplaceAccount");
        // The notice comes first and then the line is closed.
        Assert.Null(await first.Line.Next());
    }

    [Fact]
    public async Task AfterABreakTheFirstFrameIsLongEnoughToCountAsAnEntry()
    {
        var robot = await Enter();
        Server.DropConnections();
        var heard = await robot.StartPressue(Server.Port, afterBreak: true);
        // Checks the length in bytes of the very first frame after the break, which must exceed
        // that of any plain property update.
        Assert.True(heard[0].Frame.bytes!.Length > PropertyFrame.LongestPlainUpdate);
    }
}
