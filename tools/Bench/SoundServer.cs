using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;

namespace Lantern.Bench;

/// <summary>
/// A sound server for this run alone, like those on players' desktops, with a device that plays to nobody. PULSE_SERVER can name another
/// one with a device of the same name, such as PipeWire's.
/// </summary>
internal sealed class SoundServer : IDisposable
{
    public const string Device = "ear";

    private const int Continue = 18, Stop = 19;

    private readonly string _folder = Directory.CreateTempSubdirectory("lantern-sound-").FullName;
    private Process? _server;

    /// <param name="driver">The driver by which SDL reaches it: "pulseaudio" or "alsa".</param>
    public SoundServer(string driver)
    {
        SDL3.SDL_SetHintWithPriority(SDL3.SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (Environment.GetEnvironmentVariable("PULSE_SERVER") != null) return;
        Environment.SetEnvironmentVariable("PULSE_SERVER", Address);
        SetVariable("PULSE_SERVER", Address, 1);
        Start();
    }

    private string Address => $"unix:{_folder}/socket";

    public void Start()
    {
        var start = new ProcessStartInfo("pulseaudio",
        [
            "-n", "--exit-idle-time=-1", "--use-pid-file=no", "--log-target=file:" + Path.Combine(_folder, "log"),
            $"--load=module-native-protocol-unix socket={_folder}/socket auth-anonymous=1",
            $"--load=module-null-sink sink_name={Device} rate={Ear.Rate} format=float32le channels=2 norewinds=1",
            "--load=module-null-sink sink_name=screen sink_properties=device.description=screen",
        ]);
        (start.Environment["HOME"], start.Environment["XDG_RUNTIME_DIR"]) = (_folder, _folder);
        _server = Process.Start(start)!;
        for (var tries = 0; !File.Exists(Path.Combine(_folder, "socket")); tries++)
        {
            if (tries == 100 || _server.HasExited) throw new InvalidOperationException("The sound server does not start.");
            Thread.Sleep(50);
        }
    }

    public void Dispose()
    {
        End();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Ends it at once, as a crash does.</summary>
    public void End()
    {
        _server?.Kill();
        _server?.WaitForExit();
        _server?.Dispose();
        _server = null;
        File.Delete(Path.Combine(_folder, "socket"));
    }

    /// <summary>Makes it hang, or lets it go on.</summary>
    public void Hang(bool hangs) => Signal(_server!.Id, hangs ? Stop : Continue);

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Signal(int process, int signal);

    // .NET keeps its own copy of the variables: programs that it starts see a change, but native code in this process does not.
    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetVariable(string name, string value, int overwrite);
}
