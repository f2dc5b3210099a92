namespace Lantern.Game.Config;

/// <summary>A guild level.</summary>
public class GuildNodeDB
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public string english { get; set; } = "";
    public int level { get; set; }

    /// <summary>The level as players see it: its number, and the name of a guild of that level.</summary>
    public string Title => Content.English ? $"Lv {level} · {english}" : $"{level} 级 · {name}";

    public int contribution { get; set; }
    public int wealth { get; set; }
    public int people { get; set; }

    /// <summary>The tax bonus as a ratio.</summary>
    public float exp { get; set; }

    public float gold { get; set; }
    public int vice_chairman { get; set; }
    public int Elders { get; set; }
    public int cream { get; set; }
    public string shop { get; set; } = "";

    // In row 1: the diamonds and the player level needed to found a guild.
    public int consumption { get; set; }
    public int playerlevel { get; set; }
}
