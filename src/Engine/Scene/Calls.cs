namespace Lantern.Engine;

/// <summary>A list of handlers as a template sees it, whatever type of value they are told.</summary>
internal interface ICalls
{
    void AddFor(Component owner, Action<object?> call);
}

/// <summary>Handlers that are told a value, in the order in which they were added. Those of destroyed components are dropped.</summary>
public sealed class Calls<T> : ICalls
{
    private (Action<T> Call, Component? Owner)[] _handlers = [];

    public int Count
    {
        get
        {
            Forget();
            return _handlers.Length;
        }
    }

    /// <summary>The same method of the same object is listed once.</summary>
    public void Add(Action<T> call)
    {
        if (!Array.Exists(_handlers, handler => handler.Call == call)) _handlers = [.. _handlers, (call, call.Target as Component)];
    }

    public void Remove(Action<T> call) => _handlers = Array.FindAll(_handlers, handler => handler.Call != call);

    /// <summary>Replaces all handlers.</summary>
    public void Set(Action<T>? call) => _handlers = call == null ? [] : [(call, call.Target as Component)];

    public void Clear() => _handlers = [];

    /// <summary>Calls all handlers. Those added meanwhile are called only the next time.</summary>
    public void Tell(T value)
    {
        foreach (var (call, owner) in _handlers)
        {
            if (owner is { Finished: true }) Forget();
            else call(value);
        }
    }

    void ICalls.AddFor(Component owner, Action<object?> call) => _handlers = [.. _handlers, (value => call(value), owner)];

    private void Forget()
    {
        if (Array.Exists(_handlers, static handler => handler.Owner is { Finished: true }))
            _handlers = Array.FindAll(_handlers, static handler => handler.Owner is not { Finished: true });
    }
}
