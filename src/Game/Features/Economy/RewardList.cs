namespace Lantern.Game.Features.Economy;

/// <summary>Rewards as the economy's tables and replies write them, and a row of cells that shows them.</summary>
public static class RewardList
{
    /// <summary>Reads "id|count,id|count".</summary>
    public static List<GoodsVO> Of(string? column) =>
        CommonTool.getSplitByItemInfoList(column, "|", ",").ConvertAll(item => GoodsVO.Of(item.id, item.num));

    /// <summary>Opens the reward popup, if there is anything to show.</summary>
    public static void Announce(List<ItemInfo> rewards, string? tip = null)
    {
        if (rewards.Count > 0) BagReceive.OpenPanel(rewards.ConvertAll(reward => reward.Convert2GoodsVo()), rewardTips: tip);
    }

    /// <summary>Opens the reward popup with the records of a reply.</summary>
    public static void Announce(IEnumerable<Dictionary<string, string>> records, string? tip = null)
    {
        List<GoodsVO> goods = [.. records.Select(record => GoodsVO.Of(ColumnText.Int(record["ID"]), ColumnText.Int(record["count"])))];
        if (goods.Count > 0) BagReceive.OpenPanel(goods, rewardTips: tip);
    }

    /// <summary>Shows one cell for each reward; the grid keeps its cells for the next time.</summary>
    public static void Show(Grid grid, IReadOnlyList<GoodsVO> rewards, bool withTips = true)
    {
        while (grid.Node.Children.Count < rewards.Count) ItemIcon.Create(grid.Node).SetEnableTips(withTips);
        foreach (var (index, cell) in grid.Node.Children.Index())
        {
            cell.Shown = index < rewards.Count;
            if (cell.Shown) cell.Get<ItemIcon>()!.Init(rewards[index]);
        }
        grid.LayOut();
    }
}
