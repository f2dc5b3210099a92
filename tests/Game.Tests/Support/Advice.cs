using Pad = Lantern.Game.Tests.BattlePlayThrough.Pad;

namespace Lantern.Game.Tests;

/// <summary>
/// What the lines of the harder levels ask for: the command that this moment wants, or none while any will do. A line that asks for nothing
/// but what a steady drummer does anyway has no entry.
/// </summary>
public static partial class Advice
{
    /// <summary>A bar without a command.</summary>
    public const string Rest = "";

    public static string? Wanted =>
        BattlePlayThrough.Fight.CurLevelDBNode!.id is var level && (EarlierLands.GetValueOrDefault(level) ?? LaterLands.GetValueOrDefault(level)) is { } line
            ? line() : null;

    private static PianoInputController Drums => GameData.pianoController!;

    /// <summary>How often in a row the army has just been given this command.</summary>
    private static int InARow(CommondActionType command) => Drums.theSameAction == command ? Drums.theSameActionTimer : 0;

    /// <summary>Another command after two Attacks in a row.</summary>
    private static string? NoThirdAttack() => InARow(CommondActionType.Attack) >= 2 ? Pad.Break : null;
}
