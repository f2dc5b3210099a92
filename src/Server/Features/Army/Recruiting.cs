namespace Lantern.Server;

/// <summary>When each of the recruiting post's draws is free again, by its row.</summary>
public sealed class RecruitingState
{
    [Moment] public Dictionary<int, long> FreeAt { get; set; } = [];
}

/// <summary>The recruiting post: one or ten soldiers or pieces of equipment, each draw free after its own wait.</summary>
public sealed class Recruiting : Feature
{
    private const int FeatureId = 44, Soldiers = 1, Gear = 2;
    private const string Draws = "recruiting";

    public Recruiting(Realm realm) : base(realm)
    {
        On("CARD_CS_OPENCARDWINDOW", request => request.Reply("CARD_SC_OPENCARDWINDOW_RET",
            TableText.List(Tables.Rows(Draws).Select(draw => SecondsLeft(request.Player, draw)))));
        On("CARD_CS_OPENCARDPROBABILITYWINDOW", TellChances);
        On("CARD_CS_PICKCARD_FREE", Draw);
    }

    // A draw's first wait begins when the player first hears of it.
    private int SecondsLeft(Player player, TableRow draw)
    {
        var freeAt = player.State<RecruitingState>().FreeAt;
        freeAt.TryAdd(draw.Id, Realm.Now + draw.Int("server_firstWait"));
        return (int)Math.Max(freeAt[draw.Id] - Realm.Now, 0);
    }

    private void TellChances(Request request)
    {
        var ranks = Tables.Row(Draws, Gear * 10 + 1)!.Ints("server_chances")
            .Select((percent, rank) => KeyValuePair.Create(rank + 1, percent));
        request.Reply("CARD_CS_PICKCARD_ALL_PROBABILITY_RET", 0, TableText.Numbered(ranks, percent => percent / 100.0));
    }

    private void Draw(Request request)
    {
        var (player, kind, size) = (request.Player, request.Int(0, Soldiers, Gear), request.Int(1, 1, 2));
        player.Locks.Require(FeatureId);
        var draw = Tables.Row(Draws, kind * 10 + size)!;
        Refusal.Unless(SecondsLeft(player, draw) == 0, "the draw is not free yet");
        player.State<RecruitingState>().FreeAt[draw.Id] = Realm.Now + draw.Int("server_wait");

        var drawn = new List<int[]>();
        while (drawn.Count < draw.Int("server_count"))
        {
            var goods = Barracks.Enlist(player, Pick(draw));
            drawn.Add(kind == Soldiers ? [goods.ItemId, Barracks.RecordOf(player, goods).Id] : [goods.ItemId]);
        }
        request.Reply("CARD_SC_PICKCARD_FREE_RET", TableText.List(drawn), draw.Int("server_wait"), kind, size);
    }

    private int Pick(TableRow draw)
    {
        var luck = Realm.Chance.Next(100);
        var pool = draw.Groups("server_pools", '|', ',')[Array.FindIndex(draw.Ints("server_chances"), percent => (luck -= percent) < 0)];
        return pool[Realm.Chance.Next(pool.Length)];
    }
}
