namespace Lantern.Game.Config;

/// <summary>A day of the monthly sign-in, counted from 1.</summary>
public class SignInDBNode
{
    public int id { get; set; }
    public int itemId { get; set; }
    public int count { get; set; }
    public int vip { get; set; }
    public int vipLevel { get; set; }
}
