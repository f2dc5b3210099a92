/*
 * Draws one carrying place as locked, free or holding a spirit, all from the slot given to
 * SetData, which must be called again after a change because nothing here listens for one.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>One of the places in which a spirit is carried.</summary>
public class RizizCarrySlotItem : Component
{
    private const int OpensAtText = 60004;

    [Bound] public RizizSpiritItemBase m_SlotGoodsItem = null!;
    [Bound] public Node m_lockBg = null!, m_addSlot = null!, m_selectedFrame = null!;
    [Bound] public Label unlockLab = null!;

    public RizizCarrySlotInfo slotInfo { get; private set; } = null!;

    public void SetData(RizizCarrySlotInfo slot)
    {
        slotInfo = slot;
        m_SlotGoodsItem.SetData(slot.spiritVO);
        (m_lockBg.Shown, m_addSlot.Shown) = (!slot.IsOpen, slot is { IsOpen: true, spiritVO: null });
        unlockLab.Text = slot.IsOpen ? "" : this.GetText(OpensAtText, 0, slot.openLockLevel);
    }

    /// <summary>
    /// Set up once, but slotInfo is read at the time of the hold, so the bubble shows the spirit
    /// carried then. Before SetData, or with an empty place, the result is null.
    /// </summary>
    protected override void OnMade() =>
        HeldBubble.On(Node, () => slotInfo?.spiritVO is { } spirit ? Tips.CreateTipsMini(Node, spirit) : null,
            RizizSpiritItemBase.HoldSeconds);

    public void SetSelectState(bool isActive) => m_selectedFrame.Shown = isActive;
}
