namespace Lantern.Game.Items;

/// <summary>The bag screen: one bag at a time on the left, and beside it the usage screen of the chosen goods.</summary>
public class BagView : UIBaseView
{
    public const int RowItemCount = 6, CellsInView = 5 * RowItemCount;

    [Lasts(One.Login)] public static BagType m_BagType = BagType.Material;

    /// <summary>The tab that the next opening turns to; null for the equipment.</summary>
    [Lasts(One.Login)] public static string? TurnsTo;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Label m_LabelRoom = null!, m_LabelHint = null!;
    [Bound] public Node m_GoodsPage = null!;

    public List<GoodsVO> listGVO = [];

    private CellRows<BagGoodItem, GoodsVO>? _rows;
    private string? _chosen;

    public void InitPanel(BagType type)
    {
        m_BagType = type;
        DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
        InitEquipTab(type == BagType.Equip);
        InitGridList(stay: false);
        if (listGVO is [var best, ..]) GoodDefaultClick(best);
    }

    public override bool CoversTheCity => true;

    [Op] public void OnClickMaterialButton() => InitPanel(BagType.Material);
    [Op] public void OnClickGiftButton() => InitPanel(BagType.Gift);
    [Op] public void OnClickFragmentButton() => InitPanel(BagType.Debris);
    [Op] public void OnClickEquipBotton() => InitPanel(BagType.Equip);

    [Op]
    public void GoodDefaultClick(GoodsVO goods)
    {
        if (GoodDisplay.Open(goods)) Choose(goods.UUID);
    }

    [Op] public override void OnClose() => ModulesManager.Instance.ClosePanel(ItemsEvents.CLOSE_BAG_VIEW, "ETGo");

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagView;

    protected override void LoadResource() => ResourcesManager.LoadOrAddPath(UIConfig.goods, UIConfig.GoodsItem);

    protected override void RegistEvent()
    {
        Listen(ItemsEvents.CC_BAG_UPDATE_DATA, UpdateList);
        Listen(ItemsEvents.CC_BAG_SECOND_CLOSE, OnUsageClosed);
    }

    protected override void OnInit()
    {
        InitPanel(BagType.Equip);
        if (TurnsTo is { } tab) Node.Below<Toggle>().Find(toggle => toggle.Node.Name == tab)?.Value = true;
        TurnsTo = null;
    }

    protected override void OnShown() => ShieldRay.CoverMap(true);

    protected override void OnHidden()
    {
        ShieldRay.CoverMap(false);
        DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
        UIManager.Instance.ClosePanel(UIConfig.EquipBagPanel);
    }

    // Equipment has a page of its own.
    private void InitEquipTab(bool isOpen)
    {
        m_GoodsPage.Shown = !isOpen;
        if (isOpen) UIManager.Instance.OpenPanel(UIConfig.EquipBagPanel);
        else UIManager.Instance.ClosePanel(UIConfig.EquipBagPanel);
    }

    private BagGoodItem CreateGoodsItem(Node row)
    {
        var cell = BagGoodItem.Create(row);
        (cell.ClickReceiver, cell.ClickEvent) = (Node, nameof(GoodDefaultClick));
        cell.SetEnableTips(false);
        return cell;
    }

    private void ShowGoods(BagGoodItem cell, GoodsVO goods)
    {
        cell.Init(goods);
        cell.m_Chosen?.Shown = goods.UUID == _chosen;
    }

    private void UpdateList(object? _) => InitGridList(stay: true);

    private void InitGridList(bool stay)
    {
        listGVO = m_GoodsPage.Shown ? BagVo.Instance.GetSortIndexGoodsVOList(m_BagType) : [];
        if (!m_GoodsPage.Shown) return;
        _rows ??= new(m_UIWrapcontent, m_UIViewContents, RowItemCount, CreateGoodsItem, ShowGoods);
        _rows.Show(listGVO, stay);
        m_LabelHint.Text = listGVO.Count > 0
            ? DisplayLanguage.Pick("点一样东西看看", "Tap something to look at it")
            : DisplayLanguage.Pick("这里还空着，出征带些回来吧", "Nothing here yet.\nBring something home from a fight.");
        m_LabelRoom.Text = DisplayLanguage.Pick($"共 {listGVO.Count} 样", $"{listGVO.Count} in all");    // these bags always have room
    }

    private void OnUsageClosed(object? _) => Choose(null);

    private void Choose(string? uuid)
    {
        _chosen = uuid;
        foreach (var cell in _rows?.Cells ?? []) cell.m_Chosen?.Shown = cell.goodsVo is { } goods && goods.UUID == uuid;
    }
}
