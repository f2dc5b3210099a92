namespace Lantern.Engine;

/// <summary>Plays named motions on the nodes below it. With none asked for, the first one plays.</summary>
public class Puppet : Drawn
{
    private const string LayerPrefix = "Base Layer.";

    private readonly Dictionary<string, object> _parameters = [];
    private readonly List<string> _held = [];
    private Rig _rig = Rig.Empty;
    private Limb?[] _limbs = [];
    private Move? _move;
    private double _time;       // of all runs so far: a loop may go on for days
    private float _blend, _blended;
    private int _plays;
    private bool _fresh, _ended, _replays;

    /// <summary>The motion that plays or has played last; "" before the first.</summary>
    public string Motion => _move?.Name ?? "";

    /// <summary>Runs of the motion so far: it passes 1 after the first, looping or not.</summary>
    public float Progress => _move == null ? 0 : (float)(_time / _move.Length);

    /// <summary>Seconds of one run.</summary>
    public float Length => _move?.Length ?? 0;

    public bool Loops { get; private set; }

    /// <summary>False once a motion that does not loop has ended, and after <see cref="Stop"/>.</summary>
    public bool Playing => _move != null && !Stopped && !_ended;

    /// <summary>Below 0 plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Moves in real time, also while the game is paused.</summary>
    public bool Real { get; set; }

    /// <summary>Waits for <see cref="Play"/> instead of starting with its first motion.</summary>
    public bool Still { get; set; }

    /// <summary>Seconds over which <see cref="Set"/> goes from one motion into the next.</summary>
    public float Blend { get; set; } = 0.08f;

    /// <summary>Tells the motion's name at the end of each run.</summary>
    public Calls<string> Done { get; } = new();

    public IEnumerable<string> Motions => _rig.Moves.Select(move => move.Name).Distinct();

    private bool Stopped { get; set; }

    public bool Has(string motion) => Find(motion, strict: false) != null;

    /// <summary>Seconds of one run; 0 for an unknown motion.</summary>
    public float LengthOf(string motion) => Find(motion, strict: false)?.Length ?? 0;

    /// <summary>Starts a motion from its beginning. An unknown name changes nothing.</summary>
    public void Play(string motion, bool? loop = null, float blend = 0)
    {
        if (Find(motion, strict: false) is { } move) Begin(move, loop ?? move.Loops, blend);
    }

    /// <summary>True holds the motion of that name, false lets go of it; any value may be asked for by a motion's <c>when</c>.</summary>
    public void Set(string name, object value)
    {
        name = Bare(name);
        if (value.Equals(Get(name) ?? false)) return;
        _parameters[name] = value;
        var before = _held.Remove(name);
        if (value is true && Has(name)) _held.Add(name);
        else if (!before && !_rig.Moves.Exists(move => Array.Exists(move.When, term => term.Name == name))) return;

        var next = Enumerable.Reverse(_held).Select(held => Find(held, strict: true)).FirstOrDefault(move => move != null)
            ?? Find(_rig.Moves[0].Name, strict: false)!;
        if (next != _move || Stopped) Begin(next, next.Loops, Blend);
    }

    /// <summary>What <see cref="Set"/> was last given for a name.</summary>
    public object? Get(string name) => _parameters.GetValueOrDefault(name);

    /// <summary>Stays in the present pose.</summary>
    public void Stop() => Stopped = true;

    /// <summary>Moves the motion on by its own seconds, with all calls on the way.</summary>
    public void Advance(float seconds)
    {
        if (_move is not { } move || Stopped) return;
        var (from, plays) = (_fresh ? -1 : _time + Clocks.Slack, _plays);
        _time += seconds;
        _blended += MathF.Abs(seconds);
        _fresh = false;
        if (_ended && _blended - MathF.Abs(seconds) >= _blend && (_time >= move.Length || _time <= 0)) return;
        _ended = false;
        if (seconds < 0)
        {
            AdvanceBackwards(move);
            return;
        }
        Pose(move);

        // A call or a handler may start another motion; what is left of this one is then dropped.
        var to = _time + Clocks.Slack;
        var firstRun = Loops ? Math.Floor(Math.Max(from, 0) / move.Length) : 0;
        for (var start = firstRun * move.Length; start <= to && _plays == plays; start += move.Length)
        {
            foreach (var (at, op) in move.Calls)
                if (start + at > from && start + at <= to && _plays == plays) Call(op);
            if (_plays != plays || start + move.Length > to) break;
            _ended = !Loops;
            if (start + move.Length > from) Done.Tell(move.Name);
            if (!Loops) break;
        }
    }

    protected override void OnShown()
    {
        if (_move == null && !Still && _rig.Moves is [var first, ..]) Play(first.Name);
        else if (_move != null && _replays) Begin(_move, Loops, 0);
        _replays = false;
    }

    protected override void OnHidden() => _replays = Enabled && !Still;
    protected override void OnFrame() => Advance((Real ? Now.RealStep : Now.GameStep) * Speed);

    internal override void CopyState(Component source)
    {
        base.CopyState(source);
        Take(((Puppet)source)._rig, ((Puppet)source)._limbs);
    }

    internal void Take(Rig rig, Limb?[]? restsLike = null)
    {
        _rig = rig;
        _limbs =
            [.. rig.Limbs.Select((name, i) => Rig.Find(Node, name) is { } node ? new Limb(node, rig.Channels[i], restsLike?[i]) : null)];
    }

    private static string Bare(string name) => name.StartsWith(LayerPrefix, StringComparison.Ordinal) ? name[LayerPrefix.Length..] : name;

    // Of several motions with one name, the one whose conditions hold and ask for the most.
    private Move? Find(string name, bool strict)
    {
        name = Bare(name);
        Move? best = null, any = null;
        foreach (var move in _rig.Moves)
        {
            if (move.Name != name) continue;
            any ??= move;
            if (move.When.Length > (best?.When.Length ?? -1) && Array.TrueForAll(move.When, Holds)) best = move;
        }
        return best ?? (strict ? null : any);
    }

    private bool Holds((string Name, string Value) term) =>
        term.Value.Equals(Get(term.Name)?.ToString() ?? "false", StringComparison.OrdinalIgnoreCase);

    private void Begin(Move move, bool loops, float blend)
    {
        foreach (var limb in _limbs) limb?.Hold();
        (_blend, _blended) = (_move == null ? 0 : blend, 0);
        (_move, Loops, _time) = (move, loops, Speed < 0 ? move.Length : 0);
        (_fresh, _ended, Stopped) = (true, false, false);
        _plays++;
        Pose(move);
    }

    private void AdvanceBackwards(Move move)
    {
        var passed = _time <= 0;
        _time = passed && Loops ? _time % move.Length + move.Length : Math.Clamp(_time, 0, move.Length);
        _ended = passed && !Loops;
        Pose(move);
        if (passed) Done.Tell(move.Name);
    }

    private void Pose(Move move)
    {
        var time = (float)(Loops ? _time % move.Length : Math.Min(_time, move.Length));
        foreach (var limb in _limbs) limb?.Begin();
        foreach (var track in move.Tracks) _limbs[track.Limb]?.Take(track, time);
        foreach (var limb in _limbs) limb?.Show(_blended < _blend ? _blended / _blend : 1);
    }

    private void Call(string op)
    {
        var pieces = op.Split(':', 2);
        if (Cue.Find(Node, pieces[0], pieces.Length > 1) is var (target, found)) found.Call(target, pieces.ElementAtOrDefault(1), Node);
    }
}
