/*
 * Marks the stages of achievements that a role's counters have reached, and pays the rewards of
 * stages and ranks. Review compares the counters from Tally with each stage's target and notes new
 * ones in AchievementState. ClaimStage pays a noted stage once, and ClaimRank raises the rank step
 * by step as the profile's honour allows. The rank in turn strengthens the player through
 * Strengthen.
 */
namespace Lantern.Server;

/// <summary>The stages that a role has reached, and its rank of honour.</summary>
public sealed class AchievementState
{
    /// <summary>When each stage was reached; Unix seconds.</summary>
    [Moment] public Dictionary<int, long> Reached { get; set; } = [];

    /// <summary>
    /// Holds only stages that are also in Reached, since ClaimStage checks that first.
    /// </summary>
    public HashSet<int> Claimed { get; set; } = [];
    /// <summary>
    /// The highest rank claimed, 0 at first. It rises by one with each claim, so no rank can be
    /// skipped.
    /// </summary>
    public int Rank { get; set; }

    /// <summary>The feature was open at the last review. What was reached before it opened is not announced.</summary>
    public bool IsAnnounced { get; set; }
}

/// <summary>Achievements in stages, and the ranks of honour that their rewards lead to.</summary>
public sealed class Achievements : Feature
{
    private const int OpenFunction = 69, AchievementNotice = 2;
    /// <summary>
    /// Rank 4 thus gives a share of 0.01.
    /// </summary>
    private const double SharePerRank = 0.0025;

    public Achievements(Realm realm) : base(realm)
    {
        On("CS_ACHIEVEMENT_INFO", request => Push(request.Player));
        On("CS_GIVE_ACHIEVEMENT_REWARD", ClaimStage);
        On("CS_GIVE_HONOR_REWARD", ClaimRank);
    }

    public override void Strengthen(Player player, Strength strength) =>
        strength.AddShare(SharePerRank * player.State<AchievementState>().Rank);

    /// <summary>
    /// Can run again and again: a stage that is already in Reached keeps its first time and is not
    /// announced twice.
    /// </summary>
    public override void Review(Player player)
    {
        if (!player.Locks.IsOpen(OpenFunction)) return;
        var state = player.State<AchievementState>();
        foreach (var achievement in Tables.Rows("achievements"))
        {
            foreach (var stage in achievement.Ints("targetID"))
            {
                var (key, target) = AimOf(stage);
                var count = CountOf(player, achievement, key);
                // The order matters. TryAdd must run even while nothing is announced yet, so that
                // stages reached early are noted silently.
                if (count >= target && state.Reached.TryAdd(stage, Realm.Now) && state.IsAnnounced)
                    player.Send("SC_ACHIEVEMENT_CHANGE", new TableText { ["subID"] = stage, ["time"] = Realm.Now, ["curValue"] = count });
            }
        }
        // The first review with the feature open sends the whole list once, in place of a notice
        // for each stage.
        if (state.IsAnnounced) return;
        state.IsAnnounced = true;
        Push(player);
    }

    // Some stages have a counter each, whose key stands before the target.
    private (int? Key, int Target) AimOf(int stage) =>
        Tables.Row("achievement_stages", stage)!.Ints("param") is var aim && aim.Length > 1 ? (aim[0], aim[1]) : (null, aim[0]);

    /// <summary>
    /// The key is appended to the counter's name: "x" with key 3 reads "x3", and a null key leaves
    /// "x".
    /// </summary>
    private int CountOf(Player player, TableRow achievement, int? key = null) =>
        Realm.Feature<Tally>().Ever(player, achievement.Text("server_counts") + key);

    private TableText CounterOf(Player player, TableRow achievement)
    {
        // OfType drops the nulls, so only stages with a counter of their own remain.
        var keys = achievement.Ints("targetID").Select(stage => AimOf(stage).Key).OfType<int>().ToList();
        // Without keys one count serves all stages. With keys, "v" stays 0 and "t" lists the
        // pairs: counts of 12 and 0 for keys 3 and 4 make "3|12,4|0".
        return keys.Count == 0 ? new TableText { ["id"] = achievement.Id, ["v"] = CountOf(player, achievement) }
            : new TableText
            {
                ["id"] = achievement.Id, ["v"] = 0,
                ["t"] = string.Join(',', keys.Select(key => $"{key}|{CountOf(player, achievement, key)}"))
            };
    }

    private void Push(Player player)
    {
        var state = player.State<AchievementState>();
        // Each stage is sent as id, time and a flag that is 1 once its reward was claimed.
        var stages = state.Reached.Select(stage => $"{stage.Key}|{stage.Value}|{(state.Claimed.Contains(stage.Key) ? 1 : 0)}");
        player.Send("SC_ACHIEVEMENT_INFO", new TableText
        {
            ["records"] = Tables.Rows("achievements").Select(row => CounterOf(player, row)),
            ["completedRecord"] = string.Join(',', stages),
            ["honorNum"] = player.Profile.Honour,
            ["honorLevel"] = state.Rank,
        });
    }

    private void ClaimStage(Request request)
    {
        const string reply = "SC_GIVE_ACHIEVEMENT_REWARD";
        var (player, stage) = (request.Player, request.Int(0));
        var state = player.State<AchievementState>();
        // Add is false for a stage already claimed, which stops a second payment. It runs only for
        // a reached stage, so a refused request leaves no mark.
        Refusal.Unless(state.Reached.ContainsKey(stage) && state.Claimed.Add(stage), "no reward waits", reply, RewardReply.Refused);
        request.Reply(reply, RewardReply.Pay(player, Tables.Row("achievement_stages", stage)!));
        Push(player);
    }

    private void ClaimRank(Request request)
    {
        const string reply = "SC_GIVE_HONOR_REWARD";
        var (player, rank) = (request.Player, Tables.Row("achievement_honours", request.Int(0)));
        var state = player.State<AchievementState>();
        // Only the rank right after the present one can be due. The honour is compared, not spent.
        var isDue = rank != null && rank.Id == state.Rank + 1 && player.Profile.Honour >= rank.Int("param");
        Refusal.Unless(isDue, "that rank is not due", reply, RewardReply.Refused);
        // Raised before the answer is made, which then carries the new rank.
        state.Rank++;
        var answer = RewardReply.Pay(player, rank!);
        answer["level"] = state.Rank;
        request.Reply(reply, answer);
        player.Send("Backstage_SC_Notice", AchievementNotice, player.Profile.Name, rank!.Text("nameID"), "", 1, 0);
    }
}
