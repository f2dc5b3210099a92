namespace Lantern.Server;

/// <summary>The saved chest of a role's idle reward.</summary>
public sealed class IdleState
{
    /// <summary>When the chest began to fill, in Unix seconds; 0 until the feature opens.</summary>
    [Moment] public long Since { get; set; }

    /// <summary>How many seconds of that have been turned into <see cref="Earned"/>.</summary>
    public long Settled { get; set; }

    /// <summary>By item: its yield per hour, times the seconds. What is short of a whole piece stays for the next collection.</summary>
    public Dictionary<int, long> Earned { get; set; } = [];

    public int QuickUses { get; set; }
    public int QuickDay { get; set; }

    public int Collections { get; set; }
    public long SecondsInAll { get; set; }
    public long CoinsInAll { get; set; }
    public int GoodsInAll { get; set; }
    public int QuickUsesInAll { get; set; }
}

/// <summary>The chest that fills by itself with the goods of the furthest land in which the player has won.</summary>
public sealed class IdleRewards : Feature
{
    private const int FeatureId = 64, ChestBag = 6, Hour = 3600, QualityBase = 3000;

    public IdleRewards(Realm realm) : base(realm)
    {
        On("CS_ADVENTURE_GET_INFO", request => Report(request.Player));
        On("CS_ADVENTURE_SETTLEMENT", Settle);
        On("CS_ADVENTURE_GET_REWARD", Collect);
        On("CS_ADVENTURE_QUICK_GET_REWARD", Quick);
    }

    private int[] Prices => Tables.Constant("AFKSkipCost").Ints("parameter");

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Report(player);
    }

    public override void OnNewDay(Player player) => Report(player);

    // The chest begins to fill as soon as the feature opens.
    public override void OnHeartbeat(Player player)
    {
        if (player.State<IdleState>().Since == 0) Report(player);
    }

    private void Report(Player player)
    {
        if (!player.Locks.IsOpen(FeatureId)) return;
        var chest = ChestOf(player);
        long[] records = [chest.Collections, chest.SecondsInAll / Hour, chest.CoinsInAll, chest.GoodsInAll, chest.QuickUsesInAll];
        player.Send("SC_ADVENTURE_GET_INFO", new TableText
        {
            ["records"] = TableText.Numbered(records.Select((count, index) => KeyValuePair.Create(index + 1, count)), count => count),
            ["adventureTime"] = Gathered(chest),
            ["quickRewardRemain"] = Prices.Length - chest.QuickUses,
            ["quickRewardResetTime"] = (int)(TimeSpan.FromDays(1) - Realm.Options.Clock.GetLocalNow().TimeOfDay).TotalSeconds,
        });
    }

    private void Settle(Request request)
    {
        var player = request.Player;
        player.Locks.Require(FeatureId, "SC_ADVENTURE_SETTLEMENT", RewardReply.Refused);
        var chest = ChestOf(player);
        var (known, gathered) = (Contents(chest).ConvertAll(gain => gain.ItemId), Math.Max(Gathered(chest), chest.Settled));
        foreach (var (item, count) in Yield(player))
            chest.Earned[item] = chest.Earned.GetValueOrDefault(item) + count * (gathered - chest.Settled);
        chest.Settled = gathered;

        // Only goods that were not in this chest before count for the quality that is announced.
        var contents = Contents(chest);
        var best = contents.Select(gain => gain.ItemId).Except(known).Select(item => Tables.Row("items", item)!.Int("quality"));
        Report(player);
        foreach (var gain in contents) Show(player, gain);
        request.Reply("SC_ADVENTURE_SETTLEMENT", new TableText
        {
            ["retCode"] = 0,
            ["specialRewardQuality"] = QualityBase + best.DefaultIfEmpty().Max(),
            ["rewardItemNum"] = contents.Count,
        });
        request.Reply("SC_ADVENTURE_SETTLEMENT_FINISHED", 0);
    }

    // Pays what was settled; the time since then goes towards the next chest.
    private void Collect(Request request)
    {
        const string Reply = "SC_ADVENTURE_GET_REWARD";
        var player = request.Player;
        player.Locks.Require(FeatureId, Reply, RewardReply.Refused);
        var chest = ChestOf(player);
        var contents = Contents(chest);
        Refusal.Unless(contents.Count > 0, "nothing is settled", Reply, RewardReply.Refused);
        foreach (var gain in contents)
        {
            chest.Earned[gain.ItemId] %= Hour;
            Show(player, gain with { Count = 0 });
        }
        chest.Since = Realm.Now - Math.Max(Gathered(chest) - chest.Settled, 0);
        (chest.Collections, chest.SecondsInAll, chest.Settled) = (chest.Collections + 1, chest.SecondsInAll + chest.Settled, 0);
        player.Did(Deed.IdleCollected);
        Pay(request, Reply, contents);
    }

    private void Quick(Request request)
    {
        const string Reply = "SC_ADVENTURE_QUICK_GET_REWARD";
        var player = request.Player;
        player.Locks.Require(FeatureId, Reply, RewardReply.Refused);
        var chest = ChestOf(player);
        Refusal.Unless(chest.QuickUses < Prices.Length, "no quick reward is left today", Reply, RewardReply.Refused);
        Refusal.Unless(player.Bag.TryTake(Currency.Diamonds, Prices[chest.QuickUses]), "too few diamonds", Reply, RewardReply.Refused);
        chest.QuickUses++;
        chest.QuickUsesInAll++;
        var hours = Tables.Constant("AFKSkipTime").Int("parameter");
        Pay(request, Reply, Yield(player).ConvertAll(gain => gain with { Count = gain.Count * hours }));
    }

    private void Pay(Request request, string reply, List<Gain> gains)
    {
        var (player, chest) = (request.Player, request.Player.State<IdleState>());
        var isFull = player.Bag.Add(gains);
        chest.CoinsInAll += gains.Where(gain => gain.ItemId == Currency.Gold).Sum(gain => gain.Count);
        chest.GoodsInAll += gains.Where(gain => gain.ItemId != Currency.Gold).Sum(gain => gain.Count);
        request.Reply(reply,
            new TableText { ["rewards"] = RewardReply.Listed(gains), ["retCode"] = 0, ["isEquipBagMax"] = isFull ? 1 : 0 });
        Report(player);
    }

    private IdleState ChestOf(Player player)
    {
        var chest = player.State<IdleState>();
        if (chest.Since == 0) chest.Since = Realm.Now;
        if (chest.QuickDay != Realm.Today) (chest.QuickDay, chest.QuickUses) = (Realm.Today, 0);
        return chest;
    }

    private long Gathered(IdleState chest) => Math.Clamp(Realm.Now - chest.Since, 0, Tables.Constant("AFKMaxTime").Int("parameter") * Hour);

    private List<Gain> Yield(Player player)
    {
        var level = Tables.Row("levels", Realm.Feature<Chapters>().HighestWon(player.State<CampaignState>(), chapterId: 1));
        return Gain.Listed(Tables.Row("idle_areas", level?.Int("AreaID") ?? 1)!, "BaseReward");
    }

    private static List<Gain> Contents(IdleState chest) =>
        [.. chest.Earned.Where(item => item.Value >= Hour).Select(item => new Gain(item.Key, (int)(item.Value / Hour)))];

    // The client shows the chest as a bag, but here its goods lie in none: they cannot be spent before they are collected.
    private static void Show(Player player, Gain gain)
    {
        var goods = new Goods { Uuid = $"{new Guid(gain.ItemId, ChestBag, 0, new byte[8])}", ItemId = gain.ItemId, Count = gain.Count };
        player.Send("ITEM_SC_INCUPDATE", $"{ChestBag}@{goods.ToStream()}");
    }
}
