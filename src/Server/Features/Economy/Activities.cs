namespace Lantern.Server;

/// <summary>The days of the seven whose gift a role has taken.</summary>
public sealed class ActivityState
{
    public HashSet<int> Days { get; set; } = [];
}

/// <summary>The one activity that runs here: a gift for each of the first seven days on which the player comes.</summary>
public sealed class Activities : Feature
{
    private const int OpenFunction = 30, SevenDays = 1, NoSuchActivity = 1;
    private const int CanReceive = 0, CannotReceive = 1, HasReceived = 2;

    // A start that is no number leaves the activity without dates.
    private const string Always = "always";

    public Activities(Realm realm) : base(realm)
    {
        On("CS_List_Req", request => request.Reply("SC_List_ReqRet", TableText.List(new object[] { SevenDays, Always, 0 })));
        On("CS_Type_Req", Tell);
        On("CS_Type_Reward", Claim);
    }

    private TableRow Row => Tables.Row("activities", SevenDays)!;

    private int[][] Gifts => [.. Row.Text("reward").Trim('{', '}').Split("},{").Select(day => Array.ConvertAll(day.Split(','), int.Parse))];

    private int StateOf(Player player, int day) => player.State<ActivityState>().Days.Contains(day) ? HasReceived
        : day <= Realm.Feature<Tally>().Days(player) ? CanReceive : CannotReceive;

    private void Tell(Request request)
    {
        Refusal.Unless(request.Int(0) == SevenDays, "no such activity", "SC_Type_ReqRet", 0, NoSuchActivity);
        var states = Enumerable.Range(1, Gifts.Length).Select(day => StateOf(request.Player, day));
        request.Reply("SC_Type_ReqRet", SevenDays, 0, 0, TableText.List(states));
    }

    private void Claim(Request request)
    {
        const string reply = "SC_Type_RewardRet";
        var (player, day) = (request.Player, request.Int(1, 1, Gifts.Length));
        player.Locks.Require(OpenFunction, reply, 0);
        Refusal.Unless(request.Int(0) == SevenDays && StateOf(player, day) == CanReceive, "no gift waits", reply, 0);
        List<Gain> gains = [.. Gifts[day - 1].Chunk(2).Select(pair => new Gain(pair[0], pair[1]))];
        player.State<ActivityState>().Days.Add(day);
        player.Bag.Add(gains);
        request.Reply(reply, 1, SevenDays, day, RewardReply.Listed(gains), 0);
    }
}
