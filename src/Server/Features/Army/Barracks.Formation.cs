/*
 * Lets the client rearrange the army and pick an ultimate, and turns the fates of the units in the
 * main row into shares of strength. Place works on a copy of the saved line-up and writes only
 * after LineUp.Possible has returned that copy unchanged. ChooseUltimate keeps its choice in
 * ArmyState.
 */
namespace Lantern.Server;

// The formation screen's way to change the line-up, the choice of the ultimate, and what the soldiers' virtues add.
public sealed partial class Barracks
{
    private const string PlacesReply = "SC_UpdateArenaPosRet", UltimateReply = "SC_SetBigSkillRet";
    private const int SkillsOfAModel = 100, BaseVirtue = 10;
    private const int NoSuchUnit = -1, PlaceTaken = -2, NotOnCall = -3, NoDrummer = -15;

    private static readonly (string Virtue, string Field)[] Virtues =
        [("justice", Strength.Defence), ("hope", Strength.Life), ("brave", Strength.Attack)];

    public override void Strengthen(Player player, Strength strength)
    {
        // The player's own slot, the soul weapon and empty slots have no unit record, so they
        // yield no fate rows.
        var fates = player.State<LineUpState>().Main.SelectMany(uuid => FateRows(player, uuid)).ToList();
        if (fates.Count == 0) return;
        var (least, perPoint) = (Tables.Constant("teamPropertyMinDamage"), Tables.Constant("teamPropertyDamage"));
        foreach (var (virtue, field) in Virtues)
        {
            var total = BaseVirtue + fates.Sum(row => row.Int(virtue));
            // With a least of 5, 0.5 a point and fates worth 20, total is 30 and the share (5 +
            // 15) / 100 = 0.2.
            strength.AddShare(field, (least.Number("parameter") + perPoint.Number("parameter") * total) / 100);
        }
    }

    // A flag, then each unit with its place; the player's own figure comes first.
    private void Place(Request request)
    {
        var player = request.Player;
        Refusal.Unless(request.Int(1) == OwnFigureId, "the player is missing", PlacesReply, No, NoDrummer);
        var (wanted, army) = (player.State<LineUpState>().Copy(), new string[LineUp.ArmyPlaces]);
        Array.Fill(army, "");
        for (var at = 1; at < request.Count; at += 2)
        {
            var (uuid, place) =
                (at == 1 ? LineUp.Himself : Find(player, request.Int(at))?.Uuid, request.Int(at + 1, 1, LineUp.ArmyPlaces) - 1);
            Refusal.Unless(uuid != null, "no such unit", PlacesReply, No, NoSuchUnit);
            Refusal.Unless(army[place] == "", "two units in one place", PlacesReply, No, PlaceTaken);
            army[place] = uuid;
        }
        // The soul weapon stays where it is.
        var sword = wanted.Main.IndexOf(LineUp.Sword);
        // With the sword at index 2, places 1 and 2 go before it and 3 to 5 after. The saved row
        // must contain the sword, or the slice throws on index -1.
        wanted.Main = [.. army[..sword], LineUp.Sword, .. army[sword..]];
        // A unit named twice is caught here too, because Possible empties its second slot.
        Refusal.Unless(LineUp.Possible(player, wanted).SameAs(wanted), "a unit is not on call", PlacesReply, No, NotOnCall);
        player.State<ArmyState>().IsRecommended = request.Int(0) == 1;
        LineUp.Impose(player, wanted);
        SendList(player, "SC_UpdateBattleSoldier");
        request.Reply(PlacesReply, Yes);
    }

    private void ChooseUltimate(Request request)
    {
        var (player, outfitter) = (request.Player, new Outfitter(Realm, request.Player));
        Refusal.Unless(outfitter.Ultimates.Contains(request.Int(0)), "not an ultimate of the player's",
            UltimateReply, No, outfitter.Ultimate);
        var model = request.Int(0) / SkillsOfAModel;
        // An id of 305 gives model 3; the player's own model is stored as 0.
        player.State<ArmyState>().Ultimate = model == World.ModelOf(player) ? 0 : model;
        request.Reply(UltimateReply, Yes, request.Int(0));
    }
}
