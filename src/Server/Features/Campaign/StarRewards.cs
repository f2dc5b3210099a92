/*
 * Handles two requests about the campaign, both working on the levels and boxes kept in the
 * player's CampaignState. Opening a box compares the chapter's star total with the box's
 * threshold, and sweeping pays out a won level several times without a fight. Each handler refuses
 * with a negative code before it writes to that state. A sweep then calls Run once per run, which
 * both grants the gains and describes them for the reply.
 */
namespace Lantern.Server;

/// <summary>What stars are good for: the boxes of a chapter, and sweeping a won level.</summary>
public sealed class StarRewards : Feature
{
    private const string BoxReply = "SC_GetSpecialRewardRet", SweepReply = "SC_ProgressRet";
    private const int SweepTicket = 400008;
    private const int NoSuchLevel = -1, NotWon = -3, NoFightsLeft = -5, NoStamina = -6;
    private const int TooFewStars = -7, AlreadyOpen = -8, NoSuchBox = -9, NoTickets = -16;

    public StarRewards(Realm realm) : base(realm)
    {
        On("CS_GetSpecialReward", OpenBox);
        On("CS_Progress", Sweep);
    }

    // The arguments: the chapter, and the box from 1.
    private void OpenBox(Request request)
    {
        var (player, chapter, box) = (request.Player, Tables.Row("chapters", request.Int(0)), request.Int(1));
        // The null test must come first, since the later ones read the chapter's row. Boxes count
        // from 1, so the arrays below are read at box - 1.
        Refusal.Unless(chapter != null && box >= 1 && box <= chapter.Ints("server_boxStars").Length,
            "no such box", BoxReply, false, NoSuchBox);
        var campaign = player.State<CampaignState>();
        // A level without a record adds 0: levels with 3 and 2 stars and one never won give 5.
        // Opening a box spends no stars.
        var stars = chapter.Ints("levelId").Sum(level => campaign.Levels.GetValueOrDefault(level)?.Stars.Count ?? 0);
        var opened = campaign.Boxes.GetValueOrDefault(chapter.Id, []);
        Refusal.Unless(stars >= chapter.Ints("server_boxStars")[box - 1], "too few stars", BoxReply, false, TooFewStars);
        Refusal.Unless(!opened.Contains(box), "the box is open already", BoxReply, false, AlreadyOpen);

        // The empty fallback list is not part of the dictionary, so the new list has to be stored
        // back.
        campaign.Boxes[chapter.Id] = [.. opened, box];
        // Both columns hold one group per box, and Zip pairs items with counts by position.
        foreach (var (item, count) in chapter.Groups("itemDrop", ';', ',')[box - 1].Zip(chapter.Groups("itemDropCount", ';', ',')[box - 1]))
            player.Bag.Add(item, count);
        player.Did(Deed.StarBoxOpened);
        Realm.Feature<Chapters>().Push(player, chapter.Id);
        request.Reply(BoxReply, true);
    }

    // The arguments: the level and the number of runs. The client counts the fights itself, so no chapter is pushed.
    private void Sweep(Request request)
    {
        var (player, level) = (request.Player, Tables.Row("levels", request.Int(0)));
        var runs = request.Int(1, 1, Tables.Constant("MaxSweep").Int("parameter"));
        Refusal.Unless(level != null && !Levels.IsFighting(player), "no such level, or in a fight", SweepReply, false, NoSuchLevel);
        var record = player.State<CampaignState>().Levels.GetValueOrDefault(level.Id);
        Refusal.Unless(record is { Won: true }, "the level is not won yet", SweepReply, false, NotWon);
        // The whole sweep must fit into the day: with a limit of 3 and 2 fights fought, 2 runs
        // make 4 and are refused outright.
        var fights = record.FightsOn(Realm.Today) + runs;
        Refusal.Unless(fights <= level.Int("passLimit"), "no fights left", SweepReply, false, NoFightsLeft);
        Refusal.Unless(player.Bag.TryTake(SweepTicket, runs), "too few tickets", SweepReply, false, NoTickets);
        Refusal.Unless(player.Bag.TryTake(Currency.Stamina, runs * level.Int("cost")), "too little stamina", SweepReply, false, NoStamina);

        (record.Fights, record.Day) = (fights, Realm.Today);
        // Select is lazy, so the runs are granted while the list is being built. Enumerating the
        // sequence twice would pay twice.
        request.Reply(SweepReply, true, TableText.List(Enumerable.Range(0, runs).Select(_ => Run(player, level))));
        Realm.Feature<SoulMaster>().TellWithoutNotice(player);
    }

    private TableText Run(Player player, TableRow level)
    {
        var (range, talents) = (level.Ints("coin"), Realm.Feature<Talents>());
        // The upper bound is exclusive, hence the + 1: a range of 10 to 20 can yield 20, and a
        // single value yields itself.
        var coins = talents.Raised(player, "coins", Levels.Reward(player, level, Realm.Chance.Next(range[0], range[^1] + 1)));
        var experience = talents.Raised(player, "exp", Levels.Reward(player, level, level.Int("exp")));
        var (common, extra) = (Gain.Listed(level, "server_reward"), Gain.Listed(level, "server_sweepExtra"));
        player.Bag.Add([new Gain(Currency.Gold, coins), new Gain(Currency.Experience, experience), .. common, .. extra]);
        return new TableText { ["common"] = Counts(common), ["extra"] = Counts(extra), ["exp"] = experience, ["coin"] = coins };

        static TableText Counts(List<Gain> gains) =>
            TableText.Numbered(gains.Select(gain => KeyValuePair.Create(gain.ItemId, gain.Count)), count => count);
    }
}
