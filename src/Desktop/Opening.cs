using System.Data.Common;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Lantern.Engine;
using Lantern.Game.App;
using Lantern.Game.Debug;
using Lantern.Game.Login;
using Lantern.Game.Ui;
using Lantern.Server;

namespace Lantern.Desktop;

/// <summary>Starts the home server and puts the game on the stage. If that fails, a page tells the player why.</summary>
internal sealed class Opening : IDisposable
{
    private const string SaveFile = "server.db";

    private readonly Options _options;
    private readonly ServerOptions _home;
    private Task<GameServer?> _starting;

    /// <summary>The server reads its tables while the stage is being built.</summary>
    public Opening(Options options, string folder)
    {
        _options = options;
        _home = new ServerOptions(Content.Locate(), Path.Combine(folder, SaveFile))
        {
            Log = line => WDebug.Write(LogType.Log, "[Server] " + line),
            HostKey = RandomNumberGenerator.GetHexString(32),
            HasShell = options.Develop,
            CountsStrangers = !options.Develop,     // the load test brings many
            HasTutorial = !options.Develop,
            LongestAbsence = TimeSpan.MaxValue,     // a fight waits, however long the machine sleeps
        };
        _starting = Start();
    }

    /// <summary>Puts the game on the stage, or else the page with the reason.</summary>
    public void Begin()
    {
        try
        {
            SetUp(_starting.GetAwaiter().GetResult());
        }
        catch (Exception error) when (error is IOException or SocketException or DbException or UnauthorizedAccessException
            or InvalidOperationException or Lua.LuaException)
        {
            WDebug.Write(LogType.Error, $"The home server cannot start: {error}");
            var (chinese, english) = Explain(error);
            Tell(new Trouble(chinese, english), retry: error is SaveException { Fault: SaveFault.Newer } ? null : () =>
            {
                _starting = Start();
                Begin();
            });
        }
    }

    /// <summary>Shows why the game cannot begin; also on the console, in case there is no window.</summary>
    public static void Tell(Trouble trouble, Action? retry)
    {
        Console.Error.WriteLine(trouble.English);
        DoorstepView.Open(trouble.Chinese, trouble.English, retry);
    }

    public void Dispose()
    {
        if (_starting.IsCompletedSuccessfully) _starting.Result?.Dispose();
    }

    private static (string Chinese, string English) Explain(Exception error) => (error as SaveException)?.Fault switch
    {
        SaveFault.NoRoom => (
            "磁盘满了，存不了档。\n腾出一点地方，再试一次。",
            "The disk is full, so your game could not be saved.\nMake some room, then try again."),
        SaveFault.InUse => ("你的存档正开在另一个程序里。\n把它关掉，再试一次。", "Your save is open in another program.\nClose it, then try again."),
        SaveFault.NotWritable => (
            "你的存档写不进去。\n也许它属于别的用户，或者磁盘坏了。",
            "Your save cannot be written.\nIt may belong to another user, or the disk is failing."),
        SaveFault.Newer => (
            "你的存档已经在新版本里玩过了。\n请用新版本接着玩。",
            "Your save was played with a newer version of the game.\nStart that one to play on."),
        _ => ($"戏台搭不起来：\n{error.Message}", $"The stage cannot be set up:\n{error.Message}"),
    };

    private Task<GameServer?> Start() => Task.Run(() => _options.Server == null ? GameServer.Start(_home) : null);

    private void SetUp(GameServer? server)
    {
        var app = AppConfig.Open();
        app.homeServer = _options.Server ?? new IPEndPoint(IPAddress.Loopback, server!.Port);
        app.homeServerName = _options.ServerName;
        if (server != null)
            app.homeStage = new HomeStage(_home.HostKey!,
                () => server.Accounts()?.ConvertAll(account => new HomeAccount(account.Name, account.Role)));
        app.isPublish = !_options.Develop;
        app.isArea = !_options.Develop;
        app.isDebugModle = app.isDateEye = _options.Develop;     // what the analytics report goes to the debug log
        app.isPartUpdate = _options.Updates != null;
        app.mWebRootPath = _options.Updates ?? "";
        if (_options.Develop) UIManager.Instance.FollowSavedTemplates();
    }
}
