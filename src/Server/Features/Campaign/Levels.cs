using System.Globalization;

namespace Lantern.Server;

/// <summary>
/// The gauge of the ultimate. What the drums fill is for that fight; what wins and finds add, and a full gauge, wait for the next.
/// </summary>
public sealed class UltimateState
{
    public int Energy { get; set; }

    /// <summary>
    /// The gauge at the entry of a level, until the fight is won. Any other end restores it: a second try is no harder than the first.
    /// </summary>
    public int? AtEntry { get; set; }
}

/// <summary>The levels whose consolation for a defeat has been given.</summary>
public sealed class ComfortState
{
    public HashSet<int> Levels { get; set; } = [];
}

/// <summary>A level from its entry to the way home. The client plays the fight; the reward is drawn at entry and granted once.</summary>
public sealed class Levels : Feature
{
    private const int FullEnergy = UltimateFilling.Full, EnergyPerWin = 100;

    // The captains up to this level teach the ultimate, so they are met with a full gauge. Against later ones it comes in the middle of the
    // fight, unless the player has kept it for them.
    private const int LastUltimateLesson = 1005;
    private const int NoSuchLevel = -1, PlayerTooLow = -2, NotOpen = -4, NoFightsLeft = -5,
        NoStamina = -6, ArmyTooLarge = -7, NoTimeLeft = -8;
    private const int PeopleLimits = 10000; // above it, a code of "limitTeam" ends with the size of the largest army allowed

    // Seconds after the entry. The curtain alone takes that long, and even the strongest army then needs one more for the weakest foes.
    private const double ShortestFight = 2;

    // The game seconds in one of real time, and those of a command on two drums.
    private const double FastestFight = 3, LongestCommand = 3.5 * FastestFight;

    // What "CS_CalcuEnergy" names beside taking and giving.
    private const int Drummed = 3;

    private const int Lost = 0, Won = 1, FirstLevel = 1001, FirstChapter = 1, PlainChest = 1, ChiefsChest = 2;

    public Levels(Realm realm) : base(realm)
    {
        On("CS_EnterCopy", request => Enter(request, Tables.Row("levels", request.Int(0)), request.Int(1)));
        On("CS_EnterFirstCopy", request => Enter(request, Tables.Row("levels", FirstLevel), FirstChapter, FirstArmy(request.Player)));
        On("CS_GetReward", Report);
        On("CS_LeaveCopy", Leave);
        On("CS_CalcuEnergy", ChangeEnergy);
    }

    private Chapters Chapters => Realm.Feature<Chapters>();
    private Trial Trial => Realm.Feature<Trial>();

    public override void Describe(Player player, Unit own) => own["PLAYER_PVE_ENERGY"] = player.State<UltimateState>().Energy;

    public override void OnLeaveMap(Player player)
    {
        player.Memory<Visit>().Entry = null;
        RestoreGauge(player);
    }

    // After the game was closed in a fight, the player comes back to the city.
    public override void OnEnterMap(Player player)
    {
        if (player.Map.IsCity) RestoreGauge(player);
    }

    /// <summary>Seconds since the player entered the level, by real time: a player whose connection breaks plays on for a while.</summary>
    internal double SecondsIn(Player player) => Realm.Moment - player.Memory<Visit>().Since;

    /// <summary>A fight costs its stamina and is counted only when it is won, so no level may be swept until then.</summary>
    public static bool IsFighting(Player player) => player.Memory<Visit>().Entry != null;

    /// <summary>The level of the foes that this player meets there.</summary>
    public static int FoeLevel(Player player, TableRow level) =>
        FoePace.FoeLevel(level.Int("level"), level.Int("keepsUp") == 1, player.Profile.Level);

    /// <summary>What an amount in the level's row comes to for this player.</summary>
    public static int Reward(Player player, TableRow level, int amount) =>
        FoePace.Reward(amount, level.Int("level"), FoeLevel(player, level));

    /// <summary>The goods that this player's first win there adds to those of every win.</summary>
    public static List<Gain> FirstGoods(Player player, TableRow level) =>
        Gain.Listed(level, FoePace.PaysLate(level.Int("lateFrom"), player.Profile.Level) ? "server_lateReward" : "server_firstReward");

    /// <summary>A level is open once the one before it in its chapter is won.</summary>
    public bool IsOpen(Player player, TableRow level)
    {
        var chapter = level.Int("chapterId");
        var campaign = player.State<CampaignState>();
        return Chapters.IsBegun(player, chapter)
            && Chapters.LevelsOf(chapter).TakeWhile(id => id != level.Id).TakeLast(1).All(campaign.IsWon);
    }

    /// <summary>The same for any level, the trial's too.</summary>
    public bool IsReached(Player player, TableRow level) =>
        Trial.IsFloor(level.Id) ? Trial.IsOpen(player, level.Id) : IsOpen(player, level);

    // The request names an army too, but the server takes it from its own table.
    private List<Fighter> FirstArmy(Player player) =>
    [
        .. Tables.Constant("firstBattleQueue").Groups("parameter", ';', ',').Select(unit => unit[0] == 0
            ? new Fighter(World.ModelOf(player), unit[1], 0, FighterKind.Player)
            : new Fighter(unit[0], unit[1], 0, Fighter.KindOf(Tables.Row("units", unit[0])!), unit[2])),
    ];

    private void Enter(Request request, TableRow? level, int chapter, List<Fighter>? given = null)
    {
        var player = request.Player;
        if (level == null || level.Int("chapterId") != chapter) throw Refused(NoSuchLevel);
        var record = player.State<CampaignState>().Levels.GetValueOrDefault(level.Id) ?? new LevelRecord();
        var isTrial = Trial.IsFloor(level.Id);
        var entry = Draw(player, level, isFirst: !record.Won && !Trial.HasPassed(player, level.Id));
        var (talents, activities) = (Realm.Feature<Talents>(), Realm.Feature<Activities>());
        entry = entry with
        {
            IsRested = activities.IsRested(player),
            Coins = activities.Coins(player, talents.Raised(player, "coins", Reward(player, level, entry.Coins))),
            Experience = Math.Max(talents.Raised(player, "exp", Reward(player, level, entry.Experience)),
                Realm.Feature<Growth>().MissingFor(player, level.Int("server_growsTo"))),
        };
        if (!IsReached(player, level)) throw Refused(NotOpen);
        if (Realm.Feature<PlayTime>().IsOver(player)) throw Refused(NoTimeLeft);
        if (!isTrial && !Chapters.IsGrownFor(player, level.Int("chapterId"))) throw Refused(PlayerTooLow);
        if (level.Int("passLimit") is > 0 and var limit && record.FightsOn(Realm.Today) >= limit) throw Refused(NoFightsLeft);
        if (player.Bag.Count(Currency.Stamina) < level.Int("cost")) throw Refused(NoStamina);
        if (given == null && level.Int("squadId") == 0 && IsArmyTooLarge(player, level)) throw Refused(ArmyTooLarge);

        // Names the level again, since the client may have come by another way than its chapter's map.
        player.Session.Send("SC_GetLevelInfo", level.Int("chapterId"), level.Id);

        // The foes drop the land's material, and their chief all else. On a road, some of the goods lie in chests.
        var material = entry.Goods.Count > 1 ? level.Groups("server_reward", '|', ',').First()[0] : 0;
        var chests = entry.Goods.ToLookup(goods => level.Text("walkIn") == "" ? 0 : Tables.Row("items", goods.Key)!.Int("server_chest"));
        var goods = chests[0].ToLookup(goods => goods.Key == material);
        request.Reply("SC_EnterCopyRet", 1, level.Id, chests[PlainChest].Sum(goods => goods.Value), entry.Coins,
            chests[ChiefsChest].Sum(goods => goods.Value),
            level.Int("server_energy"), Pack(goods[true]), Pack(goods[false]));

        var stage = new LevelStage(Realm, player, level) { Given = given };
        player.MoveTo(Maps.Level, stage.Middle, () =>
        {
            var gauge = player.State<UltimateState>();
            gauge.AtEntry = player.Memory<Visit>().Saved = gauge.Energy;
            if (stage.HasGreatFoe) gauge.Energy = level.Id <= LastUltimateLesson ? FullEnergy : Math.Max(gauge.Energy, FullEnergy / 2);
            stage.Populate();
            player.Own.Resend("PLAYER_PVE_ENERGY");
        });
        var visit = player.Memory<Visit>();
        (visit.Entry, visit.Unwon, visit.Since, visit.Drummed) = (entry, isTrial ? null : level.Int("chapterId"), Realm.Moment, 0);
        Realm.Feature<Comments>().Push(player, level.Int("evaluate"));

        static Refusal Refused(int code) => new($"the level is closed ({code})", "SC_EnterCopyRet", 0, code);

        static TableText Pack(IEnumerable<KeyValuePair<int, int>> goods) =>
            TableText.List(goods.Select(goods => new TableText { ["itemID"] = goods.Key, ["count"] = goods.Value }));
    }

    private bool IsArmyTooLarge(Player player, TableRow level) =>
        level.Ints("limitTeam").Where(code => code > PeopleLimits).Any(code => Realm.Feature<LineUp>().Fighters(player).Count > code % 10);

    // The arguments: level, chapter, won, taps of a command; after a win the stars. What the client says that it has collected is ignored.
    private void Report(Request request)
    {
        var (player, visit) = (request.Player, request.Player.Memory<Visit>());
        Refusal.Unless(visit.Entry?.Level.Id == request.Int(0), "no entry of this level is open");
        Refusal.Unless(!request.Flag(2) || !Realm.Options.TimesFights || SecondsIn(player) is < 0 or >= ShortestFight,
            "the win came too soon");
        if (request.Flag(2)) Grant(player, visit.Entry!, request.Text(4));
        else
        {
            request.Reply("SC_GetRewardRet", Lost);
            Comfort(player, visit.Entry!.Level);
        }
        player.Did(Deed.Fight);
        player.Did(request.Flag(2) ? Deed.Win : Deed.Defeat);
        visit.Entry = null;
    }

    // A player who loses a level that was never won gets half of its material, once.
    private static void Comfort(Player player, TableRow level)
    {
        var isWon = player.State<CampaignState>().IsWon(level.Id);
        if (isWon || Gain.Listed(level, "server_reward") is not [var material, ..]
            || !player.State<ComfortState>().Levels.Add(level.Id)) return;
        Companion.Present(player, [material with { Count = (material.Count + 1) / 2 }], "SC_CopyItemRewardNotice_Ret");
    }

    private void Grant(Player player, Entry entry, string claimedStars)
    {
        var (level, bag) = (entry.Level, player.Bag);
        bag.TryTake(Currency.Stamina, Math.Min(level.Int("cost"), bag.Count(Currency.Stamina)));
        bag.Add(Currency.Gold, entry.Coins);
        bag.Add(Currency.Experience, entry.Experience);
        var isBagFull = false;
        foreach (var (item, count) in entry.Goods) isBagFull |= bag.Add(item, count);
        player.Did(Deed.DropPicked, entry.Goods.Values.Sum());
        var gauge = player.State<UltimateState>();
        if (gauge.Energy < FullEnergy) gauge.Energy = player.Memory<Visit>().Saved;
        gauge.AtEntry = null;
        AddEnergy(player, Realm.Feature<Talents>().Raised(player, "energy", EnergyPerWin));
        GradeAwards.Offer(player, level.Id);

        var claimed = claimedStars.Split(',').Select(star => star.Split('|')[0]).ToHashSet();
        var stars = level.Text("star").Split(',').Select(star => star.Split('|')).Where(star => claimed.Contains(star[0])).Select(star =>
            KeyValuePair.Create(int.Parse(star[0], CultureInfo.InvariantCulture),
                double.Parse(star[1], CultureInfo.InvariantCulture))).ToList();
        var isTrial = Trial.IsFloor(level.Id);
        var isFirst = !isTrial && Chapters.RecordWin(player, level.Id, stars);

        if (isFirst) MoveOn(player, level);

        var guards = isFirst ? Disband(player, level) : new TableText();

        // Ahead of the changes: the result page counts up from the old figures.
        var goods = TableText.Numbered(entry.Goods, count => count);
        player.Session.Send("SC_GetRewardRet",
            Won, level.Id, entry.Experience, entry.Coins, goods, level.Int("soliderExp"),
            Realm.Feature<Barracks>().Learn(player, level.Int("soliderExp")), guards, isBagFull ? 1 : 0, entry.IsRested ? 1 : 0);
        Realm.Feature<SoulMaster>().TellWithoutNotice(player);
        if (isTrial) Trial.RecordWin(player, level.Id, stars.Select(star => star.Key));
        else Chapters.Push(player, level.Int("chapterId"));
        if (isFirst) Chapters.PushOpenedBy(player, level);
        player.Memory<Visit>().Unwon = null;
    }

    // The town travels on when its last monster has faded. A player who goes on from the chapter map never sees that.
    private void MoveOn(Player player, TableRow level)
    {
        var city = Maps.CityOf(level.Int("chapterId"));
        if (city > player.Profile.City && Realm.Maps.IsCity(city)) player.Profile.City = city;
    }

    /// <summary>When a captain falls, the guards that still stand run away and leave their material. Returns it by level.</summary>
    private TableText Disband(Player player, TableRow captain)
    {
        var campaign = player.State<CampaignState>();
        var left = Chapters.LevelsOf(captain.Int("chapterId")).Where(id => !campaign.IsWon(id)).Select(id => Tables.Row("levels", id)!)
            .Where(guard => guard.Int("masterLevel") == captain.Id)
            .Select(guard => KeyValuePair.Create(guard.Id, Gain.Listed(guard, "server_reward").Take(1).ToList())).ToList();
        player.Bag.Add(left.SelectMany(guard => guard.Value));
        return TableText.Numbered(left,
            goods => TableText.Numbered(goods.Select(gain => KeyValuePair.Create(gain.ItemId, gain.Count)), count => count));
    }

    private void Leave(Request request)
    {
        var player = request.Player;
        // The client counts a fight when it begins, the server when it is won.
        if (player.Memory<Visit>().Unwon is { } chapter) Chapters.Push(player, chapter);
        player.Memory<Visit>().Unwon = null;
        request.Reply("SC_LeaveCopyRet", 1);
        if (player.Map.Id == Maps.Level) player.MoveToCity();
    }

    // The arguments: the kind of gauge and what happened to it. 0 spends it; a pick-up names its amount last. With three arguments,
    // something on the stage gives or takes so many tenths, or the player has drummed a command that lasts so many seconds.
    private void ChangeEnergy(Request request)
    {
        // A relayed fight has a gauge of its own, which it empties when the ultimate strikes.
        if (Bouts.Of(request.Player) != null) return;
        Refusal.Unless(request.Player.Map.Id == Maps.Level, "not in a level");
        var gains = request.Int(1) != 0;
        if (request.Int(1) == Drummed) FillByDrums(request.Player, request.Number(2));
        else if (request.Count == 3) AddEnergy(request.Player, (gains ? 1 : -1) * request.Int(2, 0, 10) * FullEnergy / 10);
        else if (!gains) AddEnergy(request.Player, -FullEnergy);
        else if (request.Count > 3) AddEnergy(request.Player, request.Int(3, 0, FullEnergy));
    }

    // A command that keeps the fever fills the gauge for as long as it lasts, but never for longer than the fight has lasted.
    private void FillByDrums(Player player, double seconds)
    {
        if (!IsFighting(player)) return;
        var visit = player.Memory<Visit>();
        var most = Realm.Options.TimesFights ? FastestFight * SecondsIn(player) - visit.Drummed : LongestCommand;
        seconds = Math.Clamp(seconds, 0, Math.Clamp(most, 0, LongestCommand));
        visit.Drummed += seconds;
        var gauge = player.State<UltimateState>();
        var filled = Realm.Feature<Talents>().Raised(player, "energy", (int)(UltimateFilling.PerSecond * seconds));
        gauge.Energy = Math.Min(gauge.Energy + filled, FullEnergy);
    }

    private static void RestoreGauge(Player player)
    {
        var gauge = player.State<UltimateState>();
        (gauge.Energy, gauge.AtEntry) = (gauge.AtEntry ?? gauge.Energy, null);
    }

    private static void AddEnergy(Player player, int amount)
    {
        var (gauge, visit) = (player.State<UltimateState>(), player.Memory<Visit>());
        gauge.Energy = Math.Clamp(gauge.Energy + amount, 0, FullEnergy);
        visit.Saved = Math.Clamp(visit.Saved + amount, 0, FullEnergy);
    }

    private Entry Draw(Player player, TableRow level, bool isFirst)
    {
        var goods = new OrderedDictionary<int, int>();
        foreach (var (item, count) in (isFirst ? FirstGoods(player, level) : []).Concat(Gain.Listed(level, "server_reward")))
            goods[item] = goods.GetValueOrDefault(item) + count;
        var coins = level.Ints("coin");
        return isFirst
            ? new Entry(level, level.Int("firstCoin"), level.Int("firstExp"), goods)
            : new Entry(level, Realm.Chance.Next(coins[0], coins[^1] + 1), level.Int("exp"), goods);
    }

    /// <summary>What a win will bring.</summary>
    private sealed record Entry(TableRow Level, int Coins, int Experience, OrderedDictionary<int, int> Goods)
    {
        /// <summary>The coins are doubled.</summary>
        public bool IsRested { get; init; }
    }

    /// <summary>Forgotten with the connection, so a break ends the entry without reward.</summary>
    private sealed class Visit
    {
        public Entry? Entry { get; set; }

        public double Since { get; set; }

        /// <summary>The gauge without what the drums have filled in this fight.</summary>
        public int Saved { get; set; }

        /// <summary>The game seconds of all commands that have filled the gauge.</summary>
        public double Drummed { get; set; }

        /// <summary>The chapter of a fight that was begun and not won.</summary>
        public int? Unwon { get; set; }
    }
}
