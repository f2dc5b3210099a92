/*
 * Counts each role's arena fights and wins for the running day and week, and hands out the chests
 * that these counts unlock. OnDeed adds to both periods; Progress turns a period and a mission row
 * into a count and a state, which Listed shows and Fetch checks before paying. DayOf and WeekOf
 * replace a period whose number is out of date, so the counters must be reached through them, as
 * ArenaActivities does for its cup.
 */
namespace Lantern.Server;

/// <summary>What a role has done in the arena within one day or week, and the chests that it has taken for it.</summary>
public sealed class ArenaPeriod
{
    public int Number { get; set; }
    public int Fights { get; set; }
    public int Wins { get; set; }
    public HashSet<int> Taken { get; set; } = [];
}

/// <summary>The arena's running day and week.</summary>
public sealed class ArenaChestState
{
    public ArenaPeriod Day { get; set; } = new();
    public ArenaPeriod Week { get; set; } = new();
}

/// <summary>The chests for fights and wins of a day or a week: the rows of "arena_missions".</summary>
public sealed class ArenaChests : Feature
{
    private const int Daily = 1, CountsFights = 1;
    private const int Taken = 1, Unfinished = 2, Ready = 3;

    public ArenaChests(Realm realm) : base(realm)
    {
        On("Chest_CS_OpenUI", request => request.Reply("Chest_SC_OpenUI_Ret", Listed(request.Player)));
        On("Chest_CS_Fetch", Fetch);
    }

    public ArenaPeriod WeekOf(Player player)
    {
        var state = player.State<ArenaChestState>();
        var last = state.Week;
        // The new week is stored before EndWeek runs. EndWeek gets the old period as its argument
        // and mails the cup prize still due for it.
        state.Week = Current(last, Realm.ThisWeek);
        if (last != state.Week) Realm.Feature<ArenaActivities>().EndWeek(player, last);
        return state.Week;
    }

    public override void OnDeed(Player player, Deed deed, int amount)
    {
        if (deed is not (Deed.ArenaFight or Deed.ArenaWin)) return;
        foreach (var period in new[] { DayOf(player), WeekOf(player) })
        {
            if (deed == Deed.ArenaFight) period.Fights += amount;
            else period.Wins += amount;
        }
    }

    public override void OnNewDay(Player player) => player.Send("Chest_SC_Update", Listed(player));

    /// <summary>
    /// Returns the same object while the number matches. WeekOf relies on this: a different
    /// reference tells it that the week has turned.
    /// </summary>
    private static ArenaPeriod Current(ArenaPeriod kept, int number) => kept.Number == number ? kept : new ArenaPeriod { Number = number };

    private ArenaPeriod DayOf(Player player) =>
        player.State<ArenaChestState>().Day = Current(player.State<ArenaChestState>().Day, Realm.Today);

    private (ArenaPeriod Period, int Count, int State) Progress(Player player, TableRow mission)
    {
        var period = mission.Int("timeType") == Daily ? DayOf(player) : WeekOf(player);
        // The count stops at the mission's goal, so equality means done: 5 wins towards a goal of
        // 3 give 3, which is Ready unless the chest is in Taken.
        var count = Math.Min(mission.Int("type") == CountsFights ? period.Fights : period.Wins, mission.Int("count"));
        return (period, count, period.Taken.Contains(mission.Id) ? Taken : count == mission.Int("count") ? Ready : Unfinished);
    }

    private TableText Listed(Player player) => TableText.List(Tables.Rows("arena_missions").Select(mission =>
    {
        var (_, count, state) = Progress(player, mission);
        return new TableText { [1] = mission.Id, [2] = count, [3] = state };
    }));

    private void Fetch(Request request)
    {
        const string reply = "Chest_CS_Fetch_Ret";
        var (player, mission) = (request.Player, Tables.Row("arena_missions", request.Int(0)));
        // Ready excludes chests in Taken, so once the chest is marked below, a second request in
        // the same period ends here.
        Refusal.Unless(mission != null && Progress(player, mission).State == Ready, "the chest is not ready", reply, 0);
        Progress(player, mission).Period.Taken.Add(mission.Id);
        foreach (var drop in mission.Ints("dropID").Select(id => Tables.Row("drops", id)!))
            player.Bag.Add(drop.Int("item"), drop.Int("count"));
        player.Did(Deed.ChestOpened);
        player.Send("Chest_SC_Update", Listed(player));
        request.Reply(reply, 1);
    }
}
