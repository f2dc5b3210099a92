namespace Lantern.Game.Core;

/// <summary>The timer service: steps every group of named timers and loops, and stands in for group 0.</summary>
public class LoopListener : Component, IRevert
{
    private static readonly OrderedDictionary<int, LoopListenerInstance> listInstance = [];

    private readonly LoopListenerInstance currentInstance = new();

    /// <summary>Set when the application root starts; a scene played on its own may find none.</summary>
    public static LoopListener getInstance { get; private set; } = null!;

    /// <summary>The group of that number; the drums keep their timers in group 1.</summary>
    public static LoopListenerInstance getInstanceByIdx(int idx)
    {
        if (!listInstance.TryGetValue(idx, out var instance)) listInstance[idx] = instance = new LoopListenerInstance();
        return instance;
    }

    /// <summary>Timers and loops that exist now run on over all logins.</summary>
    public static void KeepPresent()
    {
        foreach (var group in listInstance.Values) group.KeepPresent();
    }

    public void Revert()
    {
        foreach (var group in listInstance.Values) group.DropOthers();
    }

    protected override void OnMade()
    {
        getInstance = Lifetimes.Follow(this);
        listInstance[0] = currentInstance;
        listInstance[1] = new LoopListenerInstance();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < listInstance.Count; i++) listInstance.GetAt(i).Value.Step();
    }

    /// <inheritdoc cref="LoopListenerInstance.addTimeLoopListener"/>
    public void addTimeLoopListener(string noticationName, float timeLength, MethodDelegate fun, int count = 1, object? obj = null,
        bool isOrder = false, GetTimeMethodDelegate? timFun = null) =>
        currentInstance.addTimeLoopListener(noticationName, timeLength, fun, count, obj, isOrder, timFun);

    public void removeTimeLoopListener(string noticationName, bool removeDirect = false, object? obj = null) =>
        Removing(nameof(removeTimeLoopListener), noticationName).removeTimeLoopListener(noticationName, removeDirect, obj);

    public void removeTimeLoopListener(string noticationName, MethodDelegate fun, bool all = false) =>
        Removing(nameof(removeTimeLoopListener), noticationName).removeTimeLoopListener(noticationName, fun, all);

    public bool hasTimeLoopLister(string noticationName) => currentInstance.hasTimeLoopLister(noticationName);

    public void pauseTimeLoopListener(string noticationName, object? obj = null) =>
        currentInstance.pauseTimeLoopListener(noticationName, obj);

    public void resumeTimeLoopListener(string noticationName, object? obj = null) =>
        currentInstance.resumeTimeLoopListener(noticationName, obj);

    public void stretchTimeLoopListener(string noticationName, object obj, float factor) =>
        currentInstance.stretchTimeLoopListener(noticationName, obj, factor);

    public void pauseTimeLoopListener(string noticationName, float timeLength, MethodDelegate fun, int count, object? obj) =>
        currentInstance.pauseTimeLoopListener(noticationName, timeLength, fun, count, obj);

    public void resumeTimeLoopListener(string noticationName, float timeLength, MethodDelegate fun, int count, object? obj) =>
        currentInstance.resumeTimeLoopListener(noticationName, timeLength, fun, count, obj);

    public void addFrameLoopListener(string noticationName, MethodDelegate fun) =>
        currentInstance.addFrameLoopListener(noticationName, fun);

    public void removeFrameLoopListener(string noticationName) =>
        Removing(nameof(removeFrameLoopListener), noticationName).removeFrameLoopListener(noticationName);

    public void removeFrameLoopListener(string noticationName, MethodDelegate fun) =>
        Removing(nameof(removeFrameLoopListener), noticationName).removeFrameLoopListener(noticationName, fun);

    public void addSecondLooplistener(string noticationName, MethodDelegate fun) =>
        currentInstance.addSecondLooplistener(noticationName, fun);

    public bool HasSecondLooplistener(string noticationName) => currentInstance.HasSecondLooplistener(noticationName);

    public void removeSecondLooplistener(string noticationName) =>
        Removing(nameof(removeSecondLooplistener), noticationName).removeSecondLooplistener(noticationName);

    public void removeSecondLooplistener(string noticationName, MethodDelegate fun) =>
        Removing(nameof(removeSecondLooplistener), noticationName).removeSecondLooplistener(noticationName, fun);

    public void addSecondLooplistenerSingle(string noticationName, MethodDelegate? fun) =>
        currentInstance.addSecondLooplistenerSingle(noticationName, fun);

    public void removeSecondLooplistenerSingle(string noticationName) => currentInstance.removeSecondLooplistenerSingle(noticationName);

    private LoopListenerInstance Removing(string operation, string name)
    {
        if (MyDebug.Enabled) MyDebug.Log(operation + name);
        return currentInstance;
    }
}
