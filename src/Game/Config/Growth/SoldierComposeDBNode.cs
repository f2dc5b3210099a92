namespace Lantern.Game.Config;

/// <summary>The compounding of soldiers of one quality, which is the key.</summary>
public class SoldierComposeDBNode
{
    public int id { get; set; }
    public int type { get; set; }
    public int ratio { get; set; }
    public int successRatio { get; set; }
    public string soldiersID { get; set; } = "";

    // The progress that one such soldier adds, and the progress needed to make one.
    public int uiRatio { get; set; }
    public int uiSuccessRatio { get; set; }
}
