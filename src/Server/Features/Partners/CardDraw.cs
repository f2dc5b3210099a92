namespace Lantern.Server;

/// <summary>How much a role has drawn, and how long it has waited for luck.</summary>
public sealed class DrawState
{
    public bool HadFirstCard { get; set; }
    public bool HadFirstTen { get; set; }
    public int Day { get; set; }
    public int DrawnThatDay { get; set; }
    public int SinceFlame { get; set; }
    public int SinceAzure { get; set; }
}

/// <summary>The draw of partners: prices, the day's limit, the chances, and the promises that cut bad luck short.</summary>
public sealed class CardDraw : Feature
{
    private const string Reply = "SC_PICKCARD_RET";
    private const int FeatureId = 58, FirstTenPool = 2, CommonPool = 3, FirstCardPool = 4, ChoicePool = 100002;
    private const int Plain = 2001, Azure = 2003, Flame = 2005, Ten = 10;

    public CardDraw(Realm realm) : base(realm)
    {
        On("CS_GET_PICKCARD_INFO", request => SendInfo(request.Player));
        On("CS_PICKCARD", Draw);
    }

    private enum Code { Done, Locked, TooManyToday, TooDear, FirstCardFirst, WrongPool }

    /// <summary>Presents a partner that was chosen from a gift like a card that was drawn.</summary>
    public static void Present(Player player, int partnerId) =>
        player.Send(Reply, new TableText { ["pickCardData"] = Cards([partnerId]), ["retCode"] = Code.Done, ["poolID"] = ChoicePool });

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) SendInfo(player);
    }

    public override void OnNewDay(Player player) => SendInfo(player);

    /// <summary>The ids of the partners that can be drawn at a quality.</summary>
    internal List<int> Cast(int quality) =>
        [.. Tables.Rows("partner_stars").Where(row => row.Int("starLv") == 0 && row.Int("qualityID") == quality)
            .Select(row => row.Int("PartnerID"))];

    private static IEnumerable<TableText> Cards(IEnumerable<int> partners) => partners.Select(id => new TableText { ["heroId"] = id });

    private static string Promise(TableRow pool, DrawState state) => $"k=1|v={pool.Int("server_flameBy") - state.SinceFlame}";

    private static TableText Standing(DrawState state) => new()
    {
        ["retCode"] = Code.Done, ["isFirstOne"] = !state.HadFirstCard, ["isFirstTen"] = !state.HadFirstTen,
        ["todayPickNum"] = state.DrawnThatDay,
    };

    private DrawState Today(Player player)
    {
        var state = player.State<DrawState>();
        if (state.Day != Realm.Today) (state.Day, state.DrawnThatDay) = (Realm.Today, 0);
        return state;
    }

    private void SendInfo(Player player)
    {
        var state = Today(player);
        var info = Standing(state);
        info["pools"] = Tables.Rows("draw_pools")
            .Select(pool => new TableText { ["poolID"] = pool.Id, ["minimumInfo"] = Promise(pool, state) });
        player.Send("SC_GET_PICKCARD_INFO_RET", info);
    }

    private void Draw(Request request)
    {
        var (player, state, count) = (request.Player, Today(request.Player), request.Int(1));
        var poolId = !state.HadFirstCard ? FirstCardPool : count == Ten && !state.HadFirstTen ? FirstTenPool : CommonPool;
        var pool = Tables.Row("draw_pools", poolId)!;
        player.Locks.Require(FeatureId, Reply, Partners.Answer(Code.Locked));
        Require(count is 1 or Ten && request.Int(0) == poolId, "not the pool of this draw", Code.WrongPool);
        Require(count == 1 || state.HadFirstCard, "the first card comes alone", Code.FirstCardFirst);
        Require(state.DrawnThatDay + count <= Tables.Constant("drawsPerDay").Int("parameter"), "enough for today", Code.TooManyToday);
        var (tickets, gems) = count == 1 ? ("oneCastItem", "oneCastCoin") : ("tenCastItem", "tenCastCoin");
        Require(pool.Text(tickets) == "" || Takes(tickets) || Takes(gems), "neither tickets nor gems", Code.TooDear);

        var qualities = Roll(pool, state, count);
        var partners = qualities.ConvertAll(quality => Guest(player, pool, quality));
        var gifts = Gain.Merged(Enumerable.Repeat(Gain.Listed(pool, "server_gift"), count).SelectMany(gift => gift));
        var kept = new List<Gain>();
        var dust = Gain.Merged([.. partners.Zip(qualities).SelectMany(card => Receive(player, card.First, card.Second, kept))]);
        player.Bag.Add([.. kept, .. gifts]);
        (state.HadFirstCard, state.HadFirstTen) = (true, state.HadFirstTen || count == Ten);
        state.DrawnThatDay += count;

        var answer = Standing(state);
        (answer["poolID"], answer["minimumInfo"], answer["pickCardData"]) = (poolId, Promise(pool, state), Cards(partners));
        (answer["decomposeItem"], answer["giveItem"]) = (RewardReply.Listed(dust), RewardReply.Listed(gifts));
        request.Reply(Reply, answer);

        // All pools count towards one promise, but the reply only tells that of its own pool.
        if (poolId != CommonPool) SendInfo(player);
        player.Did(Deed.CardDrawn, count);

        bool Takes(string price) => pool.Ints(price, '|') is [var item, var amount] && player.Bag.TryTake(item, amount);
        static void Require(bool holds, string why, Code code) => Refusal.Unless(holds, why, Reply, Partners.Answer(code));
    }

    /// <summary>
    /// A partner of that quality that can be drawn by now. The first card is one that the player has not met, while there is any.
    /// </summary>
    private int Guest(Player player, TableRow pool, int quality)
    {
        var cast = Cast(quality).Except(Expected(player)).ToList();
        if (pool.Id == FirstCardPool && cast.Except(player.State<PartnerState>().Met.Keys).ToList() is [_, ..] strangers) cast = strangers;
        return cast[Realm.Chance.Next(cast.Count)];
    }

    /// <summary>
    /// The partners that cannot be drawn yet, since the level that brings them is not won. Those that the player has met can.
    /// </summary>
    internal List<int> Expected(Player player) => [.. Tables.Row("draw_pools", CommonPool)!.Groups("arrivals", ',', '|')
        .Where(partner => !player.State<CampaignState>().IsWon(partner[1])
            && !player.State<PartnerState>().Met.ContainsKey(partner[0]))
        .Select(partner => partner[0])];

    /// <summary>The qualities of the next cards: by chance, but never below what has been promised.</summary>
    private List<int> Roll(TableRow pool, DrawState state, int count)
    {
        var chances = pool.Ints("server_chances");
        var (bestOfTen, luckyPlace) = (Plain - 1 + pool.Int("server_bestOfTen"), Realm.Chance.Next(Ten));
        var qualities = new List<int>();
        for (var card = 0; card < count; card++)
        {
            var (quality, dice) = (Plain, Realm.Chance.Next(chances.Sum()));
            while (dice >= chances[quality - Plain]) dice -= chances[quality++ - Plain];

            if (state.SinceFlame + 1 >= pool.Int("server_flameBy")) quality = Flame;
            if (state.SinceAzure + 1 >= Ten) quality = Math.Max(quality, Azure);
            if (bestOfTen > Azure && card == luckyPlace && !qualities.Exists(drawn => drawn >= bestOfTen))
                quality = Math.Max(quality, bestOfTen);

            state.SinceFlame = quality == Flame ? 0 : state.SinceFlame + 1;
            state.SinceAzure = quality >= Azure ? 0 : state.SinceAzure + 1;
            qualities.Add(quality);
        }
        return qualities;
    }

    /// <summary>Keeps a partner, or turns it into dust if the player wants no more plain ones; returns that dust.</summary>
    private List<Gain> Receive(Player player, int partnerId, int quality, List<Gain> kept)
    {
        var partners = player.State<PartnerState>();
        partners.Met.TryAdd(partnerId, false);
        var dust = quality == Plain && partners.DecomposesPlain ? Realm.Feature<PartnerStars>().DustOf(partnerId) : [];
        if (dust is [_, ..]) player.Bag.Add(dust);
        else kept.Add(new Gain(partnerId, 1));
        return dust;
    }
}
