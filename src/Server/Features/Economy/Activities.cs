/*
 * Runs the fairs: it lists them, tells how each step stands and hands out gifts. Tell and Claim
 * both rely on IsDue, so a gift shown as ready is judged by the same rule when it is claimed. Time
 * spent online gathers in two places: Seat remembers since when it is uncounted, and Sat moves it
 * into the saved ActivityState. OnDeed notes the days with fights, from which IsRested decides
 * about double coins.
 */
namespace Lantern.Server;

/// <summary>The gifts that a role has taken at the fairs, and what the fairs count for it.</summary>
public sealed class ActivityState
{
    /// <summary>Of the seven days, those whose gift was taken.</summary>
    public HashSet<int> Days { get; set; } = [];

    /// <summary>
    /// Set by Claim when the gift for the first parcel is taken; from then on that gift is no
    /// longer due.
    /// </summary>
    public bool HasFriend { get; set; }

    /// <summary>The taken steps of the parcels' fair.</summary>
    public HashSet<int> Parcels { get; set; } = [];

    /// <summary>The day on which the minutes and their gifts were counted.</summary>
    public int Day { get; set; }

    /// <summary>
    /// The time stayed on Day up to the last note. What has passed since then is added by
    /// SinceNoted.
    /// </summary>
    public double Seconds { get; set; }
    /// <summary>
    /// How many of the day's gifts for staying were taken. They go in order, so this is also the
    /// number of the last one.
    /// </summary>
    public int Snacks { get; set; }

    /// <summary>The last day with a fight, and the one before it.</summary>
    public int LastFight { get; set; }

    public int FightBefore { get; set; }
}

/// <summary>The fairs: gifts for coming, for staying a while and for taking free parcels, and double coins after a day's rest.</summary>
public sealed class Activities : Feature
{
    private const int OpenFunction = 30, NoSuchActivity = 1;
    private const int SevenDays = 1, FirstParcel = 3, WellRested = 4, SitAWhile = 5, Parcels = 6;

    // Two numberings of the same three states.
    private const int CanReceive = 0, CannotReceive = 1, HasReceived = 2;
    /// <summary>
    /// Used for the steps of the parcels' fair only.
    /// </summary>
    private const int NotYet = 0, Due = 1, Taken = 2;

    // Sent as an activity's start: since it is no number, the client shows no dates.
    private const string Always = "always";

    // How long a player has stayed is saved once a minute, not at each heartbeat.
    private const double BetweenNotes = 60;

    public Activities(Realm realm) : base(realm)
    {
        On("CS_List_Req", request => List(request.Player));
        On("CS_Type_Req", Tell);
        On("CS_Type_Reward", Claim);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        // Counting starts here, so the time before the login does not count as stayed.
        if (step == LoginStep.ServerTime) player.Memory<Seat>().Since = Realm.Moment;
    }

    public override void OnHeartbeat(Player player)
    {
        if (Realm.Moment - player.Memory<Seat>().Since >= BetweenNotes) Sat(player);
    }

    public override void OnNewDay(Player player) => List(player);

    public override void OnDeed(Player player, Deed deed, int amount)
    {
        var state = player.State<ActivityState>();
        // Moves the days on only at the first fight of a day. After fights on days 10 and 12 the
        // pair is 10 and 12, and more fights on day 12 leave it so.
        if (deed == Deed.Fight && state.LastFight != Realm.Today) (state.FightBefore, state.LastFight) = (state.LastFight, Realm.Today);
    }

    /// <summary>The coins of a win: double for the day's first after a day without a fight.</summary>
    public int Coins(Player player, int coins) => IsRested(player) ? 2 * coins : coins;

    /// <summary>
    /// True if a whole day without a fight lies before today and today's wins are still below the
    /// table's limit. A last fight on day 10 counts as rest on day 12, but not on day 11. A role
    /// that never fought has 0 and is not rested.
    /// </summary>
    public bool IsRested(Player player)
    {
        var state = player.State<ActivityState>();
        // Once today's first fight is noted, the day before it decides; otherwise the fight that
        // should earn the double coins would itself end the rest.
        var last = state.LastFight == Realm.Today ? state.FightBefore : state.LastFight;
        return last > 0 && last < Realm.Today - 1
            && Realm.Feature<Tally>().Today(player, nameof(Deed.Win)) < Tables.Row("activities", WellRested)!.Int("server_wins");
    }

    private void List(Player player)
    {
        List<int> running = [SevenDays, FirstParcel, SitAWhile, Parcels];
        if (IsRested(player)) running.Add(WellRested);
        // Each fair takes three places in the flat list: its number, its start and a 0.
        player.Send("SC_List_ReqRet", TableText.List(running.SelectMany(activity => new object[] { activity, Always, 0 })));
    }

    /// <summary>
    /// Splits the text into steps and each step into pairs of item and count. From
    /// "{1,5,2,3},{1,10}" come two steps, the first with 5 of item 1 and 3 of item 2, the second
    /// with 10 of item 1.
    /// </summary>
    private List<Gain>[] Gifts(int activity) => [.. Tables.Row("activities", activity)!.Text("reward").Trim('{', '}').Split("},{")
        .Select(step => Array.ConvertAll(step.Split(','), int.Parse).Chunk(2).Select(pair => new Gain(pair[0], pair[1])).ToList())];

    /// <summary>
    /// One number for each step of the fair; step 1 stands at index 0.
    /// </summary>
    private int[] Conditions(int activity) =>
        Array.ConvertAll(Tables.Row("activities", activity)!.Text("condition").Trim('{', '}').Split(','), int.Parse);

    /// <summary>
    /// Steps count from 1 and must lie within the fair's conditions. The last case serves the
    /// parcels' fair, so callers must sort out other numbers before.
    /// </summary>
    private bool IsDue(Player player, int activity, int step)
    {
        var (state, condition) = (player.State<ActivityState>(), Conditions(activity)[step - 1]);
        return activity switch
        {
            SevenDays => !state.Days.Contains(step) && condition <= Realm.Feature<Tally>().Days(player),
            FirstParcel => !state.HasFriend && player.State<VipState>().Parcels.Count > 0,
            SitAWhile => state.Day == Realm.Today && state.Snacks == step - 1 && state.Seconds + SinceNoted(player) >= 60 * condition,
            _ => !state.Parcels.Contains(step) && condition <= ParcelGems(player),
        };
    }

    /// <summary>
    /// A parcel that has no row in the table adds nothing.
    /// </summary>
    private int ParcelGems(Player player) => player.State<VipState>().Parcels
        .Sum(parcel => Tables.Row("recharge", parcel) is { } row ? row.Int("diamond") + row.Int("extraDiamond") : 0);

    /// <summary>
    /// Notes the time stayed, after starting afresh if the day has changed. Since must move on with
    /// it, or the same seconds would be counted again.
    /// </summary>
    private ActivityState Sat(Player player)
    {
        var (state, seat) = (player.State<ActivityState>(), player.Memory<Seat>());
        if (state.Day != Realm.Today) (state.Day, state.Seconds, state.Snacks) = (Realm.Today, 0, 0);
        state.Seconds += SinceNoted(player);
        seat.Since = Realm.Moment;
        return state;
    }

    /// <summary>
    /// At most 120 seconds count at once, so a long gap between notes is not credited in full; a
    /// clock that runs backwards gives 0.
    /// </summary>
    private double SinceNoted(Player player) => Math.Clamp(Realm.Moment - player.Memory<Seat>().Since, 0, 2 * BetweenNotes);

    private void Tell(Request request)
    {
        const string reply = "SC_Type_ReqRet";
        var (player, activity) = (request.Player, request.Int(0));
        var state = player.State<ActivityState>();
        switch (activity)
        {
            case SevenDays:
                request.Reply(reply, activity, 0, 0, States(state.Days, HasReceived, CanReceive, CannotReceive));
                break;
            case FirstParcel:
                request.Reply(reply, activity, 0, state.HasFriend ? HasReceived : IsDue(player, activity, 1) ? CanReceive : CannotReceive);
                break;
            case WellRested:
                request.Reply(reply, activity, 0, 0);
                break;
            case SitAWhile:
                // Sat comes first so that the seconds used below are current. After the last gift
                // there is no further condition, and the default of 0 makes the remaining time 0.
                // With 10 minutes and 570.5 seconds stayed, 30 are left.
                var minutes = Conditions(activity).ElementAtOrDefault(Sat(player).Snacks);
                request.Reply(reply, activity, 0, state.Snacks, (int)Math.Max(0, Math.Ceiling(60 * minutes - state.Seconds)));
                break;
            case Parcels:
                request.Reply(reply, activity, 0, ParcelGems(player), States(state.Parcels, Taken, Due, NotYet));
                break;
            default:
                throw new Refusal("no such activity", reply, 0, NoSuchActivity);
        }

        // A taken step is shown as taken without asking IsDue; the others depend on it.
        TableText States(HashSet<int> steps, int taken, int due, int notYet) =>
            TableText.List(Enumerable.Range(1, Conditions(activity).Length)
                .Select(step => steps.Contains(step) ? taken : IsDue(player, activity, step) ? due : notYet));
    }

    private void Claim(Request request)
    {
        const string reply = "SC_Type_RewardRet";
        var (player, activity) = (request.Player, request.Int(0));
        player.Locks.Require(OpenFunction, reply, 0);
        // The rested fair is left out: it doubles coins and has no gift to claim.
        Refusal.Unless(activity is SevenDays or FirstParcel or SitAWhile or Parcels, "no such activity", reply, 0);
        var gifts = Gifts(activity);
        // Bounded by the number of gifts, since the step less one is the index below.
        var step = request.Int(1, 1, gifts.Length);
        Refusal.Unless(IsDue(player, activity, step), "no gift waits", reply, 0);
        var state = player.State<ActivityState>();
        // The step is marked before the gift is added, each fair in its own way; IsDue reads the
        // same marks and then refuses a second claim.
        if (activity == SevenDays) state.Days.Add(step);
        else if (activity == FirstParcel) state.HasFriend = true;
        else if (activity == SitAWhile) state.Snacks = step;
        else state.Parcels.Add(step);
        var isFull = player.Bag.Add(gifts[step - 1]);
        request.Reply(reply, 1, activity, step, RewardReply.Listed(gifts[step - 1]), isFull ? 1 : 0);
    }

    private sealed class Seat
    {
        /// <summary>
        /// The moment up to which the stay has been counted. It lives in the player's memory, not
        /// in the saved state.
        /// </summary>
        public double Since;
    }
}
