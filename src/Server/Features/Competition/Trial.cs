/*
 * Keeps what each role has done on the floors of the trial and answers the client's requests about
 * them. Control runs from choosing to reward: Pick stores a floor's handicaps, IsOpen demands at
 * least one, and RecordWin turns them into a score and, when it beats the best, notes the run.
 * Claim and Sweep then pay by that best score. All of this shares the role's TrialState, where a
 * floor gets its record through Of, while Push, HasPassed and Picked look without creating one.
 */
namespace Lantern.Server;

/// <summary>A role's record of one floor of the trial.</summary>
public sealed class TrialFloor
{
    /// <summary>
    /// The highest sum of handicap scores with which the floor was won. Only a win that beats it
    /// changes it, together with PassedAt and the other Best members, so these describe one and the
    /// same run.
    /// </summary>
    public int Best { get; set; }

    /// <summary>When the best score was made, in Unix seconds; 0 until the floor is passed.</summary>
    [Moment] public long PassedAt { get; set; }

    /// <summary>The handicaps chosen for the next fight.</summary>
    public List<int> Picked { get; set; } = [];

    /// <summary>The handicaps and the army of the best run.</summary>
    public List<int> BestPicked { get; set; } = [];

    public List<Fighter> BestArmy { get; set; } = [];

    /// <summary>The skills that the soul weapon and the passive places lent in that run.</summary>
    public List<int> BestSkills { get; set; } = [];

    public int BestWeapon { get; set; }

    /// <summary>The goals that the player has reached on this floor.</summary>
    public HashSet<int> Stars { get; set; } = [];

    /// <summary>The places, from 0, of the score rewards that were taken.</summary>
    public HashSet<int> Taken { get; set; } = [];
}

/// <summary>A role's floors, and the one last looked at.</summary>
public sealed class TrialState
{
    /// <summary>
    /// Keyed by the floor's row id in "trial_levels". A missing key means the same as an empty
    /// record.
    /// </summary>
    public Dictionary<int, TrialFloor> Floors { get; set; } = [];
    /// <summary>
    /// A floor's id, or 0 while none has been looked at; Push then leaves it out of the reply.
    /// </summary>
    public int Last { get; set; }

    /// <summary>
    /// Stores a new record at the first call for a floor, so that what the caller changes in the
    /// result is kept. The id is not checked here.
    /// </summary>
    public TrialFloor Of(int levelId) => Floors.TryGetValue(levelId, out var floor) ? floor : Floors[levelId] = new TrialFloor();
}

/// <summary>
/// The trial: each handicap that the player picks makes the foes stronger and adds to the score. <see cref="Levels"/> runs the fight.
/// </summary>
public sealed partial class Trial : Feature
{
    private const int OpenFunction = 73, MostSweeps = 999;

    public Trial(Realm realm) : base(realm)
    {
        // With an argument the client asks for one chapter, without one for all floors.
        On("CS_DIVINE_TRIAL_INFO", request => Push(request.Player, request.Count > 0 ? request.Int(0) : null));
        On("CS_SET_TRIAL_SKILL", Pick);
        // FloorOf refuses an unknown id before anything is stored.
        On("CS_SET_LAST_TRIAL_LEVEL", request => request.Player.State<TrialState>().Last = FloorOf(request, 0).Id);
        On("CS_GET_TRIAL_REWARD", Claim);
        On("CS_DIVINE_PURGE", Sweep);
        On("CS_ReqRank", TellBoard);
        On("CS_GET_MAX_SCORE_INFO", TellOwnRow);
        On("CS_ReqRankDetailedInfo", TellLineUp);
    }

    public bool IsFloor(int levelId) => Tables.Row("trial_levels", levelId) != null;

    /// <summary>
    /// For a floor without a record the comparison is of null with 0, which is false, so it counts
    /// as not passed.
    /// </summary>
    public static bool HasPassed(Player player, int levelId) => player.State<TrialState>().Floors.GetValueOrDefault(levelId)?.PassedAt > 0;

    /// <summary>The floor is unlocked, and at least one handicap is picked.</summary>
    public bool IsOpen(Player player, int levelId) => player.Locks.IsOpen(OpenFunction) && Picked(player, levelId).Count > 0
        && player.State<CampaignState>().IsWon(Tables.Row("trial_levels", levelId)!.Int("openCondition"));

    /// <summary>The skills that the picked handicaps give the foes' leader on a floor.</summary>
    public IEnumerable<int> LeadersSkills(Player player, int levelId)
    {
        // The second number of a handicap's group tells whom it serves, and only this value is the
        // leader's. With the groups (7, 4) and (9, 1) and both handicaps picked, the result is 7
        // alone.
        const int LeadersSkill = 4;
        var handicaps = Tables.Row("trial_levels", levelId)?.Groups("handicaps", ',', '|') ?? [];
        return handicaps.Where(handicap => handicap[1] == LeadersSkill).Select(handicap => handicap[0])
            .Where(Picked(player, levelId).Contains);
    }

    /// <summary>
    /// Expects the id of an existing floor. The goals are added to those of earlier wins whatever
    /// the score, while the record of the best run changes only when the score rises.
    /// </summary>
    public void RecordWin(Player player, int levelId, IEnumerable<int> stars)
    {
        var floor = player.State<TrialState>().Of(levelId);
        floor.Stars.UnionWith(stars);
        // Adds up the pool's scores of the picked handicaps: picks worth 10 and 20 make 30. A pick
        // that is not in the pool adds nothing.
        var score = Pool(Tables.Row("trial_levels", levelId)!).Where(skill => floor.Picked.Contains(skill.Id)).Sum(skill => skill.Score);
        player.Did(Deed.TrialFight);
        // An equal score keeps the older run and its time. Since Best starts at 0, a win worth 0
        // leaves the floor unpassed.
        if (score > floor.Best)
        {
            // Only the gain is reported, so the deeds of one floor add up to its best score: 30
            // after 20 counts 10. This must come before Best is overwritten, or the difference
            // would be 0.
            player.Did(Deed.TrialScore, score - floor.Best);
            (floor.Best, floor.PassedAt, floor.BestPicked) = (score, Realm.Now, [.. floor.Picked]);
            floor.BestArmy = player.State<StandingState>().Army;
            floor.BestWeapon = Realm.Feature<SoulWeapons>().Carried(player);
            floor.BestSkills = [.. Realm.Feature<SoulWeapons>().Skills(player)
                .Concat(Realm.Feature<LineUp>().Passives(player)).Where(id => id > 0).Distinct()];
        }
        Push(player, null);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        // Waits for this one step of the login, and spares roles that have no record of any floor.
        if (step == LoginStep.Badges && player.State<TrialState>().Floors.Count > 0) Push(player, null);
    }

    /// <summary>
    /// Gives the stored list, or a fresh empty one if the floor has no record; what is added to the
    /// latter is not kept.
    /// </summary>
    private static List<int> Picked(Player player, int levelId) =>
        player.State<TrialState>().Floors.GetValueOrDefault(levelId)?.Picked ?? [];

    /// <summary>
    /// Takes the first and third number of each group as id and score, and passes over the second.
    /// </summary>
    private static IEnumerable<(int Id, int Score)> Pool(TableRow level) =>
        level.Groups("buffPool", ',', '|').Select(skill => (skill[0], skill[2]));

    /// <summary>
    /// Lets the request handlers go on with a row that surely exists; an unknown id ends the
    /// request with a refusal.
    /// </summary>
    private TableRow FloorOf(Request request, int index) =>
        Tables.Row("trial_levels", request.Int(index)) ?? throw new Refusal("there is no such floor");

    /// <summary>
    /// Sends the records of one chapter's floors, or of all when the chapter is null. Floors never
    /// tried are sent too, with zeros.
    /// </summary>
    private void Push(Player player, int? chapter)
    {
        var state = player.State<TrialState>();
        var levels = Tables.Rows("trial_levels").Where(level => chapter == null || level.Int("chapterId") == chapter);
        var reply = new TableText { ["data"] = levels.Select(Record), ["retCode"] = 0 };
        // The reply names either the chapter that was asked for or the floor last looked at, never
        // both.
        if (chapter != null) reply["chapterId"] = chapter;
        else if (state.Last != 0) reply["levelID"] = state.Last;
        player.Send("SC_DIVINE_TRIAL_INFO", reply);

        TableText Record(TableRow level)
        {
            var floor = state.Floors.GetValueOrDefault(level.Id) ?? new TrialFloor();
            // One flag for each reward in the table's order: of three rewards with only the second
            // taken, this makes "0,1,0".
            var taken = level.Groups("scoreReward", ',', '|').Select((_, place) => floor.Taken.Contains(place) ? 1 : 0);
            var record = new TableText
            {
                ["levelID"] = level.Id, ["maxScore"] = floor.Best, ["completionTime"] = floor.PassedAt,
                ["scoreRewardState"] = string.Join(',', taken), ["stars"] = string.Join(',', floor.Stars),
            };
            if (floor.Picked.Count > 0) record["selectSkill"] = string.Join(',', floor.Picked);
            return record;
        }
    }

    // Not during a fight: its score is that of the handicaps with which it began.
    private void Pick(Request request)
    {
        // Filters the pool by the wanted ids rather than the reverse, so foreign ids and
        // duplicates drop out and the pool's order holds. With 3 and 5 in the pool, "5,99,5"
        // stores only 5. An empty text matches nothing and so clears the choice.
        var (player, level, wanted) = (request.Player, FloorOf(request, 0), request.Text(1).Split(','));
        Refusal.Unless(player.Map.IsCity, "handicaps are picked in the city");
        player.State<TrialState>().Of(level.Id).Picked = [.. Pool(level).Select(skill => skill.Id).Where(id => wanted.Contains($"{id}"))];
        request.Reply("SC_SET_TRIAL_SKILL", new TableText { ["retCode"] = 0 });
    }

    /// <summary>
    /// Pays in one go each score reward that the best score has reached and that was not yet taken.
    /// </summary>
    private void Claim(Request request)
    {
        const string reply = "SC_GET_TRIAL_REWARD";
        var (player, level) = (request.Player, FloorOf(request, 0));
        var floor = player.State<TrialState>().Of(level.Id);
        // A group holds item, count and needed score. Index adds the place from 0, which is what
        // Taken stores. With needed scores of 10, 20 and 30, a best of 20 and place 0 taken, only
        // place 1 is due. ToList fixes this choice before Taken changes below; a lazy query would
        // find nothing afterwards.
        var due = level.Groups("scoreReward", ',', '|').Index()
            .Where(reward => reward.Item[2] <= floor.Best && !floor.Taken.Contains(reward.Index)).ToList();
        Refusal.Unless(due.Count > 0, "no reward is waiting", reply, RewardReply.Refused);
        floor.Taken.UnionWith(due.Select(reward => reward.Index));
        var paid = Pay(player, due.Select(reward => new Gain(reward.Item[0], reward.Item[1])));
        // The client is told places from 1, so place 0 goes out as 1.
        paid["indexList"] = string.Join(',', due.Select(reward => reward.Index + 1));
        request.Reply(reply, paid);
    }

    /// <summary>
    /// Repeats a passed floor's rewards for stamina without a fight. The goods depend on the best
    /// score, and both cost and rewards grow with the number of sweeps.
    /// </summary>
    private void Sweep(Request request)
    {
        const string reply = "SC_DIVINE_PURGE";
        var (player, level, times) = (request.Player, FloorOf(request, 0), request.Int(1, 1, MostSweeps));
        Refusal.Unless(!Levels.IsFighting(player), "in a fight", reply, RewardReply.Refused);
        // The stamina is asked for last, since TryTake also takes it: an unpassed floor must cost
        // nothing. Ten sweeps at a cost of 6 take 60.
        var isPaid = HasPassed(player, level.Id) && player.Bag.TryTake(Currency.Stamina, times * level.Int("cost"));
        Refusal.Unless(isPaid, "the floor cannot be swept so often", reply, RewardReply.Refused);
        var best = player.State<TrialState>().Of(level.Id).Best;
        var bands = level.Text("purgeReward").Split(';').Select(band => band.Split('|')).ToList();
        // Picks the first band whose bound, its second field, lies above the best score; beyond
        // all bounds the last band holds. With bounds 10, 20 and 30, a best of 10 gets the second
        // band and a best of 45 the third. The third field lists goods as id and count, such as
        // "101_2".
        var goods = (bands.Find(band => best < int.Parse(band[1])) ?? bands[^1])[2].Split(',').Select(reward => reward.Split('_'));
        var paid = Pay(player, goods.Select(reward => new Gain(int.Parse(reward[0]), times * int.Parse(reward[1]))));
        (paid["purgeNum"], paid["levelID"]) = (times, level.Id);
        // The talents raise the experience of a single run; the number of sweeps multiplies it
        // afterwards.
        var experience = Realm.Feature<Talents>().Raised(player, "exp", Levels.Reward(player, level, level.Int("exp")));
        player.Bag.Add(Currency.Experience, times * experience);
        player.Did(Deed.TrialFight, times);
        request.Reply(reply, paid);
    }

    /// <summary>
    /// The bag and the client's list get the same merged gains, so the reply shows what was added.
    /// </summary>
    private static TableText Pay(Player player, IEnumerable<Gain> rewards)
    {
        var gains = Gain.Merged(rewards);
        player.Bag.Add(gains);
        return new TableText { ["rewardItem"] = RewardReply.Listed(gains), ["retCode"] = 0 };
    }
}
