namespace Lantern.Rules;

/// <summary>The harder roads and the trial keep up with whoever walks them: no foe there is below the player, and a win pays by the foes' level.</summary>
public static class FoePace
{
    // Coins grow with the foes' level, and are so many levels ahead at the first.
    private const int Start = 5;

    /// <param name="written">The foes' level in the table.</param>
    /// <param name="player">That of who comes.</param>
    public static int FoeLevel(int written, bool keepsUp, int player) => keepsUp ? Math.Max(written, player) : written;

    /// <summary>What an amount that is written for foes of one level becomes when they have another.</summary>
    public static int Reward(int amount, int written, int foes) => amount * (foes + Start) / (written + Start);
}
