namespace Lantern.Game.Features.Equipment;

/// <summary>The page on which five spirits of one quality become one of the next.</summary>
public class RizizSmeltPage : RizizPage
{
    private const int FirstQuality = 2, OpensAtPart = 2, ChooseFivePart = 3, FullPart = 6;
    private const float SmeltSeconds = 2, RestSeconds = 1;

    [Bound] public List<RizizStarTabs> m_starTabs = [];

    [Bound] public List<RizizSpiritItemBase> m_slotItems = [];
    [Bound] public RizizSmeltInfo m_smeltInfo = null!;
    [Bound] public Node m_smeltBtn = null!, m_oneKeyBtn = null!;

    /// <summary>The fire under the pot. While it burns it takes every tap, so that the chosen spirits stay the same.</summary>
    [Bound] public Node m_coolTime = null!;

    /// <summary>In the order in which they were chosen.</summary>
    public readonly List<SpiritVO> smeltSpiritList = [];

    public int curSmeltTab { get; private set; }

    private int needcost => Store.GetSmeltCost(smeltSpiritList);

    public override void InitUI()
    {
        InitSatrTabs();
        OpenTab(0);
    }

    public void OnSmelted() => OpenTab(curSmeltTab);

    [Op]
    public void OnSmeltTabClicked(int tab)
    {
        if (!m_starTabs[tab].IsOpen) Tips.CreateTipsText(this.GetText(TipsText, OpensAtPart, m_starTabs[tab].unlockLevel));
        else if (tab != curSmeltTab) OpenTab(tab);
        m_starTabs[curSmeltTab].Choose();
    }

    /// <summary>Puts a spirit into the first free place of the pot, or takes it out again.</summary>
    public void FillSlotSpirit(SpiritVO spirit)
    {
        spirit.isOnSmelt = !smeltSpiritList.Remove(spirit);
        if (spirit.isOnSmelt) smeltSpiritList.Add(spirit);
        Store.getSmeltSlotInfos().First(slot => slot.spiritVO == (spirit.isOnSmelt ? null : spirit)).spiritVO =
            spirit.isOnSmelt ? spirit : null;
        CheckFull();
    }

    public void CheckFull()
    {
        foreach (var (item, slot) in m_slotItems.Zip(Store.getSmeltSlotInfos())) item.SetData(slot.spiritVO);
        (m_smeltBtn.Shown, m_oneKeyBtn.Shown) = (Store.CheckSmeltSlotsFull(), !Store.CheckSmeltSlotsFull());
        m_smeltInfo.ResetUI(smeltSpiritList);
        ShowList(Spirits, stay: true);
    }

    [Op]
    public void OneKeySmelt()
    {
        Spirits.Where(spirit => !spirit.isOnSmelt).Take(RizizModelVo.SmeltSlots - smeltSpiritList.Count).ToList().ForEach(FillSlotSpirit);
        if (!Store.CheckSmeltSlotsFull()) this.CreateTipsText(TipsText, ChooseFivePart);
    }

    [Op]
    public void onSmeltClicked()
    {
        if (m_coolTime.Shown) return;
        if (!RoleChecks.IsGold(needcost)) this.CreateTipsText(RizizModule.TooFewCoinsText);
        else Run(Smelt([.. smeltSpiritList]));
    }

    protected override void OnMade() => m_slotItems.ForEach(item => item.spiritItemCallback = FillSlotSpirit);

    protected override void OnHidden()
    {
        m_coolTime.Shown = false;
        Store.FreshSmeltSlots();
    }

    protected override void OnTapped(SpiritVO spirit)
    {
        if (spirit.isOnSmelt || !Store.CheckSmeltSlotsFull()) FillSlotSpirit(spirit);
        else this.CreateTipsText(TipsText, FullPart);
    }

    protected override void ShowSpirit(RizizSpiritItemBase cell, SpiritVO spirit) => cell.SetData(spirit, spirit.isOnSmelt);

    private void InitSatrTabs()
    {
        foreach (var (place, tab) in m_starTabs.Index()) tab.SetQuality(place, FirstQuality + place);
    }

    private void ClearSmeltSlot()
    {
        Store.FreshSmeltSlots();
        smeltSpiritList.Clear();
    }

    private void OpenTab(int tab)
    {
        curSmeltTab = tab;
        m_starTabs[tab].Choose();
        ClearSmeltSlot();
        ShowList(Store.GetSpiritsByQuality(m_starTabs[tab].quality));
        CheckFull();
    }

    private IEnumerator<Rest> Smelt(List<SpiritVO> five)
    {
        List<object> request = [m_starTabs[curSmeltTab].quality, .. five.Select(spirit => spirit.UUID)];
        m_coolTime.Shown = true;
        yield return Rest.Seconds(SmeltSeconds);
        Analytics.ClearUesItemList();
        five.ForEach(spirit => Analytics.AddUesItemList(spirit.goodsID, 1, DataEyeReasonType.心灵熔炼));
        Analytics.TriggerTimes(TriggerType.心灵熔炼次数);
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_SmeltSpirits, request);
        yield return Rest.Seconds(RestSeconds);
        m_coolTime.Shown = false;
    }
}
