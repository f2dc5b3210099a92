namespace Lantern.Game.Rhythm;

// Tasks by which the trees of monsters, levels and the army look at the player's drumming.

/// <summary>Whether the army is in fever.</summary>
public class isFever : TreeCheck
{
    public override Status OnTick() => When(GameData.pianoController is { isFever: true });
}

public enum IsComboingType { Idle, Combo }

/// <summary>Whether a command is being entered, or none is.</summary>
public class IsComboing : TreeCheck
{
    public IsComboingType type = IsComboingType.Combo;

    public override Status OnTick() => When(GameData.pianoController?.IsComboing == (type == IsComboingType.Combo));
}

/// <summary>Whether the ultimate's gauge lies between two shares.</summary>
public class IsEnergyValue : TreeCheck
{
    public float min, max = 1;

    public override Status OnTick() => When(PianoInputController._dazhaoValeu >= min && PianoInputController._dazhaoValeu <= max);
}

/// <summary>Whether one command has come so many times in a row.</summary>
public class IsTheSameAction : TreeCheck
{
    public CommondActionType type, currType;
    public int quantity, currQuantity;

    public override Status OnTick()
    {
        PianoInputController.Static_TheSameAction(out currType, out currQuantity);
        return When(currType == type && currQuantity >= quantity);
    }
}

/// <summary>Forgets the run of equal commands.</summary>
public class ClearTheSameAction : TreeTask
{
    public override void OnStart() => PianoInputController.Static_ClearTheSameAction();
}

/// <summary>Gives the player the time for so many commands, which take longer on two drums.</summary>
public class WaitBars : TreeWait
{
    public int bars;

    public override void OnStart()
    {
        base.OnStart();
        waitDuration = bars * TwoDrums.Bar;
    }
}

/// <summary>Holds a threat back until the player has the time to answer its sign.</summary>
public class WaitToShowSign : TreeTask
{
    public override Status OnTick() => TwoDrums.LeaveTimeForASign ? Status.Success : Status.Running;
}

/// <summary>
/// The same for a foe's second skill. Fails if the foe has none and, at double speed, at every other turn, so that the player has to answer
/// as seldom as ever: the foe then strikes as usual.
/// </summary>
public class WaitToThrow : WaitToShowSign
{
    private const float WholeTurn = 0.99f;

    public Var<int> skillID = -1;

    private float _turns;

    public override void OnStart() => _turns = (_turns < WholeTurn ? _turns : 0) + 1 / TwoDrums.TimeToAnswer;

    public override Status OnTick() => skillID.Value < 0 || _turns < WholeTurn ? Status.Failure : base.OnTick();
}

/// <summary>
/// Runs until nothing has been drummed for 3 seconds of the music: a player who skips one bar drums again after 4. While it asks for the
/// rest, foes begin no great blow, as nobody could rest and dodge it. It asks for a while, then lets them fight on and asks again.
/// </summary>
public class WaitForRest : TreeTask
{
    public const float Seconds = 3;

    private const float Asks = 10, AsksEvery = 25, TwoBeats = 1;
    private const int LastSeconds = 5;

    [Lasts(One.Fight)] private static float _askedAt = float.MinValue;

    /// <summary>
    /// If set, it asks all the time, and fails when the player still drums after so many seconds of the music, or the fight's time runs out.
    /// </summary>
    public float patience;

    private float _startedAt, _restsFrom;

    /// <summary>Whether somebody on the stage is asking for a rest now.</summary>
    public static bool IsAsked => FightTime.StillHolds(_askedAt);

    /// <summary>Whether the fight's time limit leaves no more time to ask.</summary>
    public static bool IsTooLate => FightManager.Current is { leftTimer: < LastSeconds };

    public static void Ask() => _askedAt = Now.Game;

    public override void OnStart() => _startedAt = _restsFrom = Now.Game;

    public override Status OnTick()
    {
        _restsFrom = GameData.pianoController is { IsComboing: false } drums ? Math.Max(_restsFrom, drums.DrummedAt) : Now.Game;
        var second = PianoInputController.InGameTime(1);
        var (asked, rested) = ((Now.Game - _startedAt) / second, (Now.Game - _restsFrom) / second);
        if (rested >= Seconds) return Status.Success;
        if (patience > 0 && (IsTooLate || (asked >= patience && rested < TwoBeats))) return Status.Failure;
        if (patience > 0 || asked % AsksEvery < Asks) Ask();
        return Status.Running;
    }

    /// <summary>An extra blow pauses the trees. What was asked before still holds after it.</summary>
    public override void OnPause(bool paused)
    {
        if (IsAsked) _askedAt = paused ? float.MaxValue : Now.Game;
    }
}

/// <summary>Lets the great blows that have begun fall, and foes begin no other: then the player is free to rest.</summary>
public class WaitToAskForRest : TreeTask
{
    /// <summary>A blow shows its warning a second after its beginning.</summary>
    private const float UntilTheWarning = 1.2f;

    [Lasts(One.Fight)] private static float _waitedAt = float.MinValue;
    [Lasts(One.Fight)] private static bool _isCalm;

    /// <summary>From now until the rest is over, no unit of either side strikes by itself. Commands are still carried out.</summary>
    public bool calms;

    private float _warnedAt;

    public static bool IsWaiting => FightTime.StillHolds(_waitedAt);

    public static bool IsCalm => _isCalm && (IsWaiting || WaitForRest.IsAsked);

    public override void OnStart() => (_warnedAt, _isCalm) = (Now.Game, calms);

    public override Status OnTick()
    {
        _waitedAt = Now.Game;
        if (EffectMoveToRole.IsAwaited) _warnedAt = Now.Game;
        return Now.Game - _warnedAt < UntilTheWarning && !WaitForRest.IsTooLate ? Status.Running : Status.Success;
    }

    public override void OnPause(bool paused) => _warnedAt = Now.Game;
}

/// <summary>A wait during which the drums go on resting.</summary>
public class WaitAtRest : TreeWait
{
    public override Status OnTick()
    {
        WaitForRest.Ask();
        return base.OnTick();
    }
}

/// <summary>Whether nothing has been drummed for the same time.</summary>
public class HasRested : TreeCheck
{
    public override Status OnTick() =>
        When(GameData.pianoController is { } drums && Now.Game - drums.DrummedAt >= PianoInputController.InGameTime(WaitForRest.Seconds));
}

/// <summary>Lowers the combo; with a count below 0, by the number that the owner's mystery gives.</summary>
public class ReduceCombos : TreeTask
{
    public int reduce = -1;
    public FoeControl? control;

    public override void OnWake() => control = Node.Get<FoeControl>() ?? Node.Parent?.Get<FoeControl>();

    public override void OnStart()
    {
        var mystery = reduce < 0 ? control?.MysteryParameter : null;
        GameData.pianoController?.reduceCombo(mystery == null ? reduce : int.Parse(mystery.Split('_')[0]));
    }
}
