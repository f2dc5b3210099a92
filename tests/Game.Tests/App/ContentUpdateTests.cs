using System.Globalization;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Lantern.Game.Tests;

/// <summary>Starts the whole game against a content host on this machine.</summary>
public sealed class ContentUpdateTests : PlayThrough
{
    private readonly Host _host = new();

    public override void Dispose()
    {
        _host.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ASmallUpdateComesUnaskedTakesEffectAndIsNotFetchedTwice()
    {
        _host.Offer("patch_Common", Bundle("texts/patched.txt"));
        _host.Offer("FONT_COMMON", Bundle("unwanted"), version: "1");
        Start(() => LoginPanel.IsReady);
        Assert.Equal(["patch_Common"], _host.Downloads);
        Assert.NotNull(Content.Text("texts/patched.txt"));

        Start(() => LoginPanel.IsReady);
        Assert.Single(_host.Downloads);
        _host.Dispose();
        Start(() => LoginPanel.IsReady);
        Assert.NotNull(Content.Text("texts/patched.txt"));
    }

    [Fact]
    public void ALargeUpdateAsksFirstAndGoesOnWhereItWasInterrupted()
    {
        _host.Offer("first", Bundle("texts/first.txt", 700_000));
        _host.Offer("second", Bundle("texts/second.txt", 700_000));
        _host.Stalls = "second";
        Start(() => Visible("btnUpdate") && TextOf("m_totalSize").Contains("1.34MB"));
        Assert.Empty(_host.Downloads);
        Tap("btnUpdate");
        Wait(() => _host.Downloads.Count == 2);
        Assert.Contains("50.00%", TextOf("m_loadingPercent"));
        Assert.Equal(["first.zip"], Downloaded());

        _host.Stalls = null;
        Start(() => LoginPanel.IsReady);
        Assert.Equal(["first", "second", "second"], _host.Downloads);
        Assert.Equal(["first.zip", "second.zip"], Downloaded());
    }

    [Fact]
    public void WhatIsWrongIsRefusedAndTheRestArrives()
    {
        _host.Offer("short", Bundle("a"), size: "0.50");
        _host.Offer("long", Bundle("b", 50_000), size: "0.01");
        _host.Offer("junk", "no bundle"u8.ToArray());
        _host.Offer("../../escaped", Bundle("c"));
        _host.Offer("good", Bundle("d"));
        Start(() => LoginPanel.IsReady);
        Assert.Equal(["short", "long", "junk", "good"], _host.Downloads);
        Assert.Equal(["good.zip"], Downloaded());
        var listed = ResourceList.Read(DataFolder.ReadText(LoadSave.DeviceList))!;
        Assert.Equal("good", Assert.Single(listed, record => record.loadType == LoadType.Local).id);
    }

    [Fact]
    public void ANewerMajorVersionStopsAtTheReinstallNotice()
    {
        _host.Version = "2.0";
        _host.Offer("patch", Bundle("a"));
        Start(() => Visible("nodeForceUpdate") && !Visible("btnUpdate"));
        Play(2);
        Assert.False(LoginPanel.isShowLogin);
        Assert.Empty(_host.Downloads);
    }

    [Fact]
    public void AMainScriptThatDoesNotRunStopsOnTheLogoPage()
    {
        _host.Script = "this is not Lua"u8.ToArray();
        Boot(app => (app.isPartUpdate, app.mWebRootPath, Stage.Strict) = (true, _host.Address, false));
        Wait(() => Visible("nodeFailure"));
        Play(1);
        Assert.False(Visible("LoginPanel@01(Clone)"));
    }

    private void Start(Func<bool> reached)
    {
        Reboot(app => (app.isPartUpdate, app.mWebRootPath) = (true, _host.Address));
        Wait(reached);
    }

    // Downloads take real time, so the game's clock runs slowly meanwhile.
    private void Wait(Func<bool> reached) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Stage.Frame(0.0001f);
        return reached();
    }, TimeSpan.FromSeconds(60)), string.Join('\n', Logged));

    private string[] Downloaded() =>
        [.. Directory.GetFiles(Folder, "*.zip*", SearchOption.AllDirectories).Select(file => Path.GetFileName(file)).Order()];

    private static byte[] Bundle(string path, int length = 100)
    {
        using var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var file = zip.CreateEntry(path, CompressionLevel.NoCompression).Open())
            file.Write(new byte[length]);
        return bytes.ToArray();
    }

    private sealed class Host : IDisposable
    {
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        private readonly List<(LoadVo Record, byte[] Bytes)> _offers = [];
        private readonly System.Collections.Concurrent.ConcurrentQueue<string> _downloads = [];

        public Host()
        {
            _listener.Start();
            Address = $"http://{_listener.LocalEndpoint}/";
            _ = Task.Run(Accept);
        }

        public string Address { get; }
        public string Version { get; set; } = "1.4";
        /// <summary>The file of which only half ever arrives.</summary>
        public string? Stalls { get; set; }
        public List<string> Downloads => [.. _downloads];

        public byte[] Script
        {
            set => _offers.Add((new LoadVo("AbWeb/ulua/main.txt", LoadType.Web, ResourceType.ULua, "0", "0", "2"), value));
        }

        public void Offer(string name, byte[] bytes, string version = "2", string? size = null)
        {
            size ??= (bytes.Length / 1048576.0).ToString("0.0000", CultureInfo.InvariantCulture);
            _offers.Add((new LoadVo($"AbWeb/packs/{name}.zip", LoadType.Web, ResourceType.ImagePages, size, "0", version), bytes));
        }

        public void Dispose() => _listener.Dispose();

        private async Task Accept()
        {
            while (true) _ = Answer(await _listener.AcceptTcpClientAsync());
        }

        private async Task Answer(TcpClient client)
        {
            using var stream = new NetworkStream(client.Client, ownsSocket: true);
            var request = new StreamReader(stream);
            var name = Path.GetFileNameWithoutExtension((await request.ReadLineAsync())!.Split(' ')[1]);
            while (await request.ReadLineAsync() is { Length: > 0 }) { }
            var body = name switch
            {
                "version" => Encoding.UTF8.GetBytes($"version={{code='{Version}'}}"),
                "resources" => Encoding.UTF8.GetBytes(ResourceList.Write(_offers.Select(offer => offer.Record))),
                _ => _offers.Single(offer => Path.GetFileNameWithoutExtension(offer.Record.path) == name).Bytes,
            };
            if (name is not ("version" or "resources")) _downloads.Enqueue(name);
            var stalls = name == Stalls;
            var head = $"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
            await stream.WriteAsync(stalls ? body[..(body.Length / 2)] : body);
            if (stalls) await request.ReadLineAsync();
        }
    }
}
