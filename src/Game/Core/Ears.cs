namespace Lantern.Game.Core;

/// <summary>What somebody hears on the bus who is no component, or not for its whole life; it all ends at once.</summary>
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
