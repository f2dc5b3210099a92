namespace Lantern.Game.Features.Campaign;

/// <summary>Opens the screens of the idle reward when the server has answered.</summary>
public class AdventureView : ViewBase<AdventureModule>
{
    public const int SpecialQualityThreshould = 3003;
    private const int BagFullText = 11520027;

    private static readonly int[] StageHours = [0, 1, 2, 4, 6, 10];
    private static readonly string[] Chests = ["chest-wood", "chest-iron", "chest-jade", "chest-plum", "chest-gold", "chest-open"];

    /// <summary>The picture of the chest, which grows finer with the stage.</summary>
    public static string Chest => Chests[GetAdventureStage() - 1];

    /// <summary>1 to 6, by the hours gathered.</summary>
    public static int GetAdventureStage() =>
        Array.FindLastIndex(StageHours, hours => AdventureVo.Instance.adventureTime >= hours * 3600) + 1;

    public static void OpenRewardPanel(object? reward)
    {
        if (reward is not AdventureGetRewardParam { rewards.Count: > 0 } param) return;
        var tip = param.isEquipBagMax ? param.GetText(BagFullText) : null;
        BagReceive.OpenPanel(param.rewards.Select(item => item.Convert2GoodsVo()), rewardTips: tip);
    }

    /// <summary>Fills a grid with what a land yields in some hours.</summary>
    public static void ShowYield(Grid grid, int area, int hours)
    {
        foreach (var cell in grid.Node.Children) cell.Destroy();
        foreach (var item in ItemInfo.ListOf(ConfigManager.Instance.GetAdventureRewardAreaDBNode(area)?.BaseReward))
            ItemIcon.Create(grid.Node).Init(new ItemInfo(item.id, item.num * hours));
        grid.LayOut();
    }

    public override void addEvents()
    {
        Listen(CampaignEvents.CC_ADVENTURE_SETTLEMENT, OnAdventureSettlement);
        Listen(CampaignEvents.CC_ADVENTURE_GET_REWARD, OpenRewardPanel);
    }

    // If the first tap on the chest has announced a rare find, a second tap opens nothing over it.
    private static void OnAdventureSettlement(object? quality)
    {
        if (UIManager.Instance.GetPanel(UIConfig.AdventureSpecialDropPanel) != null) return;
        UIManager.Instance.OpenPanel(
            quality is >= SpecialQualityThreshould ? UIConfig.AdventureSpecialDropPanel : UIConfig.AdventurePanel, quality);
    }
}
