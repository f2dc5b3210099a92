namespace Lantern.Game.Battle.Skills;

/// <summary>
/// The time from one great blow to the next changes, so that a player has to look for the sign and cannot count to it. In each three gaps
/// one is a bar shorter and one a bar longer, in any order: a long fight has as many blows as with even gaps, and no two come too close.
/// </summary>
internal static class GreatBlowGaps
{
    private const float Bar = 2 / 11f;

    [Lasts(One.Fight)] private static readonly List<float> Left = [];

    /// <summary>By what the usual time until the next great blow is multiplied. The first one of a fight comes at its usual time.</summary>
    [field: Lasts(One.Fight)] public static float Share { get; private set; } = 1;

    /// <summary>Draws the next gap, as a great blow has just begun.</summary>
    public static void DrawNext()
    {
        if (Left.Count == 0) Left.AddRange([1 - Bar, 1, 1 + Bar]);
        var place = Chance.Int(0, Left.Count);
        Share = Left[place];
        Left.RemoveAt(place);
    }
}
