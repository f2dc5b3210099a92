namespace Lantern.Game.Config;

/// <summary>One effect of a buff.</summary>
public class EffectDBNode
{
    public int Id { get; set; }
    public string EffectName { get; set; } = "";
    public string EffectDesc { get; set; } = "";

    /// <summary>An <see cref="EffectEnum.EffectType"/>.</summary>
    public int Type { get; set; }

    public string ParaList { get; set; } = "";

    /// <summary>The effect that this one counters; −1 is none.</summary>
    public int ConfrontEffectId { get; set; } = -1;

    public float ConfrontValue { get; set; }
    public float ConfrontBate { get; set; }
    public string AttackDamageType { get; set; } = "";
    public int AbnormalDamageBool { get; set; }
}
