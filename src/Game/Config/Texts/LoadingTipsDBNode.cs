namespace Lantern.Game.Config;

/// <summary>A tip of the loading page.</summary>
public class LoadingTipsDBNode
{
    public int id { get; set; }

    /// <summary>A text id, or the tip itself.</summary>
    public string tips { get; set; } = "";
}
