namespace Lantern.Game.Items;

/// <summary>An item id with a count: one entry of a cost or a reward.</summary>
public struct ItemInfo(int id, int num, string data = "")
{
    public int id = id, num = num;

    /// <summary>For equipment its random tags, parted by blanks.</summary>
    public string? data = data;

    public readonly bool isEnough => BagVo.Instance.GetGoodsNum(id) >= num;

    public readonly GoodsVO Convert2GoodsVo()
    {
        if (string.IsNullOrEmpty(data) || ConfigManager.Instance.GetItemDBNodeByID(id)?.bagIndex != (int)BagType.Equip)
        {
            return GoodsVO.Of(id, num);
        }
        var equip = new EquipInfo();
        equip.Init(id, num);
        equip.InitRandomTags(CommonTool.getSplitByInt(data, " ") ?? []);
        return equip;
    }
}
