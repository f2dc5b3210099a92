namespace Lantern.Server;

/// <summary>
/// The box for a win with an unbroken combo. The higher the combo stands on the level's board, the better the box; each win brings one at
/// most.
/// </summary>
public sealed class GradeAwards : Feature
{
    public GradeAwards(Realm realm) : base(realm) => On("CS_GradeAward", Award);

    public override void OnLeaveMap(Player player) => player.Memory<Claim>().LevelId = null;

    /// <summary>The player has won this level, and may ask for its box before leaving it.</summary>
    public static void Offer(Player player, int levelId) =>
        (player.Memory<Claim>().LevelId, player.Memory<Claim>().Grade) = (levelId, 0);

    /// <summary>The win's combo is better than the player's best, and stands at this place of the board, counted from 0.</summary>
    public static void Rate(Player player, int levelId, int place)
    {
        if (player.Memory<Claim>() is var claim && claim.LevelId == levelId) claim.Grade = GradeOf(place);
    }

    // The arguments: score, level, won.
    private void Award(Request request)
    {
        var (player, claim, score) = (request.Player, request.Player.Memory<Claim>(), request.Int(0, min: 0));
        var isEarned = claim.LevelId == request.Int(1) && request.Flag(2);
        if (isEarned) score = Math.Min(score, claim.Grade);
        var tier = isEarned ? Tables.Rows("feat_tiers").FirstOrDefault(row => row.Int("Score") >= score) : null;
        var goods = tier?.Groups("server_reward", '|', ',') ?? [];
        if (goods.Length > 0) player.Did(Deed.ChestOpened);
        if (claim.LevelId == null && request.Flag(2)) goods = Realm.Feature<Exercises>().QuizReward(player, score, request.Int(1));
        foreach (var reward in goods) player.Bag.Add(reward[0], reward[1]);
        claim.LevelId = null;
        var box = TableText.List(goods.Select(reward => new TableText { ["id"] = reward[0], ["count"] = reward[1] }));
        request.Reply("SC_GradeAward", score, box);
    }

    /// <summary>What a combo is worth by its place on the level's board, from 0.</summary>
    private static int GradeOf(int place) => place switch { < 6 => 4900, < 11 => 130, < 16 => 70, _ => 0 };

    private sealed class Claim
    {
        public int? LevelId { get; set; }
        public int Grade { get; set; }
    }
}
