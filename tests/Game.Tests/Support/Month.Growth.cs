/*
 * Claims what is due to the player and spends it on the army, as one round that starts in
 * ClaimAndGrow. Live runs that round near the start and at the end of an evening, and GoOn after
 * every third fight and every defeat, so the steps first read what is still open and ask only for
 * that. Most steps read the state with Read and change it through requests sent by Ask. Grow wraps
 * the spending and records in _growth how far each place raised the power.
 */
using Lantern.Lua;
using Lantern.Server;

namespace Lantern.Game.Tests;

// Collects what waits for the player, and turns it into a stronger army.
public sealed partial class Month
{
    private const int SignInDoor = 28, HarvestDoor = 64, DrawDoor = 58, RecruitingDoor = 44, SoulsDoor = 63, SpiritsDoor = 55,
        PartnersDoor = 59, ShopsDoor = 49;

    // In seconds, for drawing one card and ten.
    private const int OneCard = 12, TenCards = 30;

    /// <summary>
    /// FirstCard, FirstTen and Cards are the pools named in the request for a draw; Cards is also
    /// the row from which the ticket's item is read.
    /// </summary>
    private const int FirstCard = 4, FirstTen = 2, Cards = 3, PriceOfTen = 1000, SoulsBag = 10,
        SpiritsBag = 3, BestQuality = 5, ForgeStone = 400101;
    private static readonly int[] MinutesToSnacks = [5, 15, 30, 45];

    /// <summary>
    /// The order matters: letters and rewards can bring gifts, gifts can bring tickets, and cards
    /// can bring gifts again, so OpenGifts runs on both sides of Draw. The second Claim collects
    /// what the spending itself has earned.
    /// </summary>
    private void ClaimAndGrow()
    {
        Claim();
        OpenGifts();
        Draw();
        OpenGifts();
        // Grow is handed over as a callback, so that Quartermaster can have its own spending
        // measured under names of its choice.
        _quartermaster.Outfit(Grow);
        SharePoints();
        if (Read(player => player.Locks.IsOpen(SoulsDoor))) Grow("Soul weapons", TendSouls);
        if (Read(player => player.Locks.IsOpen(SpiritsDoor))) Grow("Heart spirits", TendSpirits);
        if (Read(player => player.Locks.IsOpen(PartnersDoor))) Grow("Partners' stars", TendPartners);
        if (Read(player => player.Locks.IsOpen(ShopsDoor))) Shop();
        if (Read(player => player.Locks.IsOpen(HomeDoor)))
            foreach (var spell in Read(player => player.Realm.Tables.Rows("spells").Select(row => row.Id)
                .Except(player.State<SpellState>().Learnt).ToList())) Ask("SkillTree_CS_LearnSkill", spell);
        Claim();
        _mustLogIn = true;
    }

    /// <summary>Spends goods in one place, and notes by how much that raises the power.</summary>
    private void Grow(string place, Action spend)
    {
        var before = Power();
        spend();
        // The factors of one evening are multiplied: power going from 100 to 110 and later from
        // 110 to 121 gives 1.1, then 1.21. The power before must not be 0.
        _growth[place] = _growth.GetValueOrDefault(place, 1) * Power() / before;

        double Power() => Read(player => player.Realm.Feature<Might>().PowerOf(player));
    }

    private void Claim()
    {
        // Only unread letters are listed, so their goods must be picked up before they are marked
        // as read; afterwards this method passes them over.
        var letters =
            Read(player => string.Join(',', player.State<MailState>().Letters.Where(letter => !letter.IsRead).Select(letter => letter.Id)));
        if (letters != "")
        {
            Ask("ITEM_CS_PICKEMAIL", letters);
            Ask("CS_READ_EMAIL", letters);
        }
        if (Read(player => player.Locks.IsOpen(SignInDoor))) SignIn();
        // Once the quick reward has been used today, all three requests are skipped for the rest
        // of the day.
        if (Read(player => player.Locks.IsOpen(HarvestDoor)
            && (player.State<IdleState>().QuickDay != player.Realm.Today || player.State<IdleState>().QuickUses == 0)))
        {
            Ask("CS_ADVENTURE_SETTLEMENT");
            Ask("CS_ADVENTURE_GET_REWARD");
            Ask("CS_ADVENTURE_QUICK_GET_REWARD");
        }
        // _doors is filled by NoteDoors, so a door's reward is asked for only after that has run.
        foreach (var door in Read(player => _doors.Except(player.State<UnlockState>().Claimed).ToList()))
            Ask("CS_GIVE_OPENFUNCTION_REWARD", door);
        foreach (var partner in Read(player => player.State<PartnerState>().Met.Where(met => !met.Value).Select(met => met.Key).ToList()))
            Ask("CS_GET_PARTNER_COLLECT_REWARDS", partner);
        Ask("TASK_CS_FINISH_TASK", 0, 1, 1);
        foreach (var stage in Read(player => player.State<AchievementState>().Reached.Keys.Except(player.State<AchievementState>().Claimed)
            .ToList())) Ask("CS_GIVE_ACHIEVEMENT_REWARD", stage);
        // Climbs one rank at a time while the next row exists and the honour suffices; 0 ends the
        // loop. It relies on each request raising Rank, since the same row would otherwise be
        // found again.
        while (Read(player => player.Realm.Tables.Row("achievement_honours", player.State<AchievementState>().Rank + 1) is { } next
            && player.Profile.Honour >= next.Int("param") ? next.Id : 0) is > 0 and var rank)
            Ask("CS_GIVE_HONOR_REWARD", rank);
        foreach (var chest in Read(player => Enumerable.Range(1, player.Realm.Feature<Vip>().LevelOf(player))
            .Except(player.State<VipState>().Chests).ToList())) Ask("VIP_CS_Fetch", chest);
    }

    private void SignIn()
    {
        if (Read(player => player.State<SignInState>().LastDay != player.Realm.Today))
        {
            Ask("CS_SignIn");
            Ask("CS_RewardPackage");
        }
        // _number counts evenings played, not days of the calendar, and is already 1 on the first.
        // The third evening tries days 1 to 3, and from the seventh on all seven.
        for (var day = 1; day <= Math.Min(_number, 7); day++)
            if (Read(player => !player.State<ActivityState>().Days.Contains(day))) Ask("CS_Type_Reward", 1, day);
        // The request wants the row's id less one, while Parcels is compared with the id itself.
        foreach (var parcel in Read(player => player.Realm.Tables.Rows("recharge")
            .Where(row => row.Int("level") <= player.Profile.Level && !player.State<VipState>().Parcels.Contains(row.Id))
            .Select(row => row.Id - 1).ToList()))
            Ask("CS_PreBuySth", parcel, "", "1", 0, 0);
        // The server's count of seconds is set from _spent first, because the snacks below are due
        // by time played.
        OnServer(player => player.State<ActivityState>().Seconds = _spent);
        // The number of snacks taken is also the index of the next one. With none taken and 1000
        // seconds spent, 300 and 900 are reached but 1800 is not, so snacks 1 and 2 are asked for.
        for (var snack = Read(player => player.State<ActivityState>().Snacks);
            snack < MinutesToSnacks.Length && _spent >= 60 * MinutesToSnacks[snack]; snack++) Ask("CS_Type_Reward", 5, snack + 1);
    }

    /// <summary>Opens gifts, joins pieces, and of a choice takes what the player has least of.</summary>
    private void OpenGifts()
    {
        // Opened gifts may contain more gifts or the missing pieces, so the bag is gone through
        // again until a whole pass changes no pile.
        for (var isFinished = false; !isFinished;)
        {
            isFinished = true;
            foreach (var gift in Read(player => player.Bag.Goods.Where(goods => KindOf(player, goods) is "gift" or "piece").ToList()))
            {
                var (needed, options) = Read(player =>
                {
                    var row = player.Realm.Tables.Row("items", gift.ItemId)!;
                    // A gift opens singly, while pieces need the first of the two numbers in
                    // compoundInfo. Without such a pair the need is int.MaxValue, which keeps the
                    // pile closed.
                    var needed = KindOf(player, gift) == "gift" ? 1
                        : player.Realm.Tables.Row("item_effects", row.Int("effectID"))?.Ints("compoundInfo", '|') is [var pieces, _]
                        ? pieces : int.MaxValue;
                    return (needed, row.Groups("optionalItem", '|', ',').OrderBy(option => player.Bag.Count(option[1])).ToList());
                });
                if (gift.Count < needed) continue;
                // A choice is opened one at a time, so that the next pass compares the options
                // with the new contents of the bag. Other piles go in whole sets, at most 99 at
                // once: 25 pieces at 10 each send 20 and leave 5.
                if (options is [var best, ..]) Ask("CS_OPEN_ANY_SELECT_GIFT", gift.BagType, gift.ItemId, gift.Uuid, 1, $"{best[0]},1");
                else Ask("ITEM_CS_USEMATERIAL", gift.BagType, gift.ItemId, gift.Uuid, Math.Min(gift.Count / needed, 99) * needed);
                // A pile that has vanished gives null, which differs from the old count and so
                // also calls for another pass. A request without effect does not, which lets the
                // loop end.
                isFinished = Read(player => player.Bag.Find(gift.Uuid)?.Count == gift.Count) && isFinished;
            }
        }
    }

    private void Draw()
    {
        while (Read(player => player.Locks.IsOpen(DrawDoor)))
        {
            var (state, tickets, gems) =
                Read(player =>
                    (player.State<DrawState>(), player.Bag.Count(player.Realm.Tables.Row("draw_pools", Cards)!.Ints("oneCastItem", '|')[0]),
                        player.Profile.Diamonds));
            // Gems pay only for tens, never for single cards.
            var isTen = state.HadFirstCard && (tickets >= 10 || gems >= PriceOfTen);
            // Before the first ten, single tickets are saved up; after it, they are used one by
            // one until none is left. The very first card is asked for without looking at tickets
            // or gems.
            if (state.HadFirstCard && !isTen && (tickets == 0 || !state.HadFirstTen)) break;
            Ask("CS_PICKCARD", !state.HadFirstCard ? FirstCard : state.HadFirstTen ? Cards : FirstTen, isTen ? 10 : 1);
            Spend(isTen ? TenCards : OneCard);
        }
        if (!Read(player => player.Locks.IsOpen(RecruitingDoor))) return;
        Ask("CARD_CS_OPENCARDWINDOW");
        // FreeAt is keyed by kind and size as two digits, so kind 2 and size 1 is 21. A missing
        // entry counts as never due.
        foreach (var (kind, size) in new[] { (1, 1), (1, 2), (2, 1), (2, 2) })
            if (Read(player =>
                player.State<RecruitingState>().FreeAt.GetValueOrDefault(kind * 10 + size, long.MaxValue) <= player.Realm.Now))
                Ask("CARD_CS_PICKCARD_FREE", kind, size);
    }

    private void SharePoints() => Ask("CS_SAVE_ASSIGN", Read(player =>
    {
        var points = player.Realm.Tables.Row("player_slots", player.Profile.Level)!.Int("attributePoints")
            + player.Realm.Feature<SoulMaster>().RankOf(player).Int("attributePoints");
        // The whole distribution is sent, not an addition, so it can be repeated at will. The
        // remainder goes to the first places: 17 points give 4, 4, 3, 3, 3.
        return string.Join('|', Enumerable.Range(1, 5).Select(place => $"{place},{points / 5 + (place <= points % 5 ? 1 : 0)}"));
    }));

    private void TendSouls()
    {
        // At most one soul weapon is made in each round, the first in the table that is missing
        // from the bag and can be paid.
        foreach (var soul in Read(player => player.Realm.Tables.Rows("soul_weapons")
            .Where(row => player.Bag.Count(row.Id) == 0 && player.Bag.CanPay(Gain.Listed(row, "CastConsume"))).Select(row => row.Id)
            .Take(1).ToList()))
            Ask("CS_SOUL_WEAPON_MAKE", soul);
        // Asks until a request no longer changes the star. Starting from -1 makes sure that the
        // first one is sent.
        for (var star = -1; Read(player => player.State<SoulWeaponState>().Star) is var now && now != star; star = now)
            Ask("CS_SOUL_WEAPON_UP_STAR");
        if (Read(player => player.State<SoulWeaponState>().Enabled.Count == 0
            ? player.Bag.Goods.FirstOrDefault(goods => goods.BagType == SoulsBag) : null) is { } first)
            Ask("CS_SYNC_DATA", 2, $"{Read(player => player.Realm.Tables.Row("soul_weapons", first.ItemId)!.Int("Type"))},{first.Uuid}");
    }

    private void TendSpirits()
    {
        // Works upwards, so that what is smelted at one quality can feed the next: if five give
        // one, 25 spirits of quality 1 become five of quality 2 and then one of quality 3. The
        // last digit of the item id is the quality, and slot 0 means not worn.
        for (var quality = 2; quality <= BestQuality; quality++)
        {
            while (Spirits().Where(spirit => spirit.Slot == 0 && spirit.ItemId % 10 == quality - 1).Take(5).Select(spirit => spirit.Uuid)
                .ToList() is { Count: 5 } five)
            {
                Ask("CS_SmeltSpirits", [quality, .. five]);
                // If the first of the five is still there, the smelting did not happen, and asking
                // again would never end.
                if (Read(player => player.Bag.Find(five[0])) != null) break;
            }
        }
        // The number of places is the number of listed levels that the player has reached.
        foreach (var place in Read(player => player.Realm.Tables.Constant("mindWearLevels").Ints("parameter", '|')
            .Count(level => player.Profile.Level >= level)) is var places ? Enumerable.Range(1, places) : [])
        {
            // The spirits are read again for each place, so one that was just put on is no longer
            // free. A place changes only for a strictly better quality.
            var best = Spirits().Where(spirit => spirit.Slot == 0).MaxBy(spirit => spirit.ItemId % 10);
            if (best != null && !Spirits().Exists(spirit => spirit.Slot == place && spirit.ItemId % 10 >= best.ItemId % 10))
                Ask("CS_SetCarrySpirit", place, best.Uuid);
        }
        // Hardens the worn spirit with the lowest id group first, and stops altogether when that
        // one cannot go on. A step may cost at most half of the coins: with 10000, up to 5000.
        while (Spirits().Where(spirit => spirit.Slot > 0).MinBy(spirit => spirit.ItemId / 1000) is { } plainest
            && Read(player => player.Realm.Tables.Row("spirits", plainest.ItemId) is { } row && row.Int("hardenedId") > 0
                && player.Bag.Count(ForgeStone) >= row.Int("forgeStone") && player.Profile.Gold / 2 >= row.Int("washDreamStone")))
            Ask("CS_HardenSpirit", plainest.Uuid);

        List<Goods> Spirits() =>
            Read(player =>
                player.Bag.Goods.Where(goods => goods.BagType == SpiritsBag && player.Realm.Tables.Row("spirits", goods.ItemId) != null)
                    .ToList());
    }

    /// <summary>Copies of partners bring stars. Copies of plain partners, which take no stars, are turned into dust.</summary>
    private void TendPartners()
    {
        while (Read(NextStar) is { } star) Ask("CS_STAR_UP_PARTNER", star);
        // One copy of each partner is kept, by preference one from the line-up, because those are
        // sorted to the front before Skip. A partner without a star row compares as null and is
        // left alone.
        var copies =
            Read(player => string.Join(',', player.Bag.Goods.Where(goods => IsPartner(goods) && StarOf(player, goods)?.Int("nextStar") <= 0)
            .GroupBy(goods => goods.ItemId).SelectMany(same => same.OrderByDescending(goods => IsNeeded(player, goods)).Skip(1))
            .Where(goods => !IsNeeded(player, goods)).Select(goods => goods.Uuid)));
        if (copies != "") Ask("CS_DECOMPOSE_PARTNER", copies);
    }

    /// <summary>A partner that can take a star, and the copies that it costs.</summary>
    private static string? NextStar(Player player)
    {
        // Units of the line-up come first, then those with more stars, and the first whose whole
        // price can be met is chosen. TendPartners calls this until it gives null.
        var partners = player.Bag.Goods.Where(IsPartner).OrderByDescending(goods => IsNeeded(player, goods))
            .ThenByDescending(goods => goods.Stars).ToList();
        foreach (var partner in partners)
        {
            if (StarOf(player, partner) is not { } row || row.Int("nextStar") <= 0) continue;
            // Shared by both calls of Pays, so that a copy taken for the first price is not
            // counted again for the second. Each partner starts with an empty list.
            var used = new List<Goods>();
            if (Pays("starUpCostByID", goods => goods.ItemId)
                && Pays("starUpCostByRace", goods => player.Realm.Tables.Row("units", goods.ItemId)!.Int("race")))
                return string.Join('|', used.Prepend(partner).Select(goods => goods.Uuid));

            bool Pays(string column, Func<Goods, int> whose)
            {
                // A column without exactly three numbers means that there is no such price.
                if (row.Ints(column) is not [var who, var quality, var count]) return true;
                var fitting = partners.Except(used)
                    .Where(goods => goods != partner && !IsNeeded(player, goods) && whose(goods) == who
                        && StarOf(player, goods)?.Int("qualityID") == quality).Take(count).ToList();
                used.AddRange(fitting);
                return fitting.Count == count;
            }
        }
        return null;
    }

    /// <summary>
    /// The key joins item and stars: 3005 with two stars is row 300502. Missing stars count as 0.
    /// </summary>
    private static TableRow? StarOf(Player player, Goods partner) =>
        player.Realm.Tables.Row("partner_stars", partner.ItemId * 100 + (partner.Stars ?? 0));

    /// <summary>
    /// Guards the army: units for which this is true are neither paid for stars nor turned into
    /// dust.
    /// </summary>
    private static bool IsNeeded(Player player, Goods unit) =>
        player.State<LineUpState>().Linked.Contains(unit.Uuid) || player.State<LineUpState>().Main.Contains(unit.Uuid);

    /// <summary>
    /// The money of arena, guild and dust has no other use. Coins are kept for training, and only the surplus is spent here.
    /// </summary>
    private void Shop()
    {
        Ask("CS_OpenStore");
        // The shelves are copied before the loops, because buying may change them meanwhile.
        foreach (var (shop, shelf) in Read(player =>
            player.State<ShopState>().Shelves.ToDictionary(shelf => shelf.Key, shelf => shelf.Value.ToList())))
        {
            foreach (var (place, slot) in shelf.Index())
            {
                var (price, purse) = Read(player =>
                {
                    // The purse is what may be spent, after a reserve: 30000 coins, but only 3000
                    // for sweep tickets while peaches are plenty and tickets few. It can be
                    // negative, and then nothing is bought.
                    var row = player.Realm.Tables.Row("shop_goods", slot.Goods)!;
                    var purse = row.Int("priceType") switch
                    {
                        2 => row.Int("itemId") == SweepTicket && player.Bag.Count(Currency.Stamina) > 150
                            && player.Bag.Count(SweepTicket) < 10 ? player.Profile.Gold - 3000 : player.Profile.Gold - 30000,
                        3 => player.Profile.ArenaCoins,
                        4 => player.Profile.GuildCoins - 60,
                        5 => player.Bag.Count(Currency.LampDust),
                        _ => 0,
                    };
                    return (row.Int(row.Int("discountType") switch { 1 => "normalPrice", 2 => "smallDiscount", _ => "bigDiscount" }),
                        player.Locks.IsOpen(row.Int("server_feature")) ? purse : 0);
                });
                // Max avoids a division by zero for a price of 0. With 35000 coins and a price of
                // 2000, the purse of 5000 pays for two, or fewer if the slot holds less.
                var count = Math.Min(slot.Left, purse / Math.Max(price, 1));
                if (count > 0) Ask("CS_BuyItem", shop, place + 1, count, slot.Goods);
            }
        }
    }

    /// <summary>
    /// An item without a row or kind gives an empty text, so callers can compare it without a test
    /// for null.
    /// </summary>
    private static string KindOf(Player player, Goods goods) => player.Realm.Tables.Row("items", goods.ItemId)?.Text("server_kind") ?? "";
}
