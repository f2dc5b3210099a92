namespace Lantern.Game.Login;

/// <summary>The names of the two display languages.</summary>
public static class Language
{
    public const string Chinese = "Chinese", English = "English";
}
