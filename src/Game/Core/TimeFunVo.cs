namespace Lantern.Game.Core;

public delegate void MethodDelegate(object? payload);

/// <summary>A clock, or the scale of one; in seconds.</summary>
public delegate float GetTimeMethodDelegate();

/// <summary>One named timer.</summary>
/// <remarks>
/// The due time is kept as a real-time anchor and a scale, so that when a clock changes its speed
/// the whole wait is measured at the new one.
/// </remarks>
public sealed class TimeFunVo(float timeLength, MethodDelegate fun, int count, object? obj)
{
    public readonly float mTimeLength = timeLength;
    public readonly MethodDelegate _fun = fun;

    /// <summary>How often it fires; 0 or less: without end.</summary>
    public readonly int mCount = count;

    public readonly object? mObj = obj;

    /// <summary>Fires after the other timers of its step, the earliest first.</summary>
    public bool isOrder;

    public GetTimeMethodDelegate? _getTimeFun, _getTimeScaleFun;
    public float mRealtimeSinceStartup, mTimeScale = 1;

    /// <summary>Has fired in the present step.</summary>
    public bool mPlay;

    public bool mDelete;

    /// <summary>The time that was left when it was first seen paused; -1 when it was not.</summary>
    public float mPauseTime = -1;

    /// <summary><see cref="mPauseTime"/> is still to be noted.</summary>
    public bool isPause = true;

    private int _count;

    /// <summary>The due time, on the timer's clock.</summary>
    public float mTime
    {
        get => mRealtimeSinceStartup * mTimeScale + mTimeLength;
        set
        {
            mRealtimeSinceStartup = RealTime;
            mTimeScale = (value - mTimeLength) / mRealtimeSinceStartup;
        }
    }

    // Never 0: scales are divided by it.
    private static float RealTime => MathF.Max(Now.Real, 1e-6f);

    public void excute()
    {
        if (++_count == mCount) mDelete = true;
        mPlay = true;
        Arm();
        _fun(mObj);
    }

    internal void Arm() => mTime = (_getTimeFun?.Invoke() ?? Now.Game) + mTimeLength;

    /// <summary>Reads the timer's clock and follows its present speed.</summary>
    internal float ReadClock()
    {
        var now = _getTimeFun?.Invoke() ?? Now.Game;
        if (_getTimeFun != null) mTimeScale = now / RealTime;
        if (_getTimeScaleFun != null) mTimeScale = _getTimeScaleFun();
        return now;
    }

    /// <summary>Lets the wait of a paused timer begin anew.</summary>
    internal void Reanchor()
    {
        if (mPauseTime < 0) return;
        mRealtimeSinceStartup = RealTime;
        if (_getTimeFun != null) mTimeScale = _getTimeFun() / RealTime;
    }

    internal bool SameAs(TimeFunVo other) =>
        mTimeLength == other.mTimeLength && _fun == other._fun && mCount == other.mCount && mObj == other.mObj
        && _getTimeFun == other._getTimeFun;
}
