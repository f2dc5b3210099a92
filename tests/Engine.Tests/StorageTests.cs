using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Lantern.Engine.Tests;

public class StorageTests : SmallStage
{
    [Fact]
    public void PreferencesAreOnTheDiskAfterTheirFrame()
    {
        using var first = new Stage(Folder, kept: Folder);
        Prefs.Set("count", 3);
        Prefs.Set("name", "小鸣");
        first.Frame();

        using var second = new Stage(Folder, kept: Folder);
        Assert.Equal((3, "小鸣", 9), (Prefs.Int("count"), Prefs.Text("name"), Prefs.Int("name", 9)));
    }

    [Fact]
    public void PreferencesThatFoundNoPlaceAreWrittenAtTheEnd()
    {
        var first = new Stage(Folder, kept: Folder);
        Prefs.Set("count", 3);
        var inTheWay = Directory.CreateDirectory(Path.Combine(Folder, "preferences.json"));
        first.Frame();
        first.Frame();
        Assert.True(inTheWay.Exists);
        inTheWay.Delete();
        first.Dispose();

        using var second = new Stage(Folder, kept: Folder);
        Assert.Equal(3, Prefs.Int("count"));
    }

    [Fact]
    public void AFolderThatHasGrownTooLargeLosesItsOldestFiles()
    {
        foreach (var (age, name) in new[] { "new.log", "old.log", "older.log", "oldest.txt" }.Index())
        {
            File.WriteAllBytes(Path.Combine(Folder, name), new byte[10]);
            File.SetLastWriteTimeUtc(Path.Combine(Folder, name), DateTime.UtcNow.AddDays(-age));
        }
        Folders.ThinOut(Folder, "*.log", most: 25);
        Folders.ThinOut(Path.Combine(Folder, "nowhere"), "*.log", most: 25);
        Assert.Equal(["new.log", "old.log", "oldest.txt"], Directory.GetFiles(Folder).Select(Path.GetFileName).Order());
        Folders.ThinOut(Folder, "*.log", most: 5);
        Assert.Equal(["new.log", "oldest.txt"], Directory.GetFiles(Folder).Select(Path.GetFileName).Order());
    }

    /// <summary>On Windows, virus scanners and backups hold files for a moment.</summary>
    [Theory]
    [InlineData(200, 3)]
    [InlineData(Timeout.Infinite, 0)]
    public void PreferencesThatAnotherProgramHoldsAreWaitedForAndElseLeftAlone(int milliseconds, int seen)
    {
        var path = Path.Combine(Folder, "preferences.json");
        File.WriteAllText(path, "{\"count\": 3}");
        using (var other = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.None))
        using (new Timer(_ => other.Dispose(), null, milliseconds, Timeout.Infinite))
        using (new Stage(Folder, kept: Folder))
        {
            Assert.Equal(seen, Prefs.Int("count"));
            other.Dispose();
            Prefs.Set("name", "小鸣");
        }

        using var next = new Stage(Folder, kept: Folder);
        Assert.Equal(3, Prefs.Int("count"));
    }

    [Theory]
    [InlineData("{\n\"a\": 1,\n\"b\": ", "(3)")]
    [InlineData("[1]", "(1)")]
    [InlineData("", "(1)")]
    [InlineData("{\"a\": \"\\ud800\"}", "(1)")]
    public void ADamagedPreferencesFileIsSetAside(string text, string line)
    {
        File.WriteAllText(Path.Combine(Folder, "preferences.json"), text);
        using var stage = new Stage(Folder, kept: Folder);
        Log.Lines.Add(Logged.Add);
        Assert.False(Prefs.Has("a"));
        Assert.Contains($"preferences.json{line}", Assert.Single(Logged));
        Assert.Equal(text, File.ReadAllText(Assert.Single(Directory.GetFiles(Folder, "*.damaged-*"))));
    }

    [Fact]
    public void AReaderNeverSeesHalfAFile()
    {
        var path = Path.Combine(Folder, "file");
        SafeFile.Write(path, new byte[200_000]);
        var writer = new Thread(() =>
        {
            for (var i = 0; i < 30; i++) SafeFile.Write(path, new byte[200_000]);
        });
        writer.Start();
        while (writer.IsAlive) Assert.Equal(200_000, new FileInfo(path).Length);
    }

    [Fact]
    public void ABundleHidesContentWhileOpenAndABadOneIsRefused()
    {
        var zip = Zip(("texts/Notice.txt", "new"u8.ToArray()));
        Assert.Null(Content.Open(zip[..^9]));
        Assert.Contains("unreadable", Assert.Single(Logged));
        var pack = Content.Open(zip)!;
        Assert.Equal("new", Content.Text("Notice"));
        Content.Close(pack);
        Assert.False(Content.Has("Notice"));
    }

    [Fact]
    public void ABundleWithAnyByteChangedIsRefusedOrHoldsWhatItHeld()
    {
        var notice = "The theatre opens at dusk."u8.ToArray();
        var zip = Zip(("texts/Notice.txt", notice));
        for (var i = 0; i < zip.Length * 8; i++)
        {
            byte[] damaged = [.. zip];
            damaged[i / 8] ^= (byte)(1 << i % 8);
            if (Content.Open(damaged) is not { } pack) continue;
            Assert.All(pack.Files.Values, file => Assert.Equal(notice, file));
            Content.Close(pack);
        }
    }

    [Theory]
    [InlineData("templates/Gone.xml")]
    [InlineData("sound/ui/Gone.ogg")]
    [InlineData("art/pack/Gone.svg")]
    [InlineData("texts/Gone.txt")]
    public void AFileThatGoesWhileTheGameRunsIsNamed(string path)
    {
        Stage.Strict = false;
        SafeFile.Write(Path.Combine(Folder, path), "");
        Stage.Shelf = new Shelf(Folder, []);
        File.Delete(Path.Combine(Folder, path));
        Assert.Null(Content.Make("Gone") ?? Content.Clip("Gone") ?? Content.Image("pack", "Gone") ?? (object?)Content.Text("Gone"));
        Assert.Contains(Logged, line => line.StartsWith($"[Error] {path} cannot be read", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("200 OK\r\nContent-Length: 5\r\n\r\nhello", "hello", false)]
    [InlineData("200 OK\r\nContent-Length: 9\r\n\r\nhello", "", true)]
    [InlineData("404 Not Found\r\nContent-Length: 2\r\n\r\nno", "", true)]
    public void ATransferGivesAllOfAGoodAnswerOrAnError(string answer, string body, bool fails)
    {
        using var host = new TcpListener(IPAddress.Loopback, 0);
        host.Start();
        Transfer? done = null;
        Web.Get($"http://{host.LocalEndpoint}/x", transfer => done = transfer);
        using (var peer = host.AcceptSocket())
        {
            peer.Receive(new byte[4096]);
            peer.Send(Encoding.ASCII.GetBytes($"HTTP/1.1 {answer}"));
        }
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Stage.Frame();
            return done != null;
        }, 60_000));
        Assert.Equal((body, fails), (Encoding.ASCII.GetString(done!.Bytes), done.Error != ""));
    }

    [Fact]
    public void AFilmRunsWhileTheGameIsPausedAndAnythingElseIsRefused()
    {
        var frame = Stage.Picture(0.05f);
        File.WriteAllBytes(Path.Combine(Folder, "film"),
            Zip(("1.webp", frame.Encode("webp")), ("2.jpg", frame.Encode("jpg")), ("rate.txt", "2"u8.ToArray())));
        File.WriteAllText(Path.Combine(Folder, "text"), "no film");
        var film = Make("<picture><Film/></picture>").Get<Film>()!;
        var ends = 0;
        film.Done.Add(_ => ends++);
        Assert.False(film.Open(Path.Combine(Folder, "text"), play: true));
        Assert.True(film.Open(Path.Combine(Folder, "film"), play: true));
        Now.Scale = 0;
        Stage.Play(1.5f);
        Assert.Equal((1, 1f), (ends, film.Length));
        Assert.NotNull(film.Node.Get<Picture>()!.Image);

        // A picture larger than any screen is not shown: unpacking it would hold up the game.
        frame = Image.FromPixels(new uint[2049 * 1025], 2049, 1025);
        File.WriteAllBytes(Path.Combine(Folder, "film"), Zip(("1.jpg", frame.Encode("jpg"))));
        film.Node.Get<Picture>()!.Image = null;
        film.Open(Path.Combine(Folder, "film"), play: true);
        Stage.Play(0.2f);
        Assert.Null(film.Node.Get<Picture>()!.Image);
    }

    [Fact]
    public void AFilmLeavesNoPicturesBehind()
    {
        const int Width = 1920, Height = 1080, Frames = 24, Rounds = 5;
        File.WriteAllBytes(Path.Combine(Folder, "film"), Zip([.. Enumerable.Range(0, Frames)
            .Select(frame => ($"{frame:00}.jpg", Image.FromPixels(new uint[Width * Height], Width, Height).Encode("jpg")))]));
        var film = Make("<picture><Film/></picture>").Get<Film>()!;
        film.Open(Path.Combine(Folder, "film"), play: true);
        Stage.Play(2.1f);
        var before = Environment.WorkingSet;
        for (var round = 0; round < Rounds; round++)
        {
            film.Open(Path.Combine(Folder, "film"), play: true);
            Stage.Play(2.1f);
        }
        Assert.InRange(Environment.WorkingSet - before, long.MinValue, Rounds * Frames * Width * Height * sizeof(uint) / 3L);
    }
}
