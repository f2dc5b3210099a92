/*
 * Runs a flower bed for each player, from seed to gift. GardenState holds the phase: Use plants,
 * Water starts the growth, Feed turns the visit into thanks, and Thank hands over the gift and
 * empties the bed. No timer runs here; Advance compares the stored end with the clock when a
 * handler or Tell calls it, and so moves the bed through growing, calling and visiting. Use,
 * Water, SendAway and Thank work with the phase as it was last stored.
 */
namespace Lantern.Server;

/// <summary>
/// The order counts: CheckGrowth and AskFood take any phase from Visited on to mean that a guest is
/// there, so a new phase must go on the proper side of it.
/// </summary>
public enum GardenPhase { Empty, Planted, Growing, Calling, Visited, Thanking }

public sealed class GardenState
{
    public GardenPhase Phase { get; set; }
    /// <summary>
    /// Stays set when the bed is emptied; Thank still reads the plant's gift after it has set the
    /// phase to Empty.
    /// </summary>
    public int Seed { get; set; }
    [Moment] public long Began { get; set; }
    [Moment] public long Ends { get; set; }
}

/// <summary>The flower bed: a seed is planted and watered, grows, and calls a visitor who gives something in return for food.</summary>
/// <remarks>A visitor's stay begins when the player is told of it, so nobody misses one by being away.</remarks>
public sealed class Garden : Feature
{
    private const string PlantReply = "SC_HandPlantItem_Ret", WaterReply = "SC_Watering_Ret";
    private const int Shovel = 550085, DoubleCharm = 550086, ShownGold = 999998, StaySeconds = 12 * 3600;

    public Garden(Realm realm) : base(realm)
    {
        On("CS_Watering", Water);
        On("CS_CheckSeedGrowInfo", CheckGrowth);
        On("CS_CheckVisitorArrivalInfo", CheckArrival);
        On("CS_CheckVisitorOutInfo", CheckLeaving);
        On("CS_CheckVisitorLikeFood", AskFood);
        On("CS_VisitorFeeding", Feed);
        On("CS_RefuseVisitorFeeding", SendAway);
        On("CS_UseRatioItem", request => Thank(request.Player, doubled: true));
        On("CS_RefuseRatioItem", request => Thank(request.Player, doubled: false));
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Badges && player.State<GardenState>().Phase != GardenPhase.Empty) Tell(player);
    }

    /// <summary>Uses a seed or a shovel, which has been taken from the bag.</summary>
    public void Use(Player player, int itemId)
    {
        var (weather, bed) = (Realm.Feature<Companion>().AtHome(player).Weather, player.State<GardenState>());
        // Counts the shovels at the moment of the call. The item in use has already left the bag,
        // so this tells whether another one remains, as 0 or 1.
        TableText Answer(int code) => new() { ["code"] = code, ["itemID"] = itemId, ["count"] = Math.Min(player.Bag.Count(Shovel), 1) };

        if (itemId == Shovel)
        {
            Refusal.Unless(bed.Phase != GardenPhase.Empty, "nothing to dig up", PlantReply, Answer(2001));
            // A visitor who has eaten leaves the gift all the same.
            if (bed.Phase == GardenPhase.Thanking) Thank(player, doubled: false);
            // Thank has already emptied the bed if a gift was due; this line serves the other
            // phases, in which the plant or the guest is lost without a gift.
            bed.Phase = GardenPhase.Empty;
            player.Send(PlantReply, Answer(2000));
            return;
        }

        var plant = Tables.Row("garden_plants", itemId) ?? throw new Refusal("it is no seed", PlantReply, Answer(1002));
        Refusal.Unless(bed.Phase == GardenPhase.Empty, "the bed is taken", PlantReply, Answer(1001));
        Refusal.Unless(plant.Ints("server_weathers").Contains(weather), "the wrong weather", PlantReply, Answer(1002));
        (bed.Phase, bed.Seed) = (GardenPhase.Planted, itemId);
        player.Did(Deed.Planted);
        player.Send(PlantReply, Answer(1000));
    }

    /// <summary>Sends the whole state of the bed.</summary>
    public void Tell(Player player)
    {
        var bed = Advance(player);
        player.Send("SC_SwitchScenePlantStatusInfo_Ret", Report(bed, bed.Phase switch
        {
            GardenPhase.Empty => 6000,
            GardenPhase.Planted => 1000,
            GardenPhase.Growing => 4001,
            GardenPhase.Calling => 5001,
            _ => 5000,
        }));
    }

    /// <summary>Ends the wait for the plant and for its visitor, who is there at once.</summary>
    public void Hurry(Player player)
    {
        // An end of now satisfies the test in Advance, which Tell calls next, so the visitor
        // arrives in the same call and has a full stay. A growing plant skips its calling time. In
        // other phases the bed is only reported.
        if (player.State<GardenState>() is { Phase: GardenPhase.Growing or GardenPhase.Calling } bed)
            (bed.Phase, bed.Ends) = (GardenPhase.Calling, Realm.Now);
        Tell(player);
    }

    /// <summary>
    /// The order of the tests lets one call pass through several phases. If growth ended at 1000,
    /// calling takes 600 and it is now 2000, calling would have run from 1000 to 1600, so the visit
    /// starts at once, from 2000 to 45200. A visit that has run out is tested first and leaves the
    /// bed empty.
    /// </summary>
    private GardenState Advance(Player player)
    {
        var bed = player.State<GardenState>();
        if (bed.Phase == GardenPhase.Visited && bed.Ends <= Realm.Now) bed.Phase = GardenPhase.Empty;
        if (bed.Phase == GardenPhase.Growing && bed.Ends <= Realm.Now)
            Begin(bed, GardenPhase.Calling, bed.Ends, PlantOf(bed).Int("server_calls"));
        if (bed.Phase == GardenPhase.Calling && bed.Ends <= Realm.Now) Begin(bed, GardenPhase.Visited, Realm.Now, StaySeconds);
        // The end moves on with each call, so a gift that waits for the player's answer does not
        // run out.
        if (bed.Phase == GardenPhase.Thanking) bed.Ends = Realm.Now + StaySeconds;
        return bed;
    }

    private static void Begin(GardenState bed, GardenPhase phase, long from, int seconds) =>
        (bed.Phase, bed.Began, bed.Ends) = (phase, from, from + seconds);

    /// <summary>
    /// Use stores a seed only after finding its row, so the row is taken to exist. A bed that was
    /// never planted has seed 0, which is why callers look at the phase first.
    /// </summary>
    private TableRow PlantOf(GardenState bed) => Tables.Row("garden_plants", bed.Seed)!;

    // What the visitor would like to eat.
    private Gain WishOf(GardenState bed) => Gain.Listed(PlantOf(bed), "server_likes")[0];

    private TableText Report(GardenState bed, int code) => new()
    {
        ["time"] = new TableText { ["startTime"] = bed.Began, ["endTime"] = bed.Ends, ["currentTime"] = Realm.Now },
        ["code"] = code, ["itemID"] = bed.Seed, ["wish"] = bed.Phase == GardenPhase.Visited ? Shown(WishOf(bed).ItemId) : 0,
    };

    // Coins are shown under an item id of their own.
    private static int Shown(int itemId) => itemId == Currency.Gold ? ShownGold : itemId;

    private void Water(Request request)
    {
        var bed = request.Player.State<GardenState>();
        Refusal.Unless(bed.Phase == GardenPhase.Planted, "nothing is dry", WaterReply,
            Report(bed, bed.Phase == GardenPhase.Empty ? 3001 : 3002));
        Begin(bed, GardenPhase.Growing, Realm.Now, PlantOf(bed).Int("server_grows"));
        request.Player.Did(Deed.Watered);
        request.Reply(WaterReply, Report(bed, 3000));
    }

    private void CheckGrowth(Request request)
    {
        var bed = Advance(request.Player);
        request.Reply("SC_CheckSeedGrowInfo_Ret", Report(bed, bed.Phase switch
        {
            GardenPhase.Empty => 4004,
            GardenPhase.Planted => 4002,
            GardenPhase.Growing => 4001,
            _ => 4000,
        }));
        if (bed.Phase >= GardenPhase.Visited) Tell(request.Player);
    }

    private void CheckArrival(Request request)
    {
        var bed = Advance(request.Player);
        request.Reply("SC_CheckVisitorArrivalInfo_Ret", Report(bed, bed.Phase switch
        {
            GardenPhase.Empty => 5003,
            GardenPhase.Planted => 5002,
            GardenPhase.Growing or GardenPhase.Calling => 5001,
            _ => 5000,
        }));
    }

    private void CheckLeaving(Request request)
    {
        var bed = Advance(request.Player);
        // Before the visit there is nobody who could leave, so no answer goes out.
        if (bed.Phase is GardenPhase.Planted or GardenPhase.Growing or GardenPhase.Calling) return;
        request.Reply("SC_CheckVisitorOutInfo_Ret", Report(bed, bed.Phase == GardenPhase.Empty ? 6000 : 6001));
    }

    private void AskFood(Request request)
    {
        var (player, bed) = (request.Player, Advance(request.Player));
        Refusal.Unless(bed.Phase >= GardenPhase.Visited, "nobody is there");
        if (bed.Phase == GardenPhase.Thanking)
        {
            OfferGift(player);
            return;
        }
        // For gold the count is the price, and the status says whether the player can pay it: a
        // wish for 500 with 300 owned gives 500 and 0. For other food the count is what the bag
        // holds.
        var (food, owned) = (WishOf(bed), player.Bag.Count(WishOf(bed).ItemId));
        request.Reply("SC_CheckVisitorLikeFood_Ret", food.ItemId == Currency.Gold
            ? new TableText { ["itemID"] = ShownGold, ["count"] = food.Count, ["status"] = owned >= food.Count ? 1 : 0 }
            : new TableText { ["itemID"] = food.ItemId, ["count"] = owned, ["status"] = Math.Min(owned, 1) });
    }

    private void Feed(Request request)
    {
        var (player, bed) = (request.Player, Advance(request.Player));
        // The phase is tested first, so food is taken only if a guest is there to eat it.
        Refusal.Unless(bed.Phase == GardenPhase.Visited && player.Bag.TryTake(WishOf(bed).ItemId, WishOf(bed).Count),
            "no guest or no food");
        bed.Phase = GardenPhase.Thanking;
        Realm.Feature<Companion>().Of(player).Cheer(5, 5);
        OfferGift(player);
    }

    private static void OfferGift(Player player) =>
        player.Send("SC_VisitorFeeding_Ret", new TableText { ["itemID"] = DoubleCharm, ["count"] = player.Bag.Count(DoubleCharm) });

    private void SendAway(Request request)
    {
        var bed = request.Player.State<GardenState>();
        Refusal.Unless(bed.Phase == GardenPhase.Visited, "nobody is hungry");
        bed.Phase = GardenPhase.Empty;
        Realm.Feature<Companion>().Of(request.Player).Cheer(0, -10);
        request.Reply("SC_RefuseVisitorFeeding_Ret", Report(bed, 6000));
    }

    private void Thank(Player player, bool doubled)
    {
        var bed = player.State<GardenState>();
        // The charm is taken only when a gift is waiting. The phase changes before anything is
        // handed over, so a repeated request is refused and not paid twice.
        Refusal.Unless(bed.Phase == GardenPhase.Thanking && (!doubled || player.Bag.TryTake(DoubleCharm, 1)), "no gift or no charm");
        bed.Phase = GardenPhase.Empty;
        var gift = Gain.Listed(PlantOf(bed), "server_gift").ConvertAll(gain => doubled ? gain with { Count = 2 * gain.Count } : gain);
        // The effect serves as a probability: NextDouble is at least 0 and below 1, so an effect
        // of 0 adds nothing. The find joins after the doubling and is not doubled itself.
        if (Realm.Chance.NextDouble() < Realm.Feature<Casting>().Effect(player, Casting.Luck))
            gift.Add(Realm.Feature<Companion>().DrawFind());
        Companion.Present(player, gift);
    }
}
