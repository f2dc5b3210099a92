using System.Globalization;

namespace Lantern.Server;

/// <summary>Answers the old camp screen, which asks about one of the player's units.</summary>
public sealed class Camp : Feature
{
    public Camp(Realm realm) : base(realm) => On("CS_GetPlayerSoldiers", Tell);

    // The arguments: the player's id once more, then the unit's kind.
    private void Tell(Request request)
    {
        var (player, kind) = (request.Player, request.Text(1));
        var unit = player.Bag.Goods.FirstOrDefault(goods => goods.ItemId.ToString(CultureInfo.InvariantCulture) == kind);
        Refusal.Unless(unit != null && Tables.Row("units", unit.ItemId) != null, "no such unit");
        var (row, outfitter) = (Tables.Row("units", unit.ItemId)!, new Outfitter(Realm, player));
        var fighter = Realm.Feature<LineUp>().Companion(player, unit, 0);
        var (measures, numbers) = (outfitter.MeasureOwn(fighter), outfitter.NumbersOf(fighter));
        request.Reply("SC_GetPlayerSoldiersResult", $"modelID:{row.Int("modelID")}", $"name:{row.Text("name")}", $"hp:{measures.Life}",
            $"maxHp:{measures.Life}", $"at:{(measures.AttackMin + measures.AttackMax) / 2}", $"def:{measures.Defence}",
            string.Create(CultureInfo.InvariantCulture, $"cri:{numbers.Number("cri")}"), "suckHp:0");
    }
}
