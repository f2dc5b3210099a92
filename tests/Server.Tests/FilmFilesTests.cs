/*
 * Checks the upload and download of films over HTTP on the port that also serves the game. Send
 * posts a film, and the first line of the reply is its address, which a player then shares with
 * CS_AddOpinion. Tests that look at files on disk restart the server with a save in Folder, and
 * must dispose of the server before they delete that folder. Film, Picture, WebP, Claiming and
 * WithAList build good and spoilt archives byte by byte.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Lantern.Robots;

namespace Lantern.Server.Tests;

/// <summary>Films that players share, over HTTP on the game's port.</summary>
public sealed class FilmFilesTests : ServerTest
{
    /// <summary>
    /// Static, so all tests of this class use the same folder. xunit runs them one after another,
    /// and each that creates the folder has to delete it at its end.
    /// </summary>
    private static readonly string Folder = Path.Combine(Path.GetTempPath(), $"film-files-{Guid.NewGuid():N}");

    private readonly HttpClient _client = new();

    /// <summary>
    /// Worked out at each use, because a restart can change the port.
    /// </summary>
    private string Root => $"http://127.0.0.1:{Server.Port}";
    /// <summary>
    /// Leaves out the save and the files beside it whose names begin alike, but not the folder
    /// save.db.films, which begins the same way. Nothing is stored: each enumeration reads the disk
    /// again, and the comparison at the end of the first test relies on that.
    /// </summary>
    private static IEnumerable<string> Kept => Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(Folder, file))
        .Where(file => !file.StartsWith("save.db", StringComparison.Ordinal) || file.Contains("films"));

    [Fact]
    public async Task AFilmIsTakenInAndHandedOutAndNothingElseIs()
    {
        Directory.CreateDirectory(Folder);
        Restart(Path.Combine(Folder, "save.db"));
        // The two first bytes mark a JPEG. The picture is stored without compression, so the film
        // really is over 700,000 bytes long and the broken upload below has something to cut off.
        var film = Film("0001.jpg", [0xFF, 0xD8, .. new byte[700_000]]);
        Assert.Equal(HttpStatusCode.Forbidden, (await Send(film)).StatusCode);         // only players in the world may upload
        await Enter();

        var answer = await Send(film);
        var address = (await answer.Content.ReadAsStringAsync()).Split('\n')[0];
        Assert.StartsWith($"{Root}/videodown?path=", address);
        Assert.Equal(film, await _client.GetByteArrayAsync(address));
        var kept = Kept.ToList();
        Assert.Single(kept);

        (string Case, byte[] File, string Name, string Field, HttpStatusCode Answer)[] refused =
        [
            ("a path up", film, "../save.film", "file", HttpStatusCode.BadRequest),
            ("a path of another system", film, @"C:\save.film", "file", HttpStatusCode.BadRequest),
            ("a program", film, "film.exe", "file", HttpStatusCode.BadRequest),
            ("another field", film, "film.film", "save", HttpStatusCode.BadRequest),
            ("nothing", [], "film.film", "file", HttpStatusCode.BadRequest),
            ("a text", "no film"u8.ToArray(), "film.film", "file", HttpStatusCode.UnsupportedMediaType),
            ("half a film", film[..(film.Length / 2)], "film.film", "file", HttpStatusCode.UnsupportedMediaType),
            ("a zip with a program", Film("0001.jpg", [0xFF, 0xD8], "run.exe"), "film.film", "file", HttpStatusCode.UnsupportedMediaType),
            ("a picture that is none", Film("0001.jpg", [1, 2, 3]), "film.film", "file", HttpStatusCode.UnsupportedMediaType),
            ("a rate without end", Film("0001.jpg", [0xFF, 0xD8], "rate.txt", new byte[1 << 20]), "film.film", "file",
                HttpStatusCode.UnsupportedMediaType),
            ("a picture larger than any screen", Film("0001.jpg", [0xFF, 0xD8], "0002.jpg", Picture(7990, 7990)), "film.film", "file",
                HttpStatusCode.UnsupportedMediaType),
            ("a WebP picture that is as large", Film("0001.webp", WebP(7990, 7990)), "film.film", "file",
                HttpStatusCode.UnsupportedMediaType),
            ("a picture whose size never comes", Film("0001.jpg", [0xFF, 0xD8, .. Enumerable.Repeat((byte)0xFF, 2 << 20)]), "film.film",
                "file", HttpStatusCode.UnsupportedMediaType),
            ("names without end", WithAList(50_000), "film.film", "file", HttpStatusCode.UnsupportedMediaType),
            ("sizes beyond all numbers", Claiming(long.MaxValue), "film.film", "file", HttpStatusCode.UnsupportedMediaType),
            ("too much", new byte[(80 << 20) + 5000], "film.film", "file", HttpStatusCode.RequestEntityTooLarge),
        ];
        // Each row spoils one thing. Names, fields and empty files give 400, bad contents 415 and
        // too many bytes 413: the last row has 80 MiB, which are 83,886,080 bytes, and 5000 more.
        // Every refusal must also explain itself in a sentence, hence the full stop.
        foreach (var (what, file, name, field, status) in refused)
        {
            var refusal = await Send(file, name, field);
            Assert.Equal((what, status), (what, refusal.StatusCode));
            Assert.EndsWith(".", await refusal.Content.ReadAsStringAsync());
        }
        // Even a good film is refused if the request comes from a page of another origin.
        Assert.Equal(HttpStatusCode.Forbidden, (await Send(film, origin: "http://another.page")).StatusCode);
        // The names stand in the query, where the client does not resolve dots, so the server gets
        // them as written. The last one asks for a film under the name of an unfinished upload.
        foreach (var name in new[] { "", "..", "../save.db", "..%2Fsave.db", "%2Fetc%2Fpasswd", "save.db",
            Path.GetFileName(kept[0]) + ".part" })
            Assert.Equal((name, HttpStatusCode.NotFound), (name, (await _client.GetAsync($"{Root}/videodown?path={name}")).StatusCode));

        using (var broken = new TcpClient("127.0.0.1", Server.Port))
        {
            // Written by hand, because HttpClient would not send less than it has announced: the
            // head promises the whole film, but only 300,000 bytes follow.
            var head = $"POST /videotest HTTP/1.1\r\nContent-Length: {film.Length}\r\nContent-Type: multipart/form-data; boundary=x\r\n\r\n"
                + "--x\r\nContent-Disposition: form-data; name=\"file\"; filename=\"film.film\"\r\n\r\n";
            var line = broken.GetStream();
            line.Write([.. Encoding.ASCII.GetBytes(head), .. film[..300_000]]);
            // Closes only the sending side, so the server sees the end of the data and its answer
            // can still be read.
            broken.Client.Shutdown(SocketShutdown.Send);
            Assert.Contains("The film broke off.", new StreamReader(line).ReadToEnd());
        }
        // Neither the refused files nor the broken one may leave anything behind.
        Assert.Equal(kept, Kept);
        Server.Dispose();
        Directory.Delete(Folder, true);
    }

    [Fact]
    public async Task AFilmIsSharedByWhoHasSentItAndOnlyOnceAndNobodyFillsTheFolder()
    {
        const int free = 100, dear = 500;
        var (author, thief) = (await EnterGrown(30, 4008), await EnterGrown(30, 4008));
        var address = (await (await Send(Film("0001.jpg", Picture(1920, 1080)))).Content.ReadAsStringAsync()).Split('\n')[0];
        async Task<int> Share(ServerRobot who, int topic, string film) =>
            (await who.Ask("CS_AddOpinion", "SC_AddOpinionRet", topic, "mine", 0, -1, film, 0)).Int(0);
        // Worked out from left to right: once the author has shared the film, nobody can share it
        // again, neither the thief nor the author himself.
        Assert.Equal((1, 0, 0, 0),
            (await Share(author, dear, address), await Share(thief, free, address), await Share(thief, 1001, address),
                await Share(author, free, address)));

        // 300 << 20 are 300 MiB, put down to the author as if he had shared a film of that size,
        // so that he has no room left.
        Server.Act(author.roleID,
            player => player.Realm.Shared<CommentThread>(1001).Comments.Add(new Comment { Author = author.roleID, FilmSize = 300 << 20 }));
        // The first film is used up, so a new one is needed. The author is refused for want of
        // room, which leaves the film unshared, and the other player can still share it.
        address = (await (await Send(Film("0001.jpg", Picture(1920, 1080)))).Content.ReadAsStringAsync()).Split('\n')[0];
        Assert.Equal((0, 1), (await Share(author, free, address), await Share(thief, free, address)));
    }

    [Fact]
    public async Task WhoSendsFilmsWithoutSharingThemTakesNobodysRoom()
    {
        Directory.CreateDirectory(Folder);
        Restart(Path.Combine(Folder, "save.db"));
        var robot = await Enter();
        var shared = await Next();
        await Ask(robot, "CS_AddOpinion", 100, "mine", 0, -1, shared, 0);
        for (var more = 0; more < 12; more++) await Next();
        // Thirteen films were sent. The shared one stays and eight of the twelve others with it;
        // four had to make room.
        Assert.Equal(9, Kept.Count());
        // The shared film is the oldest, so a server that simply dropped the oldest would fail
        // here.
        Assert.Equal(HttpStatusCode.OK, (await _client.GetAsync(shared)).StatusCode);
        Server.Dispose();
        Directory.Delete(Folder, true);

        async Task<string> Next() => (await (await Send(Film("0001.jpg", [0xFF, 0xD8]))).Content.ReadAsStringAsync()).Split('\n')[0];
    }

    [Fact]
    public async Task AFilmWaitsForTheOwnerIfHeWantsThatAndWhoWasCutOffGetsTheRest()
    {
        Directory.CreateDirectory(Folder);
        Restart(Path.Combine(Folder, "save.db"), options => options with { ReviewsFilms = true });
        var (author, other) = (await Enter(), await Enter());
        var film = Film("0001.jpg", [0xFF, 0xD8, .. new byte[700_000]]);
        var address = (await (await Send(film)).Content.ReadAsStringAsync()).Split('\n')[0];
        await Ask(author, "CS_AddOpinion", 100, "mine", 0, -1, address, 0);
        // Asks for one of the two lists of opinions on topic 100 and tells whether the text occurs
        // in the answer.
        async Task<bool> Sees(ServerRobot who, string list, string text) =>
            (await who.Ask($"CS_{list}", $"SC_{list}", 100, 0, true, 5)).Text(0).Contains(text);

        // While the film waits, its author sees his opinion with status 0 and the others do not
        // see it at all.
        Assert.Equal((true, false), (await Sees(author, "LoadRolePVEOpinion", "status=0"), await Sees(other, "LoadPVEOpinion", "mine")));
        Assert.Equal(HttpStatusCode.NotFound, (await _client.GetAsync(address)).StatusCode);
        var waiting = Directory.GetFiles(Folder, "*.film", SearchOption.AllDirectories).Single();
        // This is how the owner approves a film: he moves it from the folder of the waiting ones
        // to the one above. The server has to notice without a restart.
        File.Move(waiting, Path.Combine(Path.GetDirectoryName(waiting)!, "..", Path.GetFileName(waiting)));
        Assert.Equal((true, true), (await Sees(author, "LoadRolePVEOpinion", "status=1"), await Sees(other, "LoadPVEOpinion", "mine")));
        var index = Peek(author, player => player.Realm.Feature<Comments>().ThreadOf(100).Comments[^1].Index);
        // A change to an opinion may bring a new text but no foreign address: the text is shown,
        // the link is not.
        await Ask(author, "CS_AddOpinion", 100, "mine still", 0, index, "http://another.page/any.film", 0);
        Assert.Equal((true, false),
            (await Sees(other, "LoadPVEOpinion", "mine still"), await Sees(other, "LoadPVEOpinion", "another.page")));

        // An open range from byte 600,000 to the end, as a client asks after a broken download.
        // The answer must name the length of the whole film but carry only the rest.
        var request = new HttpRequestMessage(HttpMethod.Get, address) { Headers = { Range = new(600_000, null) } };
        var rest = await _client.SendAsync(request);
        Assert.Equal((HttpStatusCode.PartialContent, film.Length), (rest.StatusCode, (int)rest.Content.Headers.ContentRange!.Length!));
        Assert.Equal(film[600_000..], await rest.Content.ReadAsByteArrayAsync());

        // A film that an earlier server has kept elsewhere comes along.
        var (save, former) = (Path.Combine(Folder, "save.db"), Path.Combine(Folder, "former"));
        // The server must have let go of the folder before it is moved away.
        Server.Dispose();
        Directory.Move(save + ".films", former);
        Restart(save, options => options with { FormerFilmFolder = former });
        // Films are handed out only to addresses with a player in the world, so someone has to
        // enter again after the restart.
        await other.StartPressue(Server.Port);
        // Only path and query of the old address are used, since the port may be another one now.
        Assert.Equal(film, await _client.GetByteArrayAsync(Root + new Uri(address).PathAndQuery));
        Server.Dispose();
        Directory.Delete(Folder, true);
    }

    [Fact]
    public async Task AFilmOfAFarLandIsPaidForOnce()
    {
        var robot = await EnterGrown(20);
        int Coins() => Peek(robot, player => player.Bag.Count(Currency.Gold));
        async Task<int> See(int system) => (await robot.Ask("CS_SeeVido", "SC_SeeVido_Ret", system, 1, 1)).Int(0);
        var coins = Coins();
        // The second request for system 500 answers 2 instead of 1, and all three together cost 20
        // coins. A price taken twice would show in the next check.
        Assert.Equal((1, 1, 2), (await See(100), await See(500), await See(500)));
        Assert.Equal(coins - 20, Coins());

        // The film is only sent to addresses where a player who may see it is logged in.
        var address = (await (await Send(Film("0001.jpg", [0xFF, 0xD8]))).Content.ReadAsStringAsync()).Split('\n')[0];
        await Ask(robot, "CS_AddOpinion", 500, "mine", 0, -1, address, 0);
        using var stranger = new HttpClient(new SocketsHttpHandler { ConnectCallback = ConnectFromElsewhere });
        // Both clients ask for the same address at the same server; only the address they come
        // from differs.
        Assert.Equal((HttpStatusCode.OK, HttpStatusCode.NotFound),
            ((await _client.GetAsync(address)).StatusCode, (await stranger.GetAsync(address)).StatusCode));

        static async ValueTask<Stream> ConnectFromElsewhere(SocketsHttpConnectionContext context, CancellationToken end)
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            // All of 127.x.x.x is the own machine, so the server sees a caller from another
            // address without a second computer. Port 0 lets the system choose a free one.
            socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.9"), 0));
            await socket.ConnectAsync(context.DnsEndPoint, end);
            // The stream owns the socket, so closing the stream closes the connection too.
            return new NetworkStream(socket, ownsSocket: true);
        }
    }

    /// <summary>A film whose pictures each claim to unpack to that many bytes.</summary>
    private static byte[] Claiming(long size)
    {
        var film = Film("0001.jpg", [0xFF, 0xD8]);
        // Places in an entry of a zip file's central list: 46 fixed bytes, the unpacked size at
        // 24, the length of the extra field at 30. The name "0001.jpg" has 8 characters, so entry
        // and name take 54 bytes.
        const int Head = 46, SizeAt = 24, MoreAt = 30, Name = 8;
        var list = film.AsSpan().IndexOf("PK\x01\x02"u8);
        var entry = film[list..(list + Head + Name)];
        // The greatest 32-bit value says that the true size stands in a Zip64 extra field.
        BitConverter.TryWriteBytes(entry.AsSpan(SizeAt), uint.MaxValue);
        BitConverter.TryWriteBytes(entry.AsSpan(MoreAt), (short)12);
        // The extra field takes 12 bytes: number 1, length 8 and the size itself, which makes the
        // entry 66 bytes long. Two entries of long.MaxValue cannot be added in a long without
        // overflow.
        entry = [.. entry, 1, 0, 8, 0, .. BitConverter.GetBytes(size)];
        // Without a comment the end record is the last 22 bytes. It has to match the new list: two
        // entries on this disk, two in all, 132 bytes together. The start of the list has not
        // moved.
        var end = film[^22..];
        BitConverter.TryWriteBytes(end.AsSpan(8), (short)2);
        BitConverter.TryWriteBytes(end.AsSpan(10), (short)2);
        BitConverter.TryWriteBytes(end.AsSpan(12), 2 * entry.Length);
        return [.. film[..list], .. entry, .. entry, .. end];
    }

    /// <summary>The head of a JPEG file of this size.</summary>
    private static byte[] Picture(int width, int height) =>
        [0xFF, 0xD8, 0xFF, 0xE0, 0, 4, 0, 0, 0xFF, 0xC0, 0, 11, 8, (byte)(height >> 8), (byte)height, (byte)(width >> 8),
            (byte)width, 1, 1, 0x11, 0];

    /// <summary>
    /// Width and height follow at bytes 26 and 28 with the low byte first, the reverse of a JPEG:
    /// 7990 is 0x1F36 and is written as 36 1F.
    /// </summary>
    private static byte[] WebP(int width, int height) =>
        [.. "RIFF\0\0\0\0WEBPVP8 "u8, .. new byte[10], (byte)width, (byte)(width >> 8), (byte)height, (byte)(height >> 8)];

    /// <summary>A film whose list names its picture many times, while its end says that there is one name.</summary>
    private static byte[] WithAList(int names)
    {
        var film = Film("0001.jpg", [0xFF, 0xD8]);
        var list = film.AsSpan().IndexOf("PK\x01\x02"u8);
        // The part between the start of the list and the end record is one entry of 54 bytes.
        // 50,000 of them make 2.7 million bytes, so whoever trusts the count in the end record
        // misses almost all of it.
        return [.. film[..list], .. Enumerable.Repeat(film[list..^22], names).SelectMany(name => name), .. film[^22..]];
    }

    private static byte[] Film(string name, byte[] picture, string? other = null, byte[]? content = null)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            // The first entry is closed before the second is opened, because an archive that is
            // being created allows only one open entry at a time. Stored without compression, the
            // picture's bytes stand in the file as given.
            using (var entry = zip.CreateEntry(name, CompressionLevel.NoCompression).Open()) entry.Write(picture);
            if (other != null)
            {
                using var more = zip.CreateEntry(other).Open();
                // Without content this writes nothing and leaves an empty entry, which is enough
                // where only the name matters.
                more.Write(content);
            }
        }
        // Must come after the archive is closed, for only then are the list and the end record
        // written.
        return bytes.ToArray();
    }

    /// <summary>
    /// Posts the file as the only part of a form. The defaults make a request that the server
    /// accepts, so a caller changes just what he wants to test. The Origin header is sent only if
    /// one is given.
    /// </summary>
    private Task<HttpResponseMessage> Send(byte[] file, string name = "film.film", string field = "file", string? origin = null)
    {
        var form = new MultipartFormDataContent("x") { { new ByteArrayContent(file), field, name } };
        var request = new HttpRequestMessage(HttpMethod.Post, $"{Root}/videotest") { Content = form };
        if (origin != null) request.Headers.Add("Origin", origin);
        return _client.SendAsync(request);
    }
}
