namespace Lantern.Game.Features.Economy;

/// <summary>The shops: a tab for each, its shelf, and the refresh.</summary>
public class ShopPanel : UIBaseView
{
    public const string Template = UIConfig.ShopView;

    private const int RefreshQuestion = 200003, NoRefreshText = 200004, RefreshesLeftText = 200010, DiamondWord = 9019;
    private const int Places = 6;

    /// <summary>The keeper of each shop, in the order of <see cref="ShopType"/>.</summary>
    private static readonly string[] Keepers = ["dafu", "huniu", "axing", "mo", "yuanxiao-hungry", "medic", "lan"];

    [Lasts(One.Login)] public static ShopType m_type;

    /// <summary>In the order of <see cref="ShopType"/>.</summary>
    [Bound] public List<Toggle> m_Tabs = [];

    [Bound] public Grid m_Grid = null!;
    [Bound] public Label m_Refreshes = null!, m_Money = null!;
    [Bound] public Picture m_MoneyIcon = null!, m_face = null!;
    [Bound] public Node m_keeper = null!;

    private readonly List<ShopItem> m_ShopItem = [];

    public ShopPanel() => m_UIBaseType = UIBaseType.EconomyView;

    /// <summary>How often the goods of the open tab can still be changed today.</summary>
    public static int RefreshesLeft => GameConfigSpace.Static_GetStoreRefreshTimes($"{m_type}") - Used;

    private static ShopModuleVo Store => ShopModuleVo.Instance;
    private static int Used => Store.m_freshTime.GetValueOrDefault(m_type);

    [Op]
    public void OnTab(int type)
    {
        if (m_type == (ShopType)type) return;
        if (IsLocked((ShopType)type, tips: true))
        {
            m_Tabs[(int)m_type - 1].Value = true;
            return;
        }
        m_type = (ShopType)type;
        InitList(turn: false);
    }

    [Op]
    public void OnQuit()
    {
        Store.shopType = ShopType.Food;
        ModulesManager.Instance.ClosePanel(EconomyEvents.Shop_MODEL_REMOVE);
    }

    [Op]
    public void OnRefresh()
    {
        if (RefreshesLeft <= 0 || Tables.Row<ShopFreshDBNode>((int)m_type * 10000 + Used + 1) is not { } row)
        {
            this.CreateTipsText(NoRefreshText);
            return;
        }
        var word = this.GetText((PriceType)row.priceType switch { PriceType.gold => 9020, PriceType.Arear => 9043, _ => DiamondWord });
        Tips.CreateTipsBox(Refresh, box => box.Destroy(), this.GetText(RefreshQuestion, 0, row.price, word, Used));

        void Refresh(Node box)
        {
            if (!Till.Covers((PriceType)row.priceType, row.price)) return;
            box.Destroy();
            GameSystem.getInstance()?.AddDiamondChangeReason("商店刷新");
            Store.m_freshTime[m_type] = Used + 1;       // if the answer is late, the next question still names the next price
            DispatchMethod.dispatchEvent(EconomyEvents.CS_StoreFresh, (int)m_type);
        }
    }

    /// <summary>Called when the open shop is asked for again, perhaps at another tab.</summary>
    [Op] public void OnReInit() => m_Tabs[(int)Store.shopType - 1].Value = true;

    protected override void OnInit()
    {
        Listen(EconomyEvents.ShopPanelOpenShop, OnOpenShop);
        Listen(EconomyEvents.ShopPanelRefresh, OnRefreshRet);
        Listen(EconomyEvents.ShopPanelBuyItem, OnBuyItem);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_shop");
        m_type = IsLocked(Store.shopType, tips: false) ? ShopType.Shop : Store.shopType;
        m_Tabs[(int)m_type - 1].Value = true;
        Node.Get<Panel>()!.IsBeingFilled = true;        // until the goods come
        DispatchMethod.dispatchEvent(EconomyEvents.CS_OpenStore);
    }

    private static bool IsLocked(ShopType type, bool tips) => ModulesManager.Instance.IsLock(ShopModule.DoorOf(type), tips);

    private void InitList(bool turn)
    {
        var slots = Store.GetList(m_type) ?? [];
        while (m_ShopItem.Count < slots.Count) m_ShopItem.Add(GoodsLook.Make<ShopItem>("ShopItem@01", m_Grid.Node));
        foreach (var (index, item) in m_ShopItem.Index())
        {
            item.Node.Shown = index < slots.Count;
            if (!item.Node.Shown) continue;
            if (turn) item.RotateItem(slots[index]);
            else item.ReSetUI(slots[index]);
        }
        m_Grid.LayOut();
        (m_keeper.Shown, m_face.Name) = (slots.Count is > 0 and < Places, Keepers[(int)m_type - 1]);
        m_Refreshes.Text = this.GetText(RefreshesLeftText, 0, RefreshesLeft);
        ShowOwnMoney();
    }

    private void OnOpenShop(object? _)
    {
        InitList(turn: false);
        Node.Get<Panel>()!.IsBeingFilled = false;
    }

    private void OnRefreshRet(object? _) => InitList(turn: true);

    private void OnBuyItem(object? slot)
    {
        if (m_ShopItem.Find(item => item.Node.Shown && item.m_Info == slot) is { } bought) bought.RotateItem(bought.m_Info!);
        ShowOwnMoney();
    }

    // Coins and gems are always shown; a third counter has the shop's own money.
    private void ShowOwnMoney()
    {
        var money = PriceType.gold;
        foreach (var slot in Store.GetList(m_type) ?? []) money = slot.currencyType > money ? slot.currencyType : money;
        m_Money.Node.Parent!.Shown = money > PriceType.gold;
        (m_MoneyIcon.Name, m_Money.Text) = (Till.IconOf(money), CommonFunction.ChangeNumber(Till.Owned(money)));
    }
}
