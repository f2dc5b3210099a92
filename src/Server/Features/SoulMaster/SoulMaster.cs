namespace Lantern.Server;

/// <summary>The saved rank and attribute points of a role.</summary>
public sealed class SoulMasterState
{
    public int Rank { get; set; } = 1;

    /// <summary>The points given to each basic attribute, in the client's order.</summary>
    public List<int> Allotted { get; set; } = [0, 0, 0, 0, 0];

    /// <summary>The level from which the player has risen without being told yet; 0 for none.</summary>
    public int RisenFrom { get; set; }
}

/// <summary>The player's rank and five basic attributes, and the notice of a new level.</summary>
public sealed class SoulMaster : Feature
{
    private const int LevelNotEnough = 1, ItemNotEnough = 2, MaxRank = 3;

    private static readonly int[] Attributes = [30, 33, 32, 31, 34];

    public SoulMaster(Realm realm) : base(realm)
    {
        On("CS_SOUL_MASTER_INFO", request => SendInfo(request.Player));
        On("CS_UP_CLASS", RankUp);
        On("CS_SAVE_ASSIGN", Allot);
    }

    public TableRow RankOf(Player player) => Tables.Row("player_ranks", player.State<SoulMasterState>().Rank)!;

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Slots) SendInfo(player);
    }

    public override void Describe(Player player, Unit own)
    {
        foreach (var (kind, points) in FinalPoints(player)) own[kind.Text("propDefine")] = points;
    }

    public override void Strengthen(Player player, Strength strength)
    {
        foreach (var (kind, points) in FinalPoints(player))
        {
            strength.AddColumn(kind.Text("attributes"), points);
            strength.AddShareColumn(kind.Text("attrPercentage"), points);
        }
    }

    // A fight has its own page for a new level, so the notice waits for the city.
    public override void OnHeartbeat(Player player)
    {
        var state = player.State<SoulMasterState>();
        if (state.RisenFrom == 0 || !player.Map.IsCity) return;
        SendInfo(player);
        player.Send("SC_UP_LEVEL", new TableText { ["oldLevel"] = state.RisenFrom, ["newLevel"] = player.Profile.Level });
        state.RisenFrom = 0;
    }

    /// <summary>The player is about to gain a level.</summary>
    public void NoteRise(Player player)
    {
        if (player.State<SoulMasterState>() is { RisenFrom: 0 } state) state.RisenFrom = player.Profile.Level;
    }

    /// <summary>The pages of a won fight and of a sweep tell of the new level themselves, so no notice follows in the city.</summary>
    public void TellWithoutNotice(Player player)
    {
        var state = player.State<SoulMasterState>();
        if (state.RisenFrom == 0) return;
        state.RisenFrom = 0;
        SendInfo(player);
    }

    public void SendInfo(Player player)
    {
        var state = player.State<SoulMasterState>();
        var allotted = new TableText();
        foreach (var (index, points) in state.Allotted.Index()) allotted[index + 1] = points;
        player.Send("SC_SOUL_MASTER_INFO", new TableText
        {
            ["allotAttributePointConfig"] = allotted,
            ["retCode"] = 0,
            ["attributePoints"] = Math.Max(Earned(player) - state.Allotted.Sum(), 0),
            ["rank"] = state.Rank,
        });
    }

    private static TableText Code(int retCode) => new() { ["retCode"] = retCode };

    private int Earned(Player player) =>
        Tables.Row("player_slots", player.Profile.Level)!.Int("attributePoints") + RankOf(player).Int("attributePoints");

    // What level, rank and the player's choice give to each attribute.
    private IEnumerable<(TableRow Kind, int Points)> FinalPoints(Player player)
    {
        var byLevel = Tables.Row("unit_attributes", World.ModelOf(player) * 1000 + player.Profile.Level)!;
        var byRank = RankOf(player).Groups("attribute", '|', ',').ToDictionary(pair => pair[0], pair => pair[1]);
        return Attributes.Zip(player.State<SoulMasterState>().Allotted, (id, allotted) => (Tables.Row("player_points", id)!,
            byLevel.Int(Tables.Row("attribute_kinds", id)!.Text("fieldName")) + byRank[id] + allotted));
    }

    private void RankUp(Request request)
    {
        var (player, state) = (request.Player, request.Player.State<SoulMasterState>());
        var next = Tables.Row("player_ranks", state.Rank + 1);
        Refusal.Unless(next != null, "the highest rank", "SC_UP_CLASS", Code(MaxRank));
        Refusal.Unless(player.Profile.Level >= next.Int("needLevel"), "level too low", "SC_UP_CLASS", Code(LevelNotEnough));
        Refusal.Unless(player.Bag.TryPay(Gain.Listed(next, "consume")), "too few goods", "SC_UP_CLASS", Code(ItemNotEnough));
        state.Rank++;
        request.Reply("SC_UP_CLASS", new TableText { ["retCode"] = 0, ["rank"] = state.Rank });
        SendInfo(player);
    }

    // The text is "1,points|2,points|…".
    private void Allot(Request request)
    {
        var (player, earned) = (request.Player, Earned(request.Player));
        var allotted = request.Text(0).Split('|').Select((record, index) =>
            record.Split(',') is [var number, var text] && number == $"{index + 1}" && int.TryParse(text, out var points) ? points : -1)
            .ToList();
        var possible = allotted.Count == Attributes.Length && allotted.TrueForAll(points => points >= 0 && points <= earned);
        Refusal.Unless(possible && allotted.Sum() <= earned, "not so many points", "SC_SAVE_ASSIGN", Code(1));
        player.State<SoulMasterState>().Allotted = allotted;
        SendInfo(player);
        request.Reply("SC_SAVE_ASSIGN", Code(0));
    }
}
