namespace Lantern.Server;

// A challenge, from its request to the new places.
public sealed partial class Expedition
{
    private void Challenge(Request request)
    {
        const string reply = "SC_Response_Challenge";
        var player = Joined(request, reply);
        var (state, (place, who)) = (player.State<ExpeditionState>(), Named(request, reply));
        var used = state.ChallengesOn(Realm.Today);
        Refusal.Unless(player.Map.IsCity, "challenges begin in the city", reply, Locked);
        Refusal.Unless(used < Tables.Constant("expeditionChallengeTimes").Int("parameter"), "no challenges left", reply, NoChallengesLeft);
        Refusal.Unless(who.Id != player.Id && who.Army.Count > 0 && place >= state.Place - Reach, "out of reach", reply, OutOfReach);
        (state.Challenges, state.Day) = (used + 1, Realm.Today);
        request.Reply(reply, Done);

        var strategies = Tables.Rows("defence_strategies");
        var strategy = who.IsRobot ? strategies[who.Id % strategies.Count] : Tables.Row("defence_strategies", StateOf(who.Id).Strategy)!;
        var rival = new Champion(who.Id, who.Name, who.ArenaPoints, [.. who.Army])
        {
            Tree = strategy.Text("roleAI"), Power = who.Power, Race = who.Race, ExtraStrength = who.ExtraStrength,
        };
        Realm.Feature<Bouts>().Begin(Maps.Expedition, Champion.Of(player), rival, BoutKind.Plain,
            (_, verdict) => Settle(player, who, verdict));
    }

    private static void GiveUp(Request request)
    {
        if (request.Player.Map.Id == Maps.Expedition) Bouts.Of(request.Player)?.GiveUp(request.Player);
    }

    // Places are read now: others may have moved on the ladder during the fight.
    private void Settle(Player player, Contender rival, BoutVerdict verdict)
    {
        var (state, own) = (player.State<ExpeditionState>(), Standings.Role(player.Id));
        var (before, theirs) = (state.Place, Ladder(player).FindIndex(one => one.Id == rival.Id) + 1);
        var isWon = verdict.Result == BoutResult.Win;
        var climbed = isWon ? Math.Max(before - theirs, 0) : 0;
        state.Place -= climbed;
        state.BestPlace = Math.Min(state.BestPlace, state.Place);
        Remember(state, rival, isChallenger: true, isWon, climbed);
        if (!rival.IsRobot)
        {
            StateOf(rival.Id).Place += climbed;
            Remember(StateOf(rival.Id), own, isChallenger: false, !isWon, climbed);
        }
        player.Did(Deed.Expedition);

        var head = new TableText
        {
            ["mname"] = own.Name, ["tname"] = rival.Name, ["oldrank"] = before, ["rank"] = state.Place,
            ["mPic"] = own.Portrait, ["tPic"] = rival.Portrait, ["mLevel"] = own.Level, ["tLevel"] = rival.Level,
            ["endtype"] = verdict.End, ["result"] = verdict.Result,
        };
        player.Send("SC_Expedition_Result",
            TableText.List(new[] { head }), Boards.UnitsAndLevels(verdict.OwnArmy), Boards.UnitsAndLevels(rival.Army));
    }

    private void Remember(ExpeditionState state, Contender other, bool isChallenger, bool isWon, int change)
    {
        var id = (state.Records.FirstOrDefault()?.Id ?? 0) + 1;
        var record = new ExpeditionRecord(id, Realm.Now, isChallenger, isWon, other.Name, other.Level, other.Portrait, other.Power,
            state.Place, change);
        state.Records = [record, .. state.Records.Take(KeptRecords - 1)];
    }
}
