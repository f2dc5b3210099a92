namespace Lantern.Game.Items;

/// <summary>Turns entries and rows of the tables into goods.</summary>
public static class RowGoods
{
    extension(ItemInfo item)
    {
        /// <summary>The player has as many.</summary>
        public bool isEnough => BagVo.Instance.GetGoodsNum(item.id) >= item.num;
    }

    extension(TaskDBNode row)
    {
        /// <summary>Where its rewards go.</summary>
        public BagVo bagVO => BagVo.Instance;
    }

    public static GoodsVO Convert2GoodsVo(this ItemInfo item)
    {
        if (string.IsNullOrEmpty(item.data) || ConfigManager.Instance.GetItemDBNodeByID(item.id)?.bagIndex != (int)BagType.Equip)
        {
            return GoodsVO.Of(item.id, item.num);
        }
        var equip = new EquipInfo();
        equip.Init(item.id, item.num);
        equip.InitRandomTags(CommonTool.getSplitByInt(item.data, " ") ?? []);
        return equip;
    }

    public static List<GoodsVO> GetGoodsVOList(this SignInRewardDBNode row)
    {
        List<GoodsVO> list = [];
        foreach (var pair in row.item.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('|')))
            list.AddGoods(ColumnText.IntOrZero(pair[0]), ColumnText.IntOrZero(pair.ElementAtOrDefault(1)));
        return list;
    }

    public static List<List<GoodsVO>> GetReward(this ActivityDBNode row) => ColumnText.Texts(row.reward, "},{").ConvertAll(group =>
    {
        List<GoodsVO> rewards = [];
        foreach (var pair in goods.Alternating(group)) rewards.AddGoods(pair.id, pair.quantity);
        return rewards;
    });

    public static void GetGoodsVOByRewards(this TaskDBNode row, List<GoodsVO> list)
    {
        if (row.q_rewards_exp > 0) list.AddGoods(GoodsID.Exp_GOODS_ID, row.q_rewards_exp);
        if (row.q_rewards_bdgold > 0) list.AddGoods(GoodsID.Gold, row.q_rewards_bdgold);
        foreach (var reward in CommonTool.getSplitByItemInfoList(row.q_rewards_goods, "_", ";")) list.AddGoods(reward.id, reward.num);
    }

    public static List<GoodsVO> GetGoodsList(this EquipPromoteDBNode row)
    {
        List<GoodsVO> list = [];
        foreach (var (item, count) in row.Materials) list.AddGoods(item, count);
        return list;
    }

    /// <summary>Appends a goods record, unless the item has no row.</summary>
    public static void AddGoods(this List<GoodsVO> list, int item, int count)
    {
        if (BagVo.Instance.CreateGoods(item, count) is { } record) list.Add(record);
    }
}
