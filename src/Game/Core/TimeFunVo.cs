namespace Lantern.Game.Core;

public delegate void MethodDelegate(object? payload);

/// <summary>A clock, in seconds.</summary>
public delegate float GetTimeMethodDelegate();

/// <summary>One named timer.</summary>
public sealed class TimeFunVo(float timeLength, MethodDelegate fun, int count, object? obj)
{
    public readonly float mTimeLength = timeLength;
    public readonly MethodDelegate _fun = fun;

    /// <summary>How often it fires; 0 or less: without end.</summary>
    public readonly int mCount = count;

    public readonly object? mObj = obj;

    /// <summary>Fires after the other timers of its step, the earliest first.</summary>
    public bool isOrder;

    /// <summary>The timer's clock; without one it runs on game time.</summary>
    public GetTimeMethodDelegate? _getTimeFun;

    /// <summary>Has fired in the present step.</summary>
    public bool mPlay;

    public bool mDelete;

    /// <summary>The time that was left when it was first seen paused; -1 when it was not.</summary>
    public float mPauseTime = -1;

    /// <summary><see cref="mPauseTime"/> is still to be noted.</summary>
    public bool isPause = true;

    [Lasts(One.Run, "a clock")] private int _count;

    /// <summary>The due time, on the timer's clock.</summary>
    [Lasts(One.Run, "a clock")] public float mTime;

    public void excute()
    {
        if (++_count == mCount) mDelete = true;
        mPlay = true;
        Arm();
        _fun(mObj);
    }

    internal void Arm() => mTime = ReadClock() + mTimeLength;

    internal float ReadClock() => _getTimeFun?.Invoke() ?? Now.Game;

    /// <summary>Keeps the time that a paused timer has left.</summary>
    internal void Reanchor()
    {
        if (!isPause && mPauseTime >= 0) mTime = ReadClock() + mPauseTime;
    }

    /// <summary>Multiplies the time that is left.</summary>
    internal void Stretch(float factor) => mTime = ReadClock() + (mTime - ReadClock()) * factor;

    internal bool SameAs(TimeFunVo other) =>
        mTimeLength == other.mTimeLength && _fun == other._fun && mCount == other.mCount && mObj == other.mObj
        && _getTimeFun == other._getTimeFun;
}
