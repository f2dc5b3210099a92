namespace Lantern.Game.Features.Study;

/// <summary>A part of a study screen, which hears its events only while it is shown.</summary>
public abstract class StudyPart : Component
{
    protected abstract (string Event, MethodDelgate Handler)[] Handlers { get; }

    protected override void OnShown()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    protected override void OnHidden()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.removeEvent(name, handler);
    }
}
