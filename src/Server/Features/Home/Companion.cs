namespace Lantern.Server;

/// <summary>Yuanxiao at home: meals, cleaning, training and petting make him grow, and each step of growth brings a gift.</summary>
public sealed partial class Companion : Feature
{
    /// <summary>The row of the table "features" that opens the home.</summary>
    public const int Lock = 53;

    internal const string Tip = "SC_GeneralTipsCode_Ret";
    private const int NotNow = 10016, TooRound = 10021, NotSick = 10022, PlayedEnough = 10027;
    // The first dropping comes soon, to show that there is something to clean. Later ones take hours, so nobody is called back the same
    // evening.
    private const int FirstDigestionSeconds = 90, DigestionSeconds = 6 * SecondsPerHour;
    private const int Overfed = 150, MealGrowth = 12, CleanGrowth = 6, CommandGrowth = 8, PlayGrowthPerDay = 100;
    private const int LongestStreak = 10, MealMana = 10;

    private const int SecondsPerHour = 3600, FullBowl = 1;

    private static readonly string[] Commands = ["Sit down", "Jump", "Dance", "Say hello", "Go to sleep", "Wake up"];

    // The client's numbers for his motions, and the text with which he answers the first command.
    private const int Walk = 51, Eat = 32, FirstReply = 900020;
    private static readonly Dictionary<string, int> Tricks = new() { ["Sit down"] = 41, ["Jump"] = 12, ["Dance"] = 13, ["Say hello"] = 66 };

    public Companion(Realm realm) : base(realm)
    {
        On("CS_Hero_Inited", Visit);
        On("CS_Hero_Shit", Clean);
        On("CS_Hero_Command", Train);
        On("CS_ContinuousClickUpdateXP", Pet);
        On("CS_WeatherChange", request => AtHome(request.Player).Weather = request.Int(0, min: 0, max: Weathers.Max()));
        On("CS_FoodMovePos", request =>
        {
            AtHome(request.Player);
            request.Reply("SC_FoodMovePos", Walk, 1, Eat, 0);
        });
        On("CS_GetItem", Find);
        Accept("CS_ActionPlayed");
    }

    /// <summary>The companion as it is now.</summary>
    public CompanionState Of(Player player)
    {
        var state = player.State<CompanionState>();
        state.Live(Realm.Now);
        // He wakes up each morning, and then playing with him makes him grow again.
        if (state.Day != Realm.Today) (state.Day, state.PlayGrowth, state.IsAsleep) = (Realm.Today, 0, false);
        return state;
    }

    /// <summary>The companion, for a request that needs the home to be open.</summary>
    public CompanionState AtHome(Player player)
    {
        player.Locks.Require(Lock);
        return Of(player);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        var state = player.State<CompanionState>();
        if (step != LoginStep.Badges || state is not ({ CountedTo: not 0 } or { Coloured.Count: > 0 })) return;
        // The client has the broom clean up. If its spell ended while the player was away, that is made up for here.
        var end = Realm.Feature<Casting>().EndOf(player, Casting.Clean);
        if (end <= Realm.Now) state.Sweep(end);
        Tell(player);
    }

    public override void OnHeartbeat(Player player)
    {
        if (player.Memory<Stay>().Told == null) return;
        if (TurnWeather(Of(player))) player.Send("SC_WeatherChange", Of(player).Weather);
        Tell(player);
    }

    /// <summary>The companion eats one food, which has been taken from the bag.</summary>
    public void Feed(Player player, int itemId)
    {
        var (state, food) = (AtHome(player), Tables.Row("companion_foods", itemId));
        Refusal.Unless(food != null && !state.IsAsleep, "it cannot be eaten now", Tip, NotNow);
        var (gives, cures) = (food.Ints("server_gives"), food.Int("server_cures") == 1 && state.IsSick);
        Refusal.Unless(cures || gives.Sum() > 0, "it is not sick", Tip, NotSick);
        Refusal.Unless(cures || state.Nutrition[^1] < CompanionState.Full, "it is full", Tip, TooRound);

        state.Nutrition = [.. state.Nutrition.Zip(gives, (had, more) => Math.Min(had + more, Overfed))];
        if (cures) state.Recover(Realm.Now);
        else state.IsSick |= !state.IsImmune && state.Nutrition.Max() >= Overfed;
        state.Mana = Math.Min(state.Mana + MealMana, CompanionState.Full);
        if (!cures) state.Digest(Realm.Now + (state.FedAt == 0 ? FirstDigestionSeconds : DigestionSeconds));
        // A second meal within the hour spoils his manners, and so do three droppings on the floor.
        state.Cheer(12, state.FedAt + SecondsPerHour > Realm.Now ? -2 : 2);
        if (state.Droppings(Realm.Now) >= 3) state.Cheer(0, -5);
        state.FedAt = Realm.Now;
        player.Did(Deed.CompanionFed);
        if (!cures) player.Did(Deed.Cooked);
        player.Send("SC_Hero_Food", FullBowl, itemId);
        Grow(player, MealGrowth);
    }

    /// <summary>Sends the companion's values if they have changed.</summary>
    public void Tell(Player player)
    {
        var (state, full, stay) = (Of(player), CompanionState.Full, player.Memory<Stay>());
        var (comparing, language) = SpellTree.Abilities(player);
        var values = new TableText
        {
            ["spells"] = Realm.Feature<Casting>().Listed(player),
            ["coloured"] = string.Join('|', state.Coloured.Prepend("-")),
            ["state"] = state.IsAsleep ? "sleepState" : "wakeState",
            ["sick"] = state.IsSick ? 1 : 0, ["dirty"] = state.Droppings(Realm.Now),
            ["parcel"] = state.ParcelDay != Realm.Today ? 1 : 0,
            ["ROLE_LEVEL"] = state.Level, ["PLAYER_EXP"] = state.Growth, ["PLAYER_MAX_EXP"] = state.GrowthNeeded(),
            ["ROLE_PROTEIN"] = (int)state.Nutrition[0], ["ROLE_FAT"] = (int)state.Nutrition[1],
            ["ROLE_CALCIUM"] = (int)state.Nutrition[2], ["ROLE_CALORIES"] = (int)state.Nutrition[3],
            ["ROLE_SENTIMENT"] = (int)state.Mood, ["ROLE_EVIL"] = (int)state.Manners, ["ROLE_APPREHENSION"] = (int)state.Apprehension,
            ["ROLE_MP"] = (int)state.Mana, ["ROLE_COMPARING_ABILITY"] = Math.Min(comparing, full),
            ["ROLE_LANGUAGE_ABILITY"] = Math.Min(full * language / Tables.Rows("spells").Count, full),
        }.ToString();
        if (values != stay.Told) player.Send("SC_Hero_State", stay.Told = values);
    }

    private void Clean(Request request)
    {
        var state = AtHome(request.Player);
        if (!state.IsDirty(Realm.Now)) return;
        state.Sweep(long.MaxValue);
        state.Cheer(8, 3);
        Grow(request.Player, CleanGrowth);
    }

    // The arguments: the companion's id, and the command.
    private void Train(Request request)
    {
        var (player, command) = (request.Player, request.Text(1));
        var state = AtHome(player);
        // Asleep he takes no medicine, so an ill one can be woken.
        var listens = Commands.Contains(command) && state.IsAsleep == (command == "Wake up") && (state.IsAsleep || !state.IsSick);
        Refusal.Unless(listens, "not now", Tip, NotNow);
        state.IsAsleep = command == "Go to sleep";
        state.Apprehension = Math.Min(state.Apprehension + 1, CompanionState.Full);
        state.Cheer(4, 2);
        player.Did(Deed.WordReadAloud);
        Realm.Feature<WordBook>().Note(player, command.ToLowerInvariant(), isRight: true);
        if (Tricks.TryGetValue(command, out var trick)) player.Send("SC_Hero_PlayAction", trick, 0);
        player.Send("SC_Hero_ShowContext", FirstReply + Array.IndexOf(Commands, command));
        Play(player, CommandGrowth);
    }

    // A streak of taps is reported when it begins, with its speed, and when it ends, with 0.
    private void Pet(Request request)
    {
        var (player, speed) = (request.Player, request.Int(0, min: 0, max: 2));
        var (state, stay) = (AtHome(player), player.Memory<Stay>());
        var earned = stay.Speed * (int)Math.Ceiling(Math.Min(Realm.Moment - stay.StreakBegan, LongestStreak));
        (stay.Speed, stay.StreakBegan) = (state.IsSick || state.IsAsleep ? 0 : speed, Realm.Moment);
        state.Cheer(earned);
        request.Reply("SC_ContinuousClickUpdateXP_Ret", stay.Speed);
        Play(player, earned);
    }

    private void Play(Player player, int growth)
    {
        var state = Of(player);
        growth = Math.Min(growth, PlayGrowthPerDay - state.PlayGrowth);
        state.PlayGrowth += growth;
        if (growth > 0 && state.PlayGrowth == PlayGrowthPerDay) player.Send(Tip, PlayedEnough);
        Grow(player, growth);
    }

    private void Grow(Player player, int growth)
    {
        var state = Of(player);
        state.Growth += growth;
        if (state.Growth >= state.GrowthNeeded())
        {
            state.Growth -= state.GrowthNeeded();
            state.Level++;
            Present(player, Goods("server_homeGrowth"));
        }
        Tell(player);
    }

    private sealed class Stay
    {
        public string? Told { get; set; }
        public int Speed { get; set; }
        public double StreakBegan { get; set; }
    }
}
