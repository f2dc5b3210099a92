namespace Lantern.Game.Core;

/// <summary>Event handlers that all end at once, for a listener that is no component, or listens for only a part of its life.</summary>
public sealed class Ears
{
    private readonly List<(string Name, MethodDelgate Handler)> _heard = [];

    public void Hear(string name, MethodDelgate handler)
    {
        _heard.Add((name, handler));
        DispatchMethod.registerEvent(name, handler);
    }

    public void Close()
    {
        foreach (var (name, handler) in _heard) DispatchMethod.removeEvent(name, handler);
        _heard.Clear();
    }
}
