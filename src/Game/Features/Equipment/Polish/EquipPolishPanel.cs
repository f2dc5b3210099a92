namespace Lantern.Game.Features.Equipment;

/// <summary>The page and the piece on which <see cref="EquipPolishPanel"/> opens.</summary>
public record struct EquipPolishOpenParam(EquipPolishType polishType, string? UUID);

/// <summary>The one screen where equipment is strengthened, forged and rebuilt.</summary>
public class EquipPolishPanel : UIBaseView
{
    private const int FirstRulesText = 11521410, ScrollStep = 500;

    /// <summary>Both in the order of <see cref="EquipPolishType"/>.</summary>
    [Bound] public List<BaseEquipPolishPanel> polishPanels = [];
    [Bound] public List<Toggle> toggleGroup = [];
    [Bound] public Node nodeEquipItem = null!, nodeEmpty = null!, btnLeft = null!, btnRight = null!;
    [Bound] public Label labelName = null!;
    [Bound] public Scroller scrollView = null!;
    [Bound] public Grid gridEquips = null!;

    public EquipPolishType curPolishType;

    /// <summary>The list holds the pieces of the bag, not the worn ones.</summary>
    public bool isTargetBagEquip;
    public List<EquipInfo> targetEquipList = [];
    public readonly List<EquipItem> equipItems = [];
    public EquipInfo? curEquipInfo;
    public EquipItem? curEquipItem;

    private static EquipBagVo Store => EquipBagVo.Instance;

    public void RefreshPanel(string? selectUUID, bool isTargetBagEquip, bool isInit)
    {
        if (isInit) toggleGroup[(int)curPolishType].Value = true;
        foreach (var (index, page) in polishPanels.Index()) page.Node.Shown = index == (int)curPolishType;
        RefreshEquipList(isTargetBagEquip);

        var place = Math.Max(targetEquipList.FindIndex(piece => piece.UUID == selectUUID), 0);
        Select(targetEquipList.ElementAtOrDefault(place));
        if (place > 0) ScrollViewHelper.StickOnTop(scrollView, equipItems[place].Node);
        if (!isInit && curEquipInfo != null) EquipBagView.CheckIfEquipRebuildNotApply(curEquipInfo.UUID, false);
        if (!Store.openedPolishTypes.Contains(curPolishType)) Store.openedPolishTypes.Add(curPolishType);
    }

    public void RefreshEquipList(bool isTargetBagEquip)
    {
        this.isTargetBagEquip = isTargetBagEquip;
        targetEquipList = isTargetBagEquip ? Store.GetEquipList(0, true, true) : Store.Worn;
        while (equipItems.Count < targetEquipList.Count)
            equipItems.Add(EquipItem.Create(gridEquips.Node, Node, nameof(OnEquipItemSelected)));
        foreach (var (place, cell) in equipItems.Index())
        {
            cell.Node.Shown = place < targetEquipList.Count;
            if (cell.Node.Shown) ShowPiece(cell, targetEquipList[place]);
        }
        gridEquips.LayOut();
        scrollView.ToStart();
        btnLeft.Shown = btnRight.Shown = scrollView.HasMore;
    }

    [Op]
    public void OnEquipItemSelected(EquipInfo piece)
    {
        if (piece == curEquipInfo) return;
        Select(piece);
        EquipBagView.CheckIfEquipRebuildNotApply(piece.UUID, false);
    }

    [Op]
    public void OnTabSelectChanged(int index)
    {
        if (index == (int)curPolishType) return;
        curPolishType = (EquipPolishType)index;
        RefreshPanel(curEquipInfo?.slotInfo?.UUID, false, false);
    }

    [Op] public void OnClickLeft() => ScrollViewHelper.MoveRelative(scrollView, ScrollStep);

    [Op] public void OnClickRight() => ScrollViewHelper.MoveRelative(scrollView, -ScrollStep);

    [Op] public void showTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, FirstRulesText + (int)curPolishType);

    [Op]
    public void OnClickClose()
    {
        CloseView();
        EquipBagView.CheckIfEquipRebuildNotApply(null, false);
    }

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.EquipPolishPanel;
        polishPanels.ForEach(page => page.Init(this));
    }

    protected override void RegistEvent()
    {
        Listen(EquipmentEvents.CC_EQUIP_FORGE, _ => ShowCurrent());

        // A server that was started anew has sent the bag again, and the pieces listed here are no longer those in it.
        Listen(EquipmentEvents.CC_LOAD_ALL_SLOT_INFOS, _ => RefreshPanel(curEquipInfo?.UUID, isTargetBagEquip, false));
    }

    protected override void OnInit()
    {
        (curPolishType, var uuid) = _data as EquipPolishOpenParam? ?? default;
        RefreshPanel(uuid, uuid != null && Store.GetSlotInfo(uuid) == null, true);
    }

    private void ShowPiece(EquipItem cell, EquipInfo piece)
    {
        cell.Init(piece);
        cell.DisplayBuildConfigFlag(piece.slotInfo != null);
        cell.badge!.Node.Shown = curPolishType != EquipPolishType.Rebuild;
        cell.badge.InitId(curPolishType == EquipPolishType.Forge ? RedPointType.EquipForgeEntry : RedPointType.EquipStrengthenEntry);
        cell.badge.InitData(piece);
    }

    private void Select(EquipInfo? piece)
    {
        curEquipInfo = piece;
        foreach (var cell in equipItems) cell.SetSelected(cell.goodsVo == piece);
        ShowCurrent();
        polishPanels[(int)curPolishType].OnSelected(piece);
    }

    private void ShowCurrent()
    {
        nodeEmpty.Shown = curEquipInfo == null;
        labelName.Node.Shown = nodeEquipItem.Shown = curEquipInfo != null;
        if (curEquipInfo == null) return;
        (curEquipItem ??= EquipItem.CreateMute(nodeEquipItem)).Init(curEquipInfo);
        curEquipItem.ShowIconOnly();
        EquipBagView.SetEquipName(labelName, curEquipInfo, -1);
    }
}
