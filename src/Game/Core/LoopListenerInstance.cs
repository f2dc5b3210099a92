namespace Lantern.Game.Core;

/// <summary>One group of named timers, frame loops and second loops. All of them rest while game time stands still.</summary>
public sealed partial class LoopListenerInstance
{
    private readonly OrderedDictionary<string, List<MethodDelegate>> frameLoopDic = [];
    private readonly OrderedDictionary<string, List<MethodDelegate>> secondLoopHash = [];
    private readonly OrderedDictionary<string, MethodDelegate?> secondDic = [];

    // A step walks over a copy of the names, since handlers may add and drop them.
    [Lasts(One.Run, "for the length of a step")] private readonly List<string> _names = [];

    // The names of the timers and loops that no login ends.
    private readonly HashSet<string> _kept = [];

    // Starts full, so that the first frame runs the second loops.
    [Lasts(One.Run, "a clock")] private float second = 1;

    public void addFrameLoopListener(string noticationName, MethodDelegate fun) => ListOf(frameLoopDic, noticationName).Insert(0, fun);

    public void removeFrameLoopListener(string noticationName) => frameLoopDic.Remove(noticationName);

    public void removeFrameLoopListener(string noticationName, MethodDelegate fun) => RemoveLast(frameLoopDic, noticationName, fun);

    public void addSecondLooplistener(string noticationName, MethodDelegate fun) => ListOf(secondLoopHash, noticationName).Add(fun);

    public bool HasSecondLooplistener(string noticationName) => secondLoopHash.ContainsKey(noticationName);

    public void removeSecondLooplistener(string noticationName) => secondLoopHash.Remove(noticationName);

    public void removeSecondLooplistener(string noticationName, MethodDelegate fun) => RemoveLast(secondLoopHash, noticationName, fun);

    /// <summary>Sets the one second-loop handler of a name, replacing any.</summary>
    public void addSecondLooplistenerSingle(string noticationName, MethodDelegate? fun) => secondDic[noticationName] = fun;

    public void removeSecondLooplistenerSingle(string noticationName) => secondDic.Remove(noticationName);

    internal void KeepPresent() => _kept.UnionWith([.. timeLoopDic.Keys, .. frameLoopDic.Keys, .. secondLoopHash.Keys, .. secondDic.Keys]);

    internal void DropOthers()
    {
        Drop(timeLoopDic);
        Drop(pauseTimeLoopDic);
        Drop(frameLoopDic);
        Drop(secondLoopHash);
        Drop(secondDic);

        void Drop<T>(OrderedDictionary<string, T> table)
        {
            foreach (var name in table.Keys.Except(_kept).ToList()) table.Remove(name);
        }
    }

    internal void Step()
    {
        second += Now.GameStep;
        if (Now.GameStep > 0)
        {
            StepTimers();
            CallBackwards(frameLoopDic);
        }
        if (second <= 1) return;
        second -= 1;
        CallBackwards(secondLoopHash);
        foreach (var handler in secondDic.Values.ToArray()) handler?.Invoke(null);
    }

    private void CallBackwards(OrderedDictionary<string, List<MethodDelegate>> loops)
    {
        foreach (var name in NamesBackwards(loops))
        {
            if (!loops.TryGetValue(name, out var handlers)) continue;
            for (var i = handlers.Count - 1; i >= 0; i--)
                if (i < handlers.Count) handlers[i](null);
        }
    }

    private List<string> NamesBackwards<T>(OrderedDictionary<string, T> table)
    {
        _names.Clear();
        for (var i = table.Count - 1; i >= 0; i--) _names.Add(table.GetAt(i).Key);
        return _names;
    }

    private static List<T> ListOf<T>(OrderedDictionary<string, List<T>> table, string name)
    {
        if (!table.TryGetValue(name, out var list)) table[name] = list = [];
        return list;
    }

    private static void RemoveLast(OrderedDictionary<string, List<MethodDelegate>> loops, string name, MethodDelegate fun)
    {
        if (!loops.TryGetValue(name, out var handlers)) return;
        var place = handlers.LastIndexOf(fun);
        if (place >= 0) handlers.RemoveAt(place);
        else if (handlers.Count == 0) loops.Remove(name);
    }
}
