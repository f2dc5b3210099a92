namespace Lantern.Game.World;

public enum TrialLevelState { Lock, Unlocked, Pass }

public enum ReceiveState { NotCanReceive, CanReceive, Received }

/// <summary>The reward for reaching a score.</summary>
public record IntegralInfo(int integral, ItemInfo itemInfo)
{
    public ReceiveState state;
}

/// <summary>A handicap of a level's pool: its skill, its class of difficulty and what it adds to the score.</summary>
public record PassiveSkill(int id, int difficult = 0, int integral = 0, int camp = 0);

/// <summary>What a sweep brings with a best score from the lower bound to below the upper.</summary>
public record SweepInfo(int integralLower, int integralUpper, List<ItemInfo> rewards);

/// <summary>One floor of the trial, with the player's record and choice.</summary>
public class TrialLevelInfo(TrialLevelDBNode row)
{
    private const int ConditionText = 11522008;

    public readonly TrialLevelDBNode trialLevelDB = row;
    public readonly List<int> currentPassiveSkill = [];

    /// <summary>The kinds of the goals that some fight here has reached.</summary>
    public readonly HashSet<int> stars = [];

    /// <summary>0 until the level is passed.</summary>
    public int passTime;

    /// <summary>The best score before the running or last fight.</summary>
    public int lastIntegral;

    public int highestIntegral;

    public int levelID => trialLevelDB.id;
    public string trialName => NameOf(trialLevelDB);
    public string trialIcon => trialLevelDB.levelIcon;
    public int Cost => trialLevelDB.cost;

    public string trialCondition => ConfigManager.Instance.getLevelByDBNode(trialLevelDB.openCondition) is { } level
        ? this.GetText(ConditionText, 0, LevelTexts.Title(level))
        : "";

    public TrialLevelState TrialType => LockFunction.Instance.IsLevel(trialLevelDB.openCondition) ? TrialLevelState.Lock
        : passTime != 0 ? TrialLevelState.Pass : TrialLevelState.Unlocked;

    public List<IntegralInfo> IntegralRewards => field ??=
        [.. Groups(trialLevelDB.scoreReward, '|').Select(reward => new IntegralInfo(reward[2], new ItemInfo(reward[0], reward[1])))];

    public OrderedDictionary<int, PassiveSkill> LevelSkill => field ??= new(Groups(trialLevelDB.buffPool, '|')
        .Select(skill => KeyValuePair.Create(skill[0], new PassiveSkill(skill[0], skill[1], skill[2], skill[3]))));

    public List<SweepInfo> SweepInfos => field ??=
    [
        .. trialLevelDB.purgeReward.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(band => band.Split('|')).Select(band =>
            new SweepInfo(ColumnText.Int(band[0]), ColumnText.Int(band[1]),
                [.. Groups(band[2], '_').Select(item => new ItemInfo(item[0], item[1]))])),
    ];

    public int MaxIntegral => IntegralRewards.Count;

    /// <summary>The picked handicaps as the server reads them.</summary>
    public string SelectedSkill => string.Join(',', currentPassiveSkill);

    public int CurrentIntegral => currentPassiveSkill.Sum(id => LevelSkill.GetValueOrDefault(id)?.integral ?? 0);

    /// <summary>How many sweeps the player's stamina pays.</summary>
    public int Sweeps => Cost > 0 ? RoleManager.Instance.GetPower() / Cost : 0;

    /// <summary>Reads a list of numbers; in table texts "^" stands for the comma.</summary>
    public static List<int> Numbers(string? list) =>
        [.. (list ?? "").Split([',', '^'], StringSplitOptions.RemoveEmptyEntries).Select(piece => ColumnText.IntOrZero(piece))];

    public List<ItemInfo>? GetSweepReward() =>
        (SweepInfos.Find(band => band.integralLower <= highestIntegral && highestIntegral < band.integralUpper)
            ?? SweepInfos.LastOrDefault())?.rewards;

    /// <summary>A foe's numbers, raised by the picked handicaps.</summary>
    public FoeAttribueDBNode Handicapped(FoeAttribueDBNode plain)
    {
        var picked = Groups(trialLevelDB.handicaps, '|').Where(handicap => currentPassiveSkill.Contains(handicap[0])).ToList();
        var (life, attack, defence, foe) = (Factor(1), Factor(2), Factor(3), plain.Clone());
        (foe.Hp, foe.Df, foe.At) = (MathF.Round(foe.Hp * life), foe.Df * defence, foe.At * attack);
        (foe.AtMin, foe.AtMax) = ((int)(foe.AtMin * attack), (int)(foe.AtMax * attack));
        return foe;

        float Factor(int measure) => 1 + picked.Where(handicap => handicap[1] == measure).Sum(handicap => handicap[2]) / 100f;
    }

    /// <summary>Takes over the server's record of the level.</summary>
    public void Resolve(ReplyTable record)
    {
        passTime = record.Int("completionTime");
        highestIntegral = record.Int("maxScore");
        stars.Clear();
        stars.UnionWith(Numbers(record["stars"]));
        if (record.Has("selectSkill"))
        {
            currentPassiveSkill.Clear();
            currentPassiveSkill.AddRange(Numbers(record["selectSkill"]));
        }
        var taken = Numbers(record["scoreRewardState"]);
        if (taken.Count != MaxIntegral) return;
        foreach (var (reward, isTaken) in IntegralRewards.Zip(taken))
            reward.state = isTaken == 1 ? ReceiveState.Received
                : highestIntegral < reward.integral ? ReceiveState.NotCanReceive : ReceiveState.CanReceive;
    }

    private static string NameOf(LevelDBNode level) => level.GetText(ColumnText.IntOrZero(level.name));

    private static IEnumerable<int[]> Groups(string column, char inner) =>
        column.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(group => group.Split(inner).Select(piece => ColumnText.Int(piece)).ToArray());
}
