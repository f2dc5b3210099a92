namespace Lantern.Game.Features.Equipment;

/// <summary>A page of <see cref="EquipPolishPanel"/>. It hears its events only while it is shown.</summary>
public abstract class BaseEquipPolishPanel : HearingPart
{
    /// <summary>The part of the page that needs a piece of equipment.</summary>
    [Bound] public Node nodeWork = null!;
    [Bound] public List<ItemIcon> materialItems = [];

    public EquipPolishPanel equipPolishPanel = null!;
    public EquipInfo? equipInfo;
    public EquipSlotInfo? slotInfo;

    public void Init(EquipPolishPanel owner) => equipPolishPanel = owner;

    public virtual void OnSelected(EquipInfo? equipInfo)
    {
        (this.equipInfo, slotInfo) = (equipInfo, equipInfo?.slotInfo);
        nodeWork.Shown = equipInfo != null;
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
