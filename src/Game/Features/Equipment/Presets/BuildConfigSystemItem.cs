namespace Lantern.Game.Features.Equipment;

/// <summary>The tab of one part of the live build. It carries a lock while its feature is closed.</summary>
public class BuildConfigSystemItem : Component
{
    [Bound] public Node nodeLockSelect = null!, nodeLockUnSelect = null!, nodeUnLockSelect = null!, nodeUnLockUnSelect = null!;

    public void Init(IBuildConfigPart part)
    {
        nodeLockSelect.Shown = nodeLockUnSelect.Shown = part.IsModuleLocked;
        nodeUnLockSelect.Shown = nodeUnLockUnSelect.Shown = !part.IsModuleLocked;
    }

    public void SetSelected() => Node.Get<Toggle>()!.Set(true, tell: false);
}
