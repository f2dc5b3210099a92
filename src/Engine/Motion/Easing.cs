/*
 * Turns the share of time passed into the share of movement done; the first case settles both
 * ends, so the formulas get only what lies between.
 */
namespace Lantern.Engine;

public enum Ease { Linear, In, Out, InOut, OutCubic, InOutExpo, InBack, OutBack, Bounce }

/// <summary>The shapes of movement, from 0 at the start to 1 at the end.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>
    /// InBack dips below 0 before it rises, and OutBack, its mirror, passes 1 before it settles.
    /// </summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        _ when t is <= 0 or >= 1 => Math.Clamp(t, 0, 1),
        Ease.In => t * t,
        Ease.Out => t * (2 - t),
        Ease.InOut => t * t * (3 - 2 * t),
        Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.InOutExpo => t < 0.5f ? MathF.Pow(2, 20 * t - 10) / 2 : 1 - MathF.Pow(2, 10 - 20 * t) / 2,
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => 1 - Ease.InBack.At(1 - t),
        Ease.Bounce => Bounce(t * 2.75f),
        _ => t,
    };

    /// <summary>
    /// Takes 0 to 2.75. The arcs meet at height 1: at 2, both 0.25 + 0.75 and 0.0625 + 0.9375.
    /// </summary>
    private static float Bounce(float t) => t switch
    {
        < 1 => t * t,
        < 2 => (t - 1.5f) * (t - 1.5f) + 0.75f,
        < 2.5f => (t - 2.25f) * (t - 2.25f) + 0.9375f,
        _ => (t - 2.625f) * (t - 2.625f) + 0.984375f,
    };
}
