/*
 * Runs the server on a real SQLite file in a temporary folder and checks what survives damage,
 * deletion, swapped files, a full disk and false dates. A typical test opens the save with
 * Restart, lets robots change it, stops the server or spoils the file, restarts, and compares what
 * Peek, the Store or the robots' messages tell. Copies of the save lie in a folder beside it, and
 * their names give their order. File tests end with Delete, which stops the server before the
 * folder goes. Two tests use a Store directly, without a server.
 */
using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Lantern.Robots;
using Lantern.Wire;
using Microsoft.Data.Sqlite;

namespace Lantern.Server.Tests;

/// <summary>What may happen to a save: damage, a second server, a full disk, a clock that was wrong.</summary>
public sealed partial class SaveTests : ServerTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so no two cases share a folder.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("lantern-save-");

    private string SaveFile => Path.Combine(_folder.FullName, "save.db");

    [Theory]
    [InlineData("spoilt at its start")]
    [InlineData("cut short")]
    [InlineData("spoilt in a page")]
    [InlineData("spoilt in a text")]
    [InlineData("gone")]
    public async Task ADamagedSaveGivesWayToItsNewestWholeCopy(string damage)
    {
        Restart(SaveFile);
        var robot = await EnterGrown(level: 7);
        Restart(SaveFile);
        await robot.StartPressue(Server.Port);
        Server.Act(robot.roleID, player => player.Bag.Add(Currency.Gold, 1));
        Server.Dispose();
        Assert.Equal(2, Copies().Length);
        // The newest copy is made useless, so the repair has to pass over it and take the older
        // one. Level 7 was reached before both; only the gold added in between may be lost.
        File.WriteAllText(Copies()[1], "no copy at all");

        Damage(damage);
        Restart(SaveFile);
        using var line = await RobotLine.Connect(Events, Server.Port);
        var told = await line.Ask("CD_GetNotice", "SC_SaveState");
        Assert.Equal((2, $"{Clock.GetLocalNow():yyyy-MM-dd HH:mm}"), (told.Int(0), told.Text(1)));
        // The third value names the damaged file that was set aside. When the save is gone there
        // is nothing to set aside, so no such file may be named.
        Assert.Equal(damage != "gone", File.Exists(Path.Combine(_folder.FullName, told.Text(2))) && told.Text(2) != "");
        await robot.StartPressue(Server.Port);
        Assert.Equal(7, Peek(robot, player => player.Profile.Level));

        Restart(SaveFile);                          // the repaired save is whole, and no further notice comes
        Assert.Null(Server.Feature<Accounts>().Realm.Store.Repair);
        Delete();
    }

    [Fact]
    public async Task DamageFoundInPlayIsMendedAtOnce()
    {
        Restart(SaveFile);
        var robot = await EnterGrown(level: 7);
        Restart(SaveFile);
        await robot.Login(Server.Port);
        var code = await robot.ChooseRole();
        // The damage falls between choosing the role and entering, when the save has long been
        // opened as whole. The server therefore meets it while answering a request and not at its
        // start.
        Damage("spoilt in a page");
        await robot.SendEntry(code);
        // Next gives null once the line has ended, so this waits until the server has dropped the
        // robot.
        while (await robot.Line.Next() != null) { }
        Assert.Contains(Logged, line => line.Contains("malformed"));
        Logged.Clear();

        while (Server.Feature<Accounts>().Realm.Store.Repair == null) await Task.Delay(50);
        // Repair is set by now, so the robot can log in anew, and it must find the level from the
        // copy.
        await robot.StartPressue(Server.Port);
        Assert.Equal(7, Peek(robot, player => player.Profile.Level));
        Delete();
    }

    [Fact]
    public async Task ASaveThatVanishesInPlayIsWrittenAnew()
    {
        if (OperatingSystem.IsWindows()) return;    // there an open file cannot vanish
        Restart(SaveFile);
        var robot = await EnterGrown(level: 7);
        for (var others = 0; others < 4; others++) await EnterGrown(level: 20);
        File.Delete(SaveFile);
        while (!File.Exists(SaveFile)) await Task.Delay(50);
        // The check goes through the running server's own store, which shows that it works on a
        // sound database again and still holds the role.
        Assert.Equal("ok", Peek(robot, player => player.Realm.Store.First("PRAGMA integrity_check(1)", row => row.GetString(0))));
        Assert.Equal(7, Peek(robot, player => player.Profile.Level));
        Server.Act(robot.roleID, player => player.Grow(level: 8));
        // Nobody waits for the rewrite this time, so stopping the server has to bring level 8 back
        // to disk. Repair staying null shows that it did not come from a copy.
        File.Delete(SaveFile);                      // and again, just before the end
        Restart(SaveFile);
        Assert.Null(Server.Feature<Accounts>().Realm.Store.Repair);
        await robot.StartPressue(Server.Port);
        Assert.Equal(8, Peek(robot, player => player.Profile.Level));
        Delete();
    }

    [Fact]
    public async Task WhoLosesTheLogHasLostAMinuteAtMost()
    {
        Restart(SaveFile);
        var robot = await EnterGrown(level: 7);
        // Ticks are called directly, so a minute of the server's upkeep passes without waiting.
        for (var second = 0; second <= 60; second++) Server.Tick();
        var alone = Path.Combine(_folder.FullName, "alone.db");
        // Only the main file is copied, without the "-wal" log beside it. Whatever SQLite had not
        // yet moved from the log into the main file would be missing at the next start.
        File.Copy(SaveFile, alone);
        Restart(alone);
        await robot.StartPressue(Server.Port);
        Assert.Equal(7, Peek(robot, player => player.Profile.Level));
        Delete();
    }

    [Fact]
    public void WithoutAWholeCopyTheGameBeginsAnewAndKeepsTheDamagedFile()
    {
        File.WriteAllText(SaveFile, "this was a save once");
        Restart(SaveFile);
        var repair = Server.Feature<Accounts>().Realm.Store.Repair!;
        // CopyOf is null because no copy could be used, while Aside leads to the damaged file,
        // whose text must be unchanged.
        Assert.Null(repair.CopyOf);
        Assert.Equal("this was a save once", File.ReadAllText(repair.Aside!));
        Delete();
    }

    [Fact]
    public async Task ACopyThatIsPutInTheSavesPlaceStaysAsItIsBesideTheLogOfAKilledServer()
    {
        Restart(SaveFile);
        await Enter();
        Server.Dispose();
        File.Copy(Copies()[0], SaveFile, overwrite: true);
        Restart(SaveFile);
        await Enter();
        // The log is saved while the server still runs, since SQLite normally removes it when the
        // last connection closes. It holds the second robot's entry, which the copy lacks.
        File.Copy(SaveFile + "-wal", SaveFile + "-left");
        Server.Dispose();

        File.Copy(Copies()[0], SaveFile, overwrite: true);
        // Puts the leftover log beside the restored copy, as if the server had been killed. Were
        // SQLite to play it into the copy, the second account and role would reappear, so one of
        // each is expected.
        File.Move(SaveFile + "-left", SaveFile + "-wal");
        Restart(SaveFile);
        Assert.Single(Server.Accounts()!);
        Assert.Equal(1, Server.Feature<Accounts>().Realm.Store.First("SELECT count(*) FROM roles", row => row.GetInt32(0)));
        Delete();
    }

    /// <summary>
    /// Nine days with two changes each give copies 1 to 18, where day n makes 2n-1 and 2n. The even
    /// numbers from 6 to 18 are the last of seven days; 17 stays as well because it is among the
    /// newest. Copy 15 is neither and goes.
    /// </summary>
    [Fact]
    public async Task TheLastCopiesStayAndOneOfEachDay()
    {
        Restart(SaveFile);
        var robot = await Enter();
        for (var day = 0; day < 9; day++)
        {
            for (var time = 0; time < 2; time++)
            {
                await robot.StartPressue(Server.Port);
                Server.Act(robot.roleID, player => player.Bag.Add(Currency.Gold, 1));
                Restart(SaveFile);
            }
            // After the fifth day the clock jumps back 400 days, so copies 11 to 18 are made at
            // earlier dates than 1 to 10. Sorting by date would throw away the wrong ones.
            Clock.Now += TimeSpan.FromDays(day == 4 ? -400 : 1);        // the clock was wrong: the order is that of the copies
        }
        Server.Dispose();
        var numbers = Copies().Select(copy => int.Parse(Path.GetFileName(copy).Split('-')[0], CultureInfo.InvariantCulture));
        Assert.Equal([6, 8, 10, 12, 14, 16, 17, 18], numbers);
        Delete();
    }

    /// <summary>Clients keep records by role number alone, so roles of two servers must not share one.</summary>
    [Fact]
    public void EachNewSaveNumbersItsRolesFromAnotherBeginning()
    {
        var files = new[] { "one.db", "other.db" }.Select(name => Path.Combine(Path.GetDirectoryName(SaveFile)!, name)).ToList();
        // The first pass creates both files and the second reopens them. The beginning must differ
        // between the files, yet stay the same for each.
        var (first, again) = (files.ConvertAll(FirstNumber), files.ConvertAll(FirstNumber));
        Assert.NotEqual(first[0], first[1]);
        Assert.Equal(first, again);

        static long FirstNumber(string file)
        {
            using var store = new Store(new ServerOptions(ContentFolder, file), new ServerLog(null));
            // SQLite keeps the last number given out per AUTOINCREMENT table here. No role exists
            // yet, so the row must have been written when the save was made.
            return store.First("SELECT seq FROM sqlite_sequence WHERE name = 'roles'", row => row.GetInt64(0));
        }
    }

    [Theory]
    [InlineData("none")]
    [InlineData("spoilt at its start")]
    [InlineData("gone")]
    public async Task AnOlderGameLeavesTheSaveOfANewerOneAsItIs(string damage)
    {
        Restart(SaveFile);
        await EnterGrown(level: 7);
        Server.Dispose();
        // Copies are marked as newer too. With the save gone, or its first 100 bytes spoilt, where
        // SQLite keeps user_version, only they can still tell that a newer game wrote it.
        foreach (var file in Copies().Append(SaveFile)) Run(file, $"PRAGMA user_version = {Store.Form + 1}");
        if (damage != "none") Damage(damage);
        var before = Files();
        Assert.Equal(SaveFault.Newer, Assert.Throws<SaveException>(() => Restart(SaveFile)).Fault);
        Assert.Equal(before, Files());
        Delete();

        // Maps each path to a hash of its content, so a file that is added, removed, renamed or
        // changed makes the two maps differ.
        Dictionary<string, string> Files() => _folder.GetFiles("*", SearchOption.AllDirectories)
            .ToDictionary(file => file.FullName, file => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file.FullName))));
    }

    [Fact]
    public void ASaveWithoutANumberGetsTodays()
    {
        Restart(SaveFile);
        Server.Dispose();
        // Zero is what SQLite reports for a database whose user_version was never set.
        Run(SaveFile, "PRAGMA user_version = 0");
        Restart(SaveFile);
        Assert.Equal(Store.Form, Server.Feature<Accounts>().Realm.Store.First("PRAGMA user_version", row => row.GetInt32(0)));
        Delete();
    }

    [Fact]
    public void TwoServersNeverOpenOneSave()
    {
        Restart(SaveFile);
        // Calls Start directly, because Restart stops the running server first and would leave
        // nothing to collide with.
        var refused = Assert.Throws<SaveException>(() => GameServer.Start(new ServerOptions(ContentFolder, SaveFile)));
        Assert.Equal(SaveFault.InUse, refused.Fault);
        Delete();
    }

    /// <summary>On Windows, virus scanners and backups hold files for a moment.</summary>
    [Fact]
    public void ASaveThatAnotherProgramReadsIsWaitedFor()
    {
        Restart(SaveFile);
        Server.Dispose();
        // The file stays locked for the whole attempt, so waiting has to end at some time with
        // InUse.
        using (Read())
            Assert.Equal(SaveFault.InUse, Assert.Throws<SaveException>(() => Restart(SaveFile)).Fault);

        var other = Read();
        // Here the lock goes after 200 milliseconds, while Restart is already trying, so it must
        // succeed without an error.
        using (new Timer(_ => other.Dispose(), null, 200, Timeout.Infinite)) Restart(SaveFile);
        Delete();

        FileStream Read() => File.Open(SaveFile, FileMode.Open, FileAccess.Read, FileShare.None);
    }

    [Fact]
    public async Task ACopyThatCannotBeMadeKeepsNobodyFromLeavingAndIsMadeTheNextTime()
    {
        Restart(SaveFile);
        await Enter();
        var copies = Directory.CreateDirectory(SaveFile + ".copies");
        using (File.Create(Path.Combine(copies.FullName, "draft")))     // on Windows that is in the way
        {
            // Outside Windows an open file hinders nobody, so there the folder loses its write
            // permission instead. Dispose must return all the same.
            if (!OperatingSystem.IsWindows()) copies.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserExecute;
            Server.Dispose();
        }
        if (!OperatingSystem.IsWindows()) copies.UnixFileMode |= UnixFileMode.UserWrite;

        Restart(SaveFile);
        Server.Dispose();
        // Copies lists every file in the folder, so this also shows that no draft was left behind.
        Assert.EndsWith(".db", Assert.Single(Copies()));
        Delete();
    }

    [Fact]
    public async Task WithAFullDiskARequestWaitsAndLosesNothing()
    {
        // The silence limit of 2 seconds is shorter than the wait of about 4 below, so only the
        // heartbeats keep the robot connected.
        Restart(ServerOptions.NoFile, options => options with { LongestSilence = TimeSpan.FromSeconds(2) });
        var (robot, store) = (NewRobot(), Server.Feature<Accounts>().Realm.Store);
        await robot.Login(Server.Port);
        await robot.CreateRole();
        var code = await robot.ChooseRole();
        // Sets the limit to the present size, so that a write that needs another page fails as on
        // a full disk. It comes after the role is chosen, so that entering is what gets stuck.
        LetGrow(store.First("PRAGMA page_count", row => row.GetInt64(0)));
        await robot.SendEntry(code);
        Assert.Equal("SC_SaveState", (await robot.Line.Next())!.Name);
        await robot.Send("CS_PlayerLoaded", -1);
        using var stranger = await RobotLine.Connect(Events, Server.Port);
        // A second client asks while there is no room; its answer, too, is awaited only after the
        // limit is lifted.
        await stranger.Send("CD_QuickUser");
        for (var second = 0; second < 4; second++, await Task.Delay(1000)) await robot.Line.Send(Frames.Heartbeat().Written);

        LetGrow(1_000_000);
        await stranger.Until("DC_QuickUserResult");
        // The first value 0 tells the robot that saving works again, and this must reach it before
        // the map has loaded.
        Assert.Contains(await robot.Line.Until("SC_EntityLoadFinish"), heard => heard.Name == "SC_SaveState" && heard.Int(0) == 0);
        Assert.True(Peek(robot, player => player.Profile.HasEntered));

        void LetGrow(long pages) => store.First($"PRAGMA max_page_count = {pages}", row => row.GetInt64(0));
    }

    [Fact]
    public void WhatWaitsForRoomIsThereAfterwardsForWhoeverLookedMeanwhile()
    {
        using var store = new Store(new ServerOptions(ContentFolder, ServerOptions.NoFile), new ServerLog(null));
        // A text of 1,048,576 characters cannot fit into whatever room the existing pages have
        // left, so the commit surely needs new ones.
        var part = new string('1', 1 << 20);
        LetGrow(store.First("PRAGMA page_count", row => row.GetInt64(0)));
        store.Begin();
        store.WritePart(Work.Everybody, "part", part, now: 1);
        // The exception carries what could not be written. After the rollback this is the only
        // place that still holds it, until Save writes it below.
        var unsaved = Assert.Throws<NoRoomException>(store.Commit).Unsaved;
        store.RollBack();
        // This look in between must not make "none" stick: the same read after Save has to return
        // the text.
        Assert.Equal("none", Read());

        LetGrow(1_000_000);
        store.Save(unsaved);
        Assert.Equal(part, Read());

        void LetGrow(long pages) => store.First($"PRAGMA max_page_count = {pages}", row => row.GetInt64(0));

        // Reads within its own transaction and rolls it back, so that the look itself leaves
        // nothing open or written.
        string Read()
        {
            store.Begin();
            var json = store.ReadPart(Work.Everybody, "part", "none").Json;
            store.RollBack();
            return json;
        }
    }

    [Fact]
    public async Task AfterAFalseDateNothingWaitsForIt()
    {
        Restart(SaveFile);
        var robot = await EnterGrown(level: 30, wonThrough: 2008);
        var truth = Clock.Now;
        Clock.Now += TimeSpan.FromDays(400);
        await robot.StartPressue(Server.Port);
        Server.Act(robot.roleID, SoundRequest.Provide);
        // The requests are gathered inside Act and sent afterwards, one by one, over the robot's
        // line, so the server handles them as it would a client's.
        List<SoundRequest> sound = [];
        Server.Act(robot.roleID, player => sound = SoundRequest.InTheWorld(player));
        foreach (var request in sound) await robot.Line.Send(request.Name, [.. request.Values]);
        await Drain(robot);
        Server.Act(robot.roleID, player => player.Grow(level: 30, wonThrough: 2008));
        Server.Act(robot.roleID, player => (player.Profile.Stamina, player.Profile.StaminaSince) = (20, Clock.Now.ToUnixTimeSeconds()));
        // Proves that the false year did leave many dates in the save; without this the empty list
        // further down would mean nothing.
        Assert.True(FalseDates(truth).Count > 10);

        Clock.Now = truth;
        await robot.StartPressue(Server.Port);
        // Each part is read once under the true clock, since a false date may be put right only
        // when its part is used.
        Server.Act(robot.roleID, ReadAll);
        Assert.Empty(FalseDates(truth));
        Clock.Now += TimeSpan.FromHours(5);
        await robot.StartPressue(Server.Port);
        var now = Clock.Now.ToUnixTimeSeconds();
        // Five hours at one point per six minutes bring 50, so 20 becomes about 70. Had the false
        // date stayed, stamina would still be near 20.
        Assert.InRange(Peek(robot, player => player.Profile.Stamina), 60, 100);
        Assert.InRange(Peek(robot, player => now - player.State<IdleState>().Since), 5 * 3600, 5 * 3600 + 60);
        // Both days' lunch.
        Assert.Equal(2, Peek(robot, player => player.State<MailState>().Letters.Count(letter => letter.Template == 2)));
        Delete();
    }

    [Theory]
    [InlineData(-12)]
    [InlineData(9)]
    public async Task AnEveningWithAWrongClockCostsNothing(int years)
    {
        const int lunch = 2, boss = 101;
        var robot = await EnterGrown(level: 30, wonThrough: 2008);
        Server.Act(robot.roleID, player => Server.Feature<Mail>().Send(player.Id, boss));
        // Builds up a normal stock of letters and sign-ins first, against which the evening with
        // the wrong clock is measured.
        for (var day = 0; day < 3; day++) await NextEvening(Clock.Now.AddDays(1));
        var before = Waiting();

        var truth = Clock.Now;
        await NextEvening(truth.AddYears(years));
        await NextEvening(truth);
        // Two more sign-ins follow, one at the false date and one on an evening already signed,
        // and together they add just one. The boxes must be as many as before.
        Assert.Equal((before.Boxes, before.Signed + 1), (Waiting().Boxes, Waiting().Signed));
        Assert.True(Waiting().Lunches >= before.Lunches);

        for (var day = 0; day < 9; day++) await NextEvening(Clock.Now.AddDays(1));
        Assert.Equal(before.Boxes, Waiting().Boxes);
        Assert.InRange(Waiting().Lunches, 3, 4);        // those of a few days, and no more

        async Task NextEvening(DateTimeOffset time)
        {
            Clock.Now = time;
            await robot.StartPressue(Server.Port);
            await Ask(robot, "CS_SignIn");
        }

        (int Boxes, int Lunches, int Signed) Waiting() => Peek(robot, player =>
        {
            // Counts only letters that have not expired by the current clock, so a letter given a
            // too early end shows up as lost.
            var letters = player.State<MailState>().Letters.FindAll(letter => letter.ExpiresAt > Clock.Now.ToUnixTimeSeconds());
            return (letters.Count(letter => letter.Template is 1 or boss), letters.Count(letter => letter.Template == lunch),
                player.State<SignInState>().Signed.Count);
        });
    }

    /// <summary>
    /// Unix seconds of our time have ten digits; the word boundaries keep parts of longer numbers
    /// out.
    /// </summary>
    [GeneratedRegex(@"\b\d{10}\b")]
    private static partial Regex Seconds { get; }

    /// <summary>
    /// Ordinal order has to match the order of making, oldest first, since tests pick copies by
    /// index. That holds as long as the leading numbers are equally wide.
    /// </summary>
    private string[] Copies() => [.. Directory.GetFiles(SaveFile + ".copies").Order(StringComparer.Ordinal)];

    private static void Run(string file, string sql)
    {
        // Without pooling the file is really closed on disposal. A pooled connection would keep it
        // open and get in the way of later moves, deletions and exclusive opening.
        using var save = new SqliteConnection($"Data Source={file};Pooling=false");
        save.Open();
        using var command = new SqliteCommand(sql, save);
        command.ExecuteNonQuery();
    }

    private void Delete()
    {
        // Open files cannot be deleted on Windows. Some tests have stopped the server already, so
        // Dispose has to bear a second call.
        Server.Dispose();
        _folder.Delete(recursive: true);
    }

    private void Damage(string how)
    {
        if (how == "gone")
        {
            File.Delete(SaveFile);
            return;
        }
        // Sharing is allowed both ways because the server may have the save open while it is
        // damaged.
        using var file = File.Open(SaveFile, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        // The text case overwrites two bytes at each find, which breaks the JSON but leaves
        // SQLite's page structure intact. The page case rounds down to a page start: a find at
        // 9000 gives 9000 / 4096 * 4096 = 8192, where 100 bytes destroy the page's header. Both
        // look for level 7, so the test must have saved a role of that level.
        if (how == "cut short") file.SetLength(file.Length / 2);
        else if (how == "spoilt in a text")
        {
            // Rows that were written over leave old copies behind.
            for (var at = 0; bytes.AsSpan(at).IndexOf("\"Level\":7"u8) is >= 0 and var next; at += next + 2) Spoil(at + next, 2);
        }
        else if (how == "spoilt in a page") Spoil(bytes.AsSpan().IndexOf("\"Level\":7"u8) / 4096 * 4096, 100);
        else Spoil(0, 100);

        // Writes over bytes in place, so the file keeps its length and all that follows stays
        // where it was.
        void Spoil(int from, int count)
        {
            file.Position = from;
            file.Write(Encoding.ASCII.GetBytes(new string('#', count)));
        }
    }

    // All saved numbers that can only be moments of the false year.
    private List<string> FalseDates(DateTimeOffset truth)
    {
        using var save = new SqliteConnection($"Data Source={SaveFile};Pooling=false");
        save.Open();
        using var command = new SqliteCommand("SELECT part, json FROM role_state UNION ALL SELECT part, json FROM realm_state", save);
        using var rows = command.ExecuteReader();
        // The window opens 100 days after the true time, beyond ordinary near deadlines, and spans
        // 4e7 seconds, about 463 days. Moments around day 400, where the false clock stood, fall
        // well inside.
        var (from, found) = (truth.AddDays(100).ToUnixTimeSeconds(), new List<string>());
        while (rows.Read())
            found.AddRange(Seconds.Matches(rows.GetString(1))
                .Where(number => long.Parse(number.Value) is var time && time > from && time < from + 4e7)
                .Select(number => $"{rows.GetString(0)}: {number}"));
        return found;
    }

    // As each feature does when it is used.
    private void ReadAll(Player player)
    {
        // Goes by the part names found in the save, so a new kind of state is covered without a
        // change here. Realm parts may carry a number after a dash: "Name-3" is read as type Name
        // with 3, and a plain "Name" with 0.
        var realm = Server.Feature<Accounts>().Realm;
        foreach (var part in realm.Store.All("SELECT DISTINCT part FROM role_state", row => row.GetString(0)))
            Read(typeof(Player).GetMethod(nameof(Player.State))!, part, player);
        foreach (var part in realm.Store.All("SELECT part FROM realm_state", row => row.GetString(0)))
            Read(typeof(Realm).GetMethod(nameof(Realm.Shared))!, part.Split('-')[0], realm,
                int.Parse(part.Split('-').ElementAtOrDefault(1) ?? "0"));

        // The part's name must be that of a type in the server's namespace. Otherwise GetType
        // gives null and MakeGenericMethod throws, which fails the test.
        static void Read(MethodInfo method, string part, object owner, params object[] number) =>
            method.MakeGenericMethod(typeof(Realm).Assembly.GetType("Lantern.Server." + part)!).Invoke(owner, number);
    }
}
