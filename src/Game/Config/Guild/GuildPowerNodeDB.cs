namespace Lantern.Game.Config;

/// <summary>The rights of a guild post; 1 grants one.</summary>
public class GuildPowerNodeDB
{
    public int id { get; set; }
    public string name { get; set; } = "";
    public string english { get; set; } = "";
    public int recruit { get; set; }
    public int expulsion { get; set; }
    public int promotion { get; set; }
    public int upgrade { get; set; }
    public int transfer { get; set; }
}
