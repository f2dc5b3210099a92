namespace Lantern.Game.Core;

public sealed partial class LoopListenerInstance
{
    private readonly OrderedDictionary<string, List<TimeFunVo>> timeLoopDic = [];
    private readonly OrderedDictionary<string, List<TimeFunVo>> pauseTimeLoopDic = [];
    private readonly List<TimeFunVo> realTimeList = [];

    /// <summary>
    /// Calls <paramref name="fun"/> after <paramref name="timeLength"/> seconds, <paramref name="count"/> times (0: for ever).
    /// </summary>
    public void addTimeLoopListener(string noticationName, float timeLength, MethodDelegate fun, int count = 1, object? obj = null,
        bool isOrder = false, GetTimeMethodDelegate? timFun = null)
    {
        Trace(" addTimeLoopListener= ");
        var timer = new TimeFunVo(timeLength, fun, count, obj) { isOrder = isOrder, _getTimeFun = timFun };
        timer.Arm();
        ListOf(timeLoopDic, noticationName).Add(timer);
    }

    public bool hasTimeLoopLister(string noticationName) => timeLoopDic.ContainsKey(noticationName);

    /// <summary>
    /// Ends the timers of a name. With <paramref name="removeDirect"/> they go at once, and a payload narrows the choice.
    /// </summary>
    public void removeTimeLoopListener(string noticationName, bool removeDirect = false, object? obj = null)
    {
        if (!timeLoopDic.TryGetValue(noticationName, out var timers)) return;
        foreach (var timer in timers)
            if (!removeDirect || obj == null || timer.mObj == obj) timer.mDelete = true;
        if (!removeDirect) return;
        timers.RemoveAll(timer => obj == null || timer.mObj == obj);
        if (obj == null) timeLoopDic.Remove(noticationName);
    }

    public void removeTimeLoopListener(string noticationName, MethodDelegate fun, bool all = false)
    {
        if (!timeLoopDic.TryGetValue(noticationName, out var timers)) return;
        foreach (var timer in timers.Where(timer => timer._fun == fun && !timer.mDelete))
        {
            timer.mDelete = true;
            if (!all) return;
        }
    }

    /// <summary>Pauses the name's timers that carry this payload; without one, all of them.</summary>
    public void pauseTimeLoopListener(string noticationName, object? obj = null)
    {
        Trace(" pauseTimeLoopListener222= ");
        var paused = ListOf(pauseTimeLoopDic, noticationName);
        foreach (var timer in ListOf(timeLoopDic, noticationName))
        {
            if (paused.Contains(timer) || (obj != null && timer.mObj != obj)) continue;
            timer.isPause = true;
            paused.Add(timer);
        }
    }

    /// <summary>A resumed timer waits the time that it had left.</summary>
    public void resumeTimeLoopListener(string noticationName, object? obj = null)
    {
        Trace(" resumeTimeLoopListener222= ");
        if (obj == null) pauseTimeLoopDic.Remove(noticationName);
        if (!pauseTimeLoopDic.TryGetValue(noticationName, out var paused)) return;
        foreach (var timer in paused.Where(timer => timer.mObj == obj)) timer.Reanchor();
        paused.RemoveAll(timer => timer.mObj == obj);
    }

    /// <summary>Multiplies the time that the name's timers with this payload have left.</summary>
    public void stretchTimeLoopListener(string noticationName, object obj, float factor)
    {
        foreach (var timer in ListOf(timeLoopDic, noticationName).Where(timer => timer.mObj == obj)) timer.Stretch(factor);
    }

    /// <summary>Pauses the game-time timers that were added with these values.</summary>
    public void pauseTimeLoopListener(string noticationName, float timeLength, MethodDelegate fun, int count, object? obj)
    {
        Trace(" pauseTimeLoopListener111= ");
        var probe = new TimeFunVo(timeLength, fun, count, obj);
        var last = probe;
        foreach (var timer in ListOf(timeLoopDic, noticationName).Where(probe.SameAs))
        {
            timer.Arm();
            timer.isPause = true;
            last = timer;
        }
        ListOf(pauseTimeLoopDic, noticationName).Add(last);
    }

    public void resumeTimeLoopListener(string noticationName, float timeLength, MethodDelegate fun, int count, object? obj)
    {
        Trace(" resumeTimeLoopListener111= ");
        pauseTimeLoopDic.GetValueOrDefault(noticationName)?.RemoveAll(new TimeFunVo(timeLength, fun, count, obj).SameAs);
    }

    private void StepTimers()
    {
        DropFinished();
        realTimeList.Clear();
        try
        {
            foreach (var name in NamesBackwards(timeLoopDic))
            {
                if (!timeLoopDic.TryGetValue(name, out var timers)) continue;
                for (var i = timers.Count - 1; i >= 0; i--)
                    if (i < timers.Count) Check(name, timers[i]);
            }
            foreach (var timer in realTimeList)
                if (!timer.mDelete) Fire(timer);
        }
        finally
        {
            foreach (var timers in timeLoopDic.Values)
                foreach (var timer in timers) timer.mPlay = false;
        }
    }

    private void DropFinished()
    {
        foreach (var name in NamesBackwards(timeLoopDic))
        {
            var timers = timeLoopDic[name];
            var paused = pauseTimeLoopDic.GetValueOrDefault(name);
            if (timers.Count == 0)
            {
                timeLoopDic.Remove(name);
                pauseTimeLoopDic.Remove(name);
            }
            for (var i = timers.Count - 1; i >= 0; i--)
            {
                if (!timers[i].mDelete) continue;
                // A timer that was ended during a pause is never resumed. Left here, it would keep its unit, puppet and skills alive.
                paused?.Remove(timers[i]);
                timers.RemoveAt(i);
            }
        }
    }

    private void Check(string name, TimeFunVo timer)
    {
        if (timer.mPlay || timer.mDelete) return;
        var now = timer.ReadClock();
        if (pauseTimeLoopDic.TryGetValue(name, out var paused) && paused.Exists(timer.SameAs))
        {
            if (timer.isPause) timer.mPauseTime = MathF.Max(timer.mTime - now, 0);
            timer.isPause = false;
            timer.Reanchor();
        }
        else if (now >= timer.mTime)
        {
            if (timer.isOrder) QueueInOrder(timer);
            else Fire(timer);
        }
    }

    private void QueueInOrder(TimeFunVo timer)
    {
        if (realTimeList.Count == 0 || timer.mTime >= realTimeList[^1].mTime) realTimeList.Add(timer);
        else realTimeList.Insert(realTimeList.FindIndex(other => other.mTime >= timer.mTime), timer);
    }

    private static void Fire(TimeFunVo timer)
    {
        if (timer.mPauseTime >= 0) Trace(" resumeTime execute Time= ");
        timer.mPauseTime = -1;
        timer.excute();
    }

    private static void Trace(string what)
    {
        if (MyDebug.Enabled) MyDebug.Log(what + Now.Real);
    }
}
