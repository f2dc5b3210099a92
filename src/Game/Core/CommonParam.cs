/*
 * Gives shared text constants for directions and loops; some texts differ from their constants'
 * names in more than case, so refer to the constant instead of typing its text.
 */
namespace Lantern.Game.Core;

/// <summary>Names of directions and loops that several features share.</summary>
public static class CommonParam
{
    public const string HORIZONTAL_LEFT = "HorizontalLeft";
    public const string HORIZONTAL_RIGHT = "HorizontalRight";
    public const string HORIZONTAL_VERTICAL_NONE = "HorizontalVertialNone";
    public const string VERTICAL_UP = "VerticalUp";
    public const string VERTICAL_DOWN = "VerticalDown";
    public const string FIXED_FRAME_LOOP = "FIXED_FRAME_LOOP";
    public const string SECOND_LOOP = "SECOND_LOOP";
}
