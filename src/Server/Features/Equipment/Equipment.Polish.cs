/*
 * Improves equipment in two ways, and the methods that take a request answer it with a text for
 * the client, apart from SlotInUse. Raise, Forge and Repair work on the slot of a place, which
 * holds strength, forging and wear; SlotInUse checks for them that the feature is open and
 * something is worn there. Rebuild works on a piece: it charges for new tags but stores them just
 * as the offer in EquipmentState, and SettleRebuild later writes them to the piece or drops them.
 */
namespace Lantern.Server;

// Strengthening and forging a slot, and rebuilding the tags of a piece.
public sealed partial class Equipment
{
    /// <summary>
    /// Chances count in parts of Certain: Next(Certain) yields 0 to 9999, so a chance of 2500
    /// succeeds in a quarter of the tries, and one of 10000 in all.
    /// </summary>
    private const int Yes = 1, No = 2, Certain = 10000;

    private int FullDurability => Setting("equipDurabilityMax");

    /// <summary>Whether any place can still be strengthened, now or when the player has grown.</summary>
    public bool HasLevelsLeft(Player player) => Enumerable.Range(1, OpeningLevels.Length).Any(place =>
        Tables.Row("equipment_strength_costs", place * 1000 + player.State<EquipmentState>().SlotOf(place).Strength + 1) != null);

    private static void Pay(Player player, TableRow row, string column, int times = 1)
    {
        foreach (var cost in Gain.Listed(row, column)) Refusal.Unless(player.Bag.TryTake(cost.ItemId, cost.Count * times), "cannot pay");
    }

    private int Setting(string name) => Tables.Constant(name).Int("parameter");

    private (Player Player, int Place, EquipSlot Slot) SlotInUse(Request request)
    {
        var (player, place) = (request.Player, request.Int(0));
        player.Locks.Require(FeatureId);
        Refusal.Unless(WornAt(player, place) != null, "nothing is worn there");
        return (player, place, player.State<EquipmentState>().SlotOf(place));
    }

    private TableText Raise(Request request)
    {
        var (player, place, slot) = SlotInUse(request);
        // Cost rows are numbered 1000 × place + the level to reach: place 2 at strength 14 looks
        // up 2015, and no row means no further level.
        var step = Tables.Row("equipment_strength_costs", place * 1000 + slot.Strength + 1)
            ?? throw new Refusal("the slot is at its last level");
        Refusal.Unless(slot.Strength < player.Profile.Level, "the slot has reached the player's level");
        Pay(player, step, "costItem");
        slot.Strength++;
        player.Did(Deed.Strengthened);
        return Told(player, place);
    }

    private TableText Forge(Request request)
    {
        var (player, place, slot) = SlotInUse(request);
        // Protection counts only above the set level; at or below it, a request for it is not
        // charged and does not better the chance.
        var isProtected = request.Int(1, Yes, No) == Yes && slot.Forging > Setting("equipForgingProtectLevel");
        var step = Tables.Row("equipment_forging_costs", place * 1000 + slot.Forging + 1) ?? throw new Refusal("the slot is fully forged");
        Refusal.Unless(slot.Wear < FullDurability, "the slot is worn out");
        Pay(player, step, "costItem");
        if (isProtected) Pay(player, step, "protectCost");

        var chance = step.Int("succProbability") + (isProtected ? Setting("protectAddProbability") : 0);
        var (before, isSuccess) = (slot.Forging, Realm.Chance.Next(Certain) < chance);
        if (isSuccess) slot.Forging++;
        // A try wears the slot whether won or lost, up to the limit at which forging is refused
        // until a repair. A failed try leaves the forging level as it was.
        slot.Wear = Math.Min(slot.Wear + step.Int("server_wear"), FullDurability);
        var answer = Told(player, place);
        (answer["oldLevel"], answer["isSuccess"]) = (before, isSuccess);
        if (!isSuccess) answer["failItem"] = Give(player, Gain.Listed(step, "failItem"));
        player.Did(Deed.Forged);
        return answer;
    }

    private TableText Repair(Request request)
    {
        var (player, place, slot) = SlotInUse(request);
        // The price is per point of wear, so it must be taken before the wear is cleared.
        Pay(player, Tables.Constant("recoverEquipDurability"), "parameter", slot.Wear);
        slot.Wear = 0;
        return Told(player, place);
    }

    private TableText Rebuild(Request request)
    {
        var player = request.Player;
        var (piece, named) = (OwnPiece(player, request.Text(0)), request.Text(1).Split(',', StringSplitOptions.RemoveEmptyEntries));
        var (row, kept) = (RowOf(piece), Array.FindAll(piece.Tags, tag => named.Contains($"{tag}")));
        player.Locks.Require(FeatureId);
        // The lengths differ if a named tag is not on the piece, or is named twice, as kept is
        // drawn from the piece's own tags.
        Refusal.Unless(kept.Length == named.Length && kept.Length <= Setting("protectEquipRebuildLimit"), "these tags cannot be kept");
        Refusal.Unless(kept.Length < piece.Tags.Length, "no tag would change");
        Pay(player, Tables.Row("equipment_rebuild_costs", 10 * row.Int("PlaceType") + row.Int("Quality"))!, "RebuildCost");
        Pay(player, Tables.Constant("protectEquipRebuildCost"), "parameter", kept.Length);

        // Kept tags stay in their lines.
        var fresh = new Queue<int>(RollTags(row, kept));
        // RollTags must yield a tag for each line that is not kept, or Dequeue throws. Tags 11,
        // 12, 13 with 12 kept and 21, 22 drawn become 21, 12, 22.
        var tags = Array.ConvertAll(piece.Tags, tag => kept.Contains(tag) ? tag : fresh.Dequeue());
        return Told(player.State<EquipmentState>().Offer = new OfferedTags(piece.Uuid, tags) { Kept = kept });
    }

    private static TableText Told(OfferedTags offer) => new()
    {
        ["retCode"] = 0,
        ["UUID"] = offer.Uuid,
        ["protectedRandomTags"] = string.Join(',', offer.Kept),
        ["randomTags"] = string.Join(',', offer.Tags),
    };

    // An offer for a piece that is gone is settled too, or the client would ask about it for ever.
    private TableText SettleRebuild(Request request)
    {
        var (bag, state) = (request.Player.Bag, request.Player.State<EquipmentState>());
        Refusal.Unless(state.Offer?.Uuid == request.Text(0), "no tags are on offer for it");
        // A no, or a piece that has left the bag, skips the change and still clears the offer
        // below.
        if (request.Int(1, Yes, No) == Yes && bag.Find(state.Offer!.Uuid) is { } piece)
        {
            piece.Tags = state.Offer.Tags;
            bag.Changed(piece);
        }
        state.Offer = null;
        return new TableText();
    }

    /// <summary>Draws the tags of a piece besides the kept ones: no attribute twice, none of a better quality than the piece.</summary>
    private int[] RollTags(TableRow piece, int[] kept) =>
    [
        .. Tables.Rows("equipment_tags").Where(tag => tag.Int("Quality") <= piece.Int("Quality"))
            .GroupBy(tag => tag.Text("AttributeID"), tag => tag.Id).Where(kind => !kind.Intersect(kept).Any())
            .OrderBy(_ => Realm.Chance.Next()).Take(piece.Int("server_tags") - kept.Length)
            .Select(kind => kind.ElementAt(Realm.Chance.Next(kind.Count()))),
    ];
}
