namespace Lantern.Server;

/// <summary>When each of the recruiting post's draws is free again, by its row.</summary>
public sealed class RecruitingState
{
    [Moment] public Dictionary<int, long> FreeAt { get; set; } = [];

    /// <summary>The pieces of equipment drawn since the last one of the best rank. Each makes the next such one likelier.</summary>
    public int SinceBest { get; set; }
}

/// <summary>The recruiting post: one or ten soldiers or pieces of equipment, each draw free after its own wait, or for gems.</summary>
public sealed class Recruiting : Feature
{
    private const int FeatureId = 44, Soldiers = 1, Gear = 2, One = 1, Ten = 2, MostSteps = 50;
    private const double OwnStep = 0.001;
    private const string Draws = "recruiting";

    public Recruiting(Realm realm) : base(realm)
    {
        On("CARD_CS_OPENCARDWINDOW", request => request.Reply("CARD_SC_OPENCARDWINDOW_RET",
            TableText.List(Tables.Rows(Draws).Select(draw => SecondsLeft(request.Player, draw)))));
        On("CARD_CS_OPENCARDPROBABILITYWINDOW", TellChances);
        On("CARD_CS_PICKCARD_FREE", request => Draw(request, "CARD_SC_PICKCARD_FREE_RET", pays: false));
        On("CARD_CS_PICKCARD", request => Draw(request, "CARD_SC_PICKCARD_RET", pays: true));
    }

    /// <summary>Ends the wait for a draw of ten, and tells the client; false if there is no wait.</summary>
    public bool EndWait(Player player, int kind)
    {
        var draw = Tables.Row(Draws, kind * 10 + Ten)!;
        if (!player.Locks.IsOpen(FeatureId) || SecondsLeft(player, draw) == 0) return false;
        player.State<RecruitingState>().FreeAt[draw.Id] = Realm.Now;
        player.Send("CARD_SC_OPENCARDUPDATETIME_RET", kind, 0);
        return true;
    }

    // A draw's first wait begins when the player first hears of it.
    private int SecondsLeft(Player player, TableRow draw)
    {
        var freeAt = player.State<RecruitingState>().FreeAt;
        freeAt.TryAdd(draw.Id, Realm.Now + draw.Int("server_firstWait"));
        return (int)Math.Max(freeAt[draw.Id] - Realm.Now, 0);
    }

    // The player's extra chance goes to the best rank and is taken from all ranks in proportion, so that the sum stays the same.
    private void TellChances(Request request)
    {
        var chances = Tables.Row(Draws, Gear * 10 + One)!.Ints("server_chances").Select(percent => percent / 100.0).ToArray();
        var own = OwnChance(request.Player);
        var changes = chances.Select((chance, rank) => new TableText { ["onlyRole"] = (rank == 0 ? own : 0) - own * chance });
        request.Reply("CARD_CS_PICKCARD_ROLE_PROBABILITY_RET", 0, TableText.List(new[] { TableText.List(changes) }));
        request.Reply("CARD_CS_PICKCARD_ALL_PROBABILITY_RET", 0,
            TableText.Numbered(chances.Select((chance, rank) => KeyValuePair.Create(rank + 1, chance)), chance => chance));
    }

    private double OwnChance(Player player) => OwnStep * Math.Min(player.State<RecruitingState>().SinceBest, MostSteps);

    // The price for not waiting grows with the wait that is left.
    private int PriceOf(int kind, int seconds)
    {
        if (seconds == 0) return 0;
        var share = kind == Soldiers ? Tables.Constant("SoldierCostCorrectionParameter").Number("parameter") : 1;
        return (int)Math.Ceiling(Tables.Constant("recruitingGems").Number("parameter") * (seconds / 60 + 1) * share) + 1;
    }

    private void Draw(Request request, string reply, bool pays)
    {
        var (player, kind, size) = (request.Player, request.Int(0, Soldiers, Gear), request.Int(1, 1, 2));
        player.Locks.Require(FeatureId, reply, 0);
        var draw = Tables.Row(Draws, kind * 10 + size)!;
        Refusal.Unless(pays || SecondsLeft(player, draw) == 0, "the draw is not free yet", reply, 0);
        Refusal.Unless(player.Bag.TryTake(Currency.Diamonds, PriceOf(kind, SecondsLeft(player, draw))), "too few gems", reply, 0);
        player.State<RecruitingState>().FreeAt[draw.Id] = Realm.Now + draw.Int("server_wait");

        var drawn = new List<int[]>();
        while (drawn.Count < draw.Int("server_count"))
        {
            var picked = Pick(player, draw, kind);
            var goods = Barracks.Enlist(player, picked);
            if (kind == Soldiers && Tables.Row("units", picked)!.Text("server_kind") == "partner")
                player.State<PartnerState>().Met.TryAdd(picked, false);
            drawn.Add(kind != Soldiers ? [picked] : [picked, goods == null ? 0 : Barracks.RecordOf(player, goods).Id]);
        }
        request.Reply(reply, TableText.List(drawn), draw.Int("server_wait"), kind, size);
    }

    private int Pick(Player player, TableRow draw, int kind)
    {
        var luck = Realm.Chance.Next(100);
        var place = Array.FindIndex(draw.Ints("server_chances"), percent => (luck -= percent) < 0);
        if (kind == Gear)
        {
            if (Realm.Chance.NextDouble() < OwnChance(player)) place = 0;
            player.State<RecruitingState>().SinceBest = place == 0 ? 0 : player.State<RecruitingState>().SinceBest + 1;
        }
        var pool = draw.Groups("server_pools", '|', ',')[place].Except(Realm.Feature<CardDraw>().Expected(player)).ToList();
        if (kind == Gear) pool = Realm.Feature<Equipment>().MissingOf(player, pool);
        return pool[Realm.Chance.Next(pool.Count)];
    }
}
