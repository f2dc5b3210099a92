namespace Lantern.Server;

// The house: a welcome, each day's weather and parcel, and the props that are coloured in by reading their names.
public sealed partial class Companion
{
    private const int EmptyMailbox = 10023;
    private const string Mailbox = "MailBox";

    // Drawn from once a day: sun is the likeliest.
    private static readonly int[] Weathers = [0, 0, 0, 0, 1, 1, 2, 3];

    // Room and garden are paid for separately.
    private static readonly string[][] GreyProps =
    [
        ["couch1", "couch2", "fridge1", "tv", "sideTable1", "teapoy", "lamp", "photoFrame1", "cushion", "potty"],
        ["bush", "frog", "gate"],
    ];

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
            state.CountedTo = Realm.Now;
            Present(player, Goods("server_homeWelcome"));
        }
        if (state.Day != Realm.Today)
        {
            (state.Day, state.PlayGrowth, state.IsAsleep) = (Realm.Today, 0, false);
            state.Weather = isFirst ? 0 : Weathers[Realm.Chance.Next(Weathers.Length)];
        }
        player.Memory<Stay>().Told = null;
        Tell(player);
        player.Send("SC_WeatherChange", state.Weather);
        Realm.Feature<Garden>().Tell(player);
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

        var area = Array.Find(GreyProps, props => props.Contains(prop));
        Refusal.Unless(area != null && !state.Coloured.Contains(prop), "it holds nothing");
        state.Coloured.Add(prop);
        player.Bag.Add(Goods("server_homeWord"));
        player.Did(Deed.WordReadAloud);
        if (area.All(state.Coloured.Contains)) Present(player, Goods("server_homeColoured"), "SC_CompletecoloringItemReward_Ret");
        Grow(player, CommandGrowth);
    }
}
