/*
 * Raises soldiers by experience, stars and fates, and melts five of them into a new one. The
 * request handlers find their soldiers through SoldierOf and refuse through Require, which sends
 * the fault's number to the client. Teach is the common path for experience from fights and books,
 * and RaiseStar calls it again once the new star has lifted the limit. Levels, experience and
 * fates are kept in the unit's record, stars in the goods themselves.
 */
using System.Diagnostics.CodeAnalysis;

namespace Lantern.Server;

// Books, stars, fates and compounding.
public sealed partial class Barracks
{
    private const string BookReply = "SC_UseExpDanRet", StarReply = "SC_SoldierUpStarRet", FateReply = "SC_SoldierUpStepRet";
    private const string CompoundReply = "SC_SoldierCompoundRet";
    /// <summary>
    /// Two of these shape ALittleBehind: at level 20 a companion is 20 / 8 = 2 levels behind, and
    /// from level 40 on it stays 5 behind.
    /// </summary>
    private const int FatesFeatureId = 54, LevelsAhead = 5, LevelsForOneBehind = 8, MostBehind = 5, CompoundSize = 5;

    /// <summary>
    /// The numbers go to the client as the last field of a refusal, so they must not be renumbered.
    /// </summary>
    private enum Fault
    {
        NoSuchSoldier = -1, LastStar = -2, LevelTooLow = -3, TooFewMaterials = -4, TooFewCoins = -5,
        NoSuchFate = -6, LastFateLevel = -7, InUse = -8, NotFive = -9, Locked = -10,
    }

    // A refused compound names no soldiers: the client would drop them.
    private static void Require([DoesNotReturnIf(false)] bool allowed, string reply, Fault fault) =>
        Refusal.Unless(allowed, $"{fault}", reply, reply == CompoundReply ? [No, "{}", (int)fault] : [No, (int)fault]);

    /// <summary>
    /// The column's name is passed in because the tables spell it differently: "needMeterial" for
    /// stars, "needMetrail" for fates.
    /// </summary>
    private static void Pay(Player player, TableRow step, string materials, string reply)
    {
        Require(player.Bag.TryPay(Gain.Listed(step, materials, ',', '|')), reply, Fault.TooFewMaterials);
        Require(player.Bag.TryTake(Currency.Gold, step.Int("needCoin")), reply, Fault.TooFewCoins);
    }

    /// <summary>
    /// The argument holds the record's id, not a UUID. A partner's id is refused like an unknown
    /// one.
    /// </summary>
    private Goods SoldierOf(Request request, int argument, string reply)
    {
        var soldier = Find(request.Player, request.Int(argument));
        Require(request.Player.Locks.IsOpen(FeatureId), reply, Fault.Locked);
        Require(soldier != null && LineUp.IsSoldier(soldier), reply, Fault.NoSuchSoldier);
        return soldier;
    }

    /// <summary>
    /// The third star of soldier 2001 is row 200103. There is no row beyond the last star, and
    /// callers read null as that end.
    /// </summary>
    private TableRow? StarRow(Goods soldier, int star) => Tables.Row("soldier_stars", soldier.ItemId * 100 + star);

    private TableRow? NextStar(Goods soldier) => StarRow(soldier, (soldier.Stars ?? 0) + 1);

    /// <summary>The soldiers of the army learn from a won fight. Returns the id, the experience and the level of each.</summary>
    public TableText Learn(Player player, int experience)
    {
        // OfType drops the places for which the bag has no goods, such as the player's own.
        var soldiers = player.State<LineUpState>().Army().Select(player.Bag.Find).OfType<Goods>().Where(LineUp.IsSoldier).ToList();
        foreach (var soldier in soldiers) Teach(player, soldier, experience);
        return TableText.List(soldiers.Select(soldier => RecordOf(player, soldier))
            .Select(record => new[] { record.Id, record.Experience, record.Level }));
    }

    /// <summary>The level at which the soldier waits for its next star.</summary>
    private int HighestLevel(Goods soldier) => NextStar(soldier)?.Int("level") ?? Tables.Constant("soldierMaxLevel").Int("parameter");

    /// <summary>
    /// The lower of two limits: a player of level 20 can have a soldier taught up to 26, unless its
    /// next star is due earlier.
    /// </summary>
    private int HighestLevel(Player player, Goods soldier) => Math.Min(HighestLevel(soldier), player.Profile.Level + LevelsAhead + 1);

    private void Teach(Player player, Goods soldier, int experience)
    {
        var (record, highest) = (RecordOf(player, soldier), HighestLevel(player, soldier));
        // The record can lag behind the level that follows the player's, so learning starts from
        // the higher of the two.
        record.Level = LevelOf(player, soldier);
        // At the limit the new experience is dropped, not stored.
        if (record.Level >= highest) return;
        record.Experience += experience;
        // With 250 points and steps of 100 and 120, two levels are gained and 30 points stay. If
        // the limit ends the loop, the surplus stays in the record. The limit is tested first, so
        // no row beyond it is looked up.
        while (record.Level < highest && record.Experience >= Needed())
            (record.Experience, record.Level) = (record.Experience - Needed(), record.Level + 1);

        int Needed() => Tables.Row("unit_attributes", soldier.ItemId * 1000 + record.Level + 1)!.Int("Exp");
    }

    private void ReadBooks(Request request)
    {
        var (player, soldier) = (request.Player, SoldierOf(request, 0, BookReply));
        var (book, count) = (request.Int(1), request.Int(2, min: 1, max: 999));
        // While a book is held, more requests come before the first answers arrive. The page then shows the star, so 0 asks for no message.
        Refusal.Unless(LevelOf(player, soldier) < HighestLevel(soldier), "the soldier waits for its star", BookReply, No, 0);
        // The star's limit has been ruled out above, so here only the player's level can be what
        // holds the soldier back.
        Refusal.Unless(LevelOf(player, soldier) < HighestLevel(player, soldier), "the soldier is far ahead of its player", BookReply, No);
        // The list is checked before anything is taken, so other goods cannot be used up as books.
        Require(Tables.Constant("soldierUpgradeGoods").Ints("parameter").Contains(book) && player.Bag.TryTake(book, count),
            BookReply, Fault.TooFewMaterials);

        Teach(player, soldier, count * Tables.Row("item_effects", Tables.Row("items", book)!.Int("effectID"))!.Int("attribute"));
        request.Reply(BookReply, Yes, TableOf(player, soldier));
    }

    private void RaiseStar(Request request)
    {
        var (player, soldier) = (request.Player, SoldierOf(request, 0, StarReply));
        var next = NextStar(soldier);
        Require(next != null, StarReply, Fault.LastStar);
        // This is the same level at which HighestLevel stops the soldier, so a star can be raised
        // just when the soldier has reached its limit.
        Require(LevelOf(player, soldier) >= next.Int("level"), StarReply, Fault.LevelTooLow);
        Pay(player, next, "needMeterial", StarReply);
        soldier.Stars = next.Int("star");
        player.Bag.Changed(soldier);
        Teach(player, soldier, 0);      // takes in the experience gained while it waited for the star
        request.Reply(StarReply, Yes, TableOf(player, soldier));
    }

    private void RaiseFate(Request request)
    {
        var (player, soldier, fate) = (request.Player, SoldierOf(request, 0, FateReply), request.Int(1));
        Require(player.Locks.IsOpen(FatesFeatureId), FateReply, Fault.Locked);
        Require(Tables.Row("units", soldier.ItemId)!.Ints("fate").Contains(fate), FateReply, Fault.NoSuchFate);
        var levels = RecordOf(player, soldier).Fates;
        // A fate not yet raised counts as level 0, so its first step is the row of level 1.
        var next = FateRow(fate, levels.GetValueOrDefault(fate) + 1);
        Require(next != null && next.Int("level") <= Tables.Constant("fateMaxLevel").Int("parameter"), FateReply, Fault.LastFateLevel);
        Require(LevelOf(player, soldier) >= next.Int("soldierLevel"), FateReply, Fault.LevelTooLow);
        Pay(player, next, "needMetrail", FateReply);
        // This writes into the record's own dictionary, so the goods need no change notice as they
        // do for a star.
        levels[fate] = next.Int("level");
        request.Reply(FateReply, Yes, TableOf(player, soldier));
    }

    private void Compound(Request request)
    {
        var (player, lineUp) = (request.Player, request.Player.State<LineUpState>());
        Require(request.Count == CompoundSize, CompoundReply, Fault.NotFive);
        var used = Enumerable.Range(0, CompoundSize).Select(argument => SoldierOf(request, argument, CompoundReply)).Distinct().ToList();
        // A soldier named twice is merged by Distinct and leaves fewer than five.
        Require(used.Count == CompoundSize, CompoundReply, Fault.NotFive);
        Require(!used.Exists(soldier => soldier.Locked || lineUp.Main.Concat(lineUp.Passive).Contains(soldier.Uuid)
            || Discoveries.IsAway(player, soldier)),
            CompoundReply, Fault.InUse);

        var outcome = DrawOutcome(used);
        // The materials spent on the stars of the used soldiers come back, along with the
        // outcome's own extras.
        var extras = Gain.Merged(used.SelectMany(SpentOnStars).Concat(Gain.Listed(outcome, "server_extra")));
        var usedIds = TableText.List(used.Select(soldier => RecordOf(player, soldier).Id));
        foreach (var soldier in used)
        {
            soldier.Count = 0;
            player.Bag.Changed(soldier);
        }

        // A kind that the army lacks comes first. Soldiers always find room.
        var kinds = outcome.Ints("soldiersID");
        // OrderBy is stable, so the shuffle decides among the kinds that the army lacks, or among
        // all of them if it lacks none.
        Realm.Chance.Shuffle(kinds);
        var recruit = Enlist(player, kinds.OrderBy(kind => player.Bag.Goods.Any(goods => goods.ItemId == kind)).First())!;
        player.Bag.Add(extras);
        request.Reply(CompoundReply, Yes, usedIds, TableOf(player, recruit),
            TableText.Numbered(extras.ToDictionary(gain => gain.ItemId, gain => gain.Count), count => count));
    }

    // From the best outcome down, each takes its part of the chance; the last one gets the rest.
    private TableRow DrawOutcome(List<Goods> used)
    {
        var worth = used.Select(soldier => Tables.Row("units", soldier.ItemId)!.Int("quality"))
            .Sum(quality => Tables.Row("soldier_compounds", quality)!.Number("ratio"));
        var outcomes = Tables.Rows("soldier_compounds").Where(row => row.Text("soldiersID") != "").Reverse().ToList();
        var luck = Realm.Chance.NextDouble();
        // With a worth of 50 and ratios of 200 and 100, the first two outcomes take 0.25 and 0.5
        // of the chance. A luck of 0.6 falls to 0.35, then to -0.15, and picks the second. The
        // test itself lowers luck, so the rows must be tried once each and in order.
        return outcomes.Find(row => (luck -= worth / row.Number("successRatio")) < 0) ?? outcomes[^1];
    }

    /// <summary>
    /// Adds up the rows that RaiseStar charged: 1, 2 and 3 for a soldier of three stars, none
    /// without stars. Coins are not counted.
    /// </summary>
    private IEnumerable<Gain> SpentOnStars(Goods soldier) =>
        Enumerable.Range(1, soldier.Stars ?? 0).SelectMany(star => Gain.Listed(StarRow(soldier, star)!, "needMeterial", ',', '|'));
}
