namespace Lantern.Server;

/// <summary>
/// The box for the feats of a level. The client counts the score; each win pays for one box at most, and a score
/// that the level cannot give pays for none.
/// </summary>
public sealed class GradeAwards : Feature
{
    public GradeAwards(Realm realm) : base(realm) => On("CS_GradeAward", Award);

    public override void OnLeaveMap(Player player) => player.Memory<Claim>().LevelId = null;

    /// <summary>The player has won this level, and may ask for its box before leaving it.</summary>
    public static void Offer(Player player, int levelId) => player.Memory<Claim>().LevelId = levelId;

    // The arguments: score, level, won.
    private void Award(Request request)
    {
        var (player, claim, score) = (request.Player, request.Player.Memory<Claim>(), request.Int(0, min: 0));
        var isEarned = claim.LevelId == request.Int(1) && request.Flag(2) && score <= MostScore(request.Int(1));
        var tier = isEarned ? Tables.Rows("feat_tiers").FirstOrDefault(row => row.Int("Score") >= score) : null;
        var goods = tier?.Groups("server_reward", '|', ',') ?? [];
        if (goods.Length > 0) player.Did(Deed.ChestOpened);
        if (claim.LevelId == null && request.Flag(2)) goods = Realm.Feature<Exercises>().QuizReward(player, score, request.Int(1));
        foreach (var reward in goods) player.Bag.Add(reward[0], reward[1]);
        claim.LevelId = null;
        var box = TableText.List(goods.Select(reward => new TableText { ["id"] = reward[0], ["count"] = reward[1] }));
        request.Reply("SC_GradeAward", score, box);
    }

    /// <summary>The points of all feats that the level's commands allow; of those that exclude each other, the best.</summary>
    private int MostScore(int levelId)
    {
        var commands = Tables.Row("levels", levelId)!.Ints("comboIcon");
        return Tables.Rows("feats")
            .Where(feat => feat.Int("server_command") is var needed && (needed == 0 || commands.Contains(needed)))
            .GroupBy(feat => feat.Text("server_group"))
            .Sum(rivals => rivals.Max(feat => feat.Int("integral")));
    }

    private sealed class Claim
    {
        public int? LevelId { get; set; }
    }
}
