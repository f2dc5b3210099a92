namespace Lantern.Game.Features.Equipment;

/// <summary>The page on which spirits are put into the three places.</summary>
public class RizizCarryPage : RizizPage
{
    private const int OpensAtPart = 7;

    [Bound] public List<RizizCarrySlotItem> m_spiritSlots = [];
    [Bound] public SpiritDetailPanel m_SpiritDetailPanel = null!;

    public override void InitUI()
    {
        InitCarrySlots();
        Select(m_spiritSlots[0]);
        ShowList(Store.GetCarrySpiritVOs());
    }

    public void InitCarrySlots()
    {
        foreach (var (item, slot) in m_spiritSlots.Zip(Store.CarrySlotInfos)) item.SetData(slot);
    }

    /// <summary>
    /// A tap on a closed place says when it opens. The place is still chosen, so that no spirit goes into the one tapped before.
    /// </summary>
    [Op]
    public void OnSelctSlotItem(Node tapped)
    {
        var item = tapped.Get<RizizCarrySlotItem>()!;
        if (item.slotInfo.IsOpen) Select(item);
        else
        {
            Store.curCarrySelectedSlot = item.slotInfo;
            Tips.CreateTipsText(this.GetText(TipsText, OpensAtPart, item.slotInfo.openLockLevel));
        }
        ShowList(Spirits, stay: true);
    }

    public void OnCarrySlotRsp()
    {
        InitCarrySlots();
        Select(m_spiritSlots.Find(item => item.slotInfo == Store.curCarrySelectedSlot) ?? m_spiritSlots[0]);
        ShowList(Store.GetCarrySpiritVOs(), stay: true);
        if (!m_SpiritDetailPanel.isShow && Store.curCarrySelectedSlot?.spiritVO is { } carried) Centre(carried);
    }

    protected override void OnTapped(SpiritVO spirit)
    {
        m_SpiritDetailPanel.SetData(spirit);
        Centre(spirit);
    }

    protected override void ShowSpirit(RizizSpiritItemBase cell, SpiritVO spirit)
    {
        cell.SetData(spirit);
        ((RizizSpiritItem)cell).SetGuideBtnName(Spirits.IndexOf(spirit) + 1);
    }

    private void Select(RizizCarrySlotItem chosen)
    {
        Store.curCarrySelectedSlot = chosen.slotInfo;
        m_spiritSlots.ForEach(item => item.SetSelectState(item == chosen));
    }
}
