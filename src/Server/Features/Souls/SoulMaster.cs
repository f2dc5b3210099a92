namespace Lantern.Server;

/// <summary>The saved rank and attribute points of a role.</summary>
public sealed class SoulMasterState
{
    public int Rank { get; set; } = 1;

    /// <summary>The points given to each basic attribute, in the client's order.</summary>
    public List<int> Allotted { get; set; } = [0, 0, 0, 0, 0];
}

/// <summary>The player's rank and five basic attributes.</summary>
public sealed class SoulMaster(Realm realm) : Feature(realm)
{
    public TableRow RankOf(Player player) => Tables.Row("player_ranks", player.State<SoulMasterState>().Rank)!;
}
