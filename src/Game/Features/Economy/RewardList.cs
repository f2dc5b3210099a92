namespace Lantern.Game.Features.Economy;

/// <summary>Rewards as the economy's tables and replies write them, and a row of cells that shows them.</summary>
public static class RewardList
{
    private const int BagFull = 2, BagFullText = 11522000;

    /// <summary>Reads "id|count,id|count".</summary>
    public static List<GoodsVO> Of(string? column) =>
        CommonTool.getSplitByItemInfoList(column, "|", ",").ConvertAll(item => GoodsVO.Of(item.id, item.num));

    /// <summary>Opens the reward popup, if there is anything to show.</summary>
    public static void Announce(List<ItemInfo> rewards, string? tip = null)
    {
        if (rewards.Count > 0) BagReceive.OpenPanel(rewards.ConvertAll(reward => reward.Convert2GoodsVo()), rewardTips: tip);
    }

    /// <summary>Whether a claimed reward was handed out. If a full bag prevented that, the player is told which bag it is.</summary>
    public static bool IsPaid(Reply reply)
    {
        if (reply.RetCode == BagFull && (BagType)reply.Int("fullBagIndex") is (BagType.Equip or BagType.Partner) and var bag)
            reply.CreateTipsText(BagFullText, bag == BagType.Partner ? 1 : 0);
        return reply.RetCode == 0;
    }

    /// <summary>Shows one cell for each reward; the grid keeps its cells for the next time.</summary>
    public static void Show(Grid grid, IReadOnlyList<GoodsVO> rewards, bool withTips = true, string? template = null)
    {
        // The page may be closing, and then the grid keeps no new cells.
        for (var missing = rewards.Count - grid.Node.Children.Count; missing > 0; missing--)
            ItemIcon.Create(grid.Node, template).SetEnableTips(withTips);
        foreach (var (index, cell) in grid.Node.Children.Index())
        {
            cell.Shown = index < rewards.Count;
            if (cell.Shown) cell.Get<ItemIcon>()!.Init(rewards[index]);
        }
        grid.LayOut();
    }
}
