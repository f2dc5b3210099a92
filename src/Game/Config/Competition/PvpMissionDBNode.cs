namespace Lantern.Game.Config;

/// <summary>A mission of the arena.</summary>
public class PvpMissionDBNode
{
    public int type { get; set; }
    public string name { get; set; } = "";
    public int nameID { get; set; }
    public int count { get; set; }
    public int timeType { get; set; }

    public List<string> _dropID = [];

    public string dropID { set => _dropID = [.. value.Split(',')]; }
}
