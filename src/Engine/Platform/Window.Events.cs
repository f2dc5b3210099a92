using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

// Turns the system's events into the stage's.
public sealed unsafe partial class Window
{
    private TextInput? _typedInto;
    private (int X, int Y, int Width, int Height, int Caret) _typedAt;
    private bool _asleep;
    private readonly Dictionary<SDL_Scancode, string> _heldKeys = [];

    /// <summary>Design units for each of the system's window units.</summary>
    private float UnitsPerPoint => SDL_GetWindowPixelDensity(_window) * Stage.Width / (_view.Right - _view.Left);

    /// <summary>The upper left corner of the picture, in window units.</summary>
    private Vector2 ViewCorner => new Vector2(_view.Left, _view.Top) / SDL_GetWindowPixelDensity(_window);

    private static TextInput? Typed => Keys.Typing ? Pointer.Selected!.Get<TextInput>() : null;

    private void TakeEvents()
    {
        FollowTyping();    // before the next key: a text input that was only just selected would get its first letter twice or not at all
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            var at = (float)(((double)next.common.timestamp - _frameBegan) / Nanoseconds);
            if (next.Type == SDL_EventType.SDL_EVENT_TEXT_EDITING) Composes = next.edit.GetText() is not (null or "");
            if (Translate(next, at) is { } input) stage.Take(input);
            else Obey(next);
            if (next.Type == SDL_EventType.SDL_EVENT_KEY_DOWN && Typed is { Plain: true } && LetterOf(next.key) is { } letter)
                stage.Take(new InputEvent(InputKind.Text, at, Text: letter));
        }
    }

    // X11 reports each click twice: at once from the mouse, and from the pointer once the window manager has let it pass. By then a short
    // click is over, and SDL takes the second report for another click. So only the pointer's reports count. They are made to look as if no
    // mouse had sent them, or SDL would ignore those of a wheel or a pen.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool HearClickOnce(nint data, nint told)
    {
        const int genericEvent = 35, buttonPress = 4, buttonRelease = 5;
        var message = (XGenericEventCookie*)told;
        if (message->Type != genericEvent || message->Kind is not (buttonPress or buttonRelease)) return true;
        var click = message->Data;
        if (click->Device == click->Source) return false;
        click->Source = click->Device;
        return true;
    }

    // The fields that are read of the X library's structures, at their places in 64-bit memory.
    [StructLayout(LayoutKind.Explicit)]
    private struct XGenericEventCookie
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public XIDeviceEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct XIDeviceEvent
    {
        [FieldOffset(48)] public int Device;
        [FieldOffset(52)] public int Source;
    }

    // On many Linux desktops an input method that composes swallows the release of keys whose press it let pass. They would stay down.
    private bool Composes
    {
        set
        {
            if (field && !value && OperatingSystem.IsLinux()) SDL_ResetKeyboard();
            field = value;
        }
    }

    private InputEvent? Translate(in SDL_Event e, float at) => e.Type switch
    {
        SDL_EventType.SDL_EVENT_MOUSE_MOTION => new InputEvent(InputKind.Move, at, OnScreen(e.motion.x, e.motion.y)),
        SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
            when e.button.Button == SDLButton.SDL_BUTTON_LEFT =>
            new InputEvent(e.button.down ? InputKind.Press : InputKind.Release, at, OnScreen(e.button.x, e.button.y)),
        SDL_EventType.SDL_EVENT_MOUSE_WHEEL =>
            new InputEvent(InputKind.Scroll, at, OnScreen(e.wheel.mouse_x, e.wheel.mouse_y), Notches: e.wheel.y),
        SDL_EventType.SDL_EVENT_FINGER_DOWN => Finger(InputKind.Press, at, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_MOTION => Finger(InputKind.Move, at, e.tfinger),
        SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED => Finger(InputKind.Release, at, e.tfinger),
        SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key != SDL_Keycode.SDLK_F11 =>
            new InputEvent(e.key.repeat ? InputKind.KeyRepeat : InputKind.KeyDown, at, Text: NameOf(e.key)),
        SDL_EventType.SDL_EVENT_KEY_UP => new InputEvent(InputKind.KeyUp, at, Text: NameOf(e.key)),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new InputEvent(InputKind.Text, at, Text: e.text.GetText() ?? ""),
        SDL_EventType.SDL_EVENT_TEXT_EDITING =>
            new InputEvent(InputKind.Composition, at, Text: e.edit.GetText() ?? "", Caret: e.edit.start),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST => new InputEvent(InputKind.Leave, at),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED => new InputEvent(InputKind.Return, at),
        _ => null,
    };

    private void Obey(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: stage.QuitAsked = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED: _typedAt = default; break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED: _resized = SDL_GetTicksNS(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: stage.Post(() => stage.Sleeping.Tell(_asleep = true)); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED when _asleep:
                _asleep = false;
                stage.Post(() => stage.Sleeping.Tell(false));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !e.key.repeat:
                FillsScreen = !FillsScreen;
                break;
        }
    }

    /// <summary>A key that is held while the layout changes keeps its name until it is let go, or it would stay down.</summary>
    internal string NameOf(in SDL_KeyboardEvent key)
    {
        if (!_heldKeys.Remove(key.scancode, out var name)) name = NameOf(key.key);
        // The keys of some on-screen keyboards have no scancode, and would take each other's names.
        if (key.down && key.scancode != SDL_Scancode.SDL_SCANCODE_UNKNOWN) _heldKeys[key.scancode] = name;
        return name;
    }

    private static string NameOf(SDL_Keycode key) => SDL_GetKeyName(key == SDL_Keycode.SDLK_KP_ENTER ? SDL_Keycode.SDLK_RETURN : key) ?? "";

    private InputEvent Finger(InputKind kind, float at, in SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        return new InputEvent(kind, at, OnScreen(finger.x * width, finger.y * height), Finger: (long)finger.fingerID);
    }

    private Vector2 OnScreen(float x, float y)
    {
        var point = (new Vector2(x, y) - ViewCorner) * UnitsPerPoint;
        return point with { Y = Stage.Height - point.Y };
    }

    /// <summary>The character that a key types by itself. Some need AltGr, which Windows reports as Ctrl and Alt, macOS as Alt.</summary>
    private static string? LetterOf(in SDL_KeyboardEvent key)
    {
        const SDL_Keymod ctrl = SDL_Keymod.SDL_KMOD_CTRL, alt = SDL_Keymod.SDL_KMOD_ALT;
        var held = key.mod;
        if (OperatingSystem.IsWindows() && (held & ctrl) != 0 && (held & alt) != 0)
            held = (held & ~(ctrl | alt)) | SDL_Keymod.SDL_KMOD_MODE;
        if ((held & (ctrl | SDL_Keymod.SDL_KMOD_GUI | (OperatingSystem.IsMacOS() ? 0 : alt))) != 0) return null;
        if (NameOf(key.key) is ['K', 'e', 'y', 'p', 'a', 'd', ' ', var sign]) return $"{sign}";
        var code = (uint)SDL_GetKeyFromScancode(key.scancode, held, false);
        if (Rune.TryCreate(code, out var letter)) return Rune.IsControl(letter) ? null : letter.ToString();
        // On Linux an accent that waits for its letter types nothing. A password input then gets a character that it cannot show, so that
        // it tells the player. In other inputs the accent may be the apostrophe of "don't", which nobody misses.
        return Typed is { Secret: true } && NameOf(key.key) is [_] ? "\uFFFD" : null;
    }

    // The input method is on only while a text input is selected, or it would swallow the drum keys.
    private void FollowTyping()
    {
        var input = Typed is { Plain: false } line && HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) ? line : null;
        if (input == _typedInto) return;
        if (_typedInto != null) StopTyping();
        if (input != null) SDL_StartTextInput(_window);
        (_typedInto, _typedAt) = (input, default);
    }

    /// <summary>Ends the composing. What the input method still sends is dropped, since the text input has it already.</summary>
    internal void StopTyping()
    {
        SDL_StopTextInput(_window);
        SDL_FlushEvents((uint)SDL_EventType.SDL_EVENT_TEXT_EDITING, (uint)SDL_EventType.SDL_EVENT_TEXT_INPUT);
        (Composes, _typedInto) = (false, null);
    }

    // Keeps the input method's list of candidates beside the caret.
    private void PlaceCandidates(TextInput input)
    {
        var (box, caret) = input.OnScreen;
        var corner = new Vector2(box.Left, Stage.Height - box.Top) / UnitsPerPoint + ViewCorner;
        var (x, y, width, height) = ((int)corner.X, (int)corner.Y, (int)(box.Width / UnitsPerPoint), (int)(box.Height / UnitsPerPoint));
        var at = (x, y, width, height, (int)(caret / UnitsPerPoint));
        if (at == _typedAt) return;
        _typedAt = at;
        var area = new SDL_Rect { x = x, y = y, w = width, h = height };
        SDL_SetTextInputArea(_window, &area, _typedAt.Caret);
    }
}
