/*
 * Presses the server from outside with password guessing, mass registration, idle connections and
 * floods of requests, and checks that other players still get their answers. Some tests use bare
 * lines that never enter the game, others use robots with a role. Limits that depend on time
 * follow the hand clock of the base class, which stands still unless a test moves it. The tests
 * about load measure real work instead: bytes allocated, or the time that an answer takes.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Lantern.Robots;
using Microsoft.Data.Sqlite;

namespace Lantern.Server.Tests;

// What strangers can do to a server and to the people who play on it.
public class StrangersTests : ServerTest
{
    private const int TooManyTries = -4;
    private static readonly TimeSpan Quick = TimeSpan.FromMilliseconds(50);

    [Fact]
    public async Task PasswordsCannotBeGuessedWithoutEnd()
    {
        using var line = await RobotLine.Connect(Events, Server.Port);
        foreach (var name in new[] { "ming", "other" }) await line.Ask("CD_CreateUser", "DC_CreateUserResult", name, "secret");
        async Task<int> Try(string name, string password) => (await line.Ask("CD_Login", "DC_LoginResult", name, password)).Int(2);

        // Twenty successes come first to show that they do not use up the tries. Then ten wrong
        // passwords are answered with 0, and from the eleventh on even the right one gets
        // TooManyTries, so a guesser cannot tell that he has hit it.
        for (var right = 0; right < 20; right++) Assert.True(await Try("ming", "secret") > 0);
        for (var wrong = 0; wrong < 10; wrong++) Assert.Equal(0, await Try("ming", $"{wrong}"));
        Assert.Equal((TooManyTries, TooManyTries), (await Try("ming", "11"), await Try("ming", "secret")));
        // The block holds for the name and not for the line: another account still logs in over
        // the same connection.
        Assert.True(await Try("other", "secret") > 0);
        Clock.Now += TimeSpan.FromSeconds(30);
        Assert.True(await Try("ming", "secret") > 0);
    }

    [Fact]
    public async Task WhoeverKnowsANameCannotLockItsOwnerOut()
    {
        using var home = await RobotLine.Connect(Events, Server.Port);
        await home.Ask("CD_CreateUser", "DC_CreateUserResult", "ming", "secret");
        Assert.True(await Try(home, "secret") > 0);
        var answers = new List<int>();
        for (var from = 2; from < 25; from++)
        {
            using var line = await RobotLine.Connect(Events, Server.Port, IPAddress.Parse($"127.0.0.{from}"));
            for (var wrong = 0; wrong < 10; wrong++) answers.Add(await Try(line, "wrong"));
        }
        Assert.Equal((200, TooManyTries), (answers.IndexOf(TooManyTries), answers[^1]));
        // The owner logged in from home before the guessing began, and that line still gets in
        // while the strangers are refused.
        Assert.True(await Try(home, "secret") > 0);

        static async Task<int> Try(RobotLine line, string password) =>
            (await line.Ask("CD_Login", "DC_LoginResult", "ming", password)) is var answer && answer.Int(0) > 0
                ? answer.Int(0) : answer.Int(2);
    }

    [Fact]
    public async Task GuestsCannotBeMadeWithoutEnd()
    {
        var made = 0;
        // Three visits ask for 90 guests and get 60. The clock does not move in between, so no
        // part of the allowance comes back through waiting.
        for (var visit = 0; visit < 3; visit++)
        {
            using var line = await RobotLine.Connect(Events, Server.Port);
            for (var guest = 0; guest < 30; guest++) made += (await line.Ask("CD_QuickUser", "DC_QuickUserResult")).Int(0) > 0 ? 1 : 0;
        }
        Assert.Equal(60, made);
    }

    [Fact]
    public async Task NobodyHoldsAllPlacesOfAServer()
    {
        const int Lines = 250;
        var guest = NewRobot();
        await guest.Login(Server.Port);
        // This robot takes over the guest's account, so its login pushes the first connection out;
        // Next gives null once a line is closed. It does not come from NewRobot, so the base class
        // will not dispose it and the test does so at the end.
        var again = new ServerRobot(Events, guest);
        await again.Login(Server.Port);
        Assert.Null(await guest.Line.Next());       // an account can wait to enter on one connection only

        // These lines connect and then say nothing. They arrive after the waiting login, which
        // makes that one the oldest and the first to go.
        var silent = await Task.WhenAll(Enumerable.Range(0, Lines).Select(_ => RobotLine.Connect(Events, Server.Port)));
        Assert.Null(await again.Line.Next());       // of one address, the connections that have waited longest are closed
        // Succeeds only if a newcomer still finds a place while the silent lines are held open.
        await Enter();
        foreach (var line in silent.Append(again.Line)) line.Dispose();
    }

    [Fact]
    public async Task WhoeverNeverPausesHasToWait()
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync(IPAddress.Loopback, Server.Port);
        var connection = new Connection(socket);
        // The turns are not awaited; IsCompleted is read at once and tells whether a turn was
        // granted without waiting. ToList runs the 500 calls now, in order. At 50 per second they
        // are worth ten seconds, so the first 200 may pass as a burst but the last must wait.
        // Where between them the waiting starts is left open.
        var turns = Enumerable.Range(0, 500).Select(_ => connection.TakeTurn(perSecond: 50).IsCompleted).ToList();
        Assert.Equal((true, false), (turns[..200].TrueForAll(atOnce => atOnce), turns[^1]));
    }

    [Fact]
    public async Task APasswordIsHashedWhileOthersPlay()
    {
        // The base class hashes with 10 rounds to keep tests fast. Here the hash must outlast the
        // five exchanges below, or the check that registration is still running would fail.
        Restart(ServerOptions.NoFile, options => options with { PasswordRounds = 3_000_000 });
        var player = await Enter();
        using var line = await RobotLine.Connect(Events, Server.Port);
        var registration = line.Ask("CD_CreateUser", "DC_CreateUserResult", "ming", "secret");
        // If hashing held up the game, these answers would come after it, and registration would
        // already be complete.
        for (var request = 0; request < 5; request++) await Drain(player);
        Assert.False(registration.IsCompleted);
        Assert.True((await registration).Int(0) > 0);
    }

    [Fact]
    public async Task HundredsOfSoldiersAreMeasuredByTheirKind()
    {
        const int Soldiers = 900, MostBytesForOne = 10_000;
        var robot = await EnterGrown(40);
        Server.Act(robot.roleID, player =>
        {
            // Spreads 900 soldiers over eight kinds, items 2001 to 2008.
            for (var soldier = 0; soldier < Soldiers; soldier++) player.Bag.Add(2001 + soldier % 8, 1);
        });
        var bytes = 0L;
        // The second look overwrites the first, so costs that arise once, on first use, are not
        // counted.
        for (var look = 0; look < 2; look++)
        {
            Server.Act(robot.roleID, player =>
            {
                // The counter belongs to the current thread, so both readings and the call between
                // them must stay inside one synchronous action.
                var before = GC.GetAllocatedBytesForCurrentThread();
                Server.Feature<Barracks>().AfterLogin(player, LoginStep.Army);
                bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            });
        }
        Assert.InRange(bytes / Soldiers, 0, MostBytesForOne);
    }

    [Fact]
    public async Task FriendsAreFoundAsQuicklyOnACrowdedServer()
    {
        var folder = Directory.CreateTempSubdirectory();
        var save = Path.Combine(folder.FullName, "save.db");
        Restart(save);
        // This role must exist before the crowd is made, because its saved state is the pattern
        // that the crowd's rows are copied from.
        var robot = await EnterGrown(10);
        // Stops the server before the file is changed behind its back. Restart disposes it once
        // more, so Dispose has to bear a second call.
        Server.Dispose();
        // Without pooling, the file is released when the connection is disposed, and the folder
        // can be deleted later.
        using (var file = new SqliteConnection($"Data Source={save};Pooling=False"))
        {
            file.Open();
            // Adds 20,001 accounts and roles, ids 1000 to 21000, and copies three parts of the
            // saved state to each role with its own name and level. Levels run from 1 to 40: role
            // 1234 gets 1 + 1234 % 40 = 35.
            using var crowd = new SqliteCommand("""
                WITH RECURSIVE crowd(n) AS (SELECT 1000 UNION ALL SELECT n + 1 FROM crowd WHERE n < 21000)
                INSERT INTO accounts (id, name, password_hash) SELECT n, 'a' || n, '' FROM crowd;
                INSERT INTO roles SELECT id, id, 'Crowd' || id, 1, 0 FROM accounts WHERE id >= 1000;
                INSERT INTO role_state (role, part, saved, json)
                    SELECT roles.id, part, saved, json_set(json, '$.Level', 1 + roles.id % 40, '$.Name', name)
                    FROM roles, role_state WHERE roles.name LIKE 'Crowd%' AND part IN ('Profile', 'StandingState', 'ArenaState');
                """, file);
            crowd.ExecuteNonQuery();
        }
        Restart(save);
        await robot.StartPressue(Server.Port);

        (string Request, string Reply, object[] Values)[] looks =
        [
            ("CS_CheckFriend", "SC_CheckFriendRet", ["crowd1234"]), ("CS_CheckFriend", "SC_CheckFriendRet", ["20999"]),
            ("CS_RandFriend", "SC_RandFriendRet", []), ("CS_ReqPvpRank", "SC_ReqPvpRankRet", []),
            ("CS_ReqLevelRank", "SC_ReqLevelRankRet", [20]), ("CS_ReqLevelPassRank", "SC_ReqLevelPassRankRet", [1001, 1, 1, -1, 0, 0]),
        ];
        foreach (var (request, reply, values) in looks)
        {
            var quickest = TimeSpan.MaxValue;
            for (var look = 0; look < 100 && quickest > Quick; look++)     // one that the machine does not hold up is enough
            {
                var start = Stopwatch.GetTimestamp();
                var heard = await robot.Ask(request, reply, values);
                var took = Stopwatch.GetElapsedTime(start);
                if (took < quickest) quickest = took;
                // A quick answer that found nobody must not pass. Case is ignored because
                // "crowd1234" is stored as "Crowd1234".
                if (request == "CS_CheckFriend") Assert.Contains((string)values[0], heard.Text(1), StringComparison.OrdinalIgnoreCase);
            }
            Assert.True(quickest <= Quick, $"{request} took {quickest.TotalMilliseconds} ms");
        }
        // The server has to let go of the save file before its folder is deleted.
        Server.Dispose();
        folder.Delete(recursive: true);
    }
}
