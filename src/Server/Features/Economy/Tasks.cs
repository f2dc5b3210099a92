namespace Lantern.Server;

/// <summary>The tasks whose rewards a role has taken.</summary>
public sealed class TaskState
{
    public HashSet<int> Main { get; set; } = [];

    /// <summary>The steps of the main line that were ever offered.</summary>
    public HashSet<int> Offered { get; set; } = [];

    /// <summary>Those of <see cref="Day"/>.</summary>
    public HashSet<int> Daily { get; set; } = [];

    public int Day { get; set; }
}

/// <summary>The main line and the daily tasks. Progress is read from the <see cref="Tally"/>, so nothing done early is lost.</summary>
public sealed class Tasks : Feature
{
    private const int OpenFunction = 46, MainLine = 1, Daily = 2, Active = 1, Done = 2;
    private const string ClaimReply = "TASK_SC_FINISH_TASK_RET";

    // Several steps of the main line are offered at once, so that none holds up the others.
    private const int MainAtOnce = 4;
    private const int DailiesForVipPoints = 7, VipPoints = 10;

    public Tasks(Realm realm) : base(realm) => On("TASK_CS_FINISH_TASK", Claim);

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Badges) return;
        var offered = Offered(player);
        player.Memory<Told>().Tasks = offered.ToDictionary(task => task.Row.Id);
        foreach (var (type, message) in new[] { (MainLine, "TASK_SC_LOAD_MAIN_TASK"), (Daily, "TASK_SC_LOAD_DAILY_TASK") })
        {
            player.Send(message, TableText.List(offered.Where(task => task.Type == type)
                .Select(task => new TableText { ["targetState"] = task.Target, ["taskID"] = task.Row.Id, ["status"] = task.Status })));
        }
    }

    public override void Review(Player player)
    {
        if (player.Memory<Told>().Tasks is not { } told) return;
        foreach (var task in Offered(player))
        {
            var (id, known) = (task.Row.Id, told.GetValueOrDefault(task.Row.Id));
            if (known == null) player.Send("TASK_SC_ADD_TASK", id, task.Type, task.Status, task.Target);
            else if (known != task) player.Send("TASK_SC_TARGET_STATE_CHANGE", id, new TableText { ["targetState"] = task.Target });
            if (known != null && known.Status != task.Status) player.Send("TASK_SC_STATUS_CHANGE", id, task.Status);
            told[id] = task;
        }
    }

    private List<Offer> Offered(Player player)
    {
        if (!player.Locks.IsOpen(OpenFunction)) return [];
        var (state, tally) = (StateOf(player), Realm.Feature<Tally>());
        IEnumerable<TableRow> Open(int type, HashSet<int> claimed) => Tables.Rows("tasks")
            .Where(row => row.Int("q_mainType") == type && !claimed.Contains(row.Id) && player.Locks.IsOpen(row.Int("server_feature")))
            .OrderByDescending(row => row.Int("server_first"));
        static Offer At(TableRow row, int count) => new(row, Math.Min(count, row.Int("q_time")));

        // A feature that opens later can bring tasks that stand before the offered ones. The offered ones stay all the same.
        var main = Open(MainLine, state.Main).Where((row, place) => place < MainAtOnce || state.Offered.Contains(row.Id)).ToList();
        state.Offered.UnionWith(main.Select(row => row.Id));
        return
        [
            .. main.Select(row => At(row, tally.Ever(player, row.Text("q_done_event")))),
            .. Open(Daily, state.Daily).Select(row => At(row, tally.Today(player, row.Text("q_done_event"))))
                .Where(task => task.Status == Done || CanBeDone(player, task.Row)),
        ];
    }

    // Nobody can strengthen anything once all places of the equipment have reached their last level.
    private bool CanBeDone(Player player, TableRow task) =>
        task.Text("q_done_event") != nameof(Deed.Strengthened) || Realm.Feature<Equipment>().HasLevelsLeft(player);

    // The arguments: task, its type, all at once.
    private void Claim(Request request)
    {
        var (player, id, all) = (request.Player, request.Int(0), request.Flag(2));
        var (state, claimed) = (StateOf(player), new List<int>());

        // A finished task of the main line makes room for the next, which may be finished as well.
        while (Offered(player).FindAll(task => task.Status == Done && (all || task.Row.Id == id)) is [_, ..] finished)
        {
            foreach (var task in finished)
            {
                (task.Type == MainLine ? state.Main : state.Daily).Add(task.Row.Id);
                if (task.Type == Daily && state.Daily.Count == DailiesForVipPoints) player.Bag.Add(Currency.VipPoints, VipPoints);
                player.Bag.Add(Currency.Experience, task.Row.Int("q_rewards_exp"));
                player.Bag.Add(Currency.Gold, task.Row.Int("q_rewards_bdgold"));
                player.Bag.Add(Gain.Listed(task.Row, "q_rewards_goods", ';', '_'));
                player.Memory<Told>().Tasks?.Remove(task.Row.Id);
                claimed.Add(task.Row.Id);
            }
        }
        Refusal.Unless(claimed.Count > 0, "no finished task", ClaimReply, "{}");
        request.Reply(ClaimReply, TableText.List(claimed));
    }

    private TaskState StateOf(Player player)
    {
        var state = player.State<TaskState>();
        if (state.Day != Realm.Today) (state.Day, state.Daily) = (Realm.Today, []);
        return state;
    }

    private sealed record Offer(TableRow Row, int Progress)
    {
        public int Type => Row.Int("q_mainType");
        public int Status => Progress >= Row.Int("q_time") ? Done : Active;
        public TableText Target => new() { ["target1"] = Progress };
    }

    /// <summary>The tasks as the client knows them; none before the login has sent them.</summary>
    private sealed class Told
    {
        public Dictionary<int, Offer>? Tasks { get; set; }
    }
}
