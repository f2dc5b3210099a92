namespace Lantern.Engine;

/// <summary>The keyboard. Keys are named "A", "1", "Space", "Return", "Escape", "Left", "F1"…, in either letter case.</summary>
public static class Keys
{
    /// <summary>Told of each press, while the music's position is that of the moment of the press.</summary>
    public static Calls<string> Pressed => Board.Pressed;

    /// <summary>Told of each press that no shortcut has answered, unless somebody is typing.</summary>
    public static Calls<string> Unanswered => Board.Unanswered;

    /// <summary>Told when a text input drops some of what is typed: the most letters that it takes, or 0 if it can't draw them.</summary>
    public static Calls<int> Dropped => Board.Dropped;

    /// <summary>Whether a text input has the keyboard. Keys then count neither as down nor as held.</summary>
    public static bool Typing => Pointer.Selected?.Get<TextInput>() is { Enabled: true };

    // Windows reports AltGr, which some letters need, as Ctrl and Alt.
    internal static bool Control =>
        Board.Held.Overlaps(["Left Ctrl", "Right Ctrl", "Left GUI", "Right GUI"]) && !Board.Held.Overlaps(["Left Alt", "Right Alt"]);

    internal static bool Shift => Board.Held.Overlaps(["Left Shift", "Right Shift"]);

    private static Keyboard Board => Stage.Current.Service<Keyboard>();

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool Down(string key) => Board.Down.Contains(key);

    public static bool Held(string key) => Board.Held.Contains(key) && !Typing;
}

internal sealed class Keyboard
{
    public HashSet<string> Down { get; } = new(StringComparer.OrdinalIgnoreCase);
    public HashSet<string> Held { get; } = new(StringComparer.OrdinalIgnoreCase);
    public Calls<string> Pressed { get; } = new();
    public Calls<string> Unanswered { get; } = new();
    public Calls<int> Dropped { get; } = new();
    public List<Shortcut> Shortcuts { get; } = [];
    public List<TextInput> Inputs { get; } = [];

    public void Press(string key, bool repeated)
    {
        Held.Add(key);
        // In an empty text input, Escape does not count as typing: it closes the page around the input at once.
        var typing = Keys.Typing && !(Is(key, "Escape") && Pointer.Selected?.Get<TextInput>()?.IsEmpty == true);
        if (typing || !repeated) Pointer.Selected?.Send("OnKey", key);
        if (typing || repeated) return;
        Down.Add(key);
        // Found before the listeners are told: one of them may close a page, and so uncover another shortcut.
        var meant = Shortcuts.FindLast(shortcut => shortcut is { Otherwise: false } and not MainAction && shortcut.Answers(key));
        var line = meant == null && Is(key, "Return") ? Inputs.Find(input => input.IsFree) : null;
        if (line == null)
        {
            if (meant == null && Shortcuts.FindAll(shortcut => shortcut is MainAction main && main.StandsOut(key)) is [var main])
                meant = main;
            meant ??= Shortcuts.FindLast(shortcut => shortcut.Otherwise && shortcut.Answers(key));
        }
        Pressed.Tell(key);
        // So that a second press closes the next page, and does not count as a second tap at the same place.
        if (Is(key, "Escape")) Stage.Current.Service<Touches>().ForgetLast();
        if (line.Alive() && line.IsFree) Pointer.Selected = line.Node;
        else if (meant.Alive() && meant.Answers(key)) Stage.Current.Tap(meant.Node);
        else if (line == null && meant == null) Unanswered.Tell(key);
    }

    /// <summary>Moves the keyboard from one text input to the next free one, from the top down, and from the last to the first.</summary>
    public void GoOn(TextInput from, bool back)
    {
        var lines = Inputs.Where(line => line == from || line.IsFree)
            .OrderByDescending(line => MathF.Round(line.Node.WorldPosition.Y)).ThenBy(line => line.Node.WorldPosition.X).ToList();
        Pointer.Selected = lines[(lines.IndexOf(from) + (back ? lines.Count - 1 : 1)) % lines.Count].Node;
    }

    private static bool Is(string key, string name) => key.Equals(name, StringComparison.OrdinalIgnoreCase);
}
