/*
 * Shows one lamp at a time: its level and experience, the attributes it adds at a chosen quality,
 * and the sum of all mirror attributes. A tap on a tab sets curSlotInfo and leads to ShowSlot,
 * which empties the picked food and then refreshes experience, preview and bottom panel. Four
 * events bring later changes from outside and redraw only what they touch. The picked food lives
 * in the shared HeroSelectVo, not in the page, so the page clears it at each redraw of the lamp
 * and when it goes.
 */
using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>The page that feeds the lamps: the chosen one, what it adds now and next, and its food.</summary>
public class HeroInstencePage : UIBasePanel
{
    private const int LampAddsText = 120006, NamesText = 120007, NothingWornText = 120012;
    private const float EffectSeconds = 2;

    [Bound] public HeroInstenceBottom m_Bottom = null!;
    [Bound] public List<HeroEquipIntensify> m_equipSlots = [];
    [Bound] public Picture m_SlotIcon = null!;
    [Bound] public Label m_SlotName = null!, m_LabelLevel = null!, m_LabelExp = null!, m_AttrAddName = null!, m_LabelSum = null!;
    [Bound] public Grid m_AttrGrid = null!;
    [Bound] public Slider m_UISliderExp = null!;
    [Bound] public List<Toggle> m_QualityToggles = [];
    [Bound] public Particles m_Effect = null!;
    [Bound] public Node m_GoGoldl = null!;

    public HeroEquipSlotInfo? curSlotInfo;
    public PlaceQualityType m_PlaceQualityType = PlaceQualityType.Whity;

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    public void InitSlots()
    {
        // Without slot data the click on the first tab below would choose a lamp that isn't there.
        // Zip stops at the shorter list, so tabs beyond the known slots get no data.
        if (Store.equipSlotInfos.Count == 0) return;
        foreach (var (tab, info) in m_equipSlots.Zip(Store.equipSlotInfos)) tab.SetData(info);
        m_equipSlots[0].OnClick();
    }

    public void ClearData() => Store.ClearStrenthSlotList();

    [Op] public void OnSelectWhite() => Preview(PlaceQualityType.Whity);
    [Op] public void OnSelectGreen() => Preview(PlaceQualityType.Green);
    [Op] public void OnSelectBlue() => Preview(PlaceQualityType.Blue);
    [Op] public void OnSelectViolet() => Preview(PlaceQualityType.Violet);
    [Op] public void OnSelectOrange() => Preview(PlaceQualityType.Oange);

    protected override void RegistEvent()
    {
        Listen(UI_RESET_INSTENCE_DATA, Redraw);
        Listen(UI_RESET_INSTENCE_EXP_DATA, _ => ShowExperience());
        Listen(UI_RESET_STRENTH_GOODS, OnToggled);
        Listen(UI_SHOW_STRENGTH_EFFECT, _ => ShowEffect());
    }

    protected override void OnInit()
    {
        // The handlers are set before InitSlots, because InitSlots ends with a click on the first
        // tab.
        foreach (var tab in m_equipSlots) tab.onTap = _ => OnClickEquipIntensifySlot(tab);
        m_Effect.Node.Shown = false;
        InitSlots();
    }

    protected override void OnGone()
    {
        ClearData();
        base.OnGone();
    }

    private void OnClickEquipIntensifySlot(HeroEquipIntensify tab)
    {
        // Runs while curSlotInfo and the picked food still belong to the lamp shown before;
        // ShowSlot empties that list further down.
        m_Bottom.FeedNow();
        if (LockFunction.Instance.IsLock(tab.slotName, tips: true))
        {
            Store.curSlotInfo = curSlotInfo;            // undoes the tap's choice of the locked lamp
            return;
        }
        curSlotInfo = tab.m_SlotInfo;
        // The preview starts at the quality of the worn piece. An empty slot, or a piece without
        // its table row, starts at Whity.
        m_PlaceQualityType = (PlaceQualityType)(curSlotInfo?.equipVo?.m_EquipDBNode?.Quality ?? (int)PlaceQualityType.Whity);
        ShowSlot();
    }

    /// <summary>
    /// With null, the lamp on show is redrawn, whichever it is. Otherwise the payload must be the
    /// same object as curSlotInfo, since the comparison is by reference. The tabs are updated in
    /// both cases.
    /// </summary>
    private void Redraw(object? changed)
    {
        foreach (var tab in m_equipSlots) tab.UpdateData();
        // On a slow line the food of another lamp may be chosen by now.
        if (changed == null || changed == curSlotInfo) ShowSlot();
    }

    private void ShowSlot()
    {
        // Cleared first, even with no lamp chosen, because ShowExperience asks the store for
        // experience and food count right after.
        Store.ClearStrenthSlotList();
        if (curSlotInfo is not { } slot) return;
        ShowExperience();
        Preview(m_PlaceQualityType);
        m_Bottom.SetData(slot);
    }

    private void ShowExperience()
    {
        if (curSlotInfo is not { } slot) return;
        // slotIndex counts from 1 but pictures and names from 0: slot 1 uses EquipBg0.
        m_SlotIcon.Name = $"EquipBg{slot.slotIndex - 1}";
        m_SlotName.Text = $"[b]{this.GetText(NamesText, slot.slotIndex - 1)}[/b]";
        m_LabelLevel.Text = $"[b][FFE49A]Lv{slot.strenthLevel}[/b][-]";
        var need = Store.GetNextStrenthNode(slot)?.expNeed ?? 0;
        var isLast = slot.strenthLevel >= Store.maxStrenthLv;
        // At the last level the bar is shown full, as need/need, instead of the store's count.
        var gathered = isLast ? need : Store.GetStrenthExp(slot);
        m_LabelExp.Text = $"{gathered}/{need}";
        // The cast keeps the fraction: 120 of 500 gives 0.24. With no next level need is 0, and
        // the test avoids dividing by it.
        m_UISliderExp.Value = need == 0 ? 0 : (float)gathered / need;
        var sums = Store.GetMirrorAttrs().OrderBy(attr => attr.Key).Select(attr => Store.SetAttrFormat(attr.Key, attr.Value)).ToList();
        m_LabelSum.Text = sums.Count > 0 ? string.Join('\n', sums) : this.GetText(NothingWornText);
        m_GoGoldl.Shown = gathered >= need || Store.GetStrenthCount() > 0;
    }

    private void Preview(PlaceQualityType quality)
    {
        m_PlaceQualityType = quality;
        // The toggles must be bound in order of quality, starting at 1: quality 3 switches on
        // index 2 and the others off.
        foreach (var (index, toggle) in m_QualityToggles.Index()) toggle.Set(index == (int)quality - 1, tell: false);
        if (quality > PlaceQualityType.Defualt) m_AttrAddName.Text = $"[b]{this.GetText(LampAddsText, (int)quality - 1)}[/b]";
        if (curSlotInfo == null || Store.GetInstenceAttrInfolist(curSlotInfo, (int)quality) is not { Count: > 0 } attrs) return;
        // ToList walks a copy, as destroying a row can change the list of children. The old rows
        // go at once, so LayOut places just the new ones.
        foreach (var old in m_AttrGrid.Node.Children.ToList()) old.DestroyNow();
        foreach (var attr in attrs) GoodsLook.Make<HeroStrenthAttrItem>("StrenthAttrItem@01", m_AttrGrid.Node).SetData(attr);
        m_AttrGrid.LayOut();
    }

    // Without a cell, the whole page of food was picked or put back.
    private void OnToggled(object? cell)
    {
        // The store decides whether the piece ends up picked, and the cell shows its answer.
        if (cell is HeroIntenceGoods { m_Good: EquipVO piece } goods) goods.Selected = Store.ResetStrenthGoods(piece, curSlotInfo);
        ShowExperience();
        m_Bottom.ShowLabels(byNeed: true);
    }

    private void ShowEffect()
    {
        m_Effect.Node.Shown = false;
        m_Effect.Node.Shown = true;
        // Drops the hiding still due from an earlier effect. With a second effect 1.5 seconds
        // after the first, that one would cut it off after 0.5 seconds.
        Cancel(HideEffect);
        Later(HideEffect, EffectSeconds);
    }

    private void HideEffect() => m_Effect.Node.Shown = false;
}

/// <summary>One attribute that a lamp adds, now and at its next level.</summary>
public class HeroStrenthAttrItem : Component
{
    [Bound] public Label m_CurValue = null!, m_NextValue = null!;
    [Bound] public Picture m_Arrow = null!;

    /// <summary>
    /// A next value of 0 means there is nothing to compare, so arrow and number are hidden. 100 to
    /// 120 shows an up arrow; 100 to 100 shows the number without an arrow.
    /// </summary>
    public void SetData(InstenceAttrInfo attr)
    {
        m_CurValue.Text = HeroSelectVo.Instance.SetAttrFormat(attr.attrType, attr.lastValue);
        m_NextValue.Text = HeroSelectVo.Instance.SetAttrFormat(attr.attrType, attr.nextValue);
        m_Arrow.Node.Shown = attr.nextValue != attr.lastValue && attr.nextValue != 0;
        m_NextValue.Node.Shown = attr.nextValue != 0;
        m_Arrow.Name = attr.nextValue > attr.lastValue ? "up_arrow" : "down_arrow";
    }
}
