/*
 * Lets a guild member research one talent at a time and turns the levels reached into strength and
 * raised amounts. Start takes the guild coins and sets Studied and EndsAt; Review, run on each
 * heartbeat and before each answer, adds the level once that moment has come. Hurry buys off the
 * remaining time with diamonds by moving EndsAt to now, and leaves the rest to Review. Levels
 * holds just the talents raised at least once, and Strengthen and Raised read their rows through
 * Learnt.
 */
namespace Lantern.Server;

/// <summary>A role's talents.</summary>
public sealed class TalentState
{
    /// <summary>The levels reached, by talent; a row's id is 100 × talent + level.</summary>
    public Dictionary<int, int> Levels { get; set; } = [];

    /// <summary>The talent being researched; 0 for none.</summary>
    public int Studied { get; set; }

    [Moment] public long EndsAt { get; set; }
}

/// <summary>Talents, researched one level at a time for guild coins.</summary>
public sealed class Talents : Feature
{
    private const int OpenFunction = 50, PerTalent = 100;

    public Talents(Realm realm) : base(realm)
    {
        On("Talent_CS_OpenUI", request => Tell(request, "Talent_SC_OpenUI_Ret"));
        On("Talent_CS_StartUpdate", Start);
        On("Talent_CS_ImmediatelyUpdate", Hurry);
        On("Talent_CS_EndUpdate", request => Tell(request, "Talent_SC_EndUpdate_Ret"));
    }

    /// <summary>
    /// Learnt gives one row per talent, that of its present level, so a row must carry the whole
    /// effect up to that level and not just the last step.
    /// </summary>
    public override void Strengthen(Player player, Strength strength)
    {
        foreach (var row in Learnt(player))
        {
            strength.AddShareColumn(row.Text("effect"));
            strength.RatePower += row.Number("server_power");
        }
    }

    // A study ends by itself, without any request.
    public override void OnHeartbeat(Player player) => Review(player);

    public override void Review(Player player)
    {
        var state = player.State<TalentState>();
        if (state.Studied == 0) return;
        // In saves from before talents were learnt within minutes, a study may still have hours to go.
        var studied = Tables.Row("talents", state.Studied * PerTalent + state.Levels.GetValueOrDefault(state.Studied))!;
        // The limit can shorten a study but not prolong it: with a costTime of 300 begun at 1000,
        // the end is still 1300 at 1100, as 1400 is later.
        state.EndsAt = Math.Min(state.EndsAt, Realm.Now + studied.Int("costTime"));
        if (Realm.Now < state.EndsAt) return;
        state.Levels[state.Studied] = state.Levels.GetValueOrDefault(state.Studied) + 1;
        state.Studied = 0;
        player.Did(Deed.TalentLearnt);
    }

    /// <summary>An amount, raised by the percentage that the talents with this kind of help give.</summary>
    public int Raised(Player player, string help, int amount)
    {
        var percent = Learnt(player).Where(row => row.Text("server_help") == help).Sum(row => row.Int("server_percent"));
        // Rounds up, in decimal so that no binary fraction tips a whole result over: 50 raised by
        // 5 percent is 52.5 and gives 53.
        return (int)Math.Ceiling(amount * (100m + percent) / 100);
    }

    private IEnumerable<TableRow> Learnt(Player player) =>
        player.State<TalentState>().Levels.Select(talent => Tables.Row("talents", talent.Key * PerTalent + talent.Value)!);

    /// <summary>
    /// A dependency packs talent and level into one id: 305 asks for talent 3 at level 5 or higher.
    /// An empty list asks for nothing.
    /// </summary>
    private static bool IsOpen(Player player, TableRow row) => player.Profile.Level >= row.Int("needHeroLevel")
        && row.Ints("dependTalentList", '|')
            .All(id => player.State<TalentState>().Levels.GetValueOrDefault(id / PerTalent) >= id % PerTalent);

    private void Tell(Request request, string reply)
    {
        var (player, state) = (request.Player, request.Player.State<TalentState>());
        // A study that is over must be settled first, or the answer would show it as still
        // running.
        Review(player);
        request.Reply(reply, TableText.List(Tables.Rows("talents").Where(row => row.Int("level") == 0).SelectMany(first =>
        {
            var id = first.Id + state.Levels.GetValueOrDefault(first.Id / PerTalent);
            return first.Id / PerTalent == state.Studied ? [1, id + 1, 1, state.EndsAt - Realm.Now]
                : new long[] { IsOpen(player, first) ? 1 : 0, id, 0, 0 };
        })));
    }

    private void Start(Request request)
    {
        var (player, state, row) = (request.Player, request.Player.State<TalentState>(), Tables.Row("talents", request.Int(0)));
        player.Locks.Require(OpenFunction);
        Refusal.Unless(Realm.Feature<Guilds>().Of(player.Id) != null, "talents are learnt in a guild");
        // The client names the row of the level it holds, not of the next one, so a request
        // repeated after the rise no longer matches.
        var isPresent = row != null && row.Int("level") == state.Levels.GetValueOrDefault(row.Id / PerTalent);
        Refusal.Unless(isPresent && row!.Has("nextLevId")
            && IsOpen(player, row) && IsOpen(player, Tables.Row("talents", row.Int("nextLevId"))!)
            && state.Studied == 0, "the talent cannot rise now");
        Refusal.Unless(player.Bag.TryTake(Currency.GuildCoins, row!.Int("costContribution")), "too few guild coins");
        (state.Studied, state.EndsAt) = (row.Id / PerTalent, Realm.Now + row.Int("costTime"));
        Tell(request, "Talent_SC_StartUpdate_Ret");
    }

    private void Hurry(Request request)
    {
        var state = request.Player.State<TalentState>();
        if (state.Studied != 0 && state.EndsAt > Realm.Now)
        {
            // Each begun stretch of 60 is charged in full: 125 left gives 125 / 60 + 1 = 3 times
            // the scale, and exactly 60 gives 2.
            var price = Tables.Constant("instantGiftScale").Int("parameter") * (int)((state.EndsAt - Realm.Now) / 60 + 1);
            Refusal.Unless(request.Player.Bag.TryTake(Currency.Diamonds, price), "too few diamonds");
            state.EndsAt = Realm.Now;
        }
        Tell(request, "Talent_SC_ImmediatelyUpdate_Ret");
    }
}
