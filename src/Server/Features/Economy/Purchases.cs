/*
 * Sells three wares for diamonds, each with a daily allowance from the VIP row. Every request goes
 * through Deal, which works out the offer, takes the price, counts the purchase and delivers; Tell
 * then sends the next offer. The counts in PurchaseState steer both price and allowance, and
 * CountsOf clears them when the day has changed.
 */
namespace Lantern.Server;

/// <summary>How often a role has bought each thing on <see cref="Day"/>.</summary>
public sealed class PurchaseState
{
    public int Day { get; set; }
    /// <summary>
    /// Keyed by the ware's Allowance, the name of its VIP column.
    /// </summary>
    public Dictionary<string, int> Counts { get; set; } = [];
}

/// <summary>Gold, stamina and a level's fights for diamonds. The price rises with each purchase of a day.</summary>
public sealed class Purchases : Feature
{
    private static readonly Ware Gold = new("SC_BuyGold_Ret", "coinBuy", "coinPrices", "coinAmounts");
    private static readonly Ware Stamina = new("SC_BuyPhyPower_Ret", "power", "peachPrices", "peachesBought");
    /// <summary>
    /// Has no amounts: the offer shows 0, and the delivery resets a level's fights instead.
    /// </summary>
    private static readonly Ware Fights = new("SC_BuyFightCount_Ret", "resetHardLevel", "fightPrices", null);

    public Purchases(Realm realm) : base(realm)
    {
        On("CS_BuyGold", request => Deal(request, Gold, amount => request.Player.Bag.Add(Currency.Gold, amount)));
        On("CS_BuyPhyPower", request => Deal(request, Stamina, amount => request.Player.Bag.Add(Currency.Stamina, amount)));
        On("CS_BuyFightCount", BuyFights);
    }

    public override void OnNewDay(Player player)
    {
        foreach (var ware in new[] { Gold, Stamina, Fights }) Tell(player, ware, hasBought: false);
    }

    private void BuyFights(Request request)
    {
        var (player, level) = (request.Player, Tables.Row("levels", request.Int(1)) ?? throw new Refusal("no such level"));
        var record = player.State<CampaignState>().Levels.GetValueOrDefault(level.Id);
        // A limit of 0 means there is nothing to reset. Without a record the comparison with null
        // is false, so the delivery below runs only when a record exists.
        var isUsedUp = level.Int("passLimit") is > 0 and var limit && record?.FightsOn(Realm.Today) >= limit;
        Deal(request, Fights, _ =>
        {
            record!.Fights = 0;
            Realm.Feature<Chapters>().Push(player, level.Int("chapterId"));
        }, isUsedUp);
    }

    // Argument 0 says whether to buy or only to ask. The answer begins with 1 if something was bought; then comes the next offer.
    private void Deal(Request request, Ware ware, Action<int> deliver, bool isWanted = true)
    {
        var player = request.Player;
        var (left, price, amount) = OfferOf(player, ware);
        // TryTake stands last because it takes the diamonds; a mere question, or an allowance that
        // is used up, must cost nothing.
        var buys = request.Flag(0) && isWanted && left > 0 && player.Bag.TryTake(Currency.Diamonds, price);
        if (buys)
        {
            CountsOf(player)[ware.Allowance] = CountsOf(player).GetValueOrDefault(ware.Allowance) + 1;
            deliver(amount);
        }
        Tell(player, ware, buys);
    }

    private void Tell(Player player, Ware ware, bool hasBought)
    {
        var (left, price, amount) = OfferOf(player, ware);
        player.Send(ware.Reply, hasBought ? 1 : 0, left, price, amount);
    }

    /// <summary>
    /// The offer for the next purchase, after those already made today.
    /// </summary>
    private (int Left, int Price, int Amount) OfferOf(Player player, Ware ware)
    {
        var bought = CountsOf(player).GetValueOrDefault(ware.Allowance);
        var amount = ware.Amounts == null ? 0 : Realm.Feature<Talents>().Raised(player, ware.Amounts, Step(ware.Amounts));
        // Never below 0, even if more was bought than the present VIP row allows.
        return (Math.Max(Realm.Feature<Vip>().RowOf(player).Int(ware.Allowance) - bought, 0), Step(ware.Prices), amount);

        // Picks the entry after as many as were bought, and stays at the last one. With "10|20|40"
        // the first purchase costs 10, the second 20, and the third and all later ones 40.
        int Step(string constant) => Tables.Constant(constant).Ints("parameter", '|').Take(bought + 1).Last();
    }

    /// <summary>
    /// Read the counts only through here, or those of an earlier day would still raise the price.
    /// </summary>
    private Dictionary<string, int> CountsOf(Player player)
    {
        var state = player.State<PurchaseState>();
        if (state.Day != Realm.Today) (state.Day, state.Counts) = (Realm.Today, []);
        return state.Counts;
    }

    /// <param name="Allowance">The column of the VIP row that says how often a day.</param>
    private sealed record Ware(string Reply, string Allowance, string Prices, string? Amounts);
}
