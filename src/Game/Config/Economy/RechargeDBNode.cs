namespace Lantern.Game.Config;

/// <summary>A pack of diamonds.</summary>
public class RechargeDBNode
{
    public int id { get; set; }
    public float money { get; set; }
    public int diamond { get; set; }
    public int extraDiamond { get; set; }

    /// <summary>The player level from which it can be taken.</summary>
    public int level { get; set; }

    public int vipDays { get; set; }
    public string desc1 { get; set; } = "";
    public string desc2 { get; set; } = "";
    public string desc3 { get; set; } = "";

    public bool IsForever => vipDays > 9999998;
}
