namespace Lantern.Game.Config;

/// <summary>The text of a tip code in both languages.</summary>
public class TipsCodeDBNode
{
    public int id { get; set; }

    /// <summary>1 is a toast, anything else a dialog.</summary>
    public int type { get; set; }

    public string cnContent { get; set; } = "";
    public string enContent { get; set; } = "";
    public string cnBgm { get; set; } = "";
    public string enBgm { get; set; } = "";
    public string cnTextEx { get; set; } = "";
    public string enTextEx { get; set; } = "";
}
