using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>
/// Mesa's software driver keeps the commands of its last frames in the C heap, which so grows by megabytes a frame when a screen
/// opens. Memory costs most when it is first touched: this has some touched beside the game, and leaves it in the heap for the driver.
/// </summary>
internal static unsafe class DriverMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3;
    private const int Blocks = 4, BlockBytes = 8 << 20;

    /// <summary>For the thread that draws, as each thread has its own heap.</summary>
    public static void Provide()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)) return;
        if (!NativeLibrary.TryGetExport(library, "mallopt", out var address)) return;
        var setOption = (delegate* unmanaged<int, int, int>)address;
        setOption(TrimThreshold, 2 * Blocks * BlockBytes);
        setOption(MapThreshold, BlockBytes + 4096);
        var blocks = Enumerable.Range(0, Blocks).Select(_ => (nint)NativeMemory.Alloc(BlockBytes)).ToList();
        setOption(MapThreshold, 1 << 20);
        Task.Run(() => blocks.ForEach(block =>
        {
            NativeMemory.Clear((void*)block, BlockBytes);
            NativeMemory.Free((void*)block);
        }));
    }
}
