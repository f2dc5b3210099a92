namespace Lantern.Rules;

/// <summary>On the harder roads and in the trial no foe is below the player's level, and a win pays by the foes' level.</summary>
public static class FoePace
{
    // Rewards grow in proportion to the foes' level plus this.
    private const int Start = 5;

    /// <param name="written">The foes' level in the table.</param>
    /// <param name="player">The player's level.</param>
    public static int FoeLevel(int written, bool keepsUp, int player) => keepsUp ? Math.Max(written, player) : written;

    /// <summary>Whether a harder level's first win pays this player like the last land.</summary>
    /// <param name="from">The level's "lateFrom"; 0 for never.</param>
    /// <param name="player">The player's level.</param>
    public static bool PaysLate(int from, int player) => from > 0 && player >= from;

    /// <summary>Converts an amount that is written for foes of one level to foes of another.</summary>
    public static int Reward(int amount, int written, int foes) => amount * (foes + Start) / (written + Start);
}
