namespace Lantern.Game.Features.Equipment;

/// <summary>A page of <see cref="EquipPolishPanel"/>. It hears its events only while it is shown.</summary>
public abstract class BaseEquipPolishPanel : HearingPart
{
    public const float OperateInterval = 0.5f;

    /// <summary>All of the page that needs a piece.</summary>
    [Bound] public Node nodeWork = null!;
    [Bound] public List<ItemIcon> materialItems = [];

    public EquipPolishPanel equipPolishPanel = null!;
    public EquipInfo? equipInfo;
    public EquipSlotInfo? slotInfo;

    /// <summary>When a button was last obeyed, in real seconds; 0 for never.</summary>
    public float lastOperateTime;

    public void Init(EquipPolishPanel owner) => equipPolishPanel = owner;

    public virtual void OnSelected(EquipInfo? equipInfo)
    {
        (this.equipInfo, slotInfo, lastOperateTime) = (equipInfo, equipInfo?.slotInfo, 0);
        nodeWork.Shown = equipInfo != null;
    }

    /// <summary>False for a press that follows the last one too soon.</summary>
    public bool CheckCanOperate()
    {
        if (lastOperateTime != 0 && Now.Real - lastOperateTime < OperateInterval) return false;
        lastOperateTime = Now.Real;
        return true;
    }

    protected static void PlaySound(string sound) => AudioManager.Instance.PlaySound(AudioType.Sound_UI, sound);

    protected void ShowCosts(List<ItemInfo> costs)
    {
        foreach (var (place, icon) in materialItems.Index())
        {
            icon.Node.Shown = place < costs.Count;
            if (icon.Node.Shown) icon.ShowCost(costs[place]);
        }
    }
}
