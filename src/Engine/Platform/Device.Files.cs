using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lantern.Engine;

public static unsafe partial class Device
{
    /// <summary>
    /// Lets the player pick a file in the system's dialog. Hands over its path, "" if the player cancels, or null if there is no dialog.
    /// Without a window nothing happens.
    /// </summary>
    public static void ChooseFile(Action<string?> chosen)
    {
        var stage = Stage.Current;
        if (!stage.HasWindow) return;
        var answer = new GCHandle<Action<string?>>(path => stage.Post(() => chosen(path)));
        SDL_ShowOpenFileDialog(&OnFileChosen, GCHandle<Action<string?>>.ToIntPtr(answer), null, null, 0, (byte*)null, false);
    }

    // Called once, on any thread.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnFileChosen(nint asker, byte** files, int filter)
    {
        using var answer = GCHandle<Action<string?>>.FromIntPtr(asker);
        if (files == null) Log.Write(Log.Warning, $"The file dialog cannot be shown: {SDL_GetError()}");
        answer.Target(files == null ? null : Marshal.PtrToStringUTF8((nint)files[0]) ?? "");
    }
}
