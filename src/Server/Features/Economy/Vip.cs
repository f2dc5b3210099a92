/*
 * Derives a role's VIP level from its points, and hands out the chests of the levels, the parcels
 * of diamonds and the points for finished lands. VipState remembers what was taken, so that
 * nothing is paid twice: Fetch and TakeParcel rely on a set's Add, which is false for an entry
 * already there, and Review compares the finished lands with those already paid. Push sends the
 * client the whole picture at login, on request and after a parcel.
 */
namespace Lantern.Server;

/// <summary>The VIP chests and the parcels that a role has taken.</summary>
public sealed class VipState
{
    public HashSet<int> Chests { get; set; } = [];
    public HashSet<int> Parcels { get; set; } = [];

    /// <summary>How many finished lands have brought their points.</summary>
    public int Lands { get; set; }
}

/// <summary>VIP levels, earned by playing and never running out, and the parcels of diamonds. Nothing here costs money.</summary>
public sealed class Vip : Feature
{
    private const int PointsPerLand = 20, ShareFlag = 4;
    private const long Forever = 9_999_999L * 86_400;

    public Vip(Realm realm) : base(realm)
    {
        On("VIP_CS_OpenUI", request => Push(request.Player, "VIP_SC_OpenUI_Ret"));
        On("VIP_CS_Fetch", Fetch);
        On("CS_PreBuySth", TakeParcel);
    }

    /// <summary>The row of the player's level, with what it allows each day.</summary>
    public TableRow RowOf(Player player) => Tables.Rows("vip").Last(row => row.Int("exp") <= player.Profile.VipPoints);

    /// <summary>
    /// RowOf takes the last row that the points cover, so the level is right just as long as the
    /// table rises by exp.
    /// </summary>
    public int LevelOf(Player player) => RowOf(player).Int("level");

    public override void Describe(Player player, Unit own) => own["PLAYER_VIP"] = LevelOf(player);

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges) Push(player, "VIP_SC_Update");
    }

    public override void Review(Player player)
    {
        var (state, lands) = (player.State<VipState>(), Realm.Feature<Tally>().Lands(player));
        // Paying the difference catches up on several lands at once: 5 finished with 3 paid brings
        // 20 × 2 = 40 points. A smaller number takes nothing back.
        if (lands <= state.Lands) return;
        player.Bag.Add(Currency.VipPoints, PointsPerLand * (lands - state.Lands));
        state.Lands = lands;
    }

    private void Push(Player player, string message) =>
        player.Send(message, 1, player.Profile.VipPoints, 0, Forever, ChestFlags(player), TableText.List(player.State<VipState>().Parcels));

    private TableText ChestFlags(Player player) =>
        TableText.List(Tables.Rows("vip").Skip(1).Select(row => player.State<VipState>().Chests.Contains(row.Int("level")) ? 1 : 0));

    private void Fetch(Request request)
    {
        const string reply = "VIP_CS_Fetch_Ret";
        var (player, level) = (request.Player, request.Int(0, min: 1));
        // The level is tested first, so that a chest out of reach is not marked as taken.
        Refusal.Unless(level <= LevelOf(player) && player.State<VipState>().Chests.Add(level), "no chest waits", reply, 0);
        // Row ids run one ahead of the levels: level 3 is row 4.
        var row = Tables.Row("vip", level + 1)!;
        foreach (var item in row.Ints("chest")) player.Bag.Add(item, item == Currency.Diamonds ? row.Int("diamond") : 1);
        request.Reply(reply, 1, ChestFlags(player), level);
    }

    private void TakeParcel(Request request)
    {
        const string reply = "VIP_SC_Charge_Ret";
        var (player, parcels) = (request.Player, Tables.Rows("recharge"));
        // The client sends the place in the table, from 0, and not the row's id, which is what
        // Parcels stores.
        var parcel = parcels[request.Int(0, 0, parcels.Count - 1)];
        var isTold = request.Count > ShareFlag && request.Flag(ShareFlag);
        var isDue = player.Profile.Level >= parcel.Int("level") && player.State<VipState>().Parcels.Add(parcel.Id);
        Refusal.Unless(isDue, "the parcel is not due", reply, 0);
        player.Bag.Add(Currency.Diamonds, parcel.Int("diamond") + parcel.Int("extraDiamond"));
        Push(player, "VIP_SC_Update");
        request.Reply(reply, 1);
        if (isTold && parcel != parcels[0] && parcel != parcels[1])
            Realm.Feature<Notices>().Celebrate("parcel", player.Profile.Name);
    }
}
