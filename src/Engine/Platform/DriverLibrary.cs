using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>
/// Linux only. Without a graphics card, Mesa's software driver draws. It brings a compiler of a hundred megabytes, which takes a tenth of a
/// second to load, so the loading begins with the start of the game, and not when the window needs it.
/// </summary>
internal static class DriverLibrary
{
    private static readonly string[] Folders =
        ["/usr/lib/x86_64-linux-gnu/dri", "/usr/lib/aarch64-linux-gnu/dri", "/usr/lib64/dri", "/usr/lib/dri"];

    public static void LoadAhead()
    {
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/dri")) return;
        if (Folders.Select(folder => $"{folder}/swrast_dri.so").FirstOrDefault(File.Exists) is { } driver)
            Task.Run(() => NativeLibrary.TryLoad(driver, out _));
    }
}
