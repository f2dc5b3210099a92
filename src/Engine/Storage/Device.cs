using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;

namespace Lantern.Engine;

/// <summary>The machine the game runs on.</summary>
public static partial class Device
{
    /// <summary>The local server is reached without any network, so only tests ever switch this off.</summary>
    public static bool Online
    {
        get => !Stage.Current.Service<State>().Offline;
        set => Stage.Current.Service<State>().Offline = !value;
    }

    /// <summary>Whether the machine is online only by a mobile connection, which may cost money by volume. Tests set it.</summary>
    public static bool OnMobileLine
    {
        get => Stage.Current.Service<State>().OnMobileLine ??= HasOnlyMobileLines();
        set => Stage.Current.Service<State>().OnMobileLine = value;
    }

    /// <summary>Whether the user's own language is Chinese.</summary>
    public static bool Chinese => Environment.GetEnvironmentVariable("LANG")?.StartsWith("zh", StringComparison.Ordinal) == true;

    /// <summary>Tells each address that <see cref="OpenLink"/> accepted.</summary>
    public static Calls<string> LinkOpened => Stage.Current.Service<State>().LinkOpened;

    /// <summary>Opens an http or https address in the system's browser; any other only goes to the log.</summary>
    public static void OpenLink(string address)
    {
        if (!Web.IsAddress(address, out var uri))
        {
            Log.Write(Log.Warning, $"Not opened, not a web address: {address}");
            return;
        }
        LinkOpened.Tell(uri.AbsoluteUri);
        if (Stage.Current.Silent) return;
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Write(Log.Warning, $"Cannot open {uri} in a browser: {error.Message}");
        }
    }

    /// <summary>Whether there is anything that could vibrate. A desktop has nothing.</summary>
    public static bool CanVibrate => false;

    public static void Vibrate(int milliseconds) { }

    /// <summary>How many design units an inch of the screen holds; 0 without a window.</summary>
    public static float UnitsPerInch => Stage.Current.Shown?.UnitsPerInch ?? 0;

    /// <summary>Whether the window fills the screen. The choice holds for the next start, too.</summary>
    public static bool FullScreen
    {
        get => Stage.Current.Shown?.FillsScreen ?? false;
        set => Stage.Current.Shown?.FillsScreen = value;
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => Stage.Current.QuitAsked = true;

    private static bool HasOnlyMobileLines()
    {
        try
        {
            var lines = NetworkInterface.GetAllNetworkInterfaces()
                .Where(line => line.OperationalStatus == OperationalStatus.Up && line.GetIPProperties().GatewayAddresses.Count > 0)
                .ToList();
            return lines.Count > 0
                && lines.TrueForAll(line => line.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2);
        }
        catch (NetworkInformationException)
        {
            return false;
        }
    }

    private sealed class State
    {
        public bool? OnMobileLine { get; set; }
        public bool Offline { get; set; }
        public Calls<string> LinkOpened { get; } = new();
    }
}
