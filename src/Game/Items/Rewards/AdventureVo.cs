namespace Lantern.Game.Items;

/// <summary>The idle reward: the time gathered, counted on between the server's reports, and the goods it has been turned into.</summary>
[Lasts(One.Login)]
public class AdventureVo : Singleton<AdventureVo>
{
    private const int Diamonds = 8888, SecondsPerHour = 3600, Grades = 1000;

    private int[] _records = [];
    private bool _isInit;

    /// <summary>Seconds; it grows past the cap.</summary>
    public float adventureTime { get; private set; }
    public int adventureMaxTime { get; private set; }
    public int quickRewardRemain { get; private set; }
    public float quickRewardResetTime { get; private set; }
    public int adventureRewardsCount { get; private set; }
    public bool isSettlementFinished { get; private set; } = true;

    /// <summary>The settled goods, by UUID.</summary>
    public Dictionary<string, GoodsVO> adventureRewards { get; } = [];

    /// <summary>The whole seconds that count.</summary>
    public int CountedTime => Math.Min(adventureMaxTime, (int)MathF.Round(adventureTime));
    public bool IsFull => _isInit && CountedTime >= adventureMaxTime;

    /// <summary>The land whose goods are gathered: that of the highest won level.</summary>
    public static int Area => LevelSelectModelVo.Instance.GetMaxLevelPoint(LevelSelectModelVo.LevelType.Normal).levelNode?.AreaID ?? 1;

    private int[] Prices => field ??= [.. ColumnText.Ints(ConfigManager.Constant("AFKSkipCost"), ",")];

    /// <summary>The order of reward lists: better goods first, then equipment, then larger stacks.</summary>
    public static int SortGoods(GoodsVO left, GoodsVO right) => Rank(right).CompareTo(Rank(left));

    // The server reports only once the feature is open, so its lock needn't be checked in each frame.
    public void Update()
    {
        if (!_isInit) return;
        adventureTime += Now.RealStep;
        quickRewardResetTime = Math.Max(0, quickRewardResetTime - Now.RealStep);
    }

    public void OnGetAdventureInfo(int time, int usesLeft, int resetTime, int[] records)
    {
        (_isInit, quickRewardRemain, quickRewardResetTime, _records) =
            (true, usesLeft, resetTime, records);
        ResetAdventureTime(time);
        adventureMaxTime = ColumnText.IntOrZero(ConfigManager.Constant("AFKMaxTime")) * SecondsPerHour;
    }

    public void ResetAdventureTime(int seconds) => adventureTime = Math.Max(seconds, 0);

    public ItemInfo GetQuickRewardPrice() =>
        new(Diamonds, quickRewardRemain > 0 ? Prices.ElementAtOrDefault(Math.Max(Prices.Length - quickRewardRemain, 0)) : 0);

    public int GetRecord(int index) => _records.ElementAtOrDefault(index);

    /// <summary>Called by the bag for settled goods; with null when they have left the bag.</summary>
    public void OnUpdateRewards(string UUID, GoodsVO? goods)
    {
        if (goods == null)
        {
            adventureRewards.Remove(UUID);
            return;
        }
        adventureRewards[UUID] = goods;
        DispatchMethod.dispatchEvent(CampaignEvents.CC_UPDATE_ADVENTURE_REWARDS, goods);
    }

    /// <summary>The server is settling so many goods. They can't be collected until it says that it has finished.</summary>
    public void SetAdventureRewardCount(int count)
    {
        adventureRewardsCount = count;
        if (count > 0) SetIsSettlementFinished(false);
    }

    public void SetIsSettlementFinished(bool isFinished) => isSettlementFinished = isFinished;

    public void ClearAdventureRewards() => adventureRewards.Clear();

    private static (int, bool, int) Rank(GoodsVO goods) => (goods.quality % Grades, goods.bagIndex == BagType.Equip, goods.goodsNum);
}
