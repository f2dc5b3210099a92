namespace Lantern.Game.Features.Economy;

/// <summary>The shelves of all shops.</summary>
[Lasts(One.Login)]
public class ShopModuleVo : Singleton<ShopModuleVo>
{
    public readonly Dictionary<ShopType, List<ShopItemInfo>> m_ShopItemInfoList = [];
    public readonly Dictionary<ShopType, int> m_freshTime = [], m_ItemCount = [];

    /// <summary>The shop that the screen shows first.</summary>
    public ShopType shopType = ShopType.Food;

    /// <summary>Reads the stock of all shops: slot ids with units left, refreshes used, and the number of slots of each shop.</summary>
    public void Setdata(Reply reply)
    {
        foreach (var (index, used) in reply.Table(2).Numbers.Index()) m_freshTime[(ShopType)(index + 1)] = used;
        var (slots, first) = (reply.Table(1).Numbers, 0);
        foreach (var (index, count) in reply.Table(3).Numbers.Index())
        {
            m_ItemCount[(ShopType)(index + 1)] = count;
            ReSolveInfo(slots, (ShopType)(index + 1), first, count);
            first += count;
        }
    }

    public void Refresh(ShopType type, Reply reply)
    {
        ReSolveInfo(reply.Table(1).Numbers, type, 0, m_ItemCount.GetValueOrDefault(type));
        m_freshTime[type] = reply.Int(2);
    }

    public List<ShopItemInfo>? GetList(ShopType type) => m_ShopItemInfoList.GetValueOrDefault(type);

    /// <summary>Fills a shop from <paramref name="length"/> pairs of slot id and units left.</summary>
    public void ReSolveInfo(List<int> list, ShopType type, int index, int length)
    {
        var slots = m_ShopItemInfoList[type] = [];
        for (var at = 2 * index; at < Math.Min(2 * (index + length), list.Count - 1); at += 2)
        {
            slots.Add(new ShopItemInfo());
            slots[^1].Resolve(list[at], list[at + 1], slots.Count);
        }
    }
}
