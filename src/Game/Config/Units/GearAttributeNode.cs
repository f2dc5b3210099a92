namespace Lantern.Game.Config;

/// <summary>What a stage prop does, and how much damage it withstands.</summary>
public class GearAttributeNode
{
    public int Id { get; set; }
    public bool isCanDestroy { get; set; }
    public bool Obstruct { get; set; }
    public bool isContinuous { get; set; }
    public float durationTime { get; set; }
    public float triggerInterval { get; set; }
    public float triggerRange { get; set; }
    public float damageRange { get; set; }
    public float DamageValue { get; set; }
    public float Life { get; set; }
}
