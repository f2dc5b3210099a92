/*
 * Holds what a request is about to change until the caller knows that it succeeded, then turns it
 * into analytics reports. Gains go from SetGetItemList to GetItem, uses from SetUesItemList or
 * AddUesItemList to SuccessfulUeseItem, and a purchase from SetWaitingBuy to SuccessfulBuy. All of
 * them share one reason field, so the reason set last goes with whatever is reported next.
 */
namespace Lantern.Game.Sdk;

// Items gained, used and bought. A request notes what is pending; its reply reports it.
public partial class DataEyeInfo
{
    private const string UnitType = "英雄随从";

    public List<int> m_GetItemList = [];
    /// <summary>
    /// Keeps the order in which ids were first added, and the reports follow it.
    /// </summary>
    public OrderedDictionary<int, int> m_UesItemList = [];
    /// <summary>The shop row and the count of the purchase in flight.</summary>
    public int m_waitingBuyId, m_waitBuyCount;

    private string Reason => $"{m_DataEyeReasonType}";

    public void SetGetItemList(IEnumerable<int> list, DataEyeReasonType type)
    {
        // The list is copied, so the caller may go on changing its own.
        if (IsOn) (m_GetItemList, m_DataEyeReasonType) = ([.. list], type);
    }

    public void GetItem() => m_GetItemList.ForEach(GetItemById);

    public void GetItemById(int id)
    {
        // TypeOf also gives null while analytics is off; without this check a unit's id would pass
        // on to the unit lookup and be reported.
        if (!IsOn) return;
        // The item table is asked first, then the unit table; an id found in neither is not
        // reported.
        var type = TypeOf(id) ?? (ConfigManager.Instance.GetMonsterDBNode(id) == null ? null : UnitType);
        if (type != null) SDKDataManager.GetGoods(id, type, 1, Reason);
    }

    public void GetItemByGoodsVo(GoodsVO vo)
    {
        if (TypeOf(vo.goodsID) is { } type) SDKDataManager.GetGoods(vo.goodsID, type, vo.goodsNum, Reason);
    }

    public void GetItemByGoodsVoList(IEnumerable<GoodsVO> list) => GetItemByObjcetList(list);

    public void GetItemByObjcetList(IEnumerable<object> list)
    {
        foreach (var gain in list)
        {
            if (gain is GoodsVO goods) GetItemByGoodsVo(goods);
            else if (gain is MonsterDBNode unit) SDKDataManager.GetGoods(unit.id, UnitType, 1, Reason);
        }
    }

    public void SetUesItemList(IDictionary<int, int> map, DataEyeReasonType type, bool isClear = true)
    {
        if (IsOn) (m_UesItemList, m_DataEyeReasonType) = (new(map), type);
    }

    public void ClearUesItemList()
    {
        if (IsOn) m_UesItemList.Clear();
    }

    public void AddUesItemList(int ID, int count, DataEyeReasonType type)
    {
        // Counts of the same id add up: 2 noted and 3 more give 5. The new reason covers the
        // earlier entries as well.
        if (IsOn) (m_UesItemList[ID], m_DataEyeReasonType) = (m_UesItemList.GetValueOrDefault(ID) + count, type);
    }

    public void SuccessfulUeseItem()
    {
        // The entries stay after the report, until they are cleared or replaced.
        foreach (var (id, count) in m_UesItemList) UeseItem(id, count);
    }

    public void UeseItem(int id, int count)
    {
        if (TypeOf(id) is { } type) SDKDataManager.UseGoods(id, type, count, Reason);
    }

    public void SetWaitingBuy(int Id, int Count)
    {
        if (IsOn) (m_waitingBuyId, m_waitBuyCount) = (Id, Count);
    }

    public void SuccessfulBuy()
    {
        // The noted id is that of a shop row, which leads to the item and its type; the report
        // carries the row's id.
        if (!IsOn || ConfigManager.Instance.GetShopItemDBNode(m_waitingBuyId) is not { } row || TypeOf(row.itemId) is not { } type) return;
        // The discount type picks the unit price. With type 2, a smallDiscount of 80 and a count
        // of 3, the total reported is 240.
        long price = row.discountType switch { 3 => row.bigDiscount, 2 => row.smallDiscount, 1 => row.normalPrice, _ => 0 };
        var currency = row.priceType switch
        {
            2 => DataEyeCoinType.金币,
            3 => DataEyeCoinType.竞技币,
            4 => DataEyeCoinType.个人贡献,
            _ => DataEyeCoinType.钻石,
        };
        SDKDataManager.BuyGoods(m_waitingBuyId, type, m_waitBuyCount, price * m_waitBuyCount, currency, Reason);
    }

    /// <summary>A payment, which goes to the third kind of service whichever kind is configured.</summary>
    public void ChargeID(string orderId, string iapId, double currencyAmount, string currencyType, string paymentType)
    {
        if (!IsOn) return;
        AnalyticsServices.Call(GameData.SDKType.DataEye, "paymentSuccess", orderId, iapId, currencyAmount, currencyType, paymentType);
    }

    /// <summary>
    /// Null means either that analytics is off or that no item has this id, so callers use it as
    /// their only guard.
    /// </summary>
    private static string? TypeOf(int itemId) => IsOn ? ConfigManager.Instance.GetItemDBNodeByID(itemId)?.type.ToString() : null;
}
