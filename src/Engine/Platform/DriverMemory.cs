using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>
/// Linux only. Mesa's software driver keeps the commands of its last frames in the C heap, which grows by megabytes a frame when a page
/// opens. Memory costs most when it is first written to: this has some written to in the background, and leaves it to the driver.
/// </summary>
internal static unsafe class DriverMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3, MostHeaps = -8;
    private const int Blocks = 4, BlockBytes = 8 << 20;

    private static readonly delegate* unmanaged<int, int, int> SetOption = FindOptions();

    /// <summary>Has all later threads share two heaps. With one for each, up to fifty megabytes would be lost in fragments.</summary>
    public static void ShareHeaps()
    {
        if (SetOption != null) SetOption(MostHeaps, 2);
    }

    /// <summary>To be called on the thread that draws.</summary>
    public static void Provide()
    {
        if (SetOption == null) return;
        SetOption(TrimThreshold, 2 * Blocks * BlockBytes);
        SetOption(MapThreshold, BlockBytes + 4096);
        var blocks = Enumerable.Range(0, Blocks).Select(_ => (nint)NativeMemory.Alloc(BlockBytes)).ToList();
        SetOption(MapThreshold, 1 << 20);
        Task.Run(() => blocks.ForEach(block =>
        {
            NativeMemory.Clear((void*)block, BlockBytes);
            NativeMemory.Free((void*)block);
        }));
    }

    private static delegate* unmanaged<int, int, int> FindOptions() =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "mallopt", out var address) ? (delegate* unmanaged<int, int, int>)address : null;
}
