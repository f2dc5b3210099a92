namespace Lantern.Game.Features.Economy;

/// <summary>The shelves of all shops.</summary>
public class ShopModuleVo : Singleton<ShopModuleVo>
{
    public readonly Dictionary<ShopType, List<ShopItemInfo>> m_ShopItemInfoList = [];
    public readonly Dictionary<ShopType, int> m_freshTime = [], m_ItemCount = [];

    /// <summary>The shop that the screen shows first.</summary>
    public ShopType shopType = ShopType.Food;

    /// <summary>Takes the answer to the opening of the shops; false for a refusal.</summary>
    public bool Setdata(LoginReply reply)
    {
        if (reply.Int(0) != 1 || reply.Count < 4) return false;
        foreach (var (index, used) in Numbers(reply.Text(2)).Index()) m_freshTime[(ShopType)(index + 1)] = used;
        var (slots, first) = (Numbers(reply.Text(1)), 0);
        foreach (var (index, count) in Numbers(reply.Text(3)).Index())
        {
            m_ItemCount[(ShopType)(index + 1)] = count;
            ReSolveInfo(slots, (ShopType)(index + 1), first, count);
            first += count;
        }
        return true;
    }

    public void Refresh(ShopType type, LoginReply reply)
    {
        ReSolveInfo(Numbers(reply.Text(1)), type, 0, m_ItemCount.GetValueOrDefault(type));
        m_freshTime[type] = reply.Int(2);
    }

    public List<ShopItemInfo>? GetList(ShopType type) => m_ShopItemInfoList.GetValueOrDefault(type);

    /// <summary>Fills a shop from <paramref name="length"/> pairs of slot id and units left.</summary>
    public void ReSolveInfo(List<int> list, ShopType type, int index, int length)
    {
        var slots = m_ShopItemInfoList[type] = [];
        foreach (var pair in list.Chunk(2).Skip(index).Take(length).Where(pair => pair.Length == 2))
        {
            slots.Add(new ShopItemInfo());
            slots[^1].Resolve(pair[0], pair[1], slots.Count);
        }
    }

    public override void Revert()
    {
        m_ShopItemInfoList.Clear();
        m_freshTime.Clear();
        m_ItemCount.Clear();
    }

    private static List<int> Numbers(string text) =>
        CommonTool.getInfoByString(text).FindAll(piece => piece != "").ConvertAll(ColumnText.IntOrZero);
}
