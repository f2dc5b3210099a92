using System.Data.Common;
using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Lantern.Engine;
using Lantern.Game.Debug;
using Lantern.Game.Login;

namespace Lantern.Desktop;

/// <summary>The program: a window with the game in it and, unless another is named, the server that it plays on.</summary>
internal static class Program
{
    private const string Title = "灯影 Lantern Shadow";

    private static int Main(string[] args)
    {
        Options options;
        try
        {
            options = Options.Parse(args);
        }
        catch (ArgumentException error)
        {
            Answer(Console.Error, $"{error.Message}\n\n{Options.Help}");
            return 2;
        }

        try
        {
            if (options.WantsHelp) Answer(Console.Out, Options.Help);
            else Play(options);
            return 0;
        }
        catch (Exception error) when (error is MachineException or InvalidOperationException or IOException or UnauthorizedAccessException
            or SocketException or DbException or Lua.LuaException)
        {
            WDebug.Crash(error);
            Console.Error.WriteLine(options.Develop && error is not MachineException ? error : error.Message);
            // On Windows and macOS the game has no console when it is started by a click.
            if (!OperatingSystem.IsLinux() && options.Picture == null) Window.Complain(Title, error.Message);
            return 1;
        }
    }

    // On Windows, the game that players download has no console.
    private static void Answer(TextWriter console, string text)
    {
        console.WriteLine(text);
        if (Console.OpenStandardOutput() == Stream.Null) Window.Complain(Title, text);
    }

    private static void Play(Options options)
    {
        var began = Stopwatch.GetTimestamp();       // the process may be older, as ./play has built the game in it
        using var folder = new DataFolder(options.Data);
        WDebug.Folder = Path.Combine(folder.Path, "logs");
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => WDebug.Crash(crash.ExceptionObject);
        using var opening = folder.Trouble == null ? new Opening(options, folder.Path) : null;
        Fonts.Require();
        using var stage = new Stage(Content.Locate(), silent: false, folder.Path);
        if (opening != null) opening.Begin();
        else Opening.Tell(folder.Trouble!, retry: null);

        // A signal ends the game as closing the window does; a second one ends it at once.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        void End(PosixSignalContext signal)
        {
            signal.Cancel = !stage.QuitAsked;
            stage.Post(Device.Quit);
        }

        var window = new Window(stage, Title) { Program = "LanternShadow", Icon = Icon(), KeepsSize = options.Picture == null };
        Image? picture = null, reference = null;
        if (options.Picture != null)
            new Node("Photographer") { Survives = true }.Add<Photographer>()
                .Run(TakePicture(stage, began,
                    taken => (picture, reference) = (taken, options.Reference == null ? null : stage.Picture())));
        window.Run();
        if (picture != null) SafeFile.Write(options.Picture!, picture.Encode("png"));
        if (reference != null) SafeFile.Write(options.Reference!, reference.Encode("png"));
    }

    // The picture follows the 22 bytes of an icon file's head.
    private static byte[] Icon()
    {
        using var file = typeof(Program).Assembly.GetManifestResourceStream("icon")!;
        file.Position = 22;
        var picture = new byte[file.Length - file.Position];
        file.ReadExactly(picture);
        return picture;
    }

    private static IEnumerator<Rest> TakePicture(Stage stage, long began, Action<Image> done)
    {
        var latest = Now.Real + 20;
        yield return Rest.Until(() => (LoginPanel.IsReady && !stage.PicturesPending) || Now.Real > latest);
        Console.WriteLine($"Start-up took {Stopwatch.GetElapsedTime(began).TotalSeconds:0.00} s.");
        yield return Rest.Real(1.5f);
        stage.Capture(0, picture =>
        {
            done(picture);
            Device.Quit();
        });
    }

    private sealed class Photographer : Component;
}
