namespace Lantern.Engine;

/// <summary>What a tween does at its end. Return goes there and back once.</summary>
public enum Repeat { Once, Loop, PingPong, Return }

/// <summary>Changes something over time. It runs while it is enabled; its end switches it off, and its calls switch it on.</summary>
public abstract class Tween : Component
{
    private float _waited;
    private int _direction = 1;
    private bool _turned, _replays;

    /// <summary>Seconds from start to end.</summary>
    public float Length { get; set; } = 1;

    /// <summary>Seconds before it starts.</summary>
    public float Wait { get; set; }

    public Ease Ease { get; set; }

    /// <summary>Takes the place of <see cref="Ease"/>.</summary>
    public Curve? Curve { get; set; }

    public Repeat Repeat { get; set; }

    /// <summary>A number by which code picks some of a node's tweens.</summary>
    public int Group { get; set; }

    /// <summary>Runs in real time, also while the game is paused.</summary>
    public bool Real { get; set; }

    /// <summary>From 0 to 1, before easing.</summary>
    public float Progress { get; private set; }

    public Calls<Tween> Done { get; } = new();

    /// <summary>Made by code for one run: it leaves its node at its end.</summary>
    internal bool Passing { get; set; }

    /// <summary>Goes on towards the end from where it is.</summary>
    public void Forward() => Go(1);

    /// <summary>Goes towards the start from where it is.</summary>
    public void Back() => Go(-1);

    public void Restart()
    {
        Rewind();
        Forward();
    }

    /// <summary>Shows the start, without switching on or off.</summary>
    public void Rewind()
    {
        (Progress, _waited, _direction, _turned) = (0, 0, 1, false);
        Show();
    }

    /// <summary>Holds another tween until this one is done, and answers that one.</summary>
    public Tween Then(Tween next)
    {
        next.Enabled = false;
        Done.Add(_ => next.Forward());
        return next;
    }

    /// <summary>Shows an eased progress, which may pass 0 and 1.</summary>
    protected abstract void Apply(float progress);

    protected override void OnShown()
    {
        if (_replays && !Passing) Rewind();
        _replays = false;
    }

    protected override void OnHidden() => _replays = Enabled;

    protected override void OnFirst()
    {
        if (!Passing) Show();
    }

    /// <summary>Shows the start now: a node made within a frame is drawn in that frame, and must not stand at the end already.</summary>
    internal void ShowBeforeFirst()
    {
        if (On && Present) OnFirst();
    }

    protected override void OnFrame()
    {
        var step = Real ? Now.RealStep : Now.GameStep;
        if (_waited < Wait)
        {
            _waited += step;
            if (_waited < Wait) return;
            step = _waited - Wait;
        }
        var ended = Advance(Length > 0 ? step / Length : 1);
        Show();
        if (!ended) return;
        (Enabled, _waited, _turned) = (false, 0, false);
        Done.Tell(this);
        if (Passing && !Enabled) Destroy();
    }

    private void Go(int direction)
    {
        _direction = direction;
        Enabled = true;
    }

    private void Show() => Apply(Curve?.At(Progress) ?? Ease.At(Progress));

    private bool Advance(float share)
    {
        Progress += share * _direction;
        var over = _direction > 0 ? Progress - 1 : -Progress;
        if (over < -1e-5f) return false;
        over = Math.Max(over, 0) % 1;
        var ends = Repeat == Repeat.Once || (Repeat == Repeat.Return && _turned);
        if (ends)
        {
            Progress = _direction > 0 ? 1 : 0;
            return true;
        }
        if (Repeat != Repeat.Loop) (_direction, _turned) = (-_direction, true);
        Progress = _direction > 0 ? over : 1 - over;
        return false;
    }
}

public class MoveTween : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    protected override void Apply(float progress) => Node.Position = Vector3.Lerp(From, To, progress);
}

public class ScaleTween : Tween
{
    public Vector3 From { get; set; } = Vector3.One;
    public Vector3 To { get; set; } = Vector3.One;

    protected override void Apply(float progress) => Node.Scale = Vector3.Lerp(From, To, progress);
}

public class TurnTween : Tween
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    protected override void Apply(float progress) => Node.Angles = Vector3.Lerp(From, To, progress);
}
