namespace Lantern.Game.Battle.Stage;

/// <summary>
/// How high the units of a fight may reach, from the middle of the screen. Above are the strips of the HUD: a line of advice and, for two
/// drums, a row of commands over it. A unit's signs, bars and words end below them, however tall it is.
/// </summary>
public static class HudEdge
{
    /// <summary>The middle of the line of advice, as in the HUD's templates, and how far the row of commands moves it down.</summary>
    public const float Advice = 228, RoomForCommands = 26;

    /// <summary>The lower edge of that line without the row of commands, and with it.</summary>
    public const float High = Advice - 20, Low = High - RoomForCommands;

    /// <summary>The lower edge of the window in which an ultimate counts taps.</summary>
    public const float UnderUltimate = 114;

    /// <summary>The line on which the units stand.</summary>
    public const float Ground = -166;
}
