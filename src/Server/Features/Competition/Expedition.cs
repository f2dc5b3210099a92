namespace Lantern.Server;

/// <summary>One fight of the expedition, as one of its two sides remembers it.</summary>
public sealed record ExpeditionRecord(
    int Id, [property: Moment] long Time, bool IsChallenger, bool IsWon, string Name, int Level,
    int Portrait, int Power, int Rank, int Change);

/// <summary>A role's place on the ladder, its challenges and its defence.</summary>
public sealed class ExpeditionState
{
    /// <summary>0 until the role first looks at the ladder.</summary>
    public int Place { get; set; }

    public int BestPlace { get; set; }
    public int Day { get; set; }
    public int Challenges { get; set; }
    public int PaidDay { get; set; }
    public int Strategy { get; set; } = 1;

    /// <summary>The newest first.</summary>
    public List<ExpeditionRecord> Records { get; set; } = [];

    public int ChallengesOn(int day) => day == Day ? Challenges : 0;
}

/// <summary>
/// The expedition's ladder. Roles hold their places, and the robots fill all others, the strongest first. A player who beats somebody ahead
/// takes that place.
/// </summary>
public sealed partial class Expedition : Feature
{
    private const int OpenFunction = 98, Offered = 4, Reach = 12, KeptRecords = 30, RecordPage = 10;
    private const int Done = 0, Locked = 1, NoChallengesLeft = 2, OutOfReach = 3, Unknown = 4, PaidAlready = 5;

    public Expedition(Realm realm) : base(realm)
    {
        On("CS_Requset_ExpeditionData", request => PushData(Joined(request, "SC_Response_ExpeditionData")));
        On("CS_Request_RefreshChallengeList", request =>
            request.Reply("SC_Response_RefreshChallengeList", Done, Challengers(Joined(request, "SC_Response_RefreshChallengeList"))));
        On("CS_Requset_RuleDescribe", TellRules);
        On("CS_Requset_ExpeditionRankList", TellBoard);
        On("CS_Request_BaseInfo", TellCard);
        On("CS_Request_Record", TellRecords);
        On("CS_Request_GetReward", Pay);
        On("CS_Request_ChangeRoleAI", ChooseStrategy);
        On("CS_Request_Challenge", Challenge);
        On("CS_Request_GetHasTime", request => request.Reply("SC_Response_GetHasTime", Bouts.Of(request.Player)?.SecondsLeft ?? 0));
        On("CS_Request_Relive", request => Bouts.Of(request.Player)?.Relive(request.Player));
        On("CS_Request_dorpExpedition", GiveUp);
        On("CS_Request_ExitExpedition", GiveUp);
    }

    private Standings Standings => Realm.Feature<Standings>();

    public override void Describe(Player player, Unit own) => own["PLAYER_AI_ID"] = player.State<ExpeditionState>().Strategy;

    private ExpeditionState StateOf(int roleId) => Realm.Work.State<ExpeditionState>(roleId);

    /// <summary>Everybody on the ladder, from place 1 on.</summary>
    private List<Contender> Ladder(Player reader)
    {
        var ladder = Realm.Feature<Robots>().OnTheRoad(reader.Profile.Level).Reverse().Select(Contender.Of).ToList();
        foreach (var id in Standings.With<ExpeditionState>(reader).Where(id => PlaceOf(id) > 0).OrderBy(PlaceOf))
            ladder.Insert(Math.Min(PlaceOf(id) - 1, ladder.Count), Standings.Role(id));
        return ladder;

        int PlaceOf(int id) => Realm.Work.Glance<ExpeditionState>(id).Place;
    }

    // A newcomer begins behind everybody else.
    private Player Joined(Request request, string reply)
    {
        var (player, state) = (request.Player, request.Player.State<ExpeditionState>());
        player.Locks.Require(OpenFunction, reply, Locked);
        if (state.Place == 0) state.Place = state.BestPlace = Ladder(player).Count + 1;
        return player;
    }

    public override void OnNewDay(Player player)
    {
        if (player.State<ExpeditionState>().Place > 0) PushData(player, withRivals: false);
    }

    private void PushData(Player player, bool withRivals = true)
    {
        var state = player.State<ExpeditionState>();
        var data = withRivals ? Challengers(player) : new TableText();
        (data["rank"], data["challengeTimes"]) = (state.Place, state.ChallengesOn(Realm.Today));
        data["Battle"] = Realm.Feature<Might>().PowerOf(player);
        data["rewardTime"] = state.PaidDay == Realm.Today ? Realm.StartOf(Realm.Today + 1) : 0;
        player.Send("SC_Response_ExpeditionData", Done, TableText.List(new[] { data }));
    }

    // Some of those ahead who are within reach; near the top, the nearest ones behind make up the number.
    private TableText Challengers(Player player)
    {
        var (ladder, own) = (Ladder(player).Index().ToArray(), player.State<ExpeditionState>().Place - 1);
        var ahead = ladder[Math.Max(own - Reach, 0)..own];
        Realm.Chance.Shuffle(ahead);
        return TableText.List(ahead.Concat(ladder[(own + 1)..]).Take(Offered).Select(Row));
    }

    private static TableText Row((int Index, Contender Who) entry) => new()
    {
        ["name"] = entry.Who.Name, ["ownerID"] = entry.Who.Id, ["power"] = entry.Who.Power, ["level"] = entry.Who.Level,
        ["levelObg"] = entry.Who.Level, ["icon"] = entry.Who.Portrait, ["rank"] = entry.Index + 1,
    };

    private void TellRules(Request request)
    {
        var state = Joined(request, "SC_Response_RuleDescribe").State<ExpeditionState>();
        request.Reply("SC_Response_RuleDescribe", Done, state.Place, state.BestPlace);
    }

    private void TellBoard(Request request)
    {
        var ladder = Ladder(request.Player).Index().ToList();
        request.Reply("SC_Response_ExpeditionRankList", Done, TableText.List(ladder.Take(Boards.Length).Select(Row)),
            TableText.List(ladder.Where(entry => entry.Item.Id == request.Player.Id).Select(Row)));
    }

    private (int Place, Contender Who) Named(Request request, string reply)
    {
        var (ladder, id) = (Ladder(request.Player), request.Int(0));
        var index = ladder.FindIndex(one => one.Id == id);
        Refusal.Unless(index >= 0, "nobody of this id is on the ladder", reply, Unknown);
        return (index + 1, ladder[index]);
    }

    private void TellCard(Request request)
    {
        var (place, who) = Named(request, "SC_Response_BaseInfo");
        var ultimate = who.IsRobot ? 0 : Realm.Work.State<StandingState>(who.Id).Ultimate;
        if (ultimate == 0) ultimate = Tables.Row("unit_attributes", (1000 + who.Race) * 1000 + who.Level)!.Int("server_bigSkill");
        var card = new TableText
        {
            ["name"] = who.Name, ["power"] = who.Power, ["curRank"] = place, ["levelObg"] = who.Level, ["icon"] = who.Portrait,
            ["sId"] = who.Id, ["facName"] = Realm.Feature<Guilds>().Of(who.Id)?.Name ?? "", ["bigSkill"] = ultimate,
        };
        var army =
            who.Army.Select(unit => new TableText { ["modelID"] = unit.UnitId, ["star"] = unit.Stars, ["levelObg"] = unit.Level ?? 1 });
        request.Reply("SC_Response_BaseInfo", Done, TableText.List(new[] { card }), TableText.List(army));
    }

    private static void TellRecords(Request request)
    {
        var page = request.Player.State<ExpeditionState>().Records.Skip(request.Int(0, min: 0)).Take(RecordPage);
        request.Reply("SC_Response_Record", Done, TableText.List(page.Select(record => new TableText
        {
            ["win"] = record.IsWon ? 1 : 0, ["id"] = record.Id, ["owerID"] = request.Player.Id, ["fightTime"] = record.Time,
            ["name"] = record.Name, ["isChallenger"] = record.IsChallenger, ["levelObg"] = record.Level, ["icon"] = record.Portrait,
            ["rank"] = record.Rank, ["battle"] = record.Power, ["changeRank"] = record.Change,
        })));
    }

    // Once a day, for the place held at that moment.
    private void Pay(Request request)
    {
        const string reply = "SC_Response_GetReward";
        var player = Joined(request, reply);
        var state = player.State<ExpeditionState>();
        Refusal.Unless(state.PaidDay != Realm.Today, "today's pay is taken", reply, PaidAlready);
        state.PaidDay = Realm.Today;
        var bands = Tables.Rows("expedition_rewards");
        var band = bands.FirstOrDefault(row => row.Int("lowrank") >= state.Place) ?? bands[^1];
        Gain[] pay = [new(Currency.Diamonds, band.Int("demond")), new(Currency.Gold, band.Int("gold")),
            new(Currency.ArenaCoins, band.Int("rankgold"))];
        player.Bag.Add(pay);
        request.Reply(reply, Done, RewardReply.Listed(pay));
        PushData(player, withRivals: false);
    }

    private void ChooseStrategy(Request request)
    {
        const string reply = "SC_Request_ChangeRoleAI";
        Refusal.Unless(Tables.Row("defence_strategies", request.Int(0)) != null, "there is no such strategy", reply, 0);
        request.Player.State<ExpeditionState>().Strategy = request.Int(0);
        request.Reply(reply, 1);
    }
}
