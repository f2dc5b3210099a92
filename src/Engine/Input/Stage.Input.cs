namespace Lantern.Engine;

internal enum InputKind { Press, Move, Release, Scroll, KeyDown, KeyRepeat, KeyUp, Text, Composition, Leave, Return }

/// <summary>Something the player did, <paramref name="At"/> seconds into the frame that will handle it.</summary>
internal readonly record struct InputEvent(
    InputKind Kind, float At, Vector2 Position = default, string Text = "", long Finger = Touches.Mouse, float Notches = 0, int Caret = -1);

// Input events, from the window or from a test.
public sealed partial class Stage
{
    private readonly Queue<InputEvent> _input = new();

    // Presses were handled between two frames: the next frame must still see them.
    private bool _heardEarly;

    /// <summary>How many seconds before this frame's time the input that is being handled happened; below 0 if after. Else 0.</summary>
    internal float InputAge { get; private set; }

    /// <summary>Counts the input that is being handled as if it came so many seconds ago, since time has stood still until now.</summary>
    public void CountFrom(float secondsAgo) => InputAge = secondsAgo;

    /// <summary>Presses and lets go in the middle of a node, at once. Answers what was hit: another node may lie on top.</summary>
    public Node? Tap(Node node) => Tap(ScreenPoint(node));

    /// <summary>Presses and lets go at a screen point, at once. Answers what was hit.</summary>
    public Node? Tap(Vector2 screen)
    {
        var touches = Service<Touches>();
        var hit = touches.Press(Touches.Mouse, screen);
        touches.Release(Touches.Mouse, screen);
        return hit;
    }

    /// <summary>What a tap at a screen point would hit.</summary>
    public Node? Under(Vector2 screen) => Service<Scenery>().Touch(screen)?.Node;

    /// <summary>Taps a node in the next frame, <paramref name="at"/> seconds into it.</summary>
    public void Touch(Node node, float at = 0)
    {
        Take(new InputEvent(InputKind.Press, at, ScreenPoint(node)));
        Take(new InputEvent(InputKind.Release, at, ScreenPoint(node)));
    }

    /// <summary>Presses in the middle of a node, moves by a way on the screen and lets go, playing the frames that this takes.</summary>
    public void Drag(Node node, Vector2 way, float seconds = 0.2f) => Drag(ScreenPoint(node), way, seconds);

    /// <inheritdoc cref="Drag(Node, Vector2, float)"/>
    public void Drag(Vector2 from, Vector2 way, float seconds = 0.2f)
    {
        var frames = Math.Max(1, (int)MathF.Round(seconds * 60));
        Take(new InputEvent(InputKind.Press, 0, from));
        for (var frame = 1; frame <= frames; frame++)
        {
            Take(new InputEvent(InputKind.Move, 0, from + way * frame / frames));
            Frame();
        }
        Take(new InputEvent(InputKind.Release, 0, from + way));
        Frame();
    }

    /// <summary>Presses a key and lets it go in the next frame, <paramref name="at"/> seconds into it.</summary>
    public void Press(string key, float at = 0)
    {
        Hold(key, down: true, at);
        Hold(key, down: false, at);
    }

    /// <summary>Presses a key, or lets it go, in the next frame.</summary>
    public void Hold(string key, bool down, float at = 0) =>
        Take(new InputEvent(down ? InputKind.KeyDown : InputKind.KeyUp, at, Text: key));

    /// <summary>Types into the selected text input, at once.</summary>
    public void Type(string text) => Handle(new InputEvent(InputKind.Text, 0, Text: text));

    /// <summary>The middle of a node's box or widget on the screen.</summary>
    public Vector2 ScreenPoint(Node node)
    {
        var box = node.Get<Box>() is { } own ? Scenery.Covered(own) : node.Get<Area>()?.Bounds ?? default;
        return Service<Scenery>().ToScreen(node, new Vector2(box.X, box.Y));
    }

    internal void Take(InputEvent input) => _input.Enqueue(input);

    /// <summary>Handles a press between two frames, at once, with all that came before it: a drum must not wait for the picture.</summary>
    internal void HandlePress()
    {
        var isPressed = false;
        foreach (var input in _input) isPressed |= input.Kind is InputKind.KeyDown or InputKind.Press;
        if (!isPressed) return;
        if (!_heardEarly) ForgetPresses();
        _heardEarly = true;
        HandleWaiting(frameSeconds: 0);
    }

    partial void HandleInput()
    {
        if (!_heardEarly) ForgetPresses();
        _heardEarly = false;
        HandleWaiting(Clocks.RealStep);
    }

    private void ForgetPresses()
    {
        var touches = Service<Touches>();
        touches.WentDown = touches.WentUp = false;
        Service<Keyboard>().Down.Clear();
    }

    private void HandleWaiting(float frameSeconds)
    {
        while (_input.TryDequeue(out var input))
        {
            InputAge = frameSeconds > 0 ? MathF.Max(0, frameSeconds - input.At) : -input.At;
            try
            {
                Handle(input);
            }
            catch (Exception error) when (!Strict)
            {
                Report("Input", error);
            }
            finally
            {
                InputAge = 0;
            }
        }
    }

    private void Handle(InputEvent input)
    {
        var (touches, keyboard) = (Service<Touches>(), Service<Keyboard>());
        if (input.Kind is InputKind.Press or InputKind.KeyDown or InputKind.Return) IsUnattended = false;
        switch (input.Kind)
        {
            case InputKind.Press: touches.Press(input.Finger, input.Position); break;
            case InputKind.Move: touches.Move(input.Finger, input.Position); break;
            case InputKind.Release: touches.Release(input.Finger, input.Position); break;
            case InputKind.Scroll: touches.Scroll(input.Position, input.Notches); break;
            case InputKind.KeyDown or InputKind.KeyRepeat: keyboard.Press(input.Text, input.Kind == InputKind.KeyRepeat); break;
            case InputKind.KeyUp: keyboard.Held.Remove(input.Text); break;
            case InputKind.Leave:
                IsUnattended = true;
                touches.LetGo();        // a button that goes up over another window may not be reported
                Pointer.Selected?.Get<TextInput>()?.EndComposing();
                break;
            case InputKind.Text when Keys.Typing: Pointer.Selected!.Get<TextInput>()!.Type(input.Text); break;
            case InputKind.Composition when Keys.Typing: Pointer.Selected!.Get<TextInput>()!.Compose(input.Text, input.Caret); break;
        }
    }
}
