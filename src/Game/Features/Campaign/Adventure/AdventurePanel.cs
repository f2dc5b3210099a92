namespace Lantern.Game.Features.Campaign;

/// <summary>The idle reward: how long the chest has been filling, what an hour brings and what lies in it.</summary>
public class AdventurePanel : UIBaseView
{
    private const string AreaKey = "AdventureAreaSeen";
    private const int NothingText = 11520029, UnfinishedText = 11520030, RulesText = 11521409, RareQuality = 3;

    [Bound] public Label labelAdventureTime = null!, labelMaxTime = null!, labelArea = null!;
    [Bound] public Grid nodeCurrentArewaReward = null!, nodeNextAreaReward = null!, grid = null!;
    [Bound] public Node nodeMaxAreaReward = null!, nodeNoRewards = null!, nodeMaxReward = null!;
    [Bound] public Picture land = null!, chest = null!;
    [Bound] public Slider fill = null!;

    private readonly List<ItemIcon> _rewardItems = [];
    private int _shownTime = -1;

    private static AdventureVo Store => AdventureVo.Instance;

    [Op] public override void OnClose() => CloseView();
    [Op] public void OnClickRecord() => UIManager.Instance.OpenPanel(UIConfig.AdventureRecordPanel);
    [Op] public void OnClickRewardPreview() => UIManager.Instance.OpenPanel(UIConfig.AdventureRewardPreviewPanel);
    [Op] public void OnClickQuickAdventure() => UIManager.Instance.OpenPanel(UIConfig.AdventureQuickPanel);
    [Op] public void showTips() => UIManager.Instance.OpenPanel(UIConfig.TipsGameRule, RulesText);

    [Op]
    public void OnClickGetReward()
    {
        if (Store.adventureRewardsCount == 0 || !Store.isSettlementFinished)
        {
            Tips.CreateTipsText(this.GetText(Store.adventureRewardsCount == 0 ? NothingText : UnfinishedText));
            return;
        }
        DispatchMethod.dispatchEvent(CampaignEvents.CS_ADVENTURE_GET_REWARD);
        CloseView();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.AdventurePanel;
    }

    protected override void RegistEvent() => Listen(CampaignEvents.CC_UPDATE_ADVENTURE_REWARDS, OnUpdateAdventureRewards);

    protected override void OnInit()
    {
        var (area, hours) = (AdventureVo.Area, Store.adventureMaxTime / 3600);
        land.Name = $"Chapter{area}";
        labelArea.SetText(ConfigManager.Instance.GetChapterDBNode(area)!.nameID);
        labelMaxTime.Text = DisplayLanguage.Pick($"（可累计最长时间：{hours}小时）", $"(fills for up to {hours} hours)");
        AdventureView.ShowYield(nodeCurrentArewaReward, area, hours: 1);
        nodeMaxAreaReward.Shown = area == LevelSelectModelVo.Instance.ChapterCount;
        if (!nodeMaxAreaReward.Shown) AdventureView.ShowYield(nodeNextAreaReward, area + 1, hours: 1);
        RefreshRewards();

        var key = AreaKey + RoleManager.Instance.GetMyId();
        if (Prefs.Int(key, area) < area) UIManager.Instance.OpenPanel(UIConfig.AdventureChapterNewRewardPanel, area);
        Prefs.Set(key, area);
    }

    protected override void OnFrame()
    {
        if (_shownTime == Store.CountedTime) return;
        _shownTime = Store.CountedTime;
        labelAdventureTime.Text = CommonFunction.IntChooseTime(_shownTime);
        fill.Value = (float)_shownTime / Math.Max(Store.adventureMaxTime, 1);
        (chest.Name, nodeMaxReward.Shown) = (AdventureView.Chest, Store.IsFull);
    }

    private void OnUpdateAdventureRewards(object? _) => RefreshRewards();

    private void PrepareRewardItems(int count)
    {
        while (_rewardItems.Count < count) _rewardItems.Add(ItemIcon.Create(grid.Node));
    }

    private void RefreshRewards()
    {
        nodeNoRewards.Shown = Store.adventureRewards.Count == 0;
        PrepareRewardItems(Store.adventureRewards.Count);
        UpdateRewards();
    }

    private void UpdateRewards()
    {
        var rewards = Store.adventureRewards.Values.ToList();
        rewards.Sort(AdventureVo.SortGoods);
        foreach (var (place, icon) in _rewardItems.Index())
        {
            icon.Node.Shown = place < rewards.Count;
            if (!icon.Node.Shown) continue;
            icon.Init(rewards[place]);
            icon.SetRareFlag(rewards[place].quality >= RareQuality);
        }
        grid.LayOut();
    }
}
