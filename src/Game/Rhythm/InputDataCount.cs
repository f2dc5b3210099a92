namespace Lantern.Game.Rhythm;

/// <summary>The drum statistics of one battle.</summary>
public class InputDataCount
{
    private readonly Dictionary<(CommondActionType Type, BattleCommondGroupResult Result), int> _commands = [];

    /// <summary>Taps that the drums took, on the beat or not.</summary>
    public int MInputCount { get; set; }

    /// <summary>The player's taps that were judged bad: off the beat, or during the army's answer.</summary>
    public int MBadCount { get; set; }

    /// <summary>The real seconds in which the drums could be played and heard. The beat keeps its tempo at any speed.</summary>
    public float DrummedSeconds { get; set; }

    /// <summary>Commands that the player completed.</summary>
    public int MCorrectCount { get; set; }

    /// <summary>Whether some commands were drummed for the player.</summary>
    public bool HasAutomatic => _commands.Values.Sum() > MCorrectCount;

    /// <summary>The longest combo that has ended.</summary>
    public int mComboCount { get; set; }

    /// <summary>Combos that ended because no command came in time, without a miss.</summary>
    public int LapsedComboCount { get; set; }

    /// <summary>Attacks and Breaks that the foes saw coming (<see cref="PianoInputController.IsStale"/>).</summary>
    public int StaleAttackCount { get; set; }

    public int mDazhaoUseCount { get; set; }
    public int MFeverCount { get; set; }
    public int mPerfectCount => _commands.Sum(entry => entry.Key.Result == BattleCommondGroupResult.PERFECT ? entry.Value : 0);

    public int MAttackCount => Count(CommondActionType.Attack);
    public int MMoveCount => Count(CommondActionType.Move);
    public int MDodgeCount => Count(CommondActionType.Dodge);
    public int MJumpCount => Count(CommondActionType.Jump);
    public int MWeatherCount => Count(CommondActionType.shake);
    public int MPofangCount => Count(CommondActionType.PoFang);
    public int MDefenseCount => Count(CommondActionType.Fanji);

    public int mGoodAttackCount => Count(CommondActionType.Attack, BattleCommondGroupResult.GOOD);
    public int mGoodMoveCount => Count(CommondActionType.Move, BattleCommondGroupResult.GOOD);
    public int mGoodDodgeCount => Count(CommondActionType.Dodge, BattleCommondGroupResult.GOOD);
    public int mGoodJumpCount => Count(CommondActionType.Jump, BattleCommondGroupResult.GOOD);
    public int mGoodPofangCount => Count(CommondActionType.PoFang, BattleCommondGroupResult.GOOD);
    public int mGoodDefenseCount => Count(CommondActionType.Fanji, BattleCommondGroupResult.GOOD);

    public int mPerfectAttackCount => Count(CommondActionType.Attack, BattleCommondGroupResult.PERFECT);
    public int mPerfectMoveCount => Count(CommondActionType.Move, BattleCommondGroupResult.PERFECT);
    public int mPerfectDodgeCount => Count(CommondActionType.Dodge, BattleCommondGroupResult.PERFECT);
    public int mPerfectJumpCount => Count(CommondActionType.Jump, BattleCommondGroupResult.PERFECT);
    public int mPerfectPofangCount => Count(CommondActionType.PoFang, BattleCommondGroupResult.PERFECT);
    public int mPerfectDefenseCount => Count(CommondActionType.Fanji, BattleCommondGroupResult.PERFECT);

    public void Add(CommondActionType type, BattleCommondGroupResult result) => _commands[(type, result)] = Count(type, result) + 1;

    public void resetCount()
    {
        _commands.Clear();
        MInputCount = MBadCount = MCorrectCount = mComboCount = mDazhaoUseCount = MFeverCount = StaleAttackCount = LapsedComboCount = 0;
        DrummedSeconds = 0;
    }

    /// <summary>The counts as analytics reports carry them.</summary>
    public OrderedDictionary<string, string> GetOrderMap() => new()
    {
        ["Attack"] = $"{MAttackCount}",
        ["Move"] = $"{MMoveCount}",
        ["Jump"] = $"{MJumpCount}",
        ["Defence"] = $"{MDefenseCount}",
        ["Pofang"] = $"{MPofangCount}",
        ["Dodge"] = $"{MDodgeCount}",
        ["Dazhao"] = $"{mDazhaoUseCount}",
        ["ComboCount"] = $"{mComboCount}",
        ["InputCount"] = $"{MInputCount}",
        ["CorrectCount"] = $"{MCorrectCount}",
    };

    private int Count(CommondActionType type, BattleCommondGroupResult result) => _commands.GetValueOrDefault((type, result));

    // Asked for during the fight. A query of such pairs would be compiled only then, and hold up the frame.
    private int Count(CommondActionType type)
    {
        var count = 0;
        foreach (var (command, times) in _commands) count += command.Type == type ? times : 0;
        return count;
    }
}
