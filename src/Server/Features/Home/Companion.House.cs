namespace Lantern.Server;

// The house: a welcome, weather, each day's parcel, what breaks, and the props that are coloured in by reading their names.
public sealed partial class Companion
{
    private const int EmptyMailbox = 10023, NeedsMending = 10024, Mended = 10025, MendingKit = 400012;
    private const int DaysBetweenBreaks = 5, Sofa = 1041;
    private const int Sunny = 0, Rain = 1;
    private const string Mailbox = "MailBox";

    // What can break, by the client's numbers.
    private static readonly Dictionary<int, string> Furniture = new()
    {
        [1040] = "teapoy", [Sofa] = "couch1", [1042] = "sideTable1", [1043] = "lamp", [1044] = "photoFrame1", [1045] = "fridge1",
        [1046] = "bush",
    };

    // Sun is the likeliest.
    private static readonly int[] Weathers = [0, 0, 0, 0, 1, 1, 2, 3];

    // The props that are grey at first, with their words, by area. The client asks for an area by its key once all its props are coloured;
    // the area then counts as coloured too.
    private static readonly Dictionary<string, Dictionary<string, string>> GreyProps = new()
    {
        ["RoomFinish"] = new()
        {
            ["couch1"] = "sofa", ["couch2"] = "armchair", ["fridge1"] = "fridge", ["tv"] = "television", ["sideTable1"] = "drawer",
            ["teapoy"] = "table", ["lamp"] = "lamp", ["photoFrame1"] = "picture", ["cushion"] = "cushion", ["potty"] = "potty",
        },
        ["CourtyardFinish"] = new() { ["bush"] = "bush", ["frog"] = "frog", ["gate"] = "gate" },
        ["BookRoomFinish"] = new() { ["camera"] = "camera", ["album"] = "album", ["basketball"] = "basketball", ["juggle"] = "balls" },
    };

    /// <summary>The records that the client's reward popup reads.</summary>
    public static TableText Records(IEnumerable<Gain> gains) =>
        TableText.List(gains.Select(gain => new TableText { ["itemID"] = gain.ItemId, ["count"] = gain.Count }));

    /// <summary>Hands goods over, with a popup.</summary>
    public static void Present(Player player, List<Gain> gains, string message = "SC_GetItemReward_Ret")
    {
        player.Bag.Add(gains);
        player.Send(message, Records(gains));
    }

    /// <summary>One of the things that turn up about the house.</summary>
    public Gain DrawFind()
    {
        var finds = Goods("server_homeFinds");
        return finds[Realm.Chance.Next(finds.Count)];
    }

    private List<Gain> Goods(string constant) => Gain.Listed(Tables.Constant(constant), "parameter");

    // Partners on a map are announced with the same request, under their units' ids.
    private void Visit(Request request)
    {
        if (request.Long(0) != 0) return;
        var player = request.Player;
        var state = AtHome(player);
        var isFirst = state.CountedTo == 0;
        if (isFirst)
        {
            (state.CountedTo, state.BrokenDay) = (Realm.Now, Realm.Today + 1 - DaysBetweenBreaks);
            Present(player, Goods("server_homeWelcome"));
        }
        // Nothing breaks during his first lessons, as one of them is about the sofa.
        if (state is { Broken: 0, IsImmune: false } && state.BrokenDay + DaysBetweenBreaks <= Realm.Today) Break(state);
        if (isFirst) (state.Weather, state.WeatherUntil) = (Sunny, NextWeather());
        else TurnWeather(state);
        player.Memory<Stay>().Told = null;
        Tell(player);
        player.Send("SC_WeatherChange", state.Weather);
        if (state.Broken != 0) player.Send("SC_Hero_Props", state.Broken, 0, 1);
        Realm.Feature<Garden>().Tell(player);
    }

    // The sofa always breaks first.
    private void Break(CompanionState state)
    {
        state.Broken = state.SofaHasBroken ? Furniture.Keys.ElementAt(Realm.Chance.Next(Furniture.Count)) : Sofa;
        (state.SofaHasBroken, state.BrokenDay) = (true, Realm.Today);
        state.Cheer(0, -5);
    }

    // The weather changes about once a day, at any hour.
    private long NextWeather() => Realm.Now + Realm.Chance.Next(12, 37) * SecondsPerHour;

    private bool TurnWeather(CompanionState state)
    {
        if (state.CountedTo == 0 || state.WeatherUntil > Realm.Now) return false;
        (state.Weather, state.WeatherUntil) = (Weathers[Realm.Chance.Next(Weathers.Length)], NextWeather());
        return true;
    }

    /// <summary>Changes the weather if the companion has just learnt to call the current one, so that he can call it.</summary>
    public void MakeWayFor(Player player, int weather)
    {
        var state = Of(player);
        if (state.Weather != weather) return;
        (state.Weather, state.WeatherUntil) = (weather == Rain ? Sunny : Rain, NextWeather());
        player.Send("SC_WeatherChange", state.Weather);
    }

    private void Find(Request request)
    {
        var (player, prop) = (request.Player, request.Text(0));
        var state = AtHome(player);
        if (prop == Mailbox)
        {
            Refusal.Unless(state.ParcelDay != Realm.Today, "today's parcel is taken", Tip, EmptyMailbox);
            state.ParcelDay = Realm.Today;
            Present(player, [.. Goods("server_homeParcel"), DrawFind()]);
            Tell(player);
            return;
        }

        if (state.Broken != 0 && Furniture[state.Broken] == prop)
        {
            Refusal.Unless(player.Bag.TryTake(MendingKit, 1), "it wants a mending kit", Tip, NeedsMending);
            player.Send("SC_Hero_Props", state.Broken, 0, 0);
            player.Send(Tip, Mended);
            (state.Broken, state.BrokenDay) = (0, Realm.Today);
            Grow(player, CommandGrowth);
            return;
        }

        var isArea = GreyProps.TryGetValue(prop, out var area);
        var word = GreyProps.Values.Select(props => props.GetValueOrDefault(prop)).FirstOrDefault(known => known != null);
        var isDue = isArea ? area!.Keys.All(state.Coloured.Contains) : word != null;
        Refusal.Unless(isDue && !state.Coloured.Contains(prop), "it holds nothing");
        state.Coloured.Add(prop);
        if (isArea)
        {
            Present(player, Goods("server_homeColoured"), "SC_CompletecoloringItemReward_Ret");
            Tell(player);
            return;
        }

        Realm.Feature<WordBook>().Note(player, word!, isRight: true);
        Realm.Feature<StudyMap>().Report(player);
        player.Bag.Add(Goods("server_homeWord"));
        player.Did(Deed.WordReadAloud);
        Grow(player, CommandGrowth);
    }
}
