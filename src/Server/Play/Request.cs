namespace Lantern.Server;

/// <summary>Who sends a request: a visitor who is not in the world yet, the player, or a unit on the player's map.</summary>
internal enum Sender { Visitor, Player, Unit }

/// <summary>
/// A request's arguments, counted from 0 after the player's id. Reading one that is missing or of another kind refuses the request.
/// </summary>
public sealed class Request
{
    // The client's time and version.
    private const int Preamble = 2;

    private readonly List<object> _values;
    private readonly int _first = Preamble;

    internal Request(Session session, List<object> values, Sender sender)
    {
        var inWorld = sender != Sender.Visitor;
        (Session, _values) = (session, values);
        Refusal.Unless(values is [string, string, ..], "time and version are missing");
        Refusal.Unless(inWorld == (session.Player != null), inWorld ? "not in the world" : "in the world already");
        if (sender != Sender.Player) return;
        Refusal.Unless(Long(0) == Player.Id, "sent in another player's name");
        _first++;
    }

    /// <summary>The client's version.</summary>
    public string Version => ((string)_values[1]).TrimEnd('\0');

    public Session Session { get; }
    public Player Player => Session.Player!;
    public int Count => _values.Count - _first;

    public double Number(int index) => At(index) switch
    {
        double number when double.IsFinite(number) => number,
        long number => number,
        int flag => flag,
        _ => throw Malformed(index, "a number"),
    };

    /// <summary>A whole number within the bounds.</summary>
    public int Int(int index, int min = int.MinValue, int max = int.MaxValue) =>
        Number(index) is var number && double.IsInteger(number) && number >= min && number <= max
            ? (int)number
            : throw Malformed(index, "a whole number within its bounds");

    public long Long(int index) => At(index) as long? ?? Int(index);

    /// <summary>A boolean, or a number that stands for one.</summary>
    public bool Flag(int index) => Number(index) != 0;

    /// <summary>A text, without its terminator.</summary>
    public string Text(int index, int maxLength = 256) =>
        (At(index) as string)?.TrimEnd('\0') is { } text && text.Length <= maxLength
            ? text
            : throw Malformed(index, $"a text of at most {maxLength} characters");

    /// <summary>Answers, after the changes to the player's goods and properties made so far.</summary>
    public void Reply(string name, params object[] values)
    {
        if (Session.Player is { } player) player.Send(name, values);
        else Session.Send(name, values);
    }

    /// <summary>
    /// Does slow work while others play, then goes on with its result as a request of its own. The work must not touch the game. Call this
    /// last.
    /// </summary>
    internal void Slowly<T>(Func<T> work, Action<T> then)
    {
        T result = default!;
        Session.PutOff(new SlowWork("slow work", () => result = work(), () => then(result)));
    }

    private object? At(int index) => index < Count ? _values[_first + index] : null;

    private static Refusal Malformed(int index, string expected) => new($"argument {index} is not {expected}");
}
