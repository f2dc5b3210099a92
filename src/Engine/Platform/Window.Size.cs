using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

// The size of the window when it opens. It is stored as on a screen without scaling. The position is not stored: that screen may be gone.
public sealed unsafe partial class Window
{
    private const string WidthKey = "windowWidth", HeightKey = "windowHeight", MaximisedKey = "windowMaximised";
    private const ulong SettlingNanoseconds = 300_000_000;

    private ulong? _resized;

    /// <summary>Opens as large as the player left it, at first as the desktop's scale asks. Otherwise it has the stage's size.</summary>
    public bool KeepsSize { get; init; }

    /// <summary>By the scale of the desktop, which is 1 on a screen of 96 pixels an inch.</summary>
    internal float UnitsPerInch => 96 * SDL_GetWindowDisplayScale(_window) * Stage.Width / (_view.Right - _view.Left);

    /// <summary>Where a window fits into a room: moved only if it must be, and made smaller only if it is larger than the room.</summary>
    internal static SDL_Rect Within(SDL_Rect room, SDL_Rect window)
    {
        int width = Math.Min(window.w, room.w), height = Math.Min(window.h, room.h);
        return new SDL_Rect
        {
            x = Math.Clamp(window.x, room.x, room.x + room.w - width), y = Math.Clamp(window.y, room.y, room.y + room.h - height),
            w = width, h = height,
        };
    }

    private SDL_Window* Open(SDL_WindowFlags flags)
    {
        if (!KeepsSize) return SDL_CreateWindow(title, Stage.Width, Stage.Height, flags);
        var screen = SDL_GetPrimaryDisplay();
        var scale = SDL_GetDisplayContentScale(screen);
        var (width, height) = (Prefs.Float(WidthKey, Stage.Width), Prefs.Float(HeightKey, Stage.Height));
        if (Prefs.Int(MaximisedKey) != 0) flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        SDL_Rect room;
        SDL_GetDisplayUsableBounds(screen, &room);
        return SDL_CreateWindow(title, Scaled(width, LeastWidth, room.w), Scaled(height, LeastHeight, room.h), flags);

        int Scaled(float size, int least, int most) => Math.Min(Math.Max((int)MathF.Round(size * scale), least), most);
    }

    // The frame that the system draws around a window needs room, too, and its size is known only once the window is open.
    private void MakeRoomForFrame()
    {
        SDL_Rect room, now;
        int top, left, bottom, right;
        if (!KeepsSize || HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) || !SDL_GetWindowBordersSize(_window, &top, &left, &bottom, &right)
            || !SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(_window), &room)) return;
        SDL_GetWindowPosition(_window, &now.x, &now.y);
        SDL_GetWindowSize(_window, &now.w, &now.h);
        var inside = new SDL_Rect { x = room.x + left, y = room.y + top, w = room.w - left - right, h = room.h - top - bottom };
        var fit = Within(inside, now);
        if ((fit.w, fit.h) != (now.w, now.h)) SDL_SetWindowSize(_window, fit.w, fit.h);
        if ((fit.x, fit.y) != (now.x, now.y)) SDL_SetWindowPosition(_window, fit.x, fit.y);
    }

    // Waits a moment: a window that is being maximised may have its new size before it is reported as maximised.
    private void KeepSize()
    {
        if (!KeepsSize || _resized is not { } at || SDL_GetTicksNS() < at + SettlingNanoseconds) return;
        _resized = null;
        if (HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) return;
        var isMaximised = HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        Prefs.Set(MaximisedKey, isMaximised);
        if (isMaximised) return;
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        var scale = SDL_GetWindowDisplayScale(_window) / SDL_GetWindowPixelDensity(_window);
        Prefs.Set(WidthKey, width / scale);
        Prefs.Set(HeightKey, height / scale);
    }
}
