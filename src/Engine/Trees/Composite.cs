namespace Lantern.Engine;

/// <summary>A task of tasks. It keeps its place in itself, never on the call stack, so that a tick may run inside a tick.</summary>
public abstract class Composite : TreeTask
{
    private protected Composite() { }

    public List<TreeTask> Children { get; } = [];

    /// <summary>Its finished checks are asked again each tick; a changed answer ends what runs after them.</summary>
    public bool Watch { get; set; }

    /// <summary>The task for a lower-case element of a tree; null for any other name.</summary>
    internal static TreeTask? Of(string element) => element switch
    {
        "all" => new Row(goOnAfter: Status.Success),
        "any" => new Row(goOnAfter: Status.Failure),
        "random" => new Row(goOnAfter: Status.Failure, shuffled: true),
        "together" => new Together(),
        "repeat" => new Again(),
        "not" => new Turned(status => status == Status.Success ? Status.Failure : Status.Success),
        "succeed" => new Turned(_ => Status.Success),
        "wait" => new Wait(),
        _ => null,
    };

    internal override void End()
    {
        if (!Running) return;
        foreach (var child in Children) child.End();
        base.End();
    }

    /// <summary>Runs its children in turn, for as long as all succeed or, for "any" and "random", as long as all fail.</summary>
    private sealed class Row(Status goOnAfter, bool shuffled = false) : Composite
    {
        private int _place;

        public override void OnStart()
        {
            _place = 0;
            for (var i = Children.Count - 1; shuffled && i > 0; i--)
            {
                var other = Chance.Int(0, i + 1);
                (Children[i], Children[other]) = (Children[other], Children[i]);
            }
        }

        public override Status OnTick()
        {
            if (FirstChanged(Watch, _place) is >= 0 and var changed)
            {
                Children[_place].End();
                _place = changed;
            }
            for (var ends = Ends; _place < Children.Count; _place++)
            {
                var status = Children[_place].Tick();
                if (Ends != ends || Tree.Halted) return Status.Running;
                if (status != goOnAfter && status != Status.Inactive) return status;
            }
            return goOnAfter;
        }

        internal override bool Changed(bool watched) =>
            !Skipped && FirstChanged(watched || Watch, Math.Min(_place + 1, Children.Count)) >= 0;

        private int FirstChanged(bool watched, int before)
        {
            for (var i = 0; i < before; i++)
                if (Children[i].Changed(watched)) return i;
            return -1;
        }
    }

    /// <summary>All children side by side, until one fails or all have succeeded.</summary>
    private sealed class Together : Composite
    {
        private readonly HashSet<TreeTask> _done = [];

        public override void OnStart() => _done.Clear();

        public override Status OnTick()
        {
            var ends = Ends;
            foreach (var child in Children)
            {
                if (_done.Contains(child)) continue;
                var status = child.Tick();
                if (Ends != ends || Tree.Halted) return Status.Running;
                if (status == Status.Failure) return status;
                if (status != Status.Running) _done.Add(child);
            }
            return _done.Count == Children.Count ? Status.Success : Status.Running;
        }
    }

    /// <summary>Has exactly one child.</summary>
    public abstract class Around : Composite
    {
        protected Status TickChild() => Children[0].Tick();
    }

    /// <summary>Starts its child again, at most once a tick.</summary>
    private sealed class Again : Around
    {
        private int _rounds;

        /// <summary>0 is for ever.</summary>
        public int Count { get; set; }

        public bool UntilFailure { get; set; }

        public override void OnStart() => _rounds = 0;

        public override Status OnTick()
        {
            var status = Children[0].Tick();
            if (status == Status.Running) return status;
            return ++_rounds == Count || (UntilFailure && status == Status.Failure) ? status : Status.Running;
        }
    }

    /// <summary>Gives another answer than its child.</summary>
    private sealed class Turned(Func<Status, Status> turn) : Around
    {
        public override Status OnTick() =>
            Children[0].Tick() is var status && status is Status.Running or Status.Inactive ? status : turn(status);

        internal override bool Changed(bool watched) => Children[0].Changed(watched || Watch);
    }

    private sealed class Wait : TreeWait;
}
