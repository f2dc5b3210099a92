using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>The page that sets stones into the lamps: the chosen lamp's two places, and the stones that fit it.</summary>
public class HeroInlayPage : UIBasePanel
{
    private const int RefusalsText = 120005, ClosedPart = 0, TooLargePart = 1;

    [Bound] public HeroInlayDataArea m_DataArea = null!;
    [Bound] public List<HeroEquipInlay> m_equipSlots = [];
    [Bound] public Label m_LabelTitle = null!, m_LabelEmpty = null!;
    [Bound] public Grid m_Grid = null!;
    [Bound] public Scroller m_ScrollView = null!;

    public HeroEquipSlotInfo? curSlotInfo;

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    /// <summary>The owned stones that add to the same attributes as the lamp, the best first.</summary>
    public static List<EquipVO> StonesFor(HeroEquipSlotInfo slot)
    {
        var kinds = HeroSelectVo.StrengthRow(slot.slotIndex, 1, 1)?.attrMap.Keys.ToHashSet() ?? [];
        return [.. BagVo.Instance.GetSortIndexGoodsVOList(BagType.Debris).FindAll(BagGemView.IsGem)
            .DistinctBy(goods => goods.goodsID).Select(goods => EquipVO.Of(goods.goodsID, BagVo.Instance.GetGoodsNum(goods.goodsID)))
            .Where(stone => stone.m_EquipDBNode?.attrMap?.Keys.Any(kinds.Contains) == true).Order(new InlayCompareRule())];
    }

    public static bool HasStoneFor(HeroEquipSlotInfo slot) =>
        Enumerable.Range(1, 2).Any(frame => slot.StoneIn(frame) == 0 && Store.CheckInlayLevelEnough(frame)) && StonesFor(slot).Exists(Fits);

    public void InitSlots()
    {
        if (m_equipSlots.Count == 0) return;
        foreach (var (tab, info) in m_equipSlots.Zip(Store.equipSlotInfos)) tab.SetData(info);
        var fitting = m_equipSlots.Find(tab => !LockFunction.Instance.IsLock(tab.slotName)
            && StonesFor(tab.m_SlotInfo!).Exists(stone => stone.goodsID == BagGemView.StoneToSet));
        (fitting ?? m_equipSlots[0]).OnClick();
    }

    [Op]
    public void OnClickSyn()
    {
        if (curSlotInfo != null && StonesFor(curSlotInfo) is [var best, ..] && BagVo.Instance.GetUUID(best.goodsID) is { } uuid)
            BagGemView.SELECT_EQUIP_ID = uuid;
        DispatchMethod.dispatchEvent(ItemsEvents.OPEN_CHILD_VIEW, BagGemView.PATH);
    }

    protected override void RegistEvent()
    {
        Listen(UI_RESET_SLOT_DATA, _ => ShowSlot(1));
        Listen(UI_RESET_INLAY_DATA, _ =>
        {
            foreach (var tab in m_equipSlots) tab.UpdateData();
            ShowSlot(Store.inlayFrame);
        });
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, _ => ShowStones());
    }

    protected override void OnInit()
    {
        foreach (var tab in m_equipSlots) tab.onTap = _ => OnClickEquipInlaySlots(tab);
        InitSlots();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        BagGemView.StoneToSet = 0;
    }

    private static bool Fits(EquipVO stone) => stone.m_EquipDBNode?.level <= Store.GetStoneMaxInlayLv();

    private void OnClickEquipInlaySlots(HeroEquipInlay tab)
    {
        if (LockFunction.Instance.IsLock(tab.slotName, tips: true))
        {
            Store.curSlotInfo = curSlotInfo;            // undoes the tap's choice of the locked lamp
            return;
        }
        curSlotInfo = tab.m_SlotInfo;
        ShowSlot(1);
    }

    private void ShowSlot(int frame)
    {
        if (curSlotInfo is not { } slot) return;
        Store.inlayFrame = frame;
        m_DataArea.SetData(slot);
        ShowStones();
        m_LabelTitle.Text = $"[b]{this.GetText(120007, slot.slotIndex - 1)}";
    }

    private void ShowStones()
    {
        if (curSlotInfo is not { } slot) return;
        foreach (var old in m_Grid.Node.Children.ToList()) old.DestroyNow();
        var stones = StonesFor(slot);
        foreach (var (index, stone) in stones.Index())
        {
            var cell = GoodsLook.Make<InlayStoneGoods>("InlayStoneGoods@01", m_Grid.Node);
            cell.Node.Name = $"InlayStoneGoods_{index + 1}";
            cell.SetData(stone);
            cell.Node.Need<Listener>().onClick = _ => OnClickInlay(stone);
        }
        m_Grid.LayOut();
        m_ScrollView.ToStart();
        m_LabelEmpty.Node.Shown = stones.Count == 0;
    }

    private void OnClickInlay(EquipVO stone)
    {
        if (!Store.CheckInlayLevelEnough(Store.inlayFrame)) this.CreateTipsText(RefusalsText, ClosedPart);
        else if (!Fits(stone)) this.CreateTipsText(RefusalsText, TooLargePart);
        else InlayStoneItem.Ask(curSlotInfo!, stone.goodsID, 1);
    }
}

/// <summary>The two places of the chosen lamp, and what their stones add together.</summary>
public class HeroInlayDataArea : Component
{
    private const int LargestText = 120001, LargestPart = 3;

    [Bound] public List<InlayStoneItem> m_Frames = [];
    [Bound] public Label m_SlotName = null!, m_LabelBonus = null!;
    [Bound] public Label? m_LabelMaxLevel;
    [Bound] public Picture m_SlotIcon = null!;

    public HeroEquipSlotInfo? slotInfo;

    public void SetData(HeroEquipSlotInfo slot)
    {
        slotInfo = slot;
        var store = HeroSelectVo.Instance;
        foreach (var (index, frame) in m_Frames.Index()) frame.SetData(slot, index + 1);
        m_SlotIcon.Name = $"EquipBg{slot.slotIndex - 1}";
        m_SlotName.Text = $"[b]{store.GetEquipTypeName(slot.slotIndex - 1)}";
        m_LabelBonus.Text = store.GetInlayAttrs(slot) is { Count: > 0 } sums ? $"[b]{Bonus(sums.First())}" : "";
        m_LabelMaxLevel?.Text = $"[b]{this.GetText(LargestText, LargestPart, store.GetStoneMaxInlayLv())}";
    }

    private static string Bonus(KeyValuePair<AttrType, float> sum) => Math.Abs(sum.Value) < 1
        ? string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{GamePropName.GetAttrName(sum.Key)}+{sum.Value * 100:0.##}%")
        : $"{GamePropName.GetAttrName(sum.Key)}+{sum.Value}";
}

/// <summary>One place for a stone: with the stone, empty, or still closed.</summary>
public class InlayStoneItem : Component
{
    private const int OpensText = 120003;

    [Lasts(One.Login)] public static Picture? m_SelectIcon;

    [Bound] public GoodsItem m_GoodsItem = null!;
    [Bound] public Node m_Stone = null!, m_IconLock = null!;
    [Bound] public Label m_LabelLock = null!, m_LabelName = null!;
    [Bound] public Picture m_IconSelect = null!;

    public EquipVO? equipVo;
    public int frameNumber = 1;
    public HeroEquipSlotInfo? slotInfo;

    /// <summary>Sets a stone into the chosen place, or takes the one there out.</summary>
    public static void Ask(HeroEquipSlotInfo slot, int stone, int count) => DispatchMethod.dispatchEvent(ITEM_CS_EQUIPSLOTINLAY,
        new List<object> { RoleManager.Instance.getEntityID(), slot.slotIndex, HeroSelectVo.Instance.inlayFrame, stone, count });

    public void SetData(HeroEquipSlotInfo slot, int frame)
    {
        (slotInfo, frameNumber) = (slot, frame);
        equipVo = slot.StoneIn(frame) is > 0 and var id ? EquipVO.Of(id) : null;
        var store = HeroSelectVo.Instance;
        m_IconLock.Shown = !store.CheckInlayLevelEnough(frame);
        m_Stone.Shown = equipVo != null;
        m_LabelName.Text = equipVo != null ? GoodsLook.Name(equipVo) : "";
        m_LabelLock.Text = m_IconLock.Shown ? this.GetText(OpensText, 0, store.GetInlayLevel(frame)) : "";
        if (equipVo != null) m_GoodsItem.SetData(equipVo);
        if (store.inlayFrame == frame) Choose();
    }

    [Op] public void OnClickFrame() => Choose();

    [Op]
    public void OnClickTackOff()
    {
        Choose();
        Ask(slotInfo!, 0, 0);
    }

    protected override void OnGone()
    {
        if (m_SelectIcon == m_IconSelect) m_SelectIcon = null;
    }

    private void Choose()
    {
        HeroSelectVo.Instance.inlayFrame = frameNumber;
        if (m_SelectIcon.Alive()) m_SelectIcon.Node.Shown = false;
        (m_SelectIcon = m_IconSelect).Node.Shown = true;
    }
}

/// <summary>A stone that can be set; its name stands below.</summary>
public class InlayStoneGoods : GoodsItem
{
    [Bound] public Label m_Name = null!;

    public override void SetData(GoodsVO? gvo)
    {
        base.SetData(gvo);
        m_Name.Text = gvo == null ? "" : GoodsLook.Name(gvo);
    }
}

/// <summary>Puts the best stone first.</summary>
public class InlayCompareRule : IComparer<EquipVO>
{
    public int Compare(EquipVO? x, EquipVO? y) => (y?.m_EquipDBNode?.Quality ?? 0).CompareTo(x?.m_EquipDBNode?.Quality ?? 0);
}
