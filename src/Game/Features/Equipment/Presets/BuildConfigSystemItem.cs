namespace Lantern.Game.Features.Equipment;

/// <summary>The tab of one part of the live build. It carries a lock while its feature is closed.</summary>
public class BuildConfigSystemItem : Component
{
    [Bound] public Node nodeLock = null!;

    public void Init(IBuildConfigPart part) => nodeLock.Shown = part.IsModuleLocked;

    public void SetSelected() => Node.Get<Toggle>()!.Set(true, tell: false);
}
