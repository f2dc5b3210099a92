namespace Lantern.Game.Ui;

/// <summary>A component that hears its events only while it is shown.</summary>
public abstract class HearingPart : Component
{
    private readonly Ears _ears = new();

    protected abstract (string Name, MethodDelgate Handler)[] Handlers { get; }

    protected override void OnShown()
    {
        foreach (var (name, handler) in Handlers) _ears.Hear(name, handler);
    }

    protected override void OnHidden() => _ears.Close();
}
