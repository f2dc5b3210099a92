namespace Lantern.Game.Config;

/// <summary>One effect of a buff.</summary>
public class EffectDBNode : EffectRow
{
    public string EffectName { get; set; } = "";
    public string EffectDesc { get; set; } = "";

    /// <summary>The effect that this one counters; −1 is none.</summary>
    public int ConfrontEffectId { get; set; } = -1;

    public float ConfrontValue { get; set; }
    public float ConfrontBate { get; set; }
}
