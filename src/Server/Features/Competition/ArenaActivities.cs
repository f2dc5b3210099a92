namespace Lantern.Server;

/// <summary>The week in which a role last took the prize of the cup, and for which place.</summary>
public sealed class ArenaCupState
{
    public int Week { get; set; }

    // Older saves do not have it. Their prize counts as that of the first place, so that nothing is left to take.
    public int Rank { get; set; } = 1;
}

/// <summary>A role's wins at the market ring, and how many of its prizes are taken.</summary>
public sealed class MarketRingState
{
    public int Week { get; set; }
    public int Wins { get; set; }
    public int Taken { get; set; }
}

/// <summary>
/// What runs beside the arena each week: the cup, which pays by the place on the board; the market ring of the weekend, with double coins
/// and prizes for wins; and the list of the best. Their texts are sent as text ids.
/// </summary>
public sealed class ArenaActivities : Feature
{
    private const int Cup = 1, Weekend = 2, Best = 3, BestLength = 10, CupFights = 3;
    private const int GetReady = 0, Ongoing = 1, Over = 2;
    private const int CupName = 310021, CupAbout = 310022, BestName = 310023, BestAbout = 310024;
    private const int WeekendName = 310025, WeekendAbout = 310026, FirstWeekendLine = 310027, FirstRingLine = 310030, LatePrizeMail = 14;
    private const long Day = 24 * 3600, WeekendBegins = 5 * Day, WeekendLasts = Day + 20 * 3600;

    private static readonly (int Wins, int Coins)[] RingPrizes = [(3, 10), (6, 20), (10, 30)];

    public ArenaActivities(Realm realm) : base(realm)
    {
        On("CS_ActConf_Req", Tell);
        On("CS_ActConf_Reward", Claim);
    }

    /// <summary>How many times the usual coins today's fights pay.</summary>
    public int CoinFactor => WeekendState == Ongoing ? 2 : 1;

    private (long Begins, long Ends) WeekendSpan =>
        (Realm.WeekSpan.Begins + WeekendBegins, Realm.WeekSpan.Begins + WeekendBegins + WeekendLasts);

    private int WeekendState => Realm.Now < WeekendSpan.Begins ? GetReady : Realm.Now < WeekendSpan.Ends ? Ongoing : Over;

    private ArenaChests Chests => Realm.Feature<ArenaChests>();
    private Standings Standings => Realm.Feature<Standings>();

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) SendList(player);
    }

    public override void OnDeed(Player player, Deed deed, int amount)
    {
        if (deed == Deed.ArenaWin && WeekendState == Ongoing) RingOf(player).Wins += amount;
    }

    public override void OnNewDay(Player player)
    {
        if (Realm.WeekOf(player.Day) != Realm.ThisWeek) SendList(player);
    }

    private void SendList(Player player) =>
        player.Send("SC_ActConf_ListRet", $"{{{CupTitle(player)},{RingTitle(player)},{Best},\"{BestName}\",1}}");

    /// <summary>After a fight: places and the right to the prize may have changed.</summary>
    public void Push(Player player)
    {
        const int modify = 3;
        player.Send("SC_Act_OperateRet", modify, $"{{{CupTitle(player)}}}");
        player.Send("SC_Act_OperateRet", modify, $"{{{RingTitle(player)}}}");
        player.Send("SC_Act_OperateRet", modify, $"{{{Best},\"{BestName}\",1}}");
    }

    // 0 lights the title's badge.
    private string CupTitle(Player player) => $"{Cup},\"{CupName}\",{(CupPrize(player).Count > 0 ? 0 : 1)}";

    private string RingTitle(Player player) => $"{Weekend},\"{WeekendName}\",{(RingPrize(player).Count > 0 ? 0 : 1)}";

    // A new week begins with a letter that holds what was not taken in the old one.
    private MarketRingState RingOf(Player player)
    {
        var ring = player.State<MarketRingState>();
        if (ring.Week == Realm.ThisWeek) return ring;
        var late = DueOf(ring);
        (ring.Week, ring.Wins, ring.Taken) = (Realm.ThisWeek, 0, 0);
        if (late.Count > 0) Realm.Feature<Mail>().Send(player.Id, LatePrizeMail, late);
        return ring;
    }

    /// <summary>The prizes for this weekend's wins that the player has not taken yet.</summary>
    private List<Gain> RingPrize(Player player) => DueOf(RingOf(player));

    private static List<Gain> DueOf(MarketRingState ring) =>
        Gain.Merged(RingPrizes.Skip(ring.Taken).TakeWhile(prize => prize.Wins <= ring.Wins)
            .Select(prize => new Gain(Currency.ArenaCoins, prize.Coins)));

    private static bool HasEarned(ArenaPeriod week) => week.Fights >= CupFights;

    private List<Gain> CupPrize(Player player) => CupPrize(player, Chests.WeekOf(player));

    /// <summary>
    /// The prize for the place on the board. A player who has climbed since taking that week's prize gets the difference.
    /// </summary>
    private List<Gain> CupPrize(Player player, ArenaPeriod week)
    {
        if (!HasEarned(week)) return [];
        var cup = player.State<ArenaCupState>();
        var taken = cup.Week == week.Number ? PrizeOf(cup.Rank).ToDictionary(gain => gain.ItemId, gain => gain.Count) : [];
        return
        [
            .. PrizeOf(Standings.ArenaRankOf(player))
                .Select(gain => gain with { Count = gain.Count - taken.GetValueOrDefault(gain.ItemId) })
                .Where(gain => gain.Count > 0),
        ];
    }

    private List<Gain> TakeCup(Player player, ArenaPeriod week)
    {
        var (prize, cup) = (CupPrize(player, week), player.State<ArenaCupState>());
        if (prize.Count > 0) (cup.Week, cup.Rank) = (week.Number, Standings.ArenaRankOf(player));
        return prize;
    }

    /// <summary>The cup's prize that was not taken in its week comes by mail, like those of the ring.</summary>
    public void EndWeek(Player player, ArenaPeriod week)
    {
        var late = TakeCup(player, week);
        if (late.Count > 0) Realm.Feature<Mail>().Send(player.Id, LatePrizeMail, late);
    }

    private List<Gain> PrizeOf(int rank) => Gain.Listed(Tables.Row("arena_cup", rank) ?? Tables.Rows("arena_cup")[^1], "reward");

    private void Tell(Request request)
    {
        var (player, id) = (request.Player, request.Int(0));
        Refusal.Unless(id is Cup or Weekend or Best, "there is no such activity");
        if (id == Weekend)
        {
            TellWeekend(request);
            return;
        }
        var (start, end) = Realm.WeekSpan;
        object[] head = [id, Ongoing, (int)(end - Realm.Now), id == Cup ? CupName : BestName, (double)start, (double)end];
        if (id == Best)
        {
            var rows = Standings.BestOfArena(BestLength).Select((one, place) => Row(one, place, new TableText()));
            var best = new TableText { ["hisdata"] = rows };
            request.Reply("SC_ActConf_ReqRet", [.. head, new TableText { ["des"] = BestAbout }, best]);
            return;
        }
        var leaders = Standings.BestOfArena(Tables.Rows("arena_cup").Count - 1)
            .Select((one, place) => Row(one, place, Goods(PrizeOf(place + 1))));
        var info = TableText.List(new[] { new TableText { ["info"] = leaders, ["des"] = CupAbout, ["tinyType"] = 0 } });
        var due = CupPrize(player);
        var prize = Goods(due.Count == 0 && HasEarned(Chests.WeekOf(player)) ? PrizeOf(Standings.ArenaRankOf(player)) : due);
        request.Reply("SC_ActConf_ReqRet", [.. head, info, prize, due.Count > 0 ? 1 : 0]);

        static TableText Row(Contender who, int place, TableText row)
        {
            (row["index"], row["value"], row["name"], row["areanCount"]) = (place + 1, place + 1, who.Name, who.ArenaPoints);
            return row;
        }
    }

    private void TellWeekend(Request request)
    {
        var (state, (start, end)) = (WeekendState, WeekendSpan);
        var left = state switch { GetReady => start - Realm.Now, Ongoing => end - Realm.Now, _ => 0 };
        var lines = Arena.Pay.Select((coins, place) => new TableText
        {
            ["index"] = place + 1, ["value"] = 0, ["name"] = "", ["des"] = FirstWeekendLine + place,
            ["item_id"] = new object[] { Currency.ArenaCoins }, ["item_num"] = new object[] { 2 * coins },
        });
        var ring = RingPrizes.Select((prize, place) => new TableText
        {
            ["index"] = Arena.Pay.Length + place + 1, ["value"] = 0, ["name"] = "", ["des"] = FirstRingLine + place,
            ["item_id"] = new object[] { Currency.ArenaCoins }, ["item_num"] = new object[] { prize.Coins },
        });
        var due = RingPrize(request.Player);
        var info = TableText.List(new[] { new TableText { ["info"] = lines.Concat(ring), ["des"] = WeekendAbout, ["tinyType"] = 0 } });
        request.Reply("SC_ActConf_ReqRet", Weekend, state, (int)left, WeekendName, (double)start, (double)end,
            info, Goods(due), due.Count > 0 ? 1 : 0);
    }

    private static TableText Goods(List<Gain> gains) =>
        new() { ["item_id"] = gains.Select(gain => gain.ItemId), ["item_num"] = gains.Select(gain => gain.Count) };

    private void Claim(Request request)
    {
        const string reply = "SC_ActConf_RewardRet";
        var player = request.Player;
        if (request.Int(0) == Weekend)
        {
            // Without a prize this is no refusal, which would undo the letter of a week that has just begun.
            var due = RingPrize(player);
            RingOf(player).Taken = RingPrizes.Count(prize => prize.Wins <= RingOf(player).Wins);
            player.Bag.Add(due);
            request.Reply(reply, due.Count > 0 ? 1 : 0, Weekend);
            return;
        }
        var prize = request.Int(0) == Cup ? TakeCup(player, Chests.WeekOf(player)) : [];
        Refusal.Unless(prize.Count > 0, "no prize is waiting", reply, 0, Cup);
        player.Bag.Add(prize);
        request.Reply(reply, 1, Cup);
    }
}
