namespace Lantern.Game.Features.Guild;

/// <summary>The colour markup of names and posts, for dark grounds.</summary>
public static class colour
{
    public const string name = "[b][8CE6DC]{0}[/b][-]", othersName = "[b][FFF0CF]{0}[/b][-]", myselfName = "[b][FFE49A]{0}[/b][-]";
    public const string denominator = "[b][C9A98A]{0}[/b][-]", yellow = "[b][FFE49A]{0}[/b][-]", post = "[3FBF8A]{0}[-]";
    public const string red = "[FFB07A]{0}[-]", white = "[FFF0CF]{0}[-]", green = "[3FBF8A]{0}[-]", blue = "[A6D6FF]{0}[-]";
    public const string purple = "[E6BEFF]{0}[-]", gray = "[C9A98A]{0}[-]", bold = "[b]{0}[/b]";

    /// <summary>The same on paper.</summary>
    public const string redInk = "[B3232B]{0}[-]", greenInk = "[1E7A4C]{0}[-]";

    /// <summary>What can be paid, and what cannot.</summary>
    public const string CostEnough = "[00CFCF]{0}[-]", NotEnough = red;

    private static readonly string[] PostInks = ["8A5C08", "7A2E9C", "1F5FA8", "1E7A4C", "6B5A4A"];

    /// <summary>Names on paper: the player's own, a master's, and all others.</summary>
    public static readonly Color IsMine = BattleViewUtility.Bytes(200, 84, 16),
        IsMaster = BattleViewUtility.Bytes(138, 92, 8), IsOther = BattleViewUtility.Bytes(58, 21, 38);

    /// <summary>Colours a label by a post's rank or by a colour word.</summary>
    public static string Colour_select(string? _colour, string m_label) => _colour switch
    {
        "1" => m_label.In(yellow),
        "2" => m_label.In(purple).In(bold),
        "3" => m_label.In(blue).In(bold),
        "4" => m_label.In(green).In(bold),
        "5" => m_label.In(white).In(bold),
        "green" => m_label.In(green),
        "blue" => m_label.In(blue),
        "purple" => m_label.In(purple),
        "white" => m_label.In(white),
        _ => m_label,
    };

    /// <summary>A post's name on paper, by its rank.</summary>
    public static string PostInk(int rank, string name) => PostInks.ElementAtOrDefault(rank - 1) is { } ink ? $"[{ink}]{name}[-]" : name;

    public static string In(this object value, string pattern) => string.Format(pattern, value);

    public static string PostText(int rank) => Colour_select($"{rank}", GuildPosts.GetPostName(rank));

    /// <summary>A member's name. The player's own and the guild master's each have a colour of their own.</summary>
    public static string Member(string who, int id, int rank = 0) =>
        who.In(RoleChecks.IsMyId(id) ? myselfName : rank == 1 ? name : othersName);
}
