/*
 * Settles a tree task's comparison as a plain yes or no, with the measured value on the left and
 * the setting on the right.
 */
namespace Lantern.Game.Battle.Units;

/// <summary>How a task compares a value with its setting.</summary>
public enum PowerPointType { More, Less, Equal, MoreEqual, LessEqual }

public static class Comparisons
{
    /// <summary>
    /// Equal is exact, without tolerance; an undefined kind never holds.
    /// </summary>
    public static bool Holds(this PowerPointType kind, float value, float setting) => kind switch
    {
        PowerPointType.More => value > setting,
        PowerPointType.Less => value < setting,
        PowerPointType.Equal => value == setting,
        PowerPointType.MoreEqual => value >= setting,
        PowerPointType.LessEqual => value <= setting,
        _ => false,
    };
}
