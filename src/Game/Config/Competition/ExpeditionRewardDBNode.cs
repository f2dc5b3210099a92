namespace Lantern.Game.Config;

/// <summary>The daily reward of a band of expedition ranks.</summary>
public class ExpeditionRewardDBNode
{
    public int id { get; set; }
    public string honorname { get; set; } = "";
    public int honornameID { get; set; }

    // The best and the worst rank of the band.
    public int hightrank { get; set; }
    public int lowrank { get; set; }

    public int demond { get; set; }
    public int gold { get; set; }
    public int rankgold { get; set; }
    public int historyrank { get; set; }
}
