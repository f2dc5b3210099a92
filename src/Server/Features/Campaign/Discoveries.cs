namespace Lantern.Server;

/// <summary>One event of a discovery: when it happens, the lines that tell of it, and what it brings.</summary>
public sealed record DiaryStep([property: Moment] long Time, List<int> Lines, List<Gain> Gains);

/// <summary>A discovery under way. All of it is drawn when the party sets out.</summary>
public sealed record Journey(int Map, [property: Moment] long Start, int Length, List<DiaryStep> Steps);

/// <summary>The saved discovery of a role.</summary>
public sealed class DiscoveryState
{
    /// <summary>The unit in each place, by its id in the army; 0 for none.</summary>
    public int[] Units { get; set; } = [0, 0, 0];

    /// <summary>The kind in each place: only in older saves.</summary>
    public int[]? Party { get; set; }

    public Journey? Journey { get; set; }
    public int Luck { get; set; }

    /// <summary>The visits left to each land that opens with a pass.</summary>
    public Dictionary<int, int> Visits { get; set; } = [];

    /// <summary>The row of each bought artifact by its place, and the place of the one that is taken along: only in older saves.</summary>
    public Dictionary<int, int>? Artifacts { get; set; }

    /// <inheritdoc cref="Artifacts"/>
    public int Equipped { get; set; }
}

/// <summary>Sends a small party through a cleared land for some hours.</summary>
public sealed partial class Discoveries : Feature
{
    private const int FeatureId = 127, Hour = 3600, Weathers = 4, Unlimited = -1;
    private const int Busy = 0, NotReady = 1;

    public Discoveries(Realm realm) : base(realm)
    {
        OnOpen("CS_OwnerDiscoveryMap", (request, _) => Report(request.Player));
        OnOpen("CS_UpdateDiscoveryPos", SetParty);
        OnOpen("CS_StartDiscovery", Start);
        OnOpen("CS_CancelDiscovery", Cancel);
        OnOpen("CS_GetDiscoveryReward", Collect);
        OnOpen("CS_OwnerDiscoveryEquip", ChangeArtifact);
        OnOpen("CS_OwnerDiscoveryItem", UseOrSell);
    }

    /// <summary>Whether a unit of the army is on the way, and so can neither be merged nor sent home.</summary>
    internal static bool IsAway(Player player, Goods unit) =>
        player.State<DiscoveryState>() is { Journey: not null } away && away.Units.Any(id => Barracks.Find(player, id) == unit);

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Bags)
        {
            TakeOldParty(player, player.State<DiscoveryState>());
            TakeOldArtifacts(player, player.State<DiscoveryState>());
        }
        if (step == LoginStep.Badges && player.State<DiscoveryState>().Journey != null) Report(player);
    }

    public override void OnNewDay(Player player) => Report(player);

    private void OnOpen(string name, Action<Request, DiscoveryState> handler) => On(name, request =>
    {
        request.Player.Locks.Require(FeatureId);
        handler(request, request.Player.State<DiscoveryState>());
    });

    private void Report(Player player)
    {
        var state = player.State<DiscoveryState>();
        var maps = TableText.List(Tables.Rows("discovery_maps").Select(map => MapText(player, map, state)));
        player.Send("SC_OwnerDiscoveryMapRet", maps, state.Luck);
        if (state.Journey is { } journey) player.Send("SC_DiscoveryDoneRewardRet", DiaryText(journey));
    }

    private TableText MapText(Player player, TableRow map, DiscoveryState state)
    {
        var journey = state.Journey?.Map == map.Id ? state.Journey : null;
        return new TableText
        {
            ["id"] = map.Id,
            ["isLock"] = !IsLimited(map) && !IsCleared(player, map),
            ["count"] = IsLimited(map) ? state.Visits.GetValueOrDefault(map.Id) : Unlimited,
            ["isDisCovering"] = journey == null ? 0 : IsOver(journey) ? 2 : 1,
            ["weather"] = (Realm.Today + map.Id) % Weathers,
            ["currentTime"] = Realm.Now,
            ["startTime"] = journey?.Start ?? 0,
            ["timeLen"] = journey?.Length ?? 0,
        };
    }

    // The arguments: 1, then pairs of a unit and its place; the first pair is the hero's, or 0 and 0.
    private void SetParty(Request request, DiscoveryState state)
    {
        var party = new int[state.Units.Length];
        Refusal.Unless(state.Journey == null && request.Count <= 1 + 2 * party.Length, "the party cannot be that");
        for (var at = 1; at < request.Count; at += 2)
        {
            var unit = request.Int(at);
            if (at == 1 && unit == 0) continue;
            var place = request.Int(at + 1, 1, party.Length) - 1;
            Refusal.Unless(Barracks.Find(request.Player, unit) is { } goods && IsSoldier(goods) == (at > 1), "no such unit can go");
            Refusal.Unless(party[place] == 0 && !party.Contains(unit), "a place or a unit is named twice");
            party[place] = unit;
        }
        state.Units = party;
        request.Reply("SC_UpdateDiscoveryPosRet", 1);
    }

    private void Start(Request request, DiscoveryState state)
    {
        const string Reply = "SC_StartDiscoveryRet";
        var (player, map, hours) = (request.Player, Tables.Row("discovery_maps", request.Int(0)), request.Int(1));
        var members = state.Units.Select(unit => Barracks.Find(player, unit)).OfType<Goods>().ToList();
        Refusal.Unless(state.Journey == null, "the party is away", Reply, 0, Busy);
        Refusal.Unless(map != null && IsOpen(player, map) && hours is 2 or 4 or 6 or 8, "no such discovery", Reply, 0, NotReady);
        Refusal.Unless(!members.All(IsSoldier), "nobody leads the party", Reply, 0, NotReady);
        if (IsLimited(map)) state.Visits[map.Id]--;
        state.Journey = Draw(player, map, Realm.Now, hours * Hour, members.Count);
        request.Reply(Reply, 1, 0);
    }

    private void Cancel(Request request, DiscoveryState state)
    {
        Refusal.Unless(state.Journey is { } journey && !IsOver(journey), "nobody is on the way", "SC_CancelDiscoveryRet", 0);
        if (IsLimited(Tables.Row("discovery_maps", state.Journey.Map)!)) state.Visits[state.Journey.Map]++;
        state.Journey = null;
        request.Reply("SC_CancelDiscoveryRet", 1);
    }

    private void Collect(Request request, DiscoveryState state)
    {
        const string Reply = "SC_GetDiscoveryRewardRet";
        Refusal.Unless(state.Journey != null && IsOver(state.Journey), "nobody is back", Reply, RewardReply.Refused);
        var gains = Gain.Merged(state.Journey.Steps.SelectMany(step => step.Gains).Select(AsOwned));
        (state.Journey, state.Luck) = (null, 0);
        request.Player.Bag.Add(gains);
        request.Player.Did(Deed.Discovery);
        request.Reply(Reply, new TableText { ["rewards"] = RewardReply.Listed(gains), ["retCode"] = 0 });
    }

    private bool IsOver(Journey journey) => Realm.Now >= journey.Start + journey.Length;

    private static bool IsLimited(TableRow map) => map.Int("server_visits") > 0;

    private static bool IsOpen(Player player, TableRow map) =>
        IsLimited(map) ? player.State<DiscoveryState>().Visits.GetValueOrDefault(map.Id) > 0 : IsCleared(player, map);

    private static bool IsCleared(Player player, TableRow map) => player.State<CampaignState>().IsWon(map.Int("levelId"));

    private bool IsSoldier(Goods unit) => Realm.Feature<LineUp>().IsSoldier(unit);

    private static void TakeOldParty(Player player, DiscoveryState state)
    {
        if (state.Party is not { } kinds) return;
        state.Units = [.. kinds.Select(kind =>
            player.Bag.Goods.FirstOrDefault(goods => kind > 0 && goods.ItemId == kind) is { } unit
                ? Barracks.RecordOf(player, unit).Id : 0)];
        state.Party = null;
    }
}
