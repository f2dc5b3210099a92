namespace Lantern.Game.Config;

/// <summary>What a stage prop does and how much it takes.</summary>
public class GearAttributeNode
{
    public int Id { get; set; }
    public bool IsCanDestroy { get; set; }
    public bool Obstruct { get; set; }
    public bool IsContinuous { get; set; }
    public float DurationTime { get; set; }
    public float TriggerInterval { get; set; }
    public float TriggerRange { get; set; }
    public float damageRange { get; set; }
    public float DamageValue { get; set; }
    public float Life { get; set; }
}
