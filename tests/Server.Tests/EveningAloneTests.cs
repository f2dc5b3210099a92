/*
 * Plays hours and days of a lone player in moments by moving the test's clock. Heard is the one
 * way time passes: it moves the clock, sends a heartbeat and collects what the server says; Beat
 * and LinesAfter are built on it. The tests watch chat, letters, invitations to a duel and notices
 * whose table changes while the server runs.
 */
using Lantern.Robots;
using Lantern.Wire;

namespace Lantern.Server.Tests;

/// <summary>An evening with nobody else on the server: robots answer, chat, write and ask for a duel.</summary>
public class EveningAloneTests : ServerTest
{
    private const int Cog = 900001;
    /// <summary>
    /// The same message name answers the player's own line and brings the lines of others. Ask
    /// takes up the first one, and LinesAfter finds those that follow.
    /// </summary>
    private const string Say = "CS_SendChatMsg", Said = "SC_SendChatMsgRet";

    [Fact]
    public async Task ARobotAnswersWhatItUnderstoodAndAdmitsWhatItDidNot()
    {
        var ann = await EnterGrown(12);
        await ann.Ask(Say, Said, 3, "Hello!", Cog);
        // The answer has to take its time: nothing after 2 seconds, exactly one line within the
        // next 6.
        Assert.Empty(await LinesAfter(ann, seconds: 2));
        Assert.Contains("|Hello", Assert.Single(await LinesAfter(ann, seconds: 6)));
        Assert.Contains($"true,{Cog},", (await ann.Ask("CS_GetPrivateList", "SC_GetPrivateListRet")).Text(0));

        var answers = new List<string>();
        for (var line = 0; line < 3; line++)
        {
            await ann.Ask(Say, Said, 3, "xyz", Cog);
            answers.AddRange(await LinesAfter(ann, seconds: 8));
        }
        // The count comes first, because the next check reads the third answer, the one in which
        // the robot admits what he is.
        Assert.Equal(3, answers.Count);
        Assert.Contains("clockwork", answers[2]);
    }

    [Fact]
    public async Task TheCityIsNeverSilentForLongAndNeverNoisy()
    {
        var ann = await EnterGrown(12);
        var lines = new List<string>();
        // Sixty steps of a minute, not one leap of an hour, because each call gives the server
        // only a single heartbeat. 10 to 12 lines an hour mean one about every five or six
        // minutes.
        for (var minute = 0; minute < 60; minute++) lines.AddRange(await LinesAfter(ann, seconds: 60));
        Assert.InRange(lines.Count, 10, 12);
        Assert.All(lines, line => Assert.Equal(2, line.Split('|').Length));

        Server.Act(ann.roleID, player => player.Grow(12, 2008));
        Assert.Contains(await LinesAfter(ann, seconds: 300), line => line.Contains("请大王歇一拍") && !line.Contains("10000"));
    }

    [Fact]
    public async Task ABossWritesOnTheDayAfterAndAFriendOnceAWeek()
    {
        var ann = await EnterGrown(22, wonThrough: 2003);
        await ann.Ask("CS_ApplyFriend", "SC_ApplyFriendRet", Cog);
        await Beat(ann, 1);
        // 86400 seconds are one day.
        await Beat(ann, 86400);
        Assert.DoesNotContain(Letters(ann), letter => letter is > 100 and < 200);       // the study, which answers his riddle, is locked
        Server.Act(ann.roleID, player => player.Grow(22, 2008));
        await Beat(ann, 1);
        Assert.DoesNotContain(102, Letters(ann));
        // One beat for each day, so that the server meets every day instead of leaping over nine.
        for (var day = 0; day < 9; day++) await Beat(ann, 86400);
        var written = Letters(ann);
        // Each boss letter has come exactly once in all these days. Sorting leaves the order of
        // arrival open.
        Assert.Equal([101, 102], written.Where(letter => letter is > 100 and < 200).Order());
        // Ten days have passed since the friendship, one before and nine after the growth, which
        // leaves room for one or two weekly letters.
        Assert.InRange(written.Count(letter => letter == 201), 1, 2);
        Assert.DoesNotContain(202, written);        // she has never been in the ring
        Assert.Equal(0, (await ann.Ask("Backstage_CS_Exchange", "Backstage_SC_Exchange_Ret", "goat")).Int(0));
    }

    [Fact]
    public async Task ARobotFriendOfTheOwnLevelAsksForADuelAndSoonAgainIfHeCameAtABadMoment()
    {
        const int youAreAsked = 2, yes = 1, elsewhere = 4, equal = 900014, strongest = 900040;
        var ann = await EnterGrown(22, wonThrough: 3008);
        foreach (var robot in new[] { Cog, equal, strongest }) await ann.Ask("CS_ApplyFriend", "SC_ApplyFriendRet", robot);
        await Beat(ann, 1);
        // Almost ten minutes pass without an invitation before the player is moved to the city.
        Assert.DoesNotContain(await Heard(ann, 590), heard => heard.Name == "SC_InvitePKRet");
        Server.Act(ann.roleID, player => player.MoveToCity());
        // After the move the invitation falls between 170 and 190 seconds. Of the three friends it
        // is the one called equal who asks, neither Cog nor the strongest.
        Assert.DoesNotContain(await Heard(ann, 170), heard => heard.Name == "SC_InvitePKRet");
        var asked = Assert.Single(await Heard(ann, 20), heard => heard.Name == "SC_InvitePKRet");
        Assert.Equal((youAreAsked, equal), (asked.Int(0), asked.Int(1)));
        await ann.Send("CS_WhetherAcceptPK", equal, elsewhere);
        await Beat(ann, 1);
        // After the answer "elsewhere" he asks again within little more than a minute, far sooner
        // than the first time.
        Assert.Single(await Heard(ann, 70), heard => heard.Name == "SC_InvitePKRet");
        // The second value of the answer identifies the duel and has to go back with the ready
        // message.
        var duel = (await ann.Ask("CS_WhetherAcceptPK", "SC_WhetherAcceptPKRet", equal, yes)).Int(1);
        await ann.Ask("CS_ReadyState", "SC_ReadyStateRet", duel, 1);
        await Beat(ann, 4);
        Assert.Equal(Maps.Arena, Peek(ann, player => player.Map.Id));
    }

    [Fact]
    public async Task NoticesChangeWhileTheServerRuns()
    {
        // The test rewrites a table, so the server gets its own copy of the content and the shared
        // folder stays as it is.
        var folder = Directory.CreateTempSubdirectory("notices");
        try
        {
            CopyContent(folder.FullName, ("scripts", "*"), ("texts", "*"), ("art", "numbers.txt"));
            Restart(ServerOptions.NoFile, options => options with { ContentFolder = folder.FullName });
            var table = Path.Combine(folder.FullName, "scripts", "tables", "notices.lua");
            var ann = await Enter();
            Assert.Equal(3, (await Board()).Count);

            await Change("""
                return {
                  { tab = "A|B", title = "T", text = "New" }, { at = "12:30", text = "Half past" }, { at = "00:00", text = "Midnight" },
                }
                """);
            // Notices with a time do not hang on the board, so only one of the three entries
            // shows.
            Assert.Equal("New", Assert.Single(await Board()).Text(2));
            // The sums fit a clock that starts at noon: 6 seconds for the change and 1800 more
            // lead to 12:30:06, the next leap to 23:59:06, and the last minute crosses midnight.
            Assert.Contains(await Heard(ann, 1800), heard => heard.Name == "Backstage_SC_Notice" && heard.Text(2) == "Half past");
            await Heard(ann, 11 * 3600 + 1740);
            Assert.Contains(await Heard(ann, 60), heard => heard.Name == "Backstage_SC_Notice" && heard.Text(2) == "Midnight");
            // A table that breaks off in the middle must not clear the board: the last good notice
            // stays.
            await Change("return { { tab = ");
            Assert.Single(await Board());

            async Task Change(string text)
            {
                File.WriteAllText(table, text);
                // The write time is pushed past the moment of writing to mark the file as changed.
                // The six seconds after it let the server read the table before the caller looks.
                File.SetLastWriteTimeUtc(table, File.GetLastWriteTimeUtc(table).AddSeconds(1));
                await Beat(ann, 6);
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Keeps the paths relative to the content folder. File.Copy does not overwrite, so two parts
    /// must not name the same file.
    /// </summary>
    private static void CopyContent(string to, params (string Folder, string Files)[] parts)
    {
        foreach (var file in parts.SelectMany(part =>
            Directory.GetFiles(Path.Combine(ContentFolder, part.Folder), part.Files, SearchOption.AllDirectories)))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(ContentFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>
    /// Asks over a fresh connection without entering the world. The first notice says in its field
    /// 4 how many there are, and the loop reads on until that many have come; with one notice it
    /// does not run.
    /// </summary>
    private async Task<List<Heard>> Board()
    {
        using var line = await RobotLine.Connect(Events, Server.Port);
        var board = new List<Heard> { await line.Ask("CD_GetNotice", "Backstage_SC_Notice") };
        while (board.Count < board[0].Int(4)) board.AddRange(await line.Until("Backstage_SC_Notice"));
        return board;
    }

    private List<int> Letters(ServerRobot robot) =>
        Peek(robot, player => player.State<MailState>().Letters.ConvertAll(letter => letter.Template));

    private Task Beat(ServerRobot robot, int seconds) => Heard(robot, seconds);

    /// <summary>
    /// The clock moves first, so that the heartbeat is handled at the new time. However long the
    /// leap, it is one heartbeat; what should happen repeatedly needs several calls. Messages left
    /// unread from before are returned as well.
    /// </summary>
    private async Task<List<Heard>> Heard(ServerRobot robot, int seconds)
    {
        Clock.Now += TimeSpan.FromSeconds(seconds);
        await robot.Line.Send(Frames.Heartbeat().Written);
        return await Drain(robot);
    }

    private async Task<List<string>> LinesAfter(ServerRobot robot, int seconds) =>
        [.. (await Heard(robot, seconds)).Where(heard => heard.Name == Said).Select(heard => heard.Text(2).TrimEnd('\0'))];
}
