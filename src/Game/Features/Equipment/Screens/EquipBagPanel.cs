/*
 * Lists the bag's equipment by place and, in recycling mode, gathers pieces to be broken down
 * together. Opening the panel, choosing a place or hearing of a change runs RefreshList, which
 * fetches equipInfos anew and redraws the list and the capacity; each change of the selection runs
 * RefreshSelection, which redraws the marks and the summed rewards. isDecomposeConfirm decides
 * whether a tap on a piece opens its details or selects it. Confirming only dispatches the UUIDs;
 * the list is drawn again when CC_EQUIP_DECOMPOSE arrives.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>The bag's page of equipment that is not worn: by place, and with a mode in which many are recycled at once.</summary>
public class EquipBagPanel : UIBaseView
{
    public const int RowItemCount = 6, FirstQualityId = 1;

    private const int EmptyText = 11520020, LockedText = 11520022;

    [Bound] public KWUIWrapContent wrapContent = null!;
    [Bound] public List<Grid> rows = [];
    [Bound] public List<Toggle> placeTypeToggles = [], qualityToggles = [];
    [Bound] public List<ItemIcon> rewardIcons = [];
    [Bound] public Grid tableRewards = null!;
    [Bound] public Node nodeSellEntry = null!, nodeSellConfirm = null!, btnEnlarge = null!;
    [Bound] public Label labelCapacity = null!, labelPlaces = null!, labelEmpty = null!;
    [Bound] public Slider barCapacity = null!;

    /// <summary>0 for every place.</summary>
    public int placeType;
    public bool isDecomposeConfirm;
    public List<EquipInfo> equipInfos = [];
    /// <summary>
    /// RefreshList leaves this alone, so pieces chosen under one place still count in the rewards,
    /// and are still sent, while another place is listed. HideDecomposeEntry empties it.
    /// </summary>
    public readonly List<EquipInfo> selectEquips = [];

    private CellRows<EquipItem, EquipInfo> _cells = null!;

    private static BagConfigDBNode BagRow => ConfigManager.Instance.GetBagDBNodeByID((int)BagType.Equip)!;

    public override bool CoversTheCity => true;

    /// <summary>One place at a time; a second tap lists all again.</summary>
    [Op]
    public void OnClickPlace(Node tapped)
    {
        foreach (var toggle in placeTypeToggles.Where(toggle => toggle.Node != tapped)) toggle.Set(false, tell: false);
        // After the loop above, only the tapped toggle can be on. If it is the third, its index 2
        // gives place 3; if it has just been turned off, -1 gives 0, which lists every place.
        placeType = placeTypeToggles.FindLastIndex(toggle => toggle.Value) + 1;
        RefreshList(stay: false);
    }

    [Op]
    public void OnClickEquipItem(EquipInfo piece)
    {
        // The order matters in recycling mode. Remove comes first, so a selected piece is let go
        // without further checks, and its false for an unselected one leads on to them. A locked
        // piece is refused, one in a build or worth wearing needs a confirmation, and the rest are
        // selected at once.
        if (!isDecomposeConfirm) EquipBagView.OpenEquipTips(piece, true);
        else if (selectEquips.Remove(piece)) RefreshSelection();
        else if (piece.isLock) this.CreateTipsText(LockedText);
        else if (piece.GetBuildConfigInfo() != null || EquipBagVo.Instance.IsWorthWearing(piece))
            Tips.CreateTipsBox(Select, EquipBagView.RecycleQuestion(piece));
        else Select();

        // Also handed to the question box as its callback, so a piece that needs asking about
        // joins the selection only when the box calls this.
        void Select()
        {
            selectEquips.Add(piece);
            RefreshSelection();
        }
    }

    [Op]
    public void OnClickQuality(Node tapped)
    {
        var index = qualityToggles.FindIndex(toggle => toggle.Node == tapped);
        // The first toggle stands for quality 1, the third for quality 3. Only equipInfos is
        // searched, so pieces of other places are left as they are.
        var alike = equipInfos.FindAll(piece => piece.quality == FirstQualityId + index);
        // Turning a quality off also drops its listed pieces that were tapped one by one. Turning
        // it on skips those already selected, so that no UUID is sent twice, and passes over the
        // pieces that a single tap would refuse or ask about.
        if (!qualityToggles[index].Value) selectEquips.RemoveAll(alike.Contains);
        else selectEquips.AddRange([.. alike.Except(selectEquips)
            .Where(piece => !piece.isLock && !EquipBagVo.Instance.IsWorthWearing(piece) && piece.GetBuildConfigInfo() == null)]);
        RefreshSelection();
    }

    [Op] public void OnClickSellEntry() => HideDecomposeEntry(true);

    [Op] public void OnClickCancelSell() => HideDecomposeEntry(false);

    [Op]
    public void OnClickConfirmSell()
    {
        if (selectEquips.Count > 0)
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_DECOMPOSE, selectEquips.ConvertAll(piece => piece.UUID));
        // The mode is left even if nothing was selected. ConvertAll has already made a separate
        // list of UUIDs, so clearing the selection here does not empty the one dispatched.
        HideDecomposeEntry(false);
    }

    [Op] public void OnClickEnlarge() => BagModule.OfferPlaces(BagType.Equip);

    /// <summary>Enters or leaves the recycling mode, with nothing selected.</summary>
    public void HideDecomposeEntry(bool mode)
    {
        (isDecomposeConfirm, nodeSellConfirm.Shown, nodeSellEntry.Shown) = (mode, mode, !mode);
        qualityToggles.ForEach(toggle => toggle.Set(false, tell: false));
        selectEquips.Clear();
        RefreshSelection();
    }

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.EquipBagView, UIOperateType.NoBoxCollider);

    protected override void RegistEvent()
    {
        string[] changes = [ItemsEvents.CC_ENLARGE_BACKPACK, EquipmentEvents.CC_EQUIP_INSTALL, EquipmentEvents.CC_ITEM_LOCK,
            EquipmentEvents.CC_EQUIP_DECOMPOSE];
        foreach (var change in changes) Listen(change, _ => RefreshList(stay: true));
    }

    protected override void OnInit()
    {
        // The cells must exist before RefreshList runs, since both refresh methods go through
        // _cells.
        _cells = new(wrapContent, rows, RowItemCount, row => EquipItem.Create(row, Node, nameof(OnClickEquipItem)), ShowPiece);
        RefreshList(stay: false);
    }

    private void ShowPiece(EquipItem cell, EquipInfo piece)
    {
        cell.Init(piece);
        cell.DisplayBuildConfigFlag(false);
        // The mark is set from selectEquips each time a cell receives a piece, so it follows the
        // piece and not the cell.
        cell.SetDecompose(selectEquips.Contains(piece));
    }

    private void RefreshList(bool stay)
    {
        equipInfos = EquipBagVo.Instance.GetEquipList(placeType, true, true);
        _cells.Show(equipInfos, stay);
        (labelPlaces.Node.Shown, labelEmpty.Text) = (equipInfos.Count > 0, equipInfos.Count > 0 ? "" : this.GetText(EmptyText));
        // The count asks for place 0, so the chosen place does not lower it. The cast comes before
        // the division: 45 pieces of 60 give 0.75, where whole numbers would give 0.
        var (count, capacity) = (EquipBagVo.Instance.GetEquipList(0, true, false).Count, BagVo.Instance.GetBagCapacity(BagType.Equip));
        (labelCapacity.Text, barCapacity.Value) = ($"{count} / {capacity}", (float)count / capacity);
        btnEnlarge.Shown = capacity < BagRow.maxBagLimit;
    }

    private void RefreshSelection()
    {
        // A change of selection only re-marks the existing cells; the list is neither fetched nor
        // laid out again.
        foreach (var cell in _cells.Cells) cell.SetDecompose(selectEquips.Contains(cell.goodsVo));
        // Rewards with the same id are added up: two pieces that give 3 and 5 of one item fill a
        // single icon with 8.
        var totals = selectEquips.SelectMany(piece => ItemInfo.ListOf(piece.m_ItemDBNode!.decomposeReward))
            .GroupBy(reward => reward.id, (id, rewards) => new ItemInfo(id, rewards.Sum(reward => reward.num))).ToList();
        foreach (var (place, icon) in rewardIcons.Index())
        {
            icon.Node.Shown = place < totals.Count;
            if (icon.Node.Shown) icon.Init(totals[place]);
        }
        tableRewards.LayOut();
    }
}
