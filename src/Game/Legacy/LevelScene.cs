namespace Lantern.Game.Legacy;

/// <summary>A tile of the stand-alone drum game's level list.</summary>
public class LevelScene
{
    /// <summary>From 0.</summary>
    public int levelnumber { get; set; }

    /// <summary>The tile can be entered.</summary>
    public bool everlock { get; set; }
}
