using VoidDelegate = System.Action;
using LoopTable = System.Collections.Generic.OrderedDictionary<System.Action, Lantern.Game.Ui.LoopFunction>;

namespace Lantern.Game.Ui;

/// <summary>One entry of a <see cref="DelayFixed"/> table.</summary>
public sealed class LoopFunction(VoidDelegate callback, Node? owner, float timer, float delayStart)
{
    public float m_cycle = timer;                   // the period; in the other two tables the calls or seconds left
    public float m_index = delayStart;              // seconds until the next call of a repeating entry
    public readonly VoidDelegate fun = callback;
    public readonly Node? m_obj = owner;
}

/// <summary>Runs callbacks later. Each is bound to a node and dropped when that node is gone, so screens need not cancel.</summary>
public sealed class DelayFixed : Component, IRevert
{
    private const float Endless = -1;

    private static DelayFixed? _instance;

    private readonly List<Action> _walked = [];

    public readonly List<VoidDelegate> m_funList = [];              // cooling down
    public readonly LoopTable m_LoopFun = [];                       // repeating, game time
    public readonly LoopTable m_LoopFunUnscaledTime2 = [];          // repeating, real time
    public readonly LoopTable m_LoopFunUpdate = [];                 // every frame, counted
    public readonly LoopTable m_LoopFunUnscaledTime = [];           // once, real time

    /// <summary>The scheduler of the start-up object; a stage without one gets its own.</summary>
    public static DelayFixed getInstance =>
        _instance.Alive() ? _instance : new Node(nameof(DelayFixed)) { Survives = true }.Add<DelayFixed>();

    public Routine? RunFunctionForSeconds(VoidDelegate callback, Node? owner, float seconds)
    {
        if (seconds > 0) return Run(RunFunctionForSeconds2(callback, owner, seconds));
        callback();
        return null;
    }

    public void killFunctionForSeconds(Routine? wait) => wait?.Stop();

    public void RunFunctionForFixed(VoidDelegate callback, Node? owner, int steps) => Run(RunFunctionForFixed2(callback, owner, steps));

    public void RunFunctionForSecondsUnscaledTime(VoidDelegate callback, Node? owner, float seconds)
    {
        if (seconds > 0) m_LoopFunUnscaledTime[callback] = new LoopFunction(callback, owner, seconds, 0);
        else callback();
    }

    public void RunFunctionLoop(VoidDelegate callback, Node? owner, float period, float delayStart = 0) =>
        m_LoopFun[callback] = new LoopFunction(callback, owner, period, delayStart);

    public void RestartFunctionLoop(VoidDelegate callback, Node? owner, float period, float delayStart = 0) =>
        RunFunctionLoop(callback, owner, period, delayStart);

    public void RemoveRunFunctionLoop(VoidDelegate callback) => m_LoopFun.Remove(callback);

    public void RunFunctionLoopUnscaledTime(VoidDelegate callback, Node? owner, float period, float delayStart = 0) =>
        m_LoopFunUnscaledTime2[callback] = new LoopFunction(callback, owner, period, delayStart);

    public void RestartRunFunctionLoopUnscaledTime(VoidDelegate callback, Node? owner, float period, float delayStart = 0) =>
        RunFunctionLoopUnscaledTime(callback, owner, period, delayStart);

    public void RemoveRunFunctionLoopUnscaledTime(VoidDelegate callback) => m_LoopFunUnscaledTime2.Remove(callback);

    /// <summary>Calls back in each of the next <paramref name="count"/> frames; -1 means until removed.</summary>
    public void RunFunctionLoopUpdate(VoidDelegate callback, Node? owner, float count = Endless) =>
        m_LoopFunUpdate[callback] = new LoopFunction(callback, owner, count, 0);

    public void RemoveRunFunctionLoopUpdate(VoidDelegate callback) => m_LoopFunUpdate.Remove(callback);

    /// <summary>Calls back now, unless the same callback ran less than <paramref name="seconds"/> of game time ago.</summary>
    public void CoolDownFun(VoidDelegate callback, float seconds)
    {
        if (seconds != 0 && m_funList.Contains(callback)) return;
        callback();
        if (seconds == 0) return;
        m_funList.Add(callback);
        Run(CoolDown2(callback, seconds));
    }

    /// <summary>Drops what the last player started, so the next one isn't affected. A screen's callbacks end with the screen.</summary>
    public void Revert()
    {
        StopRoutines();
        Cancel();
        m_funList.Clear();
        foreach (var table in new[] { m_LoopFun, m_LoopFunUnscaledTime2, m_LoopFunUpdate, m_LoopFunUnscaledTime })
            foreach (var callback in table
                    .Where(static entry => entry.Value.m_obj is { Survives: true } || entry.Value.m_obj == UIManager.Instance.UIRoot)
                    .Select(static entry => entry.Key).ToList())
                table.Remove(callback);
    }

    protected override void OnMade() => _instance = Lifetimes.Follow(this);

    protected override void OnFrame()
    {
        Walk(m_LoopFun, static (_, entry) => StepRepeating(entry, Now.GameStep));
        Walk(m_LoopFunUnscaledTime2, static (_, entry) => StepRepeating(entry, Now.RealStep));
        Walk(m_LoopFunUpdate, static (timers, entry) => timers.StepCounted(entry));
        Walk(m_LoopFunUnscaledTime, static (timers, entry) => timers.StepOnce(entry));
    }

    // Walks a copy of the keys: callbacks add and remove entries, their own too.
    private void Walk(LoopTable table, Action<DelayFixed, LoopFunction> step)
    {
        _walked.Clear();
        _walked.AddRange(table.Keys);
        foreach (var callback in _walked)
        {
            if (!table.TryGetValue(callback, out var entry)) continue;
            if (entry.m_obj.Alive()) step(this, entry);
            else table.Remove(callback);
        }
    }

    private static void StepRepeating(LoopFunction entry, float step)
    {
        entry.m_index -= step;
        if (entry.m_index > 0) return;
        entry.m_index += entry.m_cycle;
        entry.fun();
    }

    private void StepCounted(LoopFunction entry)
    {
        if (entry.m_cycle == 0)
        {
            m_LoopFunUpdate.Remove(entry.fun);
            return;
        }
        if (entry.m_cycle != Endless) entry.m_cycle--;
        entry.fun();
    }

    private void StepOnce(LoopFunction entry)
    {
        entry.m_cycle -= Now.RealStep;
        if (entry.m_cycle > 0) return;
        m_LoopFunUnscaledTime.Remove(entry.fun);    // before the call, which may schedule itself again
        entry.fun();
    }

    private static IEnumerator<Rest> RunFunctionForSeconds2(VoidDelegate callback, Node? owner, float seconds)
    {
        yield return Rest.Seconds(seconds);
        if (owner.Alive()) callback();
    }

    private static IEnumerator<Rest> RunFunctionForFixed2(VoidDelegate callback, Node? owner, int steps)
    {
        for (var i = 0; i < steps; i++) yield return Rest.Fixed;
        if (owner.Alive()) callback();
    }

    private IEnumerator<Rest> CoolDown2(VoidDelegate callback, float seconds)
    {
        yield return Rest.Seconds(seconds);
        m_funList.Remove(callback);
    }
}
