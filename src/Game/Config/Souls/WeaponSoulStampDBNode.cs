namespace Lantern.Game.Config;

/// <summary>A stamp that a soul weapon's star unlocks.</summary>
public class WeaponSoulStampDBNode
{
    public int id { get; set; }
    public int WeaSoId { get; set; }
    public int Type { get; set; }
    public int Efficacy { get; set; }
    public int UnlockTxt { get; set; }
}
