namespace Lantern.Game.Config;

/// <summary>One effect of a buff.</summary>
public class EffectDBNode : EffectRow
{
    public string effectName { get; set; } = "";
    public string effectDesc { get; set; } = "";

    /// <summary>The effect that this one counters; −1 is none.</summary>
    public int confrontEffectId { get; set; } = -1;

    public float confrontValue { get; set; }
    public float confrontBate { get; set; }
}
