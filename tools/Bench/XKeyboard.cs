/*
 * Sends key events to the X server over a connection of its own, which lasts from construction to
 * Dispose. A key stays down until a second call releases it.
 */
using System.Runtime.InteropServices;

namespace Lantern.Bench;

/// <summary>Presses keys as a hand does, through the window system. X11 only.</summary>
internal sealed class XKeyboard : IDisposable
{
    private readonly nint _display = XOpenDisplay(null);

    public void Press(char key, bool down)
    {
        // The character serves as its own keysym, as 'j' is 0x6A. The flush sends the event now
        // instead of leaving it in a buffer.
        XTestFakeKeyEvent(_display, XKeysymToKeycode(_display, key), down, 0);
        XFlush(_display);
    }

    public void Dispose() => XCloseDisplay(_display);

    [DllImport("libX11.so.6")]
    private static extern nint XOpenDisplay(string? name);

    [DllImport("libX11.so.6")]
    private static extern int XCloseDisplay(nint display);

    [DllImport("libX11.so.6")]
    private static extern byte XKeysymToKeycode(nint display, nuint keysym);

    [DllImport("libX11.so.6")]
    private static extern int XFlush(nint display);

    [DllImport("libXtst.so.6")]
    private static extern int XTestFakeKeyEvent(nint display, uint key, [MarshalAs(UnmanagedType.Bool)] bool down, nuint delay);
}
