namespace Lantern.Game.Config;

/// <summary>The clip that a named sound plays.</summary>
public class SoundEventDBNode : BaseDBNode
{
    public string eventName { get; set; } = "";
    public string group { get; set; } = "";
    public string audioClip { get; set; } = "";
    public float delay { get; set; }
}
