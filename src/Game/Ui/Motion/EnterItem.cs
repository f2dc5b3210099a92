namespace Lantern.Game.Ui;

/// <summary>The base of entry animations that step a value once a frame and can be skipped.</summary>
public abstract class EnterItem : Component
{
    public bool playOnAwake = true;
    public float playOnAwakeDelay;                  // real seconds
    public float speed;                             // the number of steps
    public bool isEnd;

    private int? _stepsDone;

    public virtual void Begin()
    {
        if (isEnd) return;
        _stepsDone = 0;
        Apply(0);
    }

    /// <summary>Jumps to the end for good.</summary>
    public virtual void End()
    {
        (isEnd, _stepsDone) = (true, null);
        Apply(1);
    }

    protected abstract void Apply(float progress);

    protected override void OnFirst()
    {
        if (playOnAwake) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(Begin, Node, playOnAwakeDelay);
    }

    protected override void OnFrame()
    {
        if (++_stepsDone is not { } steps) return;
        Apply(Math.Min(1, steps / speed));
        if (steps >= speed) _stepsDone = null;
    }
}
