/*
 * Handles the party's artifacts and food. Artifacts are ordinary goods in the player's bag,
 * recognised by their item id; a slot above 0 marks the one taken along. A request to change an
 * artifact or to use or sell food passes its refusals first, and only then alters the bag or the
 * discovery state. Food either adds visits to a map or sets the luck, which also redraws a running
 * journey.
 */
namespace Lantern.Server;

// What the party takes along: one artifact, and food.
public sealed partial class Discoveries
{
    /// <summary>
    /// Requests are range-checked from Buy to Remove, so these numbers must stay contiguous. Food
    /// has its own numbering, in which 2 and 3 mean something else.
    /// </summary>
    private const int Buy = 1, Equip = 2, Raise = 3, Remove = 4;
    private const int Use = 2, Sell = 3;
    private const double StrengthPerArtifact = 0.005;

    // The rows of the artifacts that can be owned, by item.
    private Dictionary<int, TableRow> ArtifactRows =>
        field ??= Tables.Rows("artifacts").Where(row => row.Int("quality") > 0).ToDictionary(row => row.Int("EquipmentId"));

    /// <summary>
    /// Counts owned artifacts, not just the one taken along: four of them add a share of 0.02.
    /// </summary>
    public override void Strengthen(Player player, Strength strength) => strength.AddShare(StrengthPerArtifact * Artifacts(player).Count());

    private IEnumerable<Goods> Artifacts(Player player) => player.Bag.Goods.Where(goods => ArtifactRows.ContainsKey(goods.ItemId));

    private Goods? TakenAlong(Player player) => Artifacts(player).FirstOrDefault(goods => goods.Slot > 0);

    // The arguments: the item to buy or the owned one, and what to do with it.
    private void ChangeArtifact(Request request, DiscoveryState state)
    {
        var (player, item, operation) = (request.Player, request.Int(0), request.Int(1, Buy, Remove));
        Refusal.Unless(ArtifactRows.TryGetValue(item, out var row), "no such artifact");
        // Looks by place, not by item, so that a player who owns any stage of an artifact can't
        // buy its first stage again.
        var owned = Artifacts(player).FirstOrDefault(goods => ArtifactRows[goods.ItemId].Int("place") == row.Int("place"));
        Refusal.Unless(operation == Buy ? owned == null && row.Int("quality") == 1 : owned?.ItemId == item,
            "the artifact is not in that state");
        // During a journey the artifact taken along can't change; buying, or raising one left at
        // home, is still allowed.
        Refusal.Unless(state.Journey == null || operation == Buy || (operation == Raise && owned?.Slot == 0), "the party is away");
        switch (operation)
        {
            case Buy:
                // A stage's price stands in the row that is promoted to it, so buying pays by the
                // row before.
                Pay(Tables.Rows("artifacts").Single(before => before.Int("promoteID") == row.Id));
                player.Bag.Add(item, 1);
                break;
            case Raise:
                Pay(row);
                // The same goods change their item id, so a raised artifact keeps its slot.
                owned!.ItemId = Tables.Row("artifacts", row.Int("promoteID"))!.Int("EquipmentId");
                player.Bag.Changed(owned);
                break;
            case Equip:
                // Clearing comes first: if the former artifact is the requested one, it still ends
                // in slot 1.
                if (TakenAlong(player) is { } former) Place(former, 0);
                Place(owned!, 1);
                break;
            default:
                Place(owned!, 0);
                break;
        }

        void Place(Goods artifact, int slot)
        {
            artifact.Slot = slot;
            player.Bag.Changed(artifact);
        }

        // The promotion is checked before the gems are taken, so a last stage costs nothing.
        void Pay(TableRow stage) => Refusal.Unless(
            stage.Int("promoteID") != 0 && player.Bag.TryTake(Currency.Diamonds, stage.Int("needDo")), "it cannot be raised");
    }

    private void TakeOldArtifacts(Player player, DiscoveryState state)
    {
        foreach (var (place, row) in state.Artifacts ?? [])
        {
            var item = Tables.Row("artifacts", row)!.Int("EquipmentId");
            player.Bag.Add(item, 1);
            if (place == state.Equipped) Artifacts(player).Single(goods => goods.ItemId == item).Slot = 1;
        }
        (state.Artifacts, state.Equipped) = (null, 0);
    }

    // The arguments: the stack's UUID, how many, and what to do with them.
    private void UseOrSell(Request request, DiscoveryState state)
    {
        var (bag, operation) = (request.Player.Bag, request.Int(2, Use, Sell));
        var count = request.Int(1, 1, operation == Use ? 1 : int.MaxValue);
        var item = bag.Find(request.Text(0))?.ItemId;
        var food = Tables.Rows("discovery_items").FirstOrDefault(row => row.Int("ItemID") == item);
        // On a journey, food needs useItem 1, and luck food also a journey that isn't over.
        Refusal.Unless(operation == Sell || state.Journey == null || food?.Int("useItem") == 1
            && (food.Int("mapID") > 0 || !IsOver(state.Journey)),
            "the party is away");
        Refusal.Unless(food != null && bag.TryTake(food.Int("ItemID"), count), "too little of that food");
        if (operation == Sell) bag.Add(Currency.Gold, count * food.Int("needDo"));
        else if (Tables.Row("discovery_maps", food.Int("mapID")) is { } land)
        {
            state.Visits[land.Id] = state.Visits.GetValueOrDefault(land.Id) + land.Int("server_visits");
            Report(request.Player);
        }
        else
        {
            request.Reply("SC_DiscoveryUseMaterialRet", state.Luck = food.Int("buffId"));
            if (state.Journey != null) ChangeLuck(request.Player, state, state.Journey);
        }
    }

    // What has happened on the way stays; the rest of the way is drawn anew.
    private void ChangeLuck(Player player, DiscoveryState state, Journey journey)
    {
        var fresh = Draw(player, Tables.Row("discovery_maps", journey.Map)!, journey.Start, journey.Length,
            state.Units.Count(unit => unit > 0));
        // A step due exactly now is kept from the old journey, and only later ones come from the
        // fresh draw.
        state.Journey = journey with
        {
            Steps = [.. journey.Steps.Where(step => step.Time <= Realm.Now), .. fresh.Steps.Where(step => step.Time > Realm.Now)],
        };
        Report(player);
    }
}
