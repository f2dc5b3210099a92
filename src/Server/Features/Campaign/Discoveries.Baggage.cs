namespace Lantern.Server;

// What the party takes along: one artifact, and food.
public sealed partial class Discoveries
{
    private const int Buy = 1, Equip = 2, Raise = 3, Remove = 4;
    private const int Use = 2, Sell = 3;
    private const double StrengthPerArtifact = 0.005;

    public override void Strengthen(Player player, Strength strength) =>
        strength.AddShare(StrengthPerArtifact * player.State<DiscoveryState>().Artifacts.Count);

    // The arguments: the artifact's item, and what to do with it.
    private void ChangeArtifact(Request request, DiscoveryState state)
    {
        var (item, operation) = (request.Int(0), request.Int(1, Buy, Remove));
        var unbought = Tables.Rows("artifacts").FirstOrDefault(row => row.Int("EquipmentId") == item && row.Int("quality") == 0);
        Refusal.Unless(unbought != null, "no such artifact");
        var place = unbought.Int("place");
        var owned = Tables.Row("artifacts", state.Artifacts.GetValueOrDefault(place));
        Refusal.Unless((owned == null) == (operation == Buy), "the artifact is not in that state");
        Refusal.Unless(state.Journey == null || (operation is Buy or Raise && place != state.Equipped), "the party is away");
        if (operation is Buy or Raise)
        {
            var row = owned ?? unbought;
            Refusal.Unless(row.Int("promoteID") != 0 && request.Player.Bag.TryTake(Currency.Diamonds, row.Int("needDo")),
                "it cannot be raised");
            state.Artifacts[place] = row.Int("promoteID");
        }
        else if (operation == Equip || state.Equipped == place)
        {
            state.Equipped = operation == Equip ? place : 0;
        }
        Report(request.Player);
    }

    // The arguments: the stack's UUID, how many, and what to do with them.
    private void UseOrSell(Request request, DiscoveryState state)
    {
        var (bag, operation) = (request.Player.Bag, request.Int(2, Use, Sell));
        var count = request.Int(1, 1, operation == Use ? 1 : int.MaxValue);
        var item = bag.Find(request.Text(0))?.ItemId;
        var food = Tables.Rows("discovery_items").FirstOrDefault(row => row.Int("ItemID") == item);
        Refusal.Unless(operation == Sell || state.Journey == null || food?.Int("useItem") == 1 && (food.Int("mapID") > 0 || !IsOver(state.Journey)),
            "the party is away");
        Refusal.Unless(food != null && bag.TryTake(food.Int("ItemID"), count), "there is not so much of such food");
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
        var fresh = Draw(state, Tables.Row("discovery_maps", journey.Map)!, journey.Start, journey.Length, state.Units.Count(unit => unit > 0));
        state.Journey = journey with
        {
            Steps = [.. journey.Steps.Where(step => step.Time <= Realm.Now), .. fresh.Steps.Where(step => step.Time > Realm.Now)],
        };
        Report(player);
    }
}
