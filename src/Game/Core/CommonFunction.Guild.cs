namespace Lantern.Game.Core;

// The posts of a guild, from 1 (its leader) to 5.
public static partial class CommonFunction
{
    /// <summary>The icons of the seats of a guild war team.</summary>
    public static readonly string[] PostName = ["", "forward", "center", "header"];

    public static string GetPostName(int post) => $"[b]{ConfigManager.Instance.GetGuildPowerNode(post)?.name}[/b]";

    public static string GetPostIcon(int post) => post is >= 1 and <= 5 ? $"POST{post - 1}" : post.ToString();

    public static int GetPostPrice(int post) => ConfigManager.Instance.GetGuildPositionCostDBNode(post)?.cost ?? 0;
}
