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

/// <summary>Runs until nothing has been drummed for 3 seconds of the music: a player who skips one bar drums again after 4.</summary>
public class WaitForRest : TreeTask
{
    public const float Seconds = 3;

    [Lasts(One.Fight)] private static float _askedAt = float.MinValue;

    private float _restsFrom;

    /// <summary>Whether somebody on the stage is asking for a rest now.</summary>
    public static bool IsAsked => Now.Game - _askedAt < 0.25f;

    public override void OnStart() => _restsFrom = Now.Game;

    public override Status OnTick()
    {
        _askedAt = Now.Game;
        _restsFrom = GameData.pianoController is { IsComboing: false } drums ? Math.Max(_restsFrom, drums.DrummedAt) : Now.Game;
        return Now.Game - _restsFrom < PianoInputController.InGameTime(Seconds) ? Status.Running : Status.Success;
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
