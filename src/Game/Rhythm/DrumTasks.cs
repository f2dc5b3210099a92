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

/// <summary>Holds a threat back until its sign may show (<see cref="Prompter.MayThreaten"/>).</summary>
public class WaitToShowSign : TreeTask
{
    public override Status OnTick() => Prompter.MayThreaten() ? Status.Success : Status.Running;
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
/// Asks the player for a command, or for a rest: runs its task as soon as it is its turn (<see cref="Prompter"/>). When it has to give way,
/// the task is broken off and this fails.
/// </summary>
public class Asks : Composite.Around
{
    /// <summary>The node that is shown while it has the turn.</summary>
    public string says = "";

    /// <summary>Those who want the same have their turn together.</summary>
    public string wants = "";

    public bool forRest;

    /// <summary>The task goes on when it has to give way, and only what is said waits for another turn.</summary>
    public bool lasts;

    /// <summary>After so many bars it gives way if anybody waits.</summary>
    public int bars = 4;

    /// <summary>Both sides stop striking by themselves until the end of it.</summary>
    public bool calms;

    /// <summary>What is asked for helps the army even when the foe whose skill asks has fallen.</summary>
    public bool outlivesFoe;

    /// <summary>The shortest riddle takes as long until it gives up.</summary>
    private const float Patience = 10;

    /// <summary>The seconds for which the player has been asked, and when they were last counted: several may ask at once.</summary>
    [Lasts(One.Fight)] private static float _askedFor, _countedAt;
    [Lasts(One.Fight)] private static bool _isAnswered;

    private bool _hasBegun;

    /// <summary>Whether the player has been asked for a good while, and has never given what anybody wanted.</summary>
    public static bool IsIgnored => !_isAnswered && _askedFor > Patience;

    private object Asker => wants == "" ? this : wants;

    /// <summary>The foe whose skill asks.</summary>
    private Role? Foe => Node.Get<MySkillBase>()?.Caster;

    public override void OnStart() => _hasBegun = false;

    public override Status OnTick()
    {
        if (Foe?.isDead() == true && !(_hasBegun && outlivesFoe)) return _hasBegun ? Status.Failure : Status.Running;
        // Near the end of the time limit nobody can wait any longer.
        var hasTurn = Prompter.Ask(Asker, calms ? Urgency.Calm : Urgency.Request, forRest, bars) || (calms && WaitForRest.IsTooLate);
        if (!hasTurn && !_hasBegun) return Status.Running;
        if (!hasTurn && !lasts) return Status.Failure;
        if (!_hasBegun) PianoInputController.Static_ClearTheSameAction();       // earlier commands are no answer
        _hasBegun = true;
        if (Now.Game > _countedAt) (_askedFor, _countedAt) = (_askedFor + Now.GameStep, Now.Game);
        Show(hasTurn);
        var status = TickChild();
        _isAnswered |= status == Status.Success;
        return status;
    }

    public override void OnEnd()
    {
        Prompter.Leave(Asker);
        Show(false);
        StoryDialogueBubble.HideDialogueBubble(Node.Get<Role>(), 0);
    }

    public override void OnPause(bool paused)
    {
        // A dazed or frozen foe would not hear the answer.
        var isHeld = paused && Foe?.IsHeld == true;
        if (isHeld) Show(false);
        Prompter.Pause(Asker, paused && !isHeld);
    }

    private void Show(bool isShown)
    {
        if (says != "") Node.Find(says)?.Shown = isShown;
    }
}

/// <summary>Runs until nothing has been drummed for 3 seconds of the music: a player who skips one bar drums again after 4.</summary>
public class WaitForRest : TreeTask
{
    public const float Seconds = 3;

    private const float TwoBeats = 1;
    private const int LastSeconds = 5;

    /// <summary>If set, it fails when the player still drums after so many seconds of the music, or the fight's time runs out.</summary>
    public float patience;

    private float _startedAt, _restsFrom;

    /// <summary>Whether the fight's time limit leaves no more time to ask.</summary>
    public static bool IsTooLate => FightManager.Current is { leftTimer: < LastSeconds };

    public override void OnStart() => _startedAt = _restsFrom = Now.Game;

    public override Status OnTick()
    {
        _restsFrom = GameData.pianoController is { IsComboing: false } drums ? Math.Max(_restsFrom, drums.DrummedAt) : Now.Game;
        var second = PianoInputController.InGameTime(1);
        var (asked, rested) = ((Now.Game - _startedAt) / second, (Now.Game - _restsFrom) / second);
        if (rested >= Seconds) return Status.Success;
        return patience > 0 && (IsTooLate || (asked >= patience && rested < TwoBeats)) ? Status.Failure : Status.Running;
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
