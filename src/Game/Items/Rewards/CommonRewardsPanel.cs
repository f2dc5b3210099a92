namespace Lantern.Game.Items;

/// <summary>Shows rewards that are given as ids and counts.</summary>
public static class CommonRewardsPanel
{
    public static void OpenPanel(IEnumerable<ItemInfo>? rewards, string? tips = null)
    {
        if (rewards != null) BagReceive.OpenPanel(rewards.Select(reward => reward.Convert2GoodsVo()), rewardTips: tips);
    }

    /// <summary>Previews rewards inside another screen.</summary>
    public static void LoadRewards(IEnumerable<ItemInfo> rewards, Grid grid)
    {
        foreach (var reward in rewards) ItemIcon.Create(grid.Node).Init(reward);
        grid.LayOut();
    }
}
