using SDL;
using static SDL.SDL3;

namespace Lantern.Engine;

// Turns the system's events into the stage's.
public sealed unsafe partial class Window
{
    private Node? _typedInto;
    private bool _asleep;

    /// <summary>Design units for each of the system's window units.</summary>
    private float UnitsPerPoint => SDL_GetWindowPixelDensity(_window) * Stage.Width / (_view.Right - _view.Left);

    /// <summary>The upper left corner of the picture, in window units.</summary>
    private Vector2 ViewCorner => new Vector2(_view.Left, _view.Top) / SDL_GetWindowPixelDensity(_window);

    private void TakeEvents()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            var at = (float)(((double)next.common.timestamp - _frameBegan) / Nanoseconds);
            if (Translate(next, at) is { } input) stage.Take(input);
            else Obey(next);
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
            new InputEvent(e.key.repeat ? InputKind.KeyRepeat : InputKind.KeyDown, at, Text: NameOf(e.key.key)),
        SDL_EventType.SDL_EVENT_KEY_UP => new InputEvent(InputKind.KeyUp, at, Text: NameOf(e.key.key)),
        SDL_EventType.SDL_EVENT_TEXT_INPUT => new InputEvent(InputKind.Text, at, Text: e.text.GetText() ?? ""),
        SDL_EventType.SDL_EVENT_TEXT_EDITING => new InputEvent(InputKind.Composition, at, Text: e.edit.GetText() ?? ""),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST => new InputEvent(InputKind.Leave, at),
        SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED => new InputEvent(InputKind.Return, at),
        _ => null,
    };

    private void Obey(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: stage.QuitAsked = true; break;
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

    // The input method is on only while a text input is selected, or it would swallow the drum keys.
    private void FollowTyping()
    {
        var node = Keys.Typing ? Pointer.Selected : null;
        if (node == _typedInto) return;
        _typedInto = node;
        if (node == null)
        {
            SDL_StopTextInput(_window);
            return;
        }
        var size = node.Get<Widget>() is { } widget ? new Vector2(widget.Width, widget.Height) : Vector2.Zero;
        var middle = stage.ScreenPoint(node);
        var corner = (middle with { Y = Stage.Height - middle.Y } - size / 2) / UnitsPerPoint + ViewCorner;
        size /= UnitsPerPoint;
        var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)size.X, h = (int)size.Y };
        SDL_SetTextInputArea(_window, &area, 0);
        SDL_StartTextInput(_window);
    }
}
