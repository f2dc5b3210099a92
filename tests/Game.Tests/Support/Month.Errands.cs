/*
 * Plays the evening's side visits for Month. Live calls RunErrands once, between GoOn and
 * SpendTheRest, and it walks a fixed table of doors and methods. An errand looks at the player
 * with Read, sends requests with Ask, and enters results that are not played out with OnServer.
 * Spend then moves both the used time and the server's clock, so each errand shortens what Left
 * offers the next. Only ClimbTheTower fights through Play, and it shares _defeats with the story.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

// The errands behind the city's doors that come round every evening.
public sealed partial class Month
{
    private const int HomeDoor = 53, FriendsDoor = 26, ArenaDoor = 51, GuildDoor = 97, DiscoveryDoor = 127, TrialDoor = 73,
        ExpeditionDoor = 98, StudyDoor = 128;

    // How long each takes, in seconds.
    private const int Friends = 20, Home = 95, Discovery = 25, Guild = 35, Series = 100, Story = 150, Bout = 150;

    /// <summary>
    /// CoinsToKeep and GemsToKeep are compared with the purse before each gift to the guild, so the
    /// last gift may still take it below them.
    /// </summary>
    private const int Friendships = 6, ArenaFights = 2, ArenaChests = 4, FirstHandicap = 990001, CoinsToKeep = 20000, GemsToKeep = 300;

    // How many seconds of the evening must be left to begin an errand.
    private const int ShortErrand = 200, LongErrand = 400;

    private static readonly string[] Props =
        ["couch1", "couch2", "fridge1", "tv", "sideTable1", "teapoy", "lamp", "photoFrame1", "cushion", "potty", "bush", "frog", "gate"];

    /// <summary>
    /// The order of the table decides who goes without when time is short, because Left is read
    /// anew for each errand. With 300 seconds left and the doors open, friends leave 280 and home
    /// leaves 185, which is too little for all the others.
    /// </summary>
    private void RunErrands()
    {
        (int Door, int Needs, Action Run)[] errands =
        [
            (FriendsDoor, 0, MeetFriends), (HomeDoor, ShortErrand, GoHome), (DiscoveryDoor, ShortErrand, Discover),
            (GuildDoor, ShortErrand, HelpTheGuild),
            (StudyDoor, ShortErrand, StudyEnglish), (ArenaDoor, ShortErrand, EnterTheRing), (ExpeditionDoor, LongErrand, GoOnExpedition),
            (TrialDoor, LongErrand, ClimbTheTower),
        ];
        foreach (var errand in errands)
            if (Left > errand.Needs && Read(player => player.Locks.IsOpen(errand.Door))) errand.Run();
    }

    private void MeetFriends()
    {
        if (Read(player => player.State<FriendsState>().Ties.Values.Count(tie => tie.IsFriend)) < Friendships)
            foreach (var robot in Read(player => player.Realm.Feature<Lantern.Server.Robots>().Near(player.Profile.Level)
                .Select(one => one.Id).Take(Friendships).ToList())) Ask("CS_ApplyFriend", robot);
        Ask("CS_DonatePhy", 0);
        Ask("CS_ReceivePhy", 0);
        Spend(Friends);
    }

    private void GoHome()
    {
        Ask("CS_Hero_Inited", 0);
        Ask("CS_Hero_Shit");
        Ask("CS_GetItem", "MailBox");
        UseMostOf("food");
        // Props already coloured are left out, and at most two of the rest are asked for in one
        // visit, in the order of Props.
        foreach (var prop in Props.Except(Read(player => player.State<CompanionState>().Coloured.ToList())).Take(2))
            Ask("CS_GetItem", prop);
        Ask("CS_CheckSeedGrowInfo");
        // Phase is read again before each step because the request before it may have moved the
        // garden on. The second test for Visited therefore catches only a visitor who is still
        // there after the feeding.
        if (Phase() == GardenPhase.Visited) Ask("CS_VisitorFeeding");
        if (Phase() == GardenPhase.Thanking) Ask("CS_RefuseRatioItem");
        if (Phase() == GardenPhase.Visited) Ask("CS_RefuseVisitorFeeding");
        if (Phase() == GardenPhase.Empty) UseMostOf("seed");
        Ask("CS_Watering");
        Spend(Home);

        GardenPhase Phase() => Read(player => player.State<GardenState>().Phase);
    }

    private void UseMostOf(string kind)
    {
        // MaxBy gives null when the bag holds nothing of this kind, and then no request is sent.
        if (Read(player => player.Bag.Goods.Where(goods => KindOf(player, goods) == kind).MaxBy(goods => goods.Count)) is { } most)
            Ask("ITEM_CS_USEMATERIAL", most.BagType, most.ItemId, most.Uuid, 1);
    }

    // One partner and two soldiers who are not in the line-up go to the furthest place.
    private void Discover()
    {
        Ask("CS_GetDiscoveryReward");
        var (party, map) = Read(player =>
        {
            var lineUp = player.State<LineUpState>();
            var free =
                player.Bag.Goods.Where(goods => goods.ItemId is > 2000 and < 4000 && !lineUp.Linked.Contains(goods.Uuid)
                    && !lineUp.Main.Contains(goods.Uuid)).ToList();
            // IsPartner takes ids from 3001 to 3999, so the soldiers are what remains of the pool,
            // 2001 to 3000. The party is smaller when too few units are free.
            var party = free.Where(IsPartner).Take(1).Concat(free.Where(unit => !IsPartner(unit)).Take(2))
                .Select(unit => Barracks.RecordOf(player, unit).Id).ToList();
            // The furthest place is the highest id whose level is won. With none won,
            // DefaultIfEmpty makes the result 0 instead of letting Max throw.
            return (party,
                player.Realm.Tables.Rows("discovery_maps").Where(row => player.State<CampaignState>().IsWon(row.Int("levelId")))
                    .Select(row => row.Id).DefaultIfEmpty().Max());
        });
        // After the leading 1 come pairs of unit and place, counted from 1: units a, b and c give
        // 1, a, 1, b, 2, c, 3.
        Ask("CS_UpdateDiscoveryPos", [1, .. party.SelectMany((unit, place) => new object[] { unit, place + 1 })]);
        Ask("CS_StartDiscovery", map, 8);
        Spend(Discovery);
    }

    private void HelpTheGuild()
    {
        OnServer(player =>
        {
            var guilds = player.Realm.Feature<Guilds>();
            if (guilds.Of(player.Id) == null) guilds.Admit(guilds.All.First(), player.Id);
        });
        for (var gift = 0; gift < 5 && Read(player => player.Profile.Gold) > CoinsToKeep; gift++) Ask("CS_Request_Sacrifice", 1);
        for (var gift = 0; gift < 2 && Read(player => player.Profile.Diamonds) > GemsToKeep; gift++) Ask("CS_Request_Sacrifice", 2);
        Ask("CS_Request_Sacrifice", 3);
        // Takes the row that continues a talent from its present level, lowest level first; a
        // talent not yet in Levels counts as level 0. At least one row must match, since the
        // result is used without a test for null.
        var talent =
            Read(player => player.Realm.Tables.Rows("talents")
                .Where(row => row.Int("level") == player.State<TalentState>().Levels.GetValueOrDefault(row.Id / 100))
                .MinBy(row => row.Int("level"))!.Id);
        Ask("Talent_CS_StartUpdate", talent, talent / 1000, talent / 100 % 10);
        Spend(Guild);
    }

    private void StudyEnglish()
    {
        OnServer(player =>
        {
            player.Did(Deed.QuestionAnswered, 6);
            player.Did(Deed.SeriesFinished);
            player.Bag.Add(Currency.Gold, 70);
        });
        Spend(Series);
        Ask("Search_CS_Start");
        Ask("Search_CS_Finish");
        var story =
            Read(player => player.Realm.Tables.Rows("study_stories").Take(player.State<StudyState>().Found)
                .FirstOrDefault(row => !player.State<StudyState>().Read.Contains(row.Id))?.Id);
        // The door was opened with more than 200 seconds left, but the series has used 100 of
        // them, so the time is checked again before a story.
        if (story == null || Left < ShortErrand) return;
        Ask("Search_CS_ReadWord", story, "75");
        Ask("Search_CS_ReadFinishPlot", story);
        Spend(Story);
    }

    private void EnterTheRing()
    {
        for (var fight = 0; fight < (IsBad ? 1 : ArenaFights) && Left > ShortErrand; fight++)
        {
            OnServer(player =>
            {
                var (arena, state) = (player.Realm.Feature<Arena>(), player.State<ArenaState>());
                // Both values are taken before Book, which may change them, because Rise needs
                // those from before the bout.
                var (points, most) = (state.Points, state.MostPoints);
                // The chance falls as points rise: at 300 points it is 0.75 - 0.21 = 0.54, or 0.24
                // for a bad drummer. _luck has a fixed seed of its own, so drumming does not
                // disturb these draws.
                var wins = _luck.NextDouble() < (IsBad ? 0.45 : 0.75) - 0.07 * (points / 100);
                arena.Book(player, wins ? BoutResult.Win : BoutResult.Loss, BoutEnd.TimeUp);
                arena.Rise(player, points, most);
            });
            Spend(Bout);
        }
        for (var chest = 1; chest <= ArenaChests; chest++) Ask("Chest_CS_Fetch", chest);
        Ask("CS_ActConf_Reward", 1, 0);
        Ask("CS_ActConf_Reward", 2, 0);
    }

    private void GoOnExpedition()
    {
        Ask("CS_Requset_ExpeditionData");
        OnServer(player =>
        {
            var state = player.State<ExpeditionState>();
            // A lower place is better. Next leaves out its upper bound, so a success gains 1 to 11
            // places, and Max stops at the first: from 5, a gain of 9 gives 1.
            if (_luck.NextDouble() < (IsBad ? 0.3 : 0.6)) state.Place = Math.Max(state.Place - _luck.Next(1, 12), 1);
            state.BestPlace = Math.Min(state.BestPlace, state.Place);
            player.Did(Deed.Expedition);
        });
        Ask("CS_Request_GetReward");
        Spend(Bout);
    }

    private void ClimbTheTower()
    {
        // Sorted before the fight, so a floor won below is not yet among the passed ones, and its
        // reward waits for a later visit.
        var floors =
            Read(player => player.Realm.Tables.Rows("trial_levels")
                .Where(row => player.State<CampaignState>().IsWon(row.Int("openCondition"))).Select(row => row.Id)
                .ToLookup(floor => Trial.HasPassed(player, floor)));
        // Three defeats at a floor, counted over all evenings, end the attempts there. HasPeaches
        // comes last because it may buy peaches, which should happen only when the fight will
        // follow.
        if (floors[false].FirstOrDefault() is not 0 and var next && !IsBad && _defeats.GetValueOrDefault(next) < 3
            && HasPeaches(Cost(next)))
        {
            OnServer(player => player.State<TrialState>().Of(next).Picked = [FirstHandicap]);
            if (!Play(next).Won) _defeats[next] = _defeats.GetValueOrDefault(next) + 1;
        }
        foreach (var floor in floors[true]) Ask("CS_GET_TRIAL_REWARD", floor);
        if (floors[true].LastOrDefault() is not 0 and var last && HasPeaches(2 * Cost(last))) Ask("CS_DIVINE_PURGE", last, 2);
    }
}
