namespace Lantern.Game.Config;

/// <summary>A package for a number of days signed in.</summary>
public class SignInRewardDBNode
{
    public int id { get; set; }
    public string item { get; set; } = "";
    public int needSignInDays { get; set; }
}
