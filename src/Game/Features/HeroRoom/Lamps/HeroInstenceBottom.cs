/*
 * Lets the player feed spare equipment to a lamp, or pay for the wick without which it cannot grow
 * further. SetData builds the pages of food and shows the area that fits the lamp's state. Picks
 * are kept in HeroSelectVo, from which the price and the expected experience are read back.
 * OnClickInstence leads to Intensify, which checks level, picks and gold and starts a glow; when
 * that ends, Feed dispatches the event on which HeroSelectModule sends the request. That module
 * also notes the sent pieces in Store.eaten, which keeps them out of later lists.
 */
using static Lantern.Game.Features.HeroRoom.HeroRoomEvents;

namespace Lantern.Game.Features.HeroRoom;

/// <summary>The food of the chosen lamp in pages of ten, and its price; or the new wick that the lamp needs first.</summary>
public class HeroInstenceBottom : Component
{
    public const string WAIT_TO_STRENGTH = "WAIT_TO_STRENGTH";

    private const int PageSize = 10, RefusalsText = 120002, NoFood = 1, AtPlayersLevel = 2, NothingPicked = 3, WorthWearing = 4;
    private const int CaptionsText = 120003, ShortOfMaterialText = 120004, PoorText = 9033;
    /// <summary>
    /// The pause between presses is longer than the glow, 1 second against 0.5, so that a feeding
    /// can go out before the next begins.
    /// </summary>
    private const float Pause = 1, GlowSeconds = 0.5f;

    [Bound] public Grid m_Grid = null!;
    [Bound] public Scroller m_UICenterOnChild = null!;
    [Bound] public Label m_LabelCoin = null!, m_LabelPage = null!, m_LabelAll = null!, m_LabelEmpty = null!;
    [Bound] public Node m_Intensify = null!, m_Promote = null!, m_MaxLevel = null!, m_NodeEnough = null!;
    [Bound] public Grid m_PromoteGrid = null!;

    /// <summary>
    /// The pages by number, counted from 1 like curPage.
    /// </summary>
    public readonly Dictionary<int, HeroInstenceItem> itemMap = [];
    public List<EquipVO> equipList = [];
    public HeroEquipSlotInfo? slotInfo;
    public EquipPromoteDBNode? promoteNode;
    public int curPage = 1, maxPage = 1;

    /// <summary>
    /// True from the start of the glow until Feed runs; FeedNow relies on it to know whether
    /// anything is waiting.
    /// </summary>
    private bool _isFeeding;

    private static HeroSelectVo Store => HeroSelectVo.Instance;

    /// <summary>
    /// The filter runs anew at each use, so it follows the bag and Store.eaten as they are then.
    /// Without the test on eaten, pieces already sent could be offered again while the bag still
    /// lists them.
    /// </summary>
    private static IEnumerable<EquipInfo> Spare => EquipBagVo.Instance.GetEquipList(0, excluedeSlot: true, sort: false)
        .Where(piece => !piece.isLock && piece.GetBuildConfigInfo() == null && !Store.eaten.Contains(piece.UUID));

    private HeroInstenceItem? Page => itemMap.GetValueOrDefault(curPage);

    /// <summary>The pieces that are not worn, not locked and in no preset, the plainest first.</summary>
    public static List<EquipVO> Food => [.. Spare.Select(EquipVO.Of).Order(new InstenceCompareRule())];

    /// <summary>What the plain pieces among the food are worth.</summary>
    public static int PlainFood => Spare.Where(piece => piece.quality <= (int)PlaceQualityType.Green).Sum(piece => piece.Row?.exp ?? 0);

    /// <summary>Whether so much food would raise the lamp by a level.</summary>
    public static bool CanGrow(HeroEquipSlotInfo slot, int food) =>
        slot.strenthLevel < Math.Min(RoleManager.Instance.GetLevel(), Store.maxStrenthLv)
        && WickOf(slot) == null && Store.GetNextStrenthNode(slot) is { } next
        && slot.strenthExp + food >= next.expNeed;

    public void SetData(HeroEquipSlotInfo slot)
    {
        slotInfo = slot;
        ShowFood();
        ShowArea();
    }

    /// <param name="byNeed">Sets the button by the lamp's need: once the lamp has enough, the button puts everything back.</param>
    public void ShowLabels(bool byNeed = false)
    {
        if (Page is { } page)
        {
            // Picking single cells does not touch curType, so it is derived from the need here:
            // enough experience makes the next press take picks back, too little makes it add
            // more.
            if (byNeed) page.curType = IsFull ? SelectType.AllSelect : SelectType.AllCancel;
            m_LabelAll.SetText(CaptionsText, page.curType == SelectType.AllSelect ? 2 : 1);
        }
        // Hidden at the player's own level, because Intensify refuses to feed the lamp there
        // anyway.
        m_NodeEnough.Shown = IsFull && slotInfo!.strenthLevel < RoleManager.Instance.GetLevel();
        m_LabelPage.Text = $"{curPage}/{maxPage}";
        m_LabelCoin.Text = $"{Store.GetStrenthCoin()}";
    }

    [Op]
    public void OnClickAll()
    {
        if (equipList.Count == 0)
        {
            this.CreateTipsText(RefusalsText, NoFood);
            return;
        }
        if (Page is not { } page || slotInfo is not { } slot) return;
        // curType tells the state of the page, not what the press will do: AllCancel means that
        // this press picks, AllSelect that it puts back.
        var picks = page.curType == SelectType.AllCancel;
        // Pieces worth wearing are spared only when picking. When putting back, the set is empty,
        // so that one picked by hand is released too.
        var kept = Spare.Where(piece => picks && EquipBagVo.Instance.IsWorthWearing(piece)).Select(piece => piece.UUID).ToHashSet();
        var cells = page.Cells.Where(cell => !kept.Contains(((EquipVO)cell.m_Good!).UUID)).ToList();
        if (cells.Count == 0)
        {
            this.CreateTipsText(RefusalsText, WorthWearing);
            return;
        }
        page.curType = picks ? SelectType.AllSelect : SelectType.AllCancel;
        // The mask takes the Store's answer rather than assuming that each piece was accepted.
        foreach (var cell in cells)
            cell.Selected = picks ? Store.AddStrenthGoods((EquipVO)cell.m_Good!, slot) : Store.RemoveStrenthGoods((EquipVO)cell.m_Good!);
        DispatchMethod.dispatchEvent(UI_RESET_STRENTH_GOODS);
    }

    [Op] public void OnClickLeft() => TurnTo(curPage - 1);
    [Op] public void OnClickRight() => TurnTo(curPage + 1);

    [Op]
    public void OnClickInstence()
    {
        Sound(UISoundType.OnClick);
        Node.Need<CoolDownTool>().SetCoolDownTime(Pause).Execute(Intensify);
    }

    private void Intensify()
    {
        if (slotInfo is not { } slot) return;
        // The order decides which refusal is shown: level, then picks, then gold. A lamp that
        // already has enough experience may go on with nothing picked.
        if (slot.strenthLevel >= RoleManager.Instance.GetLevel()) this.CreateTipsText(RefusalsText, AtPlayersLevel);
        else if (!IsFull && Store.GetStrenthCount() == 0) this.CreateTipsText(RefusalsText, NothingPicked);
        else if (RoleChecks.IsGold(Store.GetStrenthCoin()))
        {
            Sound(UISoundType.Strengthen);
            DispatchMethod.dispatchEvent(UI_SHOW_STRENGTH_EFFECT);
            // Gold and picks have been checked, but nothing is sent until Feed runs, either from
            // the timer or early through FeedNow.
            _isFeeding = true;
            LoopListener.getInstance.addTimeLoopListener(WAIT_TO_STRENGTH, GlowSeconds, Feed, 1);
        }
        else
        {
            Sound(UISoundType.Deficiency);
            this.CreateTipsText(PoorText);
        }
    }

    [Op]
    public void OnClickBreakThrough()
    {
        Sound(UISoundType.OnClick);
        if (promoteNode is not { } row) return;
        // Each material must be owned in full; one that falls short stops the request.
        if (row.GetGoodsList().TrueForAll(goods => BagVo.Instance.GetGoodsNum(goods.goodsID) >= goods.goodsNum))
        {
            Sound(UISoundType.StrengthenUpgrade);
            DispatchMethod.dispatchEvent(ITEM_CS_EQUIPSLOTPROMOTE, slotInfo);
        }
        else
        {
            Sound(UISoundType.Deficiency);
            this.CreateTipsText(ShortOfMaterialText);
        }
    }

    protected override void OnFirst() => m_UICenterOnChild.Rested.Add(OnRested);

    protected override void OnGone() => LoopListener.getInstance.removeTimeLoopListener(WAIT_TO_STRENGTH, Feed, true);

    private static void Sound(UISoundType sound) => DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, sound);

    // The row of the star that the lamp needs before it can grow further.
    private static EquipPromoteDBNode? WickOf(HeroEquipSlotInfo slot) =>
        HeroSelectVo.StrengthRow(slot.slotIndex, slot.strenthLevel, 1) is { promoteID: not 0 } row
        && ConfigManager.Instance.GetEquipPromoteDBNode(row.promoteID) is { } promotion && slot.starLevel < promotion.star
            ? promotion : null;

    /// <summary>
    /// False when there is no next row, however much has been picked.
    /// </summary>
    private bool IsFull => Store.GetNextStrenthNode(slotInfo) is { } next && Store.GetStrenthExp(slotInfo) >= next.expNeed;

    /// <summary>Feeds the lamp at once if it still waits for the end of the glow, before another lamp or page is shown.</summary>
    public void FeedNow()
    {
        if (_isFeeding) Feed(null);
    }

    private void Feed(object? _)
    {
        // The flag and the timer are both cleared before sending, so one glow feeds once: if
        // FeedNow comes after 0.2 seconds, the timer no longer fires at 0.5.
        _isFeeding = false;
        LoopListener.getInstance.removeTimeLoopListener(WAIT_TO_STRENGTH, Feed, true);
        DispatchMethod.dispatchEvent(ITEM_CS_EQUIPSLOTSTRENGTH, slotInfo);
    }

    private void ShowFood()
    {
        // The page count is rounded up: 23 pieces give (23 + 9) / 10 = 3 pages. With no pieces the
        // result 0 is raised to 1, so an empty page exists and the label reads 1/1.
        equipList = Food;
        (curPage, maxPage) = (1, Math.Max((equipList.Count + PageSize - 1) / PageSize, 1));
        itemMap.Clear();
        // The children are copied first, because destroying them changes the list being walked.
        // They must be gone before LayOut arranges the new pages.
        foreach (var old in m_Grid.Node.Children.ToList()) old.DestroyNow();
        for (var page = 1; page <= maxPage; page++)
        {
            itemMap[page] = GoodsLook.Make<HeroInstenceItem>("HeroIntenceItem@01", m_Grid.Node);
            // Of 23 pieces, page 3 skips 20 and takes the last 3.
            itemMap[page].SetData(slotInfo!, [.. equipList.Skip((page - 1) * PageSize).Take(PageSize)], page);
        }
        m_Grid.LayOut();
        m_UICenterOnChild.ToStart();
        m_LabelEmpty.Node.Shown = equipList.Count == 0;
        // Comes after the pages are made, since the caption is read from the current one.
        ShowLabels();
    }

    private void ShowArea()
    {
        // The top level wins over a missing wick, so exactly one of the three areas is shown.
        m_MaxLevel.Shown = slotInfo!.strenthLevel >= Store.maxStrenthLv;
        promoteNode = WickOf(slotInfo);
        m_Promote.Shown = !m_MaxLevel.Shown && promoteNode != null;
        m_Intensify.Shown = !m_MaxLevel.Shown && promoteNode == null;
        // Without a wick to pay for, the grid keeps its old materials, but its area is hidden.
        if (promoteNode == null) return;
        foreach (var old in m_PromoteGrid.Node.Children.ToList()) old.DestroyNow();
        foreach (var goods in promoteNode.GetGoodsList())
            GoodsLook.Make<HeroPromoteGoods>("HeroPromoteGoods@01", m_PromoteGrid.Node).SetData(goods);
        m_PromoteGrid.LayOut();
    }

    private void TurnTo(int page)
    {
        // The arrows do not check their range: page 0 or a page past the last is not in the map
        // and is ignored here.
        if (!itemMap.TryGetValue(page, out var shown)) return;
        curPage = page;
        ShowLabels();
        m_UICenterOnChild.Centre(shown.Node);
    }

    private void OnRested(Scroller pages)
    {
        if (pages.Centred?.Get<HeroInstenceItem>() is not { } shown) return;
        // A swipe changes the page without TurnTo, so the number is taken from the page that came
        // to rest.
        curPage = shown.page;
        ShowLabels();
    }
}

/// <summary>A page of up to ten pieces.</summary>
public class HeroInstenceItem : Component
{
    [Bound] public List<HeroIntenceGoods> m_Goods = [];

    public SelectType curType = SelectType.AllCancel;
    public HeroEquipSlotInfo? slotInfo;
    public int page = 1;

    /// <summary>The cells that hold a piece.</summary>
    public IEnumerable<HeroIntenceGoods> Cells => m_Goods.Where(cell => cell.m_Good != null);

    public void SetData(HeroEquipSlotInfo slot, List<EquipVO> pieces, int page)
    {
        (slotInfo, this.page) = (slot, page);
        foreach (var (index, cell) in m_Goods.Index())
        {
            cell.Node.Shown = index < pieces.Count;
            // A hidden cell gets no piece, which is how Cells leaves it out. This holds because
            // ShowFood makes new pages instead of filling old ones again.
            if (!cell.Node.Shown) continue;
            cell.Node.Name = $"HeroIntenceGoods_{index + 1}";
            cell.SetData(pieces[index]);
        }
    }
}

/// <summary>A piece that a lamp can be fed with.</summary>
public class HeroIntenceGoods : GoodsItem
{
    [Bound] public Node m_Mask = null!;

    public bool Selected
    {
        get;
        set
        {
            field = value;
            m_Mask.Shown = value;
        }
    }

    /// <summary>
    /// Sends the cell itself, so that the listener knows which piece was clicked.
    /// </summary>
    [Op] public void OnClick() => DispatchMethod.dispatchEvent(UI_RESET_STRENTH_GOODS, this);
}

/// <summary>A material of a new wick, as "owned/needed". If there is too little, a button tells where to find more.</summary>
public class HeroPromoteGoods : GoodsItem
{
    [Bound] public Node m_AddIcon = null!;

    [Op] public void OnClickAddIcon() => Tips.CreateSourceTips(m_Good!.goodsID);

    public override void SetNum()
    {
        if (m_Good == null) return;
        var owned = BagVo.Instance.GetGoodsNum(m_Good.goodsID);
        // Set before the text, which reads it to decide on the colour: 3 owned of 5 needed is
        // marked as lacking, 5 of 5 is not.
        m_AddIcon.Shown = owned < m_Good.goodsNum;
        m_LableNum?.Text = $"{(m_AddIcon.Shown ? $"[{Till.Lacking}]" : "")}{this.GetNumberText(owned)}/{m_Good.goodsNum}";
    }
}
