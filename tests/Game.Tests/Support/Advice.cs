using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

/// <summary>
/// What the lines of the harder levels ask for: the command that this moment wants, or none while any will do. Lines about foes who say in
/// the strip over the stage what helps need no entry.
/// </summary>
public static partial class Advice
{
    /// <summary>A bar without a command.</summary>
    public const string Rest = "";

    public static string? Wanted =>
        (EarlierLands.GetValueOrDefault(Level) ?? LaterLands.GetValueOrDefault(Level))?.Invoke() ?? OnTheStrip();

    private static int Level => BattlePlayThrough.Fight.CurLevelDBNode!.id;

    private static PianoInputController Drums => GameData.pianoController!;

    /// <summary>How often in a row the army has just been given this command.</summary>
    private static int InARow(CommondActionType command) => Drums.theSameAction == command ? Drums.theSameActionTimer : 0;

    /// <summary>The command that a foe's or a prop's own note asks for at once. The sign of a great blow is none of these.</summary>
    private static string? OnTheStrip() => Drummer.MustDodge ? null
        : StageNote.Shown.Where(note => note.isUrgent && !note.text.Contains('！'))
            .SelectMany(note => Drummer.Words.Where(word => note.text.Contains(word.Key)))
            .Select(word => word.Value).FirstOrDefault();

    /// <summary>Never the same command twice in a row.</summary>
    private static string? NeverTwice() => Drummer.MustDodge ? null : Drums.theSameAction switch
    {
        CommondActionType.Attack => Pad.Break,
        CommondActionType.None => null,
        _ => Pad.Attack,
    };

    /// <summary>A Break, two Attacks, and again.</summary>
    private static string? BreakThenTwoAttacks() => Drummer.MustDodge ? null
        : InARow(CommondActionType.Attack) is > 0 and < 2 || InARow(CommondActionType.PoFang) > 0 ? Pad.Attack : Pad.Break;
}
