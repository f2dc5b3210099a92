namespace Lantern.Game.Features.Equipment;

/// <summary>One tag on the rebuild page: a present one with its box to keep it, or an offered one.</summary>
public class EquipRebuildItem : Component
{
    [Bound] public Toggle toggleLock = null!;
    [Bound] public Node nodeLOckedFlag = null!;
    [Bound] public EquipAttrItem attrItem = null!;
    [Bound] public Tween effect = null!;

    public Action<EquipRebuildItem>? LockEvent;

    /// <summary>0 for none.</summary>
    public int randomTag { get; private set; }

    public bool isLocked => toggleLock.Value && randomTag != 0;

    public void Init(int randomTag, bool isLocked, bool toggleEnabled)
    {
        (this.randomTag, Node.Shown) = (randomTag, randomTag != 0);
        if (randomTag != 0) attrItem.InitRandomAttr(randomTag, "{0}");
        toggleLock.Set(isLocked, tell: false);
        (toggleLock.Node.Shown, nodeLOckedFlag.Shown) = (toggleEnabled, isLocked && !toggleEnabled);
    }

    public void PlayEffect() => effect.Restart();

    [Op] public void OnClickLock() => LockEvent?.Invoke(this);
}
