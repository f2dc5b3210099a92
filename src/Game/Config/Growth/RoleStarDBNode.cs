namespace Lantern.Game.Config;

/// <summary>A soldier at a star; the key is soldier id × 100 + star.</summary>
public class RoleStarDBNode : RateBase
{

    /// <summary>The skills that the unit uses by itself at this star.</summary>
    public string knacks { get; set; } = "";

    public int star { get; set; }
    public int level { get; set; }
    public int at { get; set; }
    public int df { get; set; }
    public int maxHp { get; set; }
    public string needMeterial { get; set; } = "";
    public int needCoin { get; set; }
}
